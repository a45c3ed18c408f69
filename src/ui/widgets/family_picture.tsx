import s from './family_picture.module.css';

type Size = number | string;

/** The picture of a family word, fitted into its box; the box stays empty while it loads and when it cannot be shown. */
export const FamilyPicture = ({ path, width, height }: { path: string; width: Size; height: Size }) => (
  <div className={s.box} style={{ inlineSize: width, blockSize: height }}>
    <img
      key={path}
      src={path}
      alt=""
      onError={({ currentTarget }) => {
        currentTarget.hidden = true; // else a torn picture shows
      }}
    />
  </div>
);

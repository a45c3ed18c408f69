import { useAtomValue } from 'jotai';
import type { CSSProperties } from 'react';
import { gameStateProvider } from '../../../logic/controllers/game_controller';
import { useLoc } from '../../localizations';
import { FamilyPicture } from '../../widgets/family_picture';
import { ParticlePainter } from './particle_painter';
import { height, width } from './particles';
import s from './word_box.module.css';

export type Stage = 'hidden' | 'revealing' | 'revealed';

interface Props {
  isFibster: boolean;
  stage: Stage;
  onTap(): void;
}

/** The box that hides the secret. Nothing of it is in the page before the tap. */
export function WordBox({ isFibster, stage, onTap }: Props) {
  const loc = useLoc();
  return (
    <div
      className={s.box}
      style={{ '--width': width, '--height': height } as CSSProperties}
      data-exposed={(isFibster && stage === 'revealed') || undefined}
      data-testid="word_reveal_box"
    >
      <div className={s.inside} role="status">
        {stage !== 'hidden' && (
          <div className={s.secret}>{isFibster ? <FibsterLabel exposed={stage === 'revealed'} /> : <SecretWord />}</div>
        )}
      </div>
      {stage !== 'revealed' && <ParticlePainter isRevealing={stage === 'revealing'} />}
      {stage === 'hidden' && <button type="button" className={s.cover} aria-label={loc.tapToReveal} onClick={onTap} />}
    </div>
  );
}

/** Turns red: a second label, which is drawn only, fades in over the first. */
function FibsterLabel({ exposed }: { exposed: boolean }) {
  const { fibster } = useLoc();
  return (
    <>
      <Word gone={exposed}>{fibster}</Word>
      {exposed && <p className={`lines ${s.word} ${s.red}`} style={sizeOf(fibster)} data-text={fibster} aria-hidden />}
    </>
  );
}

function SecretWord() {
  const { roundConfig, secretWord, secretWordSvgPath: picture } = useAtomValue(gameStateProvider);
  if (!picture || !roundConfig.showFamilyImages) return <Word>{secretWord}</Word>;
  return (
    <figure className={s.picture}>
      <FamilyPicture path={picture} width={232} height={120} />
      <figcaption className="line">{secretWord}</figcaption>
    </figure>
  );
}

const sizeOf = ({ length }: string) => {
  const pixels = length <= 20 ? 28 : length <= 30 ? 24 : length <= 50 ? 22 : 18;
  return { fontSize: `${pixels / 16}rem` };
};

const Word = ({ children, gone }: { children: string; gone?: boolean }) => (
  <p className={`lines ${s.word}`} style={sizeOf(children)} data-gone={gone || undefined} dir="auto">
    {children}
  </p>
);

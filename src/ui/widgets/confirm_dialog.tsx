import { useLoc } from '../localizations';
import { useRoute } from '../navigator';
import { openOverlay } from '../routes';
import { ButtonPair, FramedButton } from './button_pair';
import { Dialog } from './dialog';

interface Props {
  title: string;
  text: string;
}

function ConfirmDialog({ title, text }: Props) {
  const loc = useLoc();
  const route = useRoute();
  return (
    <Dialog title={title}>
      <p>{text}</p>
      <ButtonPair>
        <FramedButton label={loc.cancel} onClick={() => route.close()} />
        <FramedButton label={loc.delete} color="var(--warning)" onClick={() => route.close(true)} />
      </ButtonPair>
    </Dialog>
  );
}

/** Asks before something is deleted; every answer but "Delete" is a no. */
export const confirmDelete = async (question: Props) =>
  (await openOverlay<true>(<ConfirmDialog {...question} />)) === true;

import { useAtomValue } from 'jotai';
import { useState } from 'react';
import { gameControllerProvider } from '../../../logic/controllers/game_controller';
import { debugLog } from '../../../platform/debug_log';
import { useLoc } from '../../localizations';
import { popUntilRouteName } from '../../routes';
import { DarkGradientButton } from '../../widgets/app_buttons';
import { FadeIn } from '../../widgets/fade_in';
import { FamilyPicture } from '../../widgets/family_picture';
import { resultOf } from './result';
import s from './reveal_screen.module.css';
import { TypedText } from './typed_text';
import { useTyping } from './use_typing';

/** On a screen that is wider than high the word below it stays in sight. */
const pictureSize = 'min(35vw, 35svh)';

/** The end of a word round: a moment of suspense, then the fibsters and the word, typed out. */
export function RevealScreen() {
  const loc = useLoc();
  const game = useAtomValue(gameControllerProvider);
  const [result] = useState(() => resultOf(game, loc)); // the next round is built while this one is on show
  const typed = useTyping(result.fibsters, result.word);

  /** The next round is drawn while the screen goes: nobody waits for a slow database. */
  const playAgain = () => {
    game.restartGame(loc).catch((failure) => debugLog(() => `No next round yet: ${failure}`));
    popUntilRouteName();
  };

  return (
    <main className={s.page}>
      {typed ? (
        <div className={s.results} aria-hidden>
          <div className="halves">
            <section>
              <p className={s.fibsterLabel}>{loc.theFibsterWas.toLocaleUpperCase(loc.localeName)}</p>
              <TypedText className={s.fibsters} text={result.fibsters} length={typed.fibsters} />
            </section>
            <section>
              <p className={s.wordLabel}>{loc.secretWord.toLocaleUpperCase(loc.localeName)}</p>
              {result.picture && (
                <FadeIn shown={typed.complete} duration={500}>
                  <FamilyPicture path={result.picture} width={pictureSize} height={pictureSize} />
                </FadeIn>
              )}
              <TypedText className={s.word} text={result.word} length={typed.word} />
            </section>
          </div>
        </div>
      ) : (
        <p className={s.dot} aria-hidden>
          •
        </p>
      )}
      <div className="spoken" role="status">
        {typed?.fibsters === result.fibsters.length && <h1>{`${loc.theFibsterWas} ${result.fibsters}`}</h1>}
        {typed?.word === result.word.length && <h2>{`${loc.secretWord}: ${result.word}`}</h2>}
      </div>
      <footer className={`column ${s.footer}`}>
        <FadeIn shown={!!typed?.complete} duration={500}>
          <DarkGradientButton onClick={playAgain}>{loc.playAgain}</DarkGradientButton>
        </FadeIn>
      </footer>
    </main>
  );
}

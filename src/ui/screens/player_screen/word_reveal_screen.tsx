import { useAtomValue } from 'jotai';
import { Lightbulb, Pointer } from 'lucide-react';
import { useState } from 'react';
import { gameControllerProvider, gameStateProvider } from '../../../logic/controllers/game_controller';
import type { Player } from '../../../logic/models/game_state';
import { useLoc } from '../../localizations';
import { useRoute } from '../../navigator';
import { DarkGradientButton } from '../../widgets/app_buttons';
import { CategoryLine } from '../../widgets/category_line';
import { FadeIn } from '../../widgets/fade_in';
import { Page } from '../../widgets/page';
import { SecretCard } from '../../widgets/secret_card';
import { TeammatesCard } from '../../widgets/teammates_card';
import { useGlide } from './use_glide';
import { type Stage, WordBox } from './word_box';
import s from './word_reveal_screen.module.css';

/** One player's private card of the word game: a tap on the box shows what this player may know. */
export function WordRevealScreen({ player }: { player: Player }) {
  const loc = useLoc();
  const route = useRoute();
  const game = useAtomValue(gameControllerProvider);
  const { roundConfig } = useAtomValue(gameStateProvider);
  const [stage, setStage] = useState<Stage>('hidden');

  const secret = useGlide(stage);

  const reveal = () => {
    game.revealWord(player);
    setStage('revealing');
    setTimeout(() => {
      if (route.isOpen()) setStage('revealed');
    }, 600);
  };

  return (
    <Page className="private">
      <div className={`halves ${s.card}`}>
        <div ref={secret} className={s.secret}>
          <h1 className={s.header} data-small={roundConfig.showCategoryHint || undefined}>
            {loc.revealWordFor} <bdi>{player.name}</bdi>
          </h1>
          <CategoryLine />
          <WordBox isFibster={player.isFibster} stage={stage} onTap={reveal} />
        </div>
        <div className={s.below}>
          <div className={s.notes}>
            <p className={s.tapHint} data-gone={stage !== 'hidden' || undefined} aria-hidden>
              <Pointer size={20} />
              {loc.tapToReveal}
            </p>
            <div className={s.secrets} role="status">
              {player.isFibster && stage === 'revealed' && (
                <>
                  <Clue />
                  <TeammatesCard player={player} />
                </>
              )}
            </div>
          </div>
          <FadeIn shown={stage === 'revealed'} duration={350}>
            <DarkGradientButton testId="word_reveal_got_it" onClick={() => route.close()}>
              {loc.gotIt}
            </DarkGradientButton>
          </FadeIn>
        </div>
      </div>
    </Page>
  );
}

function Clue() {
  const loc = useLoc();
  const { hintWord } = useAtomValue(gameStateProvider);
  if (!hintWord) return null;
  return (
    <SecretCard icon={<Lightbulb size={20} />} title={loc.fibsterHintTitle} look="clue">
      <p className={s.clue} dir="auto">
        {hintWord.toUpperCase()}
      </p>
      <p className={s.advice}>{loc.fibsterHintDescription}</p>
    </SecretCard>
  );
}

/*
 * Lists the words of one category, lets the user rename the category in the title and add words in
 * bulk. The words come from a provider keyed by the category's id and pass through Loaded, which
 * gets the failure text and the empty state, and then LongList, which gets a function that draws a
 * single row. Editing and deleting happen inside WordCard, so this screen keeps no state for them.
 */
import { useAtomValue } from 'jotai';
import { FileText, Lightbulb, Shuffle, UsersRound } from 'lucide-react';
import {
  categoryWordsProvider,
  customCategoriesProvider,
  customCategoryServiceProvider,
} from '../../../logic/services/custom_category_service';
import { useLoc } from '../../localizations';
import { openOverlay } from '../../routes';
import { useCached } from '../../use_cached';
import { useCategoryName } from '../../use_category_name';
import { AddButton } from '../../widgets/add_button';
import type { NamedCategory } from '../../widgets/category_dialogs';
import { AddTile, EmptyState } from '../../widgets/empty_state';
import { Loaded } from '../../widgets/loaded';
import { Page } from '../../widgets/page';
import { TitleField } from '../../widgets/title_field';
import { BulkAddWordsDialog } from './bulk_add_words_dialog';
import { LongList } from './long_list';
import { WordCard } from './word_card';

/** The words of one of the user's own categories. */
export function WordManagementScreen({ category }: { category: NamedCategory }) {
  const loc = useLoc();
  const service = useAtomValue(customCategoryServiceProvider);
  const { id } = category;
  // The category prop is what the caller passed on opening. The title and the empty state use this
  // name instead, which goes with rename.
  const { name, rename } = useCategoryName(customCategoriesProvider, service, category);
  const words = useCached(categoryWordsProvider(id));

  // The words in the callback are the new ones from the dialog, not the loaded list of the same
  // name below.
  const add = () => openOverlay(<BulkAddWordsDialog onAdd={(words) => service.addWordsToCategory(id, words)} />);

  return (
    <Page
      title={
        <TitleField
          name={name}
          title={loc.categoryWordsTitle(name)}
          onRename={rename}
          action={<AddButton label={loc.addWordsTooltip} onClick={add} />}
        />
      }
    >
      <Loaded from={words} failed={loc.errorLoadingWords} empty={<NoWords category={name} onAdd={add} />}>
        {(words) => (
          <LongList items={words}>
            {({ id, word, hint }) => (
              <li key={id}>
                <WordCard id={id} word={word} hint={hint} />
              </li>
            )}
          </LongList>
        )}
      </Loaded>
    </Page>
  );
}

/**
 * Its button gets the same add function as the one in the title, so the first words are entered
 * through the same dialog as later ones.
 */
function NoWords({ category, onAdd }: { category: string; onAdd(): unknown }) {
  const loc = useLoc();
  return (
    <EmptyState
      icon={<FileText />}
      title={loc.noWordsYetTitle}
      text={loc.addWordsToCategory(category)}
      features={[
        { icon: <Lightbulb />, title: loc.creativeWords, description: loc.creativeWordsDescription },
        { icon: <Shuffle />, title: loc.mixItUp, description: loc.mixItUpDescription },
        { icon: <UsersRound />, title: loc.groupSpecific, description: loc.groupSpecificDescription },
      ]}
    >
      <AddTile label={loc.addYourFirstWord} onClick={onAdd} />
    </EmptyState>
  );
}

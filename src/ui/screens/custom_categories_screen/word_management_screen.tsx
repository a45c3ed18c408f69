import { useAtomValue } from 'jotai';
import { FileText, Lightbulb, Shuffle, UsersRound } from 'lucide-react';
import { useState } from 'react';
import type { CustomWord } from '../../../logic/database/schema';
import { categoryWordsProvider, customCategoryServiceProvider } from '../../../logic/services/custom_category_service';
import { useLoc } from '../../localizations';
import { useCached } from '../../use_cached';
import { AddButton } from '../../widgets/add_button';
import type { NamedCategory } from '../../widgets/category_dialogs';
import { confirmDelete } from '../../widgets/confirm_dialog';
import { mustChange, succeeds } from '../../widgets/database_write';
import { openDialog } from '../../widgets/dialog';
import { AddTile, EmptyState } from '../../widgets/empty_state';
import { Loaded } from '../../widgets/loaded';
import { Page } from '../../widgets/page';
import { TitleField } from '../../widgets/title_field';
import { BulkAddWordsDialog } from './bulk_add_words_dialog';
import { LongList } from './long_list';
import { WordCard } from './word_card';
import { WordDialog } from './word_dialog';

/** The words of one of the user's own categories. */
export function WordManagementScreen({ category: { id, name: initialName } }: { category: NamedCategory }) {
  const loc = useLoc();
  const service = useAtomValue(customCategoryServiceProvider);
  const words = useCached(categoryWordsProvider(id));
  const [name, setName] = useState(initialName);

  async function rename(name: string) {
    await mustChange(service.updateCategory(id, name));
    setName(name);
  }

  const add = () => openDialog(<BulkAddWordsDialog onAdd={(words) => service.addWordsToCategory(id, words)} />);

  const edit = (row: CustomWord) =>
    openDialog(
      <WordDialog initial={row} onSubmit={({ word, hint }) => mustChange(service.updateWord(row.id, word, hint))} />,
    );

  const confirm = ({ word }: CustomWord) =>
    confirmDelete({ title: loc.deleteWord, text: loc.deleteWordConfirmation(word) });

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
            {(row) => (
              <li key={row.id}>
                <WordCard
                  row={row}
                  onEdit={() => edit(row)}
                  confirmDelete={() => confirm(row)}
                  onDelete={() => succeeds(loc, service.deleteWord(row.id))}
                />
              </li>
            )}
          </LongList>
        )}
      </Loaded>
    </Page>
  );
}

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

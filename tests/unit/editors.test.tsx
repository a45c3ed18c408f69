// @vitest-environment jsdom
import { act, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';
import { gameControllerProvider } from '../../src/logic/controllers/game_controller';
import { dbProvider } from '../../src/logic/database/providers';
import {
  customCategoriesProvider,
  customCategoryServiceProvider,
} from '../../src/logic/services/custom_category_service';
import { customQuestionServiceProvider } from '../../src/logic/services/custom_question_service';
import { ownCategoryDisplayProvider } from '../../src/ui/models/category_display_data';
import { openOverlay } from '../../src/ui/routes';
import { CustomCategoryTile } from '../../src/ui/screens/category_selection_screen/custom_category_tile';
import { BulkAddWordsDialog } from '../../src/ui/screens/custom_categories_screen/bulk_add_words_dialog';
import { GroupManagementScreen } from '../../src/ui/screens/custom_questions_screen/group_management_screen';
import { createCategory, QuestionCategoryDialog } from '../../src/ui/widgets/category_dialogs';
import { TitleField } from '../../src/ui/widgets/title_field';
import { button, show } from '../support/show';
import { createTestContainer } from '../support/test_container';

test('words that could not be stored stay in their field and can be sent again', async () => {
  await show(null);
  // The function given to a promise runs at once, so `fail` is already the real one when the next
  // line is done.
  let fail: (failure: Error) => void = () => {};
  // The first call stays open until the test calls `fail`, which gives time to look at the dialog
  // while it is storing. Later calls succeed at once.
  const add = vi.fn(async () => {}).mockReturnValueOnce(new Promise((_, reject) => (fail = reject)));
  act(() => void openOverlay(<BulkAddWordsDialog onAdd={add} />));
  const field = await screen.findByRole<HTMLTextAreaElement>('textbox');
  await userEvent.type(field, 'Rex - Dog{enter}Minka');

  await userEvent.click(button('Add All Words'));
  // `:disabled` also matches a field that is disabled through a fieldset around it, which the
  // `disabled` property of the field would not show.
  expect(field.matches(':disabled')).toBe(true);
  fail(new Error('disk full'));
  await screen.findByText('Could not add words');
  expect([field.matches(':disabled'), field.value]).toEqual([false, 'Rex - Dog\nMinka']);

  await userEvent.click(button('Add All Words'));
  await screen.findByText('Added 2 words!');
  // A line is split at its dash into word and hint. 'Minka' has no dash and so gets null as its
  // hint, not an empty text.
  expect(add).toHaveBeenLastCalledWith([
    { word: 'Rex', hint: 'Dog' },
    { word: 'Minka', hint: null },
  ]);
});

test('a title is written only when it has changed, and stays open when that fails', async () => {
  const rename = vi.fn(async () => {}).mockRejectedValueOnce(new Error('disk full'));
  await show(<TitleField name="Pets" title="Pets - Words" onRename={rename} action={null} />);
  await userEvent.click(button(/Pets - Words/));
  // The field starts with the name 'Pets', not with the longer title. Two spaces more make no new
  // name once they are trimmed, so the field closes without a write.
  await userEvent.type(screen.getByRole('textbox'), '  {enter}');
  expect(rename).not.toHaveBeenCalled();

  await userEvent.click(button(/Pets - Words/));
  await userEvent.type(screen.getByRole('textbox'), ' of ours {enter}');
  await screen.findByText('Error: disk full');
  // The failed text stays just as it was typed, with the space at its end. It is trimmed only for
  // the call to `onRename`.
  expect(screen.getByRole<HTMLInputElement>('textbox').value).toBe('Pets of ours ');
  await userEvent.click(button('Save'));
  expect(rename).toHaveBeenLastCalledWith('Pets of ours');
  expect(screen.queryByRole('textbox')).toBeNull();
});

test('a question category is made once its name fits and is written', async () => {
  await show(null);
  const service = {
    createCategory: vi.fn(async () => 7).mockRejectedValueOnce(new Error('disk full')),
    updateCategory: vi.fn(),
  };
  const open = vi.fn();
  // Not awaited, since the dialog it opens has yet to be filled in below.
  createCategory(QuestionCategoryDialog, service, open);
  const field = await screen.findByRole<HTMLInputElement>('textbox');
  // Each of these emoji takes two UTF-16 units, so 36 of them have a length of 72 and exceed the
  // limit of 70, although fewer than 70 characters are to be seen.
  await userEvent.type(field, '🎉'.repeat(36));
  await userEvent.click(button('Create'));
  await screen.findByText('Text is too long. Max 70 characters');
  expect(service.createCategory).not.toHaveBeenCalled();

  await userEvent.clear(field);
  await userEvent.type(field, ' Trip ');
  await userEvent.click(button('Create'));
  await screen.findByText('Error: disk full');
  expect(field.value).toBe(' Trip ');
  // The dialog is still open with its text, so a second click is enough. The name reaches `open`
  // trimmed, together with the id from the service.
  await userEvent.click(button('Create'));
  await waitFor(() => expect(open).toHaveBeenCalledWith({ id: 7, name: 'Trip' }));
});

test('nothing comes of a category whose dialog was closed before it was there', async () => {
  await show(null);
  let finish: (id: number) => void = () => {};
  const service = {
    // The id comes only when the test calls `finish`, so the dialog can be cancelled while the
    // category is still being written.
    createCategory: () => new Promise<number>((resolve) => (finish = resolve)),
    updateCategory: vi.fn(),
  };
  const open = vi.fn();
  const done = createCategory(QuestionCategoryDialog, service, open);
  await userEvent.type(await screen.findByRole('textbox'), 'Trip');
  await userEvent.click(button('Create'));
  await userEvent.click(button('Cancel'));
  finish(7);
  // Without this wait the next check could pass simply because `open` had not had its turn yet.
  await done;
  expect(open).not.toHaveBeenCalled();
});

test('a group comes with two questions, and keeps its dialog until its new name is written', async () => {
  const container = createTestContainer();
  const service = container.get(customQuestionServiceProvider);
  const id = await service.createCategory('Trip');
  await show(<GroupManagementScreen category={{ id, name: 'Trip' }} />, container);
  await screen.findByText('No Groups Yet');
  // All buttons of this name are clicked within one `act`, so the screen is not drawn anew between
  // the clicks and cannot take a button away in time. Even so, just one group may come of it.
  act(() => {
    for (const create of screen.getAllByRole('button', { name: 'Create Group' })) create.click();
  });
  await screen.findByText('2 questions');
  expect(await service.getGroupsForCategory(id)).toMatchObject([{ name: 'Group #1' }]);

  await userEvent.click(button('Options'));
  await userEvent.click(await screen.findByRole('menuitem', { name: 'Edit' }));
  await userEvent.type(await screen.findByRole('textbox'), ' and why');
  // The first attempt reports that no row was changed, and the second reaches the real method. The
  // dialog has to survive the first, or the second click would find no 'Save'.
  vi.spyOn(service, 'updateGroup').mockResolvedValueOnce(false);
  await userEvent.click(button('Save'));
  await userEvent.click(button('Save'));
  await screen.findByRole('button', { name: 'Group #1 and why' });
});

test('a deleted category leaves the selection of its own game, whichever is played by then', async () => {
  const container = createTestContainer();
  const game = container.get(gameControllerProvider);
  const questions = container.get(customQuestionServiceProvider);
  const trip = await questions.createCategory('Trip');
  const why = await questions.createGroup(trip, 'Why');
  for (const question of ['Why?', 'Why not?']) await questions.createQuestion(trip, why, question);
  const words = container.get(customCategoryServiceProvider);
  const pets = await words.createCategory('Pets');
  await words.addWordsToCategory(pets, [{ word: 'Rex', hint: null }]);
  expect(pets).toBe(trip); // so both have the same key
  const key = `custom_${pets}`;
  // The same key is selected in both games. The words come last, so theirs is the current game
  // when the deletion starts.
  game.setGameMode('questions');
  game.addCategory(key);
  game.setGameMode('words');
  game.addCategory(key);

  const db = container.get(dbProvider);
  // Taken before the spy replaces it, so that the delayed call below still reaches the real
  // method.
  const { deleteCustomCategory } = db;
  let go: (value: unknown) => void = () => {};
  // Holds the deletion back until `go` is called, so that the game can be changed while it is
  // under way.
  const waiting = new Promise((resolve) => {
    go = resolve;
  });
  vi.spyOn(db, 'deleteCustomCategory').mockImplementation((id) => waiting.then(() => deleteCustomCategory(id)));
  const [category] = await container.get(ownCategoryDisplayProvider);
  await show(<CustomCategoryTile category={category} selected />, container);
  await userEvent.click(await screen.findByRole('button', { name: 'Options' }));
  await userEvent.click(await screen.findByRole('menuitem', { name: 'Delete' }));
  await userEvent.click(await screen.findByRole('button', { name: 'Delete' }));
  // The deletion must have been asked for before the game changes, otherwise the test would not
  // cover a change in the middle of it.
  await waitFor(() => expect(db.deleteCustomCategory).toHaveBeenCalled());
  act(() => game.setGameMode('questions'));
  go(undefined);
  await waitFor(async () => expect(await container.get(customCategoriesProvider)).toEqual([]));
  act(() => game.setGameMode('words'));
  // Taking the key out of whichever game is current at the end would have hit the questions. The
  // key has to go from the words, and the questions must keep theirs.
  await waitFor(() => expect(game.state.config.wordCategoryKeys).toEqual([]));
  expect(game.state.config.questionCategoryKeys).toEqual([key]);
});

// @vitest-environment jsdom
import { screen, waitFor, within } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';
import { gameControllerProvider } from '../../src/logic/controllers/game_controller';
import { dbProvider } from '../../src/logic/database/providers';
import { databaseServiceProvider, savedPlayerListsProvider } from '../../src/logic/services/database_service';
import { ManageSavedListsScreen } from '../../src/ui/screens/manage_saved_lists_screen/manage_saved_lists_screen';
import { PlayerNameScreen } from '../../src/ui/screens/player_name_screen/player_name_screen';
import { button, show } from '../support/show';
import { createTestContainer } from '../support/test_container';

/** The app of players with these names, before its first screen is on show. */
function prepare(names: string[]) {
  const container = createTestContainer();
  const game = container.get(gameControllerProvider);
  while (game.state.config.playerNames.length < names.length) game.addPlayerName();
  names.forEach((name, i) => {
    game.updatePlayerName(i, name);
  });
  return { container, game, user: userEvent.setup() };
}

const fields = () => screen.getAllByRole<HTMLInputElement>('textbox');
const shown = () => fields().map(({ value }) => value);

test('a field keeps its name and the focus while other players come and go', async () => {
  const { container, game, user } = prepare(['Ann', 'Ben', 'Cem', 'Dan']);
  await show(<PlayerNameScreen />, container);
  const third = fields()[2];
  await user.type(third, 'al');
  const left = vi.fn(); // even for a moment: an on-screen keyboard would go and come
  third.addEventListener('blur', left);
  await user.click(button('Remove #2'));
  expect(left).not.toHaveBeenCalled();
  expect(shown()).toEqual(['Ann', 'Cemal', 'Dan']);
  expect(document.activeElement).toBe(third);
  await user.keyboard('!');
  expect(game.state.config.playerNames).toEqual(['Ann', 'Cemal!', 'Dan']);

  expect(button('Remove').ariaDisabled).toBe('true');
  expect(screen.queryByRole('button', { name: /#/ })).toBeNull();
  await user.click(button('Add'));
  await user.click(button('Remove #1'));
  expect(shown()).toEqual(['Cemal!', 'Dan', '']);
});

test('saved lists are made and loaded, and one that cannot be read changes no name', async () => {
  const { container, game, user } = prepare(['Ann', 'Ben', 'Cem']);
  const broken = await game.createSavedPlayerList('Broken');
  game.switchToUnsavedGame();
  await container.get(dbProvider).updateSavedPlayerList(broken, { playerNames: 'no names' });
  await show(<PlayerNameScreen />, container);

  await user.click(button('Unsaved Game'));
  await user.click(await screen.findByRole('button', { name: 'Save as new list...' }));
  const dialog = within(await screen.findByRole('dialog', { name: 'Save as new list...' }));
  const name = dialog.getByRole('textbox');
  const save = dialog.getByRole('button', { name: 'Save' });
  await user.click(save);
  await dialog.findByText('Please enter a name');
  await user.type(name, 'Broken');
  await user.click(save);
  await dialog.findByText('A list with this name already exists');
  await user.clear(name);
  await user.type(name, ' <b>Us</b> $& ');
  await user.click(save);

  await user.click(await screen.findByRole('button', { name: '<b>Us</b> $&' }));
  await screen.findByText('0 players');
  await user.click(await screen.findByRole('button', { name: 'Broken' }));
  await screen.findByText(/^Error: /);
  await waitFor(() => expect(shown()).toEqual(['Ann', 'Ben', 'Cem']));

  game.switchToUnsavedGame();
  await user.type(fields()[0], 'a');
  await user.click(button('Unsaved Game'));
  await user.click(await screen.findByRole('button', { name: '<b>Us</b> $&' }));
  await waitFor(() => expect(shown()).toEqual(['Ann', 'Ben', 'Cem']));
});

test('a saved list that could not be deleted is shown again', async () => {
  const { container, game, user } = prepare(['Ann', 'Ben', 'Cem']);
  await game.createSavedPlayerList('Us');
  await container.get(savedPlayerListsProvider);
  await show(<ManageSavedListsScreen />, container);
  const remove = async () => {
    await user.click(await screen.findByRole('button', { name: 'Options' }));
    await user.click(await screen.findByRole('menuitem', { name: 'Delete' }));
    await user.click(await screen.findByRole('button', { name: 'Delete' }));
  };

  const failing = vi.spyOn(container.get(databaseServiceProvider), 'deleteSavedPlayerList');
  failing.mockRejectedValueOnce(new Error('disk full'));
  await remove();
  await screen.findByText('Error: disk full');
  await screen.findByRole('button', { name: /^Us/ });

  await remove();
  await screen.findByText('No saved lists yet');
  expect(game.activeListId).toBeUndefined();
});

test('a saved list in use is not taken for an unsaved game when it cannot be read', async () => {
  const { container, game } = prepare(['Ann', 'Ben', 'Cem']);
  await game.createSavedPlayerList('Us');
  vi.spyOn(container.get(dbProvider), 'getAllSavedPlayerLists').mockRejectedValue(new Error('busy'));
  await show(<PlayerNameScreen />, container);
  await screen.findByRole('button', { name: 'Error' });
});

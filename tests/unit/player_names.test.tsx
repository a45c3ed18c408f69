// @vitest-environment jsdom
import { cleanup, render, screen, waitFor, within } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { Provider } from 'jotai';
import type { ReactNode } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { lookupAppLocalizations } from '../../src/l10n/app_localizations';
import { gameControllerProvider } from '../../src/logic/controllers/game_controller';
import { dbProvider } from '../../src/logic/database/providers';
import { databaseServiceProvider, savedPlayerListsProvider } from '../../src/logic/services/database_service';
import { localizationsProvider } from '../../src/ui/localizations';
import { Navigator } from '../../src/ui/navigator';
import { ManageSavedListsScreen } from '../../src/ui/screens/manage_saved_lists_screen/manage_saved_lists_screen';
import { PlayerNameScreen } from '../../src/ui/screens/player_name_screen/player_name_screen';
import { MessageHost } from '../../src/ui/widgets/message_bar';
import { createTestContainer } from '../support/test_container';

afterEach(cleanup);

async function show(start: ReactNode, names: string[]) {
  const container = createTestContainer();
  container.set(localizationsProvider, await lookupAppLocalizations('en'));
  const game = container.get(gameControllerProvider);
  while (game.state.config.playerNames.length < names.length) game.addPlayerName();
  names.forEach((name, i) => {
    game.updatePlayerName(i, name);
  });
  const open = () =>
    render(
      <Provider store={container}>
        <Navigator>{start}</Navigator>
        <MessageHost />
      </Provider>,
    );
  return { container, game, open, user: userEvent.setup() };
}

const fields = () => screen.getAllByRole<HTMLInputElement>('textbox');
const shown = () => fields().map(({ value }) => value);
const button = (name: string | RegExp) => screen.getByRole<HTMLButtonElement>('button', { name });

test('a field keeps its name and the focus while other players come and go', async () => {
  const { game, open, user } = await show(<PlayerNameScreen />, ['Ann', 'Ben', 'Cem', 'Dan']);
  open();
  const third = fields()[2];
  await user.type(third, 'al');
  await user.click(button('Remove #2'));
  expect(shown()).toEqual(['Ann', 'Cemal', 'Dan']);
  expect(document.activeElement).toBe(third);
  await user.keyboard('!');
  expect(game.state.config.playerNames).toEqual(['Ann', 'Cemal!', 'Dan']);

  expect(button('Remove').disabled).toBe(true);
  expect(screen.queryByRole('button', { name: /#/ })).toBeNull();
  await user.click(button('Add'));
  await user.click(button('Remove #1'));
  expect(shown()).toEqual(['Cemal!', 'Dan', '']);
});

test('saved lists are made and loaded, and one that cannot be read changes no name', async () => {
  const { container, game, open, user } = await show(<PlayerNameScreen />, ['Ann', 'Ben', 'Cem']);
  const broken = await game.createSavedPlayerList('Broken');
  game.switchToUnsavedGame();
  await container.get(dbProvider).updateSavedPlayerList(broken, { playerNames: 'no names' });
  open();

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
  const { container, game, open, user } = await show(<ManageSavedListsScreen />, ['Ann', 'Ben', 'Cem']);
  await game.createSavedPlayerList('Us');
  await container.get(savedPlayerListsProvider);
  open();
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

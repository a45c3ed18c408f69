// @vitest-environment jsdom
import { act, cleanup, render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { Provider } from 'jotai';
import type { ReactNode } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { lookupAppLocalizations } from '../../src/l10n/app_localizations';
import { localizationsProvider } from '../../src/ui/localizations';
import { Navigator } from '../../src/ui/navigator';
import { BulkAddWordsDialog } from '../../src/ui/screens/custom_categories_screen/bulk_add_words_dialog';
import { openDialog } from '../../src/ui/widgets/dialog';
import { MessageHost } from '../../src/ui/widgets/message_bar';
import { TitleField } from '../../src/ui/widgets/title_field';
import { createTestContainer } from '../support/test_container';

const button = (name: string | RegExp) => screen.getByRole<HTMLButtonElement>('button', { name });

afterEach(cleanup);

async function show(node: ReactNode) {
  const container = createTestContainer();
  container.set(localizationsProvider, await lookupAppLocalizations('en'));
  render(
    <Provider store={container}>
      <Navigator>{node}</Navigator>
      <MessageHost />
    </Provider>,
  );
}

test('words that could not be stored stay in their field and can be sent again', async () => {
  await show(null);
  let fail: (failure: Error) => void = () => {};
  const add = vi.fn(async () => {}).mockReturnValueOnce(new Promise((_, reject) => (fail = reject)));
  act(() => void openDialog(<BulkAddWordsDialog onAdd={add} />));
  const field = await screen.findByRole<HTMLTextAreaElement>('textbox');
  await userEvent.type(field, 'Rex - Dog{enter}Minka');

  await userEvent.click(button('Add All Words'));
  expect(field.disabled).toBe(true);
  fail(new Error('disk full'));
  await screen.findByText('Could not add words');
  expect([field.disabled, field.value]).toEqual([false, 'Rex - Dog\nMinka']);

  await userEvent.click(button('Add All Words'));
  await screen.findByText('Added 2 words!');
  expect(add).toHaveBeenLastCalledWith([
    { word: 'Rex', hint: 'Dog' },
    { word: 'Minka', hint: null },
  ]);
});

test('a title is written only when it has changed, and stays open when that fails', async () => {
  const rename = vi.fn(async () => {}).mockRejectedValueOnce(new Error('disk full'));
  await show(<TitleField name="Pets" title="Pets - Words" onRename={rename} action={null} />);
  await userEvent.click(button(/Pets - Words/));
  await userEvent.type(screen.getByRole('textbox'), '  {enter}');
  expect(rename).not.toHaveBeenCalled();

  await userEvent.click(button(/Pets - Words/));
  await userEvent.type(screen.getByRole('textbox'), ' of ours {enter}');
  await screen.findByText('Error: disk full');
  expect(screen.getByRole<HTMLInputElement>('textbox').value).toBe('Pets of ours ');
  await userEvent.click(button('Save'));
  expect(rename).toHaveBeenLastCalledWith('Pets of ours');
  expect(screen.queryByRole('textbox')).toBeNull();
});

import { beforeEach, expect, test, vi } from 'vitest';
import { lookupAppLocalizations } from '../../src/l10n/app_localizations';
import { chooseLanguage } from '../../src/ui/language';
import { localizationsProvider } from '../../src/ui/localizations';
import { createTestContainer } from '../support/test_container';

vi.mock('../../src/l10n/app_localizations', { spy: true });

vi.hoisted(() => vi.spyOn(performance, 'getEntriesByType').mockReturnValue([{ type: 'navigate' } as never]));

const loading = vi.mocked(lookupAppLocalizations);
const page = { reload: vi.fn() };
const server = vi.fn();
const settings = { isOpen: () => true, isOnTop: vi.fn(() => true), close() {} };
let container = createTestContainer();
beforeEach(async () => {
  vi.stubGlobal('document', { documentElement: {}, querySelectorAll: () => [] });
  vi.stubGlobal('location', page);
  vi.stubGlobal('stop', () => {});
  vi.stubGlobal('fetch', server);
  container = createTestContainer();
  await chooseLanguage(container, 'en', settings);
});
const shown = () => container.get(localizationsProvider)?.localeName;

test('a language whose texts did not come over a weak network can be chosen again', async () => {
  server.mockRejectedValue(new Error('no network'));
  loading.mockRejectedValueOnce(new Error('no network'));
  await chooseLanguage(container, 'de', settings);
  expect(shown()).toBe('en');
  await chooseLanguage(container, 'de', settings);
  expect(shown()).toBe('de');
  expect(page.reload).not.toHaveBeenCalled();
});

test('a language that comes late does not take the place of the one chosen since', async () => {
  let answer = (_: object) => {};
  server.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  loading.mockRejectedValueOnce(new Error('did not come at first'));
  const german = chooseLanguage(container, 'de', settings);
  await chooseLanguage(container, 'fr', settings);
  answer({ ok: true });
  await german;
  expect(shown()).toBe('fr');
});

test('where the browser never asks for them again, the page is loaded anew in the chosen language', async () => {
  server.mockResolvedValue({ ok: true });
  loading.mockRejectedValue(new Error('did not come once'));
  const german = chooseLanguage(container, 'de', settings);
  await expect.poll(() => page.reload).toHaveBeenCalledOnce();
  settings.isOnTop.mockReturnValue(false);
  await german;
  expect(localStorage.getItem('locale_v2')).toBe('de');
});

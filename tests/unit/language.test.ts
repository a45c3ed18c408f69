import { beforeEach, expect, test, vi } from 'vitest';
import { lookupAppLocalizations } from '../../src/l10n/app_localizations';
import { chooseLanguage } from '../../src/ui/language';
import { localizationsProvider } from '../../src/ui/localizations';
import { createTestContainer } from '../support/test_container';

vi.mock('../../src/l10n/app_localizations', { spy: true });

const loading = vi.mocked(lookupAppLocalizations);
const page = { reload: vi.fn() };
const server = vi.fn();
let container = createTestContainer();
beforeEach(async () => {
  vi.stubGlobal('document', { documentElement: {}, querySelectorAll: () => [] });
  vi.stubGlobal('location', page);
  vi.stubGlobal('fetch', server);
  container = createTestContainer();
  await chooseLanguage(container, 'en');
});
const shown = () => container.get(localizationsProvider)?.localeName;

test('a language whose texts did not come over a weak network can be chosen again', async () => {
  server.mockRejectedValue(new Error('no network'));
  loading.mockRejectedValueOnce(new Error('no network'));
  await chooseLanguage(container, 'de');
  expect(shown()).toBe('en');
  await chooseLanguage(container, 'de');
  expect(shown()).toBe('de');
  expect(page.reload).not.toHaveBeenCalled();
});

test('where the browser never asks for them again, the page is loaded anew in the chosen language', async () => {
  server.mockResolvedValue({ ok: true });
  loading.mockRejectedValue(new Error('did not come once'));
  chooseLanguage(container, 'de');
  await expect.poll(() => page.reload).toHaveBeenCalledOnce();
  expect(localStorage.getItem('locale_v2')).toBe('de');
});

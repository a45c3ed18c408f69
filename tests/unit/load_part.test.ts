import { expect, test, vi } from 'vitest';
import { lookupAppLocalizations } from '../../src/l10n/app_localizations';
import { languageProvider } from '../../src/logic/controllers/language_controller';
import { followLanguage } from '../../src/ui/language';
import { createTestContainer } from '../support/test_container';

vi.mock('../../src/l10n/app_localizations', { spy: true });

test('a language that a browser does not ask for again is there once the page has been loaded anew', async () => {
  const container = createTestContainer();
  const page = { reload: vi.fn() };
  vi.stubGlobal('location', page);
  vi.stubGlobal('document', { documentElement: {} });
  const language = container.get(languageProvider);
  language.setLocale('en');
  await followLanguage(container);
  vi.mocked(lookupAppLocalizations).mockRejectedValue(new Error('did not come'));

  const answer = vi.fn().mockRejectedValueOnce(new Error('no network')).mockResolvedValue({ ok: true });
  vi.stubGlobal('fetch', answer);
  language.setLocale('de');
  await expect.poll(() => answer).toHaveBeenCalledOnce();
  expect(page.reload).not.toHaveBeenCalled();
  language.setLocale('fr');
  await expect.poll(() => page.reload).toHaveBeenCalledOnce();
  expect(localStorage.getItem('locale_v2')).toBe('fr'); // it starts in this language
});

import { expect, test, vi } from 'vitest';
import { canOpen } from '../../src/platform/web_page';

test('only a complete web address can be opened, also in the oldest browsers', async () => {
  vi.stubGlobal(
    'URL',
    class extends URL {
      static canParse = undefined as never; // Chrome has it since version 120
    },
  );
  expect(await canOpen('https://example.com/form?a=1')).toBe(true);
  for (const address of ['', 'example.com', 'mailto:a@example.com']) expect(await canOpen(address)).toBe(false);
});

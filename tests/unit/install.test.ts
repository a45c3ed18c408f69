import { expect, test, vi } from 'vitest';
import { isInstalled } from '../../scripts/install.mjs';
import { isAllowed } from '../../scripts/node.mjs';

test('only a Node that the native parts of the packages run in is allowed', () => {
  const versions = ['18.20.8', '20.18.3', '20.19.0', '21.7.3', '22.9.0', '22.12.0', '23.0.0', '26.1.0'];
  expect(versions.filter(isAllowed)).toEqual(['20.19.0', '22.12.0', '23.0.0', '26.1.0']);
});

test('without the native parts for this machine the packages are not all there', () => {
  expect(isInstalled()).toBe(true);
  const other = process.arch === 'x64' ? 'arm64' : 'x64';
  vi.spyOn(process, 'arch', 'get').mockReturnValue(other);
  expect(isInstalled()).toBe(false);
});

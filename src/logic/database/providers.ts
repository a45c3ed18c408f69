import { atom, type Getter } from 'jotai/vanilla';
import { atomWithDefault } from 'jotai/vanilla/utils';
import { atomFamily } from 'jotai-family';
import { tellOtherPages } from '../../platform/other_pages';
import { type Cached, cached } from '../container';
import { connect } from './connection';

/** A test puts a database of its own in its place. */
export const dbProvider = atomWithDefault(() => connect());

/** How often other pages have changed what is read under a key. */
export const changesElsewhere = atomFamily((_key: string) => atom(0));

/**
 * A cached value of what the user has made. `container.set(provider)` has it read again here, and in other pages all
 * that is read under its key.
 */
export function shared<T>(key: 'lists' | 'words' | 'questions', load: (get: Getter) => Promise<T>): Cached<T> {
  const changed = `changed_${key}`;
  const value = cached((get) => {
    get(changesElsewhere(changed));
    return load(get);
  });
  return atom(
    (get) => get(value),
    (_, set) => {
      set(value);
      tellOtherPages(changed);
    },
  );
}

import { useState } from 'react';
import { useLoc } from '../localizations';
import { reportFailure } from './message_bar';

/** A write that changed no row has failed as well; there are no words for why. */
export async function mustChange(write: Promise<boolean>): Promise<void> {
  if (!(await write)) throw new Error();
}

/** Deletes entries of a list. Each leaves the view at once, so that nobody opens it, and returns if it can't be deleted. */
export function useRemoval() {
  const loc = useLoc();
  const [removed, setRemoved] = useState<readonly number[]>([]);

  /** Answers whether the entry is gone; if not, the user is told. */
  async function remove(id: number, write: Promise<boolean>) {
    setRemoved((ids) => [...ids, id]);
    try {
      await mustChange(write);
      return true;
    } catch (failure) {
      reportFailure(loc, failure);
      setRemoved((ids) => ids.filter((other) => other !== id));
      return false;
    }
  }

  return { remove, isThere: ({ id }: { id: number }) => !removed.includes(id) };
}

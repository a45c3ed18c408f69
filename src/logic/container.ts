import { type Atom, atom, createStore, type Getter, type PrimitiveAtom } from 'jotai/vanilla';
import { atomWithRefresh } from 'jotai/vanilla/utils';

/** Holds every provider's value; a test makes one of its own. */
export type Container = ReturnType<typeof createStore>;

const ownContainer = atom<Container>();

/** The container itself, for services that write to other providers. */
export const containerProvider = atom((get) => {
  const container = get(ownContainer);
  if (!container) throw new Error('Make containers with createContainer');
  return container;
});

export function createContainer(): Container {
  const container = createStore();
  container.set(ownContainer, container);
  return container;
}

/** A cached value that is there, or why it is not. */
export type Outcome<T> =
  { readonly value: T; readonly failure?: undefined } | { readonly value?: undefined; readonly failure: unknown };
const outcomes = new WeakMap<object, Outcome<unknown>>();

/** What has become of a cached value that a provider gave; nothing while it is being computed. */
export const outcomeOf = <T>(value: Promise<T>) => outcomes.get(value) as Outcome<T> | undefined;

/** Counts how often something that had failed was asked for again. Whatever has failed depends on it. */
const retries = atom(0);

/**
 * A cached asynchronous value, computed at its first read and again after `container.set(provider)`
 * or after a change of what it reads.
 */
export const cached = <T>(load: (get: Getter) => Promise<T>) =>
  atomWithRefresh((get) => {
    const result = load(get);
    result.then(
      (value) => outcomes.set(result, { value }),
      (failure) => {
        outcomes.set(result, { failure });
        get(retries); // from now on it is computed again when that changes
      },
    );
    return result;
  });

export type Cached<T> = ReturnType<typeof cached<T>>;

/** Reads a cached value; one that has failed is computed again first, and so are the values that made it fail. */
export function read<T>(container: Container, provider: Cached<T>): Promise<T> {
  const outcome = outcomeOf(container.get(provider));
  if (outcome && 'failure' in outcome) container.set(retries, (count) => count + 1);
  return container.get(provider);
}

/** A class that holds a state: every new state object notifies those who follow it through `stateOf`. */
export abstract class StateHolder<T extends object | string | number | undefined> {
  readonly atom: PrimitiveAtom<T>;

  constructor(
    protected readonly container: Container,
    initial: T,
  ) {
    this.atom = atom(initial) as unknown as PrimitiveAtom<T>;
  }

  get state(): T {
    return this.container.get(this.atom);
  }

  protected set state(next: T) {
    this.container.set(this.atom, next);
  }
}

/** The state of a provided holder, as a value that can be followed. */
export const stateOf = <T extends object | string | number | undefined>(holder: Atom<StateHolder<T>>): Atom<T> =>
  atom((get) => get(get(holder).atom));

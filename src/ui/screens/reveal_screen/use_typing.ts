import { useEffect, useState } from 'react';
import { useRoute } from '../../navigator';
import { type Typed, typedAfter } from './typing';

const suspense = 1200;

/** Follows the typing of the result; nothing until the suspense is over. */
export function useTyping(fibsters: string, word: string): Typed | undefined {
  const { isOpen } = useRoute();
  const [typed, setTyped] = useState<Typed>();
  useEffect(() => {
    const start = performance.now() + suspense;
    let request = 0;
    const type = () => {
      if (!isOpen()) return;
      const next = typedAfter(performance.now() - start, fibsters, word);
      setTyped((shown) => (shown && isSame(shown, next) ? shown : next));
      if (!next.complete) request = requestAnimationFrame(type);
    };
    const timer = setTimeout(type, suspense);
    return () => {
      clearTimeout(timer);
      cancelAnimationFrame(request);
    };
  }, []);
  return typed;
}

const isSame = (one: Typed, other: Typed) =>
  one.fibsters === other.fibsters && one.word === other.word && one.complete === other.complete;

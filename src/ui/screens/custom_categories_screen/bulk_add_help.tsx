/*
 * Folds three examples of bulk input in and out beneath a button. Whether they are open is known
 * only here, so typing in the dialog around it doesn't close them.
 */
import { ChevronDown, ChevronUp, Lightbulb } from 'lucide-react';
import { useState } from 'react';
import { useLoc } from '../../localizations';
import s from './bulk_add_help.module.css';

/** Examples of what can be typed, closed at first. */
export function BulkAddHelp() {
  const loc = useLoc();
  const [open, setOpen] = useState(false);
  // Pairs of header and example. The header is also the React key of its row, so the three headers
  // must differ in every language.
  const examples = [
    [loc.bulkAddExample1Header, loc.bulkAddExample1],
    [loc.bulkAddExample2Header, loc.bulkAddExample2],
    [loc.bulkAddExample3Header, loc.bulkAddExample3],
  ];
  return (
    <section className={s.help}>
      <button type="button" className={`ink ${s.head}`} aria-expanded={open} onClick={() => setOpen(!open)}>
        <Lightbulb />
        <span>{loc.bulkAddHowToUse}</span>
        {open ? <ChevronUp /> : <ChevronDown />}
      </button>
      {open && (
        <dl className={s.examples}>
          {examples.map(([header, example]) => (
            <div key={header}>
              <dt>{header}</dt>
              <dd>{example}</dd>
            </div>
          ))}
        </dl>
      )}
    </section>
  );
}

/*
 * Shows label and value pairs as a description list, both in the reader's language through `say`.
 * Values keep their line breaks, and long words wrap.
 */
import { useLang } from "../base/lang";
import type { Bilingual, Sentence } from "../lib/sentence";

/**
 * The English label is also the row's React key, so no two rows may share one, even if their other
 * texts differ.
 */
type EnteredRowsProps = { rows: readonly (readonly [label: Bilingual, value: Sentence])[] };

/** A summary of entered values, to check before sending. */
export function EnteredRows({ rows }: EnteredRowsProps) {
  const { say } = useLang();
  return (
    <dl className="mt-3 text-sm">
      {rows.map(([label, value]) => (
        <div
          key={label.en}
          className="grid gap-x-4 border-line border-t py-2 sm:grid-cols-[16rem_minmax(0,1fr)]"
        >
          <dt className="text-muted">{say(label)}</dt>
          <dd className="wrap-anywhere whitespace-pre-line">{say(value)}</dd>
        </div>
      ))}
    </dl>
  );
}

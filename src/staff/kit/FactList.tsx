/*
 * A description list that starts with the record's id and a button to copy it, followed by the
 * facts. From the `sm` width on it has two columns; each fact's wrapper has `contents`, so its
 * label and value become cells of that grid.
 */
import type { ReactNode } from "react";
import { CopyButton } from "./CopyButton";

type FactListProps = {
  /** Label of the id, such as "Order". */
  idLabel: string;
  id: string;
  /**
   * Labels must differ, as they are the React keys. Line breaks within a text value are kept.
   */
  facts: readonly (readonly [label: string, value: ReactNode])[];
};

/** Further facts of a card. Empty ones are left out. */
export const FactList = ({ idLabel, id, facts }: FactListProps) => (
  <dl className="wrap-anywhere grid gap-x-4 gap-y-1 tabular-nums sm:grid-cols-[8rem_minmax(0,1fr)]">
    <dt className="self-center text-console-muted">{idLabel}</dt>
    <dd className="flex flex-wrap items-center gap-2">
      {id}{" "}
      <CopyButton text={id} copiedText="Copied ✓">
        Copy
      </CopyButton>
    </dd>
    {facts.map(
      ([label, value]) =>
        value && (
          <div key={label} className="contents">
            <dt className="text-console-muted">{label}</dt>
            <dd className="whitespace-pre-line">{value}</dd>
          </div>
        ),
    )}
  </dl>
);

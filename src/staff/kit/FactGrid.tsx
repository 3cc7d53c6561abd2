/*
 * Lays out labelled values as a description list, two to a row and four on large screens.
 */
import type { ReactNode } from "react";

/**
 * Labels are the React keys, so they must differ within one grid.
 */
type FactGridProps = { facts: readonly (readonly [label: string, value: ReactNode])[] };

/** Short facts side by side. Missing values show as "—". */
export const FactGrid = ({ facts }: FactGridProps) => (
  <dl className="grid grid-cols-2 gap-3 lg:grid-cols-4">
    {facts.map(([label, value]) => (
      <div key={label} className="min-w-0">
        <dt className="text-console-muted text-xs">{label}</dt>
        <dd className="font-medium text-console-heading">{value || "—"}</dd>
      </div>
    ))}
  </dl>
);

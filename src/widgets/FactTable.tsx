import type { ReactNode } from "react";

type FactTableProps = {
  rows: readonly (readonly [label: string, value: ReactNode])[];
  /** Shown when there are no rows. */
  empty?: string | undefined;
};

/** Names and values of one thing, such as a product's details. */
export const FactTable = ({ rows, empty }: FactTableProps) => (
  <table className="w-full text-left text-sm">
    <tbody>
      {rows.map(([label, value]) => (
        <tr key={label} className="odd:bg-alt">
          <th className="w-2/5 px-3 py-2 align-top font-medium text-muted">{label}</th>
          <td className="px-3 py-2 tabular-nums">{value}</td>
        </tr>
      ))}
      {rows.length === 0 && (
        <tr className="bg-alt">
          <td className="px-3 py-2">{empty}</td>
        </tr>
      )}
    </tbody>
  </table>
);

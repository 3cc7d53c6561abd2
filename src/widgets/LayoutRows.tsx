/** Lists the facts that a page would show, in previews of its layout. */
export const LayoutRows = ({ rows }: { rows: readonly string[] }) => (
  <dl className="divide-y divide-line text-sm">
    {rows.map((row) => (
      <div key={row} className="grid gap-x-4 py-2 sm:grid-cols-2">
        <dt className="font-semibold">{row}</dt>
        <dd className="text-muted">Not available in this preview</dd>
      </div>
    ))}
  </dl>
);

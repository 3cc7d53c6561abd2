type EnteredRowsProps = { rows: readonly { label: string; value: string }[] };

/** A summary of entered values, to check before sending. */
export const EnteredRows = ({ rows }: EnteredRowsProps) => (
  <dl className="mt-3 text-sm">
    {rows.map(({ label, value }) => (
      <div
        key={label}
        className="grid gap-x-4 border-line border-t py-2 sm:grid-cols-[16rem_minmax(0,1fr)]"
      >
        <dt className="text-muted">{label}</dt>
        <dd className="wrap-anywhere whitespace-pre-line">{value}</dd>
      </div>
    ))}
  </dl>
);

/** A value from the log, as it was stored. */
export const StoredValue = ({ name, value }: { name: string; value: unknown }) => (
  <div className="min-w-0 rounded-[9px] border border-line bg-[#F9FAFB] p-3">
    <h3 className="mb-1 font-semibold text-console-muted text-xs">{name}</h3>
    <pre className="wrap-anywhere whitespace-pre-wrap font-mono text-xs">
      {value === null ? "—" : JSON.stringify(value, null, 2)}
    </pre>
  </div>
);

/** Values of a record before and after a change. */
export const ChangedValues = ({ before, after }: { before: unknown; after: unknown }) => (
  <div className="grid gap-2 md:grid-cols-2">
    <StoredValue name="Before" value={before} />
    <StoredValue name="After" value={after} />
  </div>
);

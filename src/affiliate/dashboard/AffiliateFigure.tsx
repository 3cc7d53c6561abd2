/**
 * Shows a figure as a card with a label above and a note below; value and note arrive as finished
 * text, so formatting and translation are up to the caller, and `strong` changes colours alone.
 */
type AffiliateFigureProps = { label: string; value: string; note: string; strong?: boolean };

/** A large figure with its label. */
export const AffiliateFigure = ({ label, value, note, strong = false }: AffiliateFigureProps) => (
  <div
    className={`min-w-0 rounded-card border p-3 md:p-4 ${
      strong ? "border-success-line bg-accent-surface" : "border-line"
    }`}
  >
    <p className="text-muted text-sm">{label}</p>
    <p
      className={`mt-1 font-bold font-display text-lg tabular-nums md:text-xl ${strong ? "text-accent" : ""}`}
    >
      {value}
    </p>
    <p className="mt-1 text-muted text-xs">{note}</p>
  </div>
);

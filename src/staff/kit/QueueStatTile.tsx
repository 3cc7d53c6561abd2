type QueueStatTileProps = {
  label: string;
  /** Null until it is known. */
  value: number | null;
  /** Colour of the number, unless it is 0. */
  tone: string;
  active: boolean;
  /** How many of them have waited too long. */
  late?: number;
  onClick: () => void;
};

/** Counts what waits in one state, and shows it when pressed. */
export const QueueStatTile = ({
  label,
  value,
  tone,
  active,
  late = 0,
  onClick,
}: QueueStatTileProps) => (
  <button
    type="button"
    aria-pressed={active}
    onClick={onClick}
    className={`rounded-2xl border bg-white px-4 py-3 text-left hover:bg-[#F9FAFB] ${active ? "border-console ring-1 ring-console" : "border-line"}`}
  >
    <span
      className="block font-extrabold text-xl tabular-nums"
      style={{ color: value ? tone : "#9CA3AF" }}
    >
      {value ?? "–"}
      {late > 0 && (
        <span className="ml-2 inline-block rounded-full bg-[#FEE2E2] px-2 align-middle font-bold text-[#991B1B] text-[11px] leading-4">
          {late} late
        </span>
      )}
    </span>
    <span className="block font-medium text-console-muted text-xs">{label}</span>
  </button>
);

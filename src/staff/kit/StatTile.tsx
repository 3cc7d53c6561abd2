/*
 * A tile with a label, a value and an optional note, plus the class for a row of such tiles.
 */
import type { ReactNode } from "react";
import { formatNumber } from "../../lib/numbers";

type StatTileProps = {
  label: string;
  /**
   * Plain numbers are formatted; text or elements are shown as they are.
   */
  value: ReactNode;
  note?: ReactNode;
  /**
   * Set inline, so it wins over the default heading colour.
   */
  color?: string;
};

/** For a row of tiles above a queue: one low line on wide screens. */
export const STAT_LINE_CLASS =
  "grid grid-cols-2 gap-2 sm:grid-cols-3 lg:flex lg:flex-wrap lg:*:flex lg:*:grow lg:*:items-baseline lg:*:gap-2 lg:*:rounded-[9px] lg:*:px-3 lg:*:py-0.5 lg:*:[&>p]:mt-0 lg:*:[&>p]:text-base lg:*:[&>p:not(:nth-child(2))]:text-xs";

export function StatTile({ label, value, note, color }: StatTileProps) {
  // `STAT_LINE_CLASS` finds the value as the second child, so label, value and note must keep this
  // order.
  return (
    <div className="rounded-2xl border border-line bg-white px-4 py-3">
      <p className="font-medium text-console-muted text-xs">{label}</p>
      <p
        className="mt-0.5 font-extrabold text-console-heading text-lg tabular-nums"
        style={{ color }}
      >
        {typeof value === "number" ? formatNumber(value) : value}
      </p>
      {note && <p className="text-console-faint text-xs">{note}</p>}
    </div>
  );
}

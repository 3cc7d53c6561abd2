import type { CSSProperties } from "react";
import { CONSOLE_COLORS } from "../../base/tokens";

type Tile<Key extends string> = {
  key: Key;
  label: string;
  count: number;
  /** How many have waited too long. */
  late?: number;
  /** Colour of the number; 0 is always grey. */
  tone: string;
};

type FilterTilesProps<Key extends string> = {
  tiles: readonly Tile<Key>[];
  /** True until the records have loaded. */
  loading: boolean;
  value: string;
  onChoose: (key: Key) => void;
};

/**
 * One tile for each state with its number of rows; a tap filters the list. On a phone the tiles
 * scroll sideways in one line.
 */
export const FilterTiles = <Key extends string>({
  tiles,
  loading,
  value,
  onChoose,
}: FilterTilesProps<Key>) => (
  <div
    className="zm-admin-scroll flex gap-2 max-sm:-mx-1 max-sm:overflow-x-auto max-sm:p-1 sm:grid sm:grid-cols-[repeat(var(--half),minmax(0,1fr))] lg:flex lg:flex-wrap"
    style={{ "--half": Math.ceil(tiles.length / 2) } as CSSProperties}
  >
    {tiles.map(({ key, label, count, late = 0, tone }) => (
      <button
        key={key}
        type="button"
        aria-pressed={key === value}
        onClick={() => onChoose(key)}
        className={`flex min-h-11 items-center gap-2 rounded-2xl border bg-white px-3 py-1 text-left hover:bg-[#F9FAFB] max-sm:shrink-0 lg:min-h-8 lg:grow lg:whitespace-nowrap lg:rounded-[9px] lg:py-0 ${key === value ? "border-console ring-1 ring-console" : "border-line"}`}
      >
        <span
          className="block whitespace-nowrap font-extrabold text-base tabular-nums"
          style={{ color: count && !loading ? tone : CONSOLE_COLORS.muted }}
        >
          {loading ? "–" : count}
          {late > 0 && (
            <span className="ml-2 inline-block rounded-full bg-[#FEE2E2] px-2 align-middle font-bold text-[#991B1B] text-[11px] leading-4">
              {late} late
            </span>
          )}
        </span>
        <span className="block font-medium text-console-muted text-xs">{label}</span>
      </button>
    ))}
  </div>
);

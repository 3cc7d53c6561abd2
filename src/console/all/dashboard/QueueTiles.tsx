/*
 * Shows each work queue as a link with its count. The tiles come ready and in order; nothing is
 * sorted here, so the note “Busiest first” holds only as long as the caller's order does. A count
 * above zero switches on the colours, while `isCounting` changes only what is said about a zero.
 */
import { Link } from "react-router";
import { formatBadgeCount } from "../../counts";
import { DashboardPanel } from "./DashboardPanel";
import type { QueueTile } from "./queue-tiles";

/**
 * Zero has two meanings, not counted yet or really empty, and `isCounting` tells them apart. The
 * sum of money is put first only if the tile has one.
 */
function subtitle({ count, isCounting, money, body }: QueueTile): string {
  if (count === 0) return isCounting ? "Not counted yet" : "All clear";
  return money ? `${money} · ${body}` : body;
}

/**
 * Zero is tested before `urgent`, so an urgent queue with nothing in it stays grey.
 */
const badgeClass = ({ count, urgent }: QueueTile): string => {
  if (count === 0) return "bg-white/10 text-white/60";
  return urgent ? "bg-auction text-white" : "bg-white text-console";
};

function Tile({ tile }: { tile: QueueTile }) {
  const { to, icon: Icon, label, color, count } = tile;
  // The border appends `80` to the colour for about half opacity, so `color` must be a hex colour
  // of six digits.
  const waits = count > 0;
  return (
    <Link
      to={to}
      className={`flex items-center gap-3 rounded-card border p-3 hover:bg-console-hover ${waits ? "bg-white/8" : "border-white/10 text-white/60"}`}
      style={waits ? { borderColor: `${color}80` } : undefined}
    >
      <Icon
        size={20}
        aria-hidden="true"
        className="shrink-0"
        style={waits ? { color } : undefined}
      />
      <span className="min-w-0 grow text-sm">
        <span className="block font-semibold">{label}</span>
        <span className="block text-white/60 text-xs">{subtitle(tile)}</span>
      </span>
      <span
        className={`flex h-8 min-w-8 shrink-0 items-center justify-center rounded-full px-2 font-bold text-sm tabular-nums ${badgeClass(tile)}`}
      >
        {formatBadgeCount(count)}
      </span>
    </Link>
  );
}

/**
 * One waiting item anywhere is enough for the first note. With none, an unfinished count gives an
 * empty text, which `DashboardPanel` leaves out, so that “Nothing waiting” isn't claimed too
 * early.
 */
function note(tiles: readonly QueueTile[]): string {
  if (tiles.some(({ count }) => count > 0)) return "Busiest first";
  return tiles.some(({ isCounting }) => isCounting) ? "" : "Nothing waiting";
}

type QueueTilesProps = { tiles: readonly QueueTile[] };

/** Includes the tiles of other desks. */
export const QueueTiles = ({ tiles }: QueueTilesProps) => (
  <DashboardPanel title="Today’s work" aside={note(tiles)}>
    <div className="grid gap-2 sm:grid-cols-2">
      {tiles.map((tile) => (
        <Tile key={tile.key} tile={tile} />
      ))}
    </div>
  </DashboardPanel>
);

import type { LucideIcon } from "lucide-react";
import { sumOf } from "../../../lib/numbers";
import type { AdminBadgeCounts } from "../../counts";
import { deskAllowsPath, type StaffDesk } from "../../desks";
import { NAV_ROWS, type NavRow, type Tile } from "../../pages";
import type { MoneyFormat } from "./view-choices";

/** Of equally pressing queues these come first; others follow as in the navigation. */
const FIRST: readonly Tile["key"][] = [
  "payments",
  "cod",
  "bids",
  "quotes",
  "proxy",
  "products",
  "lots",
  "sellers",
  "stores",
  "returns",
  "payouts",
  "chats",
  "tickets",
  "questions",
];

type Queue = Tile & { to: string; icon: LucideIcon };

const queueOf = ({ path, icon, tile }: NavRow): Queue[] =>
  tile ? [{ to: path, icon, ...tile }] : [];

const placeOf = ({ key }: Queue): number =>
  FIRST.includes(key) ? FIRST.indexOf(key) : FIRST.length;

const QUEUES = NAV_ROWS.flatMap(queueOf).sort((a, b) => placeOf(a) - placeOf(b));

export type QueueTile = Queue & {
  count: number;
  /** More may come than the count says. */
  isCounting: boolean;
  /** What the queue is worth, as it is shown. */
  money?: string;
};

/** Null until all has come that it is reckoned from. */
export type OwedPayouts = { sellers: number; owedBdt: number } | null;

type QueueFigures = {
  counts: AdminBadgeCounts;
  /** Some counts have yet to come. */
  isCounting: boolean;
  /** The sum of all orders that nobody has paid yet. */
  unpaidBdt: number;
  payouts: OwedPayouts;
  money: MoneyFormat;
  mayOpen: (path: string) => boolean;
};

/** The queues that the viewer may open, the most pressing first. */
export function queueTiles(figures: QueueFigures): QueueTile[] {
  const { counts, isCounting, unpaidBdt, payouts, money, mayOpen } = figures;
  const tileOf = (queue: Queue): QueueTile => {
    if (queue.key === "payouts") {
      if (!payouts) return { ...queue, count: 0, isCounting: true };
      const { sellers, owedBdt } = payouts;
      const body = sellers ? `${sellers} seller${sellers === 1 ? "" : "s"} owed` : queue.body;
      const worth = owedBdt ? money(owedBdt) : undefined;
      return { ...queue, body, count: sellers, isCounting: false, money: worth };
    }
    const worth = queue.key === "payments" && unpaidBdt ? money(unpaidBdt) : undefined;
    return { ...queue, count: counts[queue.key], isCounting, money: worth };
  };
  return QUEUES.filter(({ to }) => mayOpen(to))
    .map(tileOf)
    .sort(
      (a, b) =>
        Number(b.count > 0) - Number(a.count > 0) ||
        Number(b.urgent ?? false) - Number(a.urgent ?? false) ||
        b.count - a.count,
    );
}

export type WaitingQueues = { queues: number; items: number; isCounting: boolean };

/** What waits on the viewer's own desk. */
export function activeQueues(tiles: readonly QueueTile[], desk: StaffDesk): WaitingQueues {
  const own = tiles.filter(({ to }) => deskAllowsPath(desk, to));
  return {
    queues: own.filter(({ count }) => count > 0).length,
    items: sumOf(own, ({ count }) => count),
    isCounting: own.some(({ isCounting }) => isCounting),
  };
}

import type { LucideIcon } from "lucide-react";
import { sumOf } from "../../../lib/numbers";
import { counted } from "../../../lib/words";
import type { AdminBadgeCounts } from "../../counts";
import { deskAllowsPath, type StaffDesk } from "../../desks";
import { NAV_ROWS, type NavRow, type Tile } from "../../pages";
import type { MoneyFormat } from "./view-choices";

/** Queues of equal urgency appear in this order; the others follow as in the navigation. */
const FIRST: readonly Tile["key"][] = [
  "payments",
  "cod",
  "inbox",
  "toBuy",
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
  /** True while the count may still rise. */
  isCounting: boolean;
  /** Formatted value of the queue. */
  money?: string;
};

/** Null until orders and payouts have loaded. */
export type OwedPayouts = { sellers: number; owedBdt: number } | null;

type QueueFigures = {
  counts: AdminBadgeCounts;
  /** True while counts are still loading. */
  isCounting: boolean;
  /** The total of the payments to confirm. */
  toCheckBdt: number;
  payouts: OwedPayouts;
  money: MoneyFormat;
  desk: StaffDesk;
  mayOpen: (path: string) => boolean;
};

/** Queues that the member may open: those of their own desk first, then the most urgent. */
export function queueTiles(figures: QueueFigures): QueueTile[] {
  const { counts, isCounting, toCheckBdt, payouts, money, desk, mayOpen } = figures;
  const tileOf = (queue: Queue): QueueTile => {
    if (queue.key === "payouts") {
      if (!payouts) return { ...queue, count: 0, isCounting: true };
      const { sellers, owedBdt } = payouts;
      const body = sellers ? `${counted(sellers, "seller")} owed` : queue.body;
      const worth = owedBdt ? money(owedBdt) : undefined;
      return { ...queue, body, count: sellers, isCounting: false, money: worth };
    }
    const worth = queue.key === "payments" && toCheckBdt ? money(toCheckBdt) : undefined;
    return { ...queue, count: counts[queue.key], isCounting, money: worth };
  };
  return QUEUES.filter(({ to }) => mayOpen(to))
    .map(tileOf)
    .sort(
      (a, b) =>
        Number(deskAllowsPath(desk, b.to)) - Number(deskAllowsPath(desk, a.to)) ||
        Number(b.count > 0) - Number(a.count > 0) ||
        Number(b.urgent ?? false) - Number(a.urgent ?? false) ||
        b.count - a.count,
    );
}

export type WaitingQueues = { queues: number; items: number; isCounting: boolean };

/** Open tasks at the member's own desk. */
export function activeQueues(tiles: readonly QueueTile[], desk: StaffDesk): WaitingQueues {
  const own = tiles.filter(({ to }) => deskAllowsPath(desk, to));
  return {
    queues: own.filter(({ count }) => count > 0).length,
    items: sumOf(own, ({ count }) => count),
    isCounting: own.some(({ isCounting }) => isCounting),
  };
}

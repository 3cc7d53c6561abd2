/*
 * Holds the rules by which waiting lots are grouped, counted, sorted, searched and described. Each
 * view carries its own test, and both countLots and findLots use it, so the number on a view and
 * the lots listed under it follow the same rule. A search narrows the list but not the counts. The
 * functions at the end turn a lot's schedule, flags and AI verdict into text for the review card.
 */
import { type AuctionListing, suggestedRequest } from "../../../auction/auction-listing";
import { formatHourBst } from "../../../auction/auction-schedule";
import { isListingUnseenByStaff } from "../../../auction/change-lot";
import { DAY_MS } from "../../../lib/time";
import { counted } from "../../../lib/words";
import { queueSearch } from "../../../staff/kit/queue-search";

/** A lot waits from its last change. */
export const waitingSince = ({ updatedAt, createdAt }: AuctionListing): number =>
  updatedAt || createdAt;

/**
 * A change to the lot restarts the clock. Exactly one day isn't late yet; one millisecond more is.
 */
export const isLate = (lot: AuctionListing, now: number): boolean =>
  now - waitingSince(lot) > DAY_MS;

/**
 * Includes no_answer, so a lot the AI couldn't judge counts as held by it. A lot without an AI
 * check doesn't.
 */
const isHeldByAi = ({ moderationAi }: AuctionListing): boolean =>
  moderationAi !== null && moderationAi.verdict !== "approve";

type View = {
  key: string;
  label: string;
  /** Only for views with a tile. */
  tile?: { label: string; tone: string };
  /**
   * Receives the current time for the view that depends on age; the other tests ignore it.
   */
  has: (lot: AuctionListing, now: number) => boolean;
};

/**
 * The literal keys are kept by “as const”, so LotListView is derived from this list and a new view
 * needs no second entry there.
 */
export const LOT_VIEWS = [
  {
    key: "all",
    label: "All",
    tile: { label: "Waiting for review", tone: "#B45309" },
    // As the first entry, this is also what findLots falls back to for an unknown key.
    has: () => true,
  },
  {
    key: "new",
    label: "New",
    tile: { label: "New (not opened)", tone: "#2563EB" },
    has: isListingUnseenByStaff,
  },
  {
    key: "ai",
    label: "Held by AI",
    tile: { label: "Held by the AI", tone: "#6D28D9" },
    has: isHeldByAi,
  },
  {
    key: "rules",
    label: "Held by rules",
    tile: { label: "Held by the rules", tone: "#991B1B" },
    // Leaves out lots held by the AI, so none is counted under both. Two flags and the verdict
    // hold put a lot under “Held by AI” only.
    has: (lot) => lot.moderationFlags.length > 0 && !isHeldByAi(lot),
  },
  {
    key: "old",
    label: "Waiting 24 h+",
    tile: { label: "Waiting 24 h+", tone: "#DC2626" },
    has: isLate,
  },
  { key: "japan", label: "From Japan", has: ({ location }) => location === "Japan" },
  { key: "buynow", label: "Buy-it-now", has: ({ buyNowPriceBdt }) => buyNowPriceBdt !== null },
] as const satisfies readonly View[];

export type LotListView = (typeof LOT_VIEWS)[number]["key"];

export const LOT_SORTS = [
  { key: "oldest", label: "Waiting longest first" },
  { key: "newest", label: "Newest first" },
  { key: "price", label: "Highest starting bid" },
] as const;

type LotSort = (typeof LOT_SORTS)[number]["key"];

/**
 * A negative result puts a first. Under oldest, waiting since 100 against 300 gives -200, so the
 * lot from 100 leads.
 */
const ORDERS: Record<LotSort, (a: AuctionListing, b: AuctionListing) => number> = {
  oldest: (a, b) => waitingSince(a) - waitingSince(b),
  newest: (a, b) => waitingSince(b) - waitingSince(a),
  price: (a, b) => b.startingBidBdt - a.startingBidBdt,
};

const lotSearch = queueSearch<AuctionListing>((lot) => ({
  texts: [lot.id, lot.title, lot.brand, lot.model, lot.category, lot.sellerId, lot.location],
  numbers: [],
}));

/** Number of lots in each view. */
export const countLots = (
  lots: readonly AuctionListing[],
  now: number,
): Record<LotListView, number> =>
  Object.fromEntries(
    LOT_VIEWS.map((view: View) => [view.key, lots.filter((lot) => view.has(lot, now)).length]),
  ) as Record<LotListView, number>;

export function findLots(
  lots: readonly AuctionListing[],
  { view, sort, search, now }: { view: LotListView; sort: LotSort; search: string; now: number },
): AuctionListing[] {
  // Widened to View because some tests declare fewer parameters, and calling the narrower union
  // with both arguments wouldn't compile.
  const { has }: View = LOT_VIEWS.find(({ key }) => key === view) ?? LOT_VIEWS[0];
  const isFound = lotSearch.matcher(search);
  // The filter makes a new array, so sorting it in place leaves the caller's list in its order.
  return lots.filter((lot) => has(lot, now) && isFound(lot)).sort(ORDERS[sort]);
}

export function scheduleText({ durationDays, endHourBst }: AuctionListing): string {
  if (!durationDays) return "5 days (older listing)";
  const days = counted(durationDays, "day");
  // Compared with null and not just tested for truth, so hour 0 still gets its end time.
  return endHourBst === null ? days : `${days}, ends ${formatHourBst(endHourBst)} BST`;
}

/** Why the lot was held. Leaves out who reported it. */
export const flagsText = ({ moderationFlags }: AuctionListing): string =>
  moderationFlags.map((flag) => flag.replace(/^AI check: /, "")).join(" ");

const HELD_BY = {
  hold: "Held by the AI",
  no_answer: "Waiting for a person",
  approve: "Held by the safety rules",
};

/**
 * Without an AI check the verdict counts as approve, which gives “Held by the safety rules”.
 */
export const heldBy = ({ moderationAi }: AuctionListing): string =>
  HELD_BY[moderationAi?.verdict ?? "approve"];

/** A suggested message to the seller. */
export function defaultNote(lot: AuctionListing): string {
  // The AI's own message comes first, even when there are flags. Otherwise the flags, without
  // their “AI check: ” prefix, feed the suggested request. With neither, the note is empty.
  const flags = flagsText(lot);
  return lot.moderationAi?.sellerMessage || (flags && suggestedRequest(flags));
}

/*
 * Turns Cash on Delivery orders into one card per checkout, with its calls, its stage and the cash
 * each seller collects. Orders are grouped by key, stored calls are merged with those on the
 * orders, and the stage follows from order statuses first and unanswered calls second. Nothing
 * here is saved: stages and sums are worked out again from the orders and calls on every grouping.
 */
import { groupBy } from "../../lib/group-by";
import { sumOf } from "../../lib/numbers";
import { HOUR_MS } from "../../lib/time";
import type { Order } from "../order";
import { isCodOrder } from "../payment-methods";
import { codCollectedBdtFor } from "../seller-money";
import { ENDED_ORDER_STATUSES, isAt, UNPAID_ORDER_STATUSES } from "../status";
import { COD_MAX_NO_ANSWER, type CodCall, countNoAnswer } from "./cod-calls";

/** How long to wait before calling again after an unanswered call. */
const COD_RETRY_AFTER_MS = 2 * HOUR_MS;

/**
 * The sequence of these keys matters, because COD_STAGES is made from it.
 */
const STAGES = {
  to_call: { label: "To call", hint: "New Cash on Delivery orders — nobody has called yet." },
  retry: {
    label: "Call again",
    hint: `Called, no answer. Try again — after ${COD_MAX_NO_ANSWER} unanswered calls the order is cancelled.`,
  },
  give_up: {
    label: "Cancel now",
    hint: `${COD_MAX_NO_ANSWER} calls with no answer. Cancel the order so the stock goes back on sale.`,
  },
  confirmed: {
    label: "Confirmed",
    hint: "Buyer confirmed on the phone. The sellers are packing.",
  },
  cancelled: { label: "Cancelled", hint: "Cash on Delivery orders that were cancelled." },
} as const;

export type CodStage = keyof typeof STAGES;

/** In the order in which a checkout passes through them. */
export const COD_STAGES = Object.entries(STAGES).map(([key, stage]) => ({
  key: key as CodStage,
  ...stage,
}));

/** Stages in which staff still have to call or decide. */
export const OPEN_COD_STAGES: readonly CodStage[] = ["to_call", "retry", "give_up"];

export type CodSeller = { sellerId: string; orders: Order[]; collectBdt: number };

/** All Cash on Delivery orders of one checkout: a single call confirms them. */
export type CodCheckout = {
  key: string;
  /** Includes cancelled orders. */
  orders: Order[];
  buyerId: string;
  buyerName: string;
  buyerPhone: string;
  buyerAddress: string;
  createdAt: number;
  stage: CodStage;
  /** Newest first. */
  calls: CodCall[];
  noAnswer: number;
  lastCallMs: number | null;
  /** When to call again. */
  nextTryMs: number | null;
  confirmedAtMs: number | null;
  /** What each seller sends, without cancelled orders. */
  sellers: CodSeller[];
  totalCollectBdt: number;
};

/**
 * An order without a group id is a checkout of its own, under its order id. Recorded calls are
 * looked up by this same key.
 */
export const codKeyOf = ({ id, checkoutGroupId }: Pick<Order, "id" | "checkoutGroupId">): string =>
  checkoutGroupId || id;

/** The calls of a checkout, newest first. Older calls are stored on each of its orders. */
export function mergeCodCalls(
  orders: readonly Pick<Order, "codCalls">[],
  calls: readonly CodCall[] = [],
): CodCall[] {
  const distinct = new Map<string, CodCall>();
  for (const call of [...calls, ...orders.flatMap(({ codCalls }) => codCalls)]) {
    // The same old call may sit on several orders of a checkout. Time and outcome together
    // identify it, so it counts once towards the limit, and the separately stored copy wins
    // because it comes first.
    const key = `${call.atMs} ${call.outcome}`;
    if (!distinct.has(key)) distinct.set(key, call);
  }
  return [...distinct.values()].sort((a, b) => b.atMs - a.atMs);
}

/**
 * The order of these checks matters. Ended checkouts leave the queue however many calls they had,
 * and a checkout counts as confirmed once no live order is unpaid, even after three unanswered
 * calls. A recorded "confirmed" call alone doesn't move the stage; the order statuses must change.
 */
function codStageOf(live: readonly Order[], noAnswer: number): CodStage {
  if (live.length === 0) return "cancelled";
  if (!live.some((order) => isAt(UNPAID_ORDER_STATUSES, order))) return "confirmed";
  if (noAnswer >= COD_MAX_NO_ANSWER) return "give_up";
  return noAnswer > 0 ? "retry" : "to_call";
}

function sellersOf(live: readonly Order[]): CodSeller[] {
  const groups = groupBy(live, ({ sellerId }) => sellerId);
  return [...groups].map(([sellerId, orders]) => ({
    sellerId,
    orders,
    collectBdt: sumOf(orders, codCollectedBdtFor),
  }));
}

function toCodCheckout(key: string, orders: Order[], noted?: readonly CodCall[]): CodCheckout {
  // Buyer details and the creation time come from the earliest order; on a tie the one listed
  // first is kept. The reduce has no start value, so the list must not be empty, which grouping
  // ensures.
  const first = orders.reduce((a, b) => (b.createdAt < a.createdAt ? b : a));
  const { buyerId, buyerName, buyerPhone, buyerAddress, createdAt } = first;
  const live = orders.filter((order) => !isAt(ENDED_ORDER_STATUSES, order));
  const calls = mergeCodCalls(orders, noted);
  // Counts over the whole list, so an answered call in between doesn't start the count afresh.
  const noAnswer = countNoAnswer(calls);
  const stage = codStageOf(live, noAnswer);
  // Relies on the newest-first sort. With a last call at 10:00 in the retry stage, the next try is
  // at 12:00.
  const lastCallMs = calls[0]?.atMs || null;
  const sellers = sellersOf(live);
  return {
    key,
    orders,
    buyerId,
    buyerName,
    buyerPhone,
    buyerAddress,
    createdAt,
    stage,
    calls,
    noAnswer,
    lastCallMs,
    sellers,
    nextTryMs: stage === "retry" && lastCallMs ? lastCallMs + COD_RETRY_AFTER_MS : null,
    confirmedAtMs: calls.find(({ outcome }) => outcome === "confirmed")?.atMs ?? null,
    totalCollectBdt: sumOf(sellers, ({ collectBdt }) => collectBdt),
  };
}

/**
 * Groups orders by checkout and keeps their sequence; `calls` are the recorded calls by checkout
 * key.
 */
export const groupCodCheckouts = (
  orders: readonly Order[],
  calls?: ReadonlyMap<string, readonly CodCall[]>,
): CodCheckout[] =>
  [...groupBy(orders.filter(isCodOrder), codKeyOf)].map(([key, own]) =>
    toCodCheckout(key, own, calls?.get(key)),
  );

export function countCodStages(checkouts: readonly CodCheckout[]): Record<CodStage, number> {
  // Starting from zero for each stage lets callers read a stage that no checkout is in.
  const counts = { to_call: 0, retry: 0, give_up: 0, confirmed: 0, cancelled: 0 };
  for (const { stage } of checkouts) counts[stage]++;
  return counts;
}

export const isOpenCodCheckout = ({ stage }: CodCheckout): boolean =>
  OPEN_COD_STAGES.includes(stage);

export const countOpenCodCheckouts = (checkouts: readonly CodCheckout[]): number =>
  checkouts.filter(isOpenCodCheckout).length;

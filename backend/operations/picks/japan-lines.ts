/*
 * Reads the cart that a browser sent and sorts its lines into those that can be ordered and those
 * that can't. readLines validates the cart, refreshListedItems brings listed items up to date, and
 * checkLines then decides about each line, so they belong in this order. Problems with single
 * items don't throw but become findings, so the customer sees all of them at once.
 */
import { asList, asRecord, asText } from "../../../src/lib/records";
import type { Sentence } from "../../../src/lib/sentence";
import { cutText } from "../../../src/lib/words";
import { orderShortRef } from "../../../src/order/order-ref";
import { type DailyItem, isAvailable } from "../../../src/picks/daily-item";
import type { JapanOrderLine, JapanOrderResult } from "../../../src/picks/operations";
import { computePickOffer, type PickOffer } from "../../../src/picks/pick-offer";
import type { MasterPricingConfig } from "../../../src/pricing/master-pricing";
import type { Store } from "../../store";
import { findOwnOrder, isPaidFor } from "../proxy/earlier-orders";
import { checkPick } from "./check-japan-item";
import { DELIVERY_UNKNOWN, findWantedItem, type WantedItem } from "./wanted-item";

const MAX_LINES = 10;
const MAX_PIECES = 5;

/** The cart's lines as the browser sent them, or null if they are invalid. */
export function readLines(sent: unknown): JapanOrderLine[] | null {
  // Wrong types become empty text or NaN instead of throwing, and a quantity of NaN then fails the
  // integer test.
  const lines = asList(sent)
    .map(asRecord)
    .map(({ key, pickId, url, quantity, seenPriceBdt, note }) => ({
      key: asText(key),
      pickId: asText(pickId),
      url: asText(url),
      quantity: Number(quantity),
      seenPriceBdt: Number(seenPriceBdt),
      note: cutText(asText(note), 300),
    }));
  // The id becomes part of a store path, so it may hold no slash or dot. A line without an id
  // needs a link.
  const isLine = ({ key, pickId, url, quantity }: (typeof lines)[number]) =>
    key &&
    (/^[\w-]{1,128}$/.test(pickId) || (!pickId && url)) &&
    Number.isInteger(quantity) &&
    quantity >= 1 &&
    quantity <= MAX_PIECES;
  // One invalid line rejects the whole cart, because dropping it silently would order something
  // else than the customer sent.
  return lines.length > 0 && lines.length <= MAX_LINES && lines.every(isLine) ? lines : null;
}

export type JapanLine = { line: JapanOrderLine; pick: DailyItem; offer: PickOffer };

/**
 * Each wanted line ends up in exactly one place: in lines, soldOut or needTeam.
 */
export type CheckedLines = {
  /** Lines that can be ordered now. */
  lines: JapanLine[];
  findings: Pick<JapanOrderResult, "soldOut" | "needTeam">;
};

const orderedAlready = (orderId: string): Sentence => ({
  en: `You have ordered it already (${orderShortRef(orderId)}), and there is only one.`,
  bn: `আপনি এটি আগেই অর্ডার করেছেন (${orderShortRef(orderId)}), আর এটি একটিই আছে।`,
});

/** Why staff must check the item first, or null if it can be ordered directly. */
function reasonForTeam({ pick, obstacle }: WantedItem, offer: PickOffer | null): Sentence | null {
  // The seller's reservation is named first, then the item's own obstacle. A missing offer counts
  // as unknown delivery, so no line without an offer gets null here.
  const blocked = pick.conditions.find(({ blocks }) => blocks);
  if (blocked)
    return {
      en: `The seller keeps it for another buyer (${blocked.label}).`,
      bn: `বিক্রেতা এটি অন্য একজন ক্রেতার জন্য রেখেছেন (${blocked.label})।`,
    };
  return obstacle ?? (offer?.instant ? null : DELIVERY_UNKNOWN);
}

/** Checks the listed items in their shops, so that the stored data is current. */
export function refreshListedItems(
  store: Store,
  lines: readonly JapanOrderLine[],
  now: number,
): void {
  for (const { pickId } of lines) {
    // checkPick throws for an id without an item. Skipping it lets checkLines report the line as
    // sold out instead.
    if (pickId && store.get(`dailyItems/${pickId}`)) checkPick(store, pickId, now);
  }
}

/** Finds the items and prices them in the same way as the site's pages. */
export function checkLines(
  store: Store,
  pricing: MasterPricingConfig,
  { wanted, buyerId }: { wanted: readonly JapanOrderLine[]; buyerId: string },
  rate: number,
  now: number,
): CheckedLines {
  const lines: JapanLine[] = [];
  const findings: CheckedLines["findings"] = { soldOut: [], needTeam: [] };
  for (const line of wanted) {
    const { key, quantity } = line;
    const item = findWantedItem(store, pricing, line, now);
    // A link that can't be resolved may still be buyable, so it goes to the team. A listed item
    // that no longer exists falls through to soldOut.
    if (!item && line.url) {
      const why = {
        en: "Zemora needs to check it with its seller first. Send it as a request.",
        bn: "আগে বিক্রেতার সাথে কথা বলতে হবে। এটি রিকোয়েস্ট হিসেবে পাঠান।",
      };
      findings.needTeam.push({ key, title: "Your link", why });
      continue;
    }
    if (!item || !isAvailable(item.pick) || isPaidFor(store, item.pick.link, now)) {
      findings.soldOut.push({ key, title: item?.pick.name || "This item" });
      continue;
    }
    const { pick, input } = item;
    const offer = computePickOffer(pricing, input, rate, quantity, now);
    // Finds the buyer's own order of the same link. isPaidFor has already sorted out items that
    // are paid for.
    const order = findOwnOrder(store, buyerId, pick.link, now);
    const why = order ? orderedAlready(order.id) : reasonForTeam(item, offer);
    // Without an offer there is always a reason, so the empty text is only for the type. The test
    // for the offer lets the other branch store it as not null.
    if (!offer || why) findings.needTeam.push({ key, title: pick.name, why: why ?? "" });
    else lines.push({ line, pick, offer });
  }
  return { lines, findings };
}

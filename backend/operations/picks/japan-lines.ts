import { asList, asRecord, asText } from "../../../src/lib/records";
import type { Sentence } from "../../../src/lib/sentence";
import { orderShortRef } from "../../../src/order/order-ref";
import { type DailyItem, isAvailable } from "../../../src/picks/daily-item";
import type { JapanOrderLine, JapanOrderResult } from "../../../src/picks/operations";
import { computePickOffer, type PickOffer } from "../../../src/picks/pick-offer";
import type { MasterPricingConfig } from "../../../src/pricing/master-pricing";
import type { Store } from "../../store";
import { isPaidFor, orderedBefore } from "../proxy/ordered-before";
import { checkPick } from "./check-japan-item";
import { DELIVERY_UNKNOWN, findWantedItem, type WantedItem } from "./wanted-item";

const MAX_LINES = 10;
const MAX_PIECES = 5;

/** The lines that a browser has sent; null when they can't be a Japan cart. */
export function readLines(sent: unknown): JapanOrderLine[] | null {
  const lines = asList(sent)
    .map(asRecord)
    .map(({ key, pickId, url, quantity, seenPriceBdt, note }) => ({
      key: asText(key),
      pickId: asText(pickId),
      url: asText(url),
      quantity: Number(quantity),
      seenPriceBdt: Number(seenPriceBdt),
      note: asText(note).slice(0, 300),
    }));
  const isLine = ({ key, pickId, url, quantity }: (typeof lines)[number]) =>
    key &&
    (/^[\w-]{1,128}$/.test(pickId) || (!pickId && url)) &&
    Number.isInteger(quantity) &&
    quantity >= 1 &&
    quantity <= MAX_PIECES;
  return lines.length > 0 && lines.length <= MAX_LINES && lines.every(isLine) ? lines : null;
}

export type JapanLine = { line: JapanOrderLine; pick: DailyItem; offer: PickOffer };

export type CheckedLines = {
  /** Can be ordered now. */
  lines: JapanLine[];
  findings: Pick<JapanOrderResult, "soldOut" | "needTeam">;
};

const orderedAlready = (orderId: string): Sentence => ({
  en: `You have ordered it already (${orderShortRef(orderId)}), and there is only one.`,
  bn: `আপনি এটি আগেই অর্ডার করেছেন (${orderShortRef(orderId)}), আর এটি একটিই আছে।`,
});

/** Why staff have to look at the item first; null when it can be ordered at once. */
function reasonForTeam({ pick, obstacle }: WantedItem, offer: PickOffer | null): Sentence | null {
  const blocked = pick.conditions.find(({ blocks }) => blocks);
  if (blocked)
    return {
      en: `The seller keeps it for another buyer (${blocked.label}).`,
      bn: `বিক্রেতা এটি অন্য একজন ক্রেতার জন্য রেখেছেন (${blocked.label})।`,
    };
  return obstacle ?? (offer?.instant ? null : DELIVERY_UNKNOWN);
}

/** Asks the shops of the listed items, so that what is stored of them holds now. */
export function askShops(store: Store, lines: readonly JapanOrderLine[], now: number): void {
  for (const { pickId } of lines) {
    if (pickId && store.get(`dailyItems/${pickId}`)) checkPick(store, pickId, now);
  }
}

/** Looks the items up and prices them as the site's pages do. */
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
    const order = orderedBefore(store, buyerId, pick.link, now);
    const why = order ? orderedAlready(order.id) : reasonForTeam(item, offer);
    if (!offer || why) findings.needTeam.push({ key, title: pick.name, why: why ?? "" });
    else lines.push({ line, pick, offer });
  }
  return { lines, findings };
}

import { readJson, sessionStore, writeJson } from "../../lib/browser-storage";
import { safeHttpUrl } from "../../lib/links";
import { list, number, type ReadBy, record, text } from "../../lib/record-table";
import { asNumber, asRecord, asText, asTexts } from "../../lib/records";
import { MINUTE_MS } from "../../lib/time";
import { normalizeOrderChannel } from "../../order/channels";

const PLACE = "zemora.inboxOrderDraft";
const GOOD_FOR_MS = 30 * MINUTE_MS;
const MOST_ITEMS = 10;

const aboveZero = (stored: unknown): number | null => Math.max(0, asNumber(stored)) || null;

const PRODUCT = record({
  title: text(200),
  qty: (stored) => number(1, 99)(stored || 1),
  priceJpy: aboveZero,
});

/** Order details from a conversation, passed to the form in which staff create the order. */
const HANDOFF = record({
  channel: normalizeOrderChannel,
  name: text(80),
  /** In the format of `displayPhoneFromKey`. */
  phone: text(20),
  address: text(300),
  urls: (stored) => asTexts(stored).filter(safeHttpUrl).slice(0, MOST_ITEMS),
  /** Products mentioned without a link. */
  products: (stored) => list(PRODUCT, MOST_ITEMS)(stored).filter(({ title }) => title.trim()),
  /** The total that was promised to the customer. */
  agreedTotalBdt: aboveZero,
});

export type OrderDraftHandoff = ReadBy<typeof HANDOFF> & {
  /** The conversation's id; empty when the draft came from none. */
  threadId: string;
  /** The id of the draft order, when it was one. */
  draftId?: string;
};

/** Stores the details for the next order form that this tab opens for the conversation. */
export function saveOrderDraftHandoff(handoff: OrderDraftHandoff): void {
  writeJson(sessionStore, PLACE, { ...handoff, at: Date.now() });
}

/** Returns and deletes the stored details of a conversation. They expire after half an hour. */
export function takeOrderDraftHandoff(
  threadId: string,
  now = Date.now(),
): OrderDraftHandoff | null {
  const kept = asRecord(readJson(sessionStore, PLACE));
  sessionStore.remove(PLACE);
  const isFresh = typeof kept.at === "number" && now - kept.at < GOOD_FOR_MS;
  if (kept.threadId !== threadId || !isFresh) return null;
  const draftId = asText(kept.draftId).slice(0, 200);
  return { ...HANDOFF(kept), threadId, ...(draftId && { draftId }) };
}

/** Formats the phone number of a conversation as people type it in Bangladesh. */
export function displayPhoneFromKey(key: string | null | undefined): string {
  if (!key) return "";
  return /^8801\d{9}$/.test(key) ? `0${key.slice(3)}` : `+${key}`;
}

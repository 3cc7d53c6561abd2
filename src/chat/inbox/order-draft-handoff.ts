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

/** What was gathered of an order in a conversation, for the form in which staff make it. */
const HANDOFF = record({
  channel: normalizeOrderChannel,
  name: text(80),
  /** As `displayPhoneFromKey` gives it. */
  phone: text(20),
  address: text(300),
  urls: (stored) => asTexts(stored).filter(safeHttpUrl).slice(0, MOST_ITEMS),
  /** Named without a link. */
  products: (stored) => list(PRODUCT, MOST_ITEMS)(stored).filter(({ title }) => title.trim()),
  /** What the customer was told that it costs. */
  agreedTotalBdt: aboveZero,
});

export type OrderDraftHandoff = ReadBy<typeof HANDOFF> & {
  /** The conversation; empty for a draft that came from none. */
  threadId: string;
  /** Of the order that waits to be approved, if it was one. */
  draftId?: string;
};

/** Hands it to the next form that this tab opens for the conversation. */
export function saveOrderDraftHandoff(handoff: OrderDraftHandoff): void {
  writeJson(sessionStore, PLACE, { ...handoff, at: Date.now() });
}

/** Takes what was handed over for a conversation: it is there once, and for half an hour. */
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

/** The phone number by which the inbox knows a customer, as it is typed in Bangladesh. */
export function displayPhoneFromKey(key: string | null | undefined): string {
  if (!key) return "";
  return /^8801\d{9}$/.test(key) ? `0${key.slice(3)}` : `+${key}`;
}

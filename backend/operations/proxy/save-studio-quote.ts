/*
 * Saves a quotation typed by staff and answers with its number, total, versions and the message to
 * send. The typed state is checked, combined with what is stored, priced and written within one
 * store.write, so the steps work on the same data. Two records result: the quotation, which the
 * customer can see, and the studio record, which keeps the full state and a list of earlier
 * versions. The last check runs after the writing and relies on the write being dropped when
 * reject throws.
 */
import { editOf } from "../../../src/lib/record-edit";
import { asText } from "../../../src/lib/records";
import { MINUTE_MS } from "../../../src/lib/time";
import type { MasterPricingConfig } from "../../../src/pricing/master-pricing";
import type { QuotationOperations, SavedStudioQuote } from "../../../src/quotation/operations";
import { type ProxyQuote, toProxyQuote } from "../../../src/quotation/quotation";
import { priceStudioQuote, quotedExtras } from "../../../src/quotation/studio-pricing";
import { STUDIO_QUOTE, type StudioQuoteState } from "../../../src/quotation/studio-quote";
import { reject } from "../../errors";
import { type Batch, newId, type Store } from "../../store";
import { storedPricing } from "../../stored-pricing";
import { acceptEdit } from "../accept-edit";
import type { OperationContext } from "../handlers";
import { isRequestId } from "../run-once";
import { quotationMessage } from "./send-quotation";
import { checkMakesQuotations, storedQuotation } from "./stored-quotation";
import { STUDIO_RECORD, studioPath } from "./studio-record";
import { storedStudioState } from "./studio-state";
import { leadPath, quotePath, writeQuotation } from "./write-quotation";

/** Saving the same content again within this time creates no new version. */
const REPEATED_WITHIN_MS = 10 * MINUTE_MS;

/** The quotation for the customer: all items with a price. */
export function priceState(pricing: MasterPricingConfig, state: StudioQuoteState) {
  const { lines, summary } = priceStudioQuote(pricing, state);
  // Lines and items share their positions, so the index must come from the unfiltered list. An
  // item without a price is skipped before its title is checked. If item 1 has no price and item 2
  // has no title, the message rightly names item 2. The staff's overrides are left out of the
  // result.
  const items = state.items.flatMap(({ overrides: _typed, ...item }, at) => {
    const priced = lines[at];
    if (!priced) return [];
    // Only staff may see the price that the website would ask.
    const { manual: _manual, autoTotalBdt: _auto, ...line } = priced;
    if (!item.title.trim()) reject("invalid-argument", `Type the name of item ${at + 1}.`);
    return [{ item, line }];
  });
  if (items.length === 0) reject("invalid-argument", "Add the yen price of at least one item.");
  if (summary.totalBdt < 0) reject("invalid-argument", "More is taken off than the items cost.");
  return { items, summary };
}

function readState(sent: unknown): StudioQuoteState {
  const state = STUDIO_QUOTE(sent);
  const { name, email } = state.customer;
  if (!name.trim()) reject("invalid-argument", "Type the customer’s name.");
  if (email.trim() && !/^\S+@\S+\.\S+$/.test(email.trim())) {
    reject("invalid-argument", "Check the customer’s email address.");
  }
  return state;
}

/**
 * Text that is equal only if the total and each item's title, quantity and price are equal, in the
 * same order. Changes to terms or to the customer don't show in it, so they stay possible after
 * ordering.
 */
const pricesOf = ({ items, summary }: Pick<ProxyQuote, "items" | "summary">): string =>
  JSON.stringify([
    summary.totalBdt,
    items.map(({ title, quantity, line }) => [title, quantity, line.totalBdt]),
  ]);

/**
 * Reads everything back from the given store. Within a write it must get the batch, so that the
 * answer shows what was just written.
 */
const answerOf = (store: Pick<Store, "get">, id: string): SavedStudioQuote => {
  const quote = storedQuotation(store, id);
  const { state, versions } = STUDIO_RECORD(store.get(studioPath(id)));
  const { quoteNumber, revision, summary } = quote;
  const link = quotationMessage(quote, state.customer);
  return { id, quoteNumber, revision, versions, totalBdt: summary.totalBdt, ...link };
};

/**
 * Time of the last revision, or of the creation if there has been none.
 */
const savedAtOf = ({ revisedAtMs, createdAtMs }: ProxyQuote): number => revisedAtMs || createdAtMs;

/** Stores the quotation for the customer, and separately the details for staff. */
export function writeStudioQuote(
  batch: Pick<Batch, "get" | "set">,
  store: Pick<Store, "find">,
  id: string,
  state: StudioQuoteState,
  priced: ReturnType<typeof priceState>,
  now: number,
): void {
  // Must be read before writeQuotation replaces the record, or the history would describe the new
  // version instead of the previous one.
  const before = toProxyQuote(id, batch.get(quotePath(id)));
  const { versions } = STUDIO_RECORD(batch.get(studioPath(id)));
  const { customer, channel, rate, extras, terms, validDays } = state;
  writeQuotation(batch, store, id, {
    ...priced,
    source: "staff",
    rate,
    extras: quotedExtras(extras),
    terms,
    validDays,
    now,
    customer: {
      name: customer.name.trim(),
      phone: customer.phone.trim(),
      address: customer.address.trim(),
      email: customer.email.trim(),
    },
    lead: { channel },
  });
  // Only a short summary of the previous version is kept, newest first: after a third save the
  // list holds the second, then the first. A first save adds nothing.
  const last = before && {
    revision: before.revision,
    totalBdt: before.summary.totalBdt,
    atMs: savedAtOf(before),
  };
  batch.set(studioPath(id), { state, versions: last ? [last, ...versions] : versions });
}

/** Saves a quotation. The customer's link shows the new prices at once. */
export function saveStudioQuote(
  request: Parameters<QuotationOperations["saveStudioQuote"]>[0],
  { caller, store, now }: OperationContext,
): SavedStudioQuote {
  checkMakesQuotations(caller);
  const typed = readState(request.state);
  const chosenId = asText(request.newId);
  // A page may choose the id of a new quotation. If it sends its first save twice, both reach the
  // same quotation instead of making two.
  const id = asText(request.id) || (isRequestId(chosenId) ? chosenId : newId());
  // Refuses an id whose quotation is gone, which would otherwise be created again under that id.
  if (request.id) storedQuotation(store, id);

  return store.write((batch) => {
    const before = toProxyQuote(id, batch.get(quotePath(id)));
    const { state: earlier } = STUDIO_RECORD(batch.get(studioPath(id)));
    // What the page showed before editing. Only the difference between that and the typed state is
    // applied to the state stored now. Without it, or for a new quotation, the typed state is
    // taken whole.
    const read = before && request.before && STUDIO_QUOTE(request.before);
    const state = read ? acceptEdit(storedStudioState(batch, id), editOf(read, typed)) : typed;
    // Rejects an unusable quotation before anything is written.
    const priced = priceState(storedPricing(batch), state);
    // Compares the states as text, so the order of their keys counts too.
    const isSame = JSON.stringify(earlier) === JSON.stringify(state);
    if (before && isSame && now - savedAtOf(before) < REPEATED_WITHIN_MS)
      return answerOf(batch, id);
    writeStudioQuote(batch, store, id, state, priced, now);
    const isOrdered = Boolean(batch.get(leadPath(id))?.orderLink);
    // Compares the old prices with the new ones as stored, which is why it comes after the
    // writing. An ordered quotation can still change in other ways.
    if (isOrdered && before && pricesOf(before) !== pricesOf(storedQuotation(batch, id))) {
      reject(
        "failed-precondition",
        "Orders were made at these prices. Duplicate the quotation to offer something else.",
      );
    }
    return answerOf(batch, id);
  });
}

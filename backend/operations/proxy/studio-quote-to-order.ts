/*
 * Turns a quotation into orders, one for each item, and returns the link for the customer. The
 * quotation's lead stores that link, which both marks the quotation as ordered and answers
 * repeated calls. Looking for the link, checking and creating the orders happen in one write.
 */
import { isPhoneQuery } from "../../../src/lib/phone";
import { asNumber, asRecord, asText, asTexts, isRecord } from "../../../src/lib/records";
import { toMillis } from "../../../src/lib/time";
import { normalizeOrderChannel } from "../../../src/order/channels";
import type { CustomerLink, QuotationOperations } from "../../../src/quotation/operations";
import type { ProxyQuote } from "../../../src/quotation/quotation";
import { reject } from "../../errors";
import { Time } from "../../platform/values";
import type { Batch, Store } from "../../store";
import type { OperationContext } from "../handlers";
import { payLink, writeChatOrders } from "../order/write-chat-orders";
import { type LineCosts, lineCosts, spreadByPrice } from "./line-costs";
import {
  checkMakesQuotations,
  checkShownTotal,
  customerOf,
  storedQuotation,
} from "./stored-quotation";
import { leadPath } from "./write-quotation";

/** The link to the orders from a quotation, or null if there are none. */
export function storedOrderLink({ get }: Pick<Store, "get">, id: string): CustomerLink | null {
  const link = get(leadPath(id))?.orderLink;
  if (!isRecord(link)) return null;
  const { token, orderIds, totalBdt, createdAt } = link;
  const made = { token: asText(token), orderIds: asTexts(orderIds), totalBdt: asNumber(totalBdt) };
  // Built anew on each call with the customer's present details, so a phone number corrected later
  // is used.
  return payLink(made, customerOf({ get }, id), toMillis(createdAt));
}

/** The costs of each item's order. Together they equal the quotation's total. */
function sumsOf({ items, summary }: ProxyQuote) {
  const lines = items.map(({ line }) => line);
  const sums = lineCosts(lines, summary.discount);
  // What the quotation's total has beyond the costs of its lines, such as extras; it can be
  // negative. If the lines cost 5,000 and 3,000 and the total is 8,200, the remaining 200 is
  // spread over both. Otherwise the orders would add up to only 8,000.
  const rest = summary.totalBdt - sums.reduce((total, { subtotalBdt }) => total + subtotalBdt, 0);
  return spreadByPrice(sums, rest);
}

/**
 * Creates an order for each item and stores the orders in the quotation's lead, which closes it.
 */
export function orderQuotation(
  batch: Pick<Batch, "get" | "set">,
  quote: ProxyQuote,
  now: number,
): void {
  // Doesn't look for earlier orders, so the caller must do that first.
  const { id, quoteNumber, items } = quote;
  const lead = asRecord(batch.get(leadPath(id)));
  const sums = sumsOf(quote);
  // Items and sums are matched by position, which needs exactly one sum for each item in the same
  // order.
  const orders = {
    customer: customerOf(batch, id),
    channel: normalizeOrderChannel(lead.channel),
    items: items.map((item, at) => ({ item, sum: sums[at] as LineCosts })),
    quoteNote: {
      en: `The price of quotation ${quoteNumber}.`,
      bn: `কোটেশন ${quoteNumber}-এর দাম।`,
    },
  };
  const orderLink = { ...writeChatOrders(batch, orders, now), createdAt: new Time(now) };
  // The old lead is spread in first, so that the customer's details survive the set.
  batch.set(leadPath(id), { ...lead, orderLink, status: "ordered" });
}

export function studioQuoteToOrder(
  request: Parameters<QuotationOperations["studioQuoteToOrder"]>[0],
  { caller, store, now }: OperationContext,
): CustomerLink {
  checkMakesQuotations(caller);
  const id = asText(request.id);
  return store.write((batch) => {
    // Comes before the other checks, so a second click gets the existing orders even if its page
    // shows an outdated total.
    const made = storedOrderLink(batch, id);
    if (made) return made;
    const quote = storedQuotation(batch, id);
    checkShownTotal(quote, request.shownBdt);
    // Only null means unknown. A delivery of 0 is a valid price.
    const unknown = quote.items.find(({ line }) => line.deliveryBdt === null);
    if (unknown) reject("failed-precondition", `Type the delivery of “${unknown.title}” first.`);
    if (!isPhoneQuery(customerOf(batch, id).phone)) {
      reject("failed-precondition", "Type the customer’s phone number first.");
    }
    orderQuotation(batch, quote, now);
    // Reads back what was just stored, so the first call and later ones build their answer the
    // same way.
    return storedOrderLink(batch, id) as CustomerLink;
  });
}

import { asList, asRecord, asText } from "../../../../src/lib/records";
import { toMillis } from "../../../../src/lib/time";
import { INCOMING_PAYMENT } from "../../../../src/order/incoming-payment";
import { toOrder } from "../../../../src/order/order";
import { orderRef } from "../../../../src/order/order-ref";
import { toQuoteLead } from "../../../../src/quotation/quote-lead";
import type { AdminSearchResult } from "../../../../src/staff/customer-record";
import { reject } from "../../../errors";
import type { Plain } from "../../../platform/values";
import type { Store, StoredRow } from "../../../store";
import type { OperationContext } from "../../handlers";
import { findBids } from "../../japan-bids/stored-bids";
import { INCOMING_PAYMENTS } from "../../order/payments";
import { ORDERS } from "../../order/stored-orders";
import { requireViewer } from "../../staff-call";
import { findCustomers } from "./find-customers";
import { readSearch, type Search } from "./read-search";

type Find = Pick<Store, "find">;

/** Per type of result. */
const MOST_FOUND = 25;

/** Reads each stored time only once, because that is slow. */
const latest = <Row>(found: readonly Row[], timeOf: (row: Row) => unknown): Row[] =>
  found
    .map((row) => ({ row, atMs: toMillis(timeOf(row)) }))
    .sort((a, b) => b.atMs - a.atMs)
    .slice(0, MOST_FOUND)
    .map(({ row }) => row);

const createdAt = ({ data }: StoredRow): unknown => data.createdAt;

/** Transaction ids of an order, both reported and recorded by staff. */
const transactionsOf = ({ bkashTrxId, reportedTrxIds, payments }: Plain): unknown[] => [
  bkashTrxId,
  ...asList(reportedTrxIds),
  ...asList(payments).map((payment) => asRecord(payment).ref),
];

/** Also finds orders by a link to their product in Japan or their lot. */
function findOrders(
  { find }: Find,
  orders: readonly StoredRow[],
  { inWords, inPhone, inNumber, isLinkTo }: Search,
): AdminSearchResult["orders"] {
  const requested = new Set(
    find({ collection: "v4ProxyRequests" })
      .filter(({ data }) => isLinkTo(data.productUrl))
      .map(({ id }) => id),
  );
  const found = orders.filter(
    ({ id, data }) =>
      inWords(data.buyerName, data.itemTitle) ||
      inPhone(data.buyerPhone) ||
      inNumber(id, data.checkoutGroupId, ...transactionsOf(data)) ||
      requested.has(asText(data.itemId)) ||
      isLinkTo("", data.itemId),
  );
  return latest(found, createdAt)
    .map(({ id, data }) => toOrder(id, data))
    .map((order) => ({
      id: order.id,
      ref: orderRef(order.id),
      title: order.itemTitle,
      kind: order.kind,
      buyerName: order.buyerName,
      buyerPhone: order.buyerPhone,
      status: order.status,
      totalBdt: order.totalBdt,
      createdAtMs: order.createdAt,
      trxId: order.reportedTrxIds.at(-1) ?? "",
    }));
}

function findQuotations(
  { find }: Find,
  { inWords, inPhone, inNumber }: Search,
): AdminSearchResult["quotations"] {
  const found = find({ collection: "proxyQuoteLeads" })
    .flatMap(({ id, data }) => toQuoteLead(id, data) ?? [])
    .filter(
      ({ name, email, phone, quoteNumber }) =>
        inWords(name, email) || inPhone(phone) || inNumber(quoteNumber),
    );
  return latest(found, ({ createdAtMs }) => createdAtMs).map(
    ({ quoteId, quoteNumber, name, phone, createdAtMs, source, totalBdt, status }) => ({
      id: quoteId,
      quoteNumber,
      name,
      phone,
      createdAtMs,
      source,
      totalBdt,
      status,
    }),
  );
}

function findBidRequests(
  store: Find,
  { inWords, inPhone, inNumber, isLinkTo }: Search,
): AdminSearchResult["bids"] {
  const found = findBids(store).filter(
    ({ title, buyerName, buyerPhone, lotId, url, id }) =>
      inWords(title, buyerName) ||
      inPhone(buyerPhone) ||
      inNumber(lotId, id) ||
      isLinkTo(url, lotId),
  );
  return latest(found, (bid) => bid.createdAt).map(
    ({ id, title, buyerName, maxBidJpy, endsAtMs, status }) => ({
      id,
      title,
      buyerName,
      maxBidJpy,
      endsAtMs,
      status,
    }),
  );
}

function findPayments(
  { find }: Find,
  { inPhone, inNumber }: Search,
): AdminSearchResult["payments"] {
  const found = find({ collection: INCOMING_PAYMENTS }).filter(
    ({ data }) => inNumber(data.trxId) || inPhone(data.sender),
  );
  return latest(found, createdAt).map((row) => {
    const { channel, amountBdt, trxId, matched } = INCOMING_PAYMENT(row.data);
    return { id: row.id, channel, amountBdt, trxId, matched, atMs: toMillis(createdAt(row)) };
  });
}

/** Finds customers and all records with this name, number or link. */
export function searchEverything(
  { q }: { q: string },
  { caller, store }: OperationContext,
): AdminSearchResult {
  requireViewer(caller, "marketplace", "search here");
  const typed = asText(q).trim().slice(0, 500);
  if (typed.length < 2) reject("invalid-argument", "Type 2 letters at least.");
  const search = readSearch(typed);
  const orders = store.find({ collection: ORDERS });
  return {
    customers: latest(findCustomers(store, orders, search), (customer) => customer.createdAt).map(
      ({ key, name, phone, email, hasAccount }) => ({ key, name, phone, email, hasAccount }),
    ),
    orders: findOrders(store, orders, search),
    quotations: findQuotations(store, search),
    bids: findBidRequests(store, search),
    payments: findPayments(store, search),
  };
}

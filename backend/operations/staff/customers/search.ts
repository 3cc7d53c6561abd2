/*
 * Answers the staff search by looking for one typed text in several collections. A searchIndex per
 * collection says which fields become keys, and readSearch turns the text into a test that is run
 * on those keys. The matching rows go through `latest`, which keeps the newest 25 per type of
 * result, and are reduced to the fields that the staff page gets. Customers take another path,
 * since findCustomers reads the typed text itself.
 */
import { parseBidRequest } from "../../../../src/japan-bids/bid-request";
import { asList, asRecord, asText } from "../../../../src/lib/records";
import { toMillis } from "../../../../src/lib/time";
import {
  labelOf,
  PICKS_ORDER_STATUS_LABELS,
  toPicksOrder,
} from "../../../../src/older/picks/picks-order";
import { INCOMING_PAYMENT } from "../../../../src/order/incoming-payment";
import { toOrder } from "../../../../src/order/order";
import { orderRef } from "../../../../src/order/order-ref";
import { toQuoteLead } from "../../../../src/quotation/quote-lead";
import type { AdminSearchResult } from "../../../../src/staff/customer-record";
import { reject } from "../../../errors";
import type { Plain } from "../../../platform/values";
import type { Store, StoredRow } from "../../../store";
import type { OperationContext } from "../../handlers";
import { BIDS } from "../../japan-bids/stored-bids";
import { INCOMING_PAYMENTS } from "../../order/payments";
import { ORDERS } from "../../order/stored-orders";
import { requireViewer } from "../../staff-call";
import { findCustomers } from "./find-customers";
import { readSearch, type Search, searchIndex } from "./read-search";

/** Per type of result. */
const MOST_FOUND = 25;

/** Reads each stored time only once, because that is slow. */
const latest = <Row>(found: readonly Row[], timeOf: (row: Row) => unknown): Row[] =>
  found
    .map((row) => ({ row, atMs: toMillis(timeOf(row)) }))
    .sort((a, b) => b.atMs - a.atMs)
    .slice(0, MOST_FOUND)
    .map(({ row }) => row);

/**
 * Returns the stored value unconverted, because `latest` converts it once per row before sorting.
 */
const createdAt = ({ data }: StoredRow): unknown => data.createdAt;

/** Transaction ids of an order, both reported and recorded by staff. */
const transactionsOf = ({ bkashTrxId, reportedTrxIds, payments }: Plain): unknown[] => [
  bkashTrxId,
  ...asList(reportedTrxIds),
  ...asList(payments).map((payment) => asRecord(payment).ref),
];

/**
 * The item's id is a linkedId, so a pasted link finds the order if its host and path contain that
 * id.
 */
const ORDER_SEARCH = searchIndex(ORDERS, (data, id) => ({
  words: [data.buyerName, data.itemTitle],
  phone: data.buyerPhone,
  numbers: [id, data.checkoutGroupId, ...transactionsOf(data)],
  linkedId: data.itemId,
}));

/**
 * Requests have no words, phone or numbers here, so they are found only by the page of their
 * product.
 */
const REQUEST_PAGES = searchIndex("v4ProxyRequests", ({ productUrl }) => ({
  words: [],
  url: productUrl,
}));

/** Also finds orders by a link to their product in Japan or their lot. */
function findOrders(store: Store, search: Search): AdminSearchResult["orders"] {
  // The id of a request is the itemId of its orders, so a product link leads first to the request
  // and then to the orders.
  const requested = store
    .withKey(REQUEST_PAGES, search)
    .flatMap(({ id: value }) =>
      store.find({ collection: ORDERS, where: [{ field: "itemId", op: "==", value }] }),
    );
  const all = [...store.withKey(ORDER_SEARCH, search), ...requested];
  // An order can match both by its own keys and through a request. The Map keeps it once, so it
  // can't take two of the 25 places.
  const found = [...new Map(all.map((order) => [order.id, order])).values()];
  // Sorting and cutting come before toOrder, so at most 25 orders are converted, however many
  // match.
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

const QUOTATION_SEARCH = searchIndex("proxyQuoteLeads", (data) => ({
  words: [data.name, data.email],
  phone: data.phone,
  numbers: [data.quoteNumber],
}));

function findQuotations(store: Store, search: Search): AdminSearchResult["quotations"] {
  // Leads that toQuoteLead can't read are dropped before the limit, so they don't use up places in
  // the result.
  const found = store
    .withKey(QUOTATION_SEARCH, search)
    .flatMap(({ id, data }) => toQuoteLead(id, data) ?? []);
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

/**
 * The lot id is used in two ways: typed alone, it matches from its beginning with at least 4
 * characters; in a link, it may be anywhere in the host and path.
 */
const BID_SEARCH = searchIndex(BIDS, (data, id) => ({
  words: [data.title, data.buyerName],
  phone: data.buyerPhone,
  numbers: [data.lotId, id],
  url: data.url,
  linkedId: data.lotId,
}));

function findBidRequests(store: Store, search: Search): AdminSearchResult["bids"] {
  const found = store.withKey(BID_SEARCH, search).map(({ id, data }) => parseBidRequest(id, data));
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

/**
 * The buyer's details are nested in `customer`. asRecord lets a record without them still be
 * indexed by its other numbers.
 */
const OLDER_ORDER_SEARCH = searchIndex("orders", ({ customer, ...data }) => ({
  words: [asRecord(customer).name, asRecord(customer).email],
  phone: asRecord(customer).mobile,
  numbers: [data.orderNumber, data.bkashTrxId],
}));

function findOlderOrders(store: Store, search: Search): AdminSearchResult["olderOrders"] {
  const found = store.withKey(OLDER_ORDER_SEARCH, search);
  return latest(found, createdAt).map(({ id, data }) => {
    const { orderNumber, customer, bkashTrxId, grandTotalBDT, ...order } = toPicksOrder(id, data);
    return {
      id,
      orderNumber,
      name: customer.name,
      mobile: customer.mobile,
      createdAtMs: order.createdAt,
      trxId: bkashTrxId ?? "",
      totalBdt: grandTotalBDT,
      status: labelOf(PICKS_ORDER_STATUS_LABELS, order.orderStatus),
    };
  });
}

/**
 * Payments have no words, so a name never finds one. The sender's number and the transaction id
 * do.
 */
const PAYMENT_SEARCH = searchIndex(INCOMING_PAYMENTS, (data) => ({
  words: [],
  phone: data.sender,
  numbers: [data.trxId],
}));

function findPayments(store: Store, search: Search): AdminSearchResult["payments"] {
  const found = store.withKey(PAYMENT_SEARCH, search);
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
  // The caller's permission is checked before anything is read, so others learn nothing, not even
  // whether their text was long enough.
  requireViewer(caller, "marketplace", "search here");
  // Trimming comes before the length check, so " a " counts as 1 letter and is refused. Longer
  // texts are cut to 500 characters, which limits the work per key.
  const typed = asText(q).trim().slice(0, 500);
  if (typed.length < 2) reject("invalid-argument", "Type 2 letters at least.");
  const search = readSearch(typed);
  // Customers are sorted by their stored creation time, which is then left out of the answer
  // together with the uid. The key identifies them instead.
  return {
    customers: latest(findCustomers(store, typed), (customer) => customer.createdAt).map(
      ({ key, name, phone, email, hasAccount }) => ({ key, name, phone, email, hasAccount }),
    ),
    orders: findOrders(store, search),
    quotations: findQuotations(store, search),
    bids: findBidRequests(store, search),
    olderOrders: findOlderOrders(store, search),
    payments: findPayments(store, search),
  };
}

/*
 * Builds the single record that staff see of a customer, from orders, chats, quotations, bids, the
 * wallet and staff notes. `getCustomer` turns a key into a person, whose `has` decides by account
 * or phone whether a stored record belongs to them; the helpers filter whole collections with it.
 * Wallet and saved addresses hang on the account id instead. Lists are sorted before they are
 * used, because the name, phone and address fall back to the first entry of each.
 */
import { ADDRESS, addressLine, defaultFirst } from "../../../../src/account/address";
import { PROFILE } from "../../../../src/account/profile";
import { LEDGER_ENTRY } from "../../../../src/account/wallet-ledger";
import { INBOX_THREADS } from "../../../../src/chat/inbox/inbox-thread";
import { sumOf } from "../../../../src/lib/numbers";
import { localDigits } from "../../../../src/lib/phone";
import { asList, asNumber, asRecord, asText } from "../../../../src/lib/records";
import { newestFirst, toMillis } from "../../../../src/lib/time";
import { accountOf } from "../../../../src/order/buyer";
import { type Order, toOrder } from "../../../../src/order/order";
import { orderMoney } from "../../../../src/order/order-money";
import { orderRef } from "../../../../src/order/order-ref";
import { isCodOrder } from "../../../../src/order/payment-methods";
import { ENDED_ORDER_STATUSES, isAt } from "../../../../src/order/status";
import { type QuoteLead, toQuoteLead } from "../../../../src/quotation/quote-lead";
import type { Customer360, CustomerOrder } from "../../../../src/staff/customer-record";
import { reject } from "../../../errors";
import type { Store } from "../../../store";
import { storedWallet, walletPath } from "../../account/wallet";
import type { OperationContext } from "../../handlers";
import { findBids } from "../../japan-bids/stored-bids";
import { requireViewer } from "../../staff-call";
import { findPerson, ordersOfPerson, type Person } from "./people";
import { staffRecordOf } from "./staff-record";

type Find = Pick<Store, "find">;

/**
 * A longer ledger loses its oldest movements here. The balances don't suffer, because they are
 * read from the wallet and not added up from the ledger.
 */
const MOST_MOVEMENTS = 200;

/**
 * For entries that carry `createdAtMs`. Full orders have `createdAt` and are sorted with
 * `newestFirst`.
 */
const latestFirst = (a: { createdAtMs: number }, b: { createdAtMs: number }): number =>
  b.createdAtMs - a.createdAtMs;

/** The amount that the customer must transfer, without cash on delivery. */
const toSendBdt = (order: Order): number => (isCodOrder(order) ? 0 : orderMoney(order).dueBdt);

/**
 * `dueBdt` is what the customer still has to transfer, so it is 0 for cash on delivery even if the
 * courier has yet to collect money. `trxId` is the last one reported, or empty.
 */
const orderSummary = (order: Order): CustomerOrder => ({
  id: order.id,
  ref: orderRef(order.id),
  title: order.itemTitle,
  kind: order.kind,
  channel: order.channel,
  source: order.source,
  trxId: order.reportedTrxIds.at(-1) ?? "",
  totalBdt: order.totalBdt,
  dueBdt: toSendBdt(order),
  status: order.status,
  createdAtMs: order.createdAt,
  isByPhone: accountOf(order) === "",
});

/**
 * Paid and spent sums leave out orders with an ended status, while `orders`, `unpaid` and
 * `cancelled` start from the full list. An order with cash on delivery and ৳500 open counts as
 * neither paid nor unpaid: its real due amount isn't 0, but `toSendBdt` gives 0. Beside an order
 * paid in full with ৳1,000, the result is `paidOrders` 1, `unpaid` 0 and `spentBdt` 1,000, plus
 * whatever has been paid on the first.
 */
function statsOf(orders: readonly Order[]): Customer360["stats"] {
  const held = orders.filter((order) => !isAt(ENDED_ORDER_STATUSES, order));
  const money = held.map(orderMoney);
  const due = orders.map(toSendBdt).filter((dueBdt) => dueBdt > 0);
  return {
    orders: orders.length,
    paidOrders: money.filter(({ dueBdt }) => dueBdt === 0).length,
    // Only money that has arrived, because staff tell this sum to the customer.
    spentBdt: sumOf(money, ({ paidBdt }) => paidBdt),
    unpaid: due.length,
    unpaidBdt: sumOf(due, (dueBdt) => dueBdt),
    cancelled: orders.filter(({ status }) => status === "cancelled").length,
  };
}

/**
 * Needs a real account id, as the ledger's path is built from it. `getCustomer` calls this only if
 * the account exists and otherwise leaves the wallet null.
 */
function walletOf(store: Store, uid: string): Customer360["wallet"] {
  const { balanceBdt, liteBdt, pendingWithdrawBdt } = storedWallet(store, uid);
  const ledger = store
    .find({
      collection: `${walletPath(uid)}/ledger`,
      orderBy: [{ field: "createdAt", direction: "desc" }],
      limit: MOST_MOVEMENTS,
    })
    .map(({ id, data }) => {
      const { createdAt, ...entry } = LEDGER_ENTRY(data);
      return { ...entry, id, atMs: createdAt };
    });
  return { balanceBdt, liteBdt, pendingWithdrawBdt, ledger };
}

type OlderOrder = NonNullable<Customer360["olderOrders"]>[number];

/** Orders of the earlier checkout and of the forms before it. */
function olderOrdersOf({ find }: Find, { has }: Person): OlderOrder[] {
  // The two collections name the customer differently, `userId` and `customer.mobile` here,
  // `customerId` and `customerPhone` below, so each needs its own filter. Both are brought into
  // one shape, with `source` telling them apart. Only the first item gives the title.
  const bought = find({ collection: "orders" })
    .filter(({ data }) => has({ uid: data.userId, phone: asRecord(data.customer).mobile }))
    .map(({ id, data }) => ({
      id,
      source: "checkout",
      number: asText(data.orderNumber),
      title: asText(asRecord(asList(data.items)[0]).name),
      totalBdt: asNumber(data.grandTotalBDT),
      status: asText(data.orderStatus),
      createdAtMs: toMillis(data.createdAt),
    }));
  // These records have no order number of their own in use here, so the reference is made from the
  // document's id.
  const asked = find({ collection: "shopOrders" })
    .filter(({ data }) => has({ uid: data.customerId, phone: data.customerPhone }))
    .map(({ id, data }) => ({
      id,
      source: "request",
      number: orderRef(id),
      title: asText(data.productName),
      totalBdt: asNumber(data.totalAmountBdt),
      status: asText(data.status),
      createdAtMs: toMillis(data.createdAt),
    }));
  return [...bought, ...asked].sort(latestFirst);
}

/**
 * Threads are matched by `phoneKey`, not by the phone as displayed. Flags count only if they are
 * exactly true, and a thread without a status is shown as open.
 */
const chatsOf = ({ find }: Find, { has }: Person): NonNullable<Customer360["chats"]> =>
  find({ collection: INBOX_THREADS })
    .filter(({ data }) => has({ uid: data.uid, phone: data.phoneKey }))
    .map(({ id, data }) => ({
      id,
      channel: asText(data.channel),
      name: asText(data.name),
      lastMessage: asText(data.lastMessage),
      lastMessageAtMs: toMillis(data.lastMessageAt),
      unread: asNumber(data.unread),
      attention: data.attention === true,
      optOut: data.optOut === true,
      status: asText(data.status) || "open",
    }))
    .sort((a, b) => b.lastMessageAtMs - a.lastMessageAtMs);

/**
 * Quotations already use the field names `uid` and `phone`, so the record goes to `has` as it is.
 * Records from which `toQuoteLead` makes nothing become an empty list, which `flatMap` drops.
 */
const leadsOf = ({ find }: Find, { has }: Person): QuoteLead[] =>
  find({ collection: "proxyQuoteLeads" })
    .filter(({ data }) => has(data as { uid: unknown; phone: unknown }))
    .flatMap(({ id, data }) => toQuoteLead(id, data) ?? [])
    .sort(latestFirst);

/** The addresses of orders, latest first, followed by other saved ones. */
function addressesOf({ find }: Find, uid: string, orders: readonly Order[]): string[] {
  const where = [{ field: "userId", op: "==" as const, value: uid }];
  // Without an account id there is no search, since an empty value would match addresses stored
  // with an empty `userId`.
  const saved = uid
    ? find({ collection: "v4Addresses", where })
        .map(({ id, data }) => ({ ...ADDRESS(data), id }))
        .sort(defaultFirst)
        .map(addressLine)
    : [];
  // A set keeps the first place of a repeated text. Orders with the addresses A, B, A and saved
  // ones B, C give A, B, C, so the latest order's address leads as long as the orders arrive
  // sorted. Orders without an address are dropped by the filter.
  const all = [...orders.map(({ buyerAddress }) => buyerAddress.trim()), ...saved];
  return [...new Set(all)].filter(Boolean);
}

/**
 * Skips empty texts as well as missing ones, which `??` would not: an empty profile name must give
 * way to the account's name.
 */
const firstOf = (...texts: (string | undefined)[]): string => texts.find(Boolean) ?? "";

/** Everything about a customer, found by any of their keys. */
export function getCustomer(
  { key }: { key: string },
  { caller, store, accounts }: OperationContext,
): Customer360 {
  // Stands before the first read, so that a caller without the right learns nothing, not even
  // whether the customer exists.
  requireViewer(caller, ["marketplace", "messenger"], "see customers");
  const person = findPerson(store, asText(key));
  const { uid, has } = person;
  // A person known by phone only has an empty `uid` and so no account. The rest of the record can
  // still be filled from orders, chats and quotations.
  const account = uid ? accounts.get(uid) : null;
  const profile = PROFILE(store.get(`v4Users/${uid}`));
  // Sorted newest first, because `orders[0]` supplies the name and phone below, and `addressesOf`
  // relies on the same order.
  const orders = ordersOfPerson(store, person)
    .map(({ id, data }) => toOrder(id, data))
    .sort(newestFirst);
  const chats = chatsOf(store, person);
  const leads = leadsOf(store, person);
  const { tags, notes } = staffRecordOf(store, person);
  const olderOrders = olderOrdersOf(store, person);
  // An account alone is enough for a record, and so is a single note or tag by staff. The key is
  // rejected only if there is no account and these six lists are empty.
  if (!account && [orders, chats, leads, notes, tags, olderOrders].every(({ length }) => !length)) {
    reject("not-found", "There is no order, chat or quotation of this customer yet.");
  }

  // Needed twice: as the full list, and for its first entry, which takes precedence over the
  // address in the profile.
  const addresses = addressesOf(store, uid, orders);
  return {
    key: person.key,
    uid: account ? uid : "",
    tags,
    olderOrders,
    chats,
    addresses,
    name: firstOf(
      profile.fullName,
      account?.name,
      orders[0]?.buyerName,
      chats[0]?.name,
      leads[0]?.name,
    ),
    phone: firstOf(profile.phone, orders[0]?.buyerPhone, localDigits(person.phones[0] ?? "")),
    email: firstOf(account?.email, profile.email, leads[0]?.email),
    address: firstOf(addresses[0], profile.address, leads[0]?.address),
    hasAccount: account !== null,
    joinedAtMs: account?.createdAt ?? 0,
    isSeller: profile.isSellerApproved,
    otherAccounts: person.otherUids.flatMap((other) => {
      // An id whose account can't be found is left out, so each entry shown here has a name and
      // email to tell it by.
      const found = accounts.get(other);
      return found ? [{ key: other, name: found.name, email: found.email }] : [];
    }),
    notes: notes.map(({ at, ...note }) => ({ ...note, atMs: at })),
    stats: statsOf(orders),
    wallet: account && walletOf(store, uid),
    orders: orders.map(orderSummary),
    quotations: leads.map(({ quoteId, quoteNumber, source, totalBdt, status, createdAtMs }) => ({
      id: quoteId,
      quoteNumber,
      source,
      totalBdt,
      status,
      createdAtMs,
    })),
    bids: findBids(store)
      .filter(({ buyerId, buyerPhone }) => has({ uid: buyerId, phone: buyerPhone }))
      .sort(newestFirst)
      .map(({ id, title, maxBidJpy, endsAtMs, status }) => ({
        id,
        title,
        maxBidJpy,
        endsAtMs,
        status,
      })),
  };
}

import type { OrderKind } from "../order/order";
import type { OrderStatus } from "../order/status";
import type { BidStatus } from "../pricing/bid-pricing";

export const CUSTOMER_TAGS = [
  "VIP",
  "Special price",
  "Wholesale",
  "Reseller",
  "Influencer",
  "Risky",
  "Do not serve",
] as const;

type CustomerWallet = {
  /** Zem Money */
  balanceBdt: number;
  /** Zem Lite */
  liteBdt?: number;
  pendingWithdrawBdt?: number;
  /** Newest first. Amounts below 0 have left the wallet. */
  ledger: {
    id: string;
    pocket: string;
    type: string;
    note: string;
    amountBdt: number;
    atMs: number;
  }[];
};

export type CustomerOrder = {
  id: string;
  ref: string;
  title: string;
  kind: OrderKind;
  /** As stored. `normalizeOrderChannel` reads it. */
  channel: string;
  source: string;
  trxId: string;
  totalBdt: number;
  /** What the customer still has to send; 0 for cash on delivery. */
  dueBdt?: number;
  status: OrderStatus;
  createdAtMs: number;
  /** From a chat, without an account: it is the customer's by its phone number alone. */
  isByPhone: boolean;
};

/**
 * Everything about one person, from all channels and accounts. The key is a user id, or "phone:"
 * and the digits of a phone number.
 */
export type Customer360 = {
  /** Pass this to `adminCustomerUpdate`. */
  key: string;
  /** Empty without an account. */
  uid: string;
  name: string;
  phone: string;
  email: string;
  address: string;
  /** Delivery addresses, latest first. */
  addresses?: string[];
  hasAccount: boolean;
  joinedAtMs: number;
  isSeller: boolean;
  /** Other accounts that have used this phone number. */
  otherAccounts?: { key: string; name: string; email: string }[];
  tags: string[];
  /** Visible to staff only, newest first. */
  notes: { text: string; by: string; atMs: number }[];
  stats: {
    orders: number;
    paidOrders: number;
    spentBdt: number;
    unpaid: number;
    unpaidBdt: number;
    cancelled: number;
  };
  /** Null without an account. */
  wallet: CustomerWallet | null;
  orders: CustomerOrder[];
  /** Orders from the earlier checkout and from shop-request forms. */
  olderOrders?: {
    id: string;
    /** "checkout", or the kind of shop request. */
    source: string;
    number: string;
    title: string;
    totalBdt: number;
    status: string;
    createdAtMs: number;
  }[];
  /** Inbox conversations */
  chats?: {
    id: string;
    channel: string;
    name: string;
    lastMessage: string;
    lastMessageAtMs: number;
    unread: number;
    attention: boolean;
    optOut: boolean;
    status: string;
  }[];
  quotations: {
    id: string;
    quoteNumber: string;
    source: string;
    totalBdt: number;
    status: string;
    createdAtMs: number;
  }[];
  bids: CustomerBid[];
};

type CustomerBid = {
  id: string;
  title: string;
  maxBidJpy: number;
  endsAtMs: number;
  status: BidStatus;
};

/** Matches by kind, latest first. */
export type AdminSearchResult = {
  customers: { key: string; name: string; phone: string; email: string; hasAccount: boolean }[];
  orders: {
    id: string;
    ref: string;
    title: string;
    buyerName: string;
    buyerPhone: string;
    createdAtMs: number;
    trxId: string;
    kind: OrderKind;
    totalBdt: number;
    status: OrderStatus;
  }[];
  quotations: {
    id: string;
    quoteNumber: string;
    name: string;
    phone: string;
    createdAtMs: number;
    source: string;
    totalBdt: number;
    status: string;
  }[];
  bids: (CustomerBid & { buyerName: string })[];
  /** Orders by older links. */
  olderOrders: {
    id: string;
    orderNumber: string;
    name: string;
    mobile: string;
    createdAtMs: number;
    trxId: string;
    totalBdt: number;
    status: string;
  }[];
  /** Payments that have arrived. `matched` is true when an order has the payment. */
  payments: {
    id: string;
    channel: string;
    amountBdt: number;
    trxId: string;
    atMs: number;
    matched: boolean;
  }[];
};

export type WalletAdjustment = {
  uid: string;
  /** Whole Taka. Below 0 takes money from the wallet. */
  amountBdt: number;
  reason: string;
  pocket: "lite" | "money";
  /** Send the same id when you try again: the server then moves the money only once. */
  requestId?: string;
};

/**
 * `seenTags` are the tags before the edit. The server compares, and keeps what a colleague has
 * changed since.
 */
export type CustomerChange = { tags?: string[]; seenTags?: readonly string[]; note?: string };

import type { OrderKind } from "../order/order";
import type { OrderStatus } from "../order/status";
import type { BidStatus } from "../pricing/bid-pricing";

/** What staff may mark a customer with, in the order in which pages offer it. */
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
  /** Zem Money. */
  balanceBdt: number;
  /** Zem Lite. */
  liteBdt?: number;
  pendingWithdrawBdt?: number;
  /** The newest first; below 0 for what has left a pocket. */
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
  /** As stored; see `normalizeOrderChannel`. */
  channel: string;
  source: string;
  trxId: string;
  totalBdt: number;
  /** What the customer still has to send: nothing for what is paid in cash at the door. */
  dueBdt?: number;
  status: OrderStatus;
  createdAtMs: number;
};

/**
 * Everything about one person, whichever way they bought or wrote. A customer's key is a user id, or
 * "phone:" and the digits of a phone number.
 */
export type Customer360 = {
  /** Under which changes are sent. */
  key: string;
  /** Empty without an account. */
  uid: string;
  name: string;
  phone: string;
  email: string;
  address: string;
  /** Where parcels go, the latest first. */
  addresses?: string[];
  hasAccount: boolean;
  joinedAtMs: number;
  isSeller: boolean;
  /** More accounts that have used this phone number. */
  otherAccounts?: { key: string; name: string; email: string }[];
  tags: string[];
  /** For staff alone, the newest first. */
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
  /** Of the earlier checkout and of the shop-request forms. */
  olderOrders?: {
    id: string;
    /** "checkout", or a shop request. */
    source: string;
    number: string;
    title: string;
    totalBdt: number;
    status: string;
    createdAtMs: number;
  }[];
  /** Conversations in the inbox. */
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

/** What a line of text was found in; each list has what was found last first. */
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
  /** Money that has arrived; `matched` when it belongs to an order. */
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
  /** Whole Taka to add, or below 0 to take. */
  amountBdt: number;
  /** The customer reads it in the wallet. */
  reason: string;
  pocket: "lite" | "money";
  /** Whoever tries again with the same, because no answer has come, moves nothing twice. */
  requestId?: string;
};

/** `seenTags` are those that the new tags were made of: what a colleague has changed since stays. */
export type CustomerChange = { tags?: string[]; seenTags?: readonly string[]; note?: string };

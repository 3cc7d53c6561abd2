/*
 * Turns an account's orders, quote requests, bids and notices into one list of cards, each with a
 * text, a link and a call to action. For most kinds attentionItems filters the records, cuts them
 * to a small number and maps them through the builder of that kind. The builders don't repeat the
 * filter's check, so they should only get records that passed it. Nothing is loaded here and the
 * clock isn't read: the caller passes in both the data and the time.
 */
import {
  Bell,
  CreditCard,
  Gavel,
  type LucideIcon,
  MapPin,
  PackageSearch,
  Trophy,
} from "lucide-react";
import type { AuctionActivityRow } from "../../auction/bidder-activity";
import { accountPaths, auctionPaths } from "../../base/paths";
import { formatTaka } from "../../lib/money";
import { sumOf } from "../../lib/numbers";
import { inBoth, type Sentence } from "../../lib/sentence";
import { counted } from "../../lib/words";
import type { Order } from "../../order/order";
import type { ShopOrderGroup } from "../../order/order-group";
import { askForExtra, paymentsFor, splitUnpaidOrders } from "../../order/payable-orders";
import type { ProxyRequest } from "../../proxy/request";
import {
  isWaitingQuote,
  isWinToComplete,
  lotTitle,
  orderGroupTitle,
  overviewNeedsPayment,
} from "./overview";
import type { OverviewTone } from "./overview-colors";

/** Something that needs the customer's attention. */
export type AttentionItem = {
  /**
   * Tells the items of one list apart. The prefix before the id keeps kinds separate, so a payment
   * and a quote with the same id still get different keys.
   */
  key: string;
  tone: OverviewTone;
  Icon: LucideIcon;
  title: Sentence;
  body: Sentence;
  to: string;
  cta: Sentence;
};

/**
 * One card stands for a whole checkout, but the link can open only one order. It takes the first
 * unpaid one, else the first order, and falls back to the group's key if there are no orders at
 * all.
 */
const payment = ({ key, ref, orders, unpaid, ...group }: ShopOrderGroup): AttentionItem => ({
  key: `pay-${key}`,
  tone: "shop",
  Icon: CreditCard,
  title: { en: "Payment needed", bn: "পেমেন্ট বাকি" },
  body: inBoth((say) =>
    [ref, say(orderGroupTitle({ orders })), formatTaka(group.toPayBdt)].join(" · "),
  ),
  to: accountPaths.order((unpaid[0] ?? orders[0])?.id ?? key),
  cta: { en: "Pay now", bn: "পেমেন্ট করুন" },
});

/**
 * Returns the amount of an order from Japan that can be paid now: its price, the difference after
 * weighing the parcel or, when it has arrived in Bangladesh, the rest after an advance.
 */
function payableNowBdt(order: Order): number {
  // The split works on lists, hence the list of one. The order's payments are then read from one
  // of the two parts, or from neither.
  const { payable, begun } = splitUnpaidOrders([order]);
  const extra = askForExtra(order);
  // Decides which part counts. With ৳600 of ৳1,000 paid, an order in transit asks for the
  // remaining ৳400, while one that is still processing asks for nothing yet.
  const isNear = order.status === "in_transit";
  // The charge after weighing is added whatever the status, so a processing order with nothing
  // else due can still ask for, say, ৳300.
  const asked = [...paymentsFor(isNear ? begun : payable), ...(extra ? [extra] : [])];
  // Payments that the customer has already reported are left out one by one, so a reported price
  // doesn't hide an extra charge that is still open.
  return sumOf(
    asked.filter(({ report }) => !report),
    ({ amountBdt }) => amountBdt,
  );
}

/**
 * Works out the amount a second time for its text. The filter in attentionItems has to use the
 * same function, or a card could ask for ৳0.
 */
const japanPayment = (order: Order): AttentionItem => ({
  key: `pay-${order.id}`,
  tone: "proxy",
  Icon: CreditCard,
  title: { en: "Payment needed", bn: "পেমেন্ট বাকি" },
  body: `${formatTaka(payableNowBdt(order))} · ${order.itemTitle}`,
  to: accountPaths.quote(order.id),
  cta: { en: "Pay now", bn: "পেমেন্ট করুন" },
});

const quote = ({ id, productTitle }: ProxyRequest): AttentionItem => ({
  key: `q-${id}`,
  tone: "proxy",
  Icon: PackageSearch,
  title: { en: "Your quote is ready", bn: "আপনার কোটেশন এসেছে" },
  body: productTitle,
  to: accountPaths.quote(id),
  cta: { en: "Review quote", bn: "কোটেশন দেখুন" },
});

/**
 * Leads to the list of bids, whereas the card for an outbid lot opens the lot itself, where a new
 * bid can be placed.
 */
const wonLot = (row: AuctionActivityRow): AttentionItem => ({
  key: `won-${row.listingId}`,
  tone: "auction",
  Icon: Trophy,
  title: { en: "You won a lot", bn: "আপনি নিলাম জিতেছেন" },
  body: lotTitle(row),
  to: accountPaths.bids,
  cta: { en: "Complete order", bn: "অর্ডার শেষ করুন" },
});

const lostLead = (row: AuctionActivityRow): AttentionItem => ({
  key: `out-${row.listingId}`,
  tone: "auction",
  Icon: Gavel,
  title: { en: "You’ve been outbid", bn: "আপনার চেয়ে বেশি বিড এসেছে" },
  body: lotTitle(row),
  to: auctionPaths.lot(row.listingId),
  cta: { en: "Bid again", bn: "আবার বিড করুন" },
});

/**
 * One card covers all unread notices, so its key is fixed. The caller leaves it out at zero.
 */
const unreadNews = (count: number): AttentionItem => ({
  key: "notif",
  tone: "neutral",
  Icon: Bell,
  title: {
    en: counted(count, "unread notification"),
    bn: `${count}টি নতুন নোটিফিকেশন`,
  },
  body: {
    en: "Order updates, quotes and messages from Zemora.",
    bn: "অর্ডার, কোটেশন ও মেসেজের খবর।",
  },
  to: accountPaths.notifications,
  cta: { en: "Open", bn: "দেখুন" },
});

/**
 * A constant, as nothing in it depends on the account.
 */
const NO_ADDRESS: AttentionItem = {
  key: "addr",
  tone: "neutral",
  Icon: MapPin,
  title: { en: "Add a delivery address", bn: "ডেলিভারি ঠিকানা যোগ করুন" },
  body: {
    en: "Save your address once for one-tap checkout.",
    bn: "একবার সেভ করলে পরের চেকআউট সহজ হবে।",
  },
  to: accountPaths.addresses,
  cta: { en: "Add address", bn: "ঠিকানা দিন" },
};

/**
 * Plain values without any loading state. If hasAddress is false merely because the addresses
 * haven't arrived, the address card is shown, so the caller has to deal with loading first.
 */
type Found = {
  groups: readonly ShopOrderGroup[];
  japanOrders: readonly Order[];
  proxyRequests: readonly ProxyRequest[];
  bids: readonly AuctionActivityRow[];
  wins: readonly Order[];
  unread: number;
  hasAddress: boolean;
};

/** Returns everything that needs attention, most urgent first. */
export function attentionItems(found: Found, now: number): AttentionItem[] {
  const { groups, japanOrders, proxyRequests, bids, wins, unread, hasAddress } = found;
  // The order of these parts is the order of urgency. Each cut comes after its filter, so settled
  // records don't use up places. The limits of 3, 3, 3, 2 and 2, plus one card each for notices
  // and address, allow 15 items at most. The bids are read twice, but a row has a single position
  // and so can't appear as both won and outbid.
  return [
    ...groups
      .filter((group) => overviewNeedsPayment(group, now))
      .slice(0, 3)
      .map(payment),
    ...japanOrders
      .filter((order) => payableNowBdt(order) > 0)
      .slice(0, 3)
      .map(japanPayment),
    ...proxyRequests.filter(isWaitingQuote).slice(0, 3).map(quote),
    ...bids
      .filter((row) => isWinToComplete(row, wins))
      .slice(0, 2)
      .map(wonLot),
    ...bids
      .filter(({ position }) => position === "outbid")
      .slice(0, 2)
      .map(lostLead),
    ...(unread > 0 ? [unreadNews(unread)] : []),
    ...(hasAddress ? [] : [NO_ADDRESS]),
  ];
}

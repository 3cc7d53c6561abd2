/*
 * Turns the customer's orders, requests, bids, notifications and addresses into one ordered list
 * of uniform prompts. Small builders each shape one kind of prompt, and the exported function at
 * the end filters the data, limits each kind and joins the results. Nothing is fetched or stored
 * here: the current time and all data come in as arguments.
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
import type { Order } from "../../order/order";
import type { ShopOrderGroup } from "../../order/order-group";
import { askForExtra, paymentsFor, splitUnpaidOrders } from "../../order/payable-orders";
import type { ProxyRequest } from "../../proxy/request";
import {
  isWaitingQuote,
  isWinToComplete,
  lotTitle,
  needsPayment,
  orderGroupTitle,
  plural,
} from "./overview";
import type { OverviewTone } from "./overview-colors";

/** Something that waits for the customer. */
export type AttentionItem = {
  /**
   * The prefix keeps kinds apart, so listing 7 gives "won-7" or "out-7". Shop groups and orders
   * from Japan share "pay-", so a group's key must differ from those order ids.
   */
  key: string;
  tone: OverviewTone;
  Icon: LucideIcon;
  title: string;
  body: string;
  to: string;
  cta: string;
};

/**
 * Links to the first unpaid order of the group, or to its first order when none is unpaid. The
 * group's key is the last resort for a group without orders.
 */
const payment = ({ key, ref, orders, unpaid, ...group }: ShopOrderGroup): AttentionItem => ({
  key: `pay-${key}`,
  tone: "shop",
  Icon: CreditCard,
  title: "Payment needed",
  body: [ref, orderGroupTitle({ orders }), formatTaka(group.toPayBdt)].join(" · "),
  to: accountPaths.order((unpaid[0] ?? orders[0])?.id ?? key),
  cta: "Pay now",
});

/**
 * What an order from Japan waits for: its price, the real weight of its parcel or, once that has come
 * to Bangladesh, the rest of an advance.
 */
function payableNowBdt(order: Order): number {
  // The helper works on lists, so the single order is wrapped in one.
  const { payable, begun } = splitUnpaidOrders([order]);
  const extra = askForExtra(order);
  // An order in transit is asked for the payments from the begun part, an order in another status
  // for those from the payable part. An extra charge is added in both cases.
  const isNear = order.status === "in_transit";
  const asked = [...paymentsFor(isNear ? begun : payable), ...(extra ? [extra] : [])];
  // Payments that already carry a report are left out. With 3000 unreported and 500 reported, the
  // result is 3000.
  return sumOf(
    asked.filter(({ report }) => !report),
    ({ amountBdt }) => amountBdt,
  );
}

/**
 * Shows the amount from the same function that selected the order, so an order listed here has
 * more than 0 to pay. The link uses the quote path with the order's own id.
 */
const japanPayment = (order: Order): AttentionItem => ({
  key: `pay-${order.id}`,
  tone: "proxy",
  Icon: CreditCard,
  title: "Payment needed",
  body: `${formatTaka(payableNowBdt(order))} · ${order.itemTitle}`,
  to: accountPaths.quote(order.id),
  cta: "Pay now",
});

const quote = ({ id, productTitle }: ProxyRequest): AttentionItem => ({
  key: `q-${id}`,
  tone: "proxy",
  Icon: PackageSearch,
  title: "Your quote is ready",
  body: productTitle,
  to: accountPaths.quote(id),
  cta: "Review quote",
});

/**
 * Leads to the list of bids, whereas the prompt for an outbid lot opens the lot itself, where the
 * next bid is made.
 */
const wonLot = (row: AuctionActivityRow): AttentionItem => ({
  key: `won-${row.listingId}`,
  tone: "auction",
  Icon: Trophy,
  title: "You won a lot",
  body: lotTitle(row),
  to: accountPaths.bids,
  cta: "Complete order",
});

const lostLead = (row: AuctionActivityRow): AttentionItem => ({
  key: `out-${row.listingId}`,
  tone: "auction",
  Icon: Gavel,
  title: "You’ve been outbid",
  body: lotTitle(row),
  to: auctionPaths.lot(row.listingId),
  cta: "Bid again",
});

/**
 * One prompt stands for all unread notifications. The caller leaves it out at 0.
 */
const unreadNews = (count: number): AttentionItem => ({
  key: "notif",
  tone: "neutral",
  Icon: Bell,
  title: `${count} unread notification${plural(count)}`,
  body: "Order updates, quotes and messages from Zemora.",
  to: accountPaths.notifications,
  cta: "Open",
});

const NO_ADDRESS: AttentionItem = {
  key: "addr",
  tone: "neutral",
  Icon: MapPin,
  title: "Add a delivery address",
  body: "Save your address once for one-tap checkout.",
  to: accountPaths.addresses,
  cta: "Add address",
};

/**
 * Won lots are judged from two sides: the rows in bids say what was won, and the orders in wins
 * are compared with them to see whether a win still has to be completed.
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

/** What to look at, the most urgent first. */
export function attentionItems(found: Found, now: number): AttentionItem[] {
  // The order of the spreads below is the order of urgency, so moving one changes what the
  // customer sees first. Each limit comes after its filter, so entries that need nothing take up
  // no place: with 10 groups of which 5 need payment, the first 3 of those 5 are listed. Together
  // the limits allow at most 15 items (3 + 3 + 3 + 2 + 2 + 1 + 1).
  const { groups, japanOrders, proxyRequests, bids, wins, unread, hasAddress } = found;
  return [
    ...groups
      .filter((group) => needsPayment(group, now))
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

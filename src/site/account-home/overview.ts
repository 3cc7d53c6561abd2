import type { DeliveryAddress } from "../../account/address";
import type { AppNotification } from "../../account/notification";
import type { UserProfile } from "../../account/profile";
import type { Wallet } from "../../account/wallet";
import type { WalletLedgerEntry } from "../../account/wallet-ledger";
import type { AuctionActivityRow } from "../../auction/bidder-activity";
import type { Sentence } from "../../lib/sentence";
import type { Order } from "../../order/order";
import type { ShopOrderGroup } from "../../order/order-group";
import { type ShopOrderStage, shopOrderStatus } from "../../order/order-stage";
import { isPaymentBeingChecked } from "../../order/payable-orders";
import { isAt, UNPAID_ORDER_STATUSES } from "../../order/status";
import type { LiveDocument, LiveList } from "../../platform/live";
import type { ProxyRequest } from "../../proxy/request";
import { cleanListingTitle } from "../../shop/product-texts";

/** All data of the account's home page, as far as it has loaded. */
export type Overview = {
  /** The account's own name. The profile may have a better one. */
  displayName: string;
  profile: LiveDocument<UserProfile>;
  orders: LiveList<Order>;
  japanOrders: LiveList<Order>;
  /** Orders of won lots. */
  wins: LiveList<Order>;
  proxyRequests: LiveList<ProxyRequest>;
  bids: LiveList<AuctionActivityRow>;
  wallet: LiveDocument<Wallet>;
  walletLedger: LiveList<WalletLedgerEntry>;
  notifications: LiveList<AppNotification>;
  addresses: LiveList<DeliveryAddress>;
};

/**
 * Returns the status of a checkout: that of its first unpaid order, else that of one that wasn't
 * cancelled.
 */
export function groupStage({ orders, unpaid }: ShopOrderGroup, now: number): ShopOrderStage {
  const shown = unpaid[0] ?? orders.find(({ status }) => status !== "cancelled") ?? orders[0];
  return shopOrderStatus(shown as Order, now);
}

export const overviewNeedsPayment = (group: ShopOrderGroup, now: number): boolean =>
  group.toPayBdt > 0 && groupStage(group, now).tone === "pay";

/** "Kettle + 2 more" */
export function orderGroupTitle({ orders }: Pick<ShopOrderGroup, "orders">): Sentence {
  const title = cleanListingTitle(orders[0]?.itemTitle) || "Zem Shop order";
  const more = orders.length - 1;
  return more > 0 ? { en: `${title} + ${more} more`, bn: `${title} ও আরও ${more}টি` } : title;
}

/**
 * True when a price waits for the customer's answer. After a question, Zemora must answer first.
 */
export const isWaitingQuote = ({ status }: Pick<ProxyRequest, "status">): boolean =>
  status === "quoted";

/** True for a won lot without address or payment. */
export const isWinToComplete = (
  { listingId, position }: Pick<AuctionActivityRow, "listingId" | "position">,
  wins: readonly Order[],
): boolean => {
  const orders = wins.filter(({ itemId }) => itemId === listingId);
  const isOpen =
    orders.length === 0 ||
    orders.some((order) => isAt(UNPAID_ORDER_STATUSES, order) && !isPaymentBeingChecked(order));
  return position === "won" && isOpen;
};

export const lotTitle = ({ listing }: Pick<AuctionActivityRow, "listing">): string =>
  listing?.title || "Zem Auction lot";

export function sellerDescription(profile: UserProfile | null): Sentence {
  if (profile?.isSellerApproved)
    return { en: "You are an approved Zem Shop seller.", bn: "আপনি Zem Shop-এর বিক্রেতা।" };
  switch (profile?.sellerApplicationStatus) {
    case "pending":
      return { en: "Your seller application is pending review.", bn: "আপনার আবেদন দেখা হচ্ছে।" };
    case "rejected":
      return {
        en: "Your seller application was not approved. You may re-apply.",
        bn: "আবেদনটি অনুমোদন হয়নি। আবার আবেদন করতে পারেন।",
      };
    default:
      return {
        en: "No seller account is connected yet — apply to start selling.",
        bn: "বিক্রি শুরু করতে আবেদন করুন।",
      };
  }
}

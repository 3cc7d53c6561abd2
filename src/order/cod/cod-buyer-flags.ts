/*
 * Tells staff what is known about a Cash on Delivery buyer before the confirmation call. The
 * finder collects the buyer's other orders, and their statuses then become short flags beside
 * checks on the phone number and the amount.
 */
import { groupBy } from "../../lib/group-by";
import { isBdMobile, localDigits } from "../../lib/phone";
import { counted } from "../../lib/words";
import type { Order } from "../order";
import { isCodOrder } from "../payment-methods";
import { DELIVERED_ORDER_STATUSES, isAt } from "../status";
import { type CodCheckout, codKeyOf } from "./cod-checkout";

const HIGH_VALUE_BDT = 5_000;

export type CodBuyerFlag = { tone: "info" | "warn" | "bad"; text: string };

/** Finds other orders of a checkout's buyer, by account and by phone. */
export function otherOrdersFinder(orders: readonly Order[]): (checkout: CodCheckout) => Order[] {
  // Both indexes are built once, when the finder is made, so looking up many checkouts doesn't
  // scan all orders again.
  const byBuyer = groupBy(orders, ({ buyerId }) => buyerId);
  const byPhone = groupBy(orders, ({ buyerPhone }) => localDigits(buyerPhone));
  return (checkout) => {
    const phone = localDigits(checkout.buyerPhone);
    // An order found by account and by phone enters the set once. Empty ids and numbers are
    // skipped, or all buyers without one would seem to be the same person.
    const found = new Set([
      ...((checkout.buyerId && byBuyer.get(checkout.buyerId)) || []),
      ...((phone && byPhone.get(phone)) || []),
    ]);
    // Drops the checkout's own orders, which would otherwise count as history.
    return [...found].filter((order) => codKeyOf(order) !== checkout.key);
  };
}

const earlier = (count: number, what: string): string => counted(count, `earlier ${what}`);

/**
 * Warnings that staff should read before they call. `known` is null while the buyer's other
 * orders load.
 */
export function codBuyerFlags(
  { buyerPhone, totalCollectBdt }: Pick<CodCheckout, "buyerPhone" | "totalCollectBdt">,
  known: readonly Order[] | null,
): CodBuyerFlag[] {
  // Null gives no history flags, and the first-order flag needs a loaded, empty list.
  const others = known ?? [];
  const delivered = others.filter((order) => isAt(DELIVERED_ORDER_STATUSES, order)).length;
  const refused = others.filter((order) => isCodOrder(order) && order.status === "cancelled");
  // Counts checkouts, not orders: two cancelled orders with one group id make 1.
  const cancelled = new Set(refused.map(codKeyOf)).size;
  const flags: (CodBuyerFlag | false)[] = [
    !isBdMobile(buyerPhone) && {
      tone: "bad",
      text: "Phone number does not look like a Bangladeshi mobile",
    },
    known?.length === 0 && { tone: "info", text: "First order from this buyer" },
    delivered > 0 && { tone: "info", text: `${earlier(delivered, "order")} delivered` },
    cancelled > 0 && {
      tone: "warn",
      text: `${earlier(cancelled, "Cash on Delivery order")} cancelled`,
    },
    totalCollectBdt >= HIGH_VALUE_BDT && {
      tone: "warn",
      text: "High value — confirm the address and the items",
    },
  ];
  return flags.filter((flag) => flag !== false);
}

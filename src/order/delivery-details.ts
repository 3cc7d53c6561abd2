import { latinDigits } from "../lib/numbers";
import type { Sentence } from "../lib/sentence";
import { DAY_MS } from "../lib/time";
import type { Order } from "./order";
import { isAt, ORDER_STATUSES_TO_SHIP, UNPAID_ORDER_STATUSES } from "./status";

/** How long an auction's winner has to pay. */
export const AUCTION_PAYMENT_WINDOW_MS = 3 * DAY_MS;

/** The payment deadline of an auction's winner; null for any other order. */
export function auctionPaymentDueAt({
  kind,
  paymentDueAt,
  createdAt,
}: Pick<Order, "kind" | "paymentDueAt" | "createdAt">): number | null {
  if (kind !== "auction") return null;
  if (paymentDueAt > 0) return paymentDueAt;
  return createdAt > 0 ? createdAt + AUCTION_PAYMENT_WINDOW_MS : null;
}

/** The delivery address of an auction's winner, as typed. */
export type DeliveryDetails = { name: string; phone: string; address: string; note: string };

export const detailsOf = (order: Receiver & Pick<Order, "buyerNote">): DeliveryDetails => ({
  name: order.buyerName,
  phone: order.buyerPhone,
  address: order.buyerAddress,
  note: order.buyerNote,
});

type Receiver = Pick<Order, "buyerName" | "buyerPhone" | "buyerAddress">;

export const hasDeliveryDetails = ({ buyerName, buyerPhone, buyerAddress }: Receiver): boolean =>
  [buyerName, buyerPhone, buyerAddress].every((text) => text.trim());

type Win = Receiver & Pick<Order, "kind" | "status">;

/** True for a win that was paid before the winner gave an address, for instance on the phone. */
export const isPaidWithoutAddress = (order: Win): boolean =>
  order.kind === "auction" && isAt(ORDER_STATUSES_TO_SHIP, order) && !hasDeliveryDetails(order);

/**
 * A winner can change the address until the payment is confirmed, and add a missing one later.
 */
export const mayGiveDeliveryDetails = (order: Win): boolean =>
  order.kind === "auction" && (isAt(UNPAID_ORDER_STATUSES, order) || isPaidWithoutAddress(order));

const BANGLADESHI_MOBILE = /^(\+?88)?01[3-9]\d{8}$/;

export type DeliveryDetailsErrors = Partial<Record<"name" | "phone" | "address", Sentence>>;

/** One sentence for each invalid field, in the form's order. */
export function validateDeliveryDetails(form: DeliveryDetails): DeliveryDetailsErrors {
  return {
    ...(!form.name.trim() && {
      name: {
        en: "Enter the name the parcel should be addressed to.",
        bn: "যাঁর নামে পার্সেল যাবে, তাঁর নাম লিখুন।",
      },
    }),
    ...(!BANGLADESHI_MOBILE.test(latinDigits(form.phone).replace(/[\s-]/g, "")) && {
      phone: {
        en: "Enter a Bangladesh mobile number, for example 01712345678.",
        bn: "বাংলাদেশের মোবাইল নম্বর লিখুন, যেমন 01712345678।",
      },
    }),
    ...(form.address.trim().length < 10 && {
      address: {
        en: "Enter the full delivery address, including area and district.",
        bn: "এলাকা ও জেলাসহ পুরো ডেলিভারি ঠিকানা লিখুন।",
      },
    }),
  };
}

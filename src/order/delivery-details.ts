import { latinDigits } from "../lib/numbers";
import type { Sentence } from "../lib/sentence";
import { DAY_MS } from "../lib/time";
import type { Order } from "./order";

/** The time that an auction's winner has to pay. */
export const AUCTION_PAYMENT_WINDOW_MS = 3 * DAY_MS;

/** When an auction's winner must have paid; null for any other order. */
export function auctionPaymentDueAt({
  kind,
  paymentDueAt,
  createdAt,
}: Pick<Order, "kind" | "paymentDueAt" | "createdAt">): number | null {
  if (kind !== "auction") return null;
  if (paymentDueAt > 0) return paymentDueAt;
  return createdAt > 0 ? createdAt + AUCTION_PAYMENT_WINDOW_MS : null;
}

/** Where an auction's winner wants the parcel, as typed. */
export type DeliveryDetails = { name: string; phone: string; address: string; note: string };

export const hasDeliveryDetails = ({
  buyerName,
  buyerPhone,
  buyerAddress,
}: Pick<Order, "buyerName" | "buyerPhone" | "buyerAddress">): boolean =>
  [buyerName, buyerPhone, buyerAddress].every((text) => text.trim());

const BANGLADESHI_MOBILE = /^(\+?88)?01[3-9]\d{8}$/;

export type DeliveryDetailsErrors = Partial<Record<"name" | "phone" | "address", Sentence>>;

/** One sentence for each field at fault, in the form's order. */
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

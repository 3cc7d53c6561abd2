import { withQuery } from "../../base/paths";
import { internationalDigits, whatsappLink } from "../../lib/phone";
import type { Sentence } from "../../lib/sentence";
import type { Order } from "../../order/order";
import { orderShortRef } from "../../order/order-ref";
import { JAPAN_OFFICE } from "../../platform/operator";

const SHORTEST_PHONE = 8;

/** A WhatsApp link with a message; null when the number is too short. */
export const buyerWhatsAppLink = (phone: string, message: string): string | null =>
  internationalDigits(phone).length < SHORTEST_PHONE ? null : whatsappLink(phone, message);

export const addressMapLink = (address: string): string =>
  withQuery("https://www.google.com/maps/search/", { api: "1", query: `${address}, Bangladesh` });

type Receiver = { name: string; phone: string; address: string };

/** The recipient of the parcel. Sales from Japan are sent to our office there. */
export const receiverOf = (order: Order): Receiver =>
  order.japanSale
    ? { ...JAPAN_OFFICE, address: `〒${JAPAN_OFFICE.postal}\n${JAPAN_OFFICE.address}` }
    : { name: order.buyerName, phone: order.buyerPhone, address: order.buyerAddress };

/** What to do when the address is missing; empty when it is known. */
export function addressProblem(order: Order): Sentence {
  if (receiverOf(order).address.trim()) return "";
  return order.kind === "auction"
    ? {
        en: "The winner has not entered a delivery address yet — Zemora is following up. Do not ship until it appears here.",
        bn: "বিজয়ী এখনো ডেলিভারি ঠিকানা দেননি, Zemora খোঁজ নিচ্ছে। ঠিকানা এখানে না আসা পর্যন্ত পাঠাবেন না।",
      }
    : {
        en: "No address entered — WhatsApp Zemora before shipping.",
        bn: "ঠিকানা দেওয়া নেই। পাঠানোর আগে WhatsApp-এ Zemora-কে জানান।",
      };
}

/** The text of the parcel's address label. */
export const shippingLabelText = ({ id, buyerName, buyerPhone, buyerAddress }: Order): string =>
  [buyerName, buyerPhone, buyerAddress, `Zemora order ${orderShortRef(id)}`]
    .filter(Boolean)
    .join("\n");

/** A message that asks the buyer to confirm address and phone number. */
export const buyerGreetingMessage = (
  { id, buyerName, itemTitle }: Order,
  storeName: string,
): string =>
  `আসসালামু আলাইকুম ${buyerName}, আমি ${storeName || "Zemora সেলার"} থেকে বলছি। আপনার Zemora অর্ডার ${orderShortRef(id)} (${itemTitle}) প্যাক করছি। ডেলিভারির ঠিকানা ও ফোন নম্বর ঠিক আছে কিনা একটু নিশ্চিত করবেন? ধন্যবাদ!`;

/** The last parts of an address, such as "Dhanmondi, Dhaka". */
export const shortAddress = (address: string): string =>
  address
    .split(/[,\n]/)
    .map((part) => part.trim())
    .filter(Boolean)
    .slice(-2)
    .join(", ");

import { withQuery } from "../../base/paths";
import { internationalDigits, whatsappLink } from "../../lib/phone";
import type { Order } from "../../order/order";
import { orderShortRef } from "../../order/order-ref";
import { JAPAN_OFFICE } from "../../platform/operator";

const SHORTEST_PHONE = 8;

/** Opens WhatsApp with a message; null for what is too short to be a phone. */
export const buyerWhatsAppLink = (phone: string, message: string): string | null =>
  internationalDigits(phone).length < SHORTEST_PHONE ? null : whatsappLink(phone, message);

export const addressMapLink = (address: string): string =>
  withQuery("https://www.google.com/maps/search/", { api: "1", query: `${address}, Bangladesh` });

type Receiver = { name: string; phone: string; address: string };

/** Whom the seller sends the parcel to. What is sold from Japan goes through our office there. */
export const receiverOf = (order: Order): Receiver =>
  order.japanSale
    ? { ...JAPAN_OFFICE, address: `〒${JAPAN_OFFICE.postal}\n${JAPAN_OFFICE.address}` }
    : { name: order.buyerName, phone: order.buyerPhone, address: order.buyerAddress };

/** What to do while nobody knows where the parcel goes; empty once that is known. */
export function addressProblem(order: Order): string {
  if (receiverOf(order).address.trim()) return "";
  return order.kind === "auction"
    ? "The winner has not entered a delivery address yet — Zemora is following up. Do not ship until it appears here."
    : "No address entered — WhatsApp Zemora before shipping.";
}

/** What is written on the parcel. */
export const shippingLabelText = ({ id, buyerName, buyerPhone, buyerAddress }: Order): string =>
  [buyerName, buyerPhone, buyerAddress, `Zemora order ${orderShortRef(id)}`]
    .filter(Boolean)
    .join("\n");

/** Asks the buyer whether address and phone are right. */
export const buyerGreetingMessage = (
  { id, buyerName, itemTitle }: Order,
  storeName: string,
): string =>
  `আসসালামু আলাইকুম ${buyerName}, আমি ${storeName || "Zemora সেলার"} থেকে বলছি। আপনার Zemora অর্ডার ${orderShortRef(id)} (${itemTitle}) প্যাক করছি। ডেলিভারির ঠিকানা ও ফোন নম্বর ঠিক আছে কিনা একটু নিশ্চিত করবেন? ধন্যবাদ!`;

/** "Dhanmondi, Dhaka": the end of an address. */
export const shortAddress = (address: string): string =>
  address
    .split(/[,\n]/)
    .map((part) => part.trim())
    .filter(Boolean)
    .slice(-2)
    .join(", ");

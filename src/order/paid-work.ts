/*
 * Chooses which work begins once an order is paid, and holds the wording customers read about it.
 * The key of a PAID_WORK entry is also the answer of the function, so both stay in step through
 * the derived type.
 */
import type { Bilingual } from "../lib/sentence";
import type { Order } from "./order";
import { isSentBySeller } from "./seller-money";
import { isAt, UNPAID_ORDER_STATUSES } from "./status";

/** What happens once the money has come, for messages to customers. */
export const PAID_WORK = {
  purchase: { en: "We are buying your item in Japan now", bn: "এখন জাপানে কিনছি" },
  wonLot: { en: "We are paying for your lot in Japan now", bn: "এখন জাপানে আপনার লটের টাকা দিচ্ছি" },
  bid: { en: "We bid for you in Japan", bn: "জাপানে আপনার হয়ে বিড করব" },
  packing: { en: "We have asked the seller to pack your item", bn: "বিক্রেতা এখন প্যাক করছেন" },
  sellerInJapan: {
    en: "We have asked the seller in Japan to send your item to our office there",
    bn: "জাপানের বিক্রেতা এখন আমাদের অফিসে পাঠাচ্ছেন",
  },
  delivery: { en: "We are bringing your parcel to you", bn: "আপনার পার্সেল আসছে" },
} satisfies Record<string, Bilingual>;

export type PaidWork = keyof typeof PAID_WORK;

export function paidWorkOf(order: Order): PaidWork {
  const { kind, status, source, japanSale } = order;
  if (kind === "deposit") return "bid";
  // Unpaid and confirmed orders go on to the checks below; with another status the buying is taken
  // as over. The order matters: a seller-sent order with a japanSale gives "packing".
  if (status !== "confirmed" && !isAt(UNPAID_ORDER_STATUSES, order)) return "delivery";
  if (isSentBySeller(order)) return "packing";
  if (japanSale) return "sellerInJapan";
  return source === "zem_bid" ? "wonLot" : "purchase";
}

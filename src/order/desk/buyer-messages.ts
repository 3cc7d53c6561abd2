/*
 * Fills an order's name, short reference and amounts into Bengali texts for staff to send. The
 * reminder and the payment receipt are returned for every order, whatever its status, so the
 * caller or the staff member has to pick the fitting one. The shipping text joins them once a
 * courier or a tracking number is recorded.
 */
import { formatTaka } from "../../lib/money";
import type { Order } from "../order";
import { orderMoney } from "../order-money";
import { orderShortRef } from "../order-ref";

type BuyerMessage = { key: "remind" | "paid" | "shipped"; label: string; text: string };

/** What has to come by transfer in all. */
const amountDueNow = ({ totalBdt, walletAppliedBdt }: Order): number =>
  Math.max(0, totalBdt - walletAppliedBdt);

/** Ready texts that staff send to a buyer by WhatsApp. */
export function buyerMessageTemplates(order: Order): BuyerMessage[] {
  const { itemTitle, tracking } = order;
  const { dueBdt, receivedBdt } = orderMoney(order);
  const name = order.buyerName.trim() || "গ্রাহক";
  const ref = orderShortRef(order.id);
  // A due amount of 0 falls back to the total less the wallet part: 5000 with 500 from the wallet
  // gives 4500.
  const due = formatTaka(dueBdt || amountDueNow(order));
  const received = formatTaka(receivedBdt || amountDueNow(order));
  const messages: BuyerMessage[] = [
    {
      key: "remind",
      label: "Payment reminder",
      text: `আসসালামু আলাইকুম ${name}, Zemora অর্ডার ${ref} (${itemTitle}) এর ${due} পেমেন্ট এখনো আমরা পাইনি। bKash/Nagad-এ পাঠিয়ে ট্রানজেকশন আইডি এখানে দিন। কোনো প্রশ্ন থাকলে জানাবেন। ধন্যবাদ!`,
    },
    {
      key: "paid",
      label: "Payment received",
      text: `আসসালামু আলাইকুম ${name}, আপনার ${received} পেমেন্ট পেয়েছি। Zemora অর্ডার ${ref} (${itemTitle}) এখন প্রসেস হচ্ছে। পাঠানো হলে ট্র্যাকিং জানিয়ে দেব। ধন্যবাদ!`,
    },
  ];
  // Either detail is enough for the shipping text; the one that is absent appears in it as a dash.
  if (!tracking?.trackingNumber && !tracking?.carrierName) return messages;
  const carrier = tracking.carrierName || "—";
  const number = tracking.trackingNumber || "—";
  const link = tracking.trackingUrl ? ` (${tracking.trackingUrl})` : "";
  const text = `আসসালামু আলাইকুম ${name}, আপনার Zemora অর্ডার ${ref} পাঠানো হয়েছে। কুরিয়ার: ${carrier}, ট্র্যাকিং নম্বর: ${number}${link}। পণ্য হাতে পেলে Zemora অ্যাপে "Received" চাপুন। ধন্যবাদ!`;
  return [...messages, { key: "shipped", label: "Shipped + tracking", text }];
}

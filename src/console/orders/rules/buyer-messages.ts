/*
 * Builds ready-made messages to a buyer, in English and Bengali, from the state of one order. Each
 * condition is checked by itself, so an order can get several messages or none, in the order in
 * which they are added. The amount asked for may cover a whole checkout, while the amount received
 * is that of this order alone.
 */
import { formatTaka } from "../../../lib/money";
import { toBengaliDigits } from "../../../lib/numbers";
import type { Bilingual } from "../../../lib/sentence";
import { counted } from "../../../lib/words";
import type { Order } from "../../../order/order";
import { orderMoney } from "../../../order/order-money";
import { orderShortRef } from "../../../order/order-ref";
import { mustBePaidNow, toPayableOrder } from "../../../order/payable-orders";
import { isAt, ORDER_STATUSES_TO_SHIP, WITH_COURIER_STATUSES } from "../../../order/status";

/**
 * `key` tells the messages apart; `label` is for staff, and only `text` is written to the buyer.
 */
type BuyerMessage = {
  key: "remind" | "check" | "paid" | "shipped";
  label: string;
  text: Bilingual;
};

/** What one transfer covers: the order, or every unpaid parcel of its checkout. */
type Asked = { count: number; dueBdt: number };

/** WhatsApp messages that fit the order's current state. */
export function buyerMessageTemplates(order: Order, asked?: Asked): BuyerMessage[] {
  const { itemTitle, tracking } = order;
  const { dueBdt, paidBdt } = orderMoney(order);
  // Without `asked`, the message is about this order alone and its own open amount.
  const { count, dueBdt: askedBdt } = asked ?? { count: 1, dueBdt };
  // With a count of 3, the title is followed by "and 2 more items", here with Bengali digits. With
  // 1, nothing is added.
  const more = count > 1 ? ` ও আরও ${toBengaliDigits(count - 1)}টি পণ্য` : "";
  const andMore = count > 1 ? ` and ${counted(count - 1, "more item")}` : "";
  const typedName = order.buyerName.trim();
  // Bengali greets a buyer without a name as "customer"; English leaves the name out and says just
  // "Hello".
  const name = typedName || "গ্রাহক";
  const hello = ["Hello", typedName].filter(Boolean).join(" ");
  const ref = orderShortRef(order.id);
  const messages: BuyerMessage[] = [];
  const { report, isFound } = toPayableOrder(order);
  // The buyer has reported a payment that is not found yet. The text asks for the right
  // transaction ID, names no amount and says not to pay again.
  if (report && !isFound) {
    messages.push({
      key: "check",
      label: "Ask about the TrxID",
      text: {
        en: `${hello}, we are looking for your payment for Zemora order ${ref} (${itemTitle}${andMore}). You gave us the transaction ID ${report.trxId}. If your payment message shows another one, please send it here. You don't have to pay again. Thank you!`,
        bn: `আসসালামু আলাইকুম ${name}, Zemora অর্ডার ${ref} (${itemTitle}${more}) এর পেমেন্ট মিলিয়ে দেখছি। আপনার দেওয়া ট্রানজেকশন আইডি ${report.trxId}। পেমেন্টের মেসেজে অন্য আইডি থাকলে সেটি এখানে দিন। আবার টাকা পাঠাতে হবে না। ধন্যবাদ!`,
      },
    });
  }
  // The amount is `askedBdt`, so that one transfer can pay for all parcels counted in the title.
  if (mustBePaidNow(order)) {
    messages.push({
      key: "remind",
      label: "Payment reminder",
      text: {
        en: `${hello}, we haven't received the ${formatTaka(askedBdt)} for Zemora order ${ref} (${itemTitle}${andMore}) yet. Please send it by bKash or Nagad, and write the transaction ID here. Ask us anything you like. Thank you!`,
        bn: `আসসালামু আলাইকুম ${name}, Zemora অর্ডার ${ref} (${itemTitle}${more}) এর ${formatTaka(askedBdt)} পেমেন্ট এখনো আমরা পাইনি। bKash/Nagad-এ পাঠিয়ে ট্রানজেকশন আইডি এখানে দিন। কোনো প্রশ্ন থাকলে জানাবেন। ধন্যবাদ!`,
      },
    });
  }
  // A part payment is enough for this message, so it can appear next to the reminder for the rest.
  if (paidBdt > 0 && isAt(ORDER_STATUSES_TO_SHIP, order)) {
    messages.push({
      key: "paid",
      label: "Payment received",
      text: {
        en: `${hello}, we have received your payment of ${formatTaka(paidBdt)}. Zemora order ${ref} (${itemTitle}) is being prepared. We send you the tracking number when it is on its way. Thank you!`,
        bn: `আসসালামু আলাইকুম ${name}, আপনার ${formatTaka(paidBdt)} পেমেন্ট পেয়েছি। Zemora অর্ডার ${ref} (${itemTitle}) এখন প্রসেস হচ্ছে। পাঠানো হলে ট্র্যাকিং জানিয়ে দেব। ধন্যবাদ!`,
      },
    });
  }
  // One of the two details is enough, and a dash takes the place of the other. With neither there
  // is nothing to tell, so no message is added.
  if (isAt(WITH_COURIER_STATUSES, order) && (tracking?.trackingNumber || tracking?.carrierName)) {
    const carrier = tracking.carrierName || "—";
    const number = tracking.trackingNumber || "—";
    // Only auction orders ask the buyer to confirm that the item has arrived.
    const isLot = order.kind === "auction";
    const received = isLot ? " পণ্য হাতে পেলে অর্ডারের পেজে “I received the item” চাপুন।" : "";
    const press = isLot
      ? " When you have it, press “I received the item” on the order's page."
      : "";
    // The space is part of the text, so a missing address leaves no gap before the full stop.
    const link = tracking.trackingUrl ? ` (${tracking.trackingUrl})` : "";
    messages.push({
      key: "shipped",
      label: "Shipped + tracking",
      text: {
        en: `${hello}, your Zemora order ${ref} is on its way. Courier: ${carrier}, tracking number: ${number}${link}.${press} Thank you!`,
        bn: `আসসালামু আলাইকুম ${name}, আপনার Zemora অর্ডার ${ref} পাঠানো হয়েছে। কুরিয়ার: ${carrier}, ট্র্যাকিং নম্বর: ${number}${link}।${received} ধন্যবাদ!`,
      },
    });
  }
  return messages;
}

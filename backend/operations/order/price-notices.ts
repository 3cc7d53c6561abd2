/*
 * Compares an order before and after a stored change and tells its buyer, and sometimes its
 * seller, what the change means for them. The buyer's news decides whether anything goes out:
 * without it the function stops before the seller is considered. Newly created orders and those no
 * longer unpaid are passed over.
 */
import { formatTakaRounded } from "../../../src/lib/money";
import type { Bilingual } from "../../../src/lib/sentence";
import { type Order, toOrder } from "../../../src/order/order";
import { orderMoney } from "../../../src/order/order-money";
import { isPaymentBeingChecked } from "../../../src/order/payable-orders";
import { isAt, UNPAID_ORDER_STATUSES } from "../../../src/order/status";
import type { Store, StoredChange } from "../../store";
import type { StoredNotice } from "../account/notifications";
import { notifyUsers } from "../account/notify-users";
import { forBuyer, forSeller } from "./notices";
import { orderNameInNotices } from "./order-name-in-notices";

/** The notice about an unpaid order's changed price; null when it didn't change. */
function newsOf(order: Order, before: Order): Bilingual | null {
  // Customs come first: when the same change also adds a price adjustment, only the customs are
  // told, and the amount due in the notice still covers both. A confirmed charge of 0 gets its own
  // sentence.
  if (before.customsCheck === "pending" && order.customsCheck === "confirmed") {
    const customs = formatTakaRounded(order.customsBdt);
    return order.customsBdt
      ? {
          en: `the customs are ${customs}. You can pay now.`,
          bn: `কাস্টমস চার্জ ${customs}। এখন পেমেন্ট করতে পারেন।`,
        }
      : {
          en: "there are no customs to pay. You can pay now.",
          bn: "কাস্টমস চার্জ লাগবে না। এখন পেমেন্ট করতে পারেন।",
        };
  }
  // Both logs are judged by their length, so only an added entry counts. If an undo was logged in
  // the same change, the buyer hears nothing, even when the adjustments grew too.
  const isAdjusted = order.priceAdjustments.length > before.priceAdjustments.length;
  const isUndone = order.undoLog.length > before.undoLog.length;
  if (!isAdjusted || isUndone) return null;
  const total = formatTakaRounded(order.totalBdt);
  return { en: `the new total is ${total}.`, bn: `নতুন সর্বমোট ${total}।` };
}

/** Tells the seller the new payout after a price change. */
function newsForSeller(order: Order, before: Order): StoredNotice[] {
  const { itemTitle, totalBdt, sellerPayoutBdt } = order;
  // A changed total alone is no news for the seller, only a changed payout is.
  if (sellerPayoutBdt === before.sellerPayoutBdt) return [];
  const [total, payout] = [totalBdt, sellerPayoutBdt].map(formatTakaRounded);
  const body = {
    en: `${itemTitle}: the buyer pays ${total} now, and you get ${payout}.`,
    bn: `${itemTitle}: ক্রেতা এখন ${total} দেবেন, আর আপনি পাবেন ${payout}।`,
  };
  return [forSeller(order, { type: "order_updated", body })];
}

/** Notifies about the amount due, once the customs charge is known or staff changed the price. */
export function notifyOfPrice({ id, before, data }: StoredChange, store: Store): void {
  const order = toOrder(id, data);
  if (!before || !isAt(UNPAID_ORDER_STATUSES, order)) return;
  const known = toOrder(id, before);
  const news = newsOf(order, known);
  if (!news) return;
  const due = formatTakaRounded(orderMoney(order).dueBdt);
  const name = orderNameInNotices(order, store);
  const isChecked = isPaymentBeingChecked(order);
  // While a payment is being checked, neither the title nor the text asks for the sum, because the
  // buyer could otherwise pay twice.
  const title = isChecked ? undefined : { en: `To be paid: ${due}`, bn: `পেমেন্ট বাকি ${due}` };
  const next = isChecked
    ? {
        en: "We are still checking your payment, so please don't pay again.",
        bn: "আপনার পেমেন্ট এখনো মিলিয়ে দেখছি, আবার টাকা পাঠাবেন না।",
      }
    : { en: `To be paid: ${due}.`, bn: `বাকি আছে ${due}।` };
  const body = {
    en: `${name.en}: ${news.en} ${next.en}`,
    bn: `${name.bn}: ${news.bn} ${next.bn}`,
  };
  const toBuyer = forBuyer(order, { type: "order_updated", title, body, byLetter: true });
  notifyUsers([toBuyer, ...newsForSeller(order, known)], store);
}

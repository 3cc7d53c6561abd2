/*
 * Sums up an order's money in one wrapping line of labelled amounts. Every possible part is listed
 * first, with zero or a negative sum where it doesn't apply, and one filter then drops whatever
 * isn't above zero.
 */
import { useLang } from "../../base/lang";
import { formatTaka } from "../../lib/money";
import type { Order } from "../order";
import { orderMoney } from "../order-money";
import { isPaymentBeingChecked } from "../payable-orders";
import { isCodOrder } from "../payment-methods";

/** The price of an order, and how much of it is paid, due and refunded. */
export function OrderMoneyLine({ order }: { order: Order }) {
  const { t } = useLang();
  const { subtotalBdt, deliveryFeeBdt, customsBdt, totalBdt, refundedBdt } = order;
  const { paidBdt, dueBdt } = orderMoney(order);
  // Cash due at the door has its own label, so the same sum must not show again as still to pay.
  const isCash = isCodOrder(order) && dueBdt > 0;
  // Coupons, and price changes agreed with Zemora later.
  const changeBdt = totalBdt - subtotalBdt - deliveryFeeBdt - customsBdt;
  // The change appears twice with opposite signs, so at most one survives the filter: 1,000 + 100
  // + 50 with a total of 1,100 gives -50, shown as a discount of 50. The rest due shows only after
  // a first payment and while no report is being checked.
  const parts: [name: string, amountBdt: number, color?: string][] = [
    [t("Item total", "পণ্যের মোট"), subtotalBdt],
    [t("Delivery", "ডেলিভারি"), deliveryFeeBdt],
    [t("Customs", "কাস্টমস"), customsBdt],
    [t("Discount", "ছাড়"), -changeBdt],
    [t("Additional charge", "অতিরিক্ত চার্জ"), changeBdt],
    [t("Collect on delivery", "ডেলিভারির সময় ক্যাশ"), isCash ? dueBdt : 0],
    [t("Paid", "পেমেন্ট হয়েছে"), paidBdt, "text-success"],
    [
      t("Still to pay", "বাকি আছে"),
      paidBdt > 0 && !isCash && !isPaymentBeingChecked(order) ? dueBdt : 0,
      "text-live",
    ],
    [t("Refunded", "টাকা ফেরত দেওয়া হয়েছে"), refundedBdt],
  ];
  return (
    <p className="flex flex-wrap gap-x-5 gap-y-1 text-sm tabular-nums">
      {parts
        .filter(([, amountBdt]) => amountBdt > 0)
        .map(([name, amountBdt, color = ""]) => (
          <span key={name} className="whitespace-nowrap">
            {name} <b className={color}>{formatTaka(amountBdt)}</b>
          </span>
        ))}
    </p>
  );
}

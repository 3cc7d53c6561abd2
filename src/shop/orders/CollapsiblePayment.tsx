/*
 * Shows one amount of a checkout with a button that opens the payment options below it.
 * splitUnpaidOrders and paymentsFor turn the orders into payments, and the first of these sets the
 * amount, the label and the button's look. The open state lives in this component, so each
 * checkout in a list opens by itself.
 */
import { useState } from "react";
import { useLang } from "../../base/lang";
import { formatTaka } from "../../lib/money";
import type { ShopOrderGroup } from "../../order/order-group";
import { CHECKING_PAYMENT, paymentsFor, splitUnpaidOrders } from "../../order/payable-orders";
import { buttonClass } from "../../widgets/button-class";
import { Notice } from "../../widgets/Notice";
import { GroupPayBox, needsPayment } from "./GroupPayBox";

/** The amount due for a checkout. The payment options are collapsed, to keep lists short. */
export function CollapsiblePayment({ group }: { group: ShopOrderGroup }) {
  const { t, say } = useLang();
  const [open, setOpen] = useState(false);
  const { payable, begun } = splitUnpaidOrders(group.orders);
  // Amounts still to be paid come before payments being checked.
  const [asked] = [...paymentsFor(payable), ...paymentsFor(begun)];
  // False also when there is no payment at all, because undefined is not null. In that case the
  // notice is left out and GroupPayBox shows without a click.
  const mustBePaidNow = asked?.report === null;
  // An opened box stays in place when the checkout stops needing payment; a closed one disappears.
  if (!open && !needsPayment(group)) return null;
  return (
    <div className="grid grid-cols-1 gap-3 py-4 has-[>:empty:only-child]:hidden">
      {asked && (
        <Notice tone="warning">
          <div className="flex flex-wrap items-center justify-between gap-3">
            <p className="font-bold text-base tabular-nums">
              {mustBePaidNow ? t("To pay", "পেমেন্ট বাকি") : say(CHECKING_PAYMENT)}:{" "}
              {formatTaka(asked.amountBdt)}
            </p>
            <button
              type="button"
              aria-expanded={open}
              onClick={() => setOpen(!open)}
              className={buttonClass(open || !mustBePaidNow ? "plain" : "shop")}
            >
              {open
                ? t("Close", "বন্ধ করুন")
                : mustBePaidNow
                  ? t("Pay now", "এখনই পেমেন্ট করুন")
                  : t("Details", "বিস্তারিত")}
            </button>
          </div>
        </Notice>
      )}
      {(open || !asked) && <GroupPayBox group={group} />}
    </div>
  );
}

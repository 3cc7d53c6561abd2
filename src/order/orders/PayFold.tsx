/*
 * Shows the sum still to be paid for a checkout, with a button that opens and closes the payment
 * box. The sum and the wording come from the group's payable orders, and the button stands out
 * only while nothing is reported and the box is closed.
 */
import { useState } from "react";
import { useLang } from "../../base/lang";
import { formatTaka } from "../../lib/money";
import { buttonClass } from "../../widgets/button-class";
import { Notice } from "../../widgets/Notice";
import type { ShopOrderGroup } from "../order-group";
import { payReportFor, splitUnpaidOrders } from "../payable-orders";
import { GroupPayBox, needsPayment } from "./GroupPayBox";

/** What is to be paid for a checkout; the way to pay it opens below, so that lists stay short. */
export function PayFold({ group }: { group: ShopOrderGroup }) {
  const { t } = useLang();
  const [open, setOpen] = useState(false);
  // When payment is needed but no order is payable, there is no notice and so no button; the box
  // below is then shown at once.
  const { payable } = splitUnpaidOrders(group.orders);
  const { amountBdt, reported } = payReportFor(payable);
  // An open box stays when the group no longer needs payment, so it doesn't vanish while the buyer
  // is using it.
  if (!open && !needsPayment(group)) return null;
  // The grid hides when its only child is an empty element, or its padding would leave a gap.
  return (
    <div className="grid grid-cols-1 gap-3 py-4 has-[>:empty:only-child]:hidden">
      {payable.length > 0 && (
        <Notice tone="warning">
          <div className="flex flex-wrap items-center justify-between gap-3">
            <p className="font-bold text-base tabular-nums">
              {reported
                ? t("Payment reported: ", "পেমেন্ট জানানো হয়েছে: ")
                : t("To pay: ", "পেমেন্ট বাকি: ")}
              {formatTaka(amountBdt)}
            </p>
            <button
              type="button"
              aria-expanded={open}
              onClick={() => setOpen(!open)}
              className={buttonClass(reported || open ? "plain" : "shop")}
            >
              {open
                ? t("Close", "বন্ধ করুন")
                : reported
                  ? t("Details", "বিস্তারিত")
                  : t("Pay now", "এখনই পেমেন্ট করুন")}
            </button>
          </div>
        </Notice>
      )}
      {(open || payable.length === 0) && <GroupPayBox group={group} />}
    </div>
  );
}

/*
 * Tells the winner what to pay and by when, and takes the report of the payment. While a reported
 * payment is being checked, the amount and the instructions are hidden so that nobody is asked to
 * pay twice. The report boxes come from `paymentsFor` and the WhatsApp link is shown in either
 * case, so a member who is waiting can still ask.
 */
import { useLang } from "../../base/lang";
import { formatBstDateTime } from "../../lib/dhaka-dates";
import { formatTaka } from "../../lib/money";
import { whatsappLink } from "../../lib/phone";
import type { Order } from "../../order/order";
import { orderMoney } from "../../order/order-money";
import { orderRef } from "../../order/order-ref";
import { isPaymentBeingChecked, paymentsFor } from "../../order/payable-orders";
import { PayReportBox } from "../../order/paying/PayReportBox";
import { SUPPORT_WHATSAPP_BD } from "../../order/support-numbers";
import { ExternalLink } from "../../widgets/ExternalLink";
import { DealSection } from "./DealSection";

/**
 * `dueAt` is null when there is no deadline to show; the sentence then ends right after the
 * amount.
 */
type PaySectionProps = { order: Order; title: string; dueAt: number | null };

export function PaySection({ order, title, dueAt }: PaySectionProps) {
  const { bn, t } = useLang();
  const { id, buyerName, buyerPhone, buyerAddress } = order;
  // Formatted once for both the page and the WhatsApp message, so the two can't name different
  // sums.
  const amount = formatTaka(orderMoney(order).dueBdt);
  // This text is not passed through `t`, so it is in English whichever language the member reads.
  // It carries the order's reference, the amount and the delivery details, which saves support
  // from asking for them.
  const message = [
    `Hi Zemora, I won Zem Auction lot "${title}" (order #${orderRef(id)}).`,
    `Amount: ${amount}.`,
    `Deliver to: ${buyerName}, ${buyerPhone}, ${buyerAddress}.`,
    "I would like to pay now.",
  ].join(" ");
  return (
    <DealSection title={t("Step 2 — Pay for your win", "ধাপ ২ — পেমেন্ট করুন")}>
      {!isPaymentBeingChecked(order) && (
        <>
          <p>
            {t("Amount to pay:", "পেমেন্ট করবেন:")} <b className="tabular-nums">{amount}</b>
            {dueAt !== null &&
              t(` — by ${formatBstDateTime(dueAt)}`, ` — শেষ সময় ${formatBstDateTime(dueAt, bn)}`)}
            {t(".", "।")}
          </p>
          <p className="text-sm">
            {t(
              "Pay by bKash, Nagad or bank transfer, then type the transaction ID below. Zemora confirms it automatically when the payment arrives — this page then moves to the next step and the seller is asked to ship.",
              "বিকাশ, নগদ বা ব্যাংক ট্রান্সফারে পেমেন্ট করে নিচে ট্রানজেকশন আইডি লিখুন। টাকা এলেই কনফার্ম হবে, আর বিক্রেতাকে পণ্য পাঠাতে বলা হবে।",
            )}
          </p>
        </>
      )}
      {paymentsFor([order]).map((payment) => (
        <PayReportBox key={id} {...payment} />
      ))}
      <ExternalLink
        href={whatsappLink(SUPPORT_WHATSAPP_BD, message)}
        className="inline-flex min-h-11 items-center justify-self-start text-sm underline hover:no-underline"
      >
        {t("Questions? Message Zemora on WhatsApp", "প্রশ্ন আছে? WhatsApp-এ মেসেজ দিন")}
      </ExternalLink>
    </DealSection>
  );
}

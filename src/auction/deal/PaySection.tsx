import { formatTaka } from "../../lib/money";
import { whatsappLink } from "../../lib/phone";
import type { Order } from "../../order/order";
import { orderMoney } from "../../order/order-money";
import { orderRef } from "../../order/order-ref";
import { isPaymentBeingChecked, paymentsFor } from "../../order/payable-orders";
import { PayReportBox } from "../../order/paying/PayReportBox";
import { SUPPORT_WHATSAPP_BD } from "../../order/support-numbers";
import { ExternalLink } from "../../widgets/ExternalLink";
import { formatBstDateTime } from "../auction-schedule";
import { DealSection } from "./DealSection";

type PaySectionProps = { order: Order; title: string; dueAt: number | null };

export function PaySection({ order, title, dueAt }: PaySectionProps) {
  const { id, buyerName, buyerPhone, buyerAddress } = order;
  const amount = formatTaka(orderMoney(order).dueBdt);
  const message = [
    `Hi Zemora, I won Zem Auction lot "${title}" (order #${orderRef(id)}).`,
    `Amount: ${amount}.`,
    `Deliver to: ${buyerName}, ${buyerPhone}, ${buyerAddress}.`,
    "I would like to pay now.",
  ].join(" ");
  return (
    <DealSection title="Step 2 — Pay for your win">
      {!isPaymentBeingChecked(order) && (
        <>
          <p>
            Amount to pay: <b className="tabular-nums">{amount}</b>
            {dueAt !== null && ` — by ${formatBstDateTime(dueAt)}`}.
          </p>
          <p className="text-sm">
            Pay by bKash, Nagad or bank transfer, then type the transaction ID below. Zemora
            confirms it automatically when the payment arrives — this page then moves to the next
            step and the seller is asked to ship.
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
        Questions? Message Zemora on WhatsApp
      </ExternalLink>
    </DealSection>
  );
}

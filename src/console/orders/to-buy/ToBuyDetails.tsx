/*
 * Shows the facts that staff look up less often: how the order was paid, its TrxID, the shop link
 * and the purchase. The card draws it when unfolded. It saves nothing and builds its list afresh
 * from the row and the staff notes.
 */
import type { ReactNode } from "react";
import { formatYenRounded } from "../../../lib/money";
import { inEnglish } from "../../../lib/sentence";
import { formatDateTime, timeAgo } from "../../../lib/time-text";
import { useOrderStaffNotes } from "../../../order/live-orders";
import { orderPaymentLabel } from "../../../order/payment-methods";
import { paidByLabel } from "../../../order/payments";
import { purchaseJpyOf } from "../../../order/staff-notes";
import { type JapanBuyRow, paymentProof, trxIdOf } from "../../../proxy/buy-row";
import { FactList } from "../../../staff/kit/FactList";
import { ExternalLink } from "../../../widgets/ExternalLink";
import { paidText } from "./paid-text";

function paymentText({ order }: JapanBuyRow, now: number): string {
  const proof = paymentProof(order);
  // Just "sms" and "staff" proofs add words of their own here. A confirmation time of 0 means
  // none, and without this test it would be shown as an age counted from 1970.
  return [
    paidText(order),
    proof === "sms" && "SMS matched",
    proof === "staff" && "confirmed by staff",
    paidByLabel(order) || inEnglish(orderPaymentLabel(order)),
    order.paymentConfirmedAt > 0 && timeAgo(order.paymentConfirmedAt, now),
  ]
    .filter(Boolean)
    .join(" · ");
}

export function ToBuyDetails({ row, now }: { row: JapanBuyRow; now: number }) {
  const { id, order, request } = row;
  const { japanPurchase } = order;
  // A hook has to run on each render, so the condition sits in its argument: the order's id is
  // passed once there is a purchase whose cost needs the notes.
  const noted = useOrderStaffNotes(japanPurchase ? id : "").value;
  // Pairs of label and value, in the order shown. A missing link or purchase leaves an empty value
  // beside its label instead of removing the pair.
  const facts: [label: string, value: ReactNode][] = [
    ["Paid", paymentText(row, now)],
    ["TrxID", trxIdOf(order)],
    [
      "Shop link",
      request?.productUrl && <ExternalLink href={request.productUrl} className="underline" />,
    ],
    [
      "Bought",
      japanPurchase &&
        `${formatYenRounded(purchaseJpyOf(order, noted))} · ${formatDateTime(japanPurchase.at)}`,
    ],
  ];
  return (
    <div className="border-line border-t pt-3">
      <FactList idLabel="Order" id={id} facts={facts} />
    </div>
  );
}

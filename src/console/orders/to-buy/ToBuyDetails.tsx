import type { ReactNode } from "react";
import { type JapanBuyRow, trxIdOf } from "../../../japan/buy-row";
import { useCopied } from "../../../lib/hooks";
import { formatYenRounded } from "../../../lib/money";
import { inEnglish } from "../../../lib/sentence";
import { formatDateTime, timeAgo } from "../../../lib/time-text";
import { useOrderStaffNotes } from "../../../order/live-orders";
import { orderPaymentLabel } from "../../../order/payment-methods";
import { paymentMethodKeyLabel } from "../../../order/payments";
import { purchaseJpyOf } from "../../../order/staff-notes";
import { BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { ExternalLink } from "../../../widgets/ExternalLink";
import { paidText } from "./paid-text";

const COPIED_MS = 1_800;

function paymentText({ order }: JapanBuyRow, now: number): string {
  const { paymentAutoConfirmed, paymentReport } = order;
  return [
    paidText(order),
    paymentAutoConfirmed?.by === "sms" ? "SMS matched" : "confirmed by staff",
    paymentReport
      ? paymentMethodKeyLabel(paymentReport.method)
      : inEnglish(orderPaymentLabel(order)),
    order.paymentConfirmedAt > 0 && timeAgo(order.paymentConfirmedAt, now),
  ]
    .filter(Boolean)
    .join(" · ");
}

export function ToBuyDetails({ row, now }: { row: JapanBuyRow; now: number }) {
  const { id, order, request } = row;
  const { japanPurchase } = order;
  const noted = useOrderStaffNotes(japanPurchase ? id : "").value;
  const { copied, copy } = useCopied(COPIED_MS);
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
    <dl className="wrap-anywhere grid gap-x-4 gap-y-1 border-line border-t pt-3 tabular-nums sm:grid-cols-[8rem_minmax(0,1fr)]">
      <dt className="self-center text-console-muted">Order</dt>
      <dd className="flex flex-wrap items-center gap-2">
        {id}{" "}
        <button type="button" onClick={() => copy(id)} className={BUTTON_SECONDARY_CLASS}>
          {copied ? "Copied ✓" : "Copy"}
        </button>
      </dd>
      {facts.map(
        ([label, value]) =>
          value && (
            <div key={label} className="contents">
              <dt className="text-console-muted">{label}</dt>
              <dd>{value}</dd>
            </div>
          ),
      )}
    </dl>
  );
}

/*
 * Tells staff what is known about a payment that is still to be approved: title, transaction id,
 * age, and the amount from the SMS or what the customer reported. Nothing is shown without a check
 * or once it is approved. Several orders under one check add a line with their joint total.
 */
import type { ReactNode } from "react";
import { useNow } from "../../../lib/hooks";
import { formatTakaRounded } from "../../../lib/money";
import { ownValue } from "../../../lib/records";
import { timeAgo } from "../../../lib/time-text";
import type { Order } from "../../../order/order";
import { paymentMethodKeyLabel } from "../../../order/payments";

const METHOD_NAMES = {
  bkash: "bKash",
  nagad: "Nagad",
  bank: "Bank",
  rocket: "Rocket",
  upay: "Upay",
};

export function PaymentCheckFacts({ order }: { order: Order }): ReactNode {
  const now = useNow();
  const { paymentCheck: check, paymentReport: report } = order;
  if (!check || check.status === "approved") return null;
  const { status, method, trxId, at, receivedBdt, expectedBdt, orderIds } = check;
  const isReady = status === "ready";
  // The `||` inside matters: an empty method becomes "Payment", while an unlisted one is shown as
  // stored. "BKASH" is lowercased first and so gives "bKash".
  const name = ownValue(METHOD_NAMES, method.toLowerCase()) ?? (method || "Payment");
  const title = isReady ? `${name} SMS arrived` : "Customer reported paying";
  const said = report
    ? ` (customer says: ${paymentMethodKeyLabel(report.method)} ${report.trxId})`
    : "";
  // filter(Boolean) drops an empty trxId and the false from an `at` of 0, so no stray separator
  // remains.
  return (
    <div className="min-w-0 break-words">
      <p className="font-semibold">
        {[title, trxId, at > 0 && timeAgo(at, now)].filter(Boolean).join(" · ")}
      </p>
      <p>
        {isReady && receivedBdt ? (
          <>
            Amount in the SMS: <b>{formatTakaRounded(receivedBdt)}</b>
          </>
        ) : (
          `No payment SMS yet${said}. Check the account yourself.`
        )}
      </p>
      {orderIds.length > 1 && (
        <p>
          One payment for <b>{orderIds.length} orders</b> — they are approved together (
          {formatTakaRounded(expectedBdt)} due in total).
        </p>
      )}
    </div>
  );
}

/*
 * Shows the customer's payment screenshot next to the values read from it, and warns when its
 * amount is not the expected one. The expected sum is the check's total if the payment covers
 * several orders, otherwise the order's total less the wallet part. Without a proof the panel
 * renders nothing.
 */
import { Link } from "react-router";
import { consolePaths, withQuery } from "../../../base/paths";
import { formatTakaRounded as taka } from "../../../lib/money";
import type { Order } from "../../../order/order";
import { paymentMethodKeyLabel } from "../../../order/payments";
import { usePaymentProof } from "../../../order/use-payment-proof";
import { panelClass } from "../../../staff/kit/panel-class";
import { ExternalLink } from "../../../widgets/ExternalLink";

/** The expected amount for all orders that this payment covers. */
const transferOf = ({ paymentCheck, totalBdt, walletAppliedBdt }: Order): number =>
  paymentCheck && paymentCheck.orderIds.length > 1
    ? paymentCheck.expectedBdt
    : totalBdt - walletAppliedBdt;

/** The customer's screenshot of the payment, beside the order. */
export function PaymentProofPanel({ order }: { order: Order }) {
  // Runs before the early return because React needs the same hooks on each render. An order
  // without a report passes undefined as the id.
  const { proof, imageUrl } = usePaymentProof(order.paymentReport?.proofId);
  const expectedBdt = transferOf(order);
  if (!proof) return null;
  const { method, trxId, amountBdt, timeText, sender4, threadId } = proof;
  // Parts that were not read are dropped, except the TrxID, which shows a dash so that staff
  // notice the gap. Comparing the amount with null keeps a read amount of 0 in the line.
  const read = [
    paymentMethodKeyLabel(method),
    `TrxID ${trxId || "—"}`,
    amountBdt !== null && taka(amountBdt),
    timeText,
    sender4 && `from …${sender4}`,
  ].filter(Boolean);
  // A gap of up to 1 taka passes, which leaves room for rounding: 1,201 against 1,200 is fine,
  // 1,202 gives the warning. An amount that was not read gives none.
  const differs = amountBdt !== null && Math.abs(amountBdt - expectedBdt) > 1;
  return (
    <div className={panelClass()}>
      <div className="flex gap-3">
        <Screenshot url={imageUrl} />
        <div className="wrap-anywhere grid min-w-0 content-start gap-1">
          <p className="font-semibold text-console-heading">Payment screenshot from the chat</p>
          <p>Read from the picture: {read.join(" · ")}</p>
          {differs && (
            <p className="font-medium text-live">
              The screenshot amount is different from this order ({taka(expectedBdt)}).
            </p>
          )}
          <p className="text-console-muted text-xs">
            Confirms by itself when the bKash/Nagad SMS with this TrxID arrives. Screenshots can be
            edited — check the SMS or the account before confirming by hand.
          </p>
          {threadId && (
            <Link
              to={withQuery(consolePaths.inbox, { t: threadId })}
              className="inline-flex min-h-9 items-center justify-self-start underline underline-offset-2 pointer-coarse:min-h-11"
            >
              Open the chat
            </Link>
          )}
        </div>
      </div>
    </div>
  );
}

const FRAME = "block h-32 w-18 shrink-0 overflow-hidden rounded-[9px] border border-line bg-line";

/**
 * Without a url an empty box with the same FRAME classes holds the place, so the text beside it
 * does not move when the picture comes.
 */
function Screenshot({ url }: { url: string | null }) {
  if (!url) return <span className={FRAME} />;
  return (
    <ExternalLink href={url} className={FRAME}>
      <img
        src={url}
        alt="Payment screenshot from the customer"
        className="size-full object-cover object-top"
      />
    </ExternalLink>
  );
}

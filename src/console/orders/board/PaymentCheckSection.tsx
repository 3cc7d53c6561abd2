/*
 * Shows what staff need to recognise a payment: the sum, the method, what the customer reported
 * and, for an auction, the winner's situation. The expected sum comes from usePaidTogether, as one
 * payment can cover several parcels, and the same result goes into the templates for the message
 * to the buyer. Everyone who sees the section gets these facts; approving the payment and writing
 * to the buyer also need `canManage`.
 */
import { Link } from "react-router";
import { consolePaths } from "../../../base/paths";
import { formatTakaRounded as taka } from "../../../lib/money";
import { whatsappLink } from "../../../lib/phone";
import { inEnglish } from "../../../lib/sentence";
import { formatDateTime } from "../../../lib/time-text";
import { accountOf } from "../../../order/buyer";
import { auctionPaymentDueAt } from "../../../order/delivery-details";
import type { Order } from "../../../order/order";
import { orderPaymentLabel } from "../../../order/payment-methods";
import { paymentMethodKeyLabel } from "../../../order/payments";
import { ActionLink } from "../../../staff/kit/ActionLink";
import { PaymentToApprove } from "../payment-check/PaymentToApprove";
import { usePaidTogether } from "../payment-check/use-paid-together";
import { buyerMessageTemplates } from "../rules/buyer-messages";
import { useBuyerLanguage } from "./use-buyer-language";

/**
 * Joins the sentences that apply into one line. With no deadline and a blank address it reads "No
 * payment deadline recorded. Delivery details not entered yet." On an order without
 * `secondChanceOf` the third entry is falsy, and the filter removes it before the join.
 */
function winnerFacts(order: Order): string {
  const dueAt = auctionPaymentDueAt(order);
  return [
    dueAt ? `Winner must pay by ${formatDateTime(dueAt)}.` : "No payment deadline recorded.",
    order.buyerAddress.trim() ? "Delivery details entered." : "Delivery details not entered yet.",
    order.secondChanceOf && "Second-chance offer to the next bidder.",
  ]
    .filter(Boolean)
    .join(" ");
}

type PaymentCheckSectionProps = {
  order: Order;
  canManage: boolean;
  onDone: (text: string) => void;
};

/** The payment that staff have to find in the account before they confirm the order. */
export function PaymentCheckSection({ order, canManage, onDone }: PaymentCheckSectionProps) {
  const { paymentReport: report, payments, walletAppliedBdt, totalBdt, bkashTrxId } = order;
  // The customer's report comes first. Without one, the order's own transaction ID is shown, but
  // only while no payment is recorded: with one entry in `payments` the result is false and the
  // line disappears.
  const reported = report
    ? `${paymentMethodKeyLabel(report.method)} ${report.trxId}`
    : payments.length === 0 && bkashTrxId;
  // Describes the whole group of parcels, not just this order. The count is therefore spelled out
  // below when it is above 1, and the order's own total appears only in the wallet line.
  const expected = usePaidTogether(order);
  const language = useBuyerLanguage(order);
  // Takes the first template about money, either a reminder or a check. If the rules offer
  // neither, this is undefined and the message link is left out.
  const aboutMoney = buyerMessageTemplates(order, expected).find(
    ({ key }) => key === "remind" || key === "check",
  );
  return (
    <section className="wrap-anywhere grid grid-cols-1 gap-2">
      <h3 className="text-console-heading">Payment check</h3>
      <p className="text-console-muted">Amount to see in the Zemora bKash / Nagad / bank account</p>
      <p className="font-extrabold text-2xl text-console-heading tabular-nums">
        {taka(expected.dueBdt)}
      </p>
      {expected.count > 1 && <p>For {expected.count} parcels that were ordered together.</p>}
      {walletAppliedBdt > 0 && (
        <p>
          {taka(walletAppliedBdt)} already paid from Zem Wallet · order total {taka(totalBdt)}
        </p>
      )}
      <p>
        Method: {inEnglish(orderPaymentLabel(order))}
        {order.source === "chat" && ` · order from ${order.channel || "chat"}`}
      </p>
      {reported && <p>Customer says paid: {reported}</p>}
      {order.kind === "auction" && <p>{winnerFacts(order)}</p>}
      {!order.buyerPhone && accountOf(order) && (
        <p>
          The order has no phone yet.{" "}
          <Link to={consolePaths.customer(order.buyerId)} className="underline">
            Look at the buyer’s account
          </Link>
        </p>
      )}
      {canManage && <PaymentToApprove order={order} onDone={onDone} />}
      {canManage && aboutMoney && (
        <div>
          <ActionLink to={whatsappLink(order.buyerPhone, aboutMoney.text[language])}>
            {aboutMoney.key === "remind" ? "Send reminder" : aboutMoney.label}
          </ActionLink>
        </div>
      )}
    </section>
  );
}

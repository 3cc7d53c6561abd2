/*
 * Lets staff close a return by recording the refund, but first checks whether the seller still has
 * to bring cash for it. The order decides whether seller balances are listened to, and the
 * balances give the missing amount. While that amount is above zero, the form is replaced by a
 * request to collect it. Otherwise the decision form is shown, and its main button records the
 * refund only after the box is ticked.
 */
import { useState } from "react";
import { Link } from "react-router";
import { consolePaths } from "../../../base/paths";
import { formatTakaRounded as taka } from "../../../lib/money";
import { refuse } from "../../../lib/result";
import { updateV4Return } from "../../../order/change-return";
import { useV4Order } from "../../../order/live-orders";
import type { ReturnRequest } from "../../../order/return-request";
import { type ReturnAnswer, ReturnDecisionForm } from "../../../order/returns/ReturnDecisionForm";
import { codCollectedBdtFor } from "../../../order/seller-money";
import { useOrderAnswer } from "../../../order/use-order-answer";
import { useSellerBalances } from "../../../seller/live-payouts";
import {
  cashToBringBdt,
  ordersBehindRefund,
  typedBdtOf,
  waivedBdtOf,
} from "../../../seller/seller-balance";
import { Checkbox } from "../../../widgets/Checkbox";
import { TypedMoneyWarning } from "../../money/TypedMoneyWarning";
import { PaymentSender } from "../order-page/PaymentSender";

type ReturnRefundFormProps = {
  request: ReturnRequest;
  onDone: () => void;
  onAnswer: (answer: ReturnAnswer) => void;
};

/** Records that the item is back and the refund has been sent. */
export function ReturnRefundForm({ request, onDone, onAnswer }: ReturnRefundFormProps) {
  // `amountBdt` is what staff send themselves; `walletBdt` goes back without them and is only
  // mentioned below.
  const { orderId, amountBdt, walletBdt } = request;
  const [isSent, setSent] = useState(false);
  /** Another form's refund is a second payment, also by the same person. */
  const [requestId] = useState(() => crypto.randomUUID());
  const { value: order } = useV4Order(orderId);
  // Until the order has loaded, it is null and the flag is false. Orders without collected cash
  // never turn it on.
  const { balances } = useSellerBalances({
    listening: order !== null && codCollectedBdtFor(order) > 0,
  });
  const typed = useOrderAnswer("typedPayments", {}).value ?? [];
  // The same list of orders limits both sums of the warning below.
  const behind = ordersBehindRefund(orderId, balances);
  const missingBdt = cashToBringBdt(orderId, balances);
  // This early return must stay below the hooks above: React needs the same hooks in the same
  // order on each render.
  if (missingBdt > 0) {
    return (
      <p className="rounded-card bg-warning-tint p-3">
        The buyer paid in cash, and the seller has it. Ask the seller to send {taka(missingBdt)} to
        Zemora, and record it at the{" "}
        <Link to={consolePaths.cashOnDelivery} className="underline">
          Cash on Delivery desk
        </Link>
        . Then send the refund.
      </p>
    );
  }
  return (
    <ReturnDecisionForm
      draft={`return refund ${orderId}`}
      onDone={onDone}
      onAnswer={onAnswer}
      placeholder="bKash transaction ID / note (optional)"
      primary={{
        label: `Mark refunded (${taka(amountBdt)})`,
        done: `${taka(amountBdt)} recorded as refunded.`,
        // Without the tick nothing is sent and staff see why. With it, each press carries the same
        // `requestId` for as long as this form is mounted, so a second try is the same refund.
        onPress: async (note) =>
          isSent
            ? updateV4Return(orderId, "refund", note, requestId)
            : refuse("Tick the box once the money has been sent."),
      }}
    >
      {order && <PaymentSender order={order} />}
      <TypedMoneyWarning
        typedBdt={typedBdtOf(typed, behind)}
        waivedBdt={waivedBdtOf(typed, behind)}
        before="send anything back"
      />
      <Checkbox checked={isSent} onChange={setSent}>
        I collected the item and sent {taka(amountBdt)} to the buyer.
      </Checkbox>
      {walletBdt > 0 && (
        <p className="text-console-muted">
          {taka(walletBdt)} more goes back to the buyer’s Zem Wallet by itself.
        </p>
      )}
    </ReturnDecisionForm>
  );
}

/*
 * Decides which payment notices and tools an order needs at its present stage. A few flags are
 * worked out first, and the blocks below are switched on by them, so waiting orders get the
 * customer's report and the approval tools while later ones get the approval record and any open
 * balance. The boxes report back through the shared order actions, which feed the banner and the
 * customer message on the page.
 */
import type { ReactNode } from "react";
import { Link } from "react-router";
import { consolePaths, withQuery } from "../../../base/paths";
import { formatTakaRounded as taka } from "../../../lib/money";
import { counted } from "../../../lib/words";
import { useCheckoutOrders } from "../../../order/live-orders";
import type { Order } from "../../../order/order";
import { orderMoney } from "../../../order/order-money";
import { isPartPaid } from "../../../order/paid-together";
import { isPaymentBeingChecked } from "../../../order/payable-orders";
import { isCodOrder } from "../../../order/payment-methods";
import { activePayments, paymentMethodKeyLabel } from "../../../order/payments";
import { refundDueBdt } from "../../../order/refunds-due";
import { awaitsCodCall } from "../../../staff/orders/on-board";
import { Notice } from "../../../widgets/Notice";
import { JapanDelivery } from "../japan-delivery/JapanDelivery";
import { PartPaidBox } from "../payment-check/PartPaidBox";
import { PaymentApproveBox } from "../payment-check/PaymentApproveBox";
import { PaymentProofPanel } from "../payment-check/PaymentProofPanel";
import { approverOf } from "../rules/step-actor";
import { WeighInPanel } from "../weigh-in/WeighInPanel";
import { CustomsConfirmBox } from "./CustomsConfirmBox";
import { awaitsPayment } from "./next-step";
import type { StaffOrderActions } from "./use-order-actions";

type PaymentBlocksProps = { order: Order; actions: StaffOrderActions; canManage: boolean };

/** Payment state of the order, and the actions to get it paid. */
export function PaymentBlocks({ order, actions, canManage }: PaymentBlocksProps) {
  const { customsCheck, customsBdt, customsConfirmedBy } = order;
  const { receivedBdt, dueBdt } = orderMoney(order);
  const backBdt = refundDueBdt(order);
  const isWaiting = awaitsPayment(order);
  // Undone payments should not count here, hence the active ones instead of the raw list.
  const hasPayments = activePayments(order.payments).length > 0;
  const isCustomsOpen = isWaiting && customsCheck === "pending";
  // Approval needs a waiting order that isn't Cash on Delivery, has no recorded payment and has
  // its customs settled. An order with 300 already recorded gets the "Part paid" notice instead,
  // so the two never show together.
  const canApprovePayment = isWaiting && !isCodOrder(order) && !hasPayments && !isCustomsOpen;

  // Leaves out the message kind on purpose for the page: OrderDetails then uses the one that suits
  // the order and adds this highlight.
  function onApproved(text: string) {
    actions.report(text);
    actions.setMessage({ highlight: "Payment approved" });
  }

  // The order of the blocks is the order on screen: what the customer reported comes before the
  // tools that act on it, and settled facts follow.
  return (
    <>
      {(isWaiting || isPaymentBeingChecked(order)) && <ReportLine order={order} />}
      <PaymentProofPanel order={order} />
      {isWaiting && !isCodOrder(order) && hasPayments && (
        <Notice tone="info">
          Part paid: {taka(receivedBdt)} recorded, {taka(dueBdt)} due. Record more money under{" "}
          <b>Payments</b> (not with Approve payment, so it isn't counted twice).
        </Notice>
      )}
      {isPartPaid(order) && canManage && <PartPaidBox order={order} onDone={onApproved} />}
      {isCodOrder(order) && <CashTogether order={order} />}
      {isCustomsOpen && canManage && <CustomsConfirmBox order={order} onDone={actions.report} />}
      <JapanDelivery order={order} canManage={canManage} />
      <WeighInPanel order={order} onDone={actions.report} />
      {customsCheck === "confirmed" && (
        <Done>
          Customs {customsBdt > 0 ? `${taka(customsBdt)} added` : "none"} — confirmed by{" "}
          <b>{customsConfirmedBy || "Zemora"}</b>.
        </Done>
      )}
      {canApprovePayment && canManage && <PaymentApproveBox order={order} onDone={onApproved} />}
      {!isWaiting && <ApprovedPayment order={order} />}
      {backBdt > 0 && (
        <Notice tone="warning">
          {taka(backBdt)} has to go back to the buyer.{" "}
          <Link to={withQuery(consolePaths.orders, { show: "refunds" })} className="underline">
            Refunds due
          </Link>{" "}
          has it, and the owners have been told.
        </Notice>
      )}
      {!isWaiting && hasPayments && dueBdt > 0 && order.kind !== "deposit" && (
        <Notice tone="info">
          Advance paid — {taka(dueBdt)} still due. You can buy and ship it; collect the rest
          (Payments → Record the rest) before marking it delivered.
        </Notice>
      )}
    </>
  );
}

/**
 * The shared look of a settled step, used for confirmed customs and approved payments.
 */
const Done = ({ children }: { children: ReactNode }) => (
  <p className="break-words font-medium text-success">{children}</p>
);

/** The customer's payment report beside the expected amount. */
function ReportLine({ order }: { order: Order }) {
  const { paymentReport: report, paymentCheck: check } = order;
  if (!report) return null;
  // A check over several orders expects one sum for all of them. If two orders of 400 and 600 were
  // paid together, the check's own total is the figure to compare, not the 400 due on this order.
  // A check with one order, or none, uses this order's due amount.
  const isTogether = check !== null && check.orderIds.length > 1;
  const expectedBdt = isTogether ? check.expectedBdt : orderMoney(order).dueBdt;
  const from = report.sender ? ` · from ${report.sender}` : "";
  return (
    <Notice tone="warning" className="break-words">
      Customer says they paid by {paymentMethodKeyLabel(report.method)} · TrxID {report.trxId}
      {from} · amount should be {taka(expectedBdt)}
    </Notice>
  );
}

/**
 * Shows who approved the payment and the verdict. Orders without an approval, such as those paid
 * through recorded entries alone, show nothing.
 */
function ApprovedPayment({ order }: { order: Order }) {
  const { paymentApproval: approval } = order;
  if (!approval) return null;
  const { receivedBdt, verdict, note } = approval;
  // An approval may carry no amount. With 0 the text says "amount checked" instead of claiming
  // that nothing was received.
  const seen = receivedBdt > 0 ? `${taka(receivedBdt)} received` : "amount checked";
  return (
    <Done>
      Payment approved by {approverOf(order)} — {seen} ({verdict}){note && ` · ${note}`}
    </Done>
  );
}

/** Lists the orders of one Cash on Delivery checkout, so that nobody calls the customer twice. */
function CashTogether({ order }: { order: Order }) {
  const { rows } = useCheckoutOrders(order);
  // Leaves out this order and those that no longer wait for a call. Of three parcels with one
  // already confirmed, this counts 1; at 0 the notice disappears.
  const others = rows.filter((other) => other.id !== order.id && awaitsCodCall(other)).length;
  if (others === 0) return null;
  return (
    <Notice tone="info">
      {counted(others, "more parcel")} of this checkout must be confirmed, too. The{" "}
      <Link to={consolePaths.cashOnDelivery} className="underline">
        COD call desk
      </Link>{" "}
      confirms all that was ordered together after one call.
    </Notice>
  );
}

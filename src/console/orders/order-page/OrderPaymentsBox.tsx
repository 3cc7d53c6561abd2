/*
 * Lists the payments of an order, shows how much is paid, and lets staff record or undo one.
 * Whether the form is open comes from the recording hook, so a button elsewhere on the page can
 * ask for it too; the typed draft and the entry being undone are kept here. A saved or undone
 * payment is passed up to the parent, which tells staff and picks the customer message.
 */
import { useState } from "react";
import { ignoreDoubleTaps } from "../../../lib/ignore-double-taps";
import { formatTakaRounded as taka } from "../../../lib/money";
import type { Order } from "../../../order/order";
import { orderMoney } from "../../../order/order-money";
import { isHeldForCustoms } from "../../../order/payable-orders";
import { summarizeOrderPayments } from "../../../order/payments";
import { refundDueBdt } from "../../../order/refunds-due";
import { ENDED_ORDER_STATUSES, isAt } from "../../../order/status";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { Button } from "../../../staff/kit/Button";
import { useRecording } from "../rules/use-recording";
import { PaymentEntry } from "./PaymentEntry";
import { type PaymentDraft, RecordPaymentForm, type SavedPayment } from "./RecordPaymentForm";

/**
 * Passed on so that the page can type its save handler from the component it renders.
 */
export type { SavedPayment };

/**
 * Both callbacks run after the server has accepted the change.
 */
type OrderPaymentsBoxProps = {
  order: Order;
  canManage: boolean;
  onSaved: (payment: SavedPayment) => void;
  onUndone: (text: string) => void;
};

/** Single payments, their total, and the open balance. */
export function OrderPaymentsBox({ order, canManage, onSaved, onUndone }: OrderPaymentsBoxProps) {
  // The id of the payment whose undo form is open. A single id means that opening one closes
  // another.
  const [undoing, setUndoing] = useState<string | null>(null);
  const [recording, setRecording] = useRecording();
  // Kept while the form is closed, so that staff can check the account again.
  const [draft, setDraft] = useState<PaymentDraft>({});
  const { receivedBdt, dueBdt } = orderMoney(order);
  const hasEnded = isAt(ENDED_ORDER_STATUSES, order);
  // Nothing can be recorded while customs holds the order or when nothing is due. An ended order
  // is exempt, as the button below also accepts hasEnded: late money may arrive with 0 due.
  const canRecord = dueBdt > 0 && !isHeldForCustoms(order);
  // A deposit in use is managed with its bid.
  const canUndo = canManage && (order.kind !== "deposit" || hasEnded);
  // Entries are numbered by their place in the full list. Undone ones stay in it, so "Payment 2"
  // keeps its number after payment 1 is undone.
  return (
    <AdminCard className="grid grid-cols-1 gap-3 p-4">
      <h2 className="text-base text-console-heading">Payments</h2>
      <PaymentProgressBar order={order} />
      {order.payments.length > 0 && (
        <ol ref={ignoreDoubleTaps} className="grid grid-cols-1 gap-2">
          {order.payments.map((payment, at) => (
            <PaymentEntry
              key={payment.id}
              orderId={order.id}
              payment={payment}
              number={at + 1}
              canUndo={canUndo && !payment.voided}
              isUndoing={undoing === payment.id}
              onUndoing={(isUndoing) => setUndoing(isUndoing ? payment.id : null)}
              onUndone={onUndone}
            />
          ))}
        </ol>
      )}
      {canManage && (canRecord || hasEnded) && !recording && (
        <Button onClick={() => setRecording("payment")}>
          {hasEnded
            ? "Record money that came late"
            : receivedBdt > 0
              ? "Record the rest"
              : "Record payment"}
        </Button>
      )}
      {canManage && recording === "payment" && (
        <RecordPaymentForm
          order={order}
          draft={draft}
          onDraft={setDraft}
          onClose={() => setRecording("")}
          onSaved={(payment) => {
            // Close first, then clear the draft but keep the method, since the next payment often
            // comes the same way. The parent is told last.
            setRecording("");
            setDraft(draft.method ? { method: draft.method } : {});
            onSaved(payment);
          }}
        />
      )}
    </AdminCard>
  );
}

/**
 * One colour for each state that the payment summary returns.
 */
const BAR_COLORS = {
  paid: "bg-success",
  advance: "bg-info",
  part: "bg-warning",
  unpaid: "bg-warning",
};

/**
 * Feeds the summary one made-up payment with the whole received sum in place of the real list. An
 * approved order with 500 received and an empty list would otherwise count as unpaid.
 */
function PaymentProgressBar({ order }: { order: Order }) {
  const { receivedBdt, dueBdt } = orderMoney(order);
  const backBdt = refundDueBdt(order);
  // An approved payment has no entry of its own, but counts.
  const approved = { id: "all", amountBdt: receivedBdt, method: "other" };
  const { pctPaid, state } = summarizeOrderPayments({ ...order, payments: [approved] });
  // The text on the right goes by priority: money due, then money to give back, then "Nothing due"
  // for an ended order, and "Fully paid" for the rest.
  return (
    <div>
      <div
        role="progressbar"
        aria-label={`${pctPaid}% paid`}
        aria-valuenow={pctPaid}
        className="h-2 overflow-hidden rounded-full bg-[#F3F4F6]"
      >
        <div className={`h-full ${BAR_COLORS[state]}`} style={{ width: `${pctPaid}%` }} />
      </div>
      <p className="mt-1 flex justify-between gap-3 tabular-nums">
        <span>
          Paid {taka(receivedBdt)} ({pctPaid}%)
        </span>
        {dueBdt > 0 || backBdt > 0 ? (
          <b className="text-live">
            {dueBdt > 0 ? `Due ${taka(dueBdt)}` : `To give back ${taka(backBdt)}`}
          </b>
        ) : isAt(ENDED_ORDER_STATUSES, order) ? (
          "Nothing due"
        ) : (
          <b className="text-success">Fully paid</b>
        )}
      </p>
    </div>
  );
}

/*
 * Shows one order in two columns: the facts about customer, items and payment proof, and the steps
 * staff can take. A step runs through `take`, which blocks the other steps meanwhile and passes
 * the resulting message to `report`. The order comes in as a prop and isn't changed here; the
 * functions in `order-steps` write to the database.
 */
import type { ReactNode } from "react";
import { useBusy } from "../../../lib/hooks";
import { formatTakaRounded } from "../../../lib/money";
import type { Result } from "../../../lib/result";
import { hasReceipt } from "../../../older/picks/picks-documents";
import {
  PICKS_ORDER_STATUS_LABELS,
  type PicksOrder,
  type PicksOrderStatus,
} from "../../../older/picks/picks-order";
import { saveInvoice, saveReceipt } from "../../../older/picks/save-documents";
import type { PaymentDetails } from "../../../order/payment-details";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { Button } from "../../../staff/kit/Button";
import { type DeskMessage, type Report, toMessage } from "../../../staff/kit/DeskNotice";
import { Select } from "../../../widgets/Select";
import { DepositSlipView } from "./DepositSlipView";
import { confirmOrder, markItemsSold, setOrderStatus, verifyPayment } from "./order-steps";

/**
 * `Object.entries` types its keys as plain strings, so the cast restores the status type. The
 * select offers the whole list, which means that an order can also be moved back to an earlier
 * status.
 */
const STATUSES = Object.entries(PICKS_ORDER_STATUS_LABELS) as [PicksOrderStatus, string][];

type PicksOrderDetailsProps = {
  order: PicksOrder;
  /** Payment details for invoices; null until they have loaded. */
  payment: PaymentDetails | null;
  /**
   * False disables the steps that change something. Invoice and receipt don't depend on it.
   */
  canManage: boolean;
  report: Report;
};

export const PicksOrderDetails = (props: PicksOrderDetailsProps) => (
  <div className="grid gap-5 md:grid-cols-2">
    <Facts order={props.order} />
    <Steps {...props} />
  </div>
);

/**
 * Empty parts are dropped before joining, so a customer with no address and the city "Dhaka" gets
 * "Dhaka" without a leading comma. The payment proof depends on the method: none means not paid
 * yet, "bkash" shows the transaction id, and any other shows the deposit slip.
 */
const Facts = ({ order }: Pick<PicksOrderDetailsProps, "order">) => {
  const { customer, items, paymentMethod, bkashTrxId } = order;
  return (
    <div className="wrap-anywhere grid min-w-0 content-start gap-4">
      <DetailsSection title="Customer">
        <p>{[customer.name, customer.mobile].filter(Boolean).join(" · ")}</p>
        <p>{customer.email}</p>
        <p>{[customer.address, customer.city].filter(Boolean).join(", ")}</p>
      </DetailsSection>
      <DetailsSection title="Items">
        {items.map(({ name, qty, lineBDT }, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two lines can have the same item.
          <p key={at} className="flex justify-between gap-4">
            <span className="min-w-0">
              {name} × {qty}
            </span>
            <span className="shrink-0 tabular-nums">{formatTakaRounded(lineBDT)}</span>
          </p>
        ))}
      </DetailsSection>
      <DetailsSection title="Payment Proof">
        {!paymentMethod ? (
          "Not paid yet."
        ) : paymentMethod === "bkash" ? (
          <p>
            TrxID: <b>{bkashTrxId || "—"}</b>
          </p>
        ) : (
          <DepositSlipView order={order} />
        )}
      </DetailsSection>
    </div>
  );
};

function Steps({ order, payment, canManage, report }: PicksOrderDetailsProps) {
  // One busy state is shared by the buttons and the select, so a second step can't be started from
  // here while the first is still running.
  const { busy, run } = useBusy();
  const isClosed = busy || !canManage;
  // A step returns null if there is nothing to tell, for example when staff cancel a confirmation
  // or a status change succeeds. The notice then stays as it was.
  const take = (step: () => Promise<DeskMessage | null>) =>
    run(async () => {
      const message = await step();
      if (message) report(message);
    });
  // Takes the promise of a document that is already being made. Success needs no message, so only
  // a failure is reported, and the empty success text is not used.
  const save = async (document: Promise<Result>) => {
    const saved = await document;
    if (!saved.ok) report(toMessage(saved, ""));
  };
  // The buttons judge by the order as shown: verifying needs "paid" and confirming needs "placed".
  // The stored order may have moved on by then, which `moveOrder` checks again before it writes.
  return (
    <div className="grid content-start gap-4">
      <DetailsSection title="Actions">
        <div className="flex flex-wrap gap-2">
          <Button
            primary
            disabled={isClosed || order.paymentStatus !== "paid"}
            onClick={() => take(() => verifyPayment(order))}
          >
            Verify Payment
          </Button>
          <Button
            primary
            disabled={isClosed || order.orderStatus !== "placed"}
            onClick={() => take(() => confirmOrder(order))}
          >
            Confirm Order
          </Button>
          <Button disabled={isClosed} onClick={() => take(() => markItemsSold(order))}>
            Mark Item(s) as Sold
          </Button>
          <ActionButton disabled={!payment} onClick={() => save(saveInvoice(order, payment))}>
            Generate Invoice
          </ActionButton>
          {hasReceipt(order) && (
            <ActionButton onClick={() => save(saveReceipt(order))}>Generate Receipt</ActionButton>
          )}
        </div>
      </DetailsSection>
      <div className="max-w-60">
        <Select
          label="Order Status"
          value={order.orderStatus}
          options={STATUSES}
          disabled={isClosed}
          onChange={(status) => take(() => setOrderStatus(order, status))}
        />
      </div>
    </div>
  );
}

const DetailsSection = ({ title, children }: { title: string; children: ReactNode }) => (
  <section>
    <h3 className="mb-1 text-console-muted text-xs">{title}</h3>
    {children}
  </section>
);

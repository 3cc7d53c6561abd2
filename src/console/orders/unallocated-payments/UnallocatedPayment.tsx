/*
 * Shows a payment that still has money without an order, and offers the ways to settle it. The
 * loaded orders and those found by the sender's number go to suggestOrder, and its best match
 * becomes the one-click button with a preview. Staff can instead open the search for another order
 * or the form for money that was sent back. Both ways of choosing an order end in place, so they
 * share one busy state and one kind of message.
 */
import { useMemo, useState } from "react";
import { useBusy } from "../../../lib/hooks";
import { formatTakaRounded as taka } from "../../../lib/money";
import { timeAgo } from "../../../lib/time-text";
import { uniqueById } from "../../../lib/unique-by-id";
import { type IncomingPayment, unallocatedBdt } from "../../../order/incoming-payment";
import type { Order } from "../../../order/order";
import { orderShortRef } from "../../../order/order-ref";
import { paymentMethodKeyLabel } from "../../../order/payments";
import { useOrderAnswer } from "../../../order/use-order-answer";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_PRIMARY_CLASS, BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { type Report, toMessage } from "../../../staff/kit/DeskNotice";
import { ordersOfAllTimes } from "../../../staff/orders/order-filters";
import { BusyButton } from "../../../widgets/BusyButton";
import { adminOrderAction } from "../rules/admin-order-action";
import { allocationPreview } from "./allocation-preview";
import { OrderChoice } from "./OrderChoice";
import { SentBackForm } from "./SentBackForm";
import { ordersOfCheckout, suggestOrder } from "./suggest-order";

type UnallocatedPaymentProps = {
  payment: IncomingPayment;
  orders: readonly Order[];
  now: number;
  /**
   * False leaves out the buttons, and with them the way to open either form.
   */
  canManage: boolean;
  report: Report;
};

/**
 * A payment without an order. One click assigns it to the suggested order; staff can also choose
 * another.
 */
export function UnallocatedPayment(props: UnallocatedPaymentProps) {
  const { payment, orders, now, canManage, report } = props;
  const { id, channel, trxId, sender, atMs, amountBdt, placedBdt, orderIds } = payment;
  // The heading, the preview and the message use this rest, not amountBdt, because a part may
  // already be on other orders.
  const leftBdt = unallocatedBdt(payment);
  // Empty if no order ids are known; the text about a placed part then says “has its place”
  // instead of naming orders.
  const places = orderIds.map(orderShortRef).join(", ");
  // The money may also belong to a finished order of the same customer.
  const ofSender = useOrderAnswer("listOrders", sender ? ordersOfAllTimes(sender) : null).value;
  // Memoized because it scores every order, while the row also renders anew for the clock and for
  // its forms. Loaded orders stand first and suggestOrder keeps the first of equal scores, so they
  // win a tie. A match by phone alone weighs 2 at most and gets the secondary button; the same sum
  // weighs 3, which makes the button primary.
  const fitting = useMemo(
    () => suggestOrder(payment, uniqueById([...orders, ...(ofSender?.orders ?? [])])),
    [payment, orders, ofSender],
  );
  // One state for both forms, so opening one closes the other.
  const [open, setOpen] = useState<"order" | "back" | null>(null);
  const { busy, run } = useBusy();

  const place = (order: Order) =>
    run(async () => {
      // The request names the payment but no sum.
      const answer = await adminOrderAction(order.id, { action: "place_payment", paymentId: id });
      // The sum comes from the render in which staff clicked, even if the live payment has changed
      // by the time the answer is here.
      const done = `${taka(leftBdt)} put on order ${orderShortRef(order.id)}.`;
      report(toMessage(answer, done));
    });

  // A second click on the button of the open form closes it; a click on the other button switches
  // forms.
  const opener = (key: "order" | "back", text: string) => (
    <Button aria-expanded={open === key} onClick={() => setOpen(open === key ? null : key)}>
      {text}
    </Button>
  );

  return (
    <li className="grid grid-cols-1 gap-2 rounded-[9px] border border-line bg-white p-3">
      <p className="wrap-anywhere">
        <b className="text-base text-console-heading tabular-nums">{taka(leftBdt)}</b>{" "}
        {paymentMethodKeyLabel(channel)} {trxId}
        <span className="block text-console-muted">
          {sender && `from ${sender} · `}
          {timeAgo(atMs, now)}
          {placedBdt > 0 &&
            ` · left of ${taka(amountBdt)}, the rest ${places ? `is on ${places}` : "has its place"}`}
        </span>
      </p>
      {fitting && (
        <p className="wrap-anywhere">
          <b>{orderShortRef(fitting.order.id)}</b> {fitting.order.buyerName} ·{" "}
          {fitting.order.itemTitle} <span className="text-console-muted">({fitting.why})</span>
          <span className="block text-console-muted">
            {allocationPreview(fitting.order, ordersOfCheckout(orders, fitting.order), leftBdt)}
          </span>
        </p>
      )}
      {canManage && (
        <div className="flex flex-wrap gap-2">
          {fitting && (
            <BusyButton
              busy={busy}
              busyText="Saving…"
              onClick={() => place(fitting.order)}
              look={fitting.isLikely ? BUTTON_PRIMARY_CLASS : BUTTON_SECONDARY_CLASS}
            >
              Put it on {orderShortRef(fitting.order.id)}
            </BusyButton>
          )}
          {opener("order", fitting ? "Another order" : "Find its order")}
          {opener("back", "It was sent back")}
        </div>
      )}
      {open === "order" && (
        <OrderChoice
          payment={payment}
          orders={orders}
          busy={busy}
          onChoose={place}
          onClose={() => setOpen(null)}
        />
      )}
      {open === "back" && (
        <SentBackForm payment={payment} report={report} onClose={() => setOpen(null)} />
      )}
    </li>
  );
}

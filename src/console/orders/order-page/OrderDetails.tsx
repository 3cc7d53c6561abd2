/*
 * Lays out the whole page of one order and ties its cards together. One set of order actions,
 * created here, is handed to the cards that need it; they report results into its banner and
 * choose the message to send to the customer. Saving a payment updates both and scrolls to the
 * message panel, while undoing one clears the chosen message. The remaining cards just show the
 * order, with the same column layout adapted for printing.
 */
import { useRef } from "react";
import { formatTakaRounded as taka } from "../../../lib/money";
import { DAY_MS } from "../../../lib/time";
import { formatDateTime } from "../../../lib/time-text";
import { useCheckoutOrders } from "../../../order/live-orders";
import type { Order } from "../../../order/order";
import { updateFactsOf } from "../../../order/update-facts";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { CopyButton } from "../../../staff/kit/CopyButton";
import { DetailRow } from "../../../staff/kit/DetailRow";
import { useSectionAccess } from "../../../staff/section-access";
import { ExternalLink } from "../../../widgets/ExternalLink";
import { Notice } from "../../../widgets/Notice";
import { CustomerUpdate } from "../CustomerUpdate";
import { usePaidTogether } from "../payment-check/use-paid-together";
import { PrintLabelsButton } from "../rules/label/PrintLabelsButton";
import { useColleaguesMoney } from "../rules/use-colleagues-money";
import { MoneyCard } from "./MoneyCard";
import { awaitsPayment, hasPaymentsCard } from "./next-step";
import { OrderHeader } from "./OrderHeader";
import { OrderPaymentsBox, type SavedPayment } from "./OrderPaymentsBox";
import { StaffNextStepCard } from "./StaffNextStepCard";
import { StaffNotesCard } from "./StaffNotesCard";
import { suggestMessage } from "./suggest-message";
import { TimelineCard } from "./TimelineCard";
import { useOrderActions } from "./use-order-actions";

/** Not a grid: browsers print grid cards on top of each other at a page break. */
const COLUMN_CLASS =
  "grid grid-cols-1 gap-4 print:block print:space-y-4 print:*:break-inside-avoid";

export function OrderDetails({ order }: { order: Order }) {
  const { canManage, isMaster } = useSectionAccess("marketplace");
  // Created once here and passed down, so that the banner and the message panel react to what the
  // cards do. A second call inside a card would not obviously share this state.
  const actions = useOrderActions(order.id);
  const { banner, message, setMessage, report } = actions;
  const news = useColleaguesMoney(order);
  const messagePanel = useRef<HTMLDivElement>(null);
  const fitting = suggestMessage(order);
  const { together } = usePaidTogether(order);
  // The message chosen by the last action wins over the suggested one, and an action may leave out
  // the kind to keep the suggestion. Deposits use the suggestion in either case. With neither, the
  // panel stays empty.
  const kind = order.kind === "deposit" ? fitting : (message?.kind ?? fitting);

  // Runs after a payment was saved, with the new totals in its argument. Use those for the texts,
  // because the order in this closure can still be the one from before the payment.
  function onPaymentSaved({ amountBdt, paidBdt, dueBdt, confirmed }: SavedPayment) {
    const begun = confirmed ? " The order is now Paid (advance) — you can buy it in Japan." : "";
    report(
      dueBdt > 0
        ? `Payment saved. Paid ${taka(paidBdt)} · ${taka(dueBdt)} due.${begun}`
        : "Payment saved. Fully paid.",
    );
    // The confirmed flag covers a payment that has just begun the order, while awaitsPayment may
    // still see the old status. With 600 due, a begun order gets "advance_received" and one that
    // still waits gets "payment_reminder"; with 0 due both get "paid_full".
    const isAdvance = confirmed || !awaitsPayment(order);
    const partly = isAdvance ? "advance_received" : "payment_reminder";
    setMessage({
      kind: dueBdt > 0 ? partly : "paid_full",
      highlight: `${taka(amountBdt)} recorded`,
    });
    // The panel's wrapper is rendered even without a message, so the ref has an element to scroll
    // to.
    messagePanel.current?.scrollIntoView({ behavior: "smooth", block: "center" });
  }

  return (
    <>
      <OrderHeader order={order} />
      {news && (
        <Notice tone="info" role="status">
          {news}
        </Notice>
      )}
      {banner && (
        <Notice tone={banner.ok ? "success" : "problem"} role="status">
          {banner.text}
        </Notice>
      )}
      <div
        className={`${COLUMN_CLASS} items-start lg:grid-cols-[minmax(0,1fr)_360px] print:[&_:is(button,textarea)]:hidden`}
      >
        <div className={COLUMN_CLASS}>
          <StaffNextStepCard
            order={order}
            actions={actions}
            canManage={canManage}
            isMaster={isMaster}
          />
          <div ref={messagePanel} id="tell-customer" className="empty:hidden print:hidden">
            {canManage && kind && (
              <CustomerUpdate
                facts={updateFactsOf(order, awaitsPayment(order) ? together : [order])}
                phone={order.buyerPhone}
                buyerId={order.buyerId}
                orderId={order.id}
                kind={kind}
                {...(message && {
                  highlight: message.highlight,
                  // Closing is offered just for a message set by an action. Clearing it brings
                  // back the suggested message, which has no close handler.
                  onClose: () => setMessage(null),
                })}
              />
            )}
          </div>
          <TimelineCard order={order} />
          <StaffNotesCard orderId={order.id} actions={actions} canManage={canManage} />
        </div>
        <div className={COLUMN_CLASS}>
          <MoneyCard order={order} />
          {hasPaymentsCard(order) && (
            <OrderPaymentsBox
              order={order}
              canManage={canManage}
              onSaved={onPaymentSaved}
              onUndone={(text) => {
                // The chosen message may still highlight the amount that was just undone, so it is
                // cleared along with the report.
                report(text);
                setMessage(null);
              }}
            />
          )}
          <DeliverToCard order={order} />
          <ShippingCard order={order} />
        </div>
      </div>
    </>
  );
}

function DeliverToCard({ order }: { order: Order }) {
  const { buyerName, buyerPhone, buyerAddress, buyerNote } = order;
  // The other orders of the same checkout, which the label button takes besides this one. It gets
  // null while they load or after a failure, so that an incomplete list isn't passed off as the
  // whole checkout.
  const checkout = useCheckoutOrders(order);
  // The page shows placeholders for a missing name or address, but the copied text uses the raw
  // values: a missing phone leaves an empty line between name and address.
  return (
    <AdminCard className="grid grid-cols-1 gap-2 p-4">
      <h2 className="text-base text-console-heading">Deliver to</h2>
      <div className="min-w-0 break-words">
        <p className="font-semibold">{buyerName || "—"}</p>
        <p>{buyerPhone}</p>
        <p className="whitespace-pre-line">{buyerAddress || "No address yet."}</p>
        {buyerNote && <p className="text-warning">Customer note: {buyerNote}</p>}
      </div>
      <CopyButton text={[buyerName, buyerPhone, buyerAddress].join("\n")} ms={DAY_MS}>
        Copy address
      </CopyButton>
      <PrintLabelsButton
        orders={[order]}
        all={checkout.loading || checkout.failed ? null : checkout.rows}
      >
        Print package label
      </PrintLabelsButton>
    </AdminCard>
  );
}

/**
 * An order without tracking falls back to an empty object, so its carrier and number show as
 * dashes.
 */
function ShippingCard({ order: { tracking, receivedAt } }: { order: Order }) {
  const { carrierName, trackingNumber, trackingUrl, shippedAt, deliveredAt } = tracking ?? {};
  // With a tracking link the number becomes its text, or "link" if there is no number. Without a
  // link the plain number is shown, or a dash.
  const number = trackingUrl ? (
    <ExternalLink href={trackingUrl} className="underline">
      {trackingNumber || "link"}
    </ExternalLink>
  ) : (
    trackingNumber || "—"
  );
  return (
    <AdminCard>
      <h2 className="text-base text-console-heading">Shipping</h2>
      <DetailRow label="Carrier" value={carrierName || "—"} />
      <DetailRow label="Tracking" value={<span className="break-all">{number}</span>} />
      <DetailRow label="Shipped" value={formatDateTime(shippedAt)} />
      <DetailRow label="Delivered" value={formatDateTime(deliveredAt)} />
      <DetailRow label="Customer confirmed" value={formatDateTime(receivedAt)} />
    </AdminCard>
  );
}

import { useRef } from "react";
import { formatTakaRounded as taka } from "../../../lib/money";
import type { Order } from "../../../order/order";
import { updateFactsOf } from "../../../order/update-facts";
import { useSectionAccess } from "../../../staff/section-access";
import { Notice } from "../../../widgets/Notice";
import { CustomerUpdate } from "../CustomerUpdate";
import { usePaidTogether } from "../payment-check/use-paid-together";
import { DeliverToCard } from "./DeliverToCard";
import { fittingMessage } from "./fitting-message";
import { MoneyCard } from "./MoneyCard";
import { NextStepCard } from "./NextStepCard";
import { awaitsPayment, hasPaymentsCard } from "./next-step";
import { OrderHeader } from "./OrderHeader";
import { OrderPaymentsBox, type SavedPayment } from "./OrderPaymentsBox";
import { ShippingCard } from "./ShippingCard";
import { StaffNotesCard } from "./StaffNotesCard";
import { TimelineCard } from "./TimelineCard";
import { useOrderActions } from "./use-order-actions";

/** Browsers lay cards of a grid over each other where a sheet of paper ends. */
const COLUMN_CLASS =
  "grid grid-cols-1 gap-4 print:block print:space-y-4 print:*:break-inside-avoid";

export function OrderDetails({ order }: { order: Order }) {
  const { canManage, isMaster } = useSectionAccess("marketplace");
  const actions = useOrderActions(order.id);
  const { banner, message, setMessage, report } = actions;
  const messagePanel = useRef<HTMLDivElement>(null);
  const fitting = fittingMessage(order);
  const { together } = usePaidTogether(order);
  const kind = order.kind === "deposit" ? fitting : (message?.kind ?? fitting);

  function onPaymentSaved({ amountBdt, paidBdt, dueBdt, confirmed }: SavedPayment) {
    const begun = confirmed ? " The order is now Paid (advance) — you can buy it in Japan." : "";
    report(
      dueBdt > 0
        ? `Payment saved. Paid ${taka(paidBdt)} · ${taka(dueBdt)} due.${begun}`
        : "Payment saved. Fully paid.",
    );
    const isAdvance = confirmed || !awaitsPayment(order);
    const partly = isAdvance ? "advance_received" : "payment_reminder";
    setMessage({
      kind: dueBdt > 0 ? partly : "paid_full",
      highlight: `${taka(amountBdt)} recorded`,
    });
    messagePanel.current?.scrollIntoView({ behavior: "smooth", block: "center" });
  }

  return (
    <>
      <OrderHeader order={order} />
      {banner && (
        <Notice tone={banner.ok ? "success" : "problem"} role="status">
          {banner.text}
        </Notice>
      )}
      <div
        className={`${COLUMN_CLASS} items-start lg:grid-cols-[minmax(0,1fr)_360px] print:[&_:is(button,textarea)]:hidden`}
      >
        <div className={COLUMN_CLASS}>
          <NextStepCard order={order} actions={actions} canManage={canManage} isMaster={isMaster} />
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

/*
 * Puts the hint for the order's current state above the payment blocks and the action buttons.
 * Staff who cannot manage orders read a sentence in place of the buttons, but still get the hint
 * and the payment blocks.
 */
import type { Order } from "../../../order/order";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { nextStepHint } from "./next-step";
import { OrderActionRow } from "./OrderActionRow";
import { PaymentBlocks } from "./PaymentBlocks";
import type { StaffOrderActions } from "./use-order-actions";

/**
 * canManage also goes to PaymentBlocks, while isMaster matters only to the action row.
 */
type StaffNextStepCardProps = {
  order: Order;
  actions: StaffOrderActions;
  canManage: boolean;
  isMaster: boolean;
};

/** The next task for an order, with its buttons. */
export const StaffNextStepCard = ({
  order,
  actions,
  canManage,
  isMaster,
}: StaffNextStepCardProps) => (
  <AdminCard className="grid grid-cols-1 gap-3 p-4 print:hidden">
    <div>
      <h2 className="text-base text-console-heading">Next step</h2>
      <p className="break-words">{nextStepHint(order)}</p>
    </div>
    <PaymentBlocks order={order} actions={actions} canManage={canManage} />
    {canManage ? (
      <OrderActionRow order={order} actions={actions} isMaster={isMaster} />
    ) : (
      <p className="text-console-muted">You can look at orders, but not change them.</p>
    )}
  </AdminCard>
);

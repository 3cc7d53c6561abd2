/*
 * Opens the order named in the address and follows it live, with a loading text first and a “not
 * found” card if there is none. Staff reasons come from a separate notes record and are merged
 * into the order before the details get it. The details are keyed by the id, so moving to another
 * order starts them afresh and no form state is carried over.
 */
import { Link, useParams } from "react-router";
import { consolePaths } from "../../../base/paths";
import { useOrderStaffNotes, useV4Order } from "../../../order/live-orders";
import { orderRef } from "../../../order/order-ref";
import { withStaffReasons } from "../../../order/staff-notes";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { LoadingRing } from "../../../staff/kit/LoadingRing";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { OrderDetails } from "./OrderDetails";

export function AdminOrderDetailPage() {
  const { id = "" } = useParams();
  const order = useV4Order(id);
  // Loaded on its own: the page waits for the order only, and the reasons join it when they
  // arrive.
  const noted = useOrderStaffNotes(id);
  return (
    <AdminFrame title={`Order #${orderRef(id)}`}>
      <Link to={consolePaths.allOrders} className="justify-self-start text-console-muted underline">
        All orders
      </Link>
      <WhenLoaded of={order} skeleton={<Opening />} empty={<NotFound />}>
        {order.value && (
          <OrderDetails key={id} order={withStaffReasons(order.value, noted.value)} />
        )}
      </WhenLoaded>
    </AdminFrame>
  );
}

const Opening = () => (
  <div className="text-center text-console-muted">
    <LoadingRing />
    <p role="status">Opening order…</p>
  </div>
);

const NotFound = () => (
  <AdminCard className="grid gap-3 p-6 text-center">
    <p>Order not found.</p>
    <Link to={consolePaths.allOrders} className="underline">
      ← All orders
    </Link>
  </AdminCard>
);

import {
  ENDED_ORDER_STATUSES,
  isAt,
  type OrderStatus,
  type PAID_ORDER_STATUSES,
  type TableOf,
} from "../../../order/status";

const STEP_AT: TableOf<typeof PAID_ORDER_STATUSES, string> = {
  confirmed: "Paid",
  processing: "Packing",
  ready_to_ship: "Ready",
  shipped: "Shipped",
  in_transit: "Shipped",
  delivered: "Delivered",
  completed: "Done",
};

const STEPS = [...new Set(Object.values(STEP_AT))];

/** How far an order has come; nothing for one that has ended. */
export function OrderProgress({ status }: { status: OrderStatus }) {
  if (isAt(ENDED_ORDER_STATUSES, { status })) return null;
  const reached = STEPS.indexOf(STEP_AT[status] ?? "");
  return (
    <ol aria-label="Order progress" className="grid grid-cols-6 gap-1 text-center text-[11px]">
      {STEPS.map((label, at) => (
        <li
          key={label}
          aria-current={at === reached ? "step" : undefined}
          className={`border-t-4 pt-1 ${at <= reached ? "border-success font-semibold text-success" : "border-line text-console-muted"}`}
        >
          {label}
        </li>
      ))}
    </ol>
  );
}

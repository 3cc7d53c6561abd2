import { ENDED_ORDER_STATUSES, isAt, type OrderStatus } from "../../../order/status";

const STEPS: { label: string; reachedBy: OrderStatus[] }[] = [
  { label: "Paid", reachedBy: ["confirmed"] },
  { label: "Packing", reachedBy: ["processing"] },
  { label: "Ready", reachedBy: ["ready_to_ship"] },
  { label: "Shipped", reachedBy: ["shipped", "in_transit"] },
  { label: "Delivered", reachedBy: ["delivered"] },
  { label: "Done", reachedBy: ["completed"] },
];

/** How far an order has come; nothing for one that has ended. */
export function OrderProgress({ status }: { status: OrderStatus }) {
  if (isAt(ENDED_ORDER_STATUSES, { status })) return null;
  const reached = STEPS.findIndex(({ reachedBy }) => reachedBy.includes(status));
  return (
    <ol aria-label="Order progress" className="grid grid-cols-6 gap-1 text-center text-[11px]">
      {STEPS.map(({ label }, at) => (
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

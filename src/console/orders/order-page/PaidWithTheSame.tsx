/*
 * Finds the orders approved with the same transaction id as this one and links to them, or shows
 * nothing if there are no others.
 */
import { Link } from "react-router";
import { consolePaths } from "../../../base/paths";
import { useOrdersApprovedWith } from "../../../order/live-orders";
import type { Order } from "../../../order/order";

/** Whoever takes an approval back has to know which orders the same payment has begun. */
export function PaidWithTheSame({ order: { id, paymentApproval } }: { order: Order }) {
  const approved = useOrdersApprovedWith(paymentApproval?.trxId ?? "").rows;
  // The list can contain this order as well, so it is taken out: with three orders approved
  // together, two are linked.
  const others = approved.filter((other) => other.id !== id);
  if (others.length === 0) return null;
  return (
    <div className="min-w-0 break-words">
      <p>The same payment was approved for more orders. They stay paid until you undo it there:</p>
      <ul>
        {others.map((other) => (
          <li key={other.id}>
            <Link to={consolePaths.order(other.id)} className="inline-block py-1 underline">
              {other.itemTitle || "Untitled item"}
            </Link>
          </li>
        ))}
      </ul>
    </div>
  );
}

import { formatShortDate } from "../../lib/dhaka-dates";
import { estimateDelivery, formatDeliveryRange } from "../../order/delivery-estimate";

/** When the goods come, step by step, if they are ordered now. */
export function DeliveryPlan({ now, shipsFrom }: { now: number; shipsFrom: string }) {
  const { ordered, shipBy, earliest, latest } = estimateDelivery(now);
  const range = formatDeliveryRange(earliest, latest);
  const steps = [
    ["Order placed", `Today, ${formatShortDate(ordered)}`],
    [`Packed & handed to courier in ${shipsFrom}`, `By ${formatShortDate(shipBy)}`],
    ["Delivered to your address", range],
  ];
  return (
    <div className="text-sm">
      <p className="text-base">
        Delivery <b>{range}</b>
      </p>
      <ol className="mt-2">
        {steps.map(([name, date]) => (
          <li key={name} className="group flex gap-2.5">
            <span aria-hidden="true" className="flex flex-col items-center pt-1.5">
              <span className="size-2 shrink-0 rounded-full border-2 border-accent group-last:bg-accent" />
              <span className="w-px flex-1 bg-line-strong group-last:hidden" />
            </span>
            <span className="pb-2 group-last:pb-0">
              {name}
              <span className="block text-muted text-xs">{date}</span>
            </span>
          </li>
        ))}
      </ol>
      <p className="mt-2 text-muted text-xs">
        Estimated for orders placed today. Checkout confirms the date and the delivery charge.
      </p>
    </div>
  );
}

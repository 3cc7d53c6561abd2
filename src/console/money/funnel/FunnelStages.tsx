/*
 * Draws the totals of the funnel as five bars, from chats to deliveries. `stagesOf` turns the
 * counts into labels, values and notes, and the component scales the bars against the largest
 * value.
 */
import { formatTakaRounded as taka } from "../../../lib/money";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { ProgressBar } from "../../../staff/kit/ProgressBar";
import { type FunnelCounts, funnelPercent as percent } from "./funnel";

/**
 * `value` is null when the number is unknown; it is then shown as a dash with an empty bar, unlike
 * a real 0. Labels double as list keys and must differ.
 */
type Stage = { label: string; value: number | null; note: string; color: string };

/**
 * The array order is the order on the page. Percentages in the notes relate to a neighbouring
 * step, while the bars share one scale.
 */
const stagesOf = (total: FunnelCounts, hasChats: boolean): Stage[] => [
  {
    label: "Chats started",
    value: hasChats ? total.chats : null,
    note: hasChats
      ? `${total.chatsOrdered} became an order (${percent(total.chatsOrdered, total.chats)})`
      : "Needs Inbox access",
    color: "#93C5FD",
  },
  {
    label: "Quotations sent",
    value: total.quotes,
    note: `${total.quotesOrdered} ordered (${percent(total.quotesOrdered, total.quotes)}) · ${total.quotesOpen} still open`,
    color: "#60A5FA",
  },
  {
    label: "Orders",
    value: total.orders,
    note: `${taka(total.ordersBdt)} ordered · ${total.lost} cancelled`,
    color: "#2563EB",
  },
  {
    label: "Paid",
    value: total.paid,
    note: `${percent(total.paid, total.orders)} of orders · ${taka(total.paidBdt)}`,
    color: "#16A34A",
  },
  {
    label: "Delivered",
    value: total.delivered,
    note: `${percent(total.delivered, total.paid)} of paid — recent ones are still on the way`,
    color: "#166534",
  },
];

type FunnelStagesProps = { total: FunnelCounts; hasChats: boolean };

/** Conversion from step to step. */
export function FunnelStages({ total, hasChats }: FunnelStagesProps) {
  const stages = stagesOf(total, hasChats);
  // With 40 chats and 10 orders, the orders bar is a quarter full. The 1 keeps the maximum above
  // zero when nothing has happened in the period.
  const most = Math.max(1, ...stages.map(({ value }) => value ?? 0));
  return (
    <AdminCard title="All channels">
      <ul className="mt-3 grid gap-4">
        {stages.map(({ label, value, note, color }) => (
          <li key={label} className="grid gap-1">
            <span className="flex justify-between gap-4">
              {label}
              <b className="text-console-heading tabular-nums">{value ?? "—"}</b>
            </span>
            <ProgressBar value={value ?? 0} max={most} color={color} />
            <span className="text-console-muted text-xs tabular-nums">{note}</span>
          </li>
        ))}
      </ul>
    </AdminCard>
  );
}

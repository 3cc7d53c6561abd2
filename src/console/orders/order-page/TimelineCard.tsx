/*
 * Draws the order's history as a list, in the order that staffOrderTimeline returns it. All choice
 * of events, wording and colour happens there.
 */
import { formatDateTime } from "../../../lib/time-text";
import type { Order } from "../../../order/order";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { staffOrderTimeline } from "./timeline";

/**
 * An event whose time is 0 shows just its second line, without a date. The dot is hidden from
 * screen readers because it carries only colour.
 */
export const TimelineCard = ({ order }: { order: Order }) => (
  <AdminCard>
    <h2 className="text-base text-console-heading">Timeline</h2>
    <ol className="mt-2 grid grid-cols-1 gap-3">
      {staffOrderTimeline(order).map(({ at, title, sub, tone }) => (
        <li key={`${at} ${title} ${sub}`} className="flex gap-3">
          <span
            aria-hidden="true"
            className="mt-1.5 size-2.5 shrink-0 rounded-full"
            style={{ background: tone }}
          />
          <div className="min-w-0 break-words">
            <p className="font-semibold text-console-heading">{title}</p>
            <p className="text-console-muted text-xs">
              {[at > 0 && formatDateTime(at), sub].filter(Boolean).join(" · ")}
            </p>
          </div>
        </li>
      ))}
    </ol>
  </AdminCard>
);

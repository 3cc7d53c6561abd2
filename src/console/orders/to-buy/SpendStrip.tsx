/*
 * Sums up the rows with spendingOf and shows in one strip how many orders can be bought now,
 * roughly what they cost and how long the oldest has waited. It keeps no state: the button just
 * calls onShow, and the caller decides what that shows.
 */
import { formatYenRounded } from "../../../lib/money";
import { timeAgo } from "../../../lib/time-text";
import type { JapanBuyRow } from "../../../proxy/buy-row";
import { Button } from "../../../staff/kit/Button";
import { spendingOf } from "./to-buy-list";

type SpendStripProps = { rows: readonly JapanBuyRow[]; now: number; onShow: () => void };

/** What can be bought at once, and what that will cost. */
export function SpendStrip({ rows, now, onShow }: SpendStripProps) {
  const spending = spendingOf(rows);
  // Without a sum there is no strip, so staff don't see one with empty figures.
  if (!spending) return null;
  const { count, sumJpy, oldestAt } = spending;
  return (
    <div className="flex flex-wrap items-center gap-x-5 gap-y-2 rounded-2xl border border-success-line bg-success-tint px-4 py-3 tabular-nums">
      <b className="text-console-heading">{count} to buy now</b>
      <span>about {formatYenRounded(sumJpy)} to spend</span>
      <span>oldest waiting {timeAgo(oldestAt, now)}</span>
      <Button onClick={onShow} className="sm:ml-auto">
        Show them
      </Button>
    </div>
  );
}

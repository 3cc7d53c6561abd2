/*
 * Draws the clicks of each day as a bar, scaled to the busiest day given. The days are drawn in
 * the order received, without sorting or filling gaps, so the caller has to pass a complete
 * period.
 */
import { useLang } from "../../base/lang";
import { formatDayMonth } from "../../lib/dhaka-dates";
import type { AffiliateDayStat } from "../operations";
import { sumDayStats } from "./figures";

/** Daily clicks as bars; days with an order are highlighted. */
export function DayChart({ days }: { days: readonly AffiliateDayStat[] }) {
  const { t } = useLang();
  // The 1 prevents a division by zero when there are no clicks or no days. With 50 as the most, 25
  // clicks give 50%, 1 click gives 2% and is raised to 4%, and no clicks leave a line of 1%.
  const most = Math.max(1, ...days.map(({ clicks }) => clicks));
  // The minimum height keeps days with few clicks visible.
  const heightOf = (clicks: number) => Math.max(clicks > 0 ? 4 : 1, (100 * clicks) / most);
  return (
    <>
      <div
        role="img"
        aria-label={t(
          `Clicks per day for the last 30 days, ${sumDayStats(days).clicks} in total`,
          `গত ৩০ দিনের প্রতিদিনের ক্লিক, মোট ${sumDayStats(days).clicks}টি`,
        )}
        className="flex h-32 items-end gap-0.5 sm:gap-1"
      >
        {days.map(({ day, clicks, orders }) => (
          <span
            key={day}
            title={t(
              `${day}: ${clicks} clicks, ${orders} orders`,
              `${formatDayMonth(Date.parse(day), true)}: ${clicks}টি ক্লিক, ${orders}টি অর্ডার`,
            )}
            className={`flex-1 rounded-t-sm ${orders > 0 ? "bg-accent" : "bg-[#CFE6DA]"}`}
            style={{ height: `${heightOf(clicks)}%` }}
          />
        ))}
      </div>
      <p className="mt-2 text-muted text-xs">
        {t(
          "Bars are clicks. Dark bars are days with an order.",
          "প্রতিটি দাগ এক দিনের ক্লিক। গাঢ় দাগের দিনে অর্ডার এসেছে।",
        )}
      </p>
    </>
  );
}

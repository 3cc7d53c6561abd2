/*
 * Compares the affiliate's tags by earnings, orders and clicks, joining click counts from the
 * account with sums over the commissions. Without a single tag it explains what tags are for.
 */
import { useLang } from "../../base/lang";
import { formatTakaRounded } from "../../lib/money";
import { counted } from "../../lib/words";
import { sumEarningsBy } from "../earnings";
import type { AffiliateMeResult } from "../operations";

/** The results of each tag, best first. */
export function TagsList({ me }: { me: Pick<AffiliateMeResult, "tags" | "commissions"> }) {
  const { t } = useLang();
  const earned = sumEarningsBy(me.commissions, "tag");
  const clicks = new Map(me.tags.map((entry) => [entry.tag, entry.clicks]));
  // Takes the tags of both sources, since a tag can have clicks without orders or orders without a
  // click entry; the Set removes those found twice. Higher earnings come first and clicks settle
  // ties: with A at 200 and 3 clicks, B at 200 and 9, and C at 0 and 40, the order is B, A, C. The
  // sort works on a new array, so the props stay unchanged.
  const rows = [...new Set([...clicks.keys(), ...earned.keys()])]
    .map((tag) => ({ tag, clicks: clicks.get(tag) ?? 0, ...(earned.get(tag) ?? NOTHING) }))
    .sort((a, b) => b.earnedBdt - a.earnedBdt || b.clicks - a.clicks);
  if (rows.length === 0) {
    return (
      <p className="text-muted text-sm">
        {t(
          "Add a tag when you make a link (for example “facebook”) to compare where your buyers come from.",
          "লিংক তৈরির সময় ট্যাগ দিন (যেমন “facebook”), তাহলে বুঝবেন কোথা থেকে বেশি ক্রেতা আসেন।",
        )}
      </p>
    );
  }
  return (
    <ul className="divide-y divide-line text-sm">
      {rows.map((row) => (
        <li key={row.tag} className="flex items-baseline justify-between gap-4 py-2.5">
          <div className="min-w-0">
            <b>{row.tag}</b>
            <p className="text-muted tabular-nums">
              {t(
                `${counted(row.clicks, "click")} · ${counted(row.orders, "order")}`,
                `${row.clicks}টি ক্লিক · ${row.orders}টি অর্ডার`,
              )}
            </p>
          </div>
          <b className="shrink-0 tabular-nums">{formatTakaRounded(row.earnedBdt)}</b>
        </li>
      ))}
    </ul>
  );
}

/**
 * Zero sums for a tag that has clicks but no commissions. It can stand below its use because it is
 * read when the component renders, after the module has loaded.
 */
const NOTHING = { orders: 0, earnedBdt: 0 };

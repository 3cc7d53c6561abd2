/*
 * Sums up customers' deal alerts for staff who may see the marketplace. It loads the alerts once,
 * sorts them with the newest first and derives the totals, the keyword ranking and the list of
 * recent alerts from that one array. The totals cover all alerts, while the ranking and the list
 * are cut to fixed lengths.
 */
import { toDealAlert } from "../../../src/japan-bids/deal-alert";
import { sumOf } from "../../../src/lib/numbers";
import { asText } from "../../../src/lib/records";
import { newestFirst } from "../../../src/lib/time";
import type { DealAlertsOverview } from "../../../src/staff/moderation";
import type { OperationContext } from "../handlers";
import { requireViewer } from "../staff-call";

const MOST_KEYWORDS = 20;
const MOST_ALERTS = 100;

/**
 * Counts spellings that differ only in case or outer spaces as one keyword: “Camera ” and “camera”
 * give camera with 2 alerts. Keywords with equal counts keep the order in which they first appear,
 * because the sort is stable. As the caller passes alerts with the newest first, the more recently
 * wanted keyword wins a tie.
 */
function countKeywords(keywords: readonly string[]): DealAlertsOverview["topKeywords"] {
  const counts = new Map<string, number>();
  for (const keyword of keywords) {
    const word = keyword.trim().toLowerCase();
    counts.set(word, (counts.get(word) ?? 0) + 1);
  }
  return [...counts]
    .map(([keyword, alerts]) => ({ keyword, alerts }))
    .sort((a, b) => b.alerts - a.alerts)
    .slice(0, MOST_KEYWORDS);
}

/** Shows what customers look for in Japan, as ideas for the shop. */
export function dealAlertsOverview(
  _nothing: object,
  { caller, store }: OperationContext,
): DealAlertsOverview {
  requireViewer(caller, "marketplace", "see deal alerts");
  // toDealAlert expects data as a function, so the stored row is wrapped to fit. The sort has to
  // come before the cut below, which keeps the first 100.
  const alerts = store
    .find({ collection: "v4DealAlerts" })
    .map(({ id, data }) => toDealAlert({ id, data: () => data }))
    .sort(newestFirst);
  return {
    total: alerts.length,
    active: alerts.filter(({ active }) => active).length,
    customers: new Set(alerts.map(({ uid }) => uid)).size,
    hitsSent: sumOf(alerts, ({ hitsSent }) => hitsSent),
    topKeywords: countKeywords(alerts.map(({ keyword }) => keyword)),
    recent: alerts
      .slice(0, MOST_ALERTS)
      .map(({ id, keyword, sources, maxPriceJpy, uid, hitsSent, lastHitAt, active }) => ({
        id,
        keyword,
        sources,
        maxPriceJpy,
        uid,
        hitsSent,
        active,
        name: asText(store.get(`v4Users/${uid}`)?.fullName),
        lastHitAtMs: lastHitAt,
      })),
  };
}

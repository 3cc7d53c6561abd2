/*
 * Shows how customers use price alerts and lets staff with the right pause or resume one. The
 * overview is fetched once when the desk opens, not followed live, so each change is followed by
 * another fetch that brings the totals, the keywords and the table up to date together. Until the
 * first answer a loading line stands in for the desk, and a failed fetch puts its reason there
 * instead.
 */
import { useCallback, useEffect, useState } from "react";
import { Link } from "react-router";
import { consolePaths } from "../../../base/paths";
import { ignoreDoubleTaps } from "../../../lib/ignore-double-taps";
import { formatYenRounded } from "../../../lib/money";
import type { Sentence } from "../../../lib/sentence";
import { timeAgo } from "../../../lib/time-text";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { EmptyState } from "../../../staff/kit/EmptyState";
import { StatTile } from "../../../staff/kit/StatTile";
import { loadDealAlerts, sendModeration } from "../../../staff/moderate";
import type { AlertOfCustomer, DealAlertsOverview } from "../../../staff/moderation";
import { useSectionAccess } from "../../../staff/section-access";
import { Spinner } from "../../../widgets/BusyButton";
import { Problem } from "../../../widgets/FormError";
import { Table } from "../../../widgets/Table";

/** Price alerts for items from Japan. */
export function DealAlertsDesk() {
  // Decides only about the column with the Pause and Resume buttons; the figures and the table are
  // shown either way.
  const { canManage } = useSectionAccess("marketplace");
  // `null` means that nothing has been loaded yet, which differs from an overview with no alerts
  // in it.
  const [overview, setOverview] = useState<DealAlertsOverview | null>(null);
  const [problem, setProblem] = useState<Sentence>("");

  // `useCallback` with no dependencies keeps this the same function across renders. Without it the
  // effect below would see a new `load` after each render, fetch again, set the state, and so go
  // round without end.
  const load = useCallback(async () => {
    const answer = await loadDealAlerts();
    if (answer.ok) setOverview(answer.data);
    else setProblem(answer.reason);
  }, []);
  // Runs when the desk is mounted, so switching to another tab and back fetches fresh figures.
  useEffect(() => {
    load();
  }, [load]);

  if (problem) {
    return (
      <AdminCard>
        <Problem text={problem} />
      </AdminCard>
    );
  }
  // All hooks stand above these early returns, because React needs them called in the same order
  // on each render. Below this point `overview` is known to be present.
  if (!overview) {
    return (
      <p role="status" className="flex items-center gap-2 py-10">
        <Spinner /> Loading deal alerts…
      </p>
    );
  }

  // Picks the opposite of the state the row shows: an alert with `active` true is sent "pause",
  // one with false "resume".
  async function toggle({ id, active }: AlertOfCustomer) {
    await sendModeration({ kind: "deal_alert", id, action: active ? "pause" : "resume" });
    // Comes after the request has been answered; fetched alongside it, the overview could still
    // hold the old state and the button would keep its old label.
    await load();
  }

  // React tells the keywords apart by their text and the table rows by `id`, so neither may occur
  // twice in its list.
  const { topKeywords, recent } = overview;
  return (
    <>
      <div className="grid grid-cols-2 gap-2 md:grid-cols-4">
        <StatTile label="Alerts" value={overview.total} />
        <StatTile label="Active" value={overview.active} />
        <StatTile label="Customers" value={overview.customers} />
        <StatTile label="Deals sent" value={overview.hitsSent} />
      </div>
      <AdminCard>
        <h2 className="font-bold text-console-heading text-sm">What customers are hunting for</h2>
        {topKeywords.length > 0 ? (
          <p className="wrap-anywhere my-3 flex flex-wrap gap-2">
            {topKeywords.map(({ keyword, alerts }) => (
              <span key={keyword} className="rounded-full bg-[#F3F4F6] px-3 py-1">
                <b>{keyword}</b> {alerts}
              </span>
            ))}
          </p>
        ) : (
          <EmptyState text="No alerts yet." />
        )}
        <p className="text-console-muted text-xs">
          Tip: popular words are good ideas for Zem Shop stock and Facebook posts.
        </p>
      </AdminCard>
      <div ref={ignoreDoubleTaps}>
        <Table
          rows={recent}
          rowKey={({ id }) => id}
          empty="No alerts yet."
          columns={[
            {
              head: "Keyword",
              // A paused alert stays in the table, only fainter, so that it can be resumed from
              // there.
              cell: ({ keyword, sources, active }) => (
                <span className={`wrap-anywhere ${active ? "" : "opacity-60"}`}>
                  <b className="block text-console-heading">{keyword}</b>
                  <span className="text-console-muted text-xs">{sources.join(" · ")}</span>
                </span>
              ),
            },
            {
              head: "Under",
              // Yen amounts, so a limit of 900 reads "¥900".
              cell: ({ maxPriceJpy }) => formatYenRounded(maxPriceJpy),
              number: true,
            },
            {
              head: "Customer",
              // Without a `uid` there is no customer page to link to, so a dash is shown. With a
              // `uid` but no name the link reads "Customer". The id is encoded, so a slash in it
              // can't split the path into further segments.
              cell: ({ uid, name }) =>
                uid ? (
                  <Link to={consolePaths.customer(encodeURIComponent(uid))} className="underline">
                    {name || "Customer"}
                  </Link>
                ) : (
                  "—"
                ),
            },
            { head: "Sent", cell: ({ hitsSent }) => hitsSent, number: true },
            { head: "Last deal", cell: ({ lastHitAtMs }) => timeAgo(lastHitAtMs, Date.now()) },
            ...(canManage
              ? [
                  {
                    // The column is spread into the list only for those who may manage, so others
                    // don't get an empty one. `data-step` follows the alert's state and changes
                    // from "true" to "false" once the reload shows it paused.
                    cell: (alert: AlertOfCustomer) => (
                      <ActionButton data-step={String(alert.active)} onClick={() => toggle(alert)}>
                        {alert.active ? "Pause" : "Resume"}
                      </ActionButton>
                    ),
                  },
                ]
              : []),
          ]}
        />
      </div>
    </>
  );
}

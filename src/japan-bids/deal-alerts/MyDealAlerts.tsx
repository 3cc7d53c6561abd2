/*
 * Lists a customer's alerts with buttons to pause, resume or delete each one. A press travels from
 * AlertRow through onChange to change, which calls updateDealAlert. The rows aren't edited
 * locally: useMyDealAlerts listens to the stored alerts, so a successful change shows up through
 * that list, and a failed one leaves the row as it is.
 */
import { Pause, Play, Trash2 } from "lucide-react";
import { useState } from "react";
import { useLang } from "../../base/lang";
import { formatDhakaDateTime24h } from "../../lib/dhaka-dates";
import { ignoreDoubleTaps } from "../../lib/ignore-double-taps";
import { formatYenRounded } from "../../lib/money";
import type { Sentence } from "../../lib/sentence";
import { buttonClass } from "../../widgets/button-class";
import { Problem } from "../../widgets/FormError";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { type DealAlert, MAX_DEAL_ALERTS } from "../deal-alert";
import { updateDealAlert, useMyDealAlerts } from "../live-deal-alerts";
import { auctionSourceLabel } from "../marketplace";

export function MyDealAlerts({ uid }: { uid: string }) {
  const { t } = useLang();
  // The heading shows the count, such as (1/5), only after loading; before that it would claim
  // that there are no alerts.
  const alerts = useMyDealAlerts(uid);
  // One message for the whole list, shown above it; it tells about the latest change, whichever
  // row that came from.
  const [problem, setProblem] = useState<Sentence>("");

  async function change(id: string, action: "pause" | "resume" | "delete") {
    // Cleared before the call, so an old failure doesn't stay on the page while a new attempt is
    // running or after it succeeds.
    setProblem("");
    const changed = await updateDealAlert({ id, action });
    if (!changed.ok) setProblem(changed.reason);
  }

  return (
    <section className="min-w-0">
      <h2 className="mb-3 text-lg">
        {t("Your alerts", "আপনার অ্যালার্ট")}{" "}
        {!alerts.loading && `(${alerts.rows.length}/${MAX_DEAL_ALERTS})`}
      </h2>
      <Problem text={problem} className="mb-3" />
      <WhenLoaded
        of={alerts}
        empty={<p className="text-muted text-sm">{t("No alerts yet.", "এখনো কোনো অ্যালার্ট নেই।")}</p>}
      >
        <ul ref={ignoreDoubleTaps} className="divide-y divide-line rounded-card border border-line">
          {alerts.rows.map((alert) => (
            <AlertRow
              key={alert.id}
              alert={alert}
              onChange={(action) => change(alert.id, action)}
            />
          ))}
        </ul>
      </WhenLoaded>
    </section>
  );
}

/**
 * The row knows nothing of ids or calls; its parent binds the id, and the row only names the
 * action.
 */
type AlertRowProps = {
  alert: DealAlert;
  onChange: (action: "pause" | "resume" | "delete") => void;
};

function AlertRow({ alert, onChange }: AlertRowProps) {
  const { bn, t } = useLang();
  const { keyword, maxPriceJpy, sources, active, hitsSent, lastHitAt } = alert;
  const budget = formatYenRounded(maxPriceJpy);
  // Joined with dots after the falsy parts are dropped. An alert for both sites with three offers
  // reads "Yahoo! Auctions + Mercari · found 3", followed by the last date only if lastHitAt is
  // above 0; a zero would otherwise be shown as a date in 1970.
  const about = [
    sources.map(auctionSourceLabel).join(" + "),
    `${t("found", "পাওয়া গেছে")} ${hitsSent}`,
    lastHitAt > 0 && `${t("last", "সর্বশেষ")} ${formatDhakaDateTime24h(lastHitAt, bn)}`,
  ];
  // The first button derives its action from the stored state: an active alert can be paused, a
  // paused one resumed. It switches over when the live list delivers the new state.
  return (
    <li className="flex items-center gap-2 p-3">
      <div className="min-w-0 grow text-sm">
        <p>
          <b>“{keyword}”</b> {t(`under ${budget}`, `${budget}-এর নিচে`)}
          {!active && <span className="text-muted"> · {t("paused", "বন্ধ")}</span>}
        </p>
        <p className="text-muted text-xs">{about.filter(Boolean).join(" · ")}</p>
      </div>
      <button
        type="button"
        onClick={() => onChange(active ? "pause" : "resume")}
        className={`shrink-0 ${buttonClass("plain", "small")}`}
      >
        {active ? <Pause size={14} aria-hidden="true" /> : <Play size={14} aria-hidden="true" />}
        {active ? t("Pause", "বন্ধ করুন") : t("Resume", "চালু করুন")}
      </button>
      <button
        type="button"
        aria-label={t("Delete alert", "অ্যালার্ট মুছুন")}
        onClick={() => onChange("delete")}
        className="flex size-11 shrink-0 items-center justify-center rounded-card text-muted hover:bg-alt hover:text-live"
      >
        <Trash2 size={18} aria-hidden="true" />
      </button>
    </li>
  );
}

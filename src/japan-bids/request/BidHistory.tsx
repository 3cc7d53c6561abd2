/*
 * Lists a request's events by reversing their stored order; nothing is sorted by `at`, so the
 * history must arrive oldest first.
 */
import { useLang } from "../../base/lang";
import { formatDhakaDateTime24h } from "../../lib/dhaka-dates";
import { ownValue } from "../../lib/records";
import type { Sentence } from "../../lib/sentence";
import { BID_STATUS_LABELS } from "../../pricing/bid-pricing";
import type { BidRequest } from "../bid-request";

/**
 * A status without a label is still readable: "refund_sent" would become "refund sent".
 */
const labelOf = (status: string): Sentence =>
  ownValue<Sentence>(BID_STATUS_LABELS, status) ?? status.replaceAll("_", " ");

/** What has happened with a bid, the latest first. */
export function BidHistory({ history }: Pick<BidRequest, "history">) {
  // The list is copied below because `reverse` works in place and would reorder the caller's
  // array. An entry whose `at` is 0 shows no time.
  const { t, say } = useLang();
  return (
    <section>
      <h2 className="text-base">{t("History", "ইতিহাস")}</h2>
      <ol className="mt-1 divide-y divide-line text-sm">
        {[...history].reverse().map(({ at, status, note }) => (
          <li key={`${at} ${status} ${note}`} className="py-2">
            <span className="text-muted tabular-nums">{at > 0 && formatDhakaDateTime24h(at)}</span>
            {" — "}
            <b>{say(labelOf(status))}</b>
            {note && ` · ${note}`}
          </li>
        ))}
      </ol>
    </section>
  );
}

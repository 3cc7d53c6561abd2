/*
 * Lists the stored events of a request with their time, status and note. The order comes from the
 * array and not from the times, so events must be stored oldest first. The array is copied before
 * it is reversed, as reverse would change the bid itself. An event with time 0 shows no date.
 */
import { useLang } from "../../base/lang";
import { formatDhakaDateTime24h } from "../../lib/dhaka-dates";
import { storedSentence } from "../../lib/sentence";
import type { BidRequest } from "../bid-request";
import { bidStatusLabel } from "../bid-steps";

/** The events of a bid request, latest first. */
export function BidRequestHistory({ bid }: { bid: Pick<BidRequest, "history" | "refundDue"> }) {
  const { bn, t, say } = useLang();
  if (bid.history.length === 0) return null;
  return (
    <section>
      <h2 className="text-base">{t("History", "ইতিহাস")}</h2>
      <ol className="mt-1 divide-y divide-line text-sm">
        {[...bid.history].reverse().map(({ at, status, note, noteBn }) => (
          <li key={`${at} ${status} ${note}`} className="py-2">
            <span className="text-muted tabular-nums">
              {at > 0 && formatDhakaDateTime24h(at, bn)}
            </span>
            {" — "}
            <b>{say(bidStatusLabel(status, bid) ?? status.replaceAll("_", " "))}</b>
            {note && ` · ${say(storedSentence(note, noteBn))}`}
          </li>
        ))}
      </ol>
    </section>
  );
}

/*
 * Shows the unfolded part of a bid card: a list of facts, the latest history steps and a field for
 * a note to the customer. The request is only read here. The note is owned by the parent, which
 * also hands it to the action buttons, so what is typed here goes out with the next recorded
 * action.
 */
import type { BidRequest } from "../../../japan-bids/bid-request";
import { bidStatusLabel, isOpenBid } from "../../../japan-bids/bid-steps";
import { formatDhakaDateTime24h } from "../../../lib/dhaka-dates";
import { formatTakaRounded } from "../../../lib/money";
import { inEnglish } from "../../../lib/sentence";
import { formatDateTime } from "../../../lib/time-text";
import { FactList } from "../../../staff/kit/FactList";
import { TextField } from "../../../widgets/TextField";
import { formatTokyoDateTime } from "./bid-texts";

const STEPS_SHOWN = 8;

/**
 * Rows keep a fixed order. Those without a value, such as a price that was never checked, pass an
 * empty text instead of being left out.
 */
function factsOf(request: BidRequest): [label: string, value: string][] {
  const { lotId, endsAtMs, estimate, note, lastCheckedAt } = request;
  // The estimate leaves delivery out when its cost isn't known, and the suffix says so next to the
  // total.
  const delivery = estimate.deliveryKnown ? "" : " + delivery";
  // Becomes for example "winner pays Japan shipping", with the limit on bidders added behind it
  // when there is one.
  const shipping = `${request.winnerPaysShipping ? "winner" : "seller"} pays Japan shipping`;
  return [
    ["Lot", `${lotId} · ends ${endsAtMs ? formatTokyoDateTime(endsAtMs) : "—"}`],
    ["Asked", formatDateTime(request.createdAt)],
    ["Est. at max", formatTakaRounded(estimate.totalBdt) + delivery],
    ["Address", request.buyerAddress],
    ["Customer note", note && `“${note}”`],
    ["Rules", request.bidderRestricted ? `${shipping} · seller limits bidders` : shipping],
    ["Price checked", lastCheckedAt ? formatDhakaDateTime24h(lastCheckedAt) : ""],
    ["Deposit from", request.depositPaidFrom],
    ["Refunded to", request.refundedTo],
  ];
}

/** Older steps may have a status that isn’t known any more. */
const nameOf = (status: string): string =>
  inEnglish(bidStatusLabel(status, { refundDue: false }) ?? status);

type BidDetailsProps = {
  request: BidRequest;
  canManage: boolean;
  note: string;
  onNote: (note: string) => void;
};

export function BidDetails({ request, canManage, note, onNote }: BidDetailsProps) {
  const { id, history, refundDue } = request;
  // Takes the end of the history and turns it round: of ten entries, the tenth comes first and the
  // third last. slice makes a copy, so reverse doesn't change the request's own history.
  const steps = history.slice(-STEPS_SHOWN).reverse();
  return (
    <div className="grid grid-cols-1 gap-3 border-line border-t pt-3">
      <FactList idLabel="Request ID" id={id} facts={factsOf(request)} />
      <ol aria-label="History" className="wrap-anywhere text-console-muted tabular-nums">
        {steps.map(({ at, status, note: words }) => (
          <li key={`${at} ${status} ${words}`}>
            {formatDhakaDateTime24h(at)} · <b className="text-console-heading">{nameOf(status)}</b>
            {words && ` — ${words}`}
          </li>
        ))}
      </ol>
      {canManage && (isOpenBid(request) || refundDue) && (
        <TextField
          label="Note sent with your next button (optional)"
          placeholder="e.g. Bid placed at ¥30,500, ends 21:00 JST"
          maxLength={500}
          value={note}
          onChange={onNote}
        />
      )}
    </div>
  );
}

/*
 * Lists the latest broadcasts with their status, and lets staff cancel those still scheduled. The
 * status picks the icon and colours from LOOKS; one that isn't there is treated as an unfinished
 * broadcast and gets advice on what to do. Each row keeps its own error from cancelling, while its
 * other content comes from the live list.
 */
import { CircleAlert, CircleCheck, CircleX, Clock } from "lucide-react";
import { useState } from "react";
import { ownValue } from "../../../../lib/records";
import type { Sentence } from "../../../../lib/sentence";
import { formatAmericanDateTime } from "../../../../lib/time-text";
import type { LiveList } from "../../../../platform/live";
import { AUDIENCES, type Broadcast, CHANNELS } from "../../../../staff/broadcast";
import { ActionButton } from "../../../../staff/kit/ActionButton";
import { AdminCard } from "../../../../staff/kit/AdminCard";
import { EmptyCard } from "../../../../staff/kit/EmptyCard";
import { Pill } from "../../../../staff/kit/Pill";
import { AMBER, GREEN, GREY, RED } from "../../../../staff/kit/pill-colors";
import { Problem } from "../../../../widgets/FormError";
import { WhenLoaded } from "../../../../widgets/WhenLoaded";
import { historyLabel } from "./broadcast";
import { cancelBroadcast } from "./send-broadcast";

/**
 * Rows appear in the order of the list. The ID as key keeps an error with its own broadcast when
 * new ones push the rows down.
 */
export const BroadcastHistory = ({ latest }: { latest: LiveList<Broadcast> }) => (
  <WhenLoaded of={latest} empty={<EmptyCard text="No broadcasts sent yet" />}>
    <AdminCard className="">
      <ul className="divide-y divide-line">
        {latest.rows.map((broadcast) => (
          <BroadcastRow key={broadcast.id} broadcast={broadcast} />
        ))}
      </ul>
    </AdminCard>
  </WhenLoaded>
);

/** Label and colours by status. Any other status means that some people weren't reached. */
const LOOKS = {
  sent: { Icon: CircleCheck, tint: "text-success", pill: GREEN },
  scheduled: { Icon: Clock, tint: "text-console-muted", pill: AMBER },
  cancelled: { Icon: CircleX, tint: "text-console-muted", pill: GREY },
};
/**
 * Used for a status that LOOKS doesn't list.
 */
const UNFINISHED = { Icon: CircleAlert, tint: "text-live", pill: RED };

/** Why a broadcast didn't reach everybody. */
function problemOf({ targetAudience, deliveryChannel }: Broadcast): string {
  // Both labels must be found. A known audience with an unknown channel still gives the second
  // text, which says that nobody was reached and asks for a new choice, while the first asks for
  // the same message again.
  const isKnown = ownValue(AUDIENCES, targetAudience) && ownValue(CHANNELS, deliveryChannel);
  return isKnown
    ? "Not everybody has it. Send the same message again: whoever has it won’t get it twice."
    : "Nobody has it, since its audience or channel is unknown. Choose both and send it again.";
}

function BroadcastRow({ broadcast }: { broadcast: Broadcast }) {
  const { id, title, message, status, recipientCount, sentAt } = broadcast;
  const [problem, setProblem] = useState<Sentence>("");
  // Kept apart from the fallback below because its absence also decides whether the explanation
  // from problemOf appears. With the status sent there is a green tick and no explanation.
  const look = ownValue(LOOKS, status);
  const { Icon, tint, pill } = look ?? UNFINISHED;
  // Joined with dots into one small line under the message. The labels come from historyLabel and
  // not straight from the records, since a stored audience or channel may be one they don't know.
  const facts = [
    historyLabel(AUDIENCES, broadcast.targetAudience),
    historyLabel(CHANNELS, broadcast.deliveryChannel),
    formatAmericanDateTime(sentAt),
  ];
  // Asks for the cancellation and leaves the row's status alone. The pill and the button change
  // only when the broadcast passed in has a new status.
  const cancel = async () => {
    const answer = await cancelBroadcast(id);
    // A success also wipes the error of an earlier failed try.
    setProblem(answer.ok ? "" : answer.reason);
  };
  // A scheduled broadcast shows the Cancel button in the place where the others show their number
  // of recipients. The pill prints the status as stored, so an unlisted one is still readable.
  return (
    <li className="flex flex-wrap items-center gap-x-3 gap-y-2 px-4 py-3">
      <Icon size={24} aria-hidden="true" className={`shrink-0 ${tint}`} />
      <div className="min-w-0 flex-1 basis-56">
        <p className="wrap-anywhere font-semibold text-console-heading">{title}</p>
        <p className="truncate">{message}</p>
        <p className="text-console-muted text-xs">{facts.join(" · ")}</p>
        {!look && <p className="text-live text-xs">{problemOf(broadcast)}</p>}
        <Problem text={problem} />
      </div>
      {status === "scheduled" ? (
        <ActionButton aria-label={`Cancel “${title}”`} onClick={cancel}>
          Cancel
        </ActionButton>
      ) : (
        <p className="max-sm:flex max-sm:items-baseline max-sm:gap-1 sm:text-right">
          <b className="block text-console-heading tabular-nums">
            {recipientCount.toLocaleString()}
          </b>
          <span className="text-console-muted text-xs">Recipients</span>
        </p>
      )}
      <Pill label={status} {...pill} />
    </li>
  );
}

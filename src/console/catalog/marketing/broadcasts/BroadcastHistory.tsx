import { CircleAlert, CircleCheck } from "lucide-react";
import type { LiveList } from "../../../../platform/live";
import { AdminCard } from "../../../../staff/kit/AdminCard";
import { EmptyCard } from "../../../../staff/kit/EmptyCard";
import { Pill } from "../../../../staff/kit/Pill";
import { GREEN, RED } from "../../../../staff/kit/pill-colors";
import { WhenLoaded } from "../../../../widgets/WhenLoaded";
import {
  AUDIENCES,
  type Broadcast,
  CHANNELS,
  formatBroadcastDate,
  historyLabel,
} from "./broadcast";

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

function BroadcastRow({ broadcast }: { broadcast: Broadcast }) {
  const { title, message, status, recipientCount, sentAt } = broadcast;
  const isSent = status === "sent";
  const Icon = isSent ? CircleCheck : CircleAlert;
  const facts = [
    historyLabel(AUDIENCES, broadcast.targetAudience),
    historyLabel(CHANNELS, broadcast.deliveryChannel),
    formatBroadcastDate(sentAt),
  ];
  return (
    <li className="flex flex-wrap items-center gap-x-3 gap-y-2 px-4 py-3">
      <Icon
        size={24}
        aria-hidden="true"
        className={`shrink-0 ${isSent ? "text-success" : "text-live"}`}
      />
      <div className="min-w-0 flex-1 basis-56">
        <p className="wrap-anywhere font-semibold text-console-heading">{title}</p>
        <p className="truncate">{message}</p>
        <p className="text-console-muted text-xs">{facts.join(" · ")}</p>
        {!isSent && (
          <p className="text-live text-xs">
            Not everybody has it. Send the same message again: whoever has it won’t get it twice.
          </p>
        )}
      </div>
      <p className="max-sm:flex max-sm:items-baseline max-sm:gap-1 sm:text-right">
        <b className="block text-console-heading tabular-nums">{recipientCount.toLocaleString()}</b>
        <span className="text-console-muted text-xs">Recipients</span>
      </p>
      <Pill label={status} {...(isSent ? GREEN : RED)} />
    </li>
  );
}

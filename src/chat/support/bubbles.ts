import { formatInDhaka } from "../../lib/dhaka-dates";
import { MINUTE_MS, startOfDay } from "../../lib/time";
import { CUSTOMER_NAME, type SupportChatMessage } from "./support-chat";

/** After a pause this long, a time label and a new group follow. */
const PAUSE_MS = 15 * MINUTE_MS;

/** "Today 3:07 PM", "আজ ৩:০৭ PM" or "Mon, Jan 5 3:07 PM" in Bangladesh's time. */
export function chatTimeLabel(ms: number, bn = false): string {
  const time = formatInDhaka(
    ms,
    {
      hour: "numeric",
      minute: "2-digit",
    },
    bn ? "bn-BD" : "en-US",
  );
  return `${dayLabel(ms, bn)} ${time.replace("\u202F", " ")}`;
}

function dayLabel(ms: number, bn: boolean): string {
  const today = startOfDay(Date.now());
  if (startOfDay(ms) === today) return bn ? "আজ" : "Today";
  if (startOfDay(ms, 1) === today) return bn ? "গতকাল" : "Yesterday";
  const locale = bn ? "bn-BD" : "en-US";
  return formatInDhaka(
    ms,
    {
      weekday: "short",
      month: "short",
      day: "numeric",
    },
    locale,
  );
}

/** Returns the name above a group of the other side's messages. */
export function chatSenderLabel(
  { sender, senderName, via }: Pick<SupportChatMessage, "sender" | "senderName" | "via">,
  otherName: string,
  bn = false,
): string {
  const team = bn ? "Zemora টিম" : "Zemora team";
  if (sender === "customer") return senderName || CUSTOMER_NAME;
  if (via === "agent") return otherName;
  const name = senderName?.trim();
  if (name && name !== "Zemora") return `${name} · ${team}`;
  return otherName === "Zemu" ? team : otherName;
}

export type Bubble = {
  message: SupportChatMessage;
  /** True for the viewer's own messages. */
  own: boolean;
  /** The author's name; empty for the viewer. */
  name: string;
  timeLabel: string;
  startsGroup: boolean;
  /** The last bubble of a group has a tail. */
  endsGroup: boolean;
};

/** Groups messages that have the same author and no long pause between them. */
export function toBubbles(
  messages: SupportChatMessage[],
  viewerIsAdmin: boolean,
  otherName: string,
  bn = false,
): Bubble[] {
  const viewer = viewerIsAdmin ? "admin" : "customer";
  const nameOf = (message: SupportChatMessage) =>
    message.sender === viewer ? "" : chatSenderLabel(message, otherName, bn);
  return messages.map((message, at) => {
    const previous = messages[at - 1];
    const next = messages[at + 1];
    const name = nameOf(message);
    const time = message.createdAt;
    const nextTime = next?.createdAt ?? 0;
    const isAfterPause = time > 0 && (!previous || time - previous.createdAt > PAUSE_MS);
    return {
      message,
      own: message.sender === viewer,
      name,
      timeLabel: isAfterPause ? chatTimeLabel(time, bn) : "",
      startsGroup: !previous || nameOf(previous) !== name || isAfterPause,
      endsGroup: !next || nameOf(next) !== name || (nextTime > 0 && nextTime - time > PAUSE_MS),
    };
  });
}

import { MINUTE_MS } from "../../lib/time";
import { CUSTOMER_NAME, type SupportChatMessage } from "./support-chat";

/** A longer silence gets a time label and starts a new group. */
const PAUSE_MS = 15 * MINUTE_MS;

/** "Today 3:07 PM", "Yesterday 3:07 PM", "Mon, Jan 5 3:07 PM": the viewer's own time. */
export function chatTimeLabel(ms: number, bn = false): string {
  const date = new Date(ms);
  const time = date.toLocaleTimeString("en-US", { hour: "numeric", minute: "2-digit" });
  return `${dayLabel(date, bn)} ${time.replace("\u202F", " ")}`;
}

function dayLabel(date: Date, bn: boolean): string {
  const day = new Date();
  if (date.toDateString() === day.toDateString()) return bn ? "আজ" : "Today";
  day.setDate(day.getDate() - 1);
  if (date.toDateString() === day.toDateString()) return bn ? "গতকাল" : "Yesterday";
  const locale = bn ? "bn-BD-u-nu-latn" : "en-US";
  return date.toLocaleDateString(locale, { weekday: "short", month: "short", day: "numeric" });
}

/** The name above a group of the other side's bubbles. */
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
  /** Stands on the viewer's side. */
  own: boolean;
  /** The other side's writer; empty for the viewer. */
  name: string;
  timeLabel: string;
  startsGroup: boolean;
  /** The last of its group has a tail. */
  endsGroup: boolean;
};

/** A group is what one writer says without a long pause. */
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

/*
 * Puts into one line whether the AI or a person answers a chat now; the first condition that holds
 * decides the wording.
 */
import type { AgentSettings } from "../../../../chat/inbox/agent-settings";
import type { InboxThread } from "../../../../chat/inbox/inbox-thread";
import { clockTime } from "../../../../lib/time-text";

/** Who answers in a conversation at this moment. */
export function assistantLine(
  { channel, aiOff, humanUntil }: Pick<InboxThread, "channel" | "aiOff" | "humanUntil">,
  { paused, channels }: Pick<AgentSettings, "paused" | "channels">,
  now: number,
): string {
  const mode = channels[channel];
  // The order is the rule: a general pause hides every narrower reason.
  if (paused) return "AI paused for all chats";
  if (aiOff) return "AI is off for this chat";
  if (mode === "n8n") return "Old Messenger bot answers this channel";
  if (mode === "off") return "AI is off for this channel";
  // Quiet ends exactly when `now` reaches `humanUntil`.
  if (humanUntil > now) return `AI quiet until ${clockTime(humanUntil)} (a person replied)`;
  return mode === "draft" ? "AI writes drafts — you send" : "AI replies by itself";
}

/*
 * Sums up the assistant's settings in a coloured chip. agentStatus picks the text and colours, and
 * the component draws them.
 */
import { Bot } from "lucide-react";
import type { AgentSettings } from "../../../chat/inbox/agent-settings";
import { counted } from "../../../lib/words";
import { AMBER, BLUE, GREEN, GREY } from "../../../staff/kit/pill-colors";

/** How far the assistant answers at this moment. */
function agentStatus({ paused, channels }: Pick<AgentSettings, "paused" | "channels">) {
  const modes = Object.values(channels);
  // Counts the channels in each mode: auto, auto, draft gives auto = 2 and draft = 1.
  const [auto, draft] = ["auto", "draft"].map((mode) => modes.filter((one) => one === mode).length);
  // Tested first, because a pause outweighs whatever the channels are set to.
  if (paused) return { text: "AI paused", ...AMBER };
  if (auto) {
    const drafts = draft ? ` · drafts on ${draft}` : "";
    return { text: `AI replying on ${counted(auto, "channel")}${drafts}`, ...GREEN };
  }
  // Reached only when no channel is on auto; otherwise drafts are just added to the green text.
  if (draft) {
    return { text: `AI suggests on ${counted(draft, "channel")} · you tap Send`, ...BLUE };
  }
  return { text: "AI not answering yet", ...GREY };
}

export function AgentStatusChip({ settings }: { settings: AgentSettings }) {
  const { text, bg, color } = agentStatus(settings);
  return (
    <span
      className="inline-flex min-h-7 items-center gap-1.5 rounded-full px-2.5 font-semibold text-xs"
      style={{ background: bg, color }}
    >
      <Bot size={14} aria-hidden="true" className="shrink-0" />
      {text}
    </span>
  );
}

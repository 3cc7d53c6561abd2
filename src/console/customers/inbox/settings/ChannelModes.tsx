/*
 * Shows a row for each inbox channel with a choice of who answers there. CHANNELS gives the hint
 * and the modes on offer, and the current mode comes from the `channels` prop. A choice is passed
 * to the parent, which has to hand the new value back for the row to show it.
 */
import { CONTACT_INFO } from "../../../../base/contact-info";
import type { AgentSettings } from "../../../../chat/inbox/agent-settings";
import {
  AGENT_MODE_LABELS,
  type AgentMode,
  CHANNEL_META,
  INBOX_CHANNELS,
  type InboxChannel,
} from "../../../../chat/inbox/channels";
import { webAddress } from "../../../../lib/links";
import { PRODUCT_DOMAIN } from "../../../../platform/settings";
import { RadioGroup } from "../../../../widgets/RadioGroup";
import { ChannelChip } from "../../thread-badges/ChannelMark";

/** "@zemora.example" */
const INSTAGRAM_NAME = `@${webAddress(CONTACT_INFO.instagram)?.pathname.replaceAll("/", "") ?? ""}`;

/** On Meta's channels, a person has to send every reply. */
const BY_HAND: readonly AgentMode[] = ["off", "draft"];

/**
 * Three channels offer "off" and "draft", and web adds "auto". The Record type demands an entry
 * for each channel. The lists limit what can be chosen here, not what `channels` may contain.
 */
const CHANNELS: Record<InboxChannel, { hint: string; modes: readonly AgentMode[] }> = {
  messenger: { hint: "Facebook page DMs", modes: BY_HAND },
  instagram: { hint: `${INSTAGRAM_NAME} DMs`, modes: BY_HAND },
  whatsapp: { hint: "Connect it below (same number stays on the phone)", modes: BY_HAND },
  web: { hint: `Chat bubble on ${PRODUCT_DOMAIN}`, modes: [...BY_HAND, "auto"] },
};

type ChannelModesProps = {
  channels: AgentSettings["channels"];
  /**
   * Receives all channels and not just the changed one. Choosing "auto" for web passes a copy with
   * web replaced and the other three as they were.
   */
  onChange: (channels: AgentSettings["channels"]) => void;
};

/**
 * Rows follow the order of INBOX_CHANNELS, so a channel has to be listed there as well as in
 * CHANNELS to appear.
 */
export const ChannelModes = ({ channels, onChange }: ChannelModesProps) => (
  <section className="grid grid-cols-1 gap-2">
    <h3 className="font-body text-console-heading text-sm">Who answers each channel</h3>
    <p className="text-console-muted text-xs">
      "AI drafts": the AI writes a suggested reply and waits for you. "Off": no suggestions for that
      channel.
    </p>
    <ul className="divide-y divide-line">
      {INBOX_CHANNELS.map((channel) => {
        const { hint, modes } = CHANNELS[channel];
        return (
          <li key={channel} className="flex flex-wrap items-center justify-between gap-2 py-2">
            <span className="grid justify-items-start gap-0.5">
              <ChannelChip channel={channel} />
              <span className="text-console-muted text-xs">{hint}</span>
            </span>
            <RadioGroup
              aria-label={`${CHANNEL_META[channel].label}: who answers`}
              value={channels[channel]}
              options={modes.map((mode) => [mode, AGENT_MODE_LABELS[mode]] as const)}
              onChange={(mode) => onChange({ ...channels, [channel]: mode })}
            />
          </li>
        );
      })}
    </ul>
  </section>
);

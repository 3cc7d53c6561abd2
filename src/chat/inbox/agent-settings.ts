import { type Field, flag, oneOf, type ReadBy, record, text } from "../../lib/record-table";
import { asRecord, asText } from "../../lib/records";
import type { AgentMode, InboxChannel } from "./channels";

export const AGENT_SETTINGS = "agentSettings/main";

export const LONGEST_STYLE_NOTES = 1_500;

const MODES: readonly AgentMode[] = ["n8n", "off", "draft", "auto"];

type ModeRule = {
  /** Before anybody has chosen one. */
  unset: AgentMode;
  /** What the modes stand for that a channel doesn't have. */
  n8n: AgentMode;
  auto: AgentMode;
};

/** On Meta's channels somebody always sends by hand. */
const MODE_RULES: Record<InboxChannel, ModeRule> = {
  messenger: { unset: "n8n", n8n: "draft", auto: "draft" },
  instagram: { unset: "n8n", n8n: "draft", auto: "draft" },
  whatsapp: { unset: "off", n8n: "off", auto: "draft" },
  web: { unset: "off", n8n: "off", auto: "auto" },
};

const modeOf =
  (channel: InboxChannel): Field<AgentMode> =>
  (stored) => {
    const rule = MODE_RULES[channel];
    const mode = MODES.find((one) => one === stored);
    if (!mode) return rule.unset;
    return mode === "n8n" || mode === "auto" ? rule[mode] : mode;
  };

/** On unless somebody has switched it off. */
const onByDefault: Field<boolean> = (stored) => stored !== false;

/** How the assistant behaves, `agentSettings/main`. Whatever is stored, every field comes out. */
export const normalizeAgentSettings = record({
  channels: record({
    messenger: modeOf("messenger"),
    instagram: modeOf("instagram"),
    whatsapp: modeOf("whatsapp"),
    web: modeOf("web"),
  }),
  /** Nothing is sent by itself on any channel. */
  paused: flag,
  pacing: oneOf("none", "natural"),
  catalogPricesAuto: flag,
  /** Follow-ups wait from 22:00 to 09:00 in Bangladesh. */
  quietHours: onByDefault,
  orderUpdates: onByDefault,
  payReminders: onByDefault,
  reviewRequests: onByDefault,
  quoteFollowups: onByDefault,
  /** Whoever asks where an order is hears it at once. */
  orderStatusReplies: onByDefault,
  /** Payment screenshots are read and noted on the customer's unpaid order. */
  paymentScreenshots: onByDefault,
  /** Links to shops in Japan get a short price. */
  priceHelp: onByDefault,
  priceQuotesApproval: flag,
  holdingMessages: onByDefault,
  /** How the assistant writes. */
  styleNotes: text(),
  /** Empty: the assistant tells of no office. */
  officeAddress: text(),
  /** What WhatsApp takes after the 24 hours; it has one variable, the text. */
  waTemplate: record({
    name: text(),
    lang: (stored: unknown) => asText(stored) || "bn",
  }),
  /** The price of a request goes to the customer's chat by itself; otherwise as a ready reply. */
  proxyLinksAuto: flag,
});

export type AgentSettings = ReadBy<typeof normalizeAgentSettings>;

export const AGENT_SETTINGS_DEFAULTS: AgentSettings = normalizeAgentSettings(asRecord(null));

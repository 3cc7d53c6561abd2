import { type FieldReader, flag, oneOf, type ReadBy, record, text } from "../../lib/record-table";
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

const mode =
  (rule: ModeRule): FieldReader<AgentMode> =>
  (stored) => {
    const known = MODES.find((one) => one === stored);
    if (!known) return rule.unset;
    return known === "n8n" || known === "auto" ? rule[known] : known;
  };

/** On Meta's channels somebody always sends by hand. */
const CHANNELS: Record<InboxChannel, FieldReader<AgentMode>> = {
  messenger: mode({ unset: "n8n", n8n: "draft", auto: "draft" }),
  instagram: mode({ unset: "n8n", n8n: "draft", auto: "draft" }),
  whatsapp: mode({ unset: "off", n8n: "off", auto: "draft" }),
  web: mode({ unset: "off", n8n: "off", auto: "auto" }),
};

/** On unless somebody has switched it off. */
const onByDefault: FieldReader<boolean> = (stored) => stored !== false;

/** How the assistant behaves, `agentSettings/main`. Whatever is stored, every field comes out. */
export const normalizeAgentSettings = record({
  channels: record(CHANNELS),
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

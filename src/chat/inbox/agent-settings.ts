import { type FieldReader, flag, oneOf, type ReadBy, record, text } from "../../lib/record-table";
import { asRecord, asText } from "../../lib/records";
import type { AgentMode, InboxChannel } from "./channels";

export const AGENT_SETTINGS = "agentSettings/main";

export const LONGEST_STYLE_NOTES = 1_500;

const MODES: readonly AgentMode[] = ["n8n", "off", "draft", "auto"];

type ModeRule = {
  /** The mode before anybody has chosen one. */
  unset: AgentMode;
  /** The mode to use instead of one that the channel doesn't support. */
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

/** On Meta's channels, a person must approve every message. */
const CHANNELS: Record<InboxChannel, FieldReader<AgentMode>> = {
  messenger: mode({ unset: "n8n", n8n: "draft", auto: "draft" }),
  instagram: mode({ unset: "n8n", n8n: "draft", auto: "draft" }),
  whatsapp: mode({ unset: "off", n8n: "off", auto: "draft" }),
  web: mode({ unset: "off", n8n: "off", auto: "auto" }),
};

/** True unless it was switched off. */
const onByDefault: FieldReader<boolean> = (stored) => stored !== false;

/** The assistant's settings, `agentSettings/main`. Missing fields get their default. */
export const normalizeAgentSettings = record({
  channels: record(CHANNELS),
  /** Stops all automatic messages on every channel. */
  paused: flag,
  pacing: oneOf("none", "natural"),
  catalogPricesAuto: flag,
  /** Delays follow-ups between 22:00 and 09:00, Bangladesh time. */
  quietHours: onByDefault,
  orderUpdates: onByDefault,
  payReminders: onByDefault,
  reviewRequests: onByDefault,
  quoteFollowups: onByDefault,
  /** Answers questions about an order's status automatically. */
  orderStatusReplies: onByDefault,
  /** Reads payment screenshots and adds them to the customer's unpaid order. */
  paymentScreenshots: onByDefault,
  /** Answers links to Japanese shops with a short price. */
  priceHelp: onByDefault,
  priceQuotesApproval: flag,
  holdingMessages: onByDefault,
  /** Instructions for the assistant's writing style. */
  styleNotes: text(),
  /** When empty, the assistant doesn't mention an office. */
  officeAddress: text(),
  /**
   * The template for WhatsApp messages after the 24-hour window. Its only variable is the text.
   */
  waTemplate: record({
    name: text(),
    lang: (stored: unknown) => asText(stored) || "bn",
  }),
  /**
   * Sends the price of a request to the customer's chat automatically. When off, the reply waits
   * for approval.
   */
  proxyLinksAuto: flag,
});

export type AgentSettings = ReadBy<typeof normalizeAgentSettings>;

export const AGENT_SETTINGS_DEFAULTS: AgentSettings = normalizeAgentSettings(asRecord(null));

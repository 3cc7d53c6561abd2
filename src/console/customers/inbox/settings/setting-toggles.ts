/*
 * Holds the texts of the on/off settings as plain data, in two lists: general switches and
 * messages that go out by themselves. Each row ties a label and a hint to one field of the agent's
 * settings, and the compiler checks that this field exists and is a boolean. Nothing here reads or
 * changes a setting, so the hints describe behaviour that is decided elsewhere and have to be kept
 * in step with it by hand.
 */
import type { AgentSettings } from "../../../../chat/inbox/agent-settings";

/** Names of the settings that are true or false. */
type ToggleField = {
  /**
   * Maps each field to its own name if its type is boolean, and to `never` if not. Reading the
   * mapped type by all its keys then gives a union of the values, in which `never` disappears. So
   * a boolean `paused` stays as "paused", while a text field drops out.
   */
  [Field in keyof AgentSettings]: AgentSettings[Field] extends boolean ? Field : never;
}[keyof AgentSettings];

/**
 * A misspelt name, or a setting that isn't a boolean, fails the type check here instead of giving
 * a switch without effect.
 */
type Toggle = { field: ToggleField; label: string; hint: string };

/**
 * The order of the rows is the order of the array, which is read-only for its users.
 */
export const GENERAL_TOGGLES: readonly Toggle[] = [
  {
    field: "paused",
    label: "Pause the AI everywhere",
    hint: "Emergency stop — nothing is sent automatically.",
  },
  {
    field: "quietHours",
    label: "Quiet hours for follow-ups (22:00–09:00 Bangladesh)",
    hint: "Follow-ups wait until morning. Replies to customers who write at night are not delayed.",
  },
  {
    field: "orderUpdates",
    label: "Order updates to customers",
    hint: '"Payment confirmed", "shipped ✈️", "delivered" on the chat they use.',
  },
];

/** Messages that customers receive automatically. */
export const AUTOMATIC_MESSAGES: readonly Toggle[] = [
  {
    field: "payReminders",
    label: "Payment reminder",
    hint: "Unpaid after 12 hours, then once more after 36 hours. After the second one the chat is flagged for you. Not for cash on delivery or when a TrxID was sent.",
  },
  {
    field: "orderStatusReplies",
    label: '"Where is my order?" answered at once',
    hint: "Their real order status and tracking link, in their language. Only on channels set to AI drafts or AI replies, and not while a person is on the chat.",
  },
  {
    field: "reviewRequests",
    label: "Thank-you and review, 2 days after delivery",
    hint: "Links to the order page to leave a review. Chat orders without an account are asked to reply instead. Never to customers who said STOP.",
  },
  {
    field: "paymentScreenshots",
    label: "Read payment screenshots",
    hint: "bKash / Nagad / Rocket screenshots in a chat: the TrxID and amount go on the customer's unpaid order and they're told it's being checked. It's confirmed by itself only when the payment SMS matches; otherwise the chat is flagged for you. The picture is kept privately.",
  },
  {
    field: "priceHelp",
    label: "Price quotations for Japan links",
    hint: "Every Japan link a customer sends (Amazon, Mercari, Rakuten, Yahoo! Shopping, ZOZO, Uniqlo …), or a price question about one sent earlier, gets a short quotation with its order link within seconds. It waits for you only if someone on the team wrote in that chat in the last 15 minutes, or the price came from a photo. Links that can't be read: the customer is asked for a screenshot and you get an alert.",
  },
  {
    field: "proxyLinksAuto",
    label: "Zem Proxy price link — send by itself",
    hint: "When a Zem Proxy request is priced, its item goes into the Zemora shop and the customer's chat gets the link with the all-in price (written from the request, never by the AI). Off: it waits here as a ready reply for one tap. The email always goes at once.",
  },
  {
    field: "quoteFollowups",
    label: "Quote follow-up after 1 day",
    hint: "One message when a quotation with a phone number has no order after a day, with the quote link and amount.",
  },
];

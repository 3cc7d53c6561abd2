import { anyNumber, type ReadBy, record, text, textOrNull, texts } from "../../lib/record-table";

/**
 * This collection also has the customers' own delivery profiles, under their user ids. Customers
 * can read those, so the assistant's memory must never use a plain user id as its key.
 */
export const CUSTOMER_PROFILES = "customerProfiles";

/** The assistant's memory of a customer, `customerProfiles/{customerKey}`. */
export const toCustomerMemory = record({
  name: text(),
  phoneKey: textOrNull,
  /** Names, cities, wishes, promises and the team's notes for the assistant. */
  facts: texts,
  /** Products that the customer would like. */
  interests: texts,
  summary: text(),
  city: text(),
  /** The ids of the customer's conversations. */
  threads: texts,
  firstContactAt: anyNumber,
  lastIntent: text(),
});

export type CustomerMemory = ReadBy<typeof toCustomerMemory>;

export const NO_MEMORY: CustomerMemory = toCustomerMemory({});

/** Conversations with the same phone number share one memory. */
export const memoryKeyOf = ({ id, phoneKey }: { id: string; phoneKey: string | null }): string =>
  phoneKey ? `phone-${phoneKey}` : `thread-${id}`;

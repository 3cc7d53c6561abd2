import { anyNumber, type ReadBy, record, text, textOrNull, texts } from "../../lib/record-table";

/**
 * Customers' own delivery profiles lie here as well, under their user ids, where they read them. What
 * the assistant remembers therefore never has a bare user id for its key.
 */
export const CUSTOMER_PROFILES = "customerProfiles";

/** What the assistant remembers of a customer, `customerProfiles/{customerKey}`. */
export const toCustomerMemory = record({
  name: text(),
  phoneKey: textOrNull,
  /** Names, cities, wishes and promises, and what the team has noted for the assistant. */
  facts: texts,
  /** What the customer would like to have. */
  interests: texts,
  summary: text(),
  city: text(),
  /** The customer's conversations. */
  threads: texts,
  firstContactAt: anyNumber,
  lastIntent: text(),
});

export type CustomerMemory = ReadBy<typeof toCustomerMemory>;

export const NO_MEMORY: CustomerMemory = toCustomerMemory({});

/** All conversations of one phone share what the assistant remembers. */
export const memoryKeyOf = ({ id, phoneKey }: { id: string; phoneKey: string | null }): string =>
  phoneKey ? `phone-${phoneKey}` : `thread-${id}`;

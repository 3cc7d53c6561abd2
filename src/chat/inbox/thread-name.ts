import { CHANNEL_META } from "./channels";
import type { InboxThread } from "./inbox-thread";
import { displayPhoneFromKey } from "./order-draft-handoff";

/** What a conversation is called: by its customer, as far as anything is known of them. */
export function threadDisplayName(
  thread: Pick<InboxThread, "name" | "orderDraft" | "phoneKey" | "channel" | "externalId">,
): string {
  const known = thread.name || thread.orderDraft?.name || displayPhoneFromKey(thread.phoneKey);
  if (known) return known;
  const end = thread.externalId.replace(/[^\p{L}\p{N}]/gu, "").slice(-4);
  const customer = `${CHANNEL_META[thread.channel].label} customer`;
  return end ? `${customer} · ${end.toUpperCase()}` : customer;
}

/** The first letters of up to two names; empty for what has none. */
export const initialsOf = (name: string): string =>
  name
    .split(/[\s._-]+/)
    .filter((word) => /^\p{L}/u.test(word))
    .slice(0, 2)
    .map(([letter = ""]) => letter.toUpperCase())
    .join("");

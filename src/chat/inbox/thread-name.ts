import { initialsOf } from "../../lib/names";
import { CHANNEL_META } from "./channels";
import type { InboxThread } from "./inbox-thread";
import { displayPhoneFromKey } from "./order-draft-handoff";

/** Returns the name of a conversation: the customer's name, or the best other detail known. */
export function threadDisplayName(
  thread: Pick<InboxThread, "name" | "orderDraft" | "phoneKey" | "channel" | "externalId">,
): string {
  const known = thread.name || thread.orderDraft?.name || displayPhoneFromKey(thread.phoneKey);
  if (known) return known;
  const end = thread.externalId.replace(/[^\p{L}\p{N}]/gu, "").slice(-4);
  const customer = `${CHANNEL_META[thread.channel].label} customer`;
  return end ? `${customer} · ${end.toUpperCase()}` : customer;
}

/**
 * Returns the initials of a customer's name on their channel, which may also look like "mina_84".
 */
export const threadInitials = (name: string): string =>
  initialsOf(
    name
      .split(/[\s._-]+/)
      .filter((word) => /^\p{L}/u.test(word))
      .join(" "),
  );

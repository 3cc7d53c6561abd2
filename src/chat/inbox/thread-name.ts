import { initialsOf } from "../../lib/names";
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

/** The initials of a customer's name on their channel, where people write "mina_84" as well. */
export const threadInitials = (name: string): string =>
  initialsOf(
    name
      .split(/[\s._-]+/)
      .filter((word) => /^\p{L}/u.test(word))
      .join(" "),
  );

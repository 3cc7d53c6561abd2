import type { InboxThread } from "../../../../chat/inbox/inbox-thread";

/** Names a conversation's customer to everything that staff know of them; null for a stranger. */
export function threadCustomerKey({
  uid,
  phoneKey,
}: Pick<InboxThread, "uid" | "phoneKey">): string | null {
  if (uid) return uid;
  return phoneKey && `phone:${phoneKey}`;
}

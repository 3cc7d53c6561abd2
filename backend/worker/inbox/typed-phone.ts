import { inboxPhoneKey } from "../../../src/chat/inbox/inbox-thread";
import { latinDigits } from "../../../src/lib/numbers";
import type { ReceivedMessage } from "./received-message";
import { threadPath } from "./thread-store";

const MOBILE = /(?:\+?88)?[ -]?01[3-9]\d{2}[ -]?\d{3}[ -]?\d{3}(?!\d)/;

/** The mobile number in a text, or null. */
export function findPhone(text: string): string | null {
  const [typed] = MOBILE.exec(latinDigits(text)) ?? [];
  return typed ? inboxPhoneKey(typed) : null;
}

/**
 * Offers the team a phone number that the customer has typed. Only the team links it: anybody can
 * type another person's number, and would get news of that person's orders.
 */
export function suggestTypedPhone({ batch, thread, message }: ReceivedMessage): void {
  const suggestedPhone = thread.phoneKey ? null : findPhone(message.text);
  if (suggestedPhone) batch.update(threadPath(thread.id), { suggestedPhone });
}

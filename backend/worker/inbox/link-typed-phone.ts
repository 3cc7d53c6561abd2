import { type InboxThread, inboxPhoneKey } from "../../../src/chat/inbox/inbox-thread";
import { firstNameOf } from "../../../src/lib/names";
import { latinDigits } from "../../../src/lib/numbers";
import { asText } from "../../../src/lib/records";
import { comparable } from "../../../src/lib/words";
import { ORDERS } from "../../operations/order/stored-orders";
import type { Store } from "../../store";
import { linkPhone } from "./link-phone";
import type { ReceivedMessage } from "./received-message";
import { threadPath } from "./thread-store";

const MOBILE = /(?:\+?88)?[ -]?01[3-9]\d{2}[ -]?\d{3}[ -]?\d{3}(?!\d)/;

/** The mobile number in a text, or null. */
export function findPhone(text: string): string | null {
  const [typed] = MOBILE.exec(latinDigits(text)) ?? [];
  return typed ? inboxPhoneKey(typed) : null;
}

/** Customer names on orders with this phone number. */
const namesOf = ({ find }: Pick<Store, "find">, phoneKey: string): string[] =>
  find({ collection: ORDERS })
    .filter(({ data }) => inboxPhoneKey(asText(data.buyerPhone)) === phoneKey)
    .map(({ data }) => asText(data.buyerName));

const isSameName = (one: string, other: string): boolean =>
  comparable(firstNameOf(one)) === comparable(firstNameOf(other));

/**
 * Links the conversation to a phone number that the customer types. If the number belongs to
 * another name, it may be a friend's, so the team decides.
 */
export function linkTypedPhone({ store, batch, thread, message, by, now }: ReceivedMessage): void {
  const phoneKey: InboxThread["phoneKey"] = thread.phoneKey ? null : findPhone(message.text);
  if (!phoneKey) return;
  const names = namesOf(store, phoneKey);
  const isTheirs = names.length === 0 || names.some((name) => isSameName(name, thread.name));
  if (isTheirs) linkPhone(batch, thread, phoneKey, { by, now });
  else batch.update(threadPath(thread.id), { suggestedPhone: phoneKey });
}

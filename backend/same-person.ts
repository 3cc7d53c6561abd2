import { isSamePhone } from "../src/lib/phone";
import { asText } from "../src/lib/records";
import type { Store } from "./store";

/** True also for a second account with the same phone number. */
export function isSamePerson({ get }: Pick<Store, "get">, uid: string, other: string): boolean {
  const phoneOf = (id: string) => asText(id && get(`v4Users/${id}`)?.phone);
  return uid === other || isSamePhone(phoneOf(uid), phoneOf(other));
}

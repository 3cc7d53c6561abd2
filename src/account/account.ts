import { oneOf, record, text, time } from "../lib/record-table";
import { asRecord } from "../lib/records";

const words = text(2_000);

/** What the service keeps of everybody who signs in, `users/{uid}`. */
export const ACCOUNT = record({
  email: text(),
  fullName: words,
  phone: words,
  photoURL: words,
  status: oneOf("active", "suspended", "banned"),
  role: text(),
  /** The devices that get push messages, by their tokens. */
  fcmTokens: asRecord,
  lastTokenUpdate: time,
  createdAt: time,
});

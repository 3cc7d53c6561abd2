import { oneOf, record, text, time } from "../lib/record-table";
import { asRecord } from "../lib/records";

const words = text(2_000);

/** The basic record of every signed-in user, `users/{uid}`. */
export const ACCOUNT = record({
  email: text(),
  fullName: words,
  phone: words,
  photoURL: words,
  status: oneOf("active", "suspended", "banned"),
  role: text(),
  /** The devices that receive push messages, by token. */
  fcmTokens: asRecord,
  lastTokenUpdate: time,
  createdAt: time,
});

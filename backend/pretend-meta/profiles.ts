import { isSamePhone } from "../../src/lib/phone";
import { asText } from "../../src/lib/records";
import { PEOPLE } from "../sample/people";
import { SHOPPERS } from "../sample/sales";

/** Names of the sample people on WhatsApp. */
const BY_PHONE = [
  ...Object.values(PEOPLE),
  ...SHOPPERS.map(({ recipientName, phone }) => ({
    name: asText(recipientName),
    phone: asText(phone),
  })),
];

const STRANGERS = [
  "Tasnim Ferdous",
  "Omar Faruk",
  "Priyanka Saha",
  "Habibur Rahman",
  "Jannatul Ferdous",
  "Saif Uddin",
];

/** The sender's profile from Meta, or null for the few who hide their name. */
export function profileOf(externalId: string): { name: string } | null {
  const known = BY_PHONE.find(({ phone }) => isSamePhone(phone, externalId));
  if (known) return { name: known.name };
  const number = [...externalId].reduce((sum, letter) => sum + letter.charCodeAt(0), 0);
  const name = STRANGERS[number % (STRANGERS.length + 1)];
  return name ? { name } : null;
}

/*
 * Checks the contact details of a request and returns a text in two languages for each invalid
 * field, so a form can show them beside its inputs. Stored details are read leniently: entries
 * that aren't text are dropped, so fields may be missing.
 */
import { latinDigits } from "../lib/numbers";
import { digitsOf } from "../lib/phone";
import { asRecord } from "../lib/records";
import type { Sentence } from "../lib/sentence";

export type ContactValues = { name: string; phone: string; address: string; email?: string };

export type ContactField = keyof ContactValues;

export type ContactProblems = Partial<Record<ContactField, Sentence>>;

/** Reads stored contact details. */
export const readContact = (kept: unknown): Partial<ContactValues> =>
  Object.fromEntries(Object.entries(asRecord(kept)).filter(([, text]) => typeof text === "string"));

function isPhone(text: string): boolean {
  // 10 to 14 digits fit both 01711000001 (11) and +880 1711 000001 (13).
  const digits = digitsOf(text).length;
  // Bengali digits are converted first, since \d matches only 0 to 9. The pattern then rejects
  // numbers with words in them, such as "01711000001 (call me)".
  return digits >= 10 && digits <= 14 && /^[\d\s+()-]+$/.test(latinDigits(text.trim()));
}

const isEmail = (text: string): boolean =>
  text.length <= 200 && /^[^\s@]+@[^\s@]+\.[^\s@]{2,}$/.test(text);

/** The problem of each invalid field; empty when all are valid. */
export function checkContactFields(
  { name, phone, address, email = "" }: ContactValues,
  withEmail = false,
): ContactProblems {
  // Valid fields add no key at all, so callers can test for one with `in`.
  return {
    ...(name.trim().length < 2 && {
      name: { en: "Write your full name.", bn: "পুরো নাম লিখুন।" },
    }),
    ...(!isPhone(phone) && {
      phone: {
        en: "Write a phone number we can call or WhatsApp, e.g. 01XXXXXXXXX.",
        bn: "যে নম্বরে ফোন বা WhatsApp করা যায় লিখুন, যেমন 01XXXXXXXXX।",
      },
    }),
    ...(withEmail &&
      !isEmail(email.trim()) && {
        email: {
          en: "Write your email — we send the price link there too.",
          bn: "ইমেইল লিখুন — দামের লিংক সেখানেও পাঠানো হবে।",
        },
      }),
    ...(address.trim().length < 10 && {
      address: {
        en: "Write the full delivery address: house, road, area, city.",
        bn: "পুরো ডেলিভারি ঠিকানা লিখুন: বাসা, রোড, এলাকা, শহর।",
      },
    }),
  };
}

import { latinDigits } from "../lib/numbers";
import { digitsOf } from "../lib/phone";
import { type ReadBy, record, text } from "../lib/record-table";
import { type Bilingual, untranslated } from "../lib/sentence";
import { cutText } from "../lib/words";
import { WITHDRAW_METHODS } from "../order/payment-methods";

/** The stored account that withdrawals are sent to. */
export const PAYOUT_ACCOUNT = record({
  /** Digits only. */
  number: text(),
  name: text(),
  /** This field and the following ones are only for banks. */
  bankName: text(),
  branch: text(),
  routing: text(),
});

export type TypedPayoutAccount = ReadBy<typeof PAYOUT_ACCOUNT>;

export type PayoutAccount = Pick<TypedPayoutAccount, "number" | "name"> &
  Partial<TypedPayoutAccount>;

export const isPayoutProblem = (checked: PayoutAccount | Bilingual): checked is Bilingual =>
  "en" in checked;

export const withdrawMethodLabel = (key: string): Bilingual =>
  WITHDRAW_METHODS.find((method) => method.key === key)?.label ?? untranslated(key);

/** A short form that the owner recognizes, without revealing the number. */
export const maskAccount = ({ number }: Pick<PayoutAccount, "number">): string =>
  `••••${number.slice(-4)}`;

const LONGEST_TEXT = 80;

/** Reduces a text to one line. */
const tidy = (typed: string): string => cutText(typed.replace(/\s+/g, " ").trim(), LONGEST_TEXT);

const PHONE_ACCOUNT = /^01[3-9]\d{8}$/;
/** Rocket accounts are a phone number with an additional digit. */
const ROCKET_ACCOUNT = /^01[3-9]\d{8,9}$/;

function bankAccount(typed: TypedPayoutAccount, name: string): PayoutAccount | Bilingual {
  const number = latinDigits(typed.number).replace(/[\s-]/g, "");
  const [bankName, branch] = [tidy(typed.bankName), tidy(typed.branch)];
  const routing = digitsOf(typed.routing).slice(0, 9);
  if (!/^\d{8,20}$/.test(number)) {
    return {
      en: "Type the bank account number (8–20 digits).",
      bn: "ব্যাংক অ্যাকাউন্ট নম্বর লিখুন (৮–২০ সংখ্যা)।",
    };
  }
  if (bankName.length < 2) return { en: "Type the bank name.", bn: "ব্যাংকের নাম লিখুন।" };
  if (branch.length < 2) return { en: "Type the branch.", bn: "শাখার নাম লিখুন।" };
  return { number, name, bankName, branch, ...(routing && { routing }) };
}

/** The account to store, or the problem with the input. */
export function validatePayoutAccount(
  method: string,
  typed: TypedPayoutAccount,
): PayoutAccount | Bilingual {
  const name = tidy(typed.name);
  if (name.length < 3) {
    return { en: "Type the name on the account.", bn: "অ্যাকাউন্টের নাম লিখুন।" };
  }
  if (method === "bank") return bankAccount(typed, name);
  const number = digitsOf(typed.number).replace(/^880/, "0");
  const isRocket = method === "rocket";
  if ((isRocket ? ROCKET_ACCOUNT : PHONE_ACCOUNT).test(number)) return { number, name };
  const label = withdrawMethodLabel(method);
  return {
    en: `Type the ${label.en} number (01XXXXXXXXX${isRocket ? ", 11 or 12 digits" : ""}).`,
    bn: `${label.bn} নম্বর লিখুন (01XXXXXXXXX${isRocket ? ", ১১ বা ১২ সংখ্যা" : ""})।`,
  };
}

/*
 * Turns a typed or stored record into a payout account in Japan, and prints such an account as one
 * line. readJapanBank cleans the holder's name, hands the remaining fields to the reader for the
 * account's kind, and returns an account only when every check passes. The form's save and the
 * read of the stored document both go through it, so a stricter rule here also makes stored
 * accounts that break it read as null.
 */
import { digitsOf } from "../lib/phone";
import { asRecord, asText } from "../lib/records";
import type { Bilingual } from "../lib/sentence";

/** The types of Japanese bank accounts. */
export const JP_ACCOUNT_TYPES = {
  futsu: { en: "普通 (Ordinary)", bn: "普通 (সাধারণ)" },
  toza: { en: "当座 (Current)", bn: "当座 (চলতি)" },
  chochiku: { en: "貯蓄 (Savings)", bn: "貯蓄 (সঞ্চয়ী)" },
};

/**
 * The payout account of a seller in Japan, `v4SellerBankJp/{uid}`, at a bank or the Japan Post
 * Bank. Fields of the other type are empty.
 */
export type SellerBankJp = {
  kind: "bank" | "yucho";
  bankName: string;
  /** Four digits, or empty. */
  bankCode: string;
  branchName: string;
  branchCode: string;
  accountType: keyof typeof JP_ACCOUNT_TYPES;
  accountNumber: string;
  yuchoKigo: string;
  yuchoBango: string;
  /** In katakana, as in the passbook. */
  holderKana: string;
};

/** The initial values of the form. */
export const EMPTY_JP_BANK_ACCOUNT: SellerBankJp = {
  kind: "bank",
  bankName: "",
  bankCode: "",
  branchName: "",
  branchCode: "",
  accountType: "futsu",
  accountNumber: "",
  yuchoKigo: "",
  yuchoBango: "",
  holderKana: "",
};

/**
 * Tested after NFKC, so half-width katakana has already become full-width. The long vowel mark ー
 * lies in the first range. Kanji, hiragana and Latin letters fail, and so does a name of a single
 * character.
 */
const KATAKANA = /^[\u30A0-\u30FF\uFF65-\uFF9F\u3000 ()（）.,-]{2,}$/;

/** Also converts full-width digits to their normal form. */
const digits = (typed: unknown): string => digitsOf(asText(typed).normalize("NFKC"));

/** Also converts half-width katakana to its normal form. */
const words = (typed: unknown): string =>
  asText(typed).normalize("NFKC").replace(/\s+/g, " ").trim().slice(0, 60);

/** Validates a typed or stored account. `value` is null when there are errors. */
export function readJapanBank(typed: unknown): { value: SellerBankJp | null; errors: Bilingual[] } {
  const fields = asRecord(typed);
  const holderKana = words(fields.holderKana);
  // Any kind other than "yucho", even a missing one, is read as a bank account.
  const { account, checks } = fields.kind === "yucho" ? readYucho(fields) : readBank(fields);
  const all: [isRight: boolean, error: Bilingual][] = [
    [
      KATAKANA.test(holderKana),
      {
        en: "Write the account holder in katakana, as on the passbook (e.g. ヤマダ タロウ).",
        bn: "অ্যাকাউন্টধারীর নাম পাসবইয়ের মতো কাতাকানায় লিখুন (যেমন ヤマダ タロウ)।",
      },
    ],
    ...checks,
  ];
  // The order of the checks is the order of the errors, with the holder's name first.
  // saveV4SellerBankJp shows the seller only the first one.
  const errors = all.filter(([isRight]) => !isRight).map(([, error]) => error);
  return { value: errors.length === 0 ? { ...account, holderKana } : null, errors };
}

/**
 * What a reader found, cleaned but not yet judged: `account` may hold wrong values until each
 * check is true. The holder's name is left out because readJapanBank reads it for both kinds.
 */
type Read = {
  account: Omit<SellerBankJp, "holderKana">;
  checks: [isRight: boolean, error: Bilingual][];
};

/**
 * Fills the bank fields with empty strings whatever was typed there, so switching the kind leaves
 * no remains of the other account. The account type is fixed because the type demands one;
 * formatJapanBankAccount doesn't print it for this kind.
 */
function readYucho(fields: Record<string, unknown>): Read {
  const [yuchoKigo, yuchoBango] = [digits(fields.yuchoKigo), digits(fields.yuchoBango)];
  return {
    account: {
      kind: "yucho",
      accountType: "futsu",
      yuchoKigo,
      yuchoBango,
      bankName: "",
      bankCode: "",
      branchName: "",
      branchCode: "",
      accountNumber: "",
    },
    checks: [
      [
        /^1\d{4}$/.test(yuchoKigo),
        { en: "記号 is 5 digits starting with 1.", bn: "記号 5 সংখ্যার, 1 দিয়ে শুরু।" },
      ],
      [/^\d{1,8}$/.test(yuchoBango), { en: "番号 is up to 8 digits.", bn: "番号 সর্বোচ্চ 8 সংখ্যার।" }],
    ],
  };
}

function readBank(fields: Record<string, unknown>): Read {
  const bankName = words(fields.bankName);
  const branchName = words(fields.branchName);
  const bankCode = digits(fields.bankCode);
  const branchCode = digits(fields.branchCode);
  const accountNumber = digits(fields.accountNumber);
  // The cast only satisfies the compiler; the next line does the checking. Object.hasOwn ignores
  // inherited names, so "toString" is no account type. Unknown types become "futsu" without an
  // error.
  const type = asText(fields.accountType) as SellerBankJp["accountType"];
  const accountType = Object.hasOwn(JP_ACCOUNT_TYPES, type) ? type : "futsu";
  return {
    account: {
      kind: "bank",
      bankName,
      bankCode,
      branchName,
      branchCode,
      accountType,
      accountNumber,
      yuchoKigo: "",
      yuchoBango: "",
    },
    checks: [
      [bankName.length >= 2, { en: "Write the bank name.", bn: "ব্যাংকের নাম লিখুন।" }],
      [
        /^(\d{4})?$/.test(bankCode),
        {
          en: "The bank code is 4 digits (or leave it empty).",
          bn: "ব্যাংক কোড 4 সংখ্যার (বা খালি রাখুন)।",
        },
      ],
      [branchName !== "", { en: "Write the branch name.", bn: "শাখার নাম লিখুন।" }],
      [branchCode.length === 3, { en: "The branch number is 3 digits.", bn: "শাখার নম্বর 3 সংখ্যার।" }],
      [
        accountNumber.length === 7,
        { en: "The account number is 7 digits.", bn: "অ্যাকাউন্ট নম্বর 7 সংখ্যার।" },
      ],
    ],
  };
}

/**
 * Leaves the last three digits: "1234567" becomes "•••• 567". A number of three digits or fewer is
 * hidden entirely, since its ending would be the whole number; a 番号 can be that short.
 */
const maskAccountNumber = (number: string): string =>
  number.length > 3 ? `•••• ${number.slice(-3)}` : "••••";

/** The account in one line. The number is masked unless `isShown` is true. */
export function formatJapanBankAccount(account: SellerBankJp, isShown = false): string {
  const { bankName, bankCode, branchName, branchCode, accountType, holderKana } = account;
  const mask = (number: string) => (isShown ? number : maskAccountNumber(number));
  if (account.kind === "yucho") {
    return `ゆうちょ銀行 記号 ${account.yuchoKigo} 番号 ${mask(account.yuchoBango)} · ${holderKana}`;
  }
  // Keeps the Japanese word before the first space, so "普通 (Ordinary)" gives "普通". The labels must
  // keep that space.
  const [type] = JP_ACCOUNT_TYPES[accountType].en.split(" ");
  const bank = bankCode ? `${bankName} (${bankCode})` : bankName;
  return `${bank} ${branchName} (${branchCode}) · ${type} ${mask(account.accountNumber)} · ${holderKana}`;
}

import { latinDigits } from "../lib/numbers";
import { type FieldReader, text } from "../lib/record-table";
import { type Bilingual, joinSentences } from "../lib/sentence";
import { PRODUCT_DOMAIN } from "../platform/settings";

/** Replaces a removed contact detail. */
const MASK = "•••";

/** With ordinary digits and signs, and without invisible ones between them. */
const plainDigits = (text: string): string =>
  latinDigits(text.normalize("NFKC")).replace(/([^\p{L}\p{M}])\p{Cf}+/gu, "$1");

const EMAIL =
  /[A-Z0-9._%+-]+\s*(?:[@＠]|\(at\)|\[at\])\s*[A-Z0-9.-]+\s*(?:\.|\(dot\)|\[dot\])\s*[A-Z]{2,}/gi;

const LINK =
  /\b(?=\w)(?:(?:https?:\/\/|www\.)\S*|[A-Z0-9-]+(?:\.[A-Z0-9-]+)*\.(?:com|net|org|me|ly|io|co|bd|jp|info|biz|app|link|shop|store|xyz|page)(?:\/\S*)?)/gi;

const MESSENGER =
  /\b(?:whats\s*app|wa|imo|viber|telegram|tg|signal|line\s*id|wechat|messenger|fb|facebook|insta|instagram)\s*[:：@]\s*@?[\w.-]{3,}/gi;

const AT_NAME = /(^|\s)@[\w.]{4,}/g;

const GAP = String.raw`[\s\-‐-―−.·•*()_/]{0,5}`;

/** A Bangladeshi mobile number, even with its digits far apart: "0 1 7 1 1 - 9 9 9 - 0 0 1". */
const MOBILE = `0${GAP}1${GAP}[3-9](?:${GAP}\\d){8}`;

/** At least eight digits, with any grouping. */
const PHONE = new RegExp(String.raw`(?:\+\s*)?\d(?:[\s\-.()]{0,2}\d){7,}|${MOBILE}`, "g");

function isOwnLink(link: string): boolean {
  const host = link
    .toLowerCase()
    .replace(/^https?:\/\//, "")
    .replace(/[/?#].*$/s, "");
  return host === PRODUCT_DOMAIN || host.endsWith(`.${PRODUCT_DOMAIN}`);
}

/**
 * Removes phone numbers, e-mail addresses and links from public questions, and from messages
 * between buyers and sellers, because only purchases on this site are protected.
 */
export function maskContactDetails(typed: string): { text: string; masked: boolean } {
  let masked = false;
  const hide = () => {
    masked = true;
    return MASK;
  };
  const changed = plainDigits(typed)
    .replace(EMAIL, hide)
    .replace(LINK, (link) => (isOwnLink(link) ? link : hide()))
    .replace(MESSENGER, hide)
    .replace(AT_NAME, (_name, before: string) => before + hide())
    .replace(PHONE, hide);
  return { text: masked ? changed : typed, masked };
}

/** Reads a text that everybody can read. The access rules refuse one that isn't masked. */
export const publicText =
  (longest: number): FieldReader<string> =>
  (stored) =>
    maskContactDetails(text(longest)(stored)).text;

const FINDINGS: [pattern: RegExp, advice: Bilingual][] = [
  [
    // Barcodes from Japan contain the digits of a mobile number, but don't begin with them.
    new RegExp(`(?:^|\\D)(?:8${GAP}8${GAP})?${MOBILE}`),
    {
      en: "Take the phone number out of the text.",
      bn: "লেখা থেকে ফোন নম্বর বাদ দিন।",
    },
  ],
  [
    new RegExp(
      `(?:bkash|nagad|rocket|upay|bank|account|a/c|বিকাশ|নগদ|রকেট|ব্যাংক|অ্যাকাউন্ট|একাউন্ট)[^\\d\\n]{0,30}\\d(?:${GAP}\\d){8,}`,
      "i",
    ),
    {
      en: "Take the account number out of the text.",
      bn: "লেখা থেকে অ্যাকাউন্ট নম্বর বাদ দিন।",
    },
  ],
  [
    /[\w+-]@[\w-]+\.\w/,
    { en: "Take the email address out of the text.", bn: "লেখা থেকে ইমেইল বাদ দিন।" },
  ],
  [
    /https?:\/\/|\bwww\.|\bwa\.me\b|\bfb\.com\b/i,
    { en: "Take the link out of the text.", bn: "লেখা থেকে লিংক বাদ দিন।" },
  ],
];

/** Begins at a fixed text, so that an endless word can't keep it busy. */
const OWN_LINK = new RegExp(
  String.raw`(?:https?://|\bwww\.)(?:[\w-]{1,63}\.){0,4}${PRODUCT_DOMAIN.replaceAll(".", "\\.")}(?!\.?[\w-])(?:/\S*)?`,
  "gi",
);

/**
 * Contact details in a text that a seller wants to publish. They lead buyers to payments past this
 * site.
 */
export function contactFindings(typed: string): Bilingual[] {
  const text = plainDigits(typed).replace(OWN_LINK, "");
  return FINDINGS.flatMap(([pattern, advice]) => (pattern.test(text) ? advice : []));
}

const WHY: Bilingual = {
  en: "Buyers write to you and pay on Zemora, where they are protected.",
  bn: "ক্রেতারা Zemora-তেই মেসেজ ও পেমেন্ট করেন, তাই তাঁরা সুরক্ষিত থাকেন।",
};

/** The first of these findings, for a form; null when the text can be published. */
export function contactProblem(typed: string): Bilingual | null {
  const [finding] = contactFindings(typed);
  return finding ? joinSentences(finding, WHY) : null;
}

import { latinDigits } from "../lib/numbers";
import { type FieldReader, text } from "../lib/record-table";
import { PRODUCT_DOMAIN } from "../platform/settings";

/** Replaces a removed contact detail. */
const MASK = "•••";

const plainDigits = (text: string): string =>
  latinDigits(text).replace(/[０-９]/g, (digit) => String(digit.charCodeAt(0) - 0xff10));

const EMAIL =
  /[A-Z0-9._%+-]+\s*(?:[@＠]|\(at\)|\[at\])\s*[A-Z0-9.-]+\s*(?:\.|\(dot\)|\[dot\])\s*[A-Z]{2,}/gi;

const LINK =
  /\b(?=\w)(?:(?:https?:\/\/|www\.)\S*|[A-Z0-9-]+(?:\.[A-Z0-9-]+)*\.(?:com|net|org|me|ly|io|co|bd|jp|info|biz|app|link|shop|store|xyz|page)(?:\/\S*)?)/gi;

const MESSENGER =
  /\b(?:whats\s*app|wa|imo|viber|telegram|tg|signal|line\s*id|wechat|messenger|fb|facebook|insta|instagram)\s*[:：@]\s*@?[\w.-]{3,}/gi;

const AT_NAME = /(^|\s)@[\w.]{4,}/g;

/** At least eight digits, with any grouping. */
const PHONE = /(?:\+\s*)?\d(?:[\s\-.()]{0,2}\d){7,}/g;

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

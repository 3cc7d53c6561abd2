import { webAddress } from "../../../../src/lib/links";
import { digitsOf } from "../../../../src/lib/phone";
import { asText } from "../../../../src/lib/records";
import { comparable, matchesAllWords } from "../../../../src/lib/words";
import { customerPhoneKey } from "./people";

/** Matches the search text against a record's fields. */
export type Search = {
  /** The texts contain every word. */
  inWords: (...texts: unknown[]) => boolean;
  /** The phone number contains these digits, with or without the country code. */
  inPhone: (phone: unknown) => boolean;
  /** One of these order, payment or quotation numbers starts with the text. */
  inNumber: (...numbers: unknown[]) => boolean;
  /** The text is a link to this page, or contains this id. */
  isLinkTo: (url: unknown, id?: unknown) => boolean;
};

/** Shorter texts match too many phone numbers and other numbers. */
const LEAST_LETTERS = 4;

const pageOf = (url: unknown): string | null => {
  const address = webAddress(url);
  return address && `${address.host}${address.pathname}`;
};

export function readSearch(typed: string): Search {
  const words = comparable(typed);
  const number = typed.replace(/^#|\s/g, "").toUpperCase();
  const digits = /^\+?[\d০-৯\s().-]+$/.test(words) ? digitsOf(words) : "";
  const page = pageOf(typed);
  return {
    inWords: (...texts) => !page && matchesAllWords(comparable(texts.map(asText).join(" ")), words),
    inPhone: (phone) => digits.length >= LEAST_LETTERS && customerPhoneKey(phone).includes(digits),
    inNumber: (...numbers) =>
      number.length >= LEAST_LETTERS &&
      numbers.some((one) => asText(one).toUpperCase().startsWith(number)),
    isLinkTo: (url, id) =>
      page !== null && (pageOf(url) === page || (asText(id) !== "" && page.includes(asText(id)))),
  };
}

import { webAddress } from "../../../../src/lib/links";
import { digitsOf } from "../../../../src/lib/phone";
import { asText } from "../../../../src/lib/records";
import { comparable, matchesAllWords } from "../../../../src/lib/words";
import { customerPhoneKey } from "./people";

/** How what staff have typed is looked for in a record. */
export type Search = {
  /** Its texts hold every word. */
  inWords: (...texts: unknown[]) => boolean;
  /** The phone number holds these digits, with or without the country code. */
  inPhone: (phone: unknown) => boolean;
  /** One of these numbers of an order, a payment or a quotation begins like it. */
  inNumber: (...numbers: unknown[]) => boolean;
  /** It is the address of this page, or has this name of a thing in it. */
  isLinkTo: (url: unknown, id?: unknown) => boolean;
};

/** Less is in half of all phone numbers, and begins many others. */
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

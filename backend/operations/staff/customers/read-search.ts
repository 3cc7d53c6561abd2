import { webAddress } from "../../../../src/lib/links";
import { digitsOf } from "../../../../src/lib/phone";
import { asText } from "../../../../src/lib/records";
import { comparable, matchesAllWords } from "../../../../src/lib/words";
import type { KeyIndex } from "../../../platform/indexed-collection";
import type { Plain } from "../../../platform/values";
import { customerPhoneKey } from "./people";

/** What a search finds a record by. */
type Searchable = {
  words: readonly unknown[];
  phone?: unknown;
  /** Order, payment and quotation numbers. */
  numbers?: readonly unknown[];
  /** Its page in a shop in Japan. */
  url?: unknown;
  /** An id that links to it contain. */
  linkedId?: unknown;
};

const pageOf = (url: unknown): string | null => {
  const address = webAddress(url);
  return address && `${address.host}${address.pathname}`;
};

const KINDS = ["words", "phone", "number", "page", "linkedId"] as const;
type Kind = (typeof KINDS)[number];

/** The index keeps the comparable texts of every record, so that a search needn't read them all. */
export const searchIndex = (
  collection: string,
  read: (data: Plain, id: string) => Searchable,
): KeyIndex => ({
  collection,
  keysOf(data, id) {
    const { words, phone, numbers = [], url, linkedId } = read(data, id);
    const keys: [Kind, string | null][] = [
      ["words", comparable(words.map(asText).join(" "))],
      ["phone", customerPhoneKey(phone)],
      ...numbers.map((one): [Kind, string] => ["number", asText(one).toUpperCase()]),
      ["page", pageOf(url)],
      ["linkedId", asText(linkedId)],
    ];
    return [...new Set(keys.flatMap(([kind, text]) => (text ? `${kind} ${text}` : [])))];
  },
});

/** Whether the search finds a key of the index. */
export type Search = (key: string) => boolean;

/** Shorter texts match too many phone numbers and other numbers. */
const LEAST_LETTERS = 4;

/** Searches for the typed text, only in these kinds of keys. */
export function readSearch(typed: string, kinds: readonly Kind[] = KINDS): Search {
  const words = comparable(typed);
  const number = typed.replace(/^#|\s/g, "").toUpperCase();
  const digits = /^\+?[\d০-৯\s().-]+$/.test(words) ? digitsOf(words) : "";
  const page = pageOf(typed);
  const finds: Record<Kind, (text: string) => boolean> = {
    words: (text) => !page && matchesAllWords(text, words),
    // With or without the country code.
    phone: (text) => digits.length >= LEAST_LETTERS && text.includes(digits),
    number: (text) => number.length >= LEAST_LETTERS && text.startsWith(number),
    page: (text) => text === page,
    linkedId: (text) => page?.includes(text) === true,
  };
  return (key) =>
    kinds.some((kind) => key.startsWith(`${kind} `) && finds[kind](key.slice(kind.length + 1)));
}

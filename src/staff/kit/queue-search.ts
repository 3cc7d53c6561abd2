import { digitsOf } from "../../lib/phone";
import { comparable } from "../../lib/words";

/** With fewer digits, too many phone numbers would match. */
const LEAST_DIGITS = 4;

type Searchable = {
  texts: readonly string[];
  /** Phone and parcel numbers. Spaces and dashes don't matter. */
  numbers: readonly string[];
};

/**
 * Finds rows by parts of their texts or numbers. The search text of each row is built once, so
 * that thousands can be searched at every keystroke. Call `prepare` to build it before the first
 * one.
 */
export function queueSearch<Row extends object>(describe: (row: Row) => Searchable) {
  const known = new WeakMap<Row, { text: string; digits: string }>();

  function searchableOf(row: Row) {
    const before = known.get(row);
    if (before) return before;
    const { texts, numbers } = describe(row);
    const searchable = {
      text: comparable(texts.join("\n")),
      digits: numbers.map(digitsOf).join("\n"),
    };
    known.set(row, searchable);
    return searchable;
  }

  return {
    prepare(rows: readonly Row[]): void {
      for (const row of rows) searchableOf(row);
    },

    /** Matches every row if the search is empty. */
    matcher(search: string): (row: Row) => boolean {
      // Staff may type "#4F2A90BC" as shown, and Japanese keyboards write "４Ｆ".
      const wanted = comparable(search).trim().replace(/^#/, "");
      if (!wanted) return () => true;
      // Most stored numbers have no country code.
      const wantedDigits = digitsOf(wanted).replace(/^88(?=0)/, "");
      return (row) => {
        const { text, digits } = searchableOf(row);
        return (
          text.includes(wanted) ||
          (wantedDigits.length >= LEAST_DIGITS && digits.includes(wantedDigits))
        );
      };
    },
  };
}

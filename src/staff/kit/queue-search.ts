import { digitsOf } from "../../lib/phone";
import { comparable } from "../../lib/words";

/** Fewer digits may be anything but a phone number. */
const LEAST_DIGITS = 4;

type Searchable = {
  texts: readonly string[];
  /** Phones and parcels, which are found however their digits are grouped. */
  numbers: readonly string[];
};

/**
 * Finds rows of a queue by a part of their texts or numbers. Thousands are searched at each key, so what
 * is searched is put together once; `prepare` spares the first key that work.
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

    /** Whether a row is found; everything is without a search. */
    matcher(search: string): (row: Row) => boolean {
      // Orders are shown as "#4F2A90BC", and Japanese keyboards write "４Ｆ".
      const wanted = comparable(search).trim().replace(/^#/, "");
      if (!wanted) return () => true;
      // Stored numbers mostly come without the country code.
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

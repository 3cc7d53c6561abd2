import { digitsOf } from "../../lib/phone";

/** Fewer digits may be anything but a phone number. */
const LEAST_DIGITS = 4;

type Searchable = { texts: readonly string[]; phone: string };

/**
 * Finds rows of a queue by a part of their texts or phone. Thousands are searched at each key, so what
 * is searched is put together once; `prepare` spares the first key that work.
 */
export function queueSearch<Row extends object>(describe: (row: Row) => Searchable) {
  const known = new WeakMap<Row, { text: string; phone: string }>();

  function searchableOf(row: Row) {
    const before = known.get(row);
    if (before) return before;
    const { texts, phone } = describe(row);
    const searchable = { text: texts.join("\n").toLowerCase(), phone: digitsOf(phone) };
    known.set(row, searchable);
    return searchable;
  }

  return {
    prepare(rows: readonly Row[]): void {
      for (const row of rows) searchableOf(row);
    },

    /** Whether a row is found; everything is without a search. */
    matcher(search: string): (row: Row) => boolean {
      const wanted = search.trim().toLowerCase();
      if (!wanted) return () => true;
      const digits = digitsOf(wanted);
      return (row) => {
        const { text, phone } = searchableOf(row);
        return text.includes(wanted) || (digits.length >= LEAST_DIGITS && phone.includes(digits));
      };
    },
  };
}

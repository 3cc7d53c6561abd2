/*
 * Feeds 500,000 repeats of awkward fragments to the text review, which must neither stall nor miss
 * an address after them.
 */
import { expect, it } from "vitest";
import { textReviewReasons } from "./check-texts";

it("handles an endless word quickly, and still finds what follows it", () => {
  for (const word of ["a", "a-", "a.", "0 ", "@", "www"]) {
    const text = word.repeat(500_000);
    expect(textReviewReasons([text])).toEqual([]);
    expect(textReviewReasons([`${text} mina@example.com`])).toHaveLength(1);
  }
});

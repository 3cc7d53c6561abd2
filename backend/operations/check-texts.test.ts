import { expect, it } from "vitest";
import { textReviewReasons } from "./check-texts";

it("is done at once with one endless word, and still finds what stands behind it", () => {
  for (const word of ["a", "a-", "a.", "0 ", "@", "www"]) {
    const text = word.repeat(500_000);
    expect(textReviewReasons([text])).toEqual([]);
    expect(textReviewReasons([`${text} mina@example.com`])).toHaveLength(1);
  }
}, 5_000);

/*
 * Tests how lines of a quotation form are added, copied and removed, above all at the limit of 100
 * lines. The fixtures are three staged items and a helper that makes any number of named lines.
 */
import { expect, test } from "vitest";
import { newQuoteLine } from "../../../older/quotation/line-pricing";
import type { StagedQuoteItem } from "../../../older/quotation/staged-item";
import { addLine, addStaged, duplicateLine, removeLine } from "./quote-lines";

const staged = ["headphones", "camera_lens", "mobile"].map(
  (category) =>
    ({
      id: category,
      productName: category,
      url: "https://a.example",
      priceJPY: 900,
      category,
      imageUrl: "",
      createdAt: 0,
      status: "",
      usedAt: 0,
    }) satisfies StagedQuoteItem,
);

const lines = (count: number) => Array.from({ length: count }, () => newQuoteLine({ name: "Pen" }));

// A blank line makes way, so three items give 3 lines, while a named line stays and gives 4. With
// 98 lines only the first two items fit, and with 100 none.
test.each([
  [[newQuoteLine()], 3, 3],
  [lines(1), 4, 3],
  [lines(98), 100, 2],
  [lines(100), 100, 0],
])("staged items are added as far as there is room", (before, length, takenCount) => {
  const { lines: after, taken } = addStaged(before, staged);
  expect(after).toHaveLength(length);
  expect(taken).toEqual(staged.slice(0, takenCount));
});

test("staged items keep what is known of them", () => {
  const { lines: added } = addStaged([newQuoteLine()], staged);
  // "headphones" falls back to "other", while "camera_lens" and "mobile" are translated to the
  // form's own categories.
  expect(added.map(({ category }) => category)).toEqual(["other", "camera", "phone"]);
  expect(added[0]).toMatchObject({
    name: "headphones",
    link: "https://a.example",
    priceJPY: "900",
  });
});

// The copy shares the name but needs a fresh id, so three lines must give three different ids.
// Removing the last remaining line leaves it in place, and adding to 100 lines changes nothing.
test("a copy follows its line under a name of its own, and one line always stays", () => {
  const [first, second] = lines(2) as [ReturnType<typeof newQuoteLine>, never];
  const copied = duplicateLine([first, second], first.id);
  expect(copied.map(({ name }) => name)).toEqual(["Pen", "Pen", "Pen"]);
  expect(new Set(copied.map(({ id }) => id)).size).toBe(3);
  expect(removeLine([first], first.id)).toEqual([first]);
  expect(addLine(lines(100))).toHaveLength(100);
});

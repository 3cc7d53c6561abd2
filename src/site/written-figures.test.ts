/*
 * Searches the raw text of articles and landing pages for figures typed by hand, and fails with
 * the file and figure of each.
 */
import { expect, it } from "vitest";

/** Matches typed amounts, percentages and periods that should come from a rule. */
const TYPED = /৳ ?\d[\d,.]*|\d[\d.]*%|\d[\d–]* (?:business |working )?(?:days?|hours)\b/g;

const texts = import.meta.glob<string>(["./blog/posts/*.md", "./landing/*.ts"], {
  query: "?raw",
  import: "default",
  eager: true,
});

it("takes every promise of articles and landing pages from the rule that keeps it", () => {
  const typed = Object.entries(texts).flatMap(([file, text]) =>
    (text.match(TYPED) ?? []).map((figure) => `${file}: ${figure}`),
  );
  // Without this, a pattern that finds no files would pass.
  expect(Object.keys(texts).length).toBeGreaterThan(11);
  expect(typed).toEqual([]);
});

/*
 * Runs the product list's search, status match, sorting and counting over four shared rows. Each
 * row's status goes through productStatusLabel first, so the expectations concern the shown
 * statuses, not the stored ones.
 */
import { expect, test } from "vitest";
import {
  countProductsByStatus,
  matchesProductSearch,
  matchesProductStatus,
  type ProductListRow,
  productStatusLabel,
  sortProductRows,
} from "./product-list";

const row = (key: string, title: string, status: string): ProductListRow => ({
  key,
  title,
  status: productStatusLabel(status),
});

/**
 * Rows 1 and 3 tie on title, row 4 has no title, and its unknown status turns into "Archived".
 */
const ROWS = [
  row("1", "Teapot", "active"),
  row("2", "Draft beer glass", "sold_out"),
  row("3", "Teapot", "draft"),
  row("4", "", "of another time"),
];

const found = (search: string) =>
  ROWS.filter((entry) => matchesProductSearch(entry, search)).map(({ key }) => key);

test("a search looks at titles and statuses", () => {
  // Row 2 matches by its title and row 3 by its status; the outer spaces are trimmed.
  expect(found(" draft ")).toEqual(["2", "3"]);
  // Row 2 is found too, since "Unavailable" contains the search text.
  expect(found("available")).toEqual(["1", "2"]);
  expect(found(" ")).toHaveLength(4);
  expect(ROWS.filter((entry) => matchesProductStatus(entry, "Archived"))).toHaveLength(1);
});

test("a search finds Bengali letters however a keyboard has written them", () => {
  // U+09DF is a single code point, while U+09AF U+09BC writes the same letter as a base and a dot.
  expect(matchesProductSearch(row("1", "চা\u09DF", "active"), "চা\u09AF\u09BC")).toBe(true);
});

test("equal titles keep their order, both ways", () => {
  const keys = (sort: "title-asc" | "title-desc") =>
    sortProductRows(ROWS, sort).map(({ key }) => key);
  expect(keys("title-asc")).toEqual(["4", "2", "1", "3"]);
  // Not the mirror of the ascending order, which would put 3 before 1.
  expect(keys("title-desc")).toEqual(["1", "3", "2", "4"]);
  expect(countProductsByStatus(ROWS)).toMatchObject({
    all: 4,
    Draft: 1,
    "Submitted for Review": 0,
  });
});

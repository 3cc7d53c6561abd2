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

const ROWS = [
  row("1", "Teapot", "active"),
  row("2", "Draft beer glass", "sold_out"),
  row("3", "Teapot", "draft"),
  row("4", "", "of another time"),
];

const found = (search: string) =>
  ROWS.filter((entry) => matchesProductSearch(entry, search)).map(({ key }) => key);

test("a search looks at titles and statuses", () => {
  expect(found(" draft ")).toEqual(["2", "3"]);
  expect(found("available")).toEqual(["1", "2"]);
  expect(found(" ")).toHaveLength(4);
  expect(ROWS.filter((entry) => matchesProductStatus(entry, "Archived"))).toHaveLength(1);
});

test("equal titles keep their order, both ways", () => {
  const keys = (sort: "title-asc" | "title-desc") =>
    sortProductRows(ROWS, sort).map(({ key }) => key);
  expect(keys("title-asc")).toEqual(["4", "2", "1", "3"]);
  expect(keys("title-desc")).toEqual(["1", "3", "2", "4"]);
  expect(countProductsByStatus(ROWS)).toMatchObject({
    all: 4,
    Draft: 1,
    "Submitted for Review": 0,
  });
});

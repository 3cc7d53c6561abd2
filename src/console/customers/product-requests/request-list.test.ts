/*
 * Checks the filters, the search and the ranking of product requests on five made-up ones. They
 * pass through `toProductRequest` first, so the tests also depend on how stored data is read: an
 * unknown status, for example, must come out as new.
 */
import { expect, test } from "vitest";
import { toProductRequest } from "../../../picks/product-request";
import { filterProductRequests, findProductRequests, mostAsked } from "./request-list";

/**
 * Imitates a stored document. The id is the creation time as text, so a result such as 5, 3, 1
 * shows both which requests were found and their order.
 */
const wish = (searchTerm: string, createdAt: number, more: object = {}) =>
  toProductRequest({ id: String(createdAt), data: () => ({ searchTerm, createdAt, ...more }) });

/**
 * Listed from newest to oldest, as `mostAsked` expects. Spaces and capitals differ on purpose, and
 * one request has a link but no words.
 */
const WISHES = [
  wish(" Rice  Cooker", 5, { email: "Mina@example.com" }),
  wish("", 4, { link: "https://shop.example/Pen", status: "lost" }),
  wish("rice cooker ", 3),
  wish("kettle", 2, { status: "done" }),
  wish("RICE COOKER", 1, { email: "a@example.com", link: "https://shop.example/b" }),
];

const found = (search: string, sort: "new" | "old" = "new") =>
  findProductRequests(WISHES, { filter: "all", sort, search }).map(({ id }) => Number(id));

test("equal wishes count together, under the newest words for them", () => {
  // Three spellings count as one, shown as in the newest request without its outer space. The
  // request without words isn't listed.
  expect(mostAsked(WISHES)).toEqual([
    { term: "Rice  Cooker", count: 3 },
    { term: "kettle", count: 1 },
  ]);
  const many = Array.from({ length: 9 }, (_, at) => wish(`wish ${at}`, at));
  expect(mostAsked(many)).toHaveLength(8);
});

test("a wish counts as new until it is done, and once more for each way to answer it", () => {
  const counts = (["new", "email", "link", "done", "all"] as const).map(
    (filter) => filterProductRequests(WISHES, filter).length,
  );
  // Four are new, counting the one with the status "lost". Two of them have an e-mail and two a
  // link; the oldest has both and counts in each.
  expect(counts).toEqual([4, 2, 2, 1, 5]);
});

test("wishes are found by their words, by e-mail and by link", () => {
  expect(found("rice   COOKER")).toEqual([5, 3, 1]);
  expect(found("mina@")).toEqual([5]);
  expect(found("example/pen", "old")).toEqual([4]);
  // An empty search finds everything, even the request without words.
  expect(found("", "old")).toEqual([1, 2, 3, 4, 5]);
});

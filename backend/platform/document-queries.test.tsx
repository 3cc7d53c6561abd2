/*
 * Runs queries of the Firebase SDK against a served store and compares the ids found, and their
 * order, with expected ones. The table of cases goes through one shared test, which also asks the
 * server for a count. A second table asks the store directly, and the last tests cover paging and
 * aggregates. The documents are stored once and no test changes them, so the tests can run in any
 * order.
 */
import {
  and,
  average,
  collection,
  collectionGroup,
  count,
  documentId,
  endAt,
  endBefore,
  getAggregateFromServer,
  getCountFromServer,
  getDocsFromServer,
  limit,
  limitToLast,
  or,
  orderBy,
  type Query,
  query,
  startAfter,
  startAt,
  sum,
  Timestamp,
  where,
} from "firebase/firestore";
import { afterAll, describe, expect, test } from "vitest";
import { serveDocuments } from "../testing/document-clients";
import type { FilterOp } from "./query";
import { Time } from "./values";

const { documents, connect, stop } = await serveDocuments();
const db = connect();
afterAll(stop);

/**
 * Months count from zero in Date.UTC, so day(1) is the start of 1 January 2027 in UTC.
 */
const day = (at: number) => Date.UTC(2027, 0, at);

// The documents differ on purpose. Prices are numbers, a text and NaN, and b and f share 100, so
// that equal values must be ordered by name. The field sale is null in a, a map in b and d, and
// missing in the others. The parts lie below two goods and at the top level, for the collection
// group.
documents.setAll([
  ["goods/a", { price: 300, shop: "x", tags: ["new", "red"], at: new Time(day(1)), sale: null }],
  ["goods/b", { price: 100, shop: "y", tags: ["red"], at: new Time(day(2)), sale: { off: 5 } }],
  ["goods/c", { price: 200.5, shop: "x", tags: [], at: new Time(day(3)) }],
  ["goods/d", { price: "ask", shop: "z", tags: ["new"], at: new Time(day(4)), sale: { off: 9 } }],
  ["goods/e", { price: Number.NaN, shop: "😀", at: new Time(day(5)) }],
  ["goods/f", { price: 100, shop: "\uffee", at: null }],
  ["goods/a/parts/p1", { no: 1 }],
  ["goods/b/parts/p2", { no: 2 }],
  ["parts/p3", { no: 3 }],
]);

const goods = collection(db, "goods");
const byPrice = orderBy("price");
const byShop = orderBy("shop");
const newestFirst = orderBy("at", "desc");
const at = (number: number) => Timestamp.fromMillis(day(number));

describe("queries", () => {
  const cases: Record<string, [ids: string, asked: Query]> = {
    "a whole collection, without those below it": ["abcdef", goods],
    "==": ["ac", query(goods, where("shop", "==", "x"))],
    "== null": ["a", query(goods, where("sale", "==", null))],
    "== NaN": ["e", query(goods, where("price", "==", Number.NaN))],
    "== on a map": ["b", query(goods, where("sale", "==", { off: 5 }))],
    "a nested field": ["d", query(goods, where("sale.off", ">", 5))],
    "!=, without null and missing fields": ["bd", query(goods, where("sale", "!=", null))],
    ">": ["ca", query(goods, where("price", ">", 100))],
    ">=": ["bfca", query(goods, where("price", ">=", 100))],
    times: ["bcd", query(goods, where("at", ">", at(1)), where("at", "<", at(5)))],
    in: ["acd", query(goods, where("shop", "in", ["x", "z"]))],
    "not-in": ["bdfe", query(goods, where("shop", "not-in", ["x", "q"]))],
    "array-contains": ["ad", query(goods, where("tags", "array-contains", "new"))],
    "array-contains-any": [
      "abd",
      query(goods, where("tags", "array-contains-any", ["new", "red"])),
    ],
    or: [
      "abe",
      query(goods, or(where("tags", "array-contains", "red"), where("shop", "==", "😀"))),
    ],
    "and within or": [
      "abf",
      query(
        goods,
        or(where("price", "==", 100), and(where("shop", "==", "x"), where("price", "==", 300))),
      ),
    ],
    "document names": ["bc", query(goods, where(documentId(), "in", ["c", "b"]))],
    "document names in a range": [
      "de",
      query(goods, where(documentId(), ">", "c"), where(documentId(), "<", "f")),
    ],

    "order across types, equal ones by name": ["ebfcad", query(goods, byPrice)],
    "order of texts by their bytes": ["acbdfe", query(goods, byShop)],
    "descending order turns the names too": ["dacfbe", query(goods, orderBy("price", "desc"))],
    "two orders": ["cabdfe", query(goods, byShop, newestFirst, limit(9))],
    limit: ["ebf", query(goods, byPrice, limit(3))],
    limitToLast: ["ad", query(goods, byPrice, limitToLast(2))],
    startAt: ["bfcad", query(goods, byPrice, startAt(100))],
    startAfter: ["cad", query(goods, byPrice, startAfter(100))],
    endAt: ["ebf", query(goods, byPrice, endAt(100))],
    endBefore: ["e", query(goods, byPrice, endBefore(100))],
    "a page between two cursors": [
      "fca",
      query(goods, byPrice, orderBy(documentId()), startAfter(100, "b"), endAt(300)),
    ],

    "a collection below a document": ["p1", collection(db, "goods/a/parts")],
    "a collection group": ["p1p2p3", collectionGroup(db, "parts")],
    "a filtered collection group": [
      "p3p2",
      query(collectionGroup(db, "parts"), orderBy("no", "desc"), limit(2)),
    ],
  };

  // Comparing one joined text checks the order along with the selection.
  test.each(Object.entries(cases))("%s", async (_name, [ids, asked]) => {
    const { docs } = await getDocsFromServer(asked);
    expect(docs.map(({ id }) => id).join("")).toBe(ids);
    // The browser filters the results again, so the count shows what the server itself found.
    expect((await getCountFromServer(asked)).data().count).toBe(docs.length);
  });

  // The SDK would run these on its local cache and wait for ever for the server to agree.
  test.each<[FilterOp, string, unknown, string]>([
    ["<", "price", 300, "bfc"],
    ["<=", "price", 300, "bfca"],
    ["<=", "price", Number.NaN, "e"],
    ["in", "sale", [null, { off: 5 }], "b"],
    ["array-contains-any", "tags", [null, "new"], "ad"],
  ])("%s finds neither NaN nor null on the way", (op, field, value, ids) => {
    // This goes past the SDK and the access rules. NaN sorts before all numbers, so a search for
    // prices below 300 that simply started at the lowest value would pick up e as well.
    const found = documents.query({ collection: "goods", where: [{ field, op, value }] });
    // The last character of the path is the whole id, since the goods have ids of one letter.
    expect(found.map(({ path }) => path.slice(-1)).join("")).toBe(ids);
  });

  // The order by price is e, b, f, c, a, d, and the first page ends with b. As f has the same
  // price of 100, the cursor must hold the name too: with the price alone, f would be skipped or b
  // would come twice.
  test("continue after a document", async () => {
    const first = await getDocsFromServer(query(goods, byPrice, limit(2)));
    const last = first.docs[1];
    // Given a document instead of values, the SDK builds the cursor from its ordered fields and
    // its name.
    const next = await getDocsFromServer(query(goods, byPrice, startAfter(last), limit(2)));
    expect(next.docs.map(({ id }) => id)).toEqual(["f", "c"]);
  });

  // The filter leaves a, b, c and f: 300 + 100 + 200.5 + 100 = 700.5, and a quarter of it is
  // 175.125. The text and NaN don't pass a comparison with a number. No document has the field x,
  // so its average is null and not 0.
  test("calculate sums and averages from numbers only", async () => {
    const asked = query(goods, where("price", ">=", 0));
    const wanted = {
      goods: count(),
      sum: sum("price"),
      average: average("price"),
      none: average("x"),
    };
    expect((await getAggregateFromServer(asked, wanted)).data()).toEqual({
      goods: 4,
      sum: 700.5,
      average: 175.125,
      none: null,
    });
  });
});

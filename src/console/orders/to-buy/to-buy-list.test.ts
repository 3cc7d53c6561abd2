/*
 * Checks the rules of the buying queue on a few small orders: the stage, price problems, filters
 * with their counts, search, sorting and the sum to spend. The rows go through the real toOrder
 * and toProxyRequest, so defaults for missing fields are tested too. The last test covers the
 * carriers' tracking links.
 */
import { expect, test } from "vitest";
import { toOrder } from "../../../order/order";
import type { JapanBuyRow } from "../../../proxy/buy-row";
import { japanTrackingUrl } from "../../../proxy/japan-carriers";
import { toProxyRequest } from "../../../proxy/request";
import {
  countToBuy,
  findToBuy,
  isPriceProblem,
  sumPurchases,
  type ToBuyFilter,
  toBuyStage,
} from "./to-buy-list";

/**
 * Makes a paid proxy order unless told otherwise: the given fields are spread last, so "bought"
 * can override the status. The request is wrapped in an object with data(), the shape
 * toProxyRequest reads.
 */
const row = (id: string, order: object, request: object = {}): JapanBuyRow => ({
  id,
  order: toOrder(id, { kind: "proxy", status: "confirmed", ...order }),
  request: toProxyRequest({ id, data: () => request }),
});

const approved = { purchaseApproval: { by: "sadia", at: 5 } };
const bought = { status: "processing" };

// A name without "by" isn't an approval, and a won auction needs none.
test.each<[string, object, stage: string]>([
  ["paid", {}, "approve"],
  ["approved by nobody", { purchaseApproval: { byName: "Sadia" } }, "approve"],
  ["approved", approved, "buy"],
  ["won in an auction", { source: "zem_bid" }, "buy"],
  ["bought", bought, "way"],
  ["arrived", { ...bought, japanArrivedAt: 9 }, "weigh"],
])("what is %s stands at “%s”", (_what, order, stage) => {
  expect(toBuyStage(row("a", order))).toBe(stage);
});

// The same "sold_out" stops being a problem once the order is bought, since there is nothing left
// to decide.
test.each<[object, boolean]>([
  [{ japanBuy: { check: "price_up" } }, true],
  [{ japanBuy: { check: "sold_out" } }, true],
  [{ japanBuy: { check: "price_down" } }, false],
  [{ japanBuy: { check: "sold_out" }, ...bought }, false],
  [{}, false],
])("%o is a price problem: %s", (order, isProblem) => {
  expect(isPriceProblem(row("a", order))).toBe(isProblem);
});

/**
 * Chosen so that sorting by date and by price differ. The cup's live price of 700 must win over
 * the requested 5,000, and the bag has no price at all.
 */
const ROWS = [
  row(
    "tea",
    { createdAt: 3, buyerPhone: "+880 1711-000001", japanBuy: { check: "price_up" } },
    { jpyPrice: 900 },
  ),
  row("pen", { ...approved, createdAt: 1, quantity: 2 }, { jpyPrice: 1_000 }),
  row(
    "cup",
    { ...approved, createdAt: 2, japanBuy: { livePriceJpy: 700 }, bkashTrxId: "9AF3" },
    { jpyPrice: 5_000 },
  ),
  row("bag", { ...bought, createdAt: 4, japanTracking: { number: "448120963357" } }),
];

const idsOf = (choice: Partial<Parameters<typeof findToBuy>[1]>) =>
  findToBuy(ROWS, { filter: "all", sort: "oldest", search: "", ...choice }).map(({ id }) => id);

test("each filter shows its rows, and its tab their number", () => {
  const shown: Record<ToBuyFilter, string[]> = {
    tobuy: ["pen", "cup", "tea"],
    approve: ["tea"],
    buy: ["pen", "cup"],
    problem: ["tea"],
    way: ["bag"],
    weigh: [],
    jp: [],
    all: ["pen", "cup", "tea", "bag"],
  };
  const counts = countToBuy(ROWS, 7);
  for (const [filter, ids] of Object.entries(shown) as [ToBuyFilter, string[]][]) {
    expect(idsOf({ filter }), filter).toEqual(ids);
    // The sellers' tab takes its number from the second argument, 7, although no order matches
    // that filter.
    expect(counts[filter], filter).toBe(filter === "jp" ? 7 : ids.length);
  }
  // The bag is still on its way, so it appears under "weigh" purely because it is held.
  expect(idsOf({ filter: "weigh", held: new Set(["bag"]) })).toEqual(["bag"]);
});

// "171" occurs in the tea's phone number and still finds nothing, while the equally short "448"
// finds a parcel, whose number is searched as text too. A phone may be typed with its local
// leading 0, and full-width digits, hyphens and capitals make no difference.
test.each([
  ["171", []],
  ["01711 000", ["tea"]],
  ["448", ["bag"]],
  ["4481-20", ["bag"]],
  ["４４８１　２０", ["bag"]],
  ["9af3", ["cup"]],
  ["#PEN", ["pen"]],
])("the search %s finds %o", (search, ids) => {
  expect(idsOf({ search })).toEqual(ids);
});

test("the dearest comes first by what has to be paid now", () => {
  // The pen costs 2 × 1,000 = 2,000, the tea 900, the cup 700 and the bag 0.
  expect(idsOf({ sort: "yen" })).toEqual(["pen", "tea", "cup", "bag"]);
  // Pen and cup can be bought: 2,000 + 700 = 2,700. The oldest time is their approval at 5, not
  // their creation at 1 and 2.
  expect(sumPurchases(ROWS)).toEqual({ count: 2, sumJpy: 2_700, oldestAt: 5 });
  expect(sumPurchases([])).toBeNull();
});

// Spaces and slashes in a number must be encoded, and an unknown carrier gets the same page as
// "sagawa".
test.each([
  ["yamato", "1234 5/6", "/cgi-bin/tneko?number00=1&number01=1234%205%2F6"],
  ["japanpost", "12", "/services/srv/search/direct?reqCodeNo1=12&searchKind=S002&locale=ja"],
  ["sagawa", "12", "/p/web/okurijosearch.do?okurijoNo=12"],
  ["another", "12", "/p/web/okurijosearch.do?okurijoNo=12"],
])("a parcel of %s is followed on its carrier's page", (carrier, number, page) => {
  expect(japanTrackingUrl(carrier, number)).toMatch(/^https:\/\//);
  expect(japanTrackingUrl(carrier, number).endsWith(page)).toBe(true);
});

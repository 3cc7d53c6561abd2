/*
 * Checks which coupons a cart accepts, what they take off and what buyers read when one is
 * refused. Most cases share one cart of three lines, ৳3,500 and four pieces in total, and a fixed
 * clock, so the expected figures follow from these numbers. Helpers fill in defaults, so that a
 * case names only the terms it is about. The last cases check splitByWeights by itself, on which
 * the shares per line rest.
 */
import { expect, it, test } from "vitest";
import { splitByWeights } from "../lib/split-by-weights";
import type { Coupon } from "./coupon";
import { chooseCoupons, discountsOf, previewCoupons } from "./coupon-rules";

/**
 * Expiry times in the cases are relative to this moment, so NOW - 1 has just passed.
 */
const NOW = 1_000;

/**
 * Takes a fixed ৳100 off for Zemora unless the changes say otherwise. The id includes the seller,
 * so coupons of different stores can share a code.
 */
const coupon = (code: string, changes: Partial<Coupon> = {}): Coupon => ({
  id: `${code}-${changes.sellerId ?? "zemora"}`,
  code,
  sellerId: null,
  title: "",
  scope: "platform",
  discountType: "fixed",
  value: 100,
  isPublic: true,
  active: true,
  usedCount: 0,
  createdAt: 0,
  ...changes,
});

/**
 * The subtotal is for the whole line; it isn't multiplied by the quantity.
 */
const line = (sellerId: string, subtotalBdt: number, category = "Home & Living", quantity = 1) => ({
  sellerId,
  category,
  quantity,
  subtotalBdt,
});

/**
 * Store a has ৳1,500 in three pieces, store b ৳2,000 in one.
 */
const lines = [line("a", 1_000), line("a", 500, "Health & Beauty", 2), line("b", 2_000)];
/**
 * Only the code ONCE counts as used before, which matters just for coupons with a perUserLimit.
 */
const context = { now: NOW, usesByBuyer: ({ code }: Coupon) => (code === "ONCE" ? 1 : 0) };

const choose = (codes: string[], ...coupons: Coupon[]) =>
  chooseCoupons(codes, coupons, lines, context);

// Shares follow the lines' prices: a cap of ৳7 over 1,000, 500 and 2,000 gives 2, 1 and 4. A
// coupon of ৳9,000 stops at the ৳1,500 of store a.
test.each<[string, Partial<Coupon>, shares: number[]]>([
  ["10 % of one store", { sellerId: "a", discountType: "percent", value: 10 }, [100, 50, 0]],
  ["a percentage with a cap", { discountType: "percent", value: 50, maxDiscountBdt: 7 }, [2, 1, 4]],
  ["a department", { categories: ["Health & Beauty"], value: 60 }, [0, 60, 0]],
  ["more than it is for", { sellerId: "a", value: 9_000 }, [1_000, 500, 0]],
  ["a number of pieces", { sellerId: "a", minQuantity: 3, value: 30 }, [20, 10, 0]],
])("takes off %s", (_what, terms, shares) => {
  const { used, rejected } = choose(["CODE"], coupon("CODE", terms));
  expect(rejected).toEqual([]);
  expect(used[0]?.shares).toEqual(shares);
  expect(used[0]?.discountBdt).toBe(shares.reduce((sum, share) => sum + share, 0));
});

// Five pieces less the four in the cart leave 1, and ৳4,000 less ৳3,500 leaves ৳500.
test.each<[string, Partial<Coupon>]>([
  ["This coupon is not available any more.", { active: false }],
  ["This coupon has expired.", { expiresAtMs: NOW - 1 }],
  ["This coupon has been used up.", { usageLimit: 5, usedCount: 5 }],
  ["You have already used this coupon.", { perUserLimit: 1 }],
  ["It is not for the items in your cart.", { sellerId: "c" }],
  ["Add 1 more item to use it.", { minQuantity: 5 }],
  ["Add items for ৳500 more to use it.", { minSubtotalBdt: 4_000 }],
])("refuses: %s", (reason, terms) => {
  expect(choose(["ONCE"], coupon("ONCE", terms)).rejected).toEqual([{ code: "ONCE", reason }]);
});

it("takes one coupon of the service and one of each store, the stores' first", () => {
  const { used, rejected } = choose(
    ["ZEM", "MORE", "A10", "A20", "B10", "WHAT"],
    coupon("ZEM", { discountType: "percent", value: 10 }),
    coupon("MORE"),
    coupon("A10", { sellerId: "a", value: 500 }),
    coupon("A20", { sellerId: "a" }),
    coupon("B10", { sellerId: "b", value: 1_000 }),
  );
  // Zemora's 10% applies to the ৳2,000 left after the stores' coupons.
  expect(discountsOf(used)).toEqual({ sellerDiscountBdt: 1_500, zemoraDiscountBdt: 200 });
  // WHAT is the sixth code, beyond MAX_COUPON_CODES, so it is dropped without a reason.
  expect(rejected.map(({ code }) => code)).toEqual(["A20", "MORE"]);
});

it("finds the store that is in the cart when two have the same code", () => {
  const { used } = choose(
    ["EID"],
    coupon("EID", { sellerId: "c" }),
    coupon("EID", { sellerId: "b" }),
  );
  expect(used[0]?.coupon.sellerId).toBe("b");
});

it("takes the coupon that saves most when several have the same code", () => {
  const small = coupon("EID", { sellerId: "a", value: 1 });
  const used = (...coupons: Coupon[]) => choose(["EID"], ...coupons).used[0]?.discountBdt;
  expect(used(small, coupon("EID", { value: 200 }))).toBe(200);
  // The coupon of ৳200 needs ৳9,000 in the cart, so the one that saves ৳1 is taken.
  expect(used(small, coupon("EID", { value: 200, minSubtotalBdt: 9_000 }))).toBe(1);
  // The unused coupon called EID isn't offered either, as that code is already applied.
  const { available } = previewCoupons(["EID"], [small, coupon("EID")], lines, context);
  expect(available).toEqual([]);
});

it("offers what buyers may know of, the best first, and says what is missing", () => {
  const coupons = [
    coupon("SMALL", { value: 50 }),
    coupon("LATER", { minSubtotalBdt: 9_000, value: 900 }),
    coupon("BIG", { value: 300 }),
    coupon("SECRET", { isPublic: false }),
    coupon("OVER", { expiresAtMs: NOW - 1 }),
    coupon("ELSEWHERE", { sellerId: "c" }),
  ];
  // SECRET, OVER and ELSEWHERE are left out. LATER would save most but comes last, because its
  // minimum isn't met.
  const { available } = previewCoupons([], coupons, lines, context);
  expect(available).toMatchObject([
    { code: "BIG", eligible: true, potentialDiscountBdt: 300, reason: "" },
    { code: "SMALL", eligible: true },
    { code: "LATER", eligible: false, reason: "Add items for ৳5,500 more to use it." },
  ]);
  const next = previewCoupons(["BIG"], coupons, lines, context);
  expect(next.available.find(({ code }) => code === "SMALL")).toMatchObject({
    eligible: false,
    reason: "You can use one Zemora coupon per order.",
  });
});

// What rounding leaves over goes to the earlier of equal weights. Without any weight, nothing is
// shared out.
test.each([
  [100, [1, 1, 1], [34, 33, 33]],
  [2, [1, 1, 1], [1, 1, 0]],
  [7, [0, 5, 2], [0, 5, 2]],
  [5, [0, 0], [0, 0]],
])("shares %i out by %j", (amount, weights, shares) => {
  expect(splitByWeights(amount, weights)).toEqual(shares);
});

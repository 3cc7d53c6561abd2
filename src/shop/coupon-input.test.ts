/*
 * Checks how form input becomes the fields of a new coupon, and which changes to an existing
 * coupon are refused. Creation depends on who creates it: a seller id or, for the platform, null.
 * Both functions return their problems as values, and the tests compare the English text.
 */
import { expect, test } from "vitest";
import { inEnglish } from "../lib/sentence";
import type { Coupon } from "./coupon";
import { type CouponInput, type CouponUpdate, newCoupon, updateProblem } from "./coupon-input";

/**
 * A valid coupon by default, so a test names only the fields it is about.
 */
const input = (changes: Partial<CouponInput> = {}): CouponInput => ({
  code: "ten",
  discountType: "percent",
  value: 10,
  ...changes,
});

test("keeps a coupon as its form asks for it, without the limits that aren't wanted", () => {
  // Spaces go from inside the code as well as from its ends, and letters become capitals. A
  // minimum quantity of 0 and an empty category list are left out of the result, while the missing
  // minimum spend becomes 0.
  const typed = input({ code: " my shop-10 ", title: " Ten ", minQuantity: 0, categories: [] });
  expect(newCoupon("tanvir", { ...typed, perUserLimit: 1, isPublic: true })).toEqual({
    ok: true,
    fields: {
      sellerId: "tanvir",
      scope: "seller",
      code: "MYSHOP-10",
      title: "Ten",
      discountType: "percent",
      value: 10,
      minSubtotalBdt: 0,
      perUserLimit: 1,
      isPublic: true,
      active: true,
      usedCount: 0,
    },
  });
});

// The outcome is part of the error message or, if the coupon is accepted, its scope. The scope
// isn't simply taken over: without a seller, "seller" becomes "platform", and a seller who asks
// for "category" or "bundle" gets "seller". A percent value may be exactly 100 but not 100.5,
// while a fixed 5,000 passes because that limit is for percentages.
test.each<[sellerId: string | null, Partial<CouponInput>, outcome: string]>([
  [null, { code: "  " }, "Enter a coupon code."],
  [null, { code: "X" }, "Use 2–32 letters"],
  [null, { code: "TEN.OFF" }, "Use 2–32 letters"],
  [null, { scope: "category" }, "Pick at least one category."],
  [null, { scope: "category", categories: ["Toys"] }, "category"],
  [null, { scope: "bundle", minQuantity: 1 }, "A bundle coupon needs"],
  [null, { scope: "bundle", minQuantity: 2 }, "bundle"],
  [null, { scope: "seller" }, "platform"],
  ["tanvir", { scope: "category" }, "seller"],
  ["tanvir", { scope: "bundle" }, "seller"],
  [null, { title: "Call 01711000011" }, "platform"],
  [null, { value: 0 }, "Enter a discount value"],
  [null, { value: 100 }, "platform"],
  [null, { value: 100.5 }, "A percent discount"],
  [null, { discountType: "fixed", value: 5_000 }, "platform"],
])("a coupon of %j with %j: %s", (sellerId, changes, outcome) => {
  const made = newCoupon(sellerId, input(changes));
  expect(made.ok ? made.fields.scope : inEnglish(made.reason)).toContain(outcome);
});

// The same kind of title with a phone number passes for the platform in the table above; it is
// refused here because a seller is given.
test("a seller's coupon can't offer another way to pay", () => {
  const made = newCoupon("tanvir", input({ title: "bKash 01711000011 = 10% off" }));
  expect(made).toMatchObject({
    ok: false,
    reason: { en: expect.stringContaining("Take the phone number out of the text. Buyers") },
  });
});

const used = (usedCount: number): Pick<Coupon, "discountType" | "usedCount"> => ({
  discountType: "percent",
  usedCount,
});

// The total limit can't fall below the uses so far, nor below 1: after 7 uses 7 passes and 5
// fails, and an unused coupon still can't be set to 0.
test.each<[usedCount: number, Partial<CouponUpdate>, problem: string | null]>([
  [7, { usageLimit: 7 }, null],
  [7, { usageLimit: 5 }, "Total uses must be a whole number, at least 7 (already used)."],
  [0, { usageLimit: 0 }, "Total uses must be a whole number, at least 1 (already used)."],
  [0, { value: 0 }, "Enter a discount greater than 0."],
  [0, { value: 101 }, "A percent discount cannot exceed 100."],
  [0, { perUserLimit: 1.5 }, "Uses per customer must be 1 or more."],
  [0, { minSubtotalBdt: -1 }, "Minimum spend can’t be negative."],
  [0, { maxDiscountBdt: 0 }, "Max discount must be more than 0, or empty."],
])("changing one that was used %d times to %j", (usedCount, changes, problem) => {
  // Valid on its own, with null for the optional limits, so any problem comes from the changes of
  // the row.
  const update: CouponUpdate = {
    title: "",
    value: 10,
    minSubtotalBdt: 0,
    maxDiscountBdt: null,
    usageLimit: null,
    perUserLimit: null,
    expiresAtMs: null,
    ...changes,
  };
  // No problem becomes null here, to match the table.
  expect(updateProblem(used(usedCount), update)?.en ?? null).toBe(problem);
});

/*
 * Checks when the text for a fee mentions a minimum.
 */
import { expect, test } from "vitest";
import { feeRate } from "./fee-rate";

test("a fee says why it is more than its percentage", () => {
  expect(feeRate({ itemBdt: 18_275, feeBdt: 2_741, feePct: 15 })).toBe("15%");
  // 7.5% of 3,723 is about 279, less than the 450 charged.
  expect(feeRate({ itemBdt: 3_723, feeBdt: 450, feePct: 7.5 })).toMatchObject({
    en: "7.5%, at least ৳450",
  });
});

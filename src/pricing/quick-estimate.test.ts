/*
 * Checks the quick estimate without delivery, the reading of typed Yen and the rate label.
 */
import { expect, it } from "vitest";
import {
  DEFAULT_FX_LABEL,
  fxRateLabel,
  parseWholeYen,
  quickProxyEstimate,
  yenToTakaRounded,
} from "./quick-estimate";

// 10000 × 0.83 = 8300 plus 10% is 9130; a rate of 0.85 gives 8500 + 850 = 9350.
it("estimates an item with the fee", () => {
  expect(quickProxyEstimate(10000)).toEqual({
    productCostBdt: 8300,
    feeBdt: 830,
    subtotalBdt: 9130,
  });
  expect(quickProxyEstimate(10000, 0.85)?.subtotalBdt).toBe(9350);
  expect(quickProxyEstimate(0)).toBeNull();
  expect(quickProxyEstimate(10000, Number.NaN)).toBeNull();
});

it.each([
  [" 2500 ", 2500],
  ["2,500", null],
  ["12.5", null],
  ["0", null],
  ["-3", null],
  ["12 yen", null],
  ["  ", null],
])("reads %j as ¥%d", (text, yen) => {
  expect(parseWholeYen(text)).toBe(yen);
});

it("tells the rate for a hundred Yen", () => {
  expect(fxRateLabel(0.8466)).toBe("100 JPY ≈ 84.66 BDT");
  expect(DEFAULT_FX_LABEL).toBe("100 JPY ≈ 82.00 BDT");
});

// 1234 × 0.8 = 987.2, so ৳990. A zero price or rate gives null, not ৳0.
it("says a price to the nearest ৳10", () => {
  expect(yenToTakaRounded(1_234, 0.8)).toBe(990);
  expect([yenToTakaRounded(0, 0.8), yenToTakaRounded(900, 0)]).toEqual([null, null]);
});

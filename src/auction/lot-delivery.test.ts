/*
 * Checks the labels for shipping times, where an unknown value falls back to 2–3 days, and the
 * delivery cost under the default pricing.
 */
import { expect, test } from "vitest";
import { MASTER_PRICING_DEFAULTS } from "../pricing/master-pricing";
import { japanLotDeliveryBdt, shipDaysLabel } from "./lot-delivery";

test.each([
  ["1-2", "1–2 days"],
  ["3-7", "3–7 days"],
  ["soon", "2–3 days"],
])("a seller who ships in %j days is said to take %j", (stored, label) => {
  expect(shipDaysLabel(stored)).toBe(label);
});

const deliveryOf = (kind: string, priceJpy: number, weightKg: number) =>
  japanLotDeliveryBdt(MASTER_PRICING_DEFAULTS, kind, priceJpy, weightKg);

test("the delivery from Japan grows with the weight, and staff look at what can't be priced", () => {
  expect(deliveryOf("shoes", 20_000, 2.5)).toBe(5_000);
  // A price of 0 is raised to 1 yen before pricing, so a lot without a price still gets a cost.
  expect(deliveryOf("shoes", 0, 2.5)).toBe(5_000);
  expect(deliveryOf("mobile", 20_000, 0.3)).toBeNull();
  // A weight of 0 is passed on as no weight at all.
  expect(deliveryOf("gaming_console", 20_000, 0)).toBeNull();
  expect(deliveryOf("gaming_console", 20_000, 4)).toBeGreaterThan(0);
});

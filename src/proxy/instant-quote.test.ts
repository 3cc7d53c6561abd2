/*
 * Checks quotes made at once from a yen price, mainly how delivery is treated when its cost isn't
 * known yet, and how several quotes are summed up. The helper quotes one ordinary item of ¥20,000
 * unless a test changes it.
 */
import { expect, test } from "vitest";
import { pricingCategoryLabel } from "../pricing/categories";
import { MASTER_PRICING_DEFAULTS as pricing } from "../pricing/master-pricing";
import {
  type InstantQuoteInput,
  instantDeliveryLabel,
  instantProxyQuote,
  summarizeInstantQuotes,
} from "./instant-quote";

const quote = (changes: Partial<InstantQuoteInput> = {}) =>
  instantProxyQuote(pricing, {
    priceJpy: 20_000,
    quantity: 1,
    category: "default",
    rate: 0.83,
    ...changes,
  });

test("nobody prices the delivery of a big item at once, whatever its kind", () => {
  const sofa = quote({ title: "二人掛けソファ" });
  expect(sofa).toMatchObject({ deliveryMode: "weigh", deliveryBdt: null, bigItem: true });
  // Delivery is null, so the total is just item plus fee.
  expect(sofa?.totalBdt).toBe((sofa?.itemBdt ?? 0) + (sofa?.feeBdt ?? 0));
  // The sofa counts as priced, with its delivery pending, but the discount equals that of the two
  // ordinary items alone. The null is the unpriced one.
  expect(summarizeInstantQuotes(pricing, [sofa, quote(), quote(), null])).toMatchObject({
    priced: 3,
    unpriced: 1,
    pendingDelivery: 1,
    discount: summarizeInstantQuotes(pricing, [quote(), quote()]).discount,
  });
});

test.each([
  ["laptop", "Zemora team confirms"],
  ["gaming_console", /^৳[\d,]+\/kg after weighing$/],
])("says of the delivery of a %s: %s", (category, label) => {
  const line = quote({ category });
  // A plain text is expected as it is; a pattern stands for a label in two languages.
  expect(line && instantDeliveryLabel(line)).toEqual(
    typeof label === "string"
      ? label
      : { en: expect.stringMatching(label), bn: expect.stringContaining("কেজি") },
  );
});

test("an item without a price has no quote", () => {
  expect([quote({ priceJpy: null }), quote({ rate: 0 })]).toEqual([null, null]);
});

test("the kinds are named without their pictures", () => {
  expect(pricingCategoryLabel("watch")).toBe("Watch");
  // "constructor" is inherited by plain objects, so a bare lookup would find a function.
  expect(pricingCategoryLabel("constructor")).toBe("");
});

/*
 * Checks the item form against what is stored and shown: typed text goes through
 * `dailyItemRecordFields` into a record, comes back through `dailyItemToForm`, and feeds the
 * delivery texts. The form cases start from a complete pen at ¥10,000 and override only what they
 * are about. Expected sums and texts rest on the default pricing, so a changed default can shift
 * them.
 */
import { expect, it, test } from "vitest";
import { toDailyItem } from "../../../picks/daily-item";
import { MASTER_PRICING_DEFAULTS } from "../../../pricing/master-pricing";
import {
  type DailyItemForm,
  dailyItemRecordFields,
  dailyItemToForm,
  emptyDailyItemForm,
  formPickOffer,
} from "./daily-item-form";
import { chargedWeight, deliveryHint } from "./delivery-texts";

/**
 * At this rate ¥10,000 is ৳8,500, the `itemBDT` that the cases below expect.
 */
const prices = { pricing: MASTER_PRICING_DEFAULTS, rate: 0.85 };

/**
 * The spaces around link and name matter: the first case expects them to be trimmed.
 */
const form = (typed: Partial<DailyItemForm>): DailyItemForm => ({
  ...emptyDailyItemForm(),
  link: " https://www.amazon.co.jp/dp/B1 ",
  name: " Pen ",
  priceJPY: "10000",
  category: "stationery",
  ...typed,
});

// `stored` lists only the fields a case is about; others aren't compared. The discount ends at
// 17:59:59 UTC because Bangladesh is six hours ahead, where that is 23:59:59.
test.each<[what: string, typed: Partial<DailyItemForm>, stored: object]>([
  ["trimmed texts", {}, { link: "https://www.amazon.co.jp/dp/B1", name: "Pen", priceJPY: 10_000 }],
  ["the shop of the link", {}, { marketplace: "Amazon JP" }],
  ["the prices of this moment", {}, { itemBDT: 8_500, handlingBDT: 850, buyNow: true }],
  ["no weight as 0, no box as null", {}, { weightKg: 0, lengthCm: null, teamDeliveryBdt: null }],
  ["nothing for what is no number", { weightKg: "1.2.3", lengthCm: "0" }, { weightKg: 0 }],
  ["no discount above 50 %", { discountType: "pct", discountValue: "60" }, { discount: null }],
  ["no discount of 0", { discountType: "bdt", discountValue: "0" }, { discount: null }],
  [
    "a discount to the end of its day in Bangladesh",
    { discountType: "pct", discountValue: "10", discountEnds: "2025-03-31" },
    {
      discount: { type: "pct", value: 10, endsAtMs: Date.UTC(2025, 2, 31, 17, 59, 59) },
      // The discount has ended.
      totalBDT: 10_325,
    },
  ],
  [
    "a comparison that isn't shown",
    { bdMarket: "4500" },
    { bdMarketBDT: 4_500, showBdCompare: false },
  ],
  ["no comparison without a price", { bdShow: true }, { bdMarketBDT: null, showBdCompare: false }],
  ["customs by category", { category: "drone" }, { needsCustoms: true, isBig: true }],
  ["customs as staff have said", { category: "drone", customs: false }, { needsCustoms: false }],
  ["junk of any category", { junk: true }, { junk: true }],
  [
    "absurd shipping, at no price",
    { domesticJpy: "60000" },
    { domesticShippingJpy: 60_000, itemBDT: 8_500 },
  ],
  [
    "the cover by itself",
    { images: ["a", "b"], imagePaths: ["", "q"] },
    { imageUrl: "a", imagePath: "" },
  ],
])("stores %s", (_what, typed, stored) => {
  expect(dailyItemRecordFields(form(typed), prices)).toMatchObject(stored);
});

// Without a price there is no offer, and spreading null adds no fields. `totalBDT` is therefore
// absent, not null or 0.
it("leaves the stored prices alone while there is no price in Yen", () => {
  expect(formPickOffer(form({ priceJPY: "0" }), prices)).toBeNull();
  expect(dailyItemRecordFields(form({ priceJPY: "" }), prices)).not.toHaveProperty("totalBDT");
});

// The round trip only holds for a form that is already trimmed and has `customs` set: storing
// trims the texts and turns a null `customs` into the category's default, which would come back as
// true or false.
it("opens an item as it was written", () => {
  const written = form({
    link: "https://www.amazon.co.jp/dp/B1",
    name: "Pen",
    weightKg: "0.5",
    teamDelivery: "700",
    discountType: "bdt",
    discountValue: "300",
    discountEnds: "2025-03-31",
    customs: true,
    bdMarket: "4500",
    bdShow: true,
    images: ["a"],
    imagePaths: ["p"],
  });
  const stored = toDailyItem("pen", dailyItemRecordFields(written, prices));
  expect(dailyItemToForm(stored)).toEqual(written);
});

it("lets the category tell of customs until somebody has", () => {
  expect(dailyItemToForm(toDailyItem("pen", {})).customs).toBeNull();
  expect(dailyItemToForm(toDailyItem("pen", { needsCustoms: false })).customs).toBe(false);
  // A stored market price without `showBdCompare` counts as shown.
  expect(dailyItemToForm(toDailyItem("pen", { bdMarketBDT: 900 })).bdShow).toBe(true);
});

// The limits are inclusive: a camera at exactly ¥100,000 is still priced by its tier, while a
// watch at ¥120,001 is already over.
test.each([
  ["tablet", 1, "Phones, laptops, tablets: type the team delivery to show Buy now."],
  ["camera_body", 150_000, "Camera over ¥100,000: type the team delivery to show Buy now."],
  [
    "camera_body",
    100_000,
    "Camera: by price, or Junk ৳1,500 / ৳2,000 with box. A heavier parcel pays by kg.",
  ],
  ["watch", 120_001, "Over ¥120,000: type the team delivery to show Buy now."],
  ["watch", 0, "By item price. A heavier parcel pays by kg."],
  ["drone", 1, "By weight only: ৳3,500/kg. Add the kg or box size to show Buy now."],
  ["books", 1, "Usual price for this category. If the kg or box size is bigger, it pays by kg."],
])("tells how a %s at ¥%d is delivered", (category, priceJpy, hint) => {
  expect(deliveryHint(MASTER_PRICING_DEFAULTS, category, priceJpy)).toBe(hint);
});

/**
 * 40 × 30 × 20 cm is 24,000 cm³, which the default pricing counts as 4 kg; that beats the packed
 * 0.5 kg below.
 */
const BOX = { lengthCm: "40", widthCm: "30", heightCm: "20" };

// One side alone makes no box, so `lengthCm` without the other two leaves the packed 2 kg as it
// is.
test.each<[what: string, typed: Partial<DailyItemForm>, charged: object | null]>([
  ["nothing", {}, null],
  ["a weight", { weightKg: "2" }, { kg: 2, source: "" }],
  ["half a box", { weightKg: "2", lengthCm: "40" }, { kg: 2, source: "" }],
  ["a box", BOX, { kg: 4, source: " (box size 4 kg — the bigger one counts)" }],
  [
    "both",
    { ...BOX, weightKg: "0.5" },
    { kg: 4, source: " (box size 4 kg, packed 0.5 kg — the bigger one counts)" },
  ],
])("charges by %s", (_what, typed, charged) => {
  expect(chargedWeight(MASTER_PRICING_DEFAULTS, form(typed))).toEqual(charged);
});

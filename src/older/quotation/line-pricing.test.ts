/*
 * Checks how typed form lines become prices, quotation lines and totals at one fixed rate. Lines
 * are built by `newQuoteLine` and priced by `priceQuoteLine`; lines and prices then go on as
 * parallel arrays, matched by position, in which null marks a line without a price.
 */
import { expect, test } from "vitest";
import {
  newQuoteLine,
  priceQuoteLine,
  type QuoteFormLine,
  quoteCategoryOfLabel,
  toQuotationLines,
  totalQuote,
} from "./line-pricing";

const RATE = 0.85;
const priced = (line: Partial<QuoteFormLine>) => priceQuoteLine(newQuoteLine(line), RATE);

const measured = { weightKg: "2", lengthCm: "30", widthCm: "20", heightCm: "10" };

// The total is the item plus both amounts: 50,000 × 0.85 = 42,500, and 42,500 + 5,500 + 4,250 =
// 52,250 for a phone. Without one of its measures a parcel gets the standard carrier fee. A
// touched delivery covers the whole line, so 900 isn't doubled for two phones, and an empty one
// counts as 0.
test.each<[string, Partial<QuoteFormLine>, delivery: number, handling: number, total: number]>([
  ["a phone", { priceJPY: "50000" }, 5_500, 4_250, 52_250],
  ["two phones", { priceJPY: "50000", qty: 2 }, 11_000, 8_500, 104_500],
  ["a cheap watch", { category: "watch", priceJPY: "9000" }, 800, 765, 9_215],
  ["a dear watch", { category: "watch", priceJPY: "50000" }, 3_000, 4_250, 49_750],
  ["a measured parcel", { category: "other", priceJPY: "3000", ...measured }, 4_930, 255, 7_735],
  [
    "a parcel without its height",
    { category: "other", priceJPY: "3000", ...measured, heightCm: "" },
    ...([2_500, 255, 5_305] as const),
  ],
  [
    "a delivery that was agreed",
    { priceJPY: "50000", qty: 2, deliveryTouched: true, deliveryBDT: "900" },
    ...([900, 8_500, 94_400] as const),
  ],
  [
    "a delivery for nothing",
    { priceJPY: "50000", deliveryTouched: true },
    ...([0, 4_250, 46_750] as const),
  ],
])("%s", (_what, line, deliveryBDT, serviceFeeBDT, lineTotalBDT) => {
  expect(priced(line)).toMatchObject({ deliveryBDT, serviceFeeBDT, lineTotalBDT });
});

test("a line without a price takes no part in the quotation", () => {
  const lines = [
    newQuoteLine({ name: "Lens", priceJPY: "0" }),
    newQuoteLine({ priceJPY: "50000", qty: 0, link: " https://a.example/1 " }),
  ];
  const prices = lines.map((line) => priceQuoteLine(line, RATE));
  // The fallback name counts the skipped line too, and a quantity of 0 becomes 1.
  expect(toQuotationLines(lines, prices)).toMatchObject([
    { name: "Item 2", qty: 1, link: "https://a.example/1", categoryLabel: "📱 Phone" },
  ]);
  // A negative discount adds to the total: 52,250 + 120 + 250 = 52,620, and 52,620 / 0.85 rounds
  // to 61,906.
  const sums = { rate: RATE, deliveryFeeBDT: 120, discountBDT: -250 };
  expect(totalQuote(lines, prices, sums)).toMatchObject({
    itemsJPY: 50_000,
    subtotalBDT: 52_250,
    grandTotalBDT: 52_620,
    grandTotalJPY: 61_906,
  });
});

test("a category that the form lacks is another one", () => {
  expect(quoteCategoryOfLabel("📷 Camera")).toBe("camera");
  expect(quoteCategoryOfLabel("Drones")).toBe("other");
});

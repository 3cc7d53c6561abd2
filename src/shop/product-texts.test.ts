/*
 * Checks how text typed by sellers is turned into what buyers read: titles, descriptions, brands
 * and the table of facts. The title, brand and description cases call the parsers directly, while
 * the facts go through `toShopProduct` first, as raw stored fields would. Many rows are near
 * misses that must stay unchanged, so loosening a pattern fails here.
 */
import { describe, expect, it } from "vitest";
import { ENGLISH } from "../../backend/testing/english";
import { parseBoldRuns, parseDescriptionBlocks } from "./description-texts";
import { productSpecRows } from "./product-facts";
import { cleanListingTitle, formatBrandName } from "./product-texts";
import { toShopProduct } from "./shop-product";

// Fee notes appear in brackets, with an amount, or as a bare phrase. "Free shipping" alone would
// be cleaned to nothing, so the whole title is kept, and "Shipping, handled with care" has neither
// an amount nor "free", so it isn't a fee note.
it.each([
  ["【送料無料】Leather wallet", "Leather wallet"],
  ["Automatic watch - Free Shipping", "Automatic watch"],
  ["Camera lens | shipping ¥1,500~", "Camera lens"],
  ["Headphones WH-100 shipping: 800 yen", "Headphones WH-100"],
  ["(送料別) Virtual pet", "Virtual pet"],
  ["Vacuum mug（送料込）", "Vacuum mug"],
  ["  Free shipping ", "Free shipping"],
  ["Shipping, handled with care", "Shipping, handled with care"],
  ["জাপানি  চা", "জাপানি চা"],
  [undefined, ""],
])("the title %j reads %j", (title, cleaned) => {
  expect(cleanListingTitle(title)).toBe(cleaned);
});

describe("a description", () => {
  it("of several lines has headings and points", () => {
    // Mixes Windows and Unix line ends, a blank line and each kind of marker. "12)" counts as a
    // list number but "123." doesn't, and five # signs are too many for a heading.
    const text =
      "## Features\r\n- Made in **Japan**\n1. Holds 600 ml\n**Care:**\n\n12) dishwasher safe\n##### five\n123. x";
    // A line that is bold as a whole becomes a heading without its asterisks, while bold words
    // inside a point keep theirs for `parseBoldRuns`.
    expect(parseDescriptionBlocks(text)).toEqual([
      { text: "Features", heading: true },
      { text: "Made in **Japan**", heading: false },
      { text: "Holds 600 ml", heading: false },
      { text: "Care:", heading: true },
      { text: "dishwasher safe", heading: false },
      { text: "##### five", heading: false },
      { text: "123. x", heading: false },
    ]);
  });

  it("has no points when it is one line, and 12 at most", () => {
    expect(parseDescriptionBlocks("one line only\n\n")).toEqual([]);
    // Twenty lines go in and the list stops at 12.
    expect(parseDescriptionBlocks("line\n".repeat(20))).toHaveLength(12);
  });

  it.each([
    ["Made in **Japan** by **hand**", ["Made in ", "*Japan", " by ", "*hand"]],
    ["a ** b", ["a ** b"]],
    ["**two\nlines**", ["**two\nlines**"]],
  ])("%j has bold words", (text, runs) => {
    // A leading * in the expected runs stands for bold. A lone ** stays as typed, and so does a
    // pair that spans a line break.
    expect(parseBoldRuns(text).map(({ text, bold }) => (bold ? `*${text}` : text))).toEqual(runs);
  });
});

// One capital anywhere, as in "eBay", leaves the name alone. In "3m" the letter follows a digit,
// not a space, a hyphen or the start, so it stays small.
it.each([
  ["acme", "Acme"],
  [" acme-co ltd ", "Acme-Co Ltd"],
  ["eBay", "eBay"],
  ["3m", "3m"],
  ["資生堂", "資生堂"],
])("the brand %j reads %j", (brand, name) => {
  expect(formatBrandName(brand)).toBe(name);
});

describe("the facts of a product", () => {
  type Chosen = Parameters<typeof productSpecRows>[1];
  // Turns the rows into an object keyed by the English label, skipping each row's second element.
  // Comparing with toEqual then also catches rows that shouldn't be there.
  const facts = (fields: object, chosen: Chosen = null, lang = ENGLISH) =>
    Object.fromEntries(
      productSpecRows(toShopProduct("p", { ...fields }), chosen, lang).map(([en, , value]) => [
        en,
        value,
      ]),
    );

  it("have units when they are numbers", () => {
    const size = { length: "30", width: " 20", height: "10.5" };
    expect(facts({ weight: "500", ...size })).toEqual({
      "Item weight": "500 g",
      "Dimensions (L × W × H)": "30 × 20 × 10.5 cm",
    });
    // Text that isn't a number gets no unit, and one empty measure drops the whole dimensions row.
    expect(facts({ weight: "about 1kg", ...size, width: "" })).toEqual({
      "Item weight": "about 1kg",
    });
    // One measure that isn't a number removes "cm" from the row but keeps all three values.
    expect(facts({ ...size, height: "flat" })).toEqual({
      "Dimensions (L × W × H)": "30 × 20 × flat",
    });
  });

  it("follow the chosen option, and leave out what nobody knows", () => {
    const product = {
      brand: "acme",
      categorySummary: "Home & Living",
      subcategory: "Mugs",
      sellerReference: "REF",
      handling: { battery: "Unsure", fragile: "Yes" },
      district: "Dhaka",
    };
    // The empty size and the "Unsure" battery give no row, and the option's SKU takes the place of
    // the seller's reference "REF".
    expect(facts(product, { color: "Red", size: "", sku: "SKU-1" })).toEqual({
      Brand: "Acme",
      Category: "Home & Living › Mugs",
      Colour: "Red",
      "Ships from": "Dhaka, Bangladesh",
      "Seller SKU": "SKU-1",
      Fragile: "Yes",
    });
    expect(facts(product)).toMatchObject({ "Seller SKU": "REF" });
  });

  it("are translated where they come from a list, and stay as the seller typed them elsewhere", () => {
    // The brand repeats the word used as the condition below, so translating by value instead of
    // by field would show up as a wrong brand.
    const typed = { brand: "Used", model: "Game", handlingNotes: "Fragile, keep upright" };
    const chosen = { condition: "Used", categorySummary: "Other", district: "Dhaka" };
    const BENGALI = {
      ...ENGLISH,
      // The prefixes reveal which translator a value went through.
      named: (name: string) => `named ${name}`,
      place: (address: string) => `place ${address}`,
    };
    expect(facts({ ...typed, ...chosen }, { color: "Good", size: "", sku: "" }, BENGALI)).toEqual({
      Brand: "Used",
      Model: "Game",
      Condition: "named Used",
      Category: "named Other",
      Colour: "Good",
      "Ships from": "place Dhaka, Bangladesh",
      "Handling notes": "Fragile, keep upright",
    });
  });
});

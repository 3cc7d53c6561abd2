/*
 * Runs the listing checks on a complete set of form values with a few fields changed per case.
 * COMPLETE has to pass everything, so that a problem found in a case comes from its changes alone.
 * The last table tests the parser of typed prices, on which the price checks rest.
 */
import { describe, expect, it } from "vitest";
import { checkWholeListing, parseWholeTaka, validateListingStep } from "./listing-checks";
import { LISTING_FORM_DEFAULTS, type ListingFormValues } from "./listing-form";

/**
 * Both optional prices stay blank here, so a case that needs one sets it itself.
 */
const COMPLETE: ListingFormValues = {
  ...LISTING_FORM_DEFAULTS,
  title: "Folding camera",
  category: "Fashion",
  subcategory: "Sneakers",
  description: "Works.",
  condition: "Unused",
  location: "Bangladesh",
  shipping: {
    ...LISTING_FORM_DEFAULTS.shipping,
    fromDistrict: "Dhaka",
    couriers: [{ name: "Pathao", feeBdt: 120 }],
  },
  startingBidBdt: "1000",
  accuracyDeclared: true,
};

/**
 * The merge is shallow: a changed shipping object replaces the whole of it, so the case with the
 * default shipping loses its district and couriers.
 */
const check = (changes: Partial<ListingFormValues>) =>
  checkWholeListing({ ...COMPLETE, ...changes });

describe("a listing", () => {
  it("passes when it is complete", () => {
    expect(check({})).toEqual({});
  });

  it.each([
    [{ title: `  ${"a".repeat(66)} ` }, "title", "Keep the title to 65 characters or fewer."],
    [{ subcategory: "" }, "category", "Choose a subcategory too."],
    [
      { condition: "Scratches or dirt", conditionNotes: " " },
      "conditionNotes",
      "Describe the scratches, dirt or damage in the condition notes.",
    ],
    [
      { buyNowPriceBdt: "1000" },
      "buyNowPriceBdt",
      "The buy-it-now price must be higher than the starting bid.",
    ],
    [
      { reservePriceBdt: "1000", buyNowPriceBdt: "1,5" },
      "reservePriceBdt",
      "The reserve price must be higher than the starting bid.",
    ],
    [
      { reservePriceBdt: "2000", buyNowPriceBdt: "2000" },
      "reservePriceBdt",
      "The reserve price must be lower than the buy-it-now price.",
    ],
    [
      { shipping: LISTING_FORM_DEFAULTS.shipping },
      "shipping",
      "Choose the district the item ships from.",
    ],
    [{ location: "Japan" }, "japan", "Today's rate could not be loaded — reload the page."],
  ])("with %o is refused for its %s", (changes, field, problem) => {
    // Looks at the named field alone, so a case may cause errors in other fields without failing.
    expect(check(changes)).toHaveProperty([field, "en"], problem);
  });

  it("is told all that is missing, in the order of the page", () => {
    expect(Object.keys(checkWholeListing(LISTING_FORM_DEFAULTS))).toEqual([
      ...["title", "category", "location", "description", "condition", "startingBidBdt"],
      "accuracyDeclared",
    ]);
  });

  it("doesn't compare with a starting price that is missing", () => {
    // 500 would be too low for many starting bids, but with none to compare it with, only the
    // missing bid is reported.
    const prices = { ...COMPLETE, startingBidBdt: "", buyNowPriceBdt: "500" };
    expect(Object.keys(validateListingStep.setup(prices))).toEqual(["startingBidBdt"]);
  });
});

// Zero gives null like unreadable text. The last amount is 2 to the power of 53, one above the
// largest safe integer in JavaScript.
it.each([
  ["1", 1],
  [" 007 ", 7],
  ["0", null],
  ["1,000", 1_000],
  ["12.5", null],
  ["-5", null],
  ["9007199254740992", null],
])("reads %o as %o Taka", (typed, amount) => {
  expect(parseWholeTaka(typed)).toBe(amount);
});

/*
 * Checks the product form from typed text to stored product and back. The tables fix which message
 * each bad price, quantity or measure gets. The later tests start from `FILLED` or the empty form
 * and cover validation, the warning about lost entries, the review rows, and the conversion in
 * both directions.
 */
import { expect, test } from "vitest";
import { ENGLISH } from "../../backend/testing/english";
import { inEnglish } from "../lib/sentence";
import { toShopProduct } from "../shop/shop-product";
import {
  optionalMeasureError,
  priceError,
  quantityError,
  validateProductForm,
} from "./check-product-form";
import {
  EMPTY_PRODUCT_FORM,
  formToProduct,
  type ProductForm,
  productFormHasEntries,
  productToForm,
} from "./product-form";
import { productReviewRows } from "./product-review";

const AS_NUMBER = "Enter the price as a number, for example 1200 or 1200.50.";

// "-0" must count as negative although the number -0 is not below 0, so the sign in the text
// decides. 400 nines are well formed but overflow to Infinity, hence a message of their own.
test.each([
  ["0", null],
  [" 1200.50 ", null],
  ["", "Enter a unit price in BDT."],
  ["-0", "A price cannot be negative."],
  ["1,200", AS_NUMBER],
  ["+5", AS_NUMBER],
  ["9".repeat(400), "Enter the price as a finite number."],
])("the price %j: %s", (text, error) => {
  // No error becomes null here, so a table row can say null for valid input.
  expect(priceError(text)?.en ?? null).toBe(error);
});

// "-1.5" gets the whole-number message and not the negative one, which fixes the order of the
// checks. The last row is 2^53, one more than the largest safe integer, where neighbouring whole
// numbers can no longer be told apart.
test.each([
  [" 007 ", null],
  ["", "Enter an available quantity."],
  ["-3", "A quantity cannot be negative."],
  ["-1.5", "Enter the quantity as a whole number."],
  ["12.0", "Enter the quantity as a whole number."],
  ["+3", "Enter the quantity as a whole number, for example 0 or 12."],
  ["9007199254740992", "Enter a quantity this form can represent exactly."],
])("the quantity %j: %s", (text, error) => {
  expect(quantityError(text)?.en ?? null).toBe(error);
});

// Measures are optional, so blank text passes. "1e3" is refused although JavaScript's `Number`
// would read it as 1000.
test.each([
  [" ", null],
  ["1.5", null],
  ["-1", "Package weight cannot be negative."],
  ["1e3", "Enter package weight as a number, or leave it blank."],
  ["9".repeat(400), "Enter package weight as a finite number."],
])("the weight %j: %s", (text, error) => {
  const name = { en: "Package weight", bn: "প্যাকেটের ওজন" };
  expect(optionalMeasureError(text, name)?.en ?? null).toBe(error);
});

/**
 * A valid form with two deliberate traces of typing: spaces around the title, and a final zero in
 * the price.
 */
const FILLED: ProductForm = {
  ...EMPTY_PRODUCT_FORM,
  title: " Film camera ",
  categorySummary: "Cameras & Photography",
  subcategory: "Film Cameras",
  condition: "Used",
  description: "Works.",
  priceBdt: "1200.50",
  quantity: "2",
  district: "Dhaka",
};

// Object keys keep the order in which they were added, so moving a check in the validator fails
// this test. An empty form reports no subcategory error, because no department is chosen yet.
test("errors stand in the order of the fields", () => {
  expect(Object.keys(validateProductForm(EMPTY_PRODUCT_FORM))).toEqual([
    ..."title categorySummary condition description priceBdt quantity district".split(" "),
  ]);
  expect(validateProductForm(FILLED)).toEqual({});
  expect(Object.keys(validateProductForm({ ...FILLED, subcategory: "" }))).toEqual(["subcategory"]);
  // "Other" is valid without a subcategory, unlike "Cameras & Photography" just above.
  const other = { ...FILLED, categorySummary: "Other", subcategory: "" };
  expect(validateProductForm(other)).toEqual({});
});

// An answer of "No" counts as input, as it is something the seller chose.
test("a subcategory alone is no entry", () => {
  const hasEntries = (form: Partial<ProductForm>) =>
    productFormHasEntries({ ...EMPTY_PRODUCT_FORM, ...form });
  expect(hasEntries({ subcategory: "Skincare" })).toBe(false);
  expect(hasEntries({ accuracyDeclared: true })).toBe(true);
  expect(hasEntries({ handling: { ...EMPTY_PRODUCT_FORM.handling, battery: "No" } })).toBe(true);
});

test("the review names what is missing", () => {
  // "2.0" is no whole number, so the review treats the quantity as not entered. One length without
  // width and height still shows, with dashes for the others.
  const rows = productReviewRows({ ...FILLED, length: "30", quantity: "2.0" }, ENGLISH);
  const values = Object.fromEntries(rows.map(([label, value]) => [label.en, inEnglish(value)]));
  expect(values).toMatchObject({
    Category: "Cameras & Photography › Film Cameras",
    "Unit price": "৳1,200.5",
    "Available quantity": "Not entered",
    "Contains a battery": "Not answered",
    "Dimensions (L × W × H, cm)": "30 cm × — × —",
  });
});

// The title loses its spaces, and "1200.50" becomes the number 1200.5 and then "1200.5". All else
// must match `FILLED`, apart from the image count.
test("a stored product comes back as it was typed", () => {
  const images = ["https://example.com/a.jpg"];
  const fields = formToProduct(FILLED, { images, videoUrl: "" });
  expect(fields).toMatchObject({ title: "Film camera", priceBdt: 1200.5, stock: 2, variants: [] });
  // The status is "active", since a draft would follow a different rule for a price of 0.
  const stored = toShopProduct("a", { ...fields, status: "active" });
  expect(productToForm(stored)).toEqual({
    ...FILLED,
    title: "Film camera",
    priceBdt: "1200.5",
    imageCount: 1,
  });
});

test("a product under a department's older name can choose among its present subcategories", () => {
  const older = toShopProduct("a", { categorySummary: "Watches" });
  expect(productToForm(older).categorySummary).toBe("Watches & Jewelry");
});

// Only the price is blanked; a stock of 0 is a real quantity and stays "0".
test("a draft without a price is not sold for nothing", () => {
  const draft = toShopProduct("a", { status: "draft", priceBdt: 0, stock: 0 });
  expect(productToForm(draft)).toMatchObject({ priceBdt: "", quantity: "0" });
});

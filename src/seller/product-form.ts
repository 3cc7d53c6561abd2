/*
 * Holds the product form's state and converts it to and from a stored product. `PRODUCT_TEXTS`
 * drives the plain text fields in all three places: the empty form, `productToForm` and
 * `formToProduct`. Price and quantity stay as text while the seller types and become numbers only
 * in `formToProduct`. Pictures aren't in the form, which knows just their count, so the caller
 * passes them in when saving. The rest is wording and choices for the page.
 */
import { subcategoriesOf } from "../base/category-tree";
import { presentCategory } from "../base/departments";
import { parseDecimal, parseWholeNumber } from "../lib/numbers";
import type { Bilingual } from "../lib/sentence";
import {
  type HANDLING_KEYS,
  PRODUCT_TEXTS,
  type ProductText,
  type ShopProduct,
  type ShopProductFields,
} from "../shop/shop-product";

export const PRODUCT_CONDITIONS = ["New", "Used", "Other"] as const;

/**
 * `satisfies` checks each key against `HANDLING_KEYS` while `as const` keeps the exact literals.
 */
export const HANDLING_QUESTIONS = [
  { key: "battery", label: { en: "Contains a battery", bn: "ব্যাটারি আছে" } },
  { key: "liquid", label: { en: "Contains liquid", bn: "তরল আছে" } },
  { key: "aerosol", label: { en: "Pressurised or aerosol product", bn: "স্প্রে বা চাপযুক্ত গ্যাস" } },
  { key: "magnet", label: { en: "Contains a magnet", bn: "চুম্বক আছে" } },
  { key: "fragile", label: { en: "Fragile item", bn: "সহজে ভাঙে" } },
] as const satisfies readonly { key: (typeof HANDLING_KEYS)[number]; label: Bilingual }[];

export const HANDLING_ANSWERS = ["Yes", "No", "Unsure"] as const;

export const WEIGHT_UNIT = "g";
export const DIMENSION_UNIT = "cm";

export const PRODUCT_ACCURACY_DECLARATION = {
  en: "I confirm that the product information I entered here is accurate.",
  bn: "পণ্যের যে তথ্য দিয়েছি, তা সঠিক।",
};
export const PRODUCT_DISTRICT_HINT = {
  en: "General area only. Do not enter a private street address or postal box.",
  bn: "শুধু এলাকার নাম লিখুন। বাসার ঠিকানা বা পোস্ট বক্স লিখবেন না।",
};
export const PRODUCT_DELIVERY_NOTES_HINT = {
  en: "Final delivery options, estimates and charges are confirmed through the applicable checkout process.",
  bn: "ডেলিভারির উপায়, সময় ও চার্জ চেকআউটে ঠিক হয়।",
};
export const LEAVE_PRODUCT_FORM_TITLE = {
  en: "Leave without keeping your entries?",
  bn: "না রেখেই বের হবেন?",
};
export const LEAVE_PRODUCT_FORM_BODY = {
  en: "You have entered product details on this page. They are held in the browser only and are not saved anywhere, so leaving discards them.",
  bn: "এই পেজে পণ্যের তথ্য লিখেছেন। তা শুধু এই ব্রাউজারে আছে, কোথাও সেভ হয়নি। বের হলে মুছে যাবে।",
};

/**
 * An empty text means not answered. `EMPTY_PRODUCT_FORM` holds this very object, so copy it to
 * change an answer.
 */
const NO_ANSWERS = { battery: "", liquid: "", aerosol: "", magnet: "", fragile: "" };

/**
 * `Object.fromEntries` loses the exact key names, hence the cast. It holds because the keys come
 * from `PRODUCT_TEXTS` itself.
 */
const mapTexts = (read: (name: ProductText) => string): Record<ProductText, string> =>
  Object.fromEntries(PRODUCT_TEXTS.map((name) => [name, read(name)])) as Record<
    ProductText,
    string
  >;

/** The product form. Numbers are texts until they are validated and saved. */
export const EMPTY_PRODUCT_FORM = {
  ...mapTexts(() => ""),
  priceBdt: "",
  quantity: "",
  handling: NO_ANSWERS,
  imageCount: 0,
  accuracyDeclared: false,
};

/**
 * Derived from the empty value, so handling answers are plain strings here and the type doesn't
 * limit them to `HANDLING_ANSWERS`.
 */
export type ProductForm = typeof EMPTY_PRODUCT_FORM;

/** Reads a price, such as "1200" or "1200.50". */
export function parsePriceBdt(text: string): number | null {
  // Rejects both NaN and Infinity, so text with too many digits gives null. A price of 0 is valid,
  // so callers must test for null and not for a falsy value.
  const price = parseDecimal(text);
  return Number.isFinite(price) ? price : null;
}

export const parseQuantity = parseWholeNumber;

/** Whether the form has input that would be lost. */
export function productFormHasEntries(form: ProductForm): boolean {
  // The subcategory is never set without its department, and the district is filled in.
  const { handling, imageCount, accuracyDeclared, subcategory, district, ...texts } = form;
  // Text of spaces only is no entry, but any handling answer is, even "No". `texts` still includes
  // price and quantity.
  return (
    accuracyDeclared ||
    imageCount > 0 ||
    Object.values(handling).some(Boolean) ||
    Object.values(texts).some((text) => text.trim() !== "")
  );
}

/** Fills the form from a stored product. */
export function productToForm(product: ShopProduct): ProductForm {
  const { priceBdt, stock, status, images, handling } = product;
  // The later lines replace what `mapTexts` copied, so they must follow it. Stored answers go over
  // `NO_ANSWERS`, which fills the questions left open. The declaration starts unticked, so the
  // seller confirms again on each edit.
  return {
    ...mapTexts((name) => product[name]),
    categorySummary: presentCategory(product.categorySummary),
    // A draft without a price is stored with 0. An empty field makes the seller enter one.
    priceBdt: status === "draft" && priceBdt === 0 ? "" : String(priceBdt),
    quantity: String(stock),
    handling: { ...NO_ANSWERS, ...handling },
    imageCount: images.length,
    accuracyDeclared: false,
  };
}

/**
 * Pictures and video must be given. The other four are for products with options, where they
 * replace the form's values.
 */
type Rest = Pick<ShopProductFields, "images" | "videoUrl"> &
  Partial<Pick<ShopProductFields, "variants" | "variantStock" | "priceBdt" | "stock">>;

/** The product's fields to store. With options, price and stock come from the options. */
export function formToProduct(form: ProductForm, rest: Rest): ShopProductFields {
  const categorySummary = form.categorySummary.trim();
  // After a change of department the old subcategory may not belong to the new one. It is then
  // stored as empty.
  const isBelow = subcategoriesOf(categorySummary).includes(form.subcategory);
  // `rest` comes last so that it wins: with quantity "2" and a `rest.stock` of 5, the stock is 5.
  // Leave a key out rather than passing undefined, which would overwrite too. A price or quantity
  // that can't be read is stored as 0, and `productToForm` turns a draft's price of 0 back into an
  // empty field. Texts without a line of their own are stored as typed.
  return {
    ...mapTexts((name) => form[name]),
    title: form.title.trim(),
    categorySummary,
    subcategory: isBelow ? form.subcategory : "",
    condition: form.condition || "Other",
    brand: form.brand.trim(),
    model: form.model.trim(),
    sellerReference: form.sellerReference.trim(),
    description: form.description.trim(),
    priceBdt: parsePriceBdt(form.priceBdt) ?? 0,
    stock: parseQuantity(form.quantity) ?? 0,
    variants: [],
    variantStock: {},
    handling: form.handling,
    ...rest,
  };
}

/*
 * Holds the rules for a store's profile, free of React: its limits, its tidying, its validation
 * and its summary. STORE_PROFILE defines the fields, and both the type and the reading of a store
 * derive from it. Tidying and validation are separate steps: storeFieldsOf trims and limits values
 * without reporting anything, while validateStoreProfileForm reports errors and changes nothing.
 */
import type { ReadBy } from "../../lib/record-table";
import type { Bilingual, Sentence } from "../../lib/sentence";
import { comparable, cutText } from "../../lib/words";
import { type SellerStore, STORE_PROFILE } from "../../shop/seller-store";

/**
 * Derived from the table of fields, so the type follows when a field is added there.
 */
export type StoreProfile = ReadBy<typeof STORE_PROFILE>;

export type StoreProfileForm = StoreProfile & {
  /** Required for the review, but never stored. */
  accuracyDeclared: boolean;
};

/**
 * Checked by the validation, not cut, unlike the length of a highlight.
 */
export const STORE_TAGLINE_MAX_LENGTH = 80;
export const STORE_BIO_MAX_LENGTH = 600;
export const MAX_STORE_HIGHLIGHTS = 4;
export const STORE_HIGHLIGHT_MAX_LENGTH = 32;

/**
 * These English texts are themselves the values put in the list; the editor translates them just
 * for display.
 */
export const STORE_HIGHLIGHT_PRESETS = [
  "Original products",
  "Direct from Japan",
  "Packed within 24 hours",
  "Gift wrapping",
  "Wholesale orders",
  "New arrivals every week",
];

/** The store's editable fields; empty when there is no store. */
export const storeProfileOf = (store: SellerStore | null): StoreProfile =>
  STORE_PROFILE(store ?? {});

/** Removes duplicates, and limits the number and length of the badges. */
export function normalizeStoreHighlights(texts: readonly string[]): string[] {
  // Maps the comparable form to the text as typed. A Map keeps the order of insertion, so the
  // highlights stay in the seller's order.
  const kept = new Map<string, string>();
  for (const text of texts) {
    // Trimmed first, so that leading spaces don't use up the 32 characters.
    const highlight = cutText(text.trim(), STORE_HIGHLIGHT_MAX_LENGTH);
    const key = comparable(highlight);
    if (highlight && !kept.has(key)) kept.set(key, highlight);
  }
  // Limited at the end, after blanks and duplicates are gone: "A", "a", "B", "C", "D" keeps all
  // four different ones.
  return [...kept.values()].slice(0, MAX_STORE_HIGHLIGHTS);
}

/** The fields to store. */
export function storeFieldsOf(profile: StoreProfile): StoreProfile {
  // Treats whatever isn't a string as the list of highlights, so a new field of another type needs
  // its own case here.
  const tidy = Object.entries(profile).map(([name, value]) => [
    name,
    typeof value === "string" ? value.trim() : normalizeStoreHighlights(value),
  ]);
  // Object.entries loses the types, and reading the result through the table restores them.
  return STORE_PROFILE(Object.fromEntries(tidy));
}

/**
 * Names the fields that can block a review; the others are optional and have no rule here.
 */
export type StoreFormErrors = Partial<
  Record<"displayName" | "description" | "tagline" | "accuracyDeclared", Bilingual>
>;

/** The errors to fix before the store can be reviewed. */
export function validateStoreProfileForm(form: StoreProfileForm): StoreFormErrors {
  const { displayName, description, tagline, accuracyDeclared } = form;
  const errors: StoreFormErrors = {};
  if (!displayName.trim())
    errors.displayName = { en: "Enter a store display name.", bn: "স্টোরের নাম লিখুন।" };
  if (!description.trim())
    errors.description = {
      en: "Write a short bio about your store.",
      bn: "আপনার স্টোর নিয়ে দু-এক কথা লিখুন।",
    };
  // Comes after the blank check and overwrites its message. Exactly 600 characters pass, 601
  // don't.
  if (description.length > STORE_BIO_MAX_LENGTH) {
    errors.description = {
      en: `Keep the bio under ${STORE_BIO_MAX_LENGTH} characters.`,
      bn: `পরিচয় ${STORE_BIO_MAX_LENGTH} অক্ষরের মধ্যে রাখুন।`,
    };
  }
  if (tagline.length > STORE_TAGLINE_MAX_LENGTH) {
    errors.tagline = {
      en: `Keep the tagline under ${STORE_TAGLINE_MAX_LENGTH} characters.`,
      bn: `ট্যাগলাইন ${STORE_TAGLINE_MAX_LENGTH} অক্ষরের মধ্যে রাখুন।`,
    };
  }
  if (!accuracyDeclared) {
    errors.accuracyDeclared = {
      en: "Confirm the accuracy declaration before submitting.",
      bn: "জমা দেওয়ার আগে টিক দিন যে তথ্য সঠিক।",
    };
  }
  return errors;
}

/** All entered values, for a final review. */
export function storeReviewSummary(form: StoreProfile): [label: Bilingual, value: Sentence][] {
  // Text of spaces alone counts as not entered, in line with the trimming in storeFieldsOf.
  const entered = (text: string): Sentence => text.trim() || { en: "Not entered", bn: "লেখা হয়নি" };
  const chosen = (url: string) =>
    url ? { en: "Selected", bn: "দেওয়া আছে" } : { en: "None selected", bn: "দেওয়া হয়নি" };
  // The test compares the values by position, so a changed order shows up there. An empty list of
  // highlights joins to "" and reads "Not entered" as well.
  return [
    [{ en: "Store display name", bn: "স্টোরের নাম" }, entered(form.displayName)],
    [{ en: "Short store description", bn: "স্টোরের পরিচয়" }, entered(form.description)],
    [{ en: "Store tagline", bn: "ট্যাগলাইন" }, entered(form.tagline)],
    [{ en: "General operating location", bn: "কোন এলাকায়" }, entered(form.operatingLocation)],
    [
      { en: "Customer-facing delivery note", bn: "ডেলিভারি নিয়ে ক্রেতার জন্য নোট" },
      entered(form.deliveryNote),
    ],
    [{ en: "Customer-facing store note", bn: "স্টোর নিয়ে ক্রেতার জন্য নোট" }, entered(form.storeNote)],
    [{ en: "Store logo", bn: "লোগো" }, chosen(form.logoUrl)],
    [{ en: "Store banner", bn: "কভার ছবি" }, chosen(form.bannerUrl)],
    [{ en: "Highlights", bn: "বিশেষ দিক" }, entered(form.highlights.join(" · "))],
  ];
}

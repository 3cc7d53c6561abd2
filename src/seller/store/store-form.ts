import type { ReadBy } from "../../lib/record-table";
import { comparable } from "../../lib/words";
import { type SellerStore, STORE_PROFILE } from "../../shop/seller-store";

export type StoreProfile = ReadBy<typeof STORE_PROFILE>;

export type StoreProfileForm = StoreProfile & {
  /** Required for the review, but never stored. */
  accuracyDeclared: boolean;
};

export const STORE_TAGLINE_MAX_LENGTH = 80;
export const STORE_BIO_MAX_LENGTH = 600;
export const MAX_STORE_HIGHLIGHTS = 4;
export const STORE_HIGHLIGHT_MAX_LENGTH = 32;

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
  const kept = new Map<string, string>();
  for (const text of texts) {
    const highlight = text.trim().slice(0, STORE_HIGHLIGHT_MAX_LENGTH);
    const key = comparable(highlight);
    if (highlight && !kept.has(key)) kept.set(key, highlight);
  }
  return [...kept.values()].slice(0, MAX_STORE_HIGHLIGHTS);
}

/** The fields to store. */
export function storeFieldsOf(profile: StoreProfile): StoreProfile {
  const tidy = Object.entries(profile).map(([name, value]) => [
    name,
    typeof value === "string" ? value.trim() : normalizeStoreHighlights(value),
  ]);
  return STORE_PROFILE(Object.fromEntries(tidy));
}

export type StoreFormErrors = Partial<
  Record<"displayName" | "description" | "tagline" | "accuracyDeclared", string>
>;

/** The errors to fix before the store can be reviewed. */
export function validateStoreProfileForm(form: StoreProfileForm): StoreFormErrors {
  const { displayName, description, tagline, accuracyDeclared } = form;
  const errors: StoreFormErrors = {};
  if (!displayName.trim()) errors.displayName = "Enter a store display name.";
  if (!description.trim()) errors.description = "Write a short bio about your store.";
  if (description.length > STORE_BIO_MAX_LENGTH) {
    errors.description = `Keep the bio under ${STORE_BIO_MAX_LENGTH} characters.`;
  }
  if (tagline.length > STORE_TAGLINE_MAX_LENGTH) {
    errors.tagline = `Keep the tagline under ${STORE_TAGLINE_MAX_LENGTH} characters.`;
  }
  if (!accuracyDeclared) {
    errors.accuracyDeclared = "Confirm the accuracy declaration before submitting.";
  }
  return errors;
}

/** All entered values, for a final review. */
export function storeReviewSummary(form: StoreProfile): { label: string; value: string }[] {
  const entered = (text: string) => text.trim() || "Not entered";
  const chosen = (url: string) => (url ? "Selected" : "None selected");
  return [
    { label: "Store display name", value: entered(form.displayName) },
    { label: "Short store description", value: entered(form.description) },
    { label: "Store tagline", value: entered(form.tagline) },
    { label: "General operating location", value: entered(form.operatingLocation) },
    { label: "Customer-facing delivery note", value: entered(form.deliveryNote) },
    { label: "Customer-facing store note", value: entered(form.storeNote) },
    { label: "Store logo", value: chosen(form.logoUrl) },
    { label: "Store banner", value: chosen(form.bannerUrl) },
    { label: "Highlights", value: entered(form.highlights.join(" · ")) },
  ];
}

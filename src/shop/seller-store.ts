import type { DocumentSnapshot } from "firebase/firestore";
import { contactProblem } from "../base/contact-details";
import { list, oneOf, type ReadBy, record, text, time } from "../lib/record-table";
import type { Bilingual } from "../lib/sentence";

export const STORES = "v4SellerStores";

/** The seller's own description of the store. */
export const STORE_PROFILE = record({
  displayName: text(200),
  description: text(5_000),
  tagline: text(200),
  operatingLocation: text(500),
  deliveryNote: text(5_000),
  storeNote: text(5_000),
  logoUrl: text(1_000),
  bannerUrl: text(1_000),
  highlights: list(text(100), 10),
});

const PICTURES = ["logoUrl", "bannerUrl"];

/**
 * Why these changes can't be made to a published store; null when they can. Buyers see them at
 * once, also at the checkout, and staff don't review them.
 */
export function publishedStoreProblem(
  changes: Partial<ReadBy<typeof STORE_PROFILE>>,
): Bilingual | null {
  const texts = Object.entries(changes).filter(([name]) => !PICTURES.includes(name));
  return contactProblem(texts.flatMap(([, text]) => text).join("\n"));
}

/** A seller's store, `v4SellerStores/{sellerId}`. */
export const SELLER_STORE = record({
  sellerId: text(),
  ...STORE_PROFILE.fields,
  /** Only published stores are public. */
  status: oneOf("draft", "pending_review", "published"),
  /** The reason why staff rejected the store; removed when the seller changes it. */
  rejectionNote: text(5_000),
  createdAt: time,
  updatedAt: time,
});

export type SellerStore = ReadBy<typeof SELLER_STORE>;

export const readStore = (document: DocumentSnapshot): SellerStore => ({
  ...SELLER_STORE(document.data()),
  sellerId: document.id,
});

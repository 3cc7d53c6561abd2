import type { DocumentSnapshot } from "firebase/firestore";
import { list, oneOf, type ReadBy, record, text, time } from "../lib/record-table";

export const STORES = "v4SellerStores";

/** What a seller tells about the store. */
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

/** A seller's page, `v4SellerStores/{sellerId}`. */
export const SELLER_STORE = record({
  sellerId: text(),
  ...STORE_PROFILE.fields,
  /** Others see a published store only. */
  status: oneOf("draft", "pending_review", "published"),
  /** What staff said when they sent it back, until the seller changes it. */
  rejectionNote: text(5_000),
  createdAt: time,
  updatedAt: time,
});

export type SellerStore = ReadBy<typeof SELLER_STORE>;

export const readStore = (document: DocumentSnapshot): SellerStore => ({
  ...SELLER_STORE(document.data()),
  sellerId: document.id,
});

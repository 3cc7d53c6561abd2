/*
 * Fetches a seller's store document from Firestore once per seller id and gives it to a component
 * as state. The hook starts the read, the read turns the raw data into a SellerStore, and the
 * answer is kept together with the id it belongs to. A missing store, an unpublished one and a
 * failed read all end as null.
 */
import { type DocumentData, doc, getDoc } from "firebase/firestore";
import { useEffect, useState } from "react";
import { asText, asTexts } from "../lib/records";
import { db } from "../platform/handles";

/** What a seller tells about the store, `v4SellerStores/{sellerId}`. */
export type SellerStore = {
  sellerId: string;
  displayName: string;
  description: string;
  tagline: string;
  operatingLocation: string;
  deliveryNote: string;
  storeNote: string;
  logoUrl: string;
  bannerUrl: string;
  highlights: string[];
  /** Others see a published store only. */
  status: "draft" | "pending_review" | "published";
};

/**
 * The id comes from the caller, not from the document's data.
 */
const toSellerStore = (sellerId: string, data: DocumentData): SellerStore => ({
  sellerId,
  displayName: asText(data.displayName),
  description: asText(data.description),
  tagline: asText(data.tagline),
  operatingLocation: asText(data.operatingLocation),
  deliveryNote: asText(data.deliveryNote),
  storeNote: asText(data.storeNote),
  logoUrl: asText(data.logoUrl),
  bannerUrl: asText(data.bannerUrl),
  highlights: asTexts(data.highlights),
  status: data.status,
});

/**
 * Never rejects: a failed read is logged and answered with null, so loading ends in the hook.
 */
async function readPublicStore(sellerId: string): Promise<SellerStore | null> {
  try {
    const data = (await getDoc(doc(db, "v4SellerStores", sellerId))).data();
    return data?.status === "published" ? toSellerStore(sellerId, data) : null;
  } catch (error) {
    console.warn(
      "[v4 seller store] useV4PublicSellerStore: no published store visible:",
      (error as { code?: string }).code,
    );
    return null;
  }
}

/** A seller's store as customers see it, read once; null while it isn't published. */
export function useV4PublicSellerStore(sellerId: string | null | undefined): {
  store: SellerStore | null;
  loading: boolean;
} {
  const [answer, setAnswer] = useState<{ sellerId: string; store: SellerStore | null } | null>(
    null,
  );
  useEffect(() => {
    if (!sellerId) return;
    // The cleanup clears this, so a late answer for an earlier id or a removed component is
    // dropped.
    let current = true;
    readPublicStore(sellerId).then((store) => current && setAnswer({ sellerId, store }));
    return () => {
      current = false;
    };
  }, [sellerId]);
  // When the id changes from "a" to "b", the answer for "a" no longer counts: the store is null
  // and loading is true until "b" is answered.
  const isAnswered = answer?.sellerId === sellerId;
  return {
    store: isAnswered ? (answer?.store ?? null) : null,
    loading: Boolean(sellerId) && !isAnswered,
  };
}

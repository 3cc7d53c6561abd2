import { doc, getDoc } from "firebase/firestore";
import { oneOf, type ReadBy, record, text, texts } from "../lib/record-table";
import { refuse } from "../lib/result";
import { useAnswer } from "../platform/answer";
import { db } from "../platform/handles";
import type { LiveDocument } from "../platform/live";

/** What a seller tells about the store, `v4SellerStores/{sellerId}`. */
const SELLER_STORE = record({
  displayName: text(),
  description: text(),
  tagline: text(),
  operatingLocation: text(),
  deliveryNote: text(),
  storeNote: text(),
  logoUrl: text(),
  bannerUrl: text(),
  highlights: texts,
  /** Others see a published store only. */
  status: oneOf("draft", "pending_review", "published"),
});

export type SellerStore = ReadBy<typeof SELLER_STORE> & { sellerId: string };

async function readPublicStore(sellerId: string) {
  try {
    const store = SELLER_STORE((await getDoc(doc(db, "v4SellerStores", sellerId))).data());
    return {
      ok: true,
      data: store.status === "published" ? { sellerId, ...store } : null,
    } as const;
  } catch (error) {
    const { code } = error as { code?: string };
    // A store that isn't published is nobody else's to read.
    if (code === "permission-denied") return { ok: true, data: null } as const;
    console.warn("[v4 seller store] useV4PublicSellerStore failed:", code);
    return refuse({ en: "Could not load this store.", bn: "শপটি লোড হয়নি।" }, code);
  }
}

/** A seller's store as customers see it, read once; null while it isn't published. */
export const useV4PublicSellerStore = (
  sellerId: string | null | undefined,
): LiveDocument<SellerStore> => useAnswer(sellerId, readPublicStore);

/*
 * Fetches a seller's store once and hands it out only when it is published. The hook leaves the
 * request's state to `useRequest`, and `readPublicStore` turns each outcome into a result: a
 * store, null or a refusal.
 */
import { doc, getDoc } from "firebase/firestore";
import { refuse } from "../lib/result";
import { db } from "../platform/handles";
import type { LiveDocument } from "../platform/live";
import { useRequest } from "../platform/use-request";
import { readStore, type SellerStore, STORES } from "./seller-store";

async function readPublicStore(sellerId: string) {
  try {
    const store = readStore(await getDoc(doc(db, STORES, sellerId)));
    // The status is checked here too, because an owner may read their own unpublished store, which
    // must not appear as public.
    return { ok: true, data: store.status === "published" ? store : null } as const;
  } catch (error) {
    const { code } = error as { code?: string };
    const tag = "[v4 seller store] useV4PublicSellerStore: no published store visible:";
    console.warn(tag, code ?? error);
    // Only its owner can read an unpublished store.
    if (code === "permission-denied") return { ok: true, data: null } as const;
    // Other errors are refused rather than answered with null, so that a failed request isn't
    // taken for an unpublished store.
    return refuse({ en: "Could not load this store.", bn: "শপটি লোড হয়নি।" }, code);
  }
}

/** A seller's public store, read once; null when it isn't published. */
export const useV4PublicSellerStore = (
  sellerId: string | null | undefined,
): LiveDocument<SellerStore> => useRequest(sellerId, readPublicStore);

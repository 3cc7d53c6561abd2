import { collection, query, where } from "firebase/firestore";
import { db } from "../platform/handles";
import { useLiveQuery } from "../platform/live";

const PUBLISHED = query(collection(db, "v4SellerStores"), where("status", "==", "published"));

/** How many sellers show a store page. */
export const useAdminPublishedSellerStoreCount = (listening = true): number =>
  useLiveQuery(listening && PUBLISHED, ({ id }) => id, {
    tag: "[v4 seller store] useAdminPublishedSellerStoreCount failed:",
  }).rows.length;

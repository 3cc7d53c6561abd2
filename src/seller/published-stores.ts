import { collection, query, where } from "firebase/firestore";
import { db } from "../platform/handles";
import { type LiveList, useLiveQuery } from "../platform/live";

const PUBLISHED = query(collection(db, "v4SellerStores"), where("status", "==", "published"));

/** The ids of the sellers who show a store page. */
export const useAdminPublishedSellerStores = (listening = true): LiveList<string> =>
  useLiveQuery(listening && PUBLISHED, ({ id }) => id, {
    tag: "[v4 seller store] useAdminPublishedSellerStores failed:",
  });

/*
 * Keeps a user's saved addresses live, sorted by `defaultFirst` and then passed through
 * `withOneDefault`.
 */
import { collection, query, where } from "firebase/firestore";
import { useMemo } from "react";
import { documentOf } from "../lib/record-table";
import { db } from "../platform/handles";
import { type LiveList, useLiveQuery } from "../platform/live";
import { ADDRESS, type DeliveryAddress, defaultFirst, withOneDefault } from "./address";

export const ADDRESSES = "v4Addresses";

export const toAddress = documentOf(ADDRESS);

export const addressesOf = (userId: string) =>
  query(collection(db, ADDRESSES), where("userId", "==", userId));

export function useV4Addresses(userId: string | null | undefined): LiveList<DeliveryAddress> {
  // Without a user id the hook gets no query.
  const { rows, ...state } = useLiveQuery(userId && addressesOf(userId), toAddress, {
    tag: "[v4 addresses] useV4Addresses failed:",
    sort: defaultFirst,
  });
  // Gives the same array while `rows` is unchanged, so components that depend on it don't update
  // needlessly.
  return { rows: useMemo(() => withOneDefault(rows), [rows]), ...state };
}

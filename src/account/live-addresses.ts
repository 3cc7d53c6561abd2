import { collection, query, where } from "firebase/firestore";
import { documentOf } from "../lib/record-table";
import { db } from "../platform/handles";
import { type LiveList, useLiveQuery } from "../platform/live";
import { ADDRESS, type DeliveryAddress, defaultFirst } from "./address";

export const ADDRESSES = "v4Addresses";

export const readAddress = documentOf(ADDRESS);

export const addressesOf = (userId: string) =>
  query(collection(db, ADDRESSES), where("userId", "==", userId));

export const useV4Addresses = (userId: string | null | undefined): LiveList<DeliveryAddress> =>
  useLiveQuery(userId && addressesOf(userId), readAddress, {
    tag: "[v4 addresses] useV4Addresses failed:",
    sort: defaultFirst,
  });

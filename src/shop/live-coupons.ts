/*
 * Gives components live lists of coupons, either one seller's or the whole collection, both read
 * through `readCoupon`, and passes a falsy value instead of a query while nothing should be
 * listened to.
 */
import { collection, type DocumentSnapshot, query, where } from "firebase/firestore";
import { db } from "../platform/handles";
import { type LiveList, useLiveQuery } from "../platform/live";
import { type Coupon, toCoupon } from "./coupon";

export const COUPONS = "v4Coupons";

/**
 * A document without data is read as an empty record, so `toCoupon` gets an object in either case.
 */
export const readCoupon = (document: DocumentSnapshot): Coupon =>
  toCoupon(document.id, document.data() ?? {});

export const useSellerV4Coupons = (sellerId: string | null | undefined): LiveList<Coupon> =>
  useLiveQuery(
    sellerId && query(collection(db, COUPONS), where("sellerId", "==", sellerId)),
    readCoupon,
    { tag: "[v4 coupons] useSellerV4Coupons failed:" },
  );

/** Every coupon, for the owners. */
export const useAllV4Coupons = (listening: boolean): LiveList<Coupon> =>
  useLiveQuery(listening && collection(db, COUPONS), readCoupon, {
    tag: "[v4 coupons] useAllV4Coupons failed:",
  });

/*
 * Collects the customers whom a person has brought through commissions or invitations, and passes
 * their orders to findSingleSellerBuyers for the answer.
 */
import { COMMISSION } from "../../../../src/affiliate/commission";
import {
  findSingleSellerBuyers,
  type SingleSellerBuyers,
} from "../../../../src/order/single-seller-buyers";
import type { Store } from "../../../store";
import { storedWallet } from "../../account/wallet";
import { findOrders } from "../../order/stored-orders";

/**
 * Whether all new customers whom this person has brought buy from the same seller, which staff
 * should check.
 */
export function singleSellerOfNewCustomers(store: Store, uid: string): SingleSellerBuyers | null {
  // Only earnings with a bonus above 0 count here.
  const brought = store
    .find({
      collection: "affiliateEarnings",
      where: [{ field: "affiliateUid", op: "==", value: uid }],
    })
    .map(({ data }) => COMMISSION(data))
    .filter(({ bonusBdt }) => bonusBdt > 0)
    .map(({ buyerId }) => buyerId);
  // Without a referral code there is no lookup, so wallets with an empty referredByCode can't
  // match by accident.
  const { referralCode } = storedWallet(store, uid);
  const invited = referralCode
    ? store
        .find({
          collection: "v4Wallets",
          where: [{ field: "referredByCode", op: "==", value: referralCode }],
        })
        .filter(({ data }) => data.referralRewardedAt)
        .map(({ id }) => id)
    : [];
  // A customer may be both brought and invited. Without the Set, their orders would be passed on
  // twice.
  const customers = [...new Set([...brought, ...invited])];
  return findSingleSellerBuyers(
    customers.flatMap((value) => findOrders(store, { field: "buyerId", op: "==", value })),
  );
}

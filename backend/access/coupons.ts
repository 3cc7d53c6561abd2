import { asText } from "../../src/lib/records";
import { toCoupon } from "../../src/shop/coupon";
import { newCoupon } from "../../src/shop/coupon-input";
import { Time } from "../platform/values";
import {
  type AccessTable,
  all,
  approvedSeller,
  changesOnly,
  isCreatedNow,
  isNow,
  isUnchanged,
  master,
  own,
  type RequestedWrite,
  where,
} from "./rules";

const CONDITIONS = [
  "title",
  "value",
  "minSubtotalBdt",
  "maxDiscountBdt",
  "usageLimit",
  "perUserLimit",
  "expiresAt",
];

const STATE = ["active", "isPublic", "updatedAt"];

/** A new coupon is unused and has a valid discount, exactly as the form creates it. */
const startsSound = all(isCreatedNow, ({ id, after, now }: RequestedWrite) => {
  const { id: ownId, createdAt, updatedAt, expiresAt, ...fields } = after;
  const made = newCoupon(asText(after.sellerId) || null, toCoupon(id, after));
  const isSound = made.ok && isUnchanged(fields, made.fields);
  return (
    ownId === id && isNow(updatedAt, now) && isSound && (!expiresAt || expiresAt instanceof Time)
  );
});

export const couponsAccess: AccessTable = {
  // Buyers check codes through an operation and can't list them: some codes are secret.
  v4Coupons: {
    read: [own("sellerId"), master],
    create: [
      all(own("sellerId"), approvedSeller, startsSound),
      all(master, where("sellerId", null), startsSound),
    ],
    update: [
      all(own("sellerId"), changesOnly(...STATE)),
      all(master, changesOnly(...STATE, ...CONDITIONS)),
    ],
  },
};

import {
  type AccessTable,
  all,
  approvedSeller,
  type Change,
  changesOnly,
  master,
  own,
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

/** Written once, when the coupon is made. */
const IDENTITY = [
  "id",
  "sellerId",
  "scope",
  "code",
  "discountType",
  "minQuantity",
  "categories",
  "usedCount",
  "createdAt",
];

const STATE = ["active", "isPublic", "updatedAt"];

const startsUnused = all(
  changesOnly(...IDENTITY, ...CONDITIONS, ...STATE),
  ({ id, after }: Change) => after.id === id && after.usedCount === 0 && after.active === true,
);

export const couponsAccess: AccessTable = {
  // Buyers get them through the preview: some codes are known only to those who were told.
  v4Coupons: {
    read: [own("sellerId"), master],
    create: [
      all(own("sellerId"), approvedSeller, where("scope", "seller"), startsUnused),
      all(master, where("sellerId", null), startsUnused),
    ],
    update: [
      all(own("sellerId"), changesOnly(...STATE)),
      all(master, changesOnly(...STATE, ...CONDITIONS)),
    ],
  },
};

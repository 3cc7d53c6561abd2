import { type AccessTable, all, type Change, changesOnly, master, own, where } from "./rules";

const CONDITIONS = [
  "title",
  "value",
  "minSubtotalBdt",
  "maxDiscountBdt",
  "usageLimit",
  "perUserLimit",
  "expiresAt",
];

const startsUnused = ({ id, after }: Change): boolean =>
  after.id === id && after.usedCount === 0 && after.active === true;

const isApprovedSeller = ({ uid, read }: Change): boolean =>
  read(`v4Users/${uid}`)?.isSellerApproved === true;

export const couponsAccess: AccessTable = {
  // Buyers get them through the preview: some codes are known only to those who were told.
  v4Coupons: {
    read: [own("sellerId"), master],
    create: [
      all(own("sellerId"), isApprovedSeller, where("scope", "seller"), startsUnused),
      all(master, where("sellerId", null), startsUnused),
    ],
    update: [
      all(own("sellerId"), changesOnly("active", "isPublic", "updatedAt")),
      all(master, changesOnly("active", "isPublic", "updatedAt", ...CONDITIONS)),
    ],
  },
};

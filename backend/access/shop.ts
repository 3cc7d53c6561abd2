import { storedFilePath } from "../../src/platform/stored-files";
import { normalizeSale } from "../../src/pricing/sale";
import { SELLER_STORE, STORE_PROFILE } from "../../src/shop/seller-store";
import { LISTED_STATUSES, PRODUCT_CONTENT, toShopProduct } from "../../src/shop/shop-product";
import {
  type AccessTable,
  all,
  approvedSeller,
  type Change,
  type CollectionAccess,
  changesOnly,
  fits,
  keeps,
  moves,
  own,
  ownId,
  signed,
  staff,
  startsNow,
  where,
} from "./rules";

const CONTENT = Object.keys(PRODUCT_CONTENT.fields);

/** A price below zero would take something off the other goods in a cart. Drafts may lack theirs. */
function isPriced({ after }: Change): boolean {
  const { status, priceBdt, variants } = toShopProduct("", after);
  return status === "draft" || [{ priceBdt }, ...variants].every((choice) => choice.priceBdt > 0);
}

const startsUnsold = all(
  changesOnly("sellerId", "status", "createdAt", "updatedAt", ...CONTENT),
  moves("status", [undefined], ["draft", "pending_review"]),
  isPriced,
  startsNow,
);

const editsForReview = all(
  changesOnly("status", "updatedAt", ...CONTENT),
  ({ before, after }) =>
    after.status === "pending_review" || (before.status === "draft" && after.status === "draft"),
  isPriced,
);

/** Stock needs no review: what is listed is sold out without it, and on sale with it. */
const countsStock = all(
  changesOnly("stock", "variantStock", "lowStockThreshold", "status", "updatedAt"),
  (change) => keeps("status")(change) || moves("status", LISTED_STATUSES, LISTED_STATUSES)(change),
);

const delists = all(
  changesOnly("status", "updatedAt"),
  moves("status", LISTED_STATUSES, ["delisted"]),
);

const setsSale = all(
  changesOnly("sale", "updatedAt"),
  ({ after }) => after.sale === null || normalizeSale(after.sale) !== null,
);

const MAX_NOTE_LENGTH = 2_000;

const lists = all(
  moves("status", ["pending_review"], ["active"]),
  ({ after }: Change) => (after.rejectionNote ?? null) === null,
);

/** The note stays until staff approve the product, and its seller can't take it away. */
const turnsDown = all(
  moves("status", ["pending_review", ...LISTED_STATUSES], ["delisted"]),
  ({ after: { rejectionNote: note } }: Change) =>
    typeof note === "string" && note.length <= MAX_NOTE_LENGTH,
);

const reviews = signed(
  all(
    changesOnly("status", "rejectionNote", "updatedAt"),
    (change: Change) => lists(change) || turnsDown(change),
  ),
);

/** The goods of a cancelled order go back on sale. */
const putsStockBack = all(
  changesOnly("stock", "variantStock", "soldCount", "status", "updatedAt"),
  (change) => keeps("status")(change) || moves("status", ["sold_out"], ["active"])(change),
);

const bySeller = (what: (change: Change) => boolean) => all(own("sellerId"), approvedSeller, what);
const byStaff = (what: (change: Change) => boolean) => all(staff("marketplace", "manage"), what);

const STORE_FIELDS = Object.keys(STORE_PROFILE.fields) as (keyof typeof STORE_PROFILE.fields)[];

/** New pictures are the seller's own: others could change once staff have seen them. */
const hasOwnPictures = ({ uid, after, changed }: Change): boolean =>
  (["logoUrl", "bannerUrl"] as const).every(
    (name) =>
      !changed.includes(name) ||
      !after[name] ||
      storedFilePath(after[name])?.startsWith(`v4-listings/${uid}/`),
  );

const beginsStore = all(
  fits(SELLER_STORE, ...STORE_FIELDS, "sellerId", "status", "createdAt"),
  startsNow,
  hasOwnPictures,
  ({ uid, after }: Change) => after.sellerId === uid && after.status === "draft",
);

/** What is published stays so; what staff are looking at stays as it is. */
const savesStore = all(
  fits(SELLER_STORE, ...STORE_FIELDS, "status", "rejectionNote"),
  hasOwnPictures,
  ({ before, after }: Change) =>
    before.status !== "pending_review" &&
    after.status === (before.status === "published" ? "published" : "draft") &&
    after.rejectionNote === "",
);

const submitsStore = all(
  fits(SELLER_STORE, "status", "rejectionNote"),
  ({ after }: Change) => after.status === "pending_review" && after.rejectionNote === "",
);

const decidesOnStore = signed(
  all(
    fits(SELLER_STORE, "status", "rejectionNote"),
    moves("status", ["pending_review"], ["published", "draft"]),
  ),
);

const byStoreOwner = (what: (change: Change) => boolean) => all(ownId, approvedSeller, what);

/** One list for each account, named by the account's id. */
function ownList(field: string): CollectionAccess {
  const keepsList = all(
    ownId,
    changesOnly("userId", field, "updatedAt"),
    ({ uid, after }) => after.userId === uid && Array.isArray(after[field]),
  );
  return { read: [ownId], create: [keepsList], update: [keepsList] };
}

export const shopAccess: AccessTable = {
  v4SellerProducts: {
    read: [where("status", ...LISTED_STATUSES), own("sellerId"), staff("marketplace")],
    create: [bySeller(startsUnsold)],
    update: [
      bySeller(editsForReview),
      bySeller(countsStock),
      bySeller(delists),
      bySeller(setsSale),
      byStaff(reviews),
      byStaff(putsStockBack),
    ],
  },
  v4SellerStores: {
    read: [where("status", "published"), ownId, staff("marketplace")],
    create: [byStoreOwner(beginsStore)],
    update: [byStoreOwner(savesStore), byStoreOwner(submitsStore), byStaff(decidesOnStore)],
  },
  v4Carts: ownList("lines"),
  v4Wishlists: ownList("items"),
};

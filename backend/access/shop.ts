import { normalizeSale } from "../../src/pricing/sale";
import { LISTED_STATUSES, PRODUCT_CONTENT, toShopProduct } from "../../src/shop/shop-product";
import {
  type AccessTable,
  all,
  approvedSeller,
  type Change,
  type CollectionAccess,
  changesOnly,
  keeps,
  moves,
  own,
  ownId,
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

const reviews = all(
  changesOnly("status", "updatedAt"),
  moves("status", ["pending_review"], ["active", "delisted"]),
);

/** The goods of a cancelled order go back on sale. */
const putsStockBack = all(
  changesOnly("stock", "variantStock", "soldCount", "status", "updatedAt"),
  (change) => keeps("status")(change) || moves("status", ["sold_out"], ["active"])(change),
);

const bySeller = (what: (change: Change) => boolean) => all(own("sellerId"), approvedSeller, what);
const byStaff = (what: (change: Change) => boolean) => all(staff("marketplace", "manage"), what);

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
      byStaff(delists),
      byStaff(putsStockBack),
    ],
  },
  v4SellerStores: { read: [where("status", "published"), ownId, staff("marketplace")] },
  v4Carts: ownList("lines"),
  v4Wishlists: ownList("items"),
};

/*
 * Decides who may read, create and change products, promotions, stores, carts and wishlists. Small
 * conditions on a requested write are joined with `all`, where every one must hold, into rules
 * that each describe one action, such as editing for review or counting stock. The wrappers
 * `bySeller`, `byStaff` and `byStoreOwner` add the question who is asking. `shopAccess` then lists
 * the finished rules per collection as alternatives: a write passes if it fits one of them
 * completely.
 */
import { contactProblem } from "../../src/base/contact-details";
import { asList, asRecord } from "../../src/lib/records";
import { isListingPhotoOf } from "../../src/platform/stored-files";
import { normalizeSale } from "../../src/pricing/sale";
import { MAX_PROMOTION_NAME, PROMOTION, validatePromotion } from "../../src/shop/promotion";
import { publishedStoreProblem, SELLER_STORE, STORE_PROFILE } from "../../src/shop/seller-store";
import {
  hasPrice,
  LISTED_STATUSES,
  PRODUCT_CONTENT,
  SHOP_PRODUCT,
  toShopProduct,
} from "../../src/shop/shop-product";
import {
  type AccessTable,
  all,
  approvedSeller,
  type CollectionAccess,
  changesOnly,
  ignoringFields,
  isCreatedNow,
  isNow,
  keepsField,
  moves,
  own,
  ownId,
  type RequestedWrite,
  signed,
  staff,
  validFields,
  where,
} from "./rules";

/**
 * Limits the promotion id inside a sale, which is stored with the product and so loaded along with
 * it.
 */
const MAX_ID_LENGTH = 100;

/**
 * `Object.keys` returns plain strings; the cast restores the field names that `validFields` is
 * given below. A field added to `PRODUCT_CONTENT` becomes editable by sellers without a change
 * here.
 */
const CONTENT = Object.keys(PRODUCT_CONTENT.fields) as (keyof typeof PRODUCT_CONTENT.fields)[];

/** A product on sale needs a price; drafts may lack one. */
function isPriced({ after }: RequestedWrite): boolean {
  // Options count like the product itself: a price of 900 with an option at -900 fails, because
  // `every` covers both. Without options, the product's price alone decides.
  const { status, priceBdt, variants } = toShopProduct("", after);
  return status === "draft" || [{ priceBdt }, ...variants].every(hasPrice);
}

/** New pictures must be from the seller's own folder. */
const hasOwnPhotos = ({ uid, before, after }: RequestedWrite): boolean =>
  asList(after.images).every(
    (photo) => asList(before.images).includes(photo) || isListingPhotoOf(uid, photo),
  );

/**
 * The move from `undefined` means that there was no status before, which is true of a new product.
 * "active" isn't among the targets, so a product can't skip the review. `soldCount` has to stay
 * out of the write, or a seller could invent past sales.
 */
const startsUnsold = all(
  validFields(SHOP_PRODUCT, "sellerId", "status", "createdAt", ...CONTENT),
  moves("status", [undefined], ["draft", "pending_review"]),
  isPriced,
  hasOwnPhotos,
  isCreatedNow,
);

/** Staff approve the version that they have seen; `updatedAt` identifies it. */
const editsForReview = all(
  ({ after, now }: RequestedWrite) => isNow(after.updatedAt, now),
  validFields(SHOP_PRODUCT, "status", ...CONTENT),
  ({ before, after }: RequestedWrite) =>
    after.status === "pending_review" || (before.status === "draft" && after.status === "draft"),
  isPriced,
  hasOwnPhotos,
);

/**
 * Changing the stock needs no review. It also moves a product between "on sale" and "sold out".
 */
const countsStock = all(
  validFields(SHOP_PRODUCT, "stock", "variantStock", "lowStockThreshold", "status"),
  (change) =>
    keepsField("status")(change) || moves("status", LISTED_STATUSES, LISTED_STATUSES)(change),
);

/**
 * Taking a product off the shop needs no review, but this rule has no way back: a seller's
 * delisted product must pass through "pending_review" again.
 */
const delists = all(
  changesOnly("status", "updatedAt"),
  moves("status", LISTED_STATUSES, ["delisted"]),
);

/** Accepts only the fields of a promotion, because every visitor of the shop loads them. */
function isSale(stored: unknown): boolean {
  // `normalizeSale` tells whether the value is a sale at all, and its result shows which fields a
  // sale has. A name in the stored value that the result lacks makes the check fail, so nobody can
  // attach extra data. A missing label counts as an empty one.
  const sale = normalizeSale(stored);
  return (
    sale !== null &&
    Object.keys(asRecord(stored)).every((name) => Object.hasOwn(sale, name)) &&
    (sale.label ?? "").length <= MAX_PROMOTION_NAME &&
    !contactProblem(sale.label ?? "") &&
    sale.promotionId.length <= MAX_ID_LENGTH
  );
}

/**
 * Null ends a sale. The price and status aren't among the allowed fields, so a sale can begin
 * without review but can't carry another change along.
 */
const setsSale = all(
  changesOnly("sale", "updatedAt"),
  ({ after }) => after.sale === null || isSale(after.sale),
);

const promotes = all(
  ignoringFields(["startsAt", "endsAt"], validFields(PROMOTION)),
  isCreatedNow,
  ({ after }: RequestedWrite) => {
    // Turns the stored promotion back into the input of the form, whose percentage is text: 20
    // becomes "20". The server thus applies the same checks as the form, and a single error
    // refuses the write. `cancelled` is taken out and checked separately, since a promotion can't
    // begin as cancelled.
    const { percentOff, cancelled, ...form } = PROMOTION(after);
    const errors = validatePromotion({ ...form, percentOff: String(percentOff) }, Date.now());
    return !cancelled && Object.keys(errors).length === 0;
  },
);

/**
 * Works in one direction: `cancelled` must be true afterwards, so this rule can't revive a
 * promotion.
 */
const endsPromotion = all(
  validFields(PROMOTION, "cancelled", "cancelledAt"),
  ({ after }: RequestedWrite) => after.cancelled === true,
);

/**
 * In characters, and inclusive: a note of 2,000 passes, one of 2,001 doesn't.
 */
const MAX_NOTE_LENGTH = 2_000;

/**
 * Approval must leave no note behind. An empty string isn't null and fails too, so one write can
 * never be both an approval and a rejection.
 */
const lists = all(
  moves("status", ["pending_review"], ["active"]),
  ({ after }: RequestedWrite) => (after.rejectionNote ?? null) === null,
);

/** The note stays until staff approve the product; the seller can't remove it. */
const turnsDown = all(
  moves("status", ["pending_review", ...LISTED_STATUSES], ["delisted"]),
  ({ after: { rejectionNote: note } }: RequestedWrite) =>
    typeof note === "string" && note.length <= MAX_NOTE_LENGTH,
);

/**
 * `changesOnly` doesn't name the signature fields, because `signed` deals with them. The price
 * isn't checked again: under these rules a product reaches "pending_review" only through
 * `startsUnsold` or `editsForReview`, and both demand one.
 */
const reviews = signed(
  all(
    changesOnly("status", "rejectionNote", "updatedAt"),
    (change: RequestedWrite) => lists(change) || turnsDown(change),
  ),
);

/** Restocks the goods of a cancelled order. */
const putsStockBack = all(
  validFields(SHOP_PRODUCT, "stock", "variantStock", "soldCount", "status"),
  (change) => keepsField("status")(change) || moves("status", ["sold_out"], ["active"])(change),
);

/**
 * Ownership alone isn't enough: an applicant whose approval is still missing is refused even for
 * products under their own id.
 */
const bySeller = (what: (change: RequestedWrite) => boolean) =>
  all(own("sellerId"), approvedSeller, what);
/**
 * Changes need the "manage" level, whereas `staff("marketplace")` without a level is what the
 * table uses for reading.
 */
const byStaff = (what: (change: RequestedWrite) => boolean) =>
  all(staff("marketplace", "manage"), what);

const STORE_FIELDS = Object.keys(STORE_PROFILE.fields) as (keyof typeof STORE_PROFILE.fields)[];

/**
 * New pictures must be from the seller's own folder: files elsewhere could change after the
 * review.
 */
const hasOwnPictures = ({ uid, after, changed }: RequestedWrite): boolean =>
  (["logoUrl", "bannerUrl"] as const).every(
    (name) => !changed.includes(name) || !after[name] || isListingPhotoOf(uid, after[name]),
  );

/**
 * Together with `ownId` in `byStoreOwner`, this makes the document's id, `sellerId` and the
 * caller's id the same, so an account can have one store at most.
 */
const beginsStore = all(
  validFields(SELLER_STORE, ...STORE_FIELDS, "sellerId", "status", "createdAt"),
  isCreatedNow,
  hasOwnPictures,
  ({ uid, after }: RequestedWrite) => after.sellerId === uid && after.status === "draft",
);

/** A published store stays published, and a store under review can't change. */
const savesStore = all(
  validFields(SELLER_STORE, ...STORE_FIELDS, "status", "rejectionNote"),
  hasOwnPictures,
  ({ before, after, changed }: RequestedWrite) => {
    const isPublished = before.status === "published";
    // Checks just the texts that this write changes, so an older text can't block an unrelated
    // edit. Drafts skip the check because staff read them before buyers do. The note must be empty
    // afterwards, so saving clears what staff wrote.
    const texts = Object.entries(STORE_PROFILE(after)).filter(([name]) => changed.includes(name));
    return (
      before.status !== "pending_review" &&
      after.status === (isPublished ? "published" : "draft") &&
      after.rejectionNote === "" &&
      !(isPublished && publishedStoreProblem(Object.fromEntries(texts)))
    );
  },
);

/**
 * Submitting can't change the content in the same write; the owner has to save first and submit
 * then.
 */
const submitsStore = all(
  validFields(SELLER_STORE, "status", "rejectionNote"),
  ({ after }: RequestedWrite) => after.status === "pending_review" && after.rejectionNote === "",
);

/**
 * "draft" is the rejection: it returns the store to its owner, who can edit it again, with a note
 * if staff add one.
 */
const decidesOnStore = signed(
  all(
    validFields(SELLER_STORE, "status", "rejectionNote"),
    moves("status", ["pending_review"], ["published", "draft"]),
  ),
);

const byStoreOwner = (what: (change: RequestedWrite) => boolean) =>
  all(ownId, approvedSeller, what);

/** One list per account, with the account's id as its name. */
function ownList(field: string): CollectionAccess {
  // The id and `userId` must both be the caller's. The same rule serves creating and updating, so
  // a list can be written without knowing whether it exists.
  const keepsList = all(
    ownId,
    changesOnly("userId", field, "updatedAt"),
    ({ uid, after }) => after.userId === uid && Array.isArray(after[field]),
  );
  return { read: [ownId], create: [keepsList], update: [keepsList] };
}

/**
 * Rules in one list don't combine. A write that changes both the stock and the sale of an active
 * product fits neither `countsStock` nor `setsSale`, so it must be sent as two writes. No
 * collection here has a `delete` rule.
 */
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
  v4Promotions: {
    read: [own("sellerId")],
    create: [bySeller(promotes)],
    // Allows repeating the write, with changes too, after its answer was lost.
    update: [bySeller(promotes), bySeller(endsPromotion)],
  },
  v4SellerStores: {
    read: [where("status", "published"), ownId, staff("marketplace")],
    create: [byStoreOwner(beginsStore)],
    update: [byStoreOwner(savesStore), byStoreOwner(submitsStore), byStaff(decidesOnStore)],
  },
  v4Carts: ownList("lines"),
  v4Wishlists: ownList("items"),
};

import { collection, doc, serverTimestamp } from "firebase/firestore";
import { decide } from "../account/staff-decision";
import { editOf } from "../lib/record-edit";
import { attempt, messageOr, Refused, type Result } from "../lib/result";
import type { Sentence } from "../lib/sentence";
import { toMillis } from "../lib/time";
import { db } from "../platform/handles";
import { withEdit } from "../platform/save-edit";
import { runTransaction } from "../platform/transaction";
import { addNow, updateNow } from "../platform/write-now";
import { PRODUCTS, readProduct } from "./live-products";
import { mergeStockCount, type StockCounts } from "./merge-stock-count";
import {
  LISTED_STATUSES,
  type ProductStatus,
  type ShopProduct,
  type ShopProductFields,
} from "./shop-product";

/** Creates an id before the product is saved. */
export const newShopProductId = (): string => doc(collection(db, PRODUCTS)).id;

/**
 * Submits a new product for review; returns its id, or throws the platform's error. Sending the
 * same `id` again, after a lost answer, replaces the product instead of adding a second one.
 */
export const createShopProduct = (
  sellerId: string,
  fields: ShopProductFields,
  id: string = newShopProductId(),
): Promise<string> =>
  runTransaction(db, async (transaction) => {
    const document = await transaction.get(doc(db, PRODUCTS, id));
    const sent = { ...fields, status: "pending_review", updatedAt: serverTimestamp() };
    if (document.exists()) {
      const now = readProduct(document);
      const seen = { stock: now.stock + now.soldCount, variantStock: {}, soldCount: 0 };
      transaction.update(document.ref, { ...sent, ...mergeStockCount(fields, seen, now) });
    } else {
      transaction.set(document.ref, { sellerId, ...sent, createdAt: serverTimestamp() });
    }
    return id;
  });

/** Saves a new product as a draft. */
export async function createShopProductDraft(
  sellerId: string,
  fields: ShopProductFields,
): Promise<string> {
  const times = { createdAt: serverTimestamp(), updatedAt: serverTimestamp() };
  const draft = { sellerId, ...fields, status: "draft", ...times };
  return (await addNow(collection(db, PRODUCTS), draft)).id;
}

const saying = (fallback: Sentence) => ({
  tag: "[v4 shop] changing a product failed:",
  fallback: messageOr(fallback),
});

const update = (
  productId: string,
  changes: Partial<ShopProduct>,
  fallback: Sentence,
): Promise<Result> =>
  attempt(
    () => updateNow(doc(db, PRODUCTS, productId), { ...changes, updatedAt: serverTimestamp() }),
    saying(fallback),
  );

/** Updates a product in a transaction, based on its current stored state. */
const updateFrom = (
  productId: string,
  changesTo: (stored: ShopProduct) => Partial<ShopProduct>,
  fallback: Sentence,
): Promise<Result> =>
  attempt(
    () =>
      runTransaction(db, async (transaction) => {
        const document = await transaction.get(doc(db, PRODUCTS, productId));
        if (!document.exists())
          throw new Refused({
            en: "This product is no longer in your store.",
            bn: "পণ্যটি আর আপনার স্টোরে নেই।",
          });
        const changes = changesTo(readProduct(document));
        transaction.update(document.ref, { ...changes, updatedAt: serverTimestamp() });
      }),
    saying(fallback),
  );

/**
 * The product as it was when the seller opened it, and a function that reads it as the editor
 * does.
 */
export type OpenedProduct = {
  seen: ShopProduct;
  fieldsOf: (product: ShopProduct) => ShopProductFields;
};

/** Stock is merged separately, and the options are changed as one value. */
const contentOf = ({ stock, variantStock, variants, ...content }: ShopProductFields) => ({
  ...content,
  variants: [variants],
});

/**
 * Merges the seller's edits into the stored product: unchanged fields keep changes from another
 * device, and stock sold in the meantime stays sold.
 */
function withTyped(
  typed: ShopProductFields,
  { seen, fieldsOf }: OpenedProduct,
  now: ShopProduct,
): ShopProductFields {
  const edit = editOf(contentOf(fieldsOf(seen)), contentOf(typed));
  const { variants: options, ...content } = withEdit(contentOf(fieldsOf(now)), edit);
  const variants = options.flat();
  const counts = variants.map(({ id }): [id: string, count: number] => [
    id,
    typed.variantStock[id] ?? now.variantStock[id] ?? 0,
  ]);
  const wanted = { stock: typed.stock, variantStock: Object.fromEntries(counts) };
  return { ...content, variants, ...mergeStockCount(wanted, seen, now) };
}

const saveFields = (
  productId: string,
  fields: ShopProductFields,
  status: ProductStatus,
  opened: OpenedProduct | undefined,
  fallback: Sentence,
): Promise<Result> =>
  opened
    ? updateFrom(productId, (now) => ({ ...withTyped(fields, opened, now), status }), fallback)
    : update(productId, { ...fields, status }, fallback);

export const saveShopProductDraft = (
  productId: string,
  fields: ShopProductFields,
  opened?: OpenedProduct,
): Promise<Result> =>
  saveFields(productId, fields, "draft", opened, {
    en: "Could not save this draft.",
    bn: "ড্রাফট সেভ হয়নি।",
  });

/**
 * Submits an edited product for review. A listed product is hidden from the shop until it is
 * approved.
 */
export const submitShopProduct = (
  productId: string,
  fields: ShopProductFields,
  opened?: OpenedProduct,
): Promise<Result> =>
  saveFields(productId, fields, "pending_review", opened, {
    en: "Could not save this product.",
    bn: "পণ্যটি সেভ হয়নি।",
  });

export const resubmitShopProduct = (productId: string): Promise<Result> =>
  update(
    productId,
    { status: "pending_review" },
    { en: "Could not resubmit this product.", bn: "পণ্যটি আবার জমা হয়নি।" },
  );

const REVIEWED_PRODUCT = {
  name: "product",
  field: "status",
  waiting: "pending_review",
  done: { active: "listed it", delisted: "delisted it" },
};

/** The version that staff reviewed; the seller may have changed the product since. */
type SeenProduct = Pick<ShopProduct, "id" | "updatedAt">;

const review = (
  { id, updatedAt }: SeenProduct,
  changes: Partial<ShopProduct>,
  fallback: Sentence,
): Promise<Result> =>
  decide(
    REVIEWED_PRODUCT,
    doc(db, PRODUCTS, id),
    {
      changes: () => changes,
      isAsSeen: (stored) => toMillis(stored.updatedAt) === updatedAt,
    },
    saying(fallback),
  );

export const approveShopProduct = (seen: SeenProduct): Promise<Result> =>
  review(seen, { status: "active", rejectionNote: null }, "Could not approve this product.");

/** The note is shown to the seller. */
export const rejectShopProduct = (seen: SeenProduct, note = ""): Promise<Result> =>
  review(
    seen,
    { status: "delisted", rejectionNote: note.trim() },
    "Could not reject this product.",
  );

export const setShopProductStatus = (
  productId: string,
  { status, stock }: { status: ProductStatus; stock?: number },
): Promise<Result> =>
  update(
    productId,
    { status, ...(stock !== undefined && { stock }) },
    { en: "Could not update this product.", bn: "পণ্যটি বদলানো যায়নি।" },
  );

type StockChange = {
  stock?: number;
  /** By option id; missing options keep their stock. */
  variantStock?: Record<string, number>;
  lowStockThreshold?: number;
};

/**
 * Updates a product's stock. `seen` is the product when its seller started typing. A listed
 * product without stock becomes sold out, and is listed again when it has stock.
 */
export const updateShopProductStock = (
  seen: StockCounts & Pick<ShopProduct, "id">,
  { stock = seen.stock, variantStock = {}, lowStockThreshold }: StockChange,
): Promise<Result> =>
  updateFrom(
    seen.id,
    (stored) => {
      const options = stored.variants.map(({ id }): [string, number] => [
        id,
        variantStock[id] ?? seen.variantStock[id] ?? stored.variantStock[id] ?? 0,
      ]);
      const counts = mergeStockCount(
        { stock, variantStock: Object.fromEntries(options) },
        seen,
        stored,
      );
      return {
        ...counts,
        ...(lowStockThreshold !== undefined && { lowStockThreshold }),
        ...(LISTED_STATUSES.includes(stored.status) && {
          status: counts.stock > 0 ? "active" : "sold_out",
        }),
      };
    },
    { en: "Could not update stock.", bn: "স্টক বদলানো যায়নি।" },
  );

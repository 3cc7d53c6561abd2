import { sellerPaths, shopPaths } from "../../../src/base/paths";
import { asRecord, asTexts } from "../../../src/lib/records";
import { toMillis } from "../../../src/lib/time";
import { productTitle } from "../../../src/shop/product-texts";
import { type ShopProduct, toShopProduct } from "../../../src/shop/shop-product";
import { Time } from "../../platform/values";
import type { Store, StoredChange } from "../../store";
import { notify } from "../account/notifications";
import { findingsInTexts } from "../check-texts";

/** Why a person has to look at a product before it is sold; its seller reads it, too. */
function findingsOn(product: ShopProduct): string[] {
  const { title, brand, model, description, handlingNotes, deliveryNotes, variants } = product;
  const options = variants.flatMap(({ color, size }) => [color, size]);
  return [
    ...(product.images.length === 0 ? ["Add at least one photo."] : []),
    ...findingsInTexts([
      title,
      brand,
      model,
      description,
      handlingNotes,
      deliveryNotes,
      ...options,
    ]),
  ];
}

/** Whether a seller has just sent it, and not the check itself looked at it. */
const isSent = ({ before, data }: StoredChange): boolean =>
  data.status === "pending_review" &&
  (before?.status !== "pending_review" || toMillis(before.updatedAt) !== toMillis(data.updatedAt));

/** Puts a product on sale that its seller has submitted, unless something keeps it for staff. */
export function reviewProduct(change: StoredChange, store: Store): void {
  if (!isSent(change)) return;
  const { id, path, before, data } = change;
  const product = toShopProduct(id, data);
  const flags = findingsOn(product);
  if (flags.length === 0) {
    const status = product.stock > 0 ? "active" : "sold_out";
    const updatedAt = new Time(Date.now());
    store.write((batch) => batch.update(path, { "moderation.flags": [], status, updatedAt }));
    return;
  }
  const known = before?.status === "pending_review" ? asTexts(asRecord(data.moderation).flags) : [];
  store.write((batch) => {
    batch.update(path, { "moderation.flags": flags });
    if (known.join() === flags.join()) return;
    notify(batch, {
      userId: product.sellerId,
      type: "product_checked",
      body: `The Zemora team takes a closer look at "${productTitle(product)}", usually within 24 hours. ${flags.join(" ")}`,
      link: sellerPaths.editProduct(id),
    });
  });
}

/** Tells a seller how the check has ended, whoever has made it. */
export function tellOfReview({ id, before, data }: StoredChange, store: Store): void {
  if (before?.status !== "pending_review") return;
  const product = toShopProduct(id, data);
  const { status, sellerId: userId } = product;
  if (status === "pending_review" || status === "draft") return;
  const name = `"${productTitle(product)}"`;
  store.write((batch) =>
    notify(
      batch,
      status === "delisted"
        ? {
            userId,
            type: "product_rejected",
            body: `${name} was not approved for Zem Shop. Change it and submit it again.`,
            link: sellerPaths.editProduct(id),
          }
        : {
            userId,
            type: "product_approved",
            body: `${name} is in Zem Shop now.`,
            link: shopPaths.product(id),
          },
    ),
  );
}

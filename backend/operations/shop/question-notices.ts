import { shopPaths } from "../../../src/base/paths";
import { HOUR_MS, MINUTE_MS } from "../../../src/lib/time";
import { PRODUCT_QUESTION } from "../../../src/shop/product-question";
import { productTitle } from "../../../src/shop/product-texts";
import { toShopProduct } from "../../../src/shop/shop-product";
import { createLimit } from "../../limits";
import type { Store, StoredChange } from "../../store";
import { notify } from "../account/notifications";

function noticeAbout(productId: string, store: Store) {
  const product = toShopProduct(productId, store.get(`v4SellerProducts/${productId}`) ?? {});
  return {
    type: "product_question" as const,
    product: productTitle(product),
    link: `${shopPaths.product(productId)}#product-questions`,
  };
}

/** Whoever asks more is read on the products' pages. */
const questionsOf = createLimit(20, HOUR_MS);

export function tellSeller({ data }: StoredChange, store: Store): void {
  const { sellerId, askerId, productId, question, answered, createdAt } = PRODUCT_QUESTION(data);
  const now = Date.now();
  const isNew = now - createdAt < MINUTE_MS;
  if (answered || !isNew || questionsOf.isReached(askerId, now)) return;
  questionsOf.count(askerId, now);
  const { product, ...notice } = noticeAbout(productId, store);
  const title = `New question about ${product}`;
  store.write((batch) => notify(batch, { ...notice, userId: sellerId, title, body: question }));
}

export function tellAsker({ before, data }: StoredChange, store: Store): void {
  const { askerId, productId, answer, answered } = PRODUCT_QUESTION(data);
  if (!answered || before?.answered === true) return;
  const { product, ...notice } = noticeAbout(productId, store);
  const title = `Your question about ${product} was answered`;
  store.write((batch) => notify(batch, { ...notice, userId: askerId, title, body: answer }));
}

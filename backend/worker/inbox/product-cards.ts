import { shopPaths } from "../../../src/base/paths";
import { effectivePrice } from "../../../src/pricing/sale";
import { isPurchasable, toShopProduct } from "../../../src/shop/shop-product";
import type { Plain } from "../../platform/values";
import type { Store } from "../../store";

/** Products as their cards show them in a conversation, at today's price; what is sold out has none. */
export const productCards = (
  { get }: Pick<Store, "get">,
  ids: readonly string[],
  now: number,
): Plain[] =>
  ids
    .map((id) => toShopProduct(id, get(`v4SellerProducts/${id}`) ?? {}))
    .filter(isPurchasable)
    .map((product) => ({
      id: product.id,
      title: product.title,
      image: product.images[0] ?? "",
      url: shopPaths.product(product.id),
      priceBdt: effectivePrice(product, product.priceBdt, now).price,
    }));

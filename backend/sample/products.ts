/*
 * Turns the goods tables of three sellers into product documents. Stock, photos and sales are
 * converted from their short form, and the remaining content goes through PRODUCT_CONTENT. Dates
 * count from the moment of import.
 */
import { DAY_MS } from "../../src/lib/time";
import { PRODUCT_CONTENT } from "../../src/shop/shop-product";
import { makeVariantId } from "../../src/shop/variant-grid";
import { type Plain, Time } from "../platform/values";
import { beauty } from "./goods/beauty";
import { electronics } from "./goods/electronics";
import { fashion } from "./goods/fashion";
import { food } from "./goods/food";
import type { Goods } from "./goods/goods";
import { hobbies } from "./goods/hobbies";
import { home } from "./goods/home";
import { outdoors } from "./goods/outdoors";
import { unlisted } from "./goods/unlisted";
import { PEOPLE } from "./people";

const now = Date.now();

/**
 * A plain number means a product without variants. Otherwise each option becomes a variant, at the
 * product's price unless it has its own, and options with 3 and 2 pieces give a stock of 5.
 */
const stockOf = (stock: Goods["stock"], priceBdt: number) => {
  if (typeof stock === "number") return { priceBdt, stock, variants: [], variantStock: {} };
  const variants = stock.map(({ color = "", size = "", priceBdt: price = priceBdt }) => ({
    id: makeVariantId(color, size),
    color,
    size,
    sku: "",
    priceBdt: price,
  }));
  // Variants and options share their positions, which is how each stock finds the id of its
  // variant.
  return {
    priceBdt,
    stock: stock.reduce((sum, option) => sum + option.stock, 0),
    variants,
    variantStock: Object.fromEntries(stock.map((option, at) => [variants[at]?.id, option.stock])),
  };
};

const daysFromNow = (days: number): Time => new Time(now + days * DAY_MS);

const documentsOf = (
  { uid: sellerId }: { uid: string },
  district: string,
  goods: Record<string, Goods>,
): [string, Plain][] =>
  Object.entries(goods).map(([name, product], at) => {
    const { photos, priceBdt, stock, sale, status = "active", soldCount = 0, ...more } = product;
    const { rejectionNote = null, ...content } = more;
    // Negative days by position in the seller's joined tables: the first product is 2 days old,
    // the second 5 and the third 8.
    const age = -(at * 3 + 2);
    const createdAt = daysFromNow(age);
    const fields = PRODUCT_CONTENT({
      condition: "New",
      district,
      images: photos.map((photo) => `/images/products/${photo}.webp`),
      ...content,
      ...stockOf(stock, priceBdt),
    });
    // Values from PRODUCT_CONTENT win over the raw content, and keys that it doesn't return are
    // kept. A sale without a start begins 30 days before its end, but not before the product
    // exists: for a product 5 days old and a sale that ends in 10 days, that is 5 days ago instead
    // of 20.
    return [
      `v4SellerProducts/sample-${name}`,
      {
        sellerId,
        ...content,
        ...fields,
        status,
        rejectionNote,
        soldCount,
        sale: sale
          ? {
              percentOff: sale.percentOff,
              startsAt: daysFromNow(sale.startsIn ?? Math.max(age, sale.endsIn - 30)),
              endsAt: daysFromNow(sale.endsIn),
              promotionId: `sample-promotion-${name}`,
              label: "Season sale",
            }
          : null,
        createdAt,
        updatedAt: createdAt,
      },
    ];
  });

/** Products of the sample sellers. */
export const productDocuments: Record<string, Plain> = Object.fromEntries([
  ...documentsOf(PEOPLE.seller, "Dhaka", { ...electronics, ...outdoors, ...unlisted }),
  ...documentsOf(PEOPLE.beautySeller, "Chittagong", { ...fashion, ...beauty }),
  ...documentsOf(PEOPLE.homeSeller, "Dhaka", { ...home, ...food, ...hobbies }),
]);

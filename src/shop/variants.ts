import { formatTaka } from "../lib/money";
import { ownValue } from "../lib/records";

/** A combination of colour and size. Its stock is in the product's `variantStock`. */
export type ShopVariant = {
  id: string;
  /** Empty for a product without colours; `size` works the same way. */
  color: string;
  size: string;
  sku: string;
  priceBdt: number;
};

export type VariantWithStock = ShopVariant & { stock: number };

type Options = {
  variants?: readonly ShopVariant[];
  variantStock?: Readonly<Record<string, number>>;
};

/** The most combinations of colour and size for one product. */
export const MAX_VARIANTS = 60;

export const DEFAULT_LOW_STOCK_THRESHOLD = 3;

export const hasVariants = ({ variants }: Options): boolean => Boolean(variants?.length);

const withStock = (
  { variantStock = {} }: Options,
  variant: ShopVariant | undefined,
): VariantWithStock | null =>
  variant ? { ...variant, stock: ownValue(variantStock, variant.id) ?? 0 } : null;

export const variantById = (
  product: Options,
  id: string | null | undefined,
): VariantWithStock | null =>
  withStock(product, id ? product.variants?.find((variant) => variant.id === id) : undefined);

export const findVariant = (
  product: Options,
  color: string,
  size: string,
): VariantWithStock | null =>
  withStock(
    product,
    product.variants?.find((variant) => variant.color === color && variant.size === size),
  );

/** The available stock of the product or of one of its options. */
export const availableStock = (product: Options & { stock: number }, variantId?: string): number =>
  hasVariants(product) ? (variantById(product, variantId)?.stock ?? 0) : product.stock;

export const uniqueVariantValues = (
  variants: readonly ShopVariant[],
  field: "color" | "size",
): string[] => [...new Set(variants.map((variant) => variant[field]).filter(Boolean))];

/** Such as "Red / M", or only one of the two. */
export const variantOptionLabel = ({ color, size }: { color: string; size: string }): string =>
  [color, size].filter((value) => value.trim()).join(" / ");

/** Such as "৳1,200 – ৳1,800" for options with different prices, without a sale. */
export function priceRangeLabel(product: Options & { priceBdt: number }): string {
  const prices = product.variants?.map(({ priceBdt }) => priceBdt) ?? [];
  if (prices.length === 0) prices.push(product.priceBdt);
  const ends = new Set([Math.min(...prices), Math.max(...prices)]);
  return [...ends].map(formatTaka).join(" – ");
}

/** The options without stock. */
export const soldOutOptions = ({ variants = [], variantStock = {} }: Options): ShopVariant[] =>
  variants.filter(({ id }) => (ownValue(variantStock, id) ?? 0) <= 0);

/** Whether the product, or one of its options, has no stock. */
export const hasSoldOutPart = (product: Options & { stock: number }): boolean =>
  product.stock <= 0 || soldOutOptions(product).length > 0;

/** The price of the cheapest option that can be bought; the stored price if there is none. */
export function lowestPrice(product: Options & { priceBdt: number }): number {
  const { variants = [], priceBdt } = product;
  const soldOut = new Set(soldOutOptions(product));
  const prices = variants
    .filter((option) => !soldOut.has(option) && option.priceBdt >= 1)
    .map((option) => option.priceBdt);
  return prices.length > 0 ? Math.min(...prices) : priceBdt;
}

/** False when sold out. A threshold of 0 turns the warning off. */
export function isLowStock(stock: number, threshold?: number): boolean {
  const limit = threshold !== undefined && threshold >= 0 ? threshold : DEFAULT_LOW_STOCK_THRESHOLD;
  return stock > 0 && stock <= limit;
}

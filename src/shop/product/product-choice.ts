import { asRecord } from "../../lib/records";
import type { ShopProduct } from "../shop-product";
import {
  DEFAULT_LOW_STOCK_THRESHOLD,
  findVariant,
  hasVariants,
  uniqueVariantValues,
  type VariantWithStock,
} from "../variants";

export type OptionField = "color" | "size";

export type PickedVariant = Record<OptionField, string>;

const MAX_QUANTITY = 10;

/** Buyers are told that little is left of three pieces at least, also when the seller isn't. */
const isLow = ({ lowStockThreshold }: ShopProduct, stock: number): boolean =>
  stock > 0 && stock <= Math.max(lowStockThreshold, DEFAULT_LOW_STOCK_THRESHOLD);

/** What can be picked: both lists are empty for a product without options. */
const optionValues = ({ variants }: ShopProduct): Record<OptionField, string[]> => ({
  color: uniqueVariantValues(variants, "color"),
  size: uniqueVariantValues(variants, "size"),
});

/** The first colour and the first size, whether or not they go together. */
export function firstPick(product: ShopProduct): PickedVariant {
  const { color, size } = optionValues(product);
  return { color: color[0] ?? "", size: size[0] ?? "" };
}

/** What was picked earlier, as far as the product still comes in it; else the first. */
export function readPick(product: ShopProduct, earlier: unknown): PickedVariant {
  const values = optionValues(product);
  const { color, size } = asRecord(earlier);
  const first = firstPick(product);
  return {
    color: values.color.find((value) => value === color) ?? first.color,
    size: values.size.find((value) => value === size) ?? first.size,
  };
}

export type ProductChoice = {
  /** Null for a product without options, and for a colour and size that don't go together. */
  variant: VariantWithStock | null;
  /** The colour and size picked don't go together. */
  isMissing: boolean;
  available: number;
  /** Before any sale. */
  basePriceBdt: number;
  soldOut: boolean;
  isLow: boolean;
  /** The most pieces that are offered at once. */
  maxQuantity: number;
};

/** What the buyer would get for the colour and size picked. */
export function readChoice(product: ShopProduct, { color, size }: PickedVariant): ProductChoice {
  const variant = findVariant(product, color, size);
  const isMissing = hasVariants(product) && !variant;
  const available = hasVariants(product) ? (variant?.stock ?? 0) : product.stock;
  const soldOut = product.status === "sold_out" || available <= 0;
  return {
    variant,
    isMissing,
    available,
    basePriceBdt: variant?.priceBdt ?? product.priceBdt,
    soldOut,
    isLow: !soldOut && isLow(product, available),
    maxQuantity: Math.max(1, Math.min(available, MAX_QUANTITY)),
  };
}

/** How one colour (or size) stands together with the size (or colour) that is picked. */
export type ValueState = {
  value: string;
  /** Nothing is left of it in any option. */
  soldOut: boolean;
  /** Pieces with what else is picked; null when the two don't go together. */
  stock: number | null;
  isLow: boolean;
};

export function valueStates(
  product: ShopProduct,
  field: OptionField,
  picked: PickedVariant,
): ValueState[] {
  return optionValues(product)[field].map((value) => {
    const stocks = product.variants
      .filter((variant) => variant[field] === value)
      .map(({ id }) => product.variantStock[id] ?? 0);
    const pair: PickedVariant = { ...picked, [field]: value };
    const stock = findVariant(product, pair.color, pair.size)?.stock ?? null;
    return {
      value,
      soldOut: stocks.reduce((sum, pieces) => sum + pieces, 0) <= 0,
      stock,
      isLow: isLow(product, stock ?? 0),
    };
  });
}

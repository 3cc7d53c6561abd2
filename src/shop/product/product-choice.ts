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

/** Buyers see "low stock" from three pieces down, even if the seller's own threshold is lower. */
const isLow = ({ lowStockThreshold }: ShopProduct, stock: number): boolean =>
  stock > 0 && stock <= Math.max(lowStockThreshold, DEFAULT_LOW_STOCK_THRESHOLD);

/** The selectable colours and sizes; both lists are empty for a product without options. */
const optionValues = ({ variants }: ShopProduct): Record<OptionField, string[]> => ({
  color: uniqueVariantValues(variants, "color"),
  size: uniqueVariantValues(variants, "size"),
});

/** The first colour and the first size, even if that combination doesn't exist. */
export function firstPick(product: ShopProduct): PickedVariant {
  const { color, size } = optionValues(product);
  return { color: color[0] ?? "", size: size[0] ?? "" };
}

/** The earlier selection, if the product still has it; otherwise the first values. */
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
  /** Null for a product without options, and for a combination that doesn't exist. */
  variant: VariantWithStock | null;
  /** The selected colour isn't available in the selected size. */
  isMissing: boolean;
  available: number;
  /** The price without a sale. */
  basePriceBdt: number;
  soldOut: boolean;
  isLow: boolean;
  /** The largest selectable quantity. */
  maxQuantity: number;
};

/** The option that matches the selected colour and size. */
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

/**
 * The availability of one colour with the selected size, or of one size with the selected colour.
 */
export type OptionAvailability = {
  value: string;
  /** Sold out in every combination. */
  soldOut: boolean;
  /** The stock of the combination; null when it doesn't exist. */
  stock: number | null;
  isLow: boolean;
};

export function optionAvailability(
  product: ShopProduct,
  field: OptionField,
  picked: PickedVariant,
): OptionAvailability[] {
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

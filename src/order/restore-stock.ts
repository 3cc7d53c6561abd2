import { roundHalfUp } from "../lib/money";
import { asNumber, isRecord } from "../lib/records";

/** The fields of a stored product that change when stock is sold or returned. */
export type StockFields = {
  stock?: unknown;
  variantStock?: unknown;
  soldCount?: unknown;
  status?: unknown;
};

export type StockPatch = {
  stock: number;
  variantStock?: Record<string, unknown>;
  soldCount?: number;
  status?: "active" | "sold_out";
};

type StockLine = { variantId?: string | null; quantity: unknown };

const piecesOf = ({ quantity }: StockLine): number => Math.max(0, roundHalfUp(asNumber(quantity)));

/** The stock after adding `pieces` to the ordered option, or to the product itself. */
function countPieces(
  { stock, variantStock }: StockFields,
  { variantId }: StockLine,
  pieces: number,
): Pick<StockPatch, "stock" | "variantStock"> {
  // A product that no longer has options keeps an empty list of them.
  const hasOptions = isRecord(variantStock) && Object.keys(variantStock).length > 0;
  if (!variantId || !hasOptions) return { stock: asNumber(stock) + pieces };
  const held = Object.hasOwn(variantStock, variantId) ? asNumber(variantStock[variantId]) : 0;
  const counts = { ...variantStock, [variantId]: held + pieces };
  const sum = Object.values(counts).reduce<number>(
    (all, count) => all + Math.max(0, asNumber(count)),
    0,
  );
  return { variantStock: counts, stock: sum };
}

/** The changes to a product that put an order's pieces back on sale. */
export function restoreStockPatch(product: StockFields, line: StockLine): StockPatch {
  const pieces = piecesOf(line);
  const counts = countPieces(product, line, pieces);
  const { soldCount, status } = product;
  return {
    ...counts,
    ...(typeof soldCount === "number" && { soldCount: Math.max(0, soldCount - pieces) }),
    ...(status === "sold_out" && counts.stock > 0 && { status: "active" }),
  };
}

/** Like `restoreStockPatch`, for several lines of one product. */
export function restoreStockForLines(
  product: StockFields,
  lines: readonly StockLine[],
): Partial<StockPatch> {
  const patch: Partial<StockPatch> = {};
  for (const line of lines) Object.assign(patch, restoreStockPatch({ ...product, ...patch }, line));
  return patch;
}

/** The changes to a product when an order takes pieces of it. */
export function takeStockPatch(product: StockFields, line: StockLine): StockPatch {
  const pieces = piecesOf(line);
  const counts = countPieces(product, line, -pieces);
  return {
    ...counts,
    soldCount: asNumber(product.soldCount) + pieces,
    ...(counts.stock <= 0 && { status: "sold_out" }),
  };
}

/*
 * Draws one product of the inventory list with its status, its total and the boxes for stock and
 * warning level. The card keeps no state of its own: the stored product and the pending edit come
 * in as props, typed text goes out through `onType`, and the parent sends the new edit back down.
 * On each render the edit is checked with `validateStockEdit`, so the total and the badges follow
 * the typed numbers while these are valid. A product with variants gets a table with one box per
 * option in place of the single stock box.
 */
import { memo, type ReactNode } from "react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { sellerPaths } from "../../base/paths";
import { formatTaka } from "../../lib/money";
import { parseWholeNumber } from "../../lib/numbers";
import type { Bilingual } from "../../lib/sentence";
import type { ProductStatus, ShopProduct } from "../../shop/shop-product";
import { isLowStock, variantOptionLabel } from "../../shop/variants";
import { TextField } from "../../widgets/TextField";
import { UNTITLED_PRODUCT } from "../product-list";
import { type StockEdit, type TypedStock, validateStockEdit } from "./stock-edits";

/**
 * A status without an entry here is shown with the `LIVE` words, so a status that must not read as
 * live needs its own entry.
 */
const STATUS_WORDS: Partial<Record<ProductStatus, Bilingual>> = {
  draft: { en: "Draft", bn: "ড্রাফট" },
  pending_review: { en: "In review", bn: "Zemora দেখছে" },
  sold_out: { en: "Sold out", bn: "স্টক শেষ" },
};

const LIVE: Bilingual = { en: "Live", bn: "বিক্রি চলছে" };

/**
 * The page scrolls to a card by looking up this id, so the card and the page must both build it
 * with this function.
 */
export const stockCardId = (productId: string): string => `stock-${productId}`;

type InventoryProductCardProps = {
  product: ShopProduct;
  /**
   * Undefined while nothing is typed for this product. Any edit tints the card, even one whose
   * number equals the stored one.
   */
  edit: StockEdit | undefined;
  /** True for the product that the page was opened for. */
  isFocused: boolean;
  /**
   * Takes the product as an argument so that one function can serve all cards. It must stay the
   * same function between renders, or the memo around the card has no effect.
   */
  onType: (product: ShopProduct, typed: TypedStock) => void;
};

/** Memoized, so that typing in one card doesn't render the others. */
export const InventoryProductCard = memo(function InventoryProductCard({
  product,
  edit,
  isFocused,
  onType,
}: InventoryProductCardProps) {
  const { t, say } = useLang();
  // Without an edit this checks the stored values. With variants, the resulting stock is the sum
  // of the options, not the product's own `stock` field.
  const checked = validateStockEdit(product, edit);
  // While the typed text is invalid, the total and badges fall back to the stored numbers. With 5
  // stored, typing "20" shows a total of 20, but "2.5" shows 5 next to the error.
  const { stock: total, lowStockThreshold: level } = checked.ok ? checked : product;
  const title = say(product.title || UNTITLED_PRODUCT);
  return (
    <li
      id={stockCardId(product.id)}
      className={`rounded-card border p-4 ${isFocused ? "border-action ring-1 ring-action" : "border-line"} ${edit ? "bg-shop-tint" : "bg-white"}`}
    >
      <div className="grid grid-cols-[3.5rem_minmax(0,1fr)] gap-x-3 sm:grid-cols-[3.5rem_minmax(0,1fr)_auto]">
        <span className="size-14 overflow-hidden rounded-card bg-image-surface">
          {product.images[0] && (
            <img src={product.images[0]} alt="" loading="lazy" className="size-full object-cover" />
          )}
        </span>
        <div>
          <h2 className="wrap-anywhere text-base">{title}</h2>
          <p className="wrap-anywhere mt-0.5 flex flex-wrap gap-x-3 text-muted text-sm">
            <span>{say(STATUS_WORDS[product.status] ?? LIVE)}</span>
            {product.sellerReference && <span>SKU {product.sellerReference}</span>}
            <span>{t(`Total ${total}`, `মোট ${total}`)}</span>
            {total <= 0 && (
              <strong className="text-live">{t("● Out of stock", "● স্টক শেষ")}</strong>
            )}
            {isLowStock(total, level) && (
              <strong className="text-warning">{t("▲ Low stock", "▲ স্টক কম")}</strong>
            )}
          </p>
        </div>
        <Link
          to={sellerPaths.editProduct(encodeURIComponent(product.id))}
          className="col-start-2 flex min-h-11 items-center justify-self-start font-semibold text-sm underline hover:no-underline sm:col-start-3 sm:self-start"
        >
          {t("Edit product", "পণ্য বদলান")}
        </Link>
      </div>
      {product.variants.length > 0 && <OptionStock product={product} edit={edit} onType={onType} />}
      <div className="mt-3 flex flex-wrap items-center gap-x-6 gap-y-2 text-sm">
        {product.variants.length === 0 && (
          <CountBox
            label={t("Stock", "স্টক")}
            typed={edit?.stock}
            stored={product.stock}
            onType={(stock) => onType(product, { stock })}
          >
            {t("Stock", "স্টক")}
          </CountBox>
        )}
        <CountBox
          label={t("Warn me at this many left", "কয়টি বাকি থাকতে জানাব")}
          typed={edit?.level}
          stored={product.lowStockThreshold}
          onType={(level) => onType(product, { level })}
          after={t("or fewer left", "বা কম থাকবে")}
        >
          {t("Warn me at", "জানান যখন")}
        </CountBox>
        {!checked.ok && (
          <p role="alert" className="font-medium text-live">
            {say(checked.reason)}
          </p>
        )}
      </div>
    </li>
  );
});

/**
 * The box is controlled from outside: it hands over the raw text, and its owner must pass that
 * text back as `typed`.
 */
type CountBoxProps = {
  /** For screen readers. */
  label: string;
  /**
   * Undefined means untouched, so the box follows `stored`. An empty string counts as typed: the
   * box stays empty and is marked invalid instead of jumping back to the stored number.
   */
  typed: string | undefined;
  stored: number;
  onType: (text: string) => void;
  after?: ReactNode;
  children?: ReactNode;
};

/** Shows the live stock until the seller types a different value. */
const CountBox = ({ label, typed, stored, onType, after, children }: CountBoxProps) => (
  <div className="flex items-center gap-2">
    <TextField
      label={children}
      isInline
      inputMode="numeric"
      aria-label={label}
      aria-invalid={typed !== undefined && parseWholeNumber(typed) === null ? true : undefined}
      value={typed ?? String(stored)}
      onChange={onType}
      onFocus={({ target }) => target.select()}
      className="never-covered tabular-nums [&_input]:w-20 [&_input]:text-right"
    />
    {after}
  </div>
);

/**
 * The table for products with variants. Each box reports its option id along with the text, so the
 * parent can keep the counts of different options apart.
 */
function OptionStock({
  product,
  edit,
  onType,
}: Pick<InventoryProductCardProps, "product" | "edit" | "onType">) {
  const { t } = useLang();
  return (
    <table className="mt-3 w-full text-sm">
      <thead className="text-left text-muted">
        <tr>
          <th className="py-1 pr-3 font-semibold">{t("Option", "অপশন")}</th>
          <th className="py-1 pr-3 font-semibold max-sm:hidden">SKU</th>
          <th className="whitespace-nowrap py-1 pr-3 font-semibold">{t("Price", "দাম")}</th>
          <th className="py-1 font-semibold">{t("Stock", "স্টক")}</th>
        </tr>
      </thead>
      <tbody>
        {product.variants.map((option) => {
          // A variant may have no option text at all. The fallback keeps its row and the label of
          // its box readable.
          const label = variantOptionLabel(option) || t("Default", "সাধারণ");
          const typed = edit?.options?.[option.id];
          // An option without a stored count is treated as 0, the same as in `validateStockEdit`,
          // so the rows add up to the total on the card.
          const stored = product.variantStock[option.id] ?? 0;
          // Typed text wins over the stored count. Text that can't be read parses to null, which
          // is not 0, so a box that was just cleared isn't marked as out. With 0 stored, typing
          // "3" removes the mark at once.
          const isOut = (typed === undefined ? stored : parseWholeNumber(typed)) === 0;
          return (
            <tr key={option.id} className="border-line border-t">
              <td className="wrap-anywhere py-1.5 pr-3">
                {label}
                {option.sku && <span className="block text-muted sm:hidden">{option.sku}</span>}
              </td>
              <td className="wrap-anywhere py-1.5 pr-3 max-sm:hidden">{option.sku || "—"}</td>
              <td className="whitespace-nowrap py-1.5 pr-3 tabular-nums">
                {formatTaka(option.priceBdt)}
              </td>
              <td className="w-32 py-1.5">
                <CountBox
                  label={t(`Stock for ${label}`, `${label}: স্টক`)}
                  typed={typed}
                  stored={stored}
                  onType={(count) => onType(product, { option: option.id, count })}
                  after={isOut && <span className="text-live">{t("out", "শেষ")}</span>}
                />
              </td>
            </tr>
          );
        })}
      </tbody>
    </table>
  );
}

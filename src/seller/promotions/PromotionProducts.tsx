/*
 * Lists the shop's products as checkboxes, each with its present price crossed out and the price
 * under the typed percentage. It holds no state: ticks come from `chosen`, and a click hands a
 * complete new id list to onChoose, so nothing changes on screen until the parent passes that list
 * back. The percentage stays raw text and is parsed here only to preview prices.
 */
import { useLang } from "../../base/lang";
import { formatTaka } from "../../lib/money";
import { parseWholeNumber } from "../../lib/numbers";
import { MAX_SALE_PERCENT, MIN_SALE_PERCENT, salePrice } from "../../pricing/sale";
import type { ShopProduct } from "../../shop/shop-product";
import { buttonClass } from "../../widgets/button-class";

type PromotionProductsProps = {
  /** The products listed in the shop. */
  products: readonly ShopProduct[];
  chosen: readonly string[];
  /** As typed. */
  percentOff: string;
  /**
   * Receives the whole new selection, which replaces `chosen`, not just the id that changed.
   */
  onChoose: (ids: string[]) => void;
};

/** Selects the products of a promotion, and shows their new prices. */
export function PromotionProducts({
  products,
  chosen,
  percentOff,
  onChoose,
}: PromotionProductsProps) {
  const { t } = useLang();
  // Without this branch an empty shop would have 0 of 0 products chosen, which counts as all, and
  // would be offered “Clear all”.
  if (products.length === 0) {
    return (
      <p className="text-muted text-sm">
        {t(
          "You have no live products yet. Promotions work on products Zemora has approved.",
          "এখনো আপনার কোনো পণ্য বিক্রি হচ্ছে না। Zemora অনুমোদন দেওয়া পণ্যে অফার দেওয়া যায়।",
        )}
      </p>
    );
  }
  // Compares counts, not ids. With three products, three chosen ids make the button clear the
  // selection; two make it choose all three.
  const hasAll = chosen.length === products.length;
  const percent = parseWholeNumber(percentOff) ?? 0;
  // Outside these limits the rows get a null price and show a dash, so salePrice is called only
  // with a percentage within both bounds.
  const isUsable = percent >= MIN_SALE_PERCENT && percent <= MAX_SALE_PERCENT;
  return (
    <>
      <button
        type="button"
        onClick={() => onChoose(hasAll ? [] : products.map(({ id }) => id))}
        className={buttonClass("plain", "small")}
      >
        {hasAll ? t("Clear all", "সব বাদ দিন") : t("Choose all", "সব বেছে নিন")}
      </button>
      <ul className="mt-2 max-h-[70dvh] divide-y divide-line overflow-y-auto rounded-card border border-line">
        {products.map((product) => (
          <ProductChoice
            key={product.id}
            product={product}
            priceBdt={isUsable ? salePrice(product.priceBdt, percent) : null}
            isChosen={chosen.includes(product.id)}
            onChange={(isWanted) =>
              onChoose(
                isWanted ? [...chosen, product.id] : chosen.filter((id) => id !== product.id),
              )
            }
          />
        ))}
      </ul>
    </>
  );
}

type ProductChoiceProps = {
  product: ShopProduct;
  /** Null while the typed percentage is invalid. */
  priceBdt: number | null;
  isChosen: boolean;
  onChange: (isWanted: boolean) => void;
};

/**
 * The label wraps the whole row, so a click on the picture, title or price ticks the box too. The
 * picture's empty alt text keeps the checkbox's accessible name starting with the title. The
 * warning about a present sale depends on the clock at render time, so it goes away with the first
 * render after that sale ends. A sale with an empty label gets general wording instead.
 */
function ProductChoice({ product, priceBdt, isChosen, onChange }: ProductChoiceProps) {
  const { t } = useLang();
  const { title, images, sale } = product;
  return (
    <li>
      <label className="flex cursor-pointer items-center gap-3 px-3 py-2 hover:bg-alt">
        <input
          type="checkbox"
          checked={isChosen}
          onChange={({ target }) => onChange(target.checked)}
          className="size-5 shrink-0 accent-action"
        />
        <span className="size-12 shrink-0 overflow-hidden rounded-card bg-image-surface">
          {images[0] && (
            <img src={images[0]} alt="" loading="lazy" className="size-full object-cover" />
          )}
        </span>
        <span className="min-w-0 grow text-sm">
          <span className="wrap-anywhere line-clamp-2 font-medium">{title}</span>
          {sale && sale.endsAt > Date.now() && (
            <span className="block text-warning text-xs">
              {t(
                `Already in “${sale.label || "a promotion"}” (${sale.percentOff}%) — will be replaced`,
                `এখন “${sale.label || "আরেকটি অফার"}” (${sale.percentOff}%) চলছে, তার বদলে এটি হবে`,
              )}
            </span>
          )}
        </span>
        <span className="shrink-0 text-right text-sm tabular-nums">
          <s className="block text-muted">{formatTaka(product.priceBdt)}</s>
          <b>{priceBdt === null ? "—" : formatTaka(priceBdt)}</b>
        </span>
      </label>
    </li>
  );
}

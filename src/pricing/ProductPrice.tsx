import { useLang } from "../base/lang";
import { formatTaka } from "../lib/money";
import { PriceRow } from "./PriceRow";
import { PRICE_ON_REQUEST } from "./price-words";
import { effectivePrice, type ShopSale, timeLeftLabel } from "./sale";
import { useSaleClock } from "./sale-clock";

type ProductPriceProps = {
  product: { priceBdt: number; sale: ShopSale | null };
  /** The price of the selected option, if it has its own. */
  basePrice?: number;
  size?: "card" | "page";
  prefix?: string | null;
};

/** The price of a shop product. It changes automatically when a sale starts or ends. */
export function ProductPrice({ product, basePrice, size = "card", prefix }: ProductPriceProps) {
  const { bn, t, say } = useLang();
  const now = useSaleClock([product]);
  const { price, original, percentOff, endsAt } = effectivePrice(
    product,
    basePrice ?? product.priceBdt,
    now,
  );
  // Older products may have no price.
  if (original < 1) return <p className="font-semibold">{say(PRICE_ON_REQUEST)}</p>;
  const sale = percentOff === null ? null : { was: formatTaka(original), percentOff };
  const isFrom = prefix === "from";
  const timeLeft = timeLeftLabel((endsAt ?? 0) - now, bn);
  return (
    <div>
      <PriceRow
        size={size}
        price={isFrom ? t(formatTaka(price), `${formatTaka(price)} থেকে`) : formatTaka(price)}
        prefix={isFrom ? t("from", "") : prefix}
        sale={sale}
      />
      {size === "page" && endsAt !== null && (
        <p className="text-sm font-semibold text-live tabular-nums">
          {product.sale?.label || t("Sale", "সেল")}
          {" · "}
          {t(`ends in ${timeLeft}`, `শেষ হতে বাকি ${timeLeft}`)}
        </p>
      )}
    </div>
  );
}

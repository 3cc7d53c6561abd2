/*
 * Lays out a price, with an optional word before it and, during a sale, the struck-through regular
 * price and the percentage off. It calculates nothing: callers pass prices as finished text, and
 * decide by `sale` whether there is a discount to show.
 */
import { useLang } from "../base/lang";

export type PriceSize = "page" | "card" | "line";

/**
 * A size added to `PriceSize` doesn't compile until it has a class here.
 */
const PRICE_TEXT: Record<PriceSize, string> = {
  page: "text-xl",
  card: "text-lg",
  line: "text-base",
};

type PriceRowProps = {
  size: PriceSize;
  /**
   * Already formatted, with its currency.
   */
  price: string;
  /** A word before the price, such as "from". */
  prefix?: string | null;
  /** Set during a sale. */
  sale?: { was: string; percentOff: number } | null;
};

/** A price, with the regular price during a sale. */
export function PriceRow({ size, price, prefix, sale }: PriceRowProps) {
  const { t } = useLang();
  return (
    <div className="never-covered wrap-break-word flex flex-wrap items-baseline gap-x-2 tabular-nums">
      {prefix && <span className="text-sm text-muted">{prefix}</span>}
      <span className={`font-bold ${PRICE_TEXT[size]} ${sale ? "text-live" : ""}`}>{price}</span>
      {sale && (
        <span className="flex flex-wrap items-center gap-x-2">
          <s className="text-sm text-muted">
            <span className="sr-only">{t("was ", "আগে ")}</span>
            {sale.was}
          </s>
          <span className="rounded-sm bg-live px-1.5 text-xs font-semibold text-white">
            −{sale.percentOff}%
          </span>
        </span>
      )}
    </div>
  );
}

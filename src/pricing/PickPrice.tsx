import { useLang } from "../base/lang";
import { useFormatDisplayPrice } from "./display-currency";
import { PriceRow, type PriceSize } from "./PriceRow";
import { PRICE_ON_REQUEST } from "./price-words";
import { useEffectiveYenRate } from "./stored-pricing";

/** The prices shown for an item selected in Japan. */
export type PickPriceOffer = {
  priceBdt: number;
  /** The price before the discount. */
  regularBdt: number;
  discountBdt: number;
  percentOff: number;
  /** The usual price in Bangladesh, if it is higher. */
  bdMarketBdt?: number | null;
  saveVsBdPct: number;
  /** True when the price includes the delivery. */
  instant: boolean;
};

type PickPriceProps = {
  offer?: PickPriceOffer | null;
  size?: PriceSize;
  /** True when staff must first check for customs duty. */
  needsCustoms?: boolean | null;
};

export function PickPrice({ offer, size = "card", needsCustoms = false }: PickPriceProps) {
  const { t, say } = useLang();
  const { ready } = useEffectiveYenRate();
  const format = useFormatDisplayPrice();
  if (!offer) return <p className="font-semibold">{say(PRICE_ON_REQUEST)}</p>;

  const { priceBdt, regularBdt, discountBdt, percentOff, bdMarketBdt, saveVsBdPct } = offer;
  const sale = discountBdt > 0 ? { was: format(regularBdt), percentOff } : null;
  return (
    // Hidden until today's exchange rate has loaded, so that the price doesn't change while
    // people read it.
    <div className={ready ? "" : "invisible"}>
      <PriceRow size={size} price={format(priceBdt)} sale={sale} />
      {size !== "page" && (
        <>
          {bdMarketBdt ? (
            <p className="text-sm text-success tabular-nums">
              {t("BD shops ", "দেশের দোকানে ")}
              <s>
                <span className="sr-only">{t("price ", "দাম ")}</span>
                {format(bdMarketBdt)}
              </s>
              {" · "}
              <b className="whitespace-nowrap">
                {t(`save ${saveVsBdPct}%`, `${saveVsBdPct}% সাশ্রয়`)}
              </b>
            </p>
          ) : null}
          <p className="text-xs text-muted">
            {!offer.instant
              ? t("Delivery confirmed by Zemora", "ডেলিভারি চার্জ Zemora জানাবে")
              : needsCustoms
                ? t("Delivered to Bangladesh", "বাংলাদেশে ডেলিভারিসহ")
                : t("Delivered to Bangladesh, all included", "সব খরচসহ বাংলাদেশে ডেলিভারি")}
          </p>
        </>
      )}
    </div>
  );
}

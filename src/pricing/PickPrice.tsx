import { useLang } from "../base/lang";
import { formatTakaRounded } from "../lib/money";
import { PriceRow, type PriceSize } from "./PriceRow";
import { PRICE_ON_REQUEST } from "./price-words";
import { useEffectiveYenRate } from "./stored-pricing";

/** What is shown of the price of an item picked in Japan. */
export type PickPriceOffer = {
  priceBdt: number;
  /** Before the discount. */
  regularBdt: number;
  discountBdt: number;
  percentOff: number;
  /** What shops in Bangladesh ask for it, when that is more. */
  bdMarketBdt?: number | null;
  saveVsBdPct: number;
  /** Whether the delivery is in the price. */
  instant: boolean;
};

type PickPriceProps = {
  offer?: PickPriceOffer | null;
  size?: PriceSize;
  /** Staff find out first whether customs come on top. */
  needsCustoms?: boolean | null;
};

export function PickPrice({ offer, size = "card", needsCustoms = false }: PickPriceProps) {
  const { t, say } = useLang();
  const { ready } = useEffectiveYenRate();
  if (!offer) return <p className="font-semibold">{say(PRICE_ON_REQUEST)}</p>;

  const { priceBdt, regularBdt, discountBdt, percentOff, bdMarketBdt, saveVsBdPct } = offer;
  const sale = discountBdt > 0 ? { was: formatTakaRounded(regularBdt), percentOff } : null;
  return (
    // A price at another rate than today's would change before people's eyes.
    <div className={ready ? "" : "invisible"}>
      <PriceRow size={size} price={formatTakaRounded(priceBdt)} sale={sale} />
      {size !== "page" && (
        <>
          {bdMarketBdt ? (
            <p className="text-sm text-success tabular-nums">
              {t("BD shops ", "দেশের দোকানে ")}
              <s>
                <span className="sr-only">{t("price ", "দাম ")}</span>
                {formatTakaRounded(bdMarketBdt)}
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

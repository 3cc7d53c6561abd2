/*
 * Shows what the buyer pays, how that compares with shops in Bangladesh, and on request the parts
 * behind the price. The taka amounts come ready from the offer, and only the saving is worked out
 * here. The offer's instant flag decides the wording: when set, the price is presented as final
 * with delivery, otherwise as one that will still rise. Without an offer the saving and the
 * breakdown are left out, while the customs note depends on the item alone.
 */
import { ChevronDown } from "lucide-react";
import { useState } from "react";
import { useLang } from "../../base/lang";
import { safeHttpUrl } from "../../lib/links";
import { formatTakaRounded, formatYen } from "../../lib/money";
import { feeRate } from "../../pricing/fee-rate";
import { PickPrice } from "../../pricing/PickPrice";
import type { DailyItem } from "../daily-item";
import type { PickOffer } from "../pick-offer";

/**
 * A null offer is allowed. The heading then takes the wording without delivery, PickPrice receives
 * the null, and neither explanation below the price appears.
 */
type PickPriceBoxProps = { item: DailyItem; offer: PickOffer | null };

/** The full price including delivery, and its parts. */
export function PickPriceBox({ item, offer }: PickPriceBoxProps) {
  const { t } = useLang();
  return (
    <section
      aria-label={t("Price", "দাম")}
      className="grid gap-3 rounded-card border border-line p-4"
    >
      <div className="grid gap-1">
        <p className="font-semibold text-muted text-xs">
          {offer?.instant
            ? t("Final price · delivered to Bangladesh", "চূড়ান্ত দাম · বাংলাদেশে ডেলিভারিসহ")
            : t(
                "Item + Zemora fee · delivery not added yet",
                "পণ্য + Zemora ফি · ডেলিভারি এখনো যোগ হয়নি",
              )}
        </p>
        <PickPrice offer={offer} size="page" />
        {offer &&
          (offer.instant ? (
            <p className="text-muted text-sm">
              {t(
                "Includes the item, delivery to your address in Bangladesh and the Zemora fee.",
                "পণ্য, আপনার ঠিকানায় ডেলিভারি ও Zemora ফি সব এর মধ্যেই।",
              )}
            </p>
          ) : (
            <p className="text-sm text-warning">
              {t(
                "Delivery for this item is confirmed by Zemora, so the final price is higher — ask us below.",
                "এই পণ্যের ডেলিভারি খরচ Zemora জানাবে, তাই চূড়ান্ত দাম আরও বেশি হবে। নিচে জিজ্ঞেস করুন।",
              )}
            </p>
          ))}
      </div>
      {offer && <Saving offer={offer} source={item.bdMarketSource} />}
      {offer && <Breakdown priceJPY={item.priceJPY} offer={offer} />}
      {item.needsCustoms && (
        <p className="text-sm text-warning">
          {t(
            "Bangladesh customs may apply. After you order, Zemora confirms the customs (or that there is none) before you pay.",
            "কাস্টমস চার্জ লাগতে পারে। অর্ডারের পর, পেমেন্টের আগেই Zemora জানাবে কত লাগবে বা লাগবে কি না।",
          )}
        </p>
      )}
    </section>
  );
}

/**
 * Compares the offer with the local market price. With a market price of 5,000 and an offer of
 * 4,000, the second line shows 1,000 as the saving.
 */
function Saving({ offer, source }: { offer: PickOffer; source: string }) {
  // The percentage is printed as the offer gives it, while the amount beside it is subtracted here
  // from bdMarketBdt and priceBdt. All three must describe the same price, or the line would
  // contradict itself.
  const { bdMarketBdt, priceBdt, saveVsBdPct } = offer;
  // The source is text from the item, so it passes through safeHttpUrl before it becomes a link. A
  // falsy result drops only the link; the sentence about the checked price stays and still gets
  // its full stop.
  const address = safeHttpUrl(source);
  const { t } = useLang();
  // A market price of zero counts as missing too, so no box compares the offer with nothing.
  if (!bdMarketBdt) return null;
  return (
    <div className="grid gap-1 rounded-card border border-success-line bg-success-tint p-3 text-sm">
      <p className="flex justify-between gap-3">
        {t("Price in Bangladesh shops", "বাংলাদেশের দোকানে দাম")}
        <s className="tabular-nums">{formatTakaRounded(bdMarketBdt)}</s>
      </p>
      <p className="flex justify-between gap-3 font-semibold text-success">
        {t("You save", "আপনার সাশ্রয়")}
        <span className="tabular-nums">
          {formatTakaRounded(bdMarketBdt - priceBdt)} ({saveVsBdPct}%)
        </span>
      </p>
      <p className="text-muted text-xs">
        {t("Bangladesh price checked by the Zemora team", "বাংলাদেশের দাম Zemora টিম দেখেছে")}
        {address && (
          <>
            {" · "}
            <a
              href={address}
              target="_blank"
              rel="noopener noreferrer nofollow"
              className="underline hover:no-underline"
            >
              {t("where we saw it", "যেখানে দেখেছি")}
            </a>
          </>
        )}
        {t(".", "।")}
      </p>
    </div>
  );
}

/**
 * Lists the parts of the price as label and amount pairs. "You pay" is the offer's own priceBdt,
 * not a sum of the rows above, so a new kind of cost needs its own row here or the list won't
 * explain the total.
 */
function Breakdown({ priceJPY, offer }: { priceJPY: number; offer: PickOffer }) {
  const { t, say } = useLang();
  // Starts closed, and the rows are rendered only while it is open. The button's aria-expanded
  // follows the same state.
  const [isOpen, setIsOpen] = useState(false);
  // A deliveryBdt of null means that the cost isn't known, and the row says that Zemora confirms
  // it. Zero is a real amount and is printed as one. The discount is a positive number that gets
  // its minus sign in the row; at zero the row is left out.
  const { line, discountBdt, priceBdt } = offer;
  return (
    <div>
      <button
        type="button"
        aria-expanded={isOpen}
        onClick={() => setIsOpen(!isOpen)}
        className="-my-2 inline-flex min-h-11 items-center gap-1 font-semibold text-sm underline-offset-4 hover:underline"
      >
        {isOpen
          ? t("Hide what’s included", "দামের হিসাব লুকান")
          : t("See what’s included", "দামের হিসাব দেখুন")}
        <ChevronDown size={16} aria-hidden="true" className={isOpen ? "rotate-180" : ""} />
      </button>
      {isOpen && (
        <dl className="mt-2 grid gap-1.5 text-sm">
          <Row
            label={t(
              `Item (${formatYen(priceJPY)} at today’s rate)`,
              `পণ্য (আজকের রেটে ${formatYen(priceJPY)})`,
            )}
          >
            {formatTakaRounded(line.itemBdt)}
          </Row>
          <Row label={t("Delivery Japan → Bangladesh", "ডেলিভারি জাপান → বাংলাদেশ")}>
            {line.deliveryBdt === null
              ? t("confirmed by Zemora", "Zemora জানাবে")
              : formatTakaRounded(line.deliveryBdt)}
          </Row>
          <Row label={t(`Zemora fee (${say(feeRate(line))})`, `Zemora ফি (${say(feeRate(line))})`)}>
            {formatTakaRounded(line.feeBdt)}
          </Row>
          {discountBdt > 0 && (
            <Row label={t("Zemora discount", "Zemora ছাড়")} look="text-live">
              −{formatTakaRounded(discountBdt)}
            </Row>
          )}
          <Row label={t("You pay", "আপনি দেবেন")} look="border-line border-t pt-1.5 font-bold">
            {formatTakaRounded(priceBdt)}
          </Row>
        </dl>
      )}
    </div>
  );
}

/**
 * The discount row passes a minus sign and an amount as two separate children, which React hands
 * over as an array. That is why string[] is accepted beside string.
 */
type RowProps = { label: string; look?: string; children: string | string[] };

/**
 * HTML allows a div around a dt and dd pair inside a dl, so each pair can be laid out as one line
 * without losing its meaning as a list of terms.
 */
const Row = ({ label, look = "", children }: RowProps) => (
  <div className={`flex justify-between gap-3 ${look}`}>
    <dt>{label}</dt>
    <dd className="shrink-0 tabular-nums">{children}</dd>
  </div>
);

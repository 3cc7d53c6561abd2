/*
 * Explains in words what a price consists of, for a customer who has no quote yet. The fee figures
 * come from the stored pricing and the exchange rate from the caller, so the text follows a change
 * in either. Each point is a pair of name and explanation, built in the current language and then
 * shown as a list.
 */
import { useLang } from "../../base/lang";
import { formatTakaRounded } from "../../lib/money";
import { toBengaliDigits } from "../../lib/numbers";
import { feeRange } from "../../pricing/fee-rate";
import { fxRateLabel } from "../../pricing/quick-estimate";
import { useMasterPricing } from "../../pricing/stored-pricing";

/** Explains the parts of a price before there is one. */
export function HowPriced({ rate }: { rate: number }) {
  const { t } = useLang();
  const { pricing } = useMasterPricing();
  const fee = feeRange(pricing);
  // The fee is a percentage, not a fraction: the text puts it straight before a % sign.
  const { auctionFeePct, minFeeBdt } = pricing.proxy;
  const least = formatTakaRounded(minFeeBdt);
  const rateText = fxRateLabel(rate);
  // The names also serve as React keys, so they must differ from each other in both languages. The
  // "2 or more items" of the last point is plain text and not read from the pricing, so it has to
  // be changed by hand if the discount rule changes. The Bengali texts convert the fee figures to
  // Bengali digits.
  const points = [
    [
      t("Item", "পণ্য"),
      t(
        `the shop’s yen price at today’s Zemora rate (${rateText})`,
        `শপের ইয়েন দাম, আজকের Zemora রেটে (${rateText})`,
      ),
    ],
    [
      t("Delivery", "ডেলিভারি"),
      t("Japan to Bangladesh, set by the kind of item.", "জাপান থেকে বাংলাদেশ, পণ্যের ধরন অনুযায়ী।"),
    ],
    [
      t("Zemora fee", "Zemora ফি"),
      t(
        `${fee} of the item’s price, depending on its kind; auctions, Mercari and other flea markets ${auctionFeePct}%. At least ${least}, for buying, checking and packing it.`,
        `পণ্যের ধরন অনুযায়ী দামের ${toBengaliDigits(fee)}; নিলাম, Mercari আর অন্য ফ্লি মার্কেটের পণ্যে ${toBengaliDigits(auctionFeePct)}%। কেনা, চেক আর প্যাক করার জন্য কমপক্ষে ${toBengaliDigits(least)}।`,
      ),
    ],
    [
      t("More items, less to pay", "বেশি পণ্য, কম খরচ"),
      t("add 2 or more items and save on delivery.", "২টি বা তার বেশি পণ্য যোগ করলে ডেলিভারিতে সাশ্রয়।"),
    ],
  ];
  return (
    <section className="rounded-card border border-line p-4 sm:p-6">
      <h2 className="text-lg">{t("How the price is worked out", "দাম কীভাবে হিসাব হয়")}</h2>
      <dl className="mt-3 grid gap-3 text-sm">
        {points.map(([name, text]) => (
          <div key={name}>
            <dt className="font-semibold">{name}</dt>
            <dd className="text-muted">{text}</dd>
          </div>
        ))}
      </dl>
      <p className="mt-4 font-semibold text-sm">
        {t(
          "Nothing is charged now. Zemora confirms the final price before you pay.",
          "এখন কোনো টাকা নেওয়া হবে না। পেমেন্টের আগে Zemora চূড়ান্ত দাম জানাবে।",
        )}
      </p>
    </section>
  );
}

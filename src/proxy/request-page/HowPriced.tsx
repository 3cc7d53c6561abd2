import { useLang } from "../../base/lang";
import { fxRateLabel } from "../../pricing/quick-estimate";

/** Explains a price before there is one. */
export function HowPriced({ rate }: { rate: number }) {
  const { t } = useLang();
  const rateText = fxRateLabel(rate);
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
        "cosmetics 15% (10% over ¥100,000); laptops, Macs and watches 10% (7.5% over ¥100,000); cards, jewellery and luxury bags 10% (8% over ¥100,000); phones, cameras and other electronics 7.5% (6% over ¥100,000); everything else 10%. Yahoo! Auctions, Mercari and other auction or flea-market items 15%. At least ৳450, for buying, checking and packing it.",
        "কসমেটিকস ১৫% (¥১,০০,০০০-এর বেশি হলে ১০%); ল্যাপটপ, ম্যাক আর ঘড়ি ১০% (¥১,০০,০০০-এর বেশি হলে ৭.৫%); কার্ড, গয়না আর দামি ব্র্যান্ডের ব্যাগ ১০% (¥১,০০,০০০-এর বেশি হলে ৮%); ফোন, ক্যামেরা আর অন্য ইলেকট্রনিকস ৭.৫% (¥১,০০,০০০-এর বেশি হলে ৬%); বাকি সব ১০%। Yahoo! Auctions, Mercari আর অন্য নিলাম বা ফ্লি মার্কেটের পণ্যে ১৫%। কেনা, চেক আর প্যাক করার জন্য কমপক্ষে ৳৪৫০।",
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

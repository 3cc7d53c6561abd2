/*
 * Shows how many points purchases earn: a short explanation beside a table with two rates and a
 * worked example. The limit between the rates comes from AMOUNTS, but the percentages, the sums
 * per ৳100 and the example are written out in the texts, so a new rate has to be changed in each
 * of those places.
 */
import { useLang } from "../../base/lang";
import { Band } from "../../widgets/Band";
import { AMOUNTS } from "./amounts";

export function PointsRates() {
  const { t } = useLang();
  const { pointsTier } = AMOUNTS;
  // Each row states its rate twice, as a percentage and as money: 1% of ৳100 is ৳1, and 0.5% of it
  // is ৳0.50, or 50 poysa. The two forms must change together. The rate is also the row's React
  // key and so must differ between the rows.
  const rates = [
    {
      bought: t(`Up to ${pointsTier}`, `${pointsTier} পর্যন্ত`),
      rate: "1%",
      each: t("৳1 per ৳100", "প্রতি ৳১০০-তে ৳১"),
    },
    {
      bought: t(`After ${pointsTier}`, `${pointsTier}-এর পরে`),
      rate: "0.5%",
      each: t("50 poysa per ৳100", "প্রতি ৳১০০-তে ৫০ পয়সা"),
    },
  ];
  // The example below the table uses the first rate alone: 20,000 × 0.01 = 200. It fits a buyer
  // whose total purchases stay within pointsTier.
  return (
    <Band>
      <div className="grid items-center gap-8 lg:grid-cols-2">
        <div>
          <h2 className="text-lg md:text-xl">1% {t("back on every order", "প্রতিটি অর্ডারে ফেরত")}</h2>
          <p className="mt-2 max-w-xl text-muted">
            {t(
              "Points go into Zem Lite when your order is delivered — Zem Shop, Zem Proxy, Today’s Picks, Zem Auction and Zem Bid wins.",
              "অর্ডার ডেলিভারি হলে পয়েন্ট Zem Lite-এ যায় — Zem Shop, Zem Proxy, Today’s Picks, Zem Auction আর Zem Bid।",
            )}
          </p>
        </div>
        <div className="overflow-hidden rounded-card border border-line bg-white">
          <table className="w-full text-left">
            <caption className="sr-only">{t("Points rates", "পয়েন্টের হার")}</caption>
            <thead className="border-line border-b bg-alt text-muted text-sm">
              <tr>
                <th scope="col" className="px-4 py-3 font-semibold">
                  {t("Your total purchases", "আপনার মোট কেনাকাটা")}
                </th>
                <th scope="col" className="px-4 py-3 font-semibold">
                  {t("Points", "পয়েন্ট")}
                </th>
              </tr>
            </thead>
            <tbody>
              {rates.map(({ bought, rate, each }) => (
                <tr key={rate} className="border-line border-b">
                  <td className="px-4 py-4 font-medium">{bought}</td>
                  <td className="px-4 py-4">
                    <b className="block text-lg">{rate}</b>
                    <span className="text-sm">{each}</span>
                  </td>
                </tr>
              ))}
            </tbody>
          </table>
          <p className="bg-wallet-soft px-4 py-3 text-sm">
            {t("Example: a ৳20,000 order → ৳200 Zem Lite.", "উদাহরণ: ৳২০,০০০ অর্ডার → ৳২০০ Zem Lite।")}
          </p>
        </div>
      </div>
    </Band>
  );
}

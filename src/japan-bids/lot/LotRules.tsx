/*
 * Explains the bidding as a numbered list, from setting a max to paying the bill or getting the
 * deposit back. The texts are built on each render, in the current language and with the current
 * deposit percentage.
 */
import { useLang } from "../../base/lang";
import { useMasterPricing } from "../../pricing/stored-pricing";

/** Explains the bidding among customers, and then in Japan. */
export function LotRules() {
  const { t } = useLang();
  // Comes from the stored pricing, so the rule follows the setting: a value of 10 reads "10% of
  // your max". The 30 and 5 minutes are plain text instead, and the 30 is repeated in
  // ZemBidLiveLots, so a change of timing has to be made by hand in both languages.
  const { depositPct } = useMasterPricing().pricing.bid;
  // The order gives the numbers in the list, and each text is its own React key, so no two rules
  // may be the same.
  const rules = [
    t(
      "Set the most you would pay (your max). Nobody sees it — like Yahoo, the Zemora price only goes one step above the next best max.",
      "সর্বোচ্চ কত দিতে চান লিখুন (আপনার ম্যাক্স)। এটি আর কেউ দেখতে পান না। Yahoo-র মতোই Zemora দাম থাকে দ্বিতীয় সর্বোচ্চ ম্যাক্সের মাত্র এক ধাপ উপরে।",
    ),
    t(
      `Your bid counts once the refundable deposit is paid (${depositPct}% of your max).`,
      `ফেরতযোগ্য ডিপোজিট (ম্যাক্সের ${depositPct}%) দিলে আপনার বিড ধরা হবে।`,
    ),
    t(
      "Bidding here closes 30 minutes before the auction ends in Japan. The top max is then bid in Japan by the Zemora team.",
      "জাপানে নিলাম শেষ হওয়ার ৩০ মিনিট আগে এখানে বিড বন্ধ হয়। তারপর Zemora টিম সর্বোচ্চ ম্যাক্সটি জাপানে বিড করে।",
    ),
    t(
      "The price in Japan can still rise in the last 30 minutes — the Zemora winner may raise their max until 5 minutes before the end.",
      "শেষ ৩০ মিনিটে জাপানে দাম আরও বাড়তে পারে — Zemora-র বিজয়ী শেষ হওয়ার ৫ মিনিট আগে পর্যন্ত ম্যাক্স বাড়াতে পারেন।",
    ),
    t(
      "If Zemora wins, you pay the real winning price + fees (deposit taken off) — not your max. If not, the deposit comes back (or keep it as Zem Wallet credit).",
      "Zemora জিতলে আপনি আসল জেতা দাম + ফি দেবেন (ডিপোজিট বাদ দিয়ে) — আপনার ম্যাক্স নয়। না জিতলে ডিপোজিট ফেরত (চাইলে Zem Wallet-এ রাখতে পারেন)।",
    ),
  ];
  return (
    <section className="rounded-card bg-auction-tint p-4 md:p-5">
      <h2 className="text-base">{t("How bidding here works", "এখানে বিড কীভাবে হয়")}</h2>
      <ol className="mt-2 grid list-decimal gap-2 pl-5 text-sm marker:font-bold marker:text-auction-ink">
        {rules.map((rule) => (
          <li key={rule}>{rule}</li>
        ))}
      </ol>
    </section>
  );
}

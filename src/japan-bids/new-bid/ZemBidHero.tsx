/*
 * Renders the banner at the top of the page, with a title and three numbered steps from pasting a
 * link to winning or getting the deposit back. The percentage and the minimum of the deposit come
 * from the pricing, so the text follows a change there. The steps are built at each render,
 * because their wording depends on the chosen language.
 */
import { useLang } from "../../base/lang";
import { formatNumber, toBengaliDigits } from "../../lib/numbers";
import type { MasterPricingConfig } from "../../pricing/master-pricing";
import { ServiceBand } from "../../widgets/ServiceBand";

/** Introduces Zem Bid and its steps. */
export function ZemBidHero({ depositPct, minDepositBdt }: MasterPricingConfig["bid"]) {
  const { t } = useLang();
  // Formatted once for both languages; the Bengali text then converts the digits of this string.
  // In the same way a depositPct of 20 reads "20%" in English and "২০%" in Bengali.
  const least = formatNumber(minDepositBdt);
  // Each step is a pair of title and text. The number shown comes from the position in the list,
  // and the title doubles as the React key, so the titles must differ from each other in either
  // language. The 24 hours for a refund are written out in both texts and don't come from the
  // pricing, so a change has to be made twice.
  const steps = [
    [
      t("Paste the link", "লিংক দিন"),
      t(
        "See the live price, bids and end time — and the full Taka price if you win.",
        "এখনকার দাম, বিড আর শেষ হওয়ার সময় দেখুন — জিতলে মোট কত টাকা লাগবে, তাও।",
      ),
    ],
    [
      t("Set your max bid + deposit", "ম্যাক্স বিড + ডিপোজিট"),
      t(
        `Pay a refundable deposit — ${depositPct}% of your max bid (min ৳${least}) — by bKash, Nagad or bank.`,
        `ফেরতযোগ্য ডিপোজিট দিন — ম্যাক্স বিডের ${toBengaliDigits(depositPct)}% (কমপক্ষে ৳${toBengaliDigits(least)}) — বিকাশ, নগদ বা ব্যাংক থেকে।`,
      ),
    ],
    [
      t("Zemora bids for you", "Zemora বিড করবে"),
      t(
        "Win: the deposit counts, pay the rest. Not won: deposit refunded within 24 hours.",
        "জিতলে ডিপোজিট বাদ দিয়ে বাকিটা দিন। না জিতলে ২৪ ঘণ্টার মধ্যে ডিপোজিট ফেরত।",
      ),
    ],
  ];
  return (
    <ServiceBand
      service="auction"
      badge="Zem Bid"
      title={t(
        "Bid on Yahoo! Auctions and Mercari — from Bangladesh",
        "বাংলাদেশ থেকেই Yahoo! Auctions আর Mercari-তে বিড করুন",
      )}
      subtitle={t(
        "Paste the auction link and set the most you want to pay. Zemora bids for you from its Japanese account and delivers the item to your door.",
        "নিলামের লিংক দিন আর সর্বোচ্চ কত দিতে চান লিখুন। Zemora জাপানের নিজের অ্যাকাউন্ট থেকে আপনার হয়ে বিড করবে আর পণ্য আপনার ঠিকানায় পৌঁছে দেবে।",
      )}
    >
      <ol className="mt-4 grid gap-3 md:grid-cols-3 md:gap-6">
        {steps.map(([title, text], at) => (
          <li key={title} className="flex gap-3 text-sm">
            <span
              aria-hidden="true"
              className="flex size-7 shrink-0 items-center justify-center rounded-full bg-auction font-bold text-auction-on"
            >
              {at + 1}
            </span>
            <span>
              <b className="block">{title}</b>
              <span className="text-muted">{text}</span>
            </span>
          </li>
        ))}
      </ol>
    </ServiceBand>
  );
}

/*
 * Shows what each service costs: a card per service, a table of shipping prices from Japan, the
 * proxy fee and common questions. Figures in the prose come from `FIGURES`, while the table is
 * computed from the default pricing rules, so the page holds no second copy of either. Fixed texts
 * are built in both languages when the module loads. The component then picks one language and
 * computes the table rows, because their labels depend on it.
 */
import { useLang } from "../../base/lang";
import { auctionPaths, proxyPaths, shopPaths, sitePaths } from "../../base/paths";
import { breadcrumbJsonLd, faqPageJsonLd, webPageJsonLd } from "../../base/structured-data";
import { toBengaliDigits } from "../../lib/numbers";
import { WEIGHT_PROMISE } from "../../order/weight-promise";
import { PRICING_CATEGORIES, PRICING_CATEGORY_LABELS } from "../../pricing/categories";
import { deliveryRange } from "../../pricing/delivery-range";
import { MASTER_PRICING_DEFAULTS } from "../../pricing/master-pricing";
import { FIGURES } from "./figures";
import { InfoFrame, InfoOpening } from "./InfoFrame";
import { PANEL, pageButton, SECTION_TITLE } from "./info-look";
import { PriceTable } from "./PriceTable";
import { Questions } from "./Questions";

/**
 * Holds the fees, periods and commissions named in the prose. The figures test compares the page's
 * text with these values as strings, so a figure typed directly into a sentence fails there unless
 * it equals a promised one.
 */
const { auction, proxy, selling } = FIGURES;

/**
 * One card per service, in display order. The name is the same in both languages and doubles as
 * the React key. Price and text hold both languages and are resolved with `say` on rendering. The
 * proxy fee is filled in here and again in the fee section from the same value, so the card and
 * the explanation cannot disagree.
 */
const SERVICES = [
  {
    name: "Zem Shop",
    price: { en: "Price set by the seller", bn: "বিক্রেতার ঠিক করা দাম" },
    text: {
      en: "Ready stock from verified sellers. You pay the listed price plus delivery shown at checkout.",
      bn: "যাচাই করা বিক্রেতাদের রেডি স্টক। যে দাম লেখা আছে তা-ই দেবেন, সাথে ডেলিভারি চার্জ, যা চেকআউটে দেখানো হয়।",
    },
    path: shopPaths.home,
  },
  {
    name: "Zem Proxy",
    price: {
      en: `Item + ${proxy.fee} fee + delivery`,
      bn: `পণ্য + ${toBengaliDigits(proxy.fee)} ফি + ডেলিভারি`,
    },
    text: {
      en: "Zemora buys anything from a Japanese shop for you. The item cost uses the live yen rate.",
      bn: "যেকোনো জাপানি শপ থেকে Zemora আপনার জন্য কিনে দেয়। পণ্যের দাম হিসাব হয় ইয়েনের চলতি রেটে।",
    },
    path: proxyPaths.home,
  },
  {
    name: "Zem Auction",
    price: { en: "Your winning bid", bn: "যে বিডে জিতবেন" },
    text: {
      en: "Plus delivery by Zem Logistics. No buyer fee on top of your bid.",
      bn: "সাথে Zem Logistics-এর ডেলিভারি চার্জ। বিডের উপরে ক্রেতার আর কোনো ফি নেই।",
    },
    path: auctionPaths.home,
  },
];

/**
 * Goes into the FAQ structured data in either language and is the visible list on the English
 * page. The question text is the React key in `Questions`, so no question may appear twice.
 */
const QUESTIONS = [
  {
    q: "Who do I pay?",
    a: "Zemora, by bKash, Nagad or bank transfer. We confirm your payment before anything is bought or shipped, and refund approved returns. Only with cash on delivery, which some Zem Shop orders offer, do you pay the courier instead.",
  },
  {
    q: "When do I pay?",
    a: `On Zem Shop at checkout. For Zem Proxy after you have accepted our quote and before we buy the item in Japan. On Zem Auction within ${auction.payDays} days of winning.`,
  },
  {
    q: "Are there hidden fees?",
    a: "No. Your quote or the checkout shows the item cost, our fee and delivery separately.",
  },
  {
    q: "What do sellers pay?",
    a: `A fee on each shop or auction sale, from ${selling.leastCommission} to ${selling.mostCommission} depending on the category. New sellers pay ${selling.firstCommission} for their first ${selling.freeMonths} months. Buyers never pay the seller fee.`,
  },
];

/**
 * Must be kept in step with `QUESTIONS` by hand: same questions, same order, same figures. Each
 * figure is wrapped in `toBengaliDigits`, and the figures test turns Bengali digits back into
 * Latin ones before it compares.
 */
const QUESTIONS_BN = [
  {
    q: "টাকা কাকে দেব?",
    a: "Zemora-কে, বিকাশ, নগদ বা ব্যাংক ট্রান্সফারে। পেমেন্ট কনফার্ম করার পরেই পণ্য কেনা বা পাঠানো হয়। রিটার্ন মঞ্জুর হলে টাকা ফেরত দিই। Zem Shop-এর কিছু অর্ডারে ক্যাশ অন ডেলিভারি আছে, শুধু তখন টাকা দেবেন কুরিয়ারকে।",
  },
  {
    q: "টাকা কখন দেব?",
    a: `Zem Shop-এ চেকআউটের সময়। Zem Proxy-তে আমাদের কোটেশনে রাজি হওয়ার পরে, জাপানে পণ্য কেনার আগে। Zem Auction-এ জেতার ${toBengaliDigits(auction.payDays)} দিনের মধ্যে।`,
  },
  {
    q: "লুকানো কোনো চার্জ আছে?",
    a: "না। পণ্যের দাম, আমাদের ফি আর ডেলিভারি চার্জ কোটেশনে বা চেকআউটে আলাদা করে দেখানো হয়।",
  },
  {
    q: "বিক্রেতাকে কত দিতে হয়?",
    a: `শপে বা নিলামে প্রতিটি বিক্রিতে একটি ফি, ক্যাটাগরি অনুযায়ী ${toBengaliDigits(selling.leastCommission)} থেকে ${toBengaliDigits(selling.mostCommission)}। নতুন বিক্রেতার প্রথম ${toBengaliDigits(selling.freeMonths)} মাস ${toBengaliDigits(selling.firstCommission)}। এই ফি ক্রেতাকে কখনো দিতে হয় না।`,
  },
];

/**
 * A constant built from the English texts, so the same head values are passed on whichever
 * language the reader has chosen. One path serves as canonical address, page address and last
 * breadcrumb, which keeps the three equal.
 */
const HEAD = {
  title: "Zemora Pricing — Zem Shop, Zem Proxy and Zem Auction",
  description:
    "What you pay on Zemora: Zem Shop prices set by sellers, Zem Proxy at item cost + fee + delivery, Zem Auction at your winning bid. With the price of the way from Japan for each kind of item.",
  canonical: sitePaths.pricing,
  jsonLd: [
    webPageJsonLd({
      title: "Zemora Pricing",
      description: "Transparent pricing for Japan to Bangladesh shopping and shipping",
      url: sitePaths.pricing,
    }),
    breadcrumbJsonLd([
      { name: "Home", url: sitePaths.home },
      { name: "Pricing", url: sitePaths.pricing },
    ]),
    faqPageJsonLd(QUESTIONS),
  ],
};

export function PricingV2() {
  const { bn, t, say, named } = useLang();
  // Gives one row per pricing category, in the order of `PRICING_CATEGORIES`. The ranges come from
  // the default pricing, not from rates loaded while the page runs. The return type is needed:
  // without it TypeScript infers `string[]`, which does not fit the pairs that `PriceTable`
  // expects. Labels must differ from each other, as the table uses them as keys. The figures test
  // strips tables, so these amounts are not compared with `FIGURES`.
  const delivery = PRICING_CATEGORIES.map((key): [string, string] => [
    named(PRICING_CATEGORY_LABELS[key]),
    say(deliveryRange(MASTER_PRICING_DEFAULTS, key)),
  ]);
  // The weight promise is read by field, `en` or `bn`, because it sits inside a longer sentence
  // that `t` chooses as a whole; each side must embed its own language. `bn` switches the complete
  // list of questions for the same reason: the lists are separate arrays, not bilingual entries.
  // The closing link leads to the same place as the Zem Proxy card and is left out in print.
  return (
    <InfoFrame head={HEAD}>
      <InfoOpening
        eyebrow={t("PRICING", "দাম")}
        title={t("Transparent Pricing, No Surprises", "দাম পরিষ্কার, হঠাৎ কোনো খরচ নেই")}
        centred
      >
        {t(
          "Three ways to buy Japanese products in Bangladesh, and every cost is shown before you pay.",
          "বাংলাদেশে বসে জাপানি পণ্য কেনার তিনটি উপায়। প্রতিটি খরচ পেমেন্টের আগেই দেখবেন।",
        )}
      </InfoOpening>
      <ul className="grid gap-3 md:grid-cols-3 md:gap-4">
        {SERVICES.map(({ name, price, text, path }) => (
          <li key={name} className="flex">
            <a href={path} className={`flex-1 p-5 hover:border-page-muted md:p-6 ${PANEL}`}>
              <h2 className="text-page-muted text-sm">{name}</h2>
              <p className="mt-1 font-bold font-display text-lg">{say(price)}</p>
              <p className="mt-2 text-page-muted text-sm">{say(text)}</p>
            </a>
          </li>
        ))}
      </ul>
      <div className="mt-12 grid gap-12">
        <section>
          <h2 className={SECTION_TITLE}>
            {t(
              "Japan to Bangladesh Shipping by Item Type",
              "জাপান থেকে বাংলাদেশে আনার খরচ, পণ্যের ধরন অনুযায়ী",
            )}
          </h2>
          <p className="mt-2 text-page-muted">
            {t(
              `What Zemora charges to bring an item from Japan to Bangladesh, by type. It is already included in Zem Proxy quotes and Zemora Picks prices, with the way to your door. ${WEIGHT_PROMISE.en}`,
              `জাপান থেকে বাংলাদেশে আনতে Zemora কোন ধরনের পণ্যে কত নেয়। Zem Proxy-র কোটেশনে আর Zemora Picks-এর দামে এটি ধরাই আছে, আপনার দরজা পর্যন্ত। ${WEIGHT_PROMISE.bn}`,
            )}
          </p>
          <PriceTable
            columns={[t("Item Type", "পণ্যের ধরন"), t("Shipping", "আনার খরচ")]}
            rows={delivery}
          />
        </section>
        <section>
          <h2 className={SECTION_TITLE}>{t("Zemora Proxy Fee", "Zem Proxy-র সার্ভিস ফি")}</h2>
          <p className="mt-2 max-w-[68ch] text-page-muted">
            {t(
              `Our fee is ${proxy.fee} of the item price, depending on its kind, and at least ${proxy.leastFee}. Items from Yahoo! Auctions, Mercari and other auction or flea-market sites, Zem Bid included, pay ${proxy.auctionFee}. Your quote shows the exact fee.`,
              `আমাদের ফি পণ্যের দামের ${toBengaliDigits(proxy.fee)}, পণ্যের ধরন অনুযায়ী, আর কমপক্ষে ${toBengaliDigits(proxy.leastFee)}। Yahoo! Auctions, Mercari আর এমন নিলাম বা পুরোনো জিনিসের সাইট থেকে কিনলে, Zem Bid-এও, ফি ${toBengaliDigits(proxy.auctionFee)}। ঠিক কত, তা কোটেশনে দেখবেন।`,
            )}
          </p>
        </section>
        <Questions
          title={t("Pricing Questions", "দাম নিয়ে প্রশ্ন")}
          questions={bn ? QUESTIONS_BN : QUESTIONS}
        />
        <p className="text-center print:hidden">
          <a href={proxyPaths.home} className={pageButton()}>
            {t("Get a Zem Proxy quote →", "Zem Proxy-তে দাম জানুন →")}
          </a>
        </p>
      </div>
    </InfoFrame>
  );
}

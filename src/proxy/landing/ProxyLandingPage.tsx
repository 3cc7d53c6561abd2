/*
 * Puts together the landing page: the link input in the coloured band, the shops, the steps, the
 * costs with a calculator, a few picks and the questions. The page reads the yen rate and the
 * pricing once and uses them in the cost text, and hands the rate on to the calculator. Steps,
 * questions and shops come from lists shared with other components, so their texts are changed
 * there. What doesn't depend on the visitor is built once, outside the components.
 */
import { Check } from "lucide-react";
import { ManagedBanner } from "../../banners/ManagedBanner";
import { serviceBannerPlacement } from "../../banners/placements";
import { useLang } from "../../base/lang";
import { proxyPaths, sitePaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { breadcrumbJsonLd, faqPageJsonLd, type JsonLd } from "../../base/structured-data";
import { PageFrame } from "../../frame/PageFrame";
import { formatTakaRounded, formatYen } from "../../lib/money";
import { inEnglish } from "../../lib/sentence";
import { MAIN_SITE_ORIGIN } from "../../platform/settings";
import { feeRange, PROXY_FEE_RANGE } from "../../pricing/fee-rate";
import { fxRateLabel } from "../../pricing/quick-estimate";
import { useEffectiveYenRate, useMasterPricing } from "../../pricing/stored-pricing";
import { ExternalLink } from "../../widgets/ExternalLink";
import { FoldedQuestions } from "../../widgets/FoldedQuestions";
import { ServiceBand, ServiceButtonLink } from "../../widgets/ServiceBand";
import { PROXY_FAQ, PROXY_FAQ_BN, PROXY_HOW_IT_WORKS } from "./about-proxy";
import { LinkOrSearchForm } from "./LinkOrSearchForm";
import { LivePicksGrid } from "./LivePicksGrid";
import { PriceCalculator } from "./PriceCalculator";
import { PROXY_STORE_SEARCHES } from "./store-searches";

/**
 * Defined outside the component so that the banner gets the same array on each render.
 */
const PLACEMENTS = [serviceBannerPlacement("proxy")];

/**
 * The English text also serves as the key of the list, so no two promises may share it.
 */
const PROMISES = [
  { en: "No payment until you accept the quote", bn: "কোটেশন কনফার্ম করার আগে কোনো পেমেন্ট নেই" },
  {
    en: "Every item checked in Japan before it ships",
    bn: "পাঠানোর আগে প্রতিটি পণ্য জাপানে দেখে নেওয়া হয়",
  },
  {
    en: "Track each step in your Zemora account",
    bn: "প্রতিটি ধাপ আপনার Zemora অ্যাকাউন্টে দেখবেন",
  },
];

/**
 * Describes the service to search engines in the schema.org vocabulary. Its address is the site's
 * origin followed by the path, because readers of this data need a complete address.
 */
const SERVICE_JSON_LD: JsonLd = {
  "@context": "https://schema.org",
  "@type": "Service",
  name: "Zem Proxy",
  serviceType: "Proxy shopping from Japan",
  provider: { "@type": "Organization", name: "Zemora", url: MAIN_SITE_ORIGIN },
  areaServed: { "@type": "Country", name: "Bangladesh" },
  url: `${MAIN_SITE_ORIGIN}${proxyPaths.home}`,
};

/**
 * Built from the English questions, whichever language the visitor has chosen. A change to those
 * questions therefore changes both the visible list and this data.
 */
const JSON_LD = [
  faqPageJsonLd(PROXY_FAQ),
  breadcrumbJsonLd([
    { name: "Zemora", url: sitePaths.home },
    { name: "Zem Proxy", url: proxyPaths.home },
  ]),
  SERVICE_JSON_LD,
];

/** Introduces Zem Proxy, with the input for a link. */
export function ProxyLandingPage() {
  const { t, say } = useLang();
  // The rate must not be shown before it is ready, which is why both values go to the calculator
  // together.
  const { rate, ready } = useEffectiveYenRate();
  const { pricing } = useMasterPricing();
  // The limits in the cost text come from the pricing in use, so the text follows when that
  // changes.
  const { highValueJpy, minFeeBdt } = pricing.proxy;
  // Includes its own leading space and brackets. While the rate is loading this is empty, and the
  // sentence still reads well: "at today's Zemora rate, delivery to Bangladesh…".
  const today = ready ? ` (${fxRateLabel(rate)})` : "";
  // The fee appears in two forms: the description for search engines uses the fixed range, while
  // the cost text works out the range from the current pricing. The title and description are
  // always in English; the visible texts go through the language hook. The form sits inside the
  // band as its child, and the calculator and picks share a row only on large screens.
  return (
    <PageFrame activeService="proxy">
      <SeoHead
        title="Zem Proxy — Buy from Japan, Delivered to Bangladesh | Zemora"
        description={`Buy anything from Mercari, Rakuten, Yahoo! Auctions and Amazon Japan with Zemora. Paste a link, get a quote in Taka (today’s rate + ${PROXY_FEE_RANGE} service fee), and we deliver it to your door in Bangladesh.`}
        canonical={proxyPaths.home}
        jsonLd={JSON_LD}
      />
      <ManagedBanner placements={PLACEMENTS} label="Zem Proxy" />
      <ServiceBand
        service="proxy"
        isShortOnPhones
        crumbs={[{ label: t("Home", "হোম"), to: sitePaths.home }, { label: "Zem Proxy" }]}
        title={t(
          "Buy anything from Japan, delivered to Bangladesh",
          "জাপান থেকে যা খুশি কিনুন, বাংলাদেশে পৌঁছে দেব",
        )}
        subtitle={t(
          "Paste a link from any Japanese store, or type what you want. Zemora buys it in Japan, checks it, and delivers it to your door — you pay in Taka.",
          "যেকোনো জাপানি শপের লিংক দিন, অথবা কী চান লিখুন। Zemora জাপানে কিনে, দেখে নিয়ে দরজায় পৌঁছে দেবে। পেমেন্ট টাকায়।",
        )}
      >
        <LinkOrSearchForm />
      </ServiceBand>
      <Stores />
      <div className="mx-auto grid w-full max-w-content grid-cols-1 gap-10 px-4 py-8 md:gap-14 md:px-6 md:py-12">
        <HowItWorks />
        <div className="grid grid-cols-1 items-start gap-10 lg:grid-cols-2 lg:gap-12">
          <section>
            <h2 className="text-lg md:text-xl">{t("What it costs", "খরচ কত")}</h2>
            <p className="mt-2 text-muted">
              {t(
                `Item price at today’s Zemora rate${today}, delivery to Bangladesh for the kind of item, and the Zemora fee (${feeRange(pricing)} by kind of item, lower for items over ${formatYen(highValueJpy)}, at least ${formatTakaRounded(minFeeBdt)}). Order 2 or more items and save on delivery.`,
                `Zemora-র আজকের রেটে পণ্যের দাম${today}, পণ্যের ধরন অনুযায়ী বাংলাদেশে ডেলিভারি, আর Zemora ফি (ধরন অনুযায়ী ${feeRange(pricing)}, ${formatYen(highValueJpy)}-এর বেশি দামি পণ্যে কম, কমপক্ষে ${formatTakaRounded(minFeeBdt)})। ২টি বা বেশি পণ্য একসাথে নিলে ডেলিভারি খরচ কমে।`,
              )}
            </p>
            <ul className="my-4 grid gap-2">
              {PROMISES.map((promise) => (
                <li key={promise.en} className="flex gap-2">
                  <Check size={20} aria-hidden="true" className="mt-0.5 shrink-0 text-success" />
                  {say(promise)}
                </li>
              ))}
            </ul>
            <PriceCalculator rate={rate} isReady={ready} />
          </section>
          <section>
            <h2 className="text-lg md:text-xl">
              {t("Need ideas? Today’s Picks", "কী কিনবেন ভাবছেন? আজকের বাছাই")}
            </h2>
            <p className="mt-2 mb-4 text-muted">
              {t(
                "Real items Zemora found in Japanese shops, already priced in Taka with delivery.",
                "জাপানি শপে Zemora-র পাওয়া আসল পণ্য, ডেলিভারিসহ টাকায় দাম দেওয়া আছে।",
              )}
            </p>
            <LivePicksGrid />
            <ServiceButtonLink service="proxy" to={proxyPaths.picks} className="mt-4">
              {t("See all picks", "সব দেখুন")}
            </ServiceButtonLink>
          </section>
        </div>
        <Questions />
      </div>
    </PageFrame>
  );
}

/**
 * Uses the same list as the search panel of the form, but links to each shop's home page instead
 * of a search. A shop added to that list appears in both places. On narrow screens the row scrolls
 * sideways rather than wrapping, with its scrollbar hidden.
 */
function Stores() {
  const { t } = useLang();
  return (
    <section
      aria-label={t("Japanese stores you can buy from", "যেসব জাপানি শপ থেকে কেনা যায়")}
      className="border-line border-b"
    >
      <p className="mx-auto flex max-w-content items-center gap-x-5 overflow-x-auto whitespace-nowrap px-4 py-1 text-muted text-sm [scrollbar-width:none] md:px-6">
        {t("Buy from", "যেখান থেকে কিনতে পারেন:")}
        {PROXY_STORE_SEARCHES.map(({ name, home }) => (
          <ExternalLink
            key={name}
            href={home}
            className="inline-flex min-h-11 items-center font-semibold text-ink hover:underline"
          >
            {name}
          </ExternalLink>
        ))}
        {t("and almost any Japanese online store", "আর প্রায় সব জাপানি অনলাইন শপ")}
      </p>
    </section>
  );
}

/**
 * The number of a step is its position in the list plus one, so the first, at index 0, reads "STEP
 * 1". Reordering the list renumbers the steps.
 */
function HowItWorks() {
  const { t, say } = useLang();
  // The key is the English title in both languages, so switching the language updates the cards in
  // place instead of creating them again. It requires the English titles to differ.
  return (
    <section>
      <h2 className="text-lg md:text-xl">{t("How Zem Proxy works", "Zem Proxy যেভাবে কাজ করে")}</h2>
      <ol className="mt-4 grid gap-3 sm:grid-cols-2 lg:grid-cols-4 lg:gap-4">
        {PROXY_HOW_IT_WORKS.map(({ Icon, title, text }, at) => (
          <li key={inEnglish(title)} className="rounded-card border border-line p-4 md:p-5">
            <p className="flex items-center justify-between font-semibold text-proxy-ink text-xs">
              {t(`STEP ${at + 1}`, `ধাপ ${at + 1}`)}
              <Icon size={24} aria-hidden="true" />
            </p>
            <h3 className="mt-3 text-base">{say(title)}</h3>
            <p className="mt-1 text-muted text-sm">{say(text)}</p>
          </li>
        ))}
      </ol>
    </section>
  );
}

/**
 * Swaps the whole list with the language, since the questions are kept as two separate arrays
 * rather than as pairs of sentences.
 */
function Questions() {
  const { bn, t } = useLang();
  return (
    <section className="max-w-3xl">
      <h2 className="text-lg md:text-xl">{t("Zem Proxy questions", "Zem Proxy নিয়ে প্রশ্ন")}</h2>
      <div className="mt-4">
        <FoldedQuestions questions={bn ? PROXY_FAQ_BN : PROXY_FAQ} />
      </div>
    </section>
  );
}

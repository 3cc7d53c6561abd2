import { auctionPaths, proxyPaths, shopPaths, sitePaths } from "../../base/paths";
import { breadcrumbJsonLd, faqPageJsonLd, webPageJsonLd } from "../../base/structured-data";
import { BD_DELIVERY_METHODS } from "../../older/pricing/shipping-costs";
import { isLegacyTierCategory, LEGACY_TIER_CONFIG } from "../../older/pricing/tiered-pricing";
import { PRICING_CATEGORIES, PRICING_CATEGORY_LABELS } from "../../pricing/categories";
import { FIGURES } from "./figures";
import { InfoFrame, InfoOpening } from "./InfoFrame";
import { PANEL, pillClass, SECTION_TITLE } from "./info-look";
import { PriceTable } from "./PriceTable";
import { Questions } from "./Questions";

const { auction, proxy, selling } = FIGURES;
const fee = `${LEGACY_TIER_CONFIG.handlingRatePct}%`;

const SERVICES = [
  {
    name: "Zem Shop",
    price: "Price set by the seller",
    text: "Ready stock from verified sellers. You pay the listed price plus delivery shown at checkout.",
    path: shopPaths.home,
  },
  {
    name: "Zem Proxy",
    price: `Item + ${fee} fee + delivery`,
    text: "Zemora buys anything from a Japanese shop for you. The item cost uses the live yen rate.",
    path: proxyPaths.home,
  },
  {
    name: "Zem Auction",
    price: "Your winning bid",
    text: "Plus delivery by Zem Logistics. No buyer fee on top of your bid.",
    path: auctionPaths.home,
  },
];

/** In the digits that the reader's own browser uses. */
const taka = (amount = 0): string => `৳${amount.toLocaleString()}`;

function shippingOf(key: string): string {
  const { categories, ...byPrice } = LEGACY_TIER_CONFIG;
  if (!isLegacyTierCategory(key)) return taka(categories[key]?.carrierBDT);
  const { tiers } = byPrice[key];
  return `${taka(tiers[0])} – ${taka(tiers[3])} (by price)`;
}

const SHIPPING = PRICING_CATEGORIES.map((key): [string, string] => [
  PRICING_CATEGORY_LABELS[key],
  shippingOf(key),
]);

const DELIVERY = Object.values(BD_DELIVERY_METHODS).map(({ label, cost }): [string, string] => [
  label,
  cost === 0 ? "Free" : taka(cost),
]);

const QUESTIONS = [
  {
    q: "Who do I pay?",
    a: "Always Zemora, by bKash or bank transfer, and never the seller directly. We confirm your payment before anything is bought or shipped, and refund approved returns.",
  },
  {
    q: "When do I pay?",
    a: `On Zem Shop at checkout. For Zem Proxy after you have accepted our quote and before we buy the item in Japan. On Zem Auction within ${auction.payDays} days of winning.`,
  },
  {
    q: "Are there hidden fees?",
    a: "No. Your quote or the checkout shows the item cost, our fee and delivery separately. The price that you see is the price that you pay.",
  },
  {
    q: "What do sellers pay?",
    a: `A fee on each shop or auction sale, from ${selling.leastCommission} to ${selling.mostCommission} depending on the category. New sellers pay ${selling.firstCommission} for their first ${selling.freeMonths} months. Buyers never pay the seller fee.`,
  },
];

const HEAD = {
  title: "Zemora Pricing — Zem Shop, Zem Proxy and Zem Auction",
  description:
    "What you pay on Zemora: Zem Shop prices set by sellers, Zem Proxy at item cost + 10% fee + delivery, Zem Auction at your winning bid. Japan shipping by item type and Bangladesh delivery costs. No hidden fees.",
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

export const PricingV2 = () => (
  <InfoFrame head={HEAD}>
    <InfoOpening eyebrow="PRICING" title="Transparent Pricing, No Surprises" centred>
      Three ways to buy Japanese products in Bangladesh, and every cost is shown before you pay.
    </InfoOpening>
    <ul className="grid gap-3 md:grid-cols-3 md:gap-4">
      {SERVICES.map(({ name, price, text, path }) => (
        <li key={name} className="flex">
          <a href={path} className={`flex-1 p-5 hover:border-page-muted md:p-6 ${PANEL}`}>
            <h2 className="text-page-muted text-sm">{name}</h2>
            <p className="mt-1 font-bold font-display text-lg">{price}</p>
            <p className="mt-2 text-page-muted text-sm">{text}</p>
          </a>
        </li>
      ))}
    </ul>
    <div className="mt-12 grid gap-12">
      <section>
        <h2 className={SECTION_TITLE}>Japan to Bangladesh Shipping by Item Type</h2>
        <p className="mt-2 text-page-muted">
          What Zemora charges to bring an item from Japan to Bangladesh, by type. It is already
          included in Zem Proxy quotes and Zemora Picks prices.
        </p>
        <PriceTable columns={["Item Type", "Shipping"]} rows={SHIPPING} />
      </section>
      <section>
        <h2 className={SECTION_TITLE}>Zemora Proxy Fee</h2>
        <p className="mt-2 max-w-[68ch] text-page-muted">
          For most items our handling fee is {fee} of the item price, and at least {proxy.leastFee}.
          Electronics and expensive items pay a little less, cosmetics {proxy.cosmeticsFee}. Items
          from Yahoo! Auctions, Mercari and other auction or flea-market sites, Zem Bid included,
          pay {proxy.auctionFee}. Your quote shows the exact fee.
        </p>
        <div className={`mt-4 p-5 md:p-6 ${PANEL}`}>
          <p className="text-page-muted text-sm">Every order</p>
          <p className="mt-1 font-bold font-display text-lg">{fee} of item price</p>
          <p className="mt-1 text-page-muted text-sm">
            Most items · auctions and Mercari {proxy.auctionFee}
          </p>
        </div>
      </section>
      <section>
        <h2 className={SECTION_TITLE}>Bangladesh Delivery Options</h2>
        <p className="mt-2 text-page-muted">
          Choose how you receive your item once it lands in Bangladesh.
        </p>
        <PriceTable columns={["Delivery Method", "Cost"]} rows={DELIVERY} />
      </section>
      <Questions title="Pricing Questions" questions={QUESTIONS} />
      <p className="text-center print:hidden">
        <a href={proxyPaths.home} className={pillClass()}>
          Get a Zem Proxy quote →
        </a>
      </p>
    </div>
  </InfoFrame>
);

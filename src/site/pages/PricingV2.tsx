import { auctionPaths, proxyPaths, shopPaths, sitePaths } from "../../base/paths";
import { breadcrumbJsonLd, faqPageJsonLd, webPageJsonLd } from "../../base/structured-data";
import { WEIGHT_PROMISE } from "../../order/weight-promise";
import { PRICING_CATEGORIES, PRICING_CATEGORY_LABELS } from "../../pricing/categories";
import { deliveryRange } from "../../pricing/delivery-range";
import { MASTER_PRICING_DEFAULTS } from "../../pricing/master-pricing";
import { FIGURES } from "./figures";
import { InfoFrame, InfoOpening } from "./InfoFrame";
import { PANEL, pillClass, SECTION_TITLE } from "./info-look";
import { PriceTable } from "./PriceTable";
import { Questions } from "./Questions";

const { auction, proxy, selling } = FIGURES;

const SERVICES = [
  {
    name: "Zem Shop",
    price: "Price set by the seller",
    text: "Ready stock from verified sellers. You pay the listed price plus delivery shown at checkout.",
    path: shopPaths.home,
  },
  {
    name: "Zem Proxy",
    price: `Item + ${proxy.fee} fee + delivery`,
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
    a: "No. Your quote or the checkout shows the item cost, our fee and delivery separately.",
  },
  {
    q: "What do sellers pay?",
    a: `A fee on each shop or auction sale, from ${selling.leastCommission} to ${selling.mostCommission} depending on the category. New sellers pay ${selling.firstCommission} for their first ${selling.freeMonths} months. Buyers never pay the seller fee.`,
  },
];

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

const DELIVERY = PRICING_CATEGORIES.map((key): [string, string] => [
  PRICING_CATEGORY_LABELS[key],
  deliveryRange(MASTER_PRICING_DEFAULTS, key),
]);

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
          included in Zem Proxy quotes and Zemora Picks prices, with the way to your door.{" "}
          {WEIGHT_PROMISE}
        </p>
        <PriceTable columns={["Item Type", "Shipping"]} rows={DELIVERY} />
      </section>
      <section>
        <h2 className={SECTION_TITLE}>Zemora Proxy Fee</h2>
        <p className="mt-2 max-w-[68ch] text-page-muted">
          Our fee is {proxy.fee} of the item price, depending on its kind, and at least{" "}
          {proxy.leastFee}. Items from Yahoo! Auctions, Mercari and other auction or flea-market
          sites, Zem Bid included, pay {proxy.auctionFee}. Your quote shows the exact fee.
        </p>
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

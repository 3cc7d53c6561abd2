/*
 * Builds the guide to buying from a marketplace of many independent merchants, and its point is
 * that several shops fit into one consignment. Two articles are priced as a single order while the
 * module loads, and the third section shows their sum, the delivery and what is saved by sending
 * them together. The limit on links and the delivery time come from FIGURES. All of it is plain
 * text by the time landingPage gets it.
 */
import { landingPaths } from "../../base/paths";
import { exampleOrder } from "../example-order";
import { FIGURES } from "../pages/figures";
import { REQUEST, STORE_GUIDE_LINKS } from "./links";
import { landingPage } from "./SeoLandingTemplate";

/**
 * This delivery is about time, and together.delivery in the third section is about money; the two
 * share only the name. japanDays is followed by "days" and items by "links", so both must be bare
 * figures. The number of links is quoted from here so that the page states the limit kept in
 * FIGURES.
 */
const { delivery, proxy } = FIGURES;
/**
 * Both items belong in one call, because saving has a meaning only for goods that travel together.
 * The text gives yen as the price "in all", which for 4,200 and 2,800 is 7,000. The categories
 * stand for the face cream and the vitamins named in the sentence, so changing one here means
 * changing the words there.
 */
const together = exampleOrder(
  { category: "cosmetics", priceJpy: 4_200 },
  { category: "supplements", priceJpy: 2_800 },
);

/**
 * The third section names the delivery first and then "less" the saving, so saving has to be an
 * amount without a minus sign, and delivery the sum before it is taken off. The steps carry no
 * figures, and the delivery time appears only in the third answer, counted from payment. The page
 * has no relatedLinks; its way onward is STORE_GUIDE_LINKS, whose first entry goes to the same
 * address as the main button.
 */
export const BuyRakutenJapanV2 = landingPage({
  seoTitle: "Buy from Rakuten Japan in Bangladesh - Zemora",
  seoDescription:
    "Order from any Rakuten merchant without a Japanese address. One quote in Taka for several shops, packed together in Japan and delivered in Bangladesh.",
  canonical: landingPaths.rakuten,
  breadcrumbLabel: "Buy from Rakuten Japan",
  kicker: "RAKUTEN → BANGLADESH",
  heroEmoji: "🛍️",
  h1: "Buy from Rakuten Japan and ship to Bangladesh",
  intro:
    "Rakuten isn't a shop but a street of them: a tea house from Uji next to a pharmacy from Fukuoka next to somebody who sells nothing but school bags. Here you find the cosmetics, supplements and small brands that the big stores leave out. Hardly any of these merchants posts a parcel abroad, so they post it to us.",
  steps: [
    {
      n: 1,
      title: "Send the merchant's link",
      desc: "Write the scent, size or set beside it: on Rakuten the link forgets what you chose in the menu.",
    },
    {
      n: 2,
      title: "See what each shop really costs",
      desc: "One charges for delivery inside Japan, the next doesn't. Your quote counts it shop by shop.",
    },
    {
      n: 3,
      title: "We buy from all of them",
      desc: "Three sellers send three boxes on three days. They wait for each other at our office in Japan.",
    },
    {
      n: 4,
      title: "One consignment to Bangladesh",
      desc: "Everything is repacked and flies together, so that you open the door once.",
    },
  ],
  shows: ["Watches & Jewelry", "Cameras & Photography", "Fashion & Apparel"],
  sections: [
    {
      heading: "Every merchant is its own business",
      body: "Each sets its own price, stock and returns, and looks after its own stars. That is why the same cream has nine prices, and why the lowest may hide a delivery charge in a picture full of Japanese text. We read that picture. If a shop has few ratings or answers nobody, you hear it with the quote and can choose its neighbour.",
    },
    {
      heading: "Points, sales and coupons",
      body: "The famous points stay with Japanese accounts, so don't let them decide for you. A sale is different: it lowers the price of the item, and our percentage with it. The large ones last a few evenings, and the good stock is gone on the first. Coupons that a merchant gives to every customer can usually be used as well; mention the one that you have seen.",
    },
    {
      heading: "Two shops in one order",
      body: `A face cream from one merchant and vitamins from another, ${together.yen} in all, come to ${together.total}. In that are ${together.delivery} of delivery, less ${together.saving} because both travel together. Up to ${proxy.items} links go into one request. The slowest shop sets the pace, so leave a made-to-order item for a request of its own.`,
    },
  ],
  faqs: [
    {
      q: "Why do so many sellers on Rakuten have the same product?",
      a: "Because each is an independent retailer, like pharmacies along one road. Compare the price with delivery inside Japan, not the large red number.",
    },
    {
      q: "Where are my Rakuten points?",
      a: "There are none for orders through us: they need a Japanese member's account. Your order earns points in your Zem Wallet instead.",
    },
    {
      q: "Can items from different Rakuten shops come in one parcel?",
      a: `Yes, that is the usual way. After the last one has reached us the road is the same for all, ${delivery.japanDays} days from payment as a rule.`,
    },
    {
      q: "What is better on Rakuten than elsewhere?",
      a: "Cosmetics in sets, supplements in large packs, regional sweets, leather school bags and kitchen goods straight from the workshop.",
    },
  ],
  internalLinks: STORE_GUIDE_LINKS,
  ctaLabel: "Start your Rakuten order →",
  ctaHref: REQUEST,
});

/*
 * Builds the landing page for anime goods and exports what landingPage returns for it. Two example
 * orders are worked out first, and their amounts are written into the page's sentences. All of
 * this runs once, when the module is loaded, so the texts hold finished strings and don't follow a
 * figure that changes later in the same process.
 */
import { landingPaths } from "../../base/paths";
import { exampleOrder } from "../example-order";
import { QUOTE_AND_PRICING, REQUEST } from "./links";
import { landingPage } from "./SeoLandingTemplate";

/**
 * The price goes in as a plain number, since 9_800 is just 9800 with a separator, while the page
 * prints what comes back. The first section takes yen, total and delivery from this one result, so
 * the three amounts in that sentence belong to the same order. Its words about a large, light box
 * are fixed and would stay if the category were changed.
 */
const figure = exampleOrder({ category: "figures_anime", priceJpy: 9_800 });
/**
 * Feeds the answer about shipping manga, which prints yen and total but not delivery. It goes in
 * as a book, so its sums are independent of the figure's.
 */
const manga = exampleOrder({ category: "books", priceJpy: 4_500 });

/**
 * The argument is evaluated before landingPage runs, so both orders have to stand above it: a
 * const that is read before its declaration throws, and the import would fail. Texts with amounts
 * need backticks, because in double quotes the placeholder itself would be printed.
 */
export const AnimeMerchandiseV2 = landingPage({
  seoTitle: "Buy Anime Merchandise from Japan in Bangladesh - Zemora",
  seoDescription:
    "Figures, manga, cards and capsule toys from Japan for fans in Bangladesh: where the rare ones are, how they are packed and what they cost.",
  canonical: landingPaths.anime,
  breadcrumbLabel: "Anime Merchandise",
  kicker: "ANIME MERCH → BANGLADESH",
  heroEmoji: "🎴",
  h1: "Buy anime merchandise from Japan in Bangladesh",
  intro:
    "You know the feeling: the figure was announced, the pre-order closed while you slept, and now somebody on Facebook wants three times the price for a box with a Chinese sticker. In Akihabara it stands on a shelf, second-hand and unopened, with a small note about a dent in the corner.",
  shows: ["Toys, Kids & Baby"],
  sections: [
    {
      heading: "Scale figures, prize figures and the rest",
      body: `Scale figures by Good Smile or Alter are sculpture, and cost like it. Prize figures come from arcade machines and look astonishing for their money. Then there are Nendoroids, acrylic stands, card boosters, art books and the capsules that cost a few coins and an hour of swapping. A figure at ${figure.yen} comes to ${figure.total} in Bangladesh, with ${figure.delivery} for its large, light box.`,
    },
    {
      heading: "The rare ones are used ones",
      body: "Japanese collectors sell as carefully as they collect. On Mercari, Yahoo Auctions and in the shops of Mandarake you find what went out of print ten years ago. Learn two words: 未開封 is unopened, 開封済み has been out for a look. A re-release can halve a price overnight, so check whether one is announced before you pay a collector's sum.",
    },
    {
      heading: "How a thin sword survives the flight",
      body: "Most breakage happens inside the box, when a figure slips out of its blister. We don't open sealed ones. We fill the hollow between its box and ours, mark which way is up, and take a photo of each side for the day when a corner is in question. If the box itself matters to you, write it into the request: then it gets a carton of its own.",
    },
  ],
  faqs: [
    {
      q: "Can you find limited or out-of-print figures?",
      a: "Often. Give us name, maker and version, and the sum at which you would stop. Some take a day, some take until another fan moves to a smaller flat.",
    },
    {
      q: "What if a figure arrives broken?",
      a: "Film the unpacking and don't glue anything. With video and photos we can tell whether it broke on the way, and then you are refunded.",
    },
    {
      q: "How do I avoid bootleg figures?",
      a: "By buying where they are not sold. Japanese shops and large second-hand chains check what they take in. A brand-new scale figure for the price of a pizza is never real.",
    },
    {
      q: "Are manga and cards cheaper to ship?",
      a: `Yes, they are flat and heavy, which aircraft like. A set of volumes for ${manga.yen} comes to ${manga.total}. Trading cards go by their value instead.`,
    },
  ],
  internalLinks: QUOTE_AND_PRICING,
  ctaLabel: "Order anime merchandise →",
  ctaHref: REQUEST,
});

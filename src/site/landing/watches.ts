/*
 * Prepares the landing page for watches, with a dear and a cheap example to show how delivery
 * rises with the value. Each is priced by its own exampleOrder call when the module loads. Their
 * results go into the third section, and the cheap one returns in the last answer. landingPage
 * then takes the complete description.
 */
import { landingPaths } from "../../base/paths";
import { exampleOrder } from "../example-order";
import { QUOTE_AND_PRICING, REQUEST } from "./links";
import { landingPage } from "./SeoLandingTemplate";

/**
 * The dear end of the comparison, at 45,000 yen. The text gives its delivery cost as a part of the
 * total. It also says that watches above the highest step are quoted one by one, so a new price
 * here should stay below that step or the example contradicts the sentence after it.
 */
const automatic = exampleOrder({ category: "watch", priceJpy: 45_000 });
/**
 * The cheap end, at 4,800 yen, used in two places: yen price and total in the third section,
 * delivery in the last answer.
 */
const digital = exampleOrder({ category: "watch", priceJpy: 4_800 });

/**
 * The last answer speaks of "the small Casio above", so it leans on the third section having
 * introduced that watch; moving or removing the section leaves the answer without its reference. A
 * reader compares the two delivery amounts to see the steps, which works as long as the two prices
 * lie far apart. The section names the movement and the maker in plain words, so the prices have
 * to remain believable for an automatic and for a plain digital Casio.
 */
export const JapaneseWatchesV2 = landingPage({
  seoTitle: "Buy Japanese Watches in Bangladesh - Zemora",
  seoDescription:
    "Seiko, Citizen and Casio straight from Japan, domestic editions included. What a watch costs here, how to read its code and what the warranty covers.",
  canonical: landingPaths.watches,
  breadcrumbLabel: "Japanese Watches",
  kicker: "WATCHES → BANGLADESH",
  heroEmoji: "⌚",
  h1: "Buy Japanese watches in Bangladesh",
  intro:
    "Three companies taught the world that a good watch needn't cost a salary. Seiko, Citizen and Casio keep some of their best for home: other dials, titanium in place of steel, small runs for a single shop in Ginza. A watch is also the easiest thing to bring from Japan, since it weighs as much as an egg.",
  shows: ["Watches & Jewelry"],
  sections: [
    {
      heading: "Seiko, Citizen, Casio",
      body: "Seiko is for those who like wheels: automatic movements from the simple 4R to the Presage with its enamel dials. Citizen is for those who never want to think of it again, because Eco-Drive runs on light. Casio makes the watch that survives you, and in the Oceanus a very elegant one that sets itself by radio. That radio, by the way, doesn't reach Bangladesh; the watch runs on, only without the nightly correction.",
    },
    {
      heading: "Made for Japan",
      body: "A domestic edition gives itself away by its code: Seiko's SARX, SARB and SBDC, or a JF at the end of a Casio. Day wheels often show the weekday in Japanese and English. Older references are out of production and only to be had used, where a serviced movement is worth more than a shiny case. Ask for a photo of the back if the listing has none.",
    },
    {
      heading: "Small, valuable, and priced that way",
      body: `Delivery goes by the watch's value, not its weight. An automatic at ${automatic.yen} comes to ${automatic.total}, of which ${automatic.delivery} is the way. A plain digital Casio at ${digital.yen} comes to ${digital.total}. Watches above the highest step are quoted one by one. Customs may ask for duty; a single watch with its invoice passes more easily than two without.`,
    },
  ],
  faqs: [
    {
      q: "Can I get models that are sold only in Japan?",
      a: "Yes, that is what most watch lovers come to us for. Send the reference number, and we look in shops and among used ones.",
    },
    {
      q: "How can I be sure that the watch is genuine?",
      a: "New ones come from authorised dealers with their stamped card. With used ones we compare serial number, dial and case back, and advise against a seller whose price is too kind.",
    },
    {
      q: "Who repairs a Japanese watch in Bangladesh?",
      a: "Any good watchmaker can service common Seiko and Citizen movements. The maker's own warranty is mostly for Japan, so keep the card for a visit or for whoever buys the watch from you.",
    },
    {
      q: "What does shipping a watch cost?",
      a: `It rises in steps with the price: ${digital.delivery} for the small Casio above, and it is part of the sum that you see before paying.`,
    },
  ],
  internalLinks: QUOTE_AND_PRICING,
  ctaLabel: "Order a Japanese watch →",
  ctaHref: REQUEST,
});

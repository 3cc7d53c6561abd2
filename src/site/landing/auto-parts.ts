/*
 * Puts together the landing page for car parts, with two example orders that show how differently
 * a small part and a bulky one are priced. Both are computed while the module loads and then read
 * by a single paragraph, the one on weight and size. Everything else is fixed text, apart from the
 * shared path and links, and duty is left out of the sums in words as well.
 */
import { landingPaths } from "../../base/paths";
import { exampleOrder } from "../example-order";
import { QUOTE_AND_PRICING, REQUEST } from "./links";
import { landingPage } from "./SeoLandingTemplate";

/**
 * The small case of the comparison. No parcel is given, so exampleOrder gets nothing but category
 * and price, and the page prints yen and total.
 */
const sensor = exampleOrder({ category: "car_parts", priceJpy: 7_500 });
/**
 * The bulky case, in the same category but with its own parcel. The carton measures 60 × 40 × 30
 * cm, which is 72,000 cubic centimetres or 72 litres, for 4 kg of goods. The paragraph says that
 * it is charged as if it were full, so volume has to outweigh the scales here. With a much smaller
 * or heavier carton the amounts would still be computed, but that explanation would no longer fit
 * them.
 */
const headlight = exampleOrder({
  category: "car_parts",
  priceJpy: 16_000,
  parcel: { weightKg: 4, lengthCm: 60, widthCm: 40, heightCm: 30 },
});

/**
 * No steps, shows or relatedLinks are passed, so landingPage has to manage without them. In the
 * paragraph with both orders, headlight.delivery is introduced as a share of headlight.total, so
 * keep the two from the same result when you edit it.
 */
export const JapaneseAutoPartsV2 = landingPage({
  seoTitle: "Buy Japanese Auto Parts (JDM) in Bangladesh - Zemora",
  seoDescription:
    "Genuine and aftermarket parts for your Toyota, Honda or Nissan from Japan. Why size decides the price, what duty to expect, and when sea freight is wiser.",
  canonical: landingPaths.autoParts,
  breadcrumbLabel: "Japanese Auto Parts",
  kicker: "JDM PARTS → BANGLADESH",
  heroEmoji: "🔧",
  h1: "Buy Japanese auto parts in Bangladesh",
  intro:
    "Half the cars on Dhaka's roads began their life in Japan, and their spare parts are still there: new from the maker, used from a breaker in Nagoya, or shiny from somebody who tunes Skylines. We bring them, but physics comes along. A sensor flies for little. A bumper is a piece of furniture.",
  sections: [
    {
      heading: "Why owners look to Japan",
      body: "A part for the Japanese market fits the reconditioned car that you actually drive, while the catalogue in the bazaar lists the export version with other plugs. Send the chassis number from the plate under the bonnet, not only “Axio 2014”. With it a dealer in Japan finds the exact part number, and with the number we find who sells it. Most wrong parts were ordered by photo.",
    },
    {
      heading: "Weight and size set the price",
      body: `Heavier parts are priced per kilogram under the “Box / Package” rates and not at a flat fee for the item, and a bulky carton counts by its volume. An oxygen sensor at ${sensor.yen} comes to ${sensor.total}. A headlight at ${headlight.yen} comes to ${headlight.total}, since its carton is charged as if it were full: ${headlight.delivery} of that is the way.`,
    },
    {
      heading: "Duty is for customs to say",
      body: "Car parts are dutiable, and the rate depends on the kind of part. It isn't in our price, because nobody knows it for certain until the officer has looked. We send the invoice along and tell you the amount before delivery. For anything beyond a small part, ask a workshop what others have paid lately, and add it to your sum before you decide.",
    },
  ],
  faqs: [
    {
      q: "Why do car parts cost more to ship than other things?",
      a: "Because they are heavy, awkward or both, and an aircraft sells space. Suspension arms cost by weight, a spoiler by the air around it.",
    },
    {
      q: "Will I pay import duty on a part?",
      a: "Probably, on all but the smallest. Customs sets it, we pass on the receipt, and nothing is added to it.",
    },
    {
      q: "Genuine or aftermarket: which should I take?",
      a: "For sensors, belts and brakes take the maker's own. For filters and wipers, brands such as Denso, Aisin, KYB or NGK are what the maker buys too, only without its logo.",
    },
    {
      q: "Can you ship an engine, a door or a set of wheels?",
      a: "Wheels sometimes. An engine or body panel is better off in a container with dedicated freight; ask our business team, who will tell you honestly when a local import dealer is cheaper.",
    },
  ],
  internalLinks: QUOTE_AND_PRICING,
  ctaLabel: "Order Japanese auto parts →",
  ctaHref: REQUEST,
});

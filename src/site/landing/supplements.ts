/*
 * Builds the landing page for Japanese supplements out of one priced example and fixed copy. The
 * example is worked out first, its yen price and its total go into the opening section, and
 * landingPage receives the whole description as one object. The rest of the copy deals with
 * customs, and for that reason the page puts a link to the prohibited items in front of the shared
 * links.
 */
import { landingPaths, sitePaths } from "../../base/paths";
import { exampleOrder } from "../example-order";
import { QUOTE_AND_PRICING, REQUEST } from "./links";
import { landingPage } from "./SeoLandingTemplate";

/**
 * The text reads "Two packs at ... together", so the yen figure taken from this result has to
 * cover both packs and not a single one. The quantity of 2 and the word "Two" belong together:
 * changing one without the other makes the sentence wrong.
 */
const vitamins = exampleOrder({ category: "supplements", priceJpy: 2_400, quantity: 2 });

/**
 * internalLinks is a new array here: the prohibited-items link comes first and the entries of
 * QUOTE_AND_PRICING are spread in after it. Spreading leaves the shared constant untouched, which
 * matters because other landing pages pass that same array. The second section sends readers to
 * the prohibited-items page without linking to it in the text, so this entry is what takes them
 * there. The answers repeat that clearance isn't guaranteed and that goods kept by customs aren't
 * refunded; keep those statements in step with the section and with seoDescription.
 */
export const JapaneseSupplementsV2 = landingPage({
  seoTitle: "Buy Japanese Supplements in Bangladesh - Zemora",
  seoDescription:
    "DHC, FANCL and other Japanese vitamins for Bangladesh: what customs accepts, how much to order, and why nobody can promise that a parcel clears.",
  canonical: landingPaths.supplements,
  breadcrumbLabel: "Japanese Supplements",
  kicker: "SUPPLEMENTS → BANGLADESH",
  heroEmoji: "💊",
  h1: "Buy Japanese supplements in Bangladesh",
  intro:
    "Collagen powder, vitamin B for tired eyes, calcium for your mother: Japanese pharmacies have a wall of it, with doses printed clearly and prices that are fair. To customs, though, every capsule is first of all a capsule. What you order, and how much, decides whether it reaches you.",
  shows: ["Health & Beauty"],
  sections: [
    {
      heading: "What people here order",
      body: `DHC and FANCL for vitamins in flat pouches, Meiji for collagen, Nature Made for the plain classics, Wakamoto and Biofermin for the stomach. Two packs at ${vitamins.yen} together come to ${vitamins.total} in Bangladesh. The pouches say 30日分 or 60日分: enough for so many days. Count in those, not in tablets, when you compare.`,
    },
    {
      heading: "Customs, and what has to be declared",
      body: "We declare supplements as what they are, with their ingredients. Amounts for one person's own use usually pass. The officer decides, sometimes after asking for a prescription, and no seller on earth can guarantee his answer. Before you pay we compare the ingredients with the prohibited goods: some Japanese cold and slimming remedies hold substances that may not enter. The prohibited-items page has the list.",
    },
    {
      heading: "Ordering with good sense",
      body: "A supplement adds to meals and replaces no doctor. If you are pregnant, take blood thinners or buy for a child, show the label to somebody who knows your case; we gladly translate it. Be wary of anything that promises a weight. And look at the date before the discount, because a year's supply that expires in spring is no bargain.",
    },
  ],
  faqs: [
    {
      q: "Do you guarantee that supplements clear customs?",
      a: "No. We screen the ingredients and declare them honestly, which is all that can be done. What customs keeps can't be refunded, so don't order more than you can bear to lose.",
    },
    {
      q: "Which Japanese supplement brands are reliable?",
      a: "DHC, FANCL, Orihiro, Asahi's Dear-Natura and the house brands of the big pharmacy chains. All print amount and origin on the back.",
    },
    {
      q: "What should I leave out of my order?",
      a: "Medicine on prescription without that prescription, anything with ephedrine or codeine, hemp oil, and powders in bags without a label.",
    },
    {
      q: "How much can I order for myself?",
      a: "As a rule of thumb, what one person takes in two or three months. Twenty equal pouches look like a pharmacy, and a pharmacy needs a licence.",
    },
  ],
  internalLinks: [{ label: "Prohibited items", href: sitePaths.prohibited }, ...QUOTE_AND_PRICING],
  ctaLabel: "Order Japanese supplements →",
  ctaHref: REQUEST,
});

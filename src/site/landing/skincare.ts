/*
 * Turns four sample prices into the Japanese skincare landing page. Data runs one way, once, while
 * the module loads: the prices go through exampleOrder, its result is set into the first section's
 * text, and the finished object goes to landingPage, whose result is exported. The copy itself
 * holds no typed amounts, so the sums a reader sees follow exampleOrder when its calculation
 * changes.
 */
import { landingPaths } from "../../base/paths";
import { exampleOrder } from "../example-order";
import { QUOTE_AND_PRICING, REQUEST } from "./links";
import { landingPage } from "./SeoLandingTemplate";

/**
 * Each object stands for one bottle of the routine in the first section: 1,900 + 1,100 + 3,300 +
 * 2,400 = 8,700 yen. That section says "Four bottles" and "together" in plain words, so adding or
 * removing an argument here means rewriting the sentence as well. All four go into a single call
 * because the text quotes one total for one order.
 */
const routine = exampleOrder(
  { category: "cosmetics", priceJpy: 1_900 },
  { category: "cosmetics", priceJpy: 1_100 },
  { category: "cosmetics", priceJpy: 3_300 },
  { category: "cosmetics", priceJpy: 2_400 },
);

/**
 * The first section's body is a template literal that is evaluated while this argument is being
 * built, so routine has to be declared above; reading a const before its declaration throws. The
 * Japanese words in the copy are the ones a buyer must find on a bottle, which is why they stay in
 * Japanese script next to their English meaning.
 */
export const JapaneseSkincareV2 = landingPage({
  seoTitle: "Buy Japanese Skincare in Bangladesh - Zemora",
  seoDescription:
    "Cleansing oil, lotion, serum, sunscreen: build a Japanese skincare routine that suits Dhaka's humidity, with the whole set priced in Taka.",
  canonical: landingPaths.skincare,
  breadcrumbLabel: "Japanese Skincare",
  kicker: "J-SKINCARE → BANGLADESH",
  heroEmoji: "🧴",
  h1: "Buy Japanese skincare in Bangladesh",
  intro:
    "Japanese skincare trusts thin layers more than one thick cream. Water first, then whatever holds it. It sounds like work and takes four minutes. Below is what each layer does and which of them you can leave out in a country where the air itself is wet for half the year.",
  shows: ["Health & Beauty"],
  sections: [
    {
      heading: "The layers, in their order",
      body: `Oil takes off sunscreen and make-up, a mild foam takes off the oil. Then comes 化粧水, which shops translate as “lotion” although it is as thin as water. A serum follows for the one thing that bothers you, and a milk or gel to close. In the morning, sunscreen goes last. Four bottles from the drugstore, ${routine.yen} together, come to ${routine.total} in Bangladesh. They last about three months.`,
    },
    {
      heading: "Ingredients worth knowing by name",
      body: "Hyaluronic acid holds water; Hada Labo made it famous. Ceramides mend a dry, stinging skin and are what Curél is about. Tranexamic acid and stable forms of vitamin C work on dark spots, slowly: give them eight weeks. Rice bran and fermented sake are old house remedies that laboratories have since taken seriously. Begin with one new product at a time, or you won't know which of them itches.",
    },
    {
      heading: "Choosing for a humid climate",
      body: "A cream that saves a face in Sapporo blocks one in Khulna. Look for さっぱり, the light version, and leave しっとり, the rich one, for January. Gels and milks suit most people here from March to October. With sunscreen, the words “water base” or “gel” mean that it won't roll off with the sweat on the way to the bus. Keep vitamin C in the fridge.",
    },
  ],
  faqs: [
    {
      q: "What is the difference between Japanese skincare and cosmetics?",
      a: "Skincare changes how your skin is, make-up how it looks today. Some products, such as tinted sunscreen, do a little of both. We have a page for make-up as well.",
    },
    {
      q: "Which ingredients should I start with?",
      a: "For dry skin ceramides, for dull skin vitamin C, for nearly everybody hyaluronic acid. If you use a prescription cream, show your doctor the list first.",
    },
    {
      q: "Do I need a moisturiser when it is so humid?",
      a: "Outdoors hardly, but an air-conditioned office dries the skin all day. A light gel is enough. If your face shines after an hour, take less of it instead of leaving it out.",
    },
  ],
  internalLinks: QUOTE_AND_PRICING,
  ctaLabel: "Order Japanese skincare →",
  ctaHref: REQUEST,
});

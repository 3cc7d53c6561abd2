/*
 * Builds the landing page for food and snacks, which argues that a shared box is better value than
 * a single pack. To show it, the module prices the same tea twice while loading, once alone and
 * once with sweets, and sets both totals side by side in the first section. Those texts, the
 * delivery time and the links are then handed to landingPage in one object.
 */
import { landingPaths } from "../../base/paths";
import { exampleOrder } from "../example-order";
import { FIGURES } from "../pages/figures";
import { HOW_IT_WORKS, REQUEST, SEE_PRICING } from "./links";
import { landingPage } from "./SeoLandingTemplate";

/**
 * Only the last step needs it, in a sentence that ends with the days counted from payment. The
 * intro speaks of three weeks in its own words and doesn't follow this figure when it changes.
 */
const { delivery } = FIGURES;
/**
 * Tea on its own, the starting point of the comparison. Both its yen price and its total are
 * shown, so a reader can see what the way to Bangladesh adds to 3,600 yen.
 */
const matcha = exampleOrder({ category: "food_snacks", priceJpy: 3_600 });
/**
 * The first item has to stay equal to the matcha above, because the text says "add a box of
 * sweets" to it. With 3,600 and 2,800 the goods come to 6,400 yen. Both go into one call so that
 * they are priced as one order; two separate totals added together would describe two orders,
 * which is not what the sentence promises.
 */
const partyBox = exampleOrder(
  { category: "food_snacks", priceJpy: 3_600 },
  { category: "food_snacks", priceJpy: 2_800 },
);

/**
 * There is no shows list here, and the page does without it because that field is optional. Every
 * sentence of four words or more that lands in a paragraph must differ from those on all other
 * landing pages, or the test fails. That matters here, since the steps and questions cover the
 * same ground as the fashion page: approving a sum, getting a price, waiting for delivery.
 */
export const FoodJapanV2 = landingPage({
  seoTitle: "Japanese Food, Snacks & Supplements for Bangladesh | Zemora",
  seoDescription:
    "KitKat flavours, matcha, ramen and rice crackers from Japan: what keeps, what customs allows, how to check for halal, and what a box costs.",
  canonical: landingPaths.foodFromJapan,
  breadcrumbLabel: "Food from Japan",
  kicker: "FOOD & SNACKS → BANGLADESH",
  heroEmoji: "🍵",
  h1: "Japanese Food Products Delivered to Bangladesh",
  intro:
    "Strawberry KitKat, matcha that is green and not yellow, noodles that somebody ate in an anime at two in the morning. We bring what is dry, sealed and patient. Nothing that needs a fridge, and nothing that would be sorry about three weeks in a carton.",
  steps: [
    {
      n: 1,
      title: "Send your list",
      desc: "Links if you have them, otherwise names. Say whether other flavours would do.",
    },
    {
      n: 2,
      title: "Approve the total",
      desc: "Food is heavier than it looks, so read the delivery line before the rest.",
    },
    {
      n: 3,
      title: "Bought with a good date",
      desc: "We choose packs that stay good for months after they have reached you.",
    },
    {
      n: 4,
      title: "Delivered in Bangladesh",
      desc: `Padded against crumbs, ${delivery.japanDays} days from payment.`,
    },
  ],
  sections: [
    {
      heading: "What people order",
      body: `Sweets by Meiji and Glico, rice crackers, instant ramen, curry blocks, sencha and matcha, furikake for the children's rice, and vitamins from the same shelf. Good matcha at ${matcha.yen} comes to ${matcha.total}. Add a box of sweets and both are yours for ${partyBox.total}. Many products hold gelatine, alcohol or lard without saying it on the front. If you eat halal, tell us: we read the back, and where the label leaves doubt we say that it does.`,
    },
    {
      heading: "Rules for food at the border",
      body: "It is declared like everything else, and only factory-sealed goods that keep at room temperature have a chance. Meat, fish, fruit, cheese and homemade things stay in Japan. Sauces in glass are a gamble with the rest of your parcel. Keep to what a family eats: a few packs of each kind are a treat, a carton of one kind is trade and needs a permit.",
    },
  ],
  faqs: [
    {
      q: "Which foods can you bring?",
      a: "Dry and sealed ones: tea, sweets, noodles, seasonings, crackers. Chocolate is best ordered for the cool months, unless you like it as a sauce.",
    },
    {
      q: "Is there a limit on how much food I can order?",
      a: "Customs thinks in households. Two or three kilos of mixed goods are fine in our experience; beyond that, ask first.",
    },
    {
      q: "May I add supplements to a food order?",
      a: "Yes, a pack or two for yourself. They are declared apart from the food, and an officer may look at them longer.",
    },
    {
      q: "How fresh is it when it arrives?",
      a: "Usually with half a year left, noodles and crackers with less. The date on Japanese packs runs year, month, day.",
    },
    {
      q: "How do I get a price for snacks?",
      a: "Put the whole list into one request. A single bag of sweets costs more to bring than to buy, and a shared box is a good reason for a party.",
    },
  ],
  internalLinks: [{ label: "Get a food & snacks quote", href: REQUEST }, SEE_PRICING, HOW_IT_WORKS],
  relatedLinks: [
    { label: "Japanese supplements", href: landingPaths.supplements },
    { label: "Cosmetics from Japan", href: landingPaths.cosmeticsFromJapan },
    { label: "Buy anything from Japan", href: landingPaths.buyFromJapan },
  ],
  ctaLabel: "Get a food & snacks quote →",
  ctaHref: REQUEST,
});

/*
 * Creates the overview page for Japanese make-up, whose argument is that several products in one
 * order cost less than each on its own. Two example orders carry it: a lone lipstick, and a basket
 * with that same lipstick and three more products. FIGURES adds the fee rules for the closing
 * answer. The amounts are fixed into the text on loading, before landingPage receives it.
 */
import { landingPaths } from "../../base/paths";
import { exampleOrder } from "../example-order";
import { FIGURES } from "../pages/figures";
import { QUOTE_AND_PRICING, REQUEST } from "./links";
import { landingPage } from "./SeoLandingTemplate";

/**
 * Both fee rules are read in the answer about buying several together, where the share and the
 * least fee for each product explain why cheap things carry the service badly.
 */
const { proxy } = FIGURES;
/**
 * The text says that the total is more than twice the price. Those words are typed, not computed,
 * so after a change of price, fee or delivery compare total with twice the lipstick's price, 3,200
 * yen in the same currency.
 */
const lipstick = exampleOrder({ category: "cosmetics", priceJpy: 1_600 });
/**
 * Here exampleOrder takes several items in one call, which makes them one order and not four.
 * Their prices are 1,600 + 3,800 + 2,200 + 5,500, together 13,100 yen. The page speaks of four
 * products and prints saving, the part taken off their delivery, so the number of items must match
 * the wording, and there must be more than one for a discount to speak of.
 */
const basket = exampleOrder(
  { category: "cosmetics", priceJpy: 1_600 },
  { category: "cosmetics", priceJpy: 3_800 },
  { category: "cosmetics", priceJpy: 2_200 },
  { category: "cosmetics", priceJpy: 5_500 },
);

/**
 * The third section reads both orders, the lipstick first and the basket after it, and the
 * contrast rests on the 1,600 yen item being in both. Change that price in one and the comparison
 * is no longer between the same things.
 */
export const JapaneseCosmeticsV2 = landingPage({
  seoTitle: "Buy Japanese Cosmetics in Bangladesh - Zemora",
  seoDescription:
    "Genuine Japanese make-up from retailers in Japan, sealed as it left the shelf: Shiseido, Kanebo, Canmake, KATE and more, with one price in Taka.",
  canonical: landingPaths.cosmetics,
  breadcrumbLabel: "Japanese Cosmetics",
  kicker: "J-BEAUTY → BANGLADESH",
  heroEmoji: "💄",
  h1: "Buy Japanese cosmetics in Bangladesh",
  intro:
    "In Japan a drugstore lipstick has to survive a summer in Osaka and a customer who reads the ingredients. That is why these brands have their name, from the counters of Shiseido to the shelves where everything costs less than a lunch. We buy at Japanese retailers, and what reaches you is still in its seal.",
  shows: ["Health & Beauty"],
  sections: [
    {
      heading: "Brands that people ask us for",
      body: "From the department store: Shiseido, SK-II, Clé de Peau, Suqqu, Addiction. From the drugstore: Canmake, Cezanne, KATE, Kiss Me and Heroine Make, whose mascara is known for outlasting weddings. If you have only a photo of the tube, send that. Shade names differ between countries, so we go by the number.",
    },
    {
      heading: "How you know that it is genuine",
      body: "The copies on sale here are good, down to the hologram. Nobody can tell them apart through a screen, which is why the shop matters more than the box. We order from the brand, a pharmacy chain or a known merchant and don't break the seal to take a picture. Open testers, refilled jars and “without box” offers stay where they are.",
    },
    {
      heading: "Light, valuable, and better in company",
      body: `One lipstick at ${lipstick.yen} comes to ${lipstick.total}, more than twice its price, because the least fee and the way are the same for small things. Four products for ${basket.yen} come to ${basket.total}, and ${basket.saving} of their delivery is taken off. So ask your sister, your colleague and the neighbour first. That is how most of our cosmetics orders begin.`,
    },
  ],
  faqs: [
    {
      q: "Are the cosmetics authentic?",
      a: "They come from Japanese retailers and stay sealed. If you doubt one, send photos before you open it: then we can settle it with the shop, or refund you.",
    },
    {
      q: "Which Japanese make-up brands can you get?",
      a: "Any that a shop in Japan sells online, limited seasonal colours included. Those sell out on their first weekend, so send the link before the launch.",
    },
    {
      q: "Can lipstick melt or powder break on the way?",
      a: "Powder can break, which is why we pad compacts one by one. Lipstick softens in a hot van; leave a parcel that arrives in April in a cool room overnight before you open it.",
    },
    {
      q: "Is it cheaper to buy several together?",
      a: `Yes. The service fee is ${proxy.cosmeticsFee} but at least ${proxy.leastFee} for each product, so costly ones carry it more easily, and from the second item on delivery gets a discount.`,
    },
  ],
  internalLinks: QUOTE_AND_PRICING,
  ctaLabel: "Order Japanese cosmetics →",
  ctaHref: REQUEST,
});

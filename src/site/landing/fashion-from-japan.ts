/*
 * Builds the landing page for clothes, with its own four steps and two priced examples, one new
 * and one second-hand. Delivery time is read from FIGURES and prices from exampleOrder, both while
 * the module loads, and both are written into the prose before landingPage receives the object.
 * The rest is plain text and links. Other landing pages are linked through landingPaths, so their
 * addresses are kept in one place.
 */
import { landingPaths } from "../../base/paths";
import { exampleOrder } from "../example-order";
import { FIGURES } from "../pages/figures";
import { HOW_IT_WORKS, REQUEST, SEE_PRICING } from "./links";
import { landingPage } from "./SeoLandingTemplate";

/**
 * Used in the fourth step only, where the prose itself adds the word "days". japanDays must
 * therefore be a bare number or range; a value that already held the unit would print it twice.
 */
const { delivery } = FIGURES;
/**
 * The example for something bought new. It names no source, unlike the coat below, and the two are
 * priced in separate calls because the text offers them as two purchases and never adds them up.
 */
const jeans = exampleOrder({ category: "fashion", priceJpy: 15_400 });
/**
 * The category is the same as for the jeans, so only the source tells the calculation that this
 * comes from a private seller. Without it the sentence about a used coat would quote a price
 * worked out as if the shop didn't matter.
 */
const usedCoat = exampleOrder({ category: "fashion", priceJpy: 8_000, source: "Mercari" });

/**
 * The n of each step is typed by hand, so a step put in between means renumbering those after it.
 * internalLinks has the same targets in the same order as STORE_GUIDE_LINKS, but is written out
 * because its first label speaks of fashion. That link and ctaHref both use REQUEST, so the two
 * ways into a quote can't come apart.
 */
export const FashionJapanV2 = landingPage({
  seoTitle: "Japanese Fashion & Clothing for Bangladesh | Zemora",
  seoDescription:
    "UNIQLO, Beams, selvedge denim and archive pieces from Japan. How to find your size in centimetres, and what clothes cost to bring to Bangladesh.",
  canonical: landingPaths.fashionFromJapan,
  breadcrumbLabel: "Fashion from Japan",
  kicker: "FASHION → BANGLADESH",
  heroEmoji: "👕",
  h1: "Japanese Fashion Delivered to Bangladesh",
  intro:
    "We sew for half the world, and still it is hard to find here what Tokyo wears. Japanese brands cut differently, use cloth that is woven on slow old looms, and sell most of it to people who live within a train ride. ZOZOTOWN doesn't ship to Banani. We do.",
  steps: [
    {
      n: 1,
      title: "Link, size, colour",
      desc: "Write size and colour out, as the page has them. “M” in a link is often only the first in the menu.",
    },
    {
      n: 2,
      title: "Approve the price",
      desc: "Clothes have a fixed delivery, so you know the total at once for most of them.",
    },
    {
      n: 3,
      title: "Exactly that one",
      desc: "If your size is gone, we ask. A size up “to be safe” is nobody's size.",
    },
    {
      n: 4,
      title: "Into your wardrobe",
      desc: `Folded flat, without the shop's cardboard, ${delivery.japanDays} days after you have paid.`,
    },
  ],
  shows: ["Fashion & Apparel", "Bags, Wallets & Travel"],
  sections: [
    {
      heading: "New, used and from the archive",
      body: `New: UNIQLO collaborations, GU, Beams, United Arrows, denim from Okayama. Jeans at ${jeans.yen} come to ${jeans.total}. Used: this is where Japan is unbeatable, with Issey Miyake, Yohji Yamamoto and old sportswear in a state that you would call new. A coat at ${usedCoat.yen} from a private seller comes to ${usedCoat.total}. Archive pieces appear once, so decide on the day.`,
    },
    {
      heading: "Japanese sizes run small",
      body: "An L there is close to an M here, with shorter sleeves and narrower shoulders. Forget the letter and compare centimetres. Lay a shirt that fits you on the bed and measure it from armpit to armpit, then look for 身幅 in the table. 着丈 is the length, 肩幅 the shoulders, 股下 the inside leg. Five minutes with a tape are worth more than any advice of ours.",
    },
  ],
  faqs: [
    {
      q: "How do I find my Japanese size?",
      a: "Measure something that you like to wear and send us the numbers. We hold them against the shop's table and tell you if it will be tight.",
    },
    {
      q: "Can you get second-hand and rare pieces?",
      a: "Yes, from flea markets, auctions and vintage shops. Send the season or a runway photo if you know it; sellers in Japan often list by both.",
    },
    {
      q: "Can I order several items of clothing at once?",
      a: "You should. From the second piece on, part of the delivery is taken off, and four shirts fold into the space of two.",
    },
    {
      q: "What if it doesn't fit?",
      a: "Then a tailor is your best friend, because sending clothes back to Japan costs more than most of them. That is why we confirm the size with you before we buy.",
    },
    {
      q: "How do I get a price for clothes?",
      a: "Paste the link and choose “Fashion”. For leather, fur or bags by luxury brands one of us looks at it first, since their papers and delivery differ.",
    },
  ],
  internalLinks: [{ label: "Get a fashion quote", href: REQUEST }, SEE_PRICING, HOW_IT_WORKS],
  relatedLinks: [
    { label: "Japanese watches", href: landingPaths.watches },
    { label: "Buy from Mercari Japan", href: landingPaths.mercari },
    { label: "Buy anything from Japan", href: landingPaths.buyFromJapan },
  ],
  ctaLabel: "Get a fashion quote →",
  ctaHref: REQUEST,
});

/*
 * Builds the guide to buying from the flea market, where each article exists once and comes from a
 * private seller. One used camera is priced with that source while the module loads, and the first
 * section takes its total apart to show the fee. That section sets a sum from the example beside a
 * rate from FIGURES, so the two have to describe the same kind of purchase. The rest is text, four
 * steps and the shared links for shop guides.
 */
import { landingPaths } from "../../base/paths";
import { exampleOrder } from "../example-order";
import { FIGURES } from "../pages/figures";
import { REQUEST, STORE_GUIDE_LINKS } from "./links";
import { landingPage } from "./SeoLandingTemplate";

/**
 * japanDays goes into the fourth step, in front of the word "days". auctionFee stands alone in its
 * sentence, without a sign or unit in the prose, so the value has to carry its own. It is the
 * rate, while camera.fee is the sum that comes of it.
 */
const { delivery, proxy } = FIGURES;
/**
 * The source must stay: the text says that the fee shown is the one for flea markets, and the
 * category camera_body alone doesn't tell where the camera is bought. Price, total and fee all
 * come from this object, so changing 24,000 moves all three together and the sentence remains
 * true.
 */
const camera = exampleOrder({ category: "camera_body", priceJpy: 24_000, source: "Mercari" });

/**
 * STORE_GUIDE_LINKS is the array that the Rakuten page passes too: quote request, pricing, how it
 * works, in that order. Changing it in place would reach both pages, so a page that wants another
 * label should build its own list, as the fashion page does. The fourth step counts from payment
 * to the door, so japanDays is used here for the whole way and not for the flight alone.
 */
export const BuyMercariJapanV2 = landingPage({
  seoTitle: "Buy from Mercari Japan in Bangladesh - Zemora",
  seoDescription:
    "Second-hand cameras, bags and figures from Mercari Japan, bought by our team there, compared with the listing and brought to Bangladesh.",
  canonical: landingPaths.mercari,
  breadcrumbLabel: "Buy from Mercari Japan",
  kicker: "MERCARI → BANGLADESH",
  heroEmoji: "🏷️",
  h1: "Buy from Mercari Japan and ship to Bangladesh",
  intro:
    "On Mercari, Japan empties its cupboards. Each listing is one object from one person, photographed on a kitchen table, and the first who pays has it. Sellers post inside the country only and deal with members only. Send us what you have found while it is still there.",
  steps: [
    {
      n: 1,
      title: "Send the listing at once",
      desc: "Don't save it for the evening. A good price on a Canon lasts minutes.",
    },
    {
      n: 2,
      title: "Answer the quote quickly",
      desc: "It includes the asking price, postage in Japan if the buyer pays it, our fee and the way to Bangladesh.",
    },
    {
      n: 3,
      title: "We buy and look closely",
      desc: "The parcel comes to our office, where we go through the seller's photos with the thing in hand.",
    },
    {
      n: 4,
      title: "It leaves for Bangladesh",
      desc: `Used goods fly like new ones: ${delivery.japanDays} days from your payment to the door.`,
    },
  ],
  shows: ["Watches & Jewelry", "Cameras & Photography", "Fashion & Apparel"],
  sections: [
    {
      heading: "Bargains, and things that are made no more",
      body: `A film camera at ${camera.yen} comes to ${camera.total} in Bangladesh. Of that, ${camera.fee} is our fee: ${proxy.auctionFee} for flea markets, since every purchase means reading a stranger's description and settling details with him. What you can't get at any price in a shop is the real reason to come here: the discontinued lens, the first edition, the console in the colour of your childhood.`,
    },
    {
      heading: "What a condition grade is worth",
      body: "Sellers pick one of six grades, and Japanese modesty makes many a “some scratches” look like new. Modesty is no guarantee, though. We compare marks, parts and function as far as the listing speaks of them, before we confirm the purchase. If the shutter is stuck and nobody had said so, the camera goes back and you get your money.",
    },
    {
      heading: "Before it is sold to somebody else",
      body: "Tell us in the request how high you would go and whether we may ask for a little off. Sellers often agree to a small discount, or to a better price for two of their things. But asking costs time, and while we are being polite another buyer may simply press the button. For something rare, pay the price.",
    },
  ],
  faqs: [
    {
      q: "Is it safe to buy used things from a private seller?",
      a: "Safer than it sounds. Mercari holds the money until the buyer confirms, and that buyer is us. We do it only after the parcel has been opened.",
    },
    {
      q: "How do you check the condition?",
      a: "Against the listing: every photo, every sentence, every part that it names. We can't open a sealed lens or test a battery for a week.",
    },
    {
      q: "Can I return something to a Mercari seller?",
      a: "Only while it is in Japan and not as described. After the purchase has been confirmed there is no way back, least of all from Bangladesh.",
    },
    {
      q: "Why must I decide so fast?",
      a: "There is one piece. If it is gone before we could buy it, everything that you paid for it comes back.",
    },
  ],
  internalLinks: STORE_GUIDE_LINKS,
  ctaLabel: "Start your Mercari order →",
  ctaHref: REQUEST,
});

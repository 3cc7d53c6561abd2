/*
 * Assembles the landing page for skincare and make-up bought to order. Two sources of numbers feed
 * it: FIGURES for the delivery time and the fee rules, and an example order for the amounts of one
 * serum. The section on baskets sets them side by side, the rule next to a sum that should
 * illustrate it. The texts are filled when the module loads, and landingPage turns the definition
 * into the export.
 */
import { landingPaths } from "../../base/paths";
import { exampleOrder } from "../example-order";
import { FIGURES } from "../pages/figures";
import { HOW_IT_WORKS, REQUEST, SEE_PRICING } from "./links";
import { landingPage } from "./SeoLandingTemplate";

/**
 * Two groups are needed here. From delivery comes the time in the fourth step; from proxy come
 * cosmeticsFee, printed beside the serum's fee, and leastFee, printed in the last answer as the
 * lower limit for a product.
 */
const { delivery, proxy } = FIGURES;
/**
 * The price has to suit the sentence that uses it. There serum.fee is presented as the result of
 * cosmeticsFee, while the page also says that no product pays less than leastFee. With a very
 * cheap example the lower limit would decide the amount, and the fee shown would no longer follow
 * from the rate beside it.
 */
const serum = exampleOrder({ category: "cosmetics", priceJpy: 7_700 });

/**
 * One answer says “as the paragraph above explains” and means the section on freshness, so that
 * section can't be dropped or rewritten without looking at the answer too. SEE_PRICING and
 * HOW_IT_WORKS are put into internalLinks as they are, with their own labels, and only the quote
 * link is written out here. The canonical path uses the key cosmeticsFromJapan, whereas cosmetics
 * is another page and appears among the related links.
 */
export const CosmeticsJapanV2 = landingPage({
  seoTitle: "Japanese Skincare & Cosmetics for Bangladesh | Zemora",
  seoDescription:
    "Tired of copies? Get a quote for genuine Japanese skincare and make-up, bought fresh for you in Japan, with its production code in the photo.",
  canonical: landingPaths.cosmeticsFromJapan,
  breadcrumbLabel: "Cosmetics from Japan",
  kicker: "BEAUTY → BANGLADESH",
  heroEmoji: "💧",
  h1: "Authentic Japanese Cosmetics Delivered to Bangladesh",
  intro:
    "That sunscreen in the market for half its price: the blue is a little too blue, and it smells of nothing. You put it on your face all the same, and hope. We sell no stock that has lain in a store room. Your bottle is bought in Japan after you have ordered it.",
  steps: [
    {
      n: 1,
      title: "Send a link, or just the name",
      desc: "“The Anessa in the gold tube, 60 ml” is enough. A photo of your empty bottle works too.",
    },
    {
      n: 2,
      title: "Approve the price",
      desc: "We name the shop where we would buy it, so that you can look it up.",
    },
    {
      n: 3,
      title: "Bought fresh",
      desc: "From a pharmacy or the brand's own store, where nothing stands long enough to grow old.",
    },
    {
      n: 4,
      title: "Sent to you sealed",
      desc: `Pumps are locked, caps taped, and ${delivery.japanDays} days after payment it is there.`,
    },
  ],
  shows: ["Health & Beauty"],
  sections: [
    {
      heading: "What goes into most baskets",
      body: `Sunscreen first, then cleansing oils, vitamin C, sheet masks by the box, hair oil and lip balm. A serum at ${serum.yen} comes to ${serum.total}: ${serum.items} for itself, ${serum.delivery} for the way and ${serum.fee} as the fee of ${proxy.cosmeticsFee}. Refill pouches cost less than bottles, and they can't crack. Hair dye and nail polish are the exceptions: what burns doesn't fly.`,
    },
    {
      heading: "How fresh is fresh?",
      body: "By Japanese law a cosmetic that keeps for more than three years needs no date at all, which worries many customers here. Look at the production code on the base instead. We photograph it with your order. Unopened, most things are good for three years from then; opened, trust your nose and write the month on the bottle.",
    },
  ],
  faqs: [
    {
      q: "How do I know that it isn't a copy?",
      a: "You see where we bought it and what the code says. Copies enter the chain at wholesalers and markets, and we buy from neither.",
    },
    {
      q: "Is there an expiry or production date?",
      a: "Often only a code, as the paragraph above explains. If a date is printed and near, we ask you before we buy.",
    },
    {
      q: "Can liquids and creams travel by air?",
      a: "Yes, well closed and in household amounts. Sprays under pressure and perfumes with much alcohol are difficult; ask for those first.",
    },
    {
      q: "Will you send a similar product if mine is sold out?",
      a: "Never without asking. The brand that suits your skin is the one you wanted, so we write to you and wait.",
    },
    {
      q: "What does an order of cosmetics cost?",
      a: `The shop's price, the way and the fee, which is never under ${proxy.leastFee} for a product. Put three or four into one request and it evens out.`,
    },
  ],
  internalLinks: [{ label: "Get a cosmetics quote", href: REQUEST }, SEE_PRICING, HOW_IT_WORKS],
  relatedLinks: [
    { label: "Japanese cosmetics (overview)", href: landingPaths.cosmetics },
    { label: "Japanese skincare", href: landingPaths.skincare },
    { label: "Japanese supplements", href: landingPaths.supplements },
    { label: "Buy anything from Japan", href: landingPaths.buyFromJapan },
  ],
  ctaLabel: "Get a cosmetics quote →",
  ctaHref: REQUEST,
});

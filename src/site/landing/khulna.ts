/*
 * Builds the landing page for customers in Khulna. It prices one fishing reel and reads the
 * delivery time while the module loads, puts them into a section and an answer, and passes the
 * whole to landingPage. Quote links and the main button use the shared request address, so nothing
 * in the order path is special to this city.
 */
import { landingPaths } from "../../base/paths";
import { exampleOrder } from "../example-order";
import { FIGURES } from "../pages/figures";
import { QUOTE_AND_PRICING, REQUEST } from "./links";
import { landingPage } from "./SeoLandingTemplate";

/**
 * japanDays covers the way from Japan; the day or two by road is written into the answer as text
 * and isn't part of the figure.
 */
const { delivery } = FIGURES;
/**
 * The reel is both the local example and the only price on the page. Its category should go on
 * matching the tackle that the section describes.
 */
const reel = exampleOrder({ category: "fishing", priceJpy: 8_900 });

/**
 * No steps are listed, as on the Rajshahi page. The two pages answer the same questions about
 * cost, time and choice, so each answer needs its own wording: the test rejects a sentence of four
 * or more words that appears on two pages.
 */
export const KhulnaV2 = landingPage({
  seoTitle: "Japan Shopping & Delivery to Khulna - Zemora",
  seoDescription:
    "From a Shimano reel to sunscreen: order from Japanese shops in Khulna, pay in Taka, and let a courier bring it over the Padma bridge.",
  canonical: landingPaths.khulna,
  breadcrumbLabel: "Japan Shopping in Khulna",
  kicker: "JAPAN → KHULNA",
  heroEmoji: "📦",
  h1: "Japan shopping with delivery to Khulna",
  intro:
    "Since the Padma bridge opened, Khulna is an afternoon from Dhaka and no longer a night on a ferry. Parcels noticed it first. What Japan sells is now about as near to Sonadanga as it is to Savar.",
  shows: ["Watches & Jewelry", "Cameras & Photography", "Fashion & Apparel"],
  sections: [
    {
      heading: "Ask for anything that has a link",
      body: `No shop in Japan has to know where Khulna is: it sells to our address there, and you deal with us in Taka. Fishing tackle is the local speciality. A Shimano reel at ${reel.yen} comes to ${reel.total}, and it is the real one, which can't be said of every reel beside the Rupsha. Salt air is hard on metal, so ask for the stainless version where there is one.`,
    },
    {
      heading: "Over the bridge to you",
      body: `At our Dhaka hub your parcel changes from air freight to a courier's van. That is in your price and adds a day or two. Electronics travel in a closed bag with something against moisture, because a monsoon doesn't stop at cardboard. Open the parcel soon after it has come, also when it is meant for later.`,
    },
  ],
  faqs: [
    {
      q: "How much do I pay for delivery to Khulna?",
      a: "Nothing on top: the total that you see before you pay ends at your door, not in Dhaka.",
    },
    {
      q: "When is my parcel in Khulna?",
      a: `Plan ${delivery.japanDays} days for the way from Japan, then a day or two by road. The order's page shows when it has left Dhaka.`,
    },
    {
      q: "Are some shops or goods only for Dhaka?",
      a: "No. You buy from the same Japanese marketplaces, at the same prices and under the same money-back guarantee. Only large, heavy things may have to be collected from the courier's depot.",
    },
  ],
  internalLinks: QUOTE_AND_PRICING,
  ctaLabel: "Start a Khulna order →",
  ctaHref: REQUEST,
});

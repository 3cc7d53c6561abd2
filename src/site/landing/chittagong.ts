/*
 * Describes the landing page for deliveries to Chittagong and hands it to landingPage. One example
 * order supplies the price of a pair of shoes, and FIGURES supplies the delivery time, so neither
 * is typed into the sentences. Both must be ready before the page object is built, since its
 * template strings read them straight away.
 */
import { landingPaths } from "../../base/paths";
import { exampleOrder } from "../example-order";
import { FIGURES } from "../pages/figures";
import { QUOTE_AND_PRICING, REQUEST } from "./links";
import { landingPage } from "./SeoLandingTemplate";

/**
 * Used in one answer, where japanDays stands for orders in general. The stretch beyond Dhaka is
 * described in words and has no figure of its own here.
 */
const { delivery } = FIGURES;
/**
 * Gives the first section its yen and total. The text around them says that the courier is in the
 * price, so total is the amount to print and delivery isn't listed apart.
 */
const sneakers = exampleOrder({ category: "shoes", priceJpy: 12_000 });

/**
 * Two spellings of the city are in use: Chittagong in the title, breadcrumb, kicker, main heading
 * and button, Chattogram in the description and running text. A search for one of them finds only
 * part of the wording. The canonical path hangs on the key chittagong and doesn't depend on
 * either.
 */
export const ChittagongV2 = landingPage({
  seoTitle: "Japan Shopping & Delivery to Chittagong - Zemora",
  seoDescription:
    "Amazon Japan, Rakuten, Mercari and auctions for Chattogram: one price in Taka, with the courier from our Dhaka hub in it.",
  canonical: landingPaths.chittagong,
  breadcrumbLabel: "Japan Shopping in Chittagong",
  kicker: "JAPAN → CHITTAGONG",
  heroEmoji: "🚢",
  h1: "Japan shopping with delivery to Chittagong",
  intro:
    "The port sees more Japanese goods than any other place in the country, only they come by the container and are already sold. For a single pair of shoes in your own size you need another road. Ours goes by air to Dhaka and from there by night courier down the highway to GEC, Halishahar or wherever you are.",
  shows: ["Watches & Jewelry", "Cameras & Photography", "Fashion & Apparel"],
  sections: [
    {
      heading: "From the Dhaka hub to your door",
      body: `Parcels for Chattogram leave our office with a courier, who is in your price. Write a landmark beside the address; “beside the mosque after the second turn” finds you faster than a holding number. Sneakers at ${sneakers.yen}, which are among the things that you ask for most, come to ${sneakers.total}. In the rainy season the road may take a day more, and we pack for that.`,
    },
    {
      heading: "Ordering from Chattogram",
      body: "It begins with a link, as everywhere. Whatever a shop in Japan sells online can be asked for, and you see in Taka what it comes to before you owe anybody anything. Pay by mobile or at your bank in Agrabad. If you import for a business and would like to use the port itself, talk to our business team instead: sea freight starts to pay with a pallet, not with a parcel.",
    },
  ],
  faqs: [
    {
      q: "How does my order get from Dhaka to Chattogram?",
      a: "By nationwide courier to your address. He calls before he comes, so give the number that you really answer.",
    },
    {
      q: "Does it take longer than to Dhaka?",
      a: `A little. Orders from Japan take ${delivery.japanDays} days in general, and the stretch after Dhaka comes at the end of that.`,
    },
    {
      q: "What does the courier cost?",
      a: "It is in the total that you see before you pay, like everything else on the way to your door.",
    },
  ],
  internalLinks: QUOTE_AND_PRICING,
  ctaLabel: "Start a Chittagong order →",
  ctaHref: REQUEST,
});

/*
 * Builds the landing page for customers in Rajshahi, on the same plan as the Khulna page but
 * around books and study. A set of language books is priced and the delivery time read when the
 * module loads; the first section and the second answer quote them. landingPage then turns the
 * object into the exported page.
 */
import { landingPaths } from "../../base/paths";
import { exampleOrder } from "../example-order";
import { FIGURES } from "../pages/figures";
import { QUOTE_AND_PRICING, REQUEST } from "./links";
import { landingPage } from "./SeoLandingTemplate";

/**
 * The answer adds a day or two for the courier in words, so this figure must stay the time without
 * that last stretch.
 */
const { delivery } = FIGURES;
/**
 * One parcel of books for one buyer. The remark about four friends who order together isn't worked
 * out from it, and no figure for their saving is given.
 */
const textbooks = exampleOrder({ category: "books", priceJpy: 5_200 });

/**
 * canonical has to be the address under which the route is listed, since the test looks for
 * exactly that path behind the site's origin in the canonical link. Steps and relatedLinks are
 * left out, which the page type allows. Any new sentence should be compared with the Khulna page,
 * where the same questions are answered.
 */
export const RajshahiV2 = landingPage({
  seoTitle: "Japan Shopping & Delivery to Rajshahi - Zemora",
  seoDescription:
    "Books, stationery, skincare and gadgets from Japan for Rajshahi. Same shops and prices as in the capital, with a courier for the last stretch.",
  canonical: landingPaths.rajshahi,
  breadcrumbLabel: "Japan Shopping in Rajshahi",
  kicker: "JAPAN → RAJSHAHI",
  heroEmoji: "📦",
  h1: "Japan shopping with delivery to Rajshahi",
  intro:
    "Rajshahi studies. Perhaps that is why so many orders from here are for things to write with, read from or look through: drawing pens, a calculator that engineers swear by, a microscope lens. You order them as anybody in Gulshan does, and a courier carries them over the Jamuna bridge.",
  shows: ["Watches & Jewelry", "Cameras & Photography", "Fashion & Apparel"],
  sections: [
    {
      heading: "Ordering from a hostel or a home",
      body: `Find it in a Japanese shop, send the link, look at the total. Nothing is due before that. Language books for ${textbooks.yen} come to ${textbooks.total}; when four friends from one department order together, each pays noticeably less for the way. Give an address where somebody is in during the day. A university gate with a phone number works, and so does the shop next door.`,
    },
    {
      heading: "What happens after Dhaka",
      body: "Everything from Japan is unpacked and sorted at our hub there. Parcels for the north-west go out by courier, at no further cost, and are with you a day or two later. In the weeks when the whole country sends mangoes, couriers out of Rajshahi are full, but those on their way in have room.",
    },
  ],
  faqs: [
    {
      q: "What does delivery to Rajshahi cost?",
      a: "No more than you have paid already, whether you live in Shaheb Bazar or beyond the bypass.",
    },
    {
      q: "How long does an order from Japan take to Rajshahi?",
      a: `${delivery.japanDays} days from payment, and a day or two more for the courier. For an exam or a birthday, leave yourself a week of air.`,
    },
    {
      q: "Do I have the same choice as somebody in Dhaka?",
      a: "Exactly the same: Amazon Japan, Rakuten, Mercari, the auctions, one price list, and the money-back guarantee if a parcel is lost or arrives broken.",
    },
  ],
  internalLinks: QUOTE_AND_PRICING,
  ctaLabel: "Start a Rajshahi order →",
  ctaHref: REQUEST,
});

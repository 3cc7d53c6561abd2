/*
 * Sets up the landing page for Dhaka from more shared sources than a price alone: office address
 * and area, opening hours, delivery times and an example order. They are read while the module
 * loads and become part of the strings that landingPage gets. The area of the office is thus named
 * from one constant throughout the page.
 */
import { OFFICE_ADDRESS } from "../../base/contact-info";
import { landingPaths } from "../../base/paths";
import { OFFICE_AREA } from "../../platform/operator";
import { exampleOrder } from "../example-order";
import { FIGURES } from "../pages/figures";
import { QUOTE_AND_PRICING, REQUEST } from "./links";
import { landingPage } from "./SeoLandingTemplate";

/**
 * The hours of the office come from contact, and two different spans from delivery: japanDays for
 * the whole way after payment, insideDhakaDays for the last step in the city. They are not
 * interchangeable.
 */
const { contact, delivery } = FIGURES;
/**
 * A cheap, single item, shown with yen and total. The sentence adds that this is all the customer
 * pays, so it has to print total and not a part of it.
 */
const shirt = exampleOrder({ category: "fashion", priceJpy: 3_990 });

/**
 * The answer about the office uses || and not ??, so an empty address falls back as well as an
 * undefined one. The page then prints the area followed by “, Dhaka” in place of the full address.
 * The inner template string is evaluated in that case alone. OFFICE_AREA.en also stands in the
 * description and the intro, so it should read well after “in”.
 */
export const DhakaV2 = landingPage({
  seoTitle: "Japan Shopping & Delivery to Dhaka - Zemora",
  seoDescription: `Shop in Japan and have it brought to your door in Dhaka, all in one price. Our office is in ${OFFICE_AREA.en}, and every parcel lands there first.`,
  canonical: landingPaths.dhaka,
  breadcrumbLabel: "Japan Shopping in Dhaka",
  kicker: "JAPAN → DHAKA",
  heroEmoji: "🇧🇩",
  h1: "Japan shopping with delivery to Dhaka",
  intro: `Whoever lives in Dhaka has it easiest with us. Each parcel from Japan passes through our office in ${OFFICE_AREA.en}, so yours is already in town when others still wait for a truck. The courier sits in the traffic, and you don't.`,
  shows: ["Watches & Jewelry", "Cameras & Photography", "Fashion & Apparel"],
  sections: [
    {
      heading: "Nowhere is the last stretch shorter",
      body: `A courier takes your parcel from our office to your door, and he is in your price. A single T-shirt at ${shirt.yen} comes to ${shirt.total}, and that is all you pay. If it is a surprise, give the phone number of somebody who can keep one: he calls before he comes.`,
    },
    {
      heading: "From a link to the door",
      body: `Send what you have found in a Japanese shop, look at the total in Taka and pay by bKash, Nagad or bank. ${delivery.japanDays} days later it is here. You get an email when it has landed; please wait for that one, since “arrived in Bangladesh” means the airport and not your street.`,
    },
  ],
  faqs: [
    {
      q: "What does delivery inside Dhaka cost?",
      a: "It is part of the one price, from Uttara to Old Dhaka.",
    },
    {
      q: "Do orders reach Dhaka sooner than other cities?",
      a: `Yes, by the time that a courier needs to leave the city. Inside Dhaka the last step takes ${delivery.insideDhakaDays} days.`,
    },
    {
      q: "Where is your office?",
      a: `At ${OFFICE_ADDRESS || `${OFFICE_AREA.en}, Dhaka`}. It is open ${contact.dhakaHours}. Send a message before you set out, so that somebody has time for you.`,
    },
  ],
  internalLinks: QUOTE_AND_PRICING,
  ctaLabel: "Start a Dhaka order →",
  ctaHref: REQUEST,
});

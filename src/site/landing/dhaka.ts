import { OFFICE_ADDRESS } from "../../base/contact-info";
import { landingPaths } from "../../base/paths";
import { OFFICE_AREA } from "../../platform/operator";
import { exampleOrder } from "../example-order";
import { FIGURES } from "../pages/figures";
import { QUOTE_AND_PRICING, REQUEST } from "./links";
import { landingPage } from "./SeoLandingTemplate";

const { contact, delivery } = FIGURES;
const shirt = exampleOrder({ category: "fashion", priceJpy: 3_990 });

export const DhakaV2 = landingPage({
  seoTitle: "Japan Shopping & Delivery to Dhaka - Zemora",
  seoDescription: `Shop in Japan, collect in Dhaka for free or have it brought for ${delivery.insideDhaka}. Our office is in ${OFFICE_AREA.en}, and every parcel lands there first.`,
  canonical: landingPaths.dhaka,
  breadcrumbLabel: "Japan Shopping in Dhaka",
  kicker: "JAPAN → DHAKA",
  heroEmoji: "🇧🇩",
  h1: "Japan shopping with delivery to Dhaka",
  intro: `Whoever lives in Dhaka has it easiest with us. Each parcel from Japan passes through our office in ${OFFICE_AREA.en}, so yours is already in town when others still wait for a truck. You can fetch it on the way home, or let the courier sit in the traffic.`,
  sections: [
    {
      heading: "Nowhere does the last stretch cost less",
      body: `Hub Collect is free: show your order number, look at your things at the counter, go. A courier inside the city is ${delivery.insideDhaka}. If it is fragile, costly or a surprise, one of us hands it over personally for ${delivery.byHand}. You choose when you order. For a single T-shirt that comes to ${shirt.total}, the way across Dhaka is the one part of the price that you can bring down to nothing.`,
    },
    {
      heading: "From a link to the counter",
      body: `Send what you have found in a Japanese shop, look at the total in Taka and pay by bKash, Nagad or bank. ${delivery.japanDays} days later it is here. You get an email when it has landed; please wait for that one, since “arrived in Bangladesh” means the airport and not our shelf. Somebody else may collect it if you tell us the name beforehand.`,
    },
  ],
  faqs: [
    {
      q: "What is the cheapest way to get my order in Dhaka?",
      a: `Come by. Collecting costs nothing, and the office is open ${contact.dhakaHours}. After five the road from Uttara is a poor idea.`,
    },
    {
      q: "Do orders reach Dhaka sooner than other cities?",
      a: `Yes, by the time that a courier needs to leave the city. Inside Dhaka the last step takes ${delivery.insideDhakaDays} days.`,
    },
    {
      q: "Where is the hub?",
      a: `At ${OFFICE_ADDRESS || `${OFFICE_AREA.en}, Dhaka`}. Send a message before you set out, so that your parcel is on the counter and not in the back.`,
    },
  ],
  internalLinks: QUOTE_AND_PRICING,
  ctaLabel: "Start a Dhaka order →",
  ctaHref: REQUEST,
});

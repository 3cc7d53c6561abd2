/*
 * Describes the landing page for orders that end in Sylhet. Two sources feed its numbers:
 * exampleOrder prices a baby gift for the first section, and the shared FIGURES supply the
 * delivery time for the last answer. Both are read while the module loads, before landingPage gets
 * the finished object.
 */
import { landingPaths } from "../../base/paths";
import { exampleOrder } from "../example-order";
import { FIGURES } from "../pages/figures";
import { QUOTE_AND_PRICING, REQUEST } from "./links";
import { landingPage } from "./SeoLandingTemplate";

/**
 * Taken from the shared figures so that the time given here is the same one that the Yahoo
 * Auctions page prints. The answer about presents places japanDays between "At least" and "days
 * ahead", so the value must read well there without a unit of its own.
 */
const { delivery } = FIGURES;
/**
 * One gift of 5,800 yen, without a quantity. The section prints the yen price and the total but
 * doesn't mention delivery as a separate sum.
 */
const babyGift = exampleOrder({ category: "baby_products", priceJpy: 5_800 });

/**
 * The week added before Eid is written into the answer as words and isn't part of japanDays, so a
 * change to the shared figure moves the first number and leaves the extra week as it is. This
 * description has no steps; the courier's route from Dhaka is told in the second section instead.
 */
export const SylhetV2 = landingPage({
  seoTitle: "Japan Shopping & Delivery to Sylhet - Zemora",
  seoDescription:
    "Gifts and goods from Japan for Sylhet, ordered at home or by family abroad. Priced in Taka, sent on from Dhaka to Zindabazar and beyond.",
  canonical: landingPaths.sylhet,
  breadcrumbLabel: "Japan Shopping in Sylhet",
  kicker: "JAPAN → SYLHET",
  heroEmoji: "🌿",
  h1: "Japan shopping with delivery to Sylhet",
  intro:
    "There is hardly a house in Sylhet without somebody in London, New York or Dubai, and hardly a suitcase that comes home without an order list. Japan is missing from that list, because no uncle lives in Tokyo. That place we can take.",
  shows: ["Watches & Jewelry", "Cameras & Photography", "Fashion & Apparel"],
  sections: [
    {
      heading: "A city that has always ordered from abroad",
      body: `Families here know good things and ask where they come from. Many orders are made by one person for another: a daughter in Birmingham chooses, her parents in Ambarkhana open the door. That works well with us. She writes your address and phone number into the order, and the price stays out of the parcel if she asks for it. A baby gift at ${babyGift.yen}, for instance, comes to ${babyGift.total}.`,
    },
    {
      heading: "The road from Dhaka",
      body: "After customs your parcel rests for a night at our hub and goes north-east with a courier, who is in your price. That takes a little longer than a delivery in Dhaka. He serves the city and most upazilas. To a village near the haor he may ask you to meet him at the bazaar. When the Surma is high in June everything is slower, so send wedding presents early.",
    },
  ],
  faqs: [
    {
      q: "How is an order delivered in Sylhet?",
      a: "A courier brings it to the address in the order and asks for the name. If you are out he tries once more, after that the parcel waits for your call.",
    },
    {
      q: "Why do people in Sylhet order from Japan?",
      a: "For tea sets, watches, skincare and baby goods, mostly as presents. And because what relatives bring from Europe was often made in Japan anyway.",
    },
    {
      q: "When should I order a present?",
      a: `At least ${delivery.japanDays} days ahead, and a week more before Eid, when every courier in the country is full.`,
    },
  ],
  internalLinks: QUOTE_AND_PRICING,
  ctaLabel: "Start a Sylhet order →",
  ctaHref: REQUEST,
});

/*
 * Holds the text of one store's landing page and passes it to the shared template. The figures
 * that could change are not typed into the prose: delivery days, the exchange rate and the sums of
 * the sample order come from shared sources and are inserted when the module loads. The component
 * is therefore finished on import and depends on no hook or request.
 */
import { landingPaths } from "../../base/paths";
import { EXAMPLE_YEN_RATE, exampleOrder } from "../example-order";
import { FIGURES } from "../pages/figures";
import { REQUEST, STORE_GUIDE_LINKS } from "./links";
import { landingPage } from "./SeoLandingTemplate";

/**
 * The number of days appears in the search description and in an answer below; taking both from
 * here keeps them equal.
 */
const { delivery } = FIGURES;
/**
 * A sample order for a watch of 14,000 yen. One section quotes its yen price, its total and the
 * three parts of that total, so the amounts belong to the same calculation. The sentences around
 * them call the total a fair sum for a watch; whoever changes the price or category should read
 * them again.
 */
const watch = exampleOrder({ category: "watch", priceJpy: 14_000 });

/**
 * The department names in shows are keys into the example table, and a misspelt one silently shows
 * nothing. Their order counts, since the template stops after four examples. The questions and
 * answers also go into the structured data, so they are plain text without markup. The main link
 * leads to the shared request address, and the guide links come from a shared list, so changes to
 * either are made there and not here. Steps are numbered by hand: a new one in the middle means
 * renumbering those after it.
 */
export const BuyAmazonJapanV2 = landingPage({
  seoTitle: "Buy from Amazon Japan in Bangladesh - Zemora",
  seoDescription: `Send an Amazon Japan link, get one price in Taka, pay by bKash or bank. Most orders are at your door in Bangladesh ${delivery.japanDays} days later.`,
  canonical: landingPaths.amazonJapan,
  breadcrumbLabel: "Buy from Amazon Japan",
  kicker: "AMAZON JAPAN → BANGLADESH",
  heroEmoji: "📦",
  h1: "Buy from Amazon Japan and ship to Bangladesh",
  intro:
    "Amazon Japan has nearly everything that a Japanese household buys, from rice cookers to razor blades. Set your address to Dhaka, though, and most of it turns grey: it can't be shipped there, or the postage costs more than the thing itself. We order it as a customer in Japan and bring it over.",
  steps: [
    {
      n: 1,
      title: "Paste the product link",
      desc: "Choose size and colour on Amazon first. You need neither an account there nor a word of Japanese.",
    },
    {
      n: 2,
      title: "Approve one price in Taka",
      desc: "Item, our fee and delivery stand on it separately. Nothing is bought before you say yes.",
    },
    {
      n: 3,
      title: "We order it in Japan",
      desc: "Amazon delivers to our office there, often overnight. We open the carton and compare it with your link.",
    },
    {
      n: 4,
      title: "It comes to your door",
      desc: "A courier brings it from our Dhaka office, anywhere in the country, and asks for nothing.",
    },
  ],
  shows: ["Watches & Jewelry", "Cameras & Photography", "Fashion & Apparel"],
  sections: [
    {
      heading: "What makes the detour worth it",
      body: `Take a Casio at ${watch.yen}. It comes to ${watch.total}: ${watch.items} for the watch at ${EXAMPLE_YEN_RATE} to the yen, ${watch.delivery} for the way and ${watch.fee} for our work. For a model that no shop in Bashundhara City has in its window, that is a fair sum. For a phone cover it isn't, and we would rather tell you now: small cheap things pay only when they travel with something else.`,
    },
    {
      heading: "Why buying locally solves the card and the address",
      body: "Amazon checks two things at the till: whether your card works and whether the seller ships to you. Many third-party sellers say no to both. Our order is an ordinary Japanese one, with a Japanese address and a local payment, so the whole range is open. What stays is the maker's warranty, which is usually valid in Japan only. Think of that before you choose a vacuum robot.",
    },
  ],
  faqs: [
    {
      q: "Doesn't Amazon Japan ship to Bangladesh by itself?",
      a: "Some of it, through its own global programme. The product page says so once your address is in Bangladesh. You then pay postage and an import deposit by international card. If that total is lower than ours, take it.",
    },
    {
      q: "Can I pay for an Amazon Japan order in Taka?",
      a: "Yes, by bKash, Nagad or bank transfer. We pay Amazon in yen, and your own card never sees a foreign transaction.",
    },
    {
      q: "When will my Amazon parcel arrive?",
      a: `Count on ${delivery.japanDays} days from your payment. Amazon itself is quick; the flight, customs and the last stretch take the time.`,
    },
    {
      q: "What do people order from Amazon Japan most?",
      a: "Watches, sunscreen, headphones, fountain pens, kitchen knives and baby bottles. Gift cards and downloads are the one thing that makes no sense, since they only work in Japan.",
    },
  ],
  internalLinks: STORE_GUIDE_LINKS,
  ctaLabel: "Start your Amazon Japan order →",
  ctaHref: REQUEST,
});

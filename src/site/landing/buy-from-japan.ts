/*
 * Defines the general page about shopping in Japan, the one that links onward to narrower
 * subjects. Delivery time comes from FIGURES, the amounts from one example order, and the exchange
 * rate from the module that also supplies exampleOrder. They meet in the template strings, which
 * are filled once while the module loads. The finished definition goes through landingPage, and
 * its result is the export.
 */
import { landingPaths } from "../../base/paths";
import { EXAMPLE_YEN_RATE, exampleOrder } from "../example-order";
import { FIGURES } from "../pages/figures";
import { HOW_IT_WORKS, REQUEST, SEE_PRICING } from "./links";
import { landingPage } from "./SeoLandingTemplate";

/**
 * Taken out of FIGURES by name, because japanDays is printed in three places: the search
 * description, the section on the way to the door and the answer about delivery time. All three
 * read the same value, so a change in FIGURES reaches them together. The word “days” stands in the
 * text, so the value should read well in front of it.
 */
const { delivery } = FIGURES;
/**
 * Worked through in full on the page, unlike a bare price and total. The section prints items,
 * delivery and fee beside the total and names EXAMPLE_YEN_RATE, so a reader can multiply 13,200
 * yen by that rate and compare it with the sum given for the knife. For that to work out, the rate
 * and the order must go on coming from the same module.
 */
const knife = exampleOrder({ category: "kitchenware", priceJpy: 13_200 });

/**
 * The n of each step is written by hand, from 1 to 4, so a step that is added or moved needs its
 * number and its place in the array changed together. In internalLinks the spread comes first and
 * label second, because the later property wins: SEE_PRICING keeps its other fields and gets a new
 * label for this page. The spread makes a new object, so the shared constant is unchanged for
 * pages that use it as it is. The relatedLinks take their targets from landingPaths, where a
 * misspelt key is caught by the type checker if the paths are typed by key.
 */
export const BuyFromJapanV2 = landingPage({
  seoTitle: "Buy Anything From Japan | Zemora Japan Shopping Service",
  seoDescription: `Send a link from any Japanese shop, see one price in Taka, pay by bKash or bank. We buy it, check it and deliver it in Bangladesh in ${delivery.japanDays} days.`,
  canonical: landingPaths.buyFromJapan,
  breadcrumbLabel: "Buy from Japan",
  kicker: "JAPAN → BANGLADESH",
  heroEmoji: "🇯🇵",
  h1: "Buy Anything From Japan, Delivered to Bangladesh",
  intro:
    "If a shop in Japan sells it, you can very probably have it. What stands between you and the thing is dull: a card that is refused, an address form that knows only Japanese prefectures, a parcel service that doesn't come this far. We deal with the dull part and tell you beforehand, in one sum, what all of it costs.",
  steps: [
    {
      n: 1,
      title: "Paste a link",
      desc: "From Amazon Japan, Rakuten, Mercari, Yahoo Auctions or a shop that we have never heard of.",
    },
    {
      n: 2,
      title: "Approve the breakdown",
      desc: "Goods, service fee and delivery, each on its own line. Saying no is free.",
    },
    {
      n: 3,
      title: "We buy and receive it",
      desc: "It comes to our people in Japan, who open the box before it goes any further.",
    },
    {
      n: 4,
      title: "Yours in Bangladesh",
      desc: "A courier brings it to your door, in any district. He is in your price.",
    },
  ],
  shows: ["Watches & Jewelry", "Cameras & Photography", "Fashion & Apparel"],
  sections: [
    {
      heading: "What we can find for you",
      body: "A spare lid for a thermos. The strap of a school bag, in the old red. The one sewing machine foot that your mother lost in 2009. New or used, from a department store or a private person: we look where you point, and ask around when you can't point. Machines and orders for a business go by cargo freight and are quoted separately. If you are unsure whether something may travel, ask before you pay, not after.",
    },
    {
      heading: "Is it worth it?",
      body: `Do the sum with us. A kitchen knife from Seki at ${knife.yen} comes to ${knife.total}: ${knife.items} for the knife at ${EXAMPLE_YEN_RATE} to the yen, ${knife.delivery} for the way, ${knife.fee} for the service. It will be sharp when your grandchildren cook. A plain plastic bowl would cost the same to bring, and that one you should buy around the corner. Rare, genuine, long-lasting or made only there: one of these should be true.`,
    },
    {
      heading: "How it reaches you",
      body: `From payment to door you wait ${delivery.japanDays} days. The shop needs a few, we need one or two, the flight needs a seat, and customs a stamp. Then the parcel is at our hub in Dhaka. From there a courier brings it to your door, at no further cost.`,
    },
  ],
  faqs: [
    {
      q: "Can you really buy anything?",
      a: "Anything that may leave Japan, may enter Bangladesh and fits a reasonable box. Sometimes a shop refuses to sell to a service like ours; then we look for the next one.",
    },
    {
      q: "How do I pay without a Japanese card?",
      a: "In Taka, to us, with what is on your phone: bKash, Nagad, or a transfer from your bank. There is no yen balance to fill up.",
    },
    {
      q: "How long does delivery take?",
      a: `Usually ${delivery.japanDays} days after you have paid. Before Eid and over the Japanese New Year it can be more, and we say so in the quote.`,
    },
    {
      q: "Is it cheaper than in a shop in Bangladesh?",
      a: "For watches, cameras and skincare often, for everyday things rarely. Look into Zem Shop as well: what is in stock here has no journey to pay for.",
    },
    {
      q: "What can't be carried?",
      a: "Weapons, drugs, loose batteries, fresh food, sprays and copies of brands, to name the usual ones. A refused item is refused before you pay for it.",
    },
    {
      q: "How do I get a price?",
      a: "Send the link, or a photo and a few words if you have none. Many prices appear at once; for odd things somebody sits down and works it out.",
    },
  ],
  internalLinks: [
    { label: "Get a Japan shopping quote", href: REQUEST },
    { ...SEE_PRICING, label: "See transparent pricing" },
    { ...HOW_IT_WORKS, label: "How Zemora works" },
  ],
  relatedLinks: [
    { label: "Electronics from Japan", href: landingPaths.electronicsFromJapan },
    { label: "Cosmetics from Japan", href: landingPaths.cosmeticsFromJapan },
    { label: "Food & snacks from Japan", href: landingPaths.foodFromJapan },
    { label: "Fashion from Japan", href: landingPaths.fashionFromJapan },
    { label: "Industrial & machinery", href: landingPaths.industrialFromJapan },
  ],
  ctaLabel: "Get a Japan shopping quote →",
  ctaHref: REQUEST,
});

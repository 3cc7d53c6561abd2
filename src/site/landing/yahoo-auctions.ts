/*
 * Explains bidding on Yahoo Auctions Japan from Bangladesh and builds the landing page for it.
 * Time limits come from the shared FIGURES, the sums from one exampleOrder call that names the
 * auction site as its source. Both are read as the module loads and set into the steps, the
 * sections and the answers before landingPage receives them. The rule that runs through the copy
 * is that the customer's maximum is never exceeded.
 */
import { landingPaths } from "../../base/paths";
import { exampleOrder } from "../example-order";
import { FIGURES } from "../pages/figures";
import { REQUEST, STORE_GUIDE_LINKS } from "./links";
import { landingPage } from "./SeoLandingTemplate";

/**
 * From delivery the fourth step takes the days until arrival. From zemBid come two limits:
 * closesMinutes, how long before the end bids are still taken, and depositBackHours, how soon a
 * losing bidder's deposit is returned. The units stand in the copy, so the values must be in days,
 * minutes and hours.
 */
const { delivery, zemBid } = FIGURES;
/**
 * The source is passed because this example stands for a won lot and the text names the fee as
 * well as the delivery. The sentence calls the 32,000 yen the price at which the watch falls,
 * meaning the winning bid and not the customer's maximum.
 */
const watch = exampleOrder({ category: "watch", priceJpy: 32_000, source: "Yahoo Auctions" });

/**
 * The steps carry their numbers by hand in n, so inserting one means renumbering those after it.
 * The time example relies on Japan being three hours ahead of Bangladesh all year, as neither
 * changes its clocks: 10 PM minus 3 is 7 PM. The ceiling is promised in seoDescription, the third
 * section and the first answer, and the customer may raise it but not lower it below what has been
 * bid; a change to that rule touches all of them.
 */
export const BuyYahooAuctionsJapanV2 = landingPage({
  seoTitle: "Buy from Yahoo Auctions Japan in Bangladesh - Zemora",
  seoDescription:
    "Bid on Yahoo Auctions Japan from Bangladesh: name your maximum, we bid for you in Japan and never go above it. Outbid means nothing to pay.",
  canonical: landingPaths.yahooAuctions,
  breadcrumbLabel: "Buy from Yahoo Auctions Japan",
  kicker: "YAHOO AUCTIONS → BANGLADESH",
  heroEmoji: "🔨",
  h1: "Buy from Yahoo Auctions Japan and ship to Bangladesh",
  intro:
    "ヤフオク, as everybody in Japan calls it, is the country's largest auction site. Watchmakers sell their spare movements there, and widows the tools of a carpenter. Bidding takes a Japanese account and somebody who is awake at the end. You name the sum at which you would stop, and we take the seat.",
  steps: [
    {
      n: 1,
      title: "Send the auction and your maximum",
      desc: "Think of it as the sum that you won't regret tomorrow, not as an opening offer.",
    },
    {
      n: 2,
      title: "We bid for you",
      desc: "Always just enough to lead. If others stop early, you pay less than you were ready to.",
    },
    {
      n: 3,
      title: "Won: the seller is paid",
      desc: "We settle it in yen and the item comes to our office in Japan.",
    },
    {
      n: 4,
      title: "Checked and on its way",
      desc: `After a look at lot and description it flies to Dhaka. Reckon with ${delivery.japanDays} days from payment.`,
    },
  ],
  shows: ["Watches & Jewelry", "Cameras & Photography", "Fashion & Apparel"],
  sections: [
    {
      heading: "An auction, not a store",
      body: `There is no price until the last minute, and the last minute can be long: a late bid makes the clock run on. Many lots end in the Japanese evening, three hours ahead of ours, so 10 PM there is 7 PM in Dhaka. We take bids until ${zemBid.closesMinutes} minutes before the end. A few sellers also name a price for those who don't want to wait.`,
    },
    {
      heading: "What is sold there",
      body: `Old Seikos, film cameras, fountain pens, records, kimono, model trains, car parts for models that left the road long ago. A watch that falls at ${watch.yen} comes to ${watch.total} with our fee of ${watch.fee} and ${watch.delivery} for the way. Read ジャンク in a title as “broken”, whatever the photo says, and bid accordingly.`,
    },
    {
      heading: "Your maximum is a ceiling",
      body: "We never go one yen above it, not even when the lot would be yours for the next step. You may raise it while there is time. You can't lower it below what has already been bid, because a bid in Japan is a promise, and it is our name that keeps it.",
    },
  ],
  faqs: [
    {
      q: "How does the bidding work?",
      a: "Like a good friend in the saleroom: he knows your limit, raises his hand only when somebody else has, and sits down when it is reached.",
    },
    {
      q: "Do I need a Yahoo account in Japan?",
      a: "No. We bid with ours. You leave a deposit with us, which counts towards the price if you win.",
    },
    {
      q: "What happens after I have won?",
      a: "You get the sum that is still open and the last day to pay it. Then the seller sends the lot to us, we look it over, and it flies.",
    },
    {
      q: "And if somebody bids more?",
      a: `You owe nothing. Your deposit is returned within ${zemBid.depositBackHours} hours, and you may try the next one. There nearly always is a next one.`,
    },
  ],
  internalLinks: STORE_GUIDE_LINKS,
  ctaLabel: "Start a Yahoo Auctions bid →",
  ctaHref: REQUEST,
});

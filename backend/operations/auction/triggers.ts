import type { Schedule, Trigger } from "../triggers";
import { closeDueLots } from "./close-lots";
import { notifyOfDeliveryDetails, notifyOfRating } from "./deal-notices";
import { notifyOfLot } from "./lot-notices";
import { lotQuestionNotices } from "./question-notices";
import { reviewLot } from "./review-lot";
import { mailNextBidder, remindUnpaidWinners, reofferCancelledWin } from "./unpaid-wins";

export const auctionTriggers: Trigger[] = [
  { created: "v4Orders", name: "the letter of a second chance", run: mailNextBidder },
  { changed: "v4Orders", name: "the notice of a winner's address", run: notifyOfDeliveryDetails },
  { changed: "v4Orders", name: "the lot of a win that nobody pays for", run: reofferCancelledWin },
  {
    created: "v4AuctionListings",
    changed: "v4AuctionListings",
    name: "the check of a lot",
    run: reviewLot,
  },
  { changed: "v4AuctionListings", name: "the notice of what becomes of a lot", run: notifyOfLot },
  {
    created: "v4AuctionQuestions",
    name: "the notice of a question about a lot",
    run: lotQuestionNotices.notifySeller,
  },
  {
    changed: "v4AuctionQuestions",
    name: "the notice of an answer about a lot",
    run: lotQuestionNotices.notifyAsker,
  },
  {
    created: "v4Reviews",
    name: "the notice of a seller's rating",
    run: notifyOfRating("sellerId"),
  },
  {
    created: "v4BuyerRatings",
    name: "the notice of a buyer's rating",
    run: notifyOfRating("buyerId"),
  },
];

export const auctionSchedules: Schedule[] = [
  { every: "second", name: "closing lots", run: (store) => closeDueLots(store) },
  { every: "minute", name: "wins that nobody has paid for", run: remindUnpaidWinners },
];

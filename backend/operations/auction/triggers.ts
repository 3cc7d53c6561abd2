/*
 * Ties the auction's reactions to the collections and intervals that set them off. Triggers name a
 * collection under `created`, `changed` or both, and several may listen to the same one: a changed
 * order leads both to the address notice and to the new offer. Schedules need no change in the
 * data, only time.
 */
import type { Schedule, Trigger } from "../triggers";
import { closeDueLots } from "./close-lots";
import { notifyOfDeliveryDetails, notifyOfRating } from "./deal-notices";
import { notifyOfLot } from "./lot-notices";
import { lotQuestionNotices } from "./question-notices";
import { reviewLot } from "./review-lot";
import { remindUnpaidWinners, reofferCancelledWin } from "./unpaid-wins";

export const auctionTriggers: Trigger[] = [
  { changed: "v4Orders", name: "notice of a winner's address", run: notifyOfDeliveryDetails },
  { changed: "v4Orders", name: "new offer of an unpaid lot", run: reofferCancelledWin },
  {
    created: "v4AuctionListings",
    changed: "v4AuctionListings",
    name: "review of a lot",
    run: reviewLot,
  },
  { changed: "v4AuctionListings", name: "notices about a lot", run: notifyOfLot },
  {
    created: "v4AuctionQuestions",
    name: "notice of a question about a lot",
    run: lotQuestionNotices.notifySeller,
  },
  {
    changed: "v4AuctionQuestions",
    name: "notice of an answer about a lot",
    run: lotQuestionNotices.notifyAsker,
  },
  {
    created: "v4Reviews",
    name: "notice of a seller's rating",
    run: notifyOfRating("sellerId"),
  },
  {
    created: "v4BuyerRatings",
    name: "notice of a buyer's rating",
    run: notifyOfRating("buyerId"),
  },
];

/**
 * The wrappers pass on nothing but the store, so `remindUnpaidWinners` falls back to its own
 * default for `now`.
 */
export const auctionSchedules: Schedule[] = [
  { every: "second", name: "closing lots", run: (store) => closeDueLots(store) },
  { every: "minute", name: "reminding winners to pay", run: (store) => remindUnpaidWinners(store) },
];

/*
 * Supplies the shared question notices with what is particular to auctions: the type, a link to
 * the lot's questions, and its title, or "a lot" without one.
 */
import { AUCTION_QUESTION } from "../../../src/auction/auction-question";
import { auctionPaths } from "../../../src/base/paths";
import { questionNotices } from "../shop/question-notices";
import { storedLot } from "./stored-lots";

export const lotQuestionNotices = questionNotices((question, store) => {
  const { listingId } = AUCTION_QUESTION(question);
  return {
    type: "auction_question",
    name: storedLot(store, listingId)?.title || "a lot",
    link: `${auctionPaths.lot(listingId)}#lot-questions`,
  };
});

import { record, text } from "../lib/record-table";
import { SELLER_QUESTION } from "../shop/product-question";

/** A question to the seller of a lot, `v4AuctionQuestions/{id}`. */
export const AUCTION_QUESTION = record({ ...SELLER_QUESTION.fields, listingId: text() });

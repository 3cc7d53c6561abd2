/*
 * Guards order reviews, sellers' ratings of buyers, and product questions. Who writes and which
 * fields are valid is checked by the shared rules; the functions here then read the order or
 * product that the record refers to and compare the two. Reviews and buyer ratings share their
 * order's id, so there is at most one of each per order, and neither can be changed later because
 * only creation has a rule.
 */
import { asText } from "../../src/lib/records";
import { BUYER_RATING } from "../../src/order/buyer-rating";
import { toOrder } from "../../src/order/order";
import { isReviewable, ORDER_REVIEW, reviewPhotosToShow } from "../../src/order/order-review";
import { RATING_LEVEL_STARS } from "../../src/order/rating-levels";
import {
  PRODUCT_QUESTION,
  questionProblem,
  sellerAnswerProblem,
} from "../../src/shop/product-question";
import { LISTED_STATUSES, toShopProduct } from "../../src/shop/shop-product";
import { isSamePerson } from "../same-person";
import {
  type AccessTable,
  all,
  anyone,
  isCreatedNow,
  own,
  type RequestedWrite,
  staff,
  validFields,
  where,
} from "./rules";

/**
 * Used in both directions of an auction: for the buyer's review and for the seller's rating of the
 * buyer.
 */
const AUCTION_RATINGS = Object.values(RATING_LEVEL_STARS);
const RATINGS = [1, 2, 3, 4, 5];

/**
 * The review must name the buyer's own delivered order, so that nobody reviews a seller without
 * buying.
 */
function isOfOwnDeliveredOrder({ uid, id, after, read, find }: RequestedWrite): boolean {
  // The document's own id leads to the order, so a review can't point to one order and be stored
  // under another.
  const stored = read(`v4Orders/${id}`);
  if (!stored) return false;
  const order = toOrder(id, stored);
  // The stored order decides, not the browser: whatever the review repeats must equal it.
  // `isSamePerson` also refuses a buyer who is the seller under a second account.
  return (
    order.buyerId === uid &&
    !isSamePerson({ get: read, find }, order.sellerId, order.buyerId) &&
    isReviewable(order) &&
    after.orderId === id &&
    after.kind === order.kind &&
    after.sellerId === order.sellerId &&
    after.itemId === order.itemId &&
    after.itemTitle === order.itemTitle
  );
}

function saysWhatIsShown({ after }: RequestedWrite): boolean {
  const { buyerId, kind, photos, rating } = after;
  const ratings = kind === "auction" ? AUCTION_RATINGS : RATINGS;
  // If the function that picks the photos to show drops one, the lengths differ: three sent and
  // two shown is refused. An empty list is refused as well, so a review without photos leaves the
  // field out.
  const isOwnPhotos = () =>
    Array.isArray(photos) &&
    photos.length > 0 &&
    reviewPhotosToShow({ buyerId: String(buyerId), photos }).length === photos.length;
  // `includes` compares strictly, so the text "5" is no rating.
  return ratings.includes(rating as number) && (photos === undefined || isOwnPhotos());
}

function asksTheSeller({ uid, after, read }: RequestedWrite): boolean {
  const stored = read(`v4SellerProducts/${after.productId}`);
  if (!stored) return false;
  const { sellerId, status } = toShopProduct("", stored);
  // Answered questions are readable by everybody. A question must therefore start unanswered and
  // with an empty answer, or the asker could publish words as the seller's.
  return (
    after.sellerId === sellerId &&
    sellerId !== uid &&
    LISTED_STATUSES.includes(status) &&
    after.answered === false &&
    after.answer === "" &&
    questionProblem(asText(after.question)) === null
  );
}

/**
 * Checks only the new state, so a seller may also reword an earlier answer. The asker's words
 * stay, because the update rule names only the answer's fields.
 */
const answers = ({ after }: RequestedWrite): boolean =>
  after.answered === true && sellerAnswerProblem(asText(after.answer)) === null;

/** True for the buyer of a finished sale, according to the order. */
function isOfOwnSale({ id, after, read }: RequestedWrite): boolean {
  // For a missing order the status is undefined, so the first comparison fails and the others
  // aren't reached.
  const order = read(`v4Orders/${id}`);
  return (
    order?.status === "completed" &&
    after.orderId === id &&
    after.sellerId === order.sellerId &&
    after.buyerId === order.buyerId &&
    after.itemTitle === order.itemTitle &&
    AUCTION_RATINGS.includes(after.rating as number)
  );
}

export const reviewsAccess: AccessTable = {
  v4Reviews: {
    read: [anyone],
    create: [
      all(
        own("buyerId"),
        validFields(
          ORDER_REVIEW,
          "orderId",
          "kind",
          "buyerId",
          "buyerName",
          "sellerId",
          "itemId",
          "itemTitle",
          "rating",
          "comment",
          "photos",
          "createdAt",
        ),
        isCreatedNow,
        isOfOwnDeliveredOrder,
        saysWhatIsShown,
      ),
    ],
  },

  v4BuyerRatings: {
    read: [own("sellerId")],
    create: [all(own("sellerId"), validFields(BUYER_RATING), isCreatedNow, isOfOwnSale)],
  },

  v4ProductQuestions: {
    read: [where("answered", true), own("askerId"), own("sellerId"), staff("marketplace")],
    create: [all(own("askerId"), validFields(PRODUCT_QUESTION), isCreatedNow, asksTheSeller)],
    update: [
      all(
        own("sellerId"),
        validFields(PRODUCT_QUESTION, "answer", "answered", "answeredAt"),
        answers,
      ),
    ],
  },
};

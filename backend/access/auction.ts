/*
 * Decides what browsers may do with auction lots, reserve prices, bids, questions and the category
 * list. A seller creates a lot as a draft or submits it at once, and staff then open it, send it
 * back or cancel it. When a winner drops out, staff pass the sold lot to the next bidder. Each
 * step is a rule that names the fields it may change and the statuses it may move between, so a
 * write that fits no step is refused. Some rules also read other records, before and after the
 * same write, to tie a lot to its order or reserve price.
 */
import { AUCTION_LISTING } from "../../src/auction/auction-listing";
import { winnersOrderId } from "../../src/auction/auction-order";
import { AUCTION_QUESTION } from "../../src/auction/auction-question";
import { closesAtOnApproval } from "../../src/auction/auction-schedule";
import { AUCTION_CATEGORY_TREE } from "../../src/auction/categories";
import { asList, asNumber, asRecord, asText, ownValue } from "../../src/lib/records";
import { MINUTE_MS, toMillis } from "../../src/lib/time";
import { isListingPhotoOf } from "../../src/platform/stored-files";
import { questionProblem, sellerAnswerProblem } from "../../src/shop/product-question";
import { Time } from "../platform/values";
import {
  type AccessTable,
  all,
  anyone,
  approvedSeller,
  changesOnly,
  hasUnusedOrderId,
  ignoringFields,
  isCreatedNow,
  isNow,
  isUnchanged,
  moves,
  own,
  type RequestedWrite,
  signed,
  staff,
  validFields,
  where,
} from "./rules";

const manager = staff("marketplace", "manage");

/**
 * Lists what a new lot may contain, so a final price, for example, can't be slipped in. `closesAt`
 * is exempt here, and `beginsWithoutBids` checks that it is a time.
 */
const describesLot = ignoringFields(
  ["closesAt"],
  validFields(
    AUCTION_LISTING,
    ...(["status", "sellerId", "title", "category", "subcategory", "description"] as const),
    ...(["brand", "model", "location", "condition", "conditionNotes", "includedItems"] as const),
    ...(["images", "shipping", "japan", "deliveryNotes", "shippingMethod", "shipDays"] as const),
    ...(["returnsAccepted", "bidderLimits", "startingBidBdt", "currentBidBdt"] as const),
    ...(["currentBidderId", "bidCount", "buyNowPriceBdt", "hasReserve"] as const),
    ...(["durationDays", "endHourBst", "autoExtend", "autoRelistTimes", "createdAt"] as const),
  ),
);

/**
 * A lot without photos passes, since `every` holds for an empty list.
 */
const hasOwnPhotos = ({ uid, after }: RequestedWrite): boolean =>
  asList(after.images).every((photo) => isListingPhotoOf(uid, photo));

/**
 * Stops a seller from inventing interest in a lot. With a starting bid of 900 the current bid must
 * be 900 too, and the bid count must be exactly 0.
 */
const beginsWithoutBids = ({ after }: RequestedWrite): boolean =>
  after.currentBidBdt === after.startingBidBdt &&
  after.currentBidderId === null &&
  after.bidCount === 0 &&
  after.closesAt instanceof Time;

/**
 * Only approved sellers may submit a lot for review, and it needs a starting bid and a known
 * category.
 */
const isForReview = all(
  approvedSeller,
  ({ after }: RequestedWrite) =>
    asNumber(after.startingBidBdt) > 0 &&
    ownValue(AUCTION_CATEGORY_TREE, asText(after.category)) !== undefined,
);

/**
 * A draft may still lack a price or a known category. A lot that skips the draft stage must meet
 * the conditions for review at once. The order id is checked because the winner's order will be
 * stored under an id made from the lot's.
 */
const beginsLot = all(
  own("sellerId"),
  describesLot,
  isCreatedNow,
  hasUnusedOrderId,
  hasOwnPhotos,
  beginsWithoutBids,
  (change: RequestedWrite) =>
    change.after.status === "draft" ||
    (change.after.status === "pending_review" && isForReview(change)),
);

/**
 * Only the status may change, so `isForReview` judges the price and category already saved in the
 * draft.
 */
const submitsDraft = all(
  own("sellerId"),
  validFields(AUCTION_LISTING, "status"),
  moves("status", ["draft"], ["pending_review"]),
  isForReview,
);

/**
 * `by` must be recorded in the lot, so a seller can't cancel in the name of staff or the other way
 * round. A reason may have up to 500 characters.
 */
const cancels = (by: "seller" | "admin", from: string[]) =>
  all(
    validFields(AUCTION_LISTING, "status", "cancelledBy", "cancelReason", "cancelledAt"),
    moves("status", from, ["cancelled"]),
    ({ after }: RequestedWrite) =>
      after.cancelledBy === by && asText(after.cancelReason).length <= 500,
  );

/**
 * `sold` is missing on purpose: neither sellers nor staff can cancel a lot with a winner. Staff
 * may also cancel `expired_unsold`.
 */
const UNENDED = ["draft", "pending_review", "open"];

/**
 * One bid is enough to bind the seller, after which only staff can cancel.
 */
const takesBack = all(
  own("sellerId"),
  cancels("seller", UNENDED),
  ({ before }: RequestedWrite) => !before.bidCount && !before.currentBidderId,
);

/** The lot's duration starts now. */
function closesInTime({ before, after }: RequestedWrite): boolean {
  // Taken from the stored lot, so an approval can't bring its own duration or hour.
  const { durationDays, endHourBst } = before;
  // Works out the closing time as if approval had come a minute earlier and a minute later. A page
  // whose clock differs slightly still lands between the two results, both of which are allowed.
  const [earliest, latest] = [-MINUTE_MS, MINUTE_MS].map((shift) =>
    closesAtOnApproval({ durationDays, endHourBst }, Date.now() + shift),
  ) as [number, number];
  const closesAt = toMillis(after.closesAt);
  // The type is checked as well, so a number or text for the right moment is refused.
  return after.closesAt instanceof Time && earliest <= closesAt && closesAt <= latest;
}

/**
 * `closesAt` is exempt from the field check only because `closesInTime` checks it more strictly.
 */
const approves = all(
  ignoringFields(["closesAt"], validFields(AUCTION_LISTING, "status")),
  moves("status", ["pending_review"], ["open"]),
  closesInTime,
);

/** Leaves the other fields of the review unchanged. */
function requestsChange({ before, after, now }: RequestedWrite): boolean {
  // Separates the request to the seller from the rest of the review on both sides, so each can be
  // compared alone.
  const { askSeller: earlier, ...known } = asRecord(before.moderation);
  const { askSeller, ...rest } = asRecord(after.moderation);
  if (!isUnchanged(known, rest)) return false;
  // A request kept from an earlier round must pass here, because its time is no longer the current
  // one and would fail below.
  if (isUnchanged(earlier, askSeller)) return true;
  const { id, text, at } = asRecord(askSeller);
  return (
    asText(id) !== "" && asText(text).length >= 5 && asText(text).length <= 700 && isNow(at, now)
  );
}

const sendsBack = all(
  changesOnly("status", "moderation", "updatedAt"),
  moves("status", ["pending_review"], ["draft"]),
  requestsChange,
);

/** Offers the lot to the next bidder. The same write creates that bidder's order. */
const passesOn = all(
  changesOnly(
    ...(["currentBidderId", "currentBidBdt", "finalPriceBdt", "passedOverBidderIds"] as const),
    "updatedAt",
  ),
  where("status", "sold"),
  ({ id, before, after, read, readAfter }: RequestedWrite) => {
    // Read from the new record, since the bidder who drops out is added to the list by this very
    // write.
    const passedOver = AUCTION_LISTING(after).passedOverBidderIds;
    // The order id depends on who was passed over. For the lot `sold` with only mina passed over,
    // it is `v4Orders/sold_offer2`.
    const offer = `v4Orders/${winnersOrderId(id, passedOver)}`;
    // The order must be missing before the write and present after it, with the same buyer and
    // price as the lot. Without this, a lot could change hands with no order, or an existing order
    // could be reused.
    return (
      passedOver.includes(asText(before.currentBidderId)) &&
      read(offer) === null &&
      readAfter(offer)?.buyerId === after.currentBidderId &&
      readAfter(offer)?.totalBdt === after.finalPriceBdt
    );
  },
);

/** The reserve price is created together with its lot and never changes. */
const hidesReserve = all(
  own("sellerId"),
  changesOnly("listingId", "sellerId", "reservePriceBdt", "updatedAt"),
  ({ id, uid, after, read, readAfter }: RequestedWrite) => {
    // The lot must be absent before the write and present after it, so a reserve can't be added to
    // a lot that people already see. Fractions, texts and zero are refused as prices.
    const lot = `v4AuctionListings/${id}`;
    return (
      after.listingId === id &&
      Number.isSafeInteger(after.reservePriceBdt) &&
      asNumber(after.reservePriceBdt) > 0 &&
      read(lot) === null &&
      readAfter(lot)?.sellerId === uid &&
      readAfter(lot)?.hasReserve === true
    );
  },
);

function asksTheSeller({ uid, after, read }: RequestedWrite): boolean {
  // A missing lot fails on its status, so the lines after that can rely on it. The closing time is
  // checked too, because a lot can still say `open` after its time has passed.
  const lot = read(`v4AuctionListings/${after.listingId}`);
  return (
    lot?.status === "open" &&
    toMillis(lot.closesAt) > Date.now() &&
    after.sellerId === lot.sellerId &&
    lot.sellerId !== uid &&
    after.answered === false &&
    after.answer === "" &&
    questionProblem(asText(after.question)) === null
  );
}

/**
 * `answered` has to become true together with a valid answer, and that flag is what makes the
 * question readable by everyone.
 */
const answers = ({ after }: RequestedWrite): boolean =>
  after.answered === true && sellerAnswerProblem(asText(after.answer)) === null;

const choosesCategories = all(manager, changesOnly("categories", "updatedAt"));

/**
 * Drafts and lots waiting for review are readable only by their seller and staff. The staff steps
 * are all wrapped in `manager` by the `map`, so a step added to that array can't miss the
 * permission check. Approving and sending back must also carry the signature of the person who did
 * it.
 */
export const auctionAccess: AccessTable = {
  v4AuctionListings: {
    read: [
      where("status", "open", "sold", "expired_unsold", "cancelled"),
      own("sellerId"),
      staff("marketplace"),
    ],
    create: [beginsLot],
    update: [
      ...[submitsDraft, takesBack],
      ...[
        signed(approves),
        signed(sendsBack),
        cancels("admin", [...UNENDED, "expired_unsold"]),
        validFields(AUCTION_LISTING, "staffSeenAt"),
        passesOn,
      ].map((rule) => all(manager, rule)),
    ],
  },

  /** Pages mask the bidders' names. Only the back end writes bids. */
  v4AuctionBids: { read: [anyone] },

  /** Only the bidder may read their maximum: neither the seller nor staff can. */
  v4AuctionMaxBids: { read: [own("bidderId")] },

  v4AuctionReserves: { read: [own("sellerId")], create: [hidesReserve] },

  v4AuctionQuestions: {
    read: [where("answered", true), own("askerId"), own("sellerId"), staff("marketplace")],
    create: [all(own("askerId"), validFields(AUCTION_QUESTION), isCreatedNow, asksTheSeller)],
    update: [
      all(
        own("sellerId"),
        validFields(AUCTION_QUESTION, "answer", "answered", "answeredAt"),
        answers,
      ),
    ],
  },

  "config/rudEzizuzeCategories": {
    read: [anyone],
    create: [choosesCategories],
    update: [choosesCategories],
  },
};

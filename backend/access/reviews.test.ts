/*
 * Tries writes of order reviews, buyer ratings and product questions against a small set of stored
 * orders, users and one product. The helpers build a write that should pass, and each row changes
 * as little as possible, so that a refusal points to one rule. The table covers creation, and the
 * last test covers changing and deleting a stored review.
 */
import { expect, test } from "vitest";
import type { Caller } from "../caller";
import { type Plain, Time } from "../platform/values";
import { accessTo, person } from "../testing/access";

const buyer = person("buyer", "buyer@example.com");
const rival = person("rival", "rival@example.com");

const now = new Time(Date.now());
/**
 * A day ahead, far outside the minute that `isNow` allows around the time of the commit.
 */
const tomorrow = new Time(Date.now() + 86_400_000);

/**
 * Orders and reviews are both built from these values, because the rule compares kind, seller,
 * item and title with the order. A row that changes one of them, such as `itemId` to "camera",
 * must fail.
 */
const deal = { kind: "shop", sellerId: "seller", itemId: "kettle", itemTitle: "Kettle" };
/**
 * Every order stands for one case: delivered, still on its way, an auction, the seller's own
 * purchase, and a purchase by "second". That user's phone number is the seller's, only written
 * with the country code and a hyphen, so both must count as one person.
 */
const stored: Record<string, Plain> = {
  "v4Orders/delivered": { ...deal, buyerId: "buyer", status: "delivered" },
  "v4Orders/shipped": { ...deal, buyerId: "buyer", status: "in_transit" },
  "v4Orders/lot": { ...deal, kind: "auction", buyerId: "buyer", status: "completed" },
  "v4Orders/own": { ...deal, sellerId: "buyer", buyerId: "buyer", status: "delivered" },
  "v4Orders/second": { ...deal, buyerId: "second", status: "delivered" },
  "v4Users/second": { phone: "+880 1811-000002" },
  "v4Users/seller": { phone: "01811000002" },
  "v4SellerProducts/kettle": { sellerId: "seller", status: "active" },
};

/**
 * The encoded path has the buyer's id as its folder. The same review with a link to another site
 * is refused.
 */
const PHOTO =
  "http://localhost:5173/v0/b/zemora-local/o/v4-review-photos%2Fbuyer%2Fpaid-1.jpg?alt=media&token=1";

/**
 * The document id is the order's id, as the rule requires. `changes` comes last, so a row can
 * override any field.
 */
const review = (orderId: string, changes: Plain = {}) => ({
  [`v4Reviews/${orderId}`]: {
    ...deal,
    orderId,
    buyerId: "buyer",
    buyerName: "Mina",
    rating: 5,
    comment: "",
    createdAt: now,
    ...changes,
  },
});

const seller = person("seller", "seller@example.com");

/**
 * Three stars are valid for a finished auction, so "lot" passes unchanged, while "delivered" fails
 * because that order isn't completed.
 */
const buyerRating = (orderId: string, changes: Plain = {}) => ({
  [`v4BuyerRatings/${orderId}`]: {
    orderId,
    sellerId: "seller",
    buyerId: "buyer",
    itemTitle: "Kettle",
    rating: 3,
    comment: "",
    createdAt: now,
    ...changes,
  },
});

/**
 * Fits the stored product: "kettle" is active and belongs to "seller". A row that changes nothing
 * must pass.
 */
const question = (changes: Plain = {}) => ({
  "v4ProductQuestions/new": {
    productId: "kettle",
    sellerId: "seller",
    askerId: "buyer",
    question: "How loud is it?",
    answer: "",
    answered: false,
    createdAt: now,
    ...changes,
  },
});

// None of the written documents is stored yet, so every row is a creation. The two last auction
// rows differ only in the stars: 4 is refused and 3 allowed, though a shop order may have any
// whole number from 1 to 5.
test.each<[string, Caller, Record<string, Plain>, boolean]>([
  ["a buyer reviews a delivered order", buyer, review("delivered"), true],
  [
    "not the seller's second account",
    person("second", "second@example.com"),
    review("second", { buyerId: "second" }),
    false,
  ],
  ["with own photos", buyer, review("delivered", { photos: [PHOTO] }), true],
  ["not with a link", buyer, review("delivered", { photos: ["https://example.com/x.jpg"] }), false],
  ["nor with the whole name", buyer, review("delivered", { buyerName: "Mina Rahman" }), false],
  [
    "nor with a name without end",
    buyer,
    review("delivered", { buyerName: "x".repeat(101) }),
    false,
  ],
  ["nor from tomorrow", buyer, review("delivered", { createdAt: tomorrow }), false],
  ["nor with ten stars", buyer, review("delivered", { rating: 10 }), false],
  ["nor as staff's choice", buyer, review("delivered", { featured: true }), false],
  ["nor for another product", buyer, review("delivered", { itemId: "camera" }), false],
  ["a seller rates the buyer of a sale", seller, buyerRating("lot"), true],
  ["not before it is over", seller, buyerRating("delivered"), false],
  ["nor somebody else", seller, buyerRating("lot", { buyerId: "rival" }), false],
  ["an order can't be reviewed before its delivery", buyer, review("shipped"), false],
  ["nor one that isn't there", buyer, review("gone"), false],
  ["nor somebody else's", rival, review("delivered", { buyerId: "rival" }), false],
  ["nobody praises their own goods", buyer, review("own", { sellerId: "buyer" }), false],
  ["an auction has three ratings", buyer, review("lot", { kind: "auction", rating: 4 }), false],
  ["of which this is one", buyer, review("lot", { kind: "auction", rating: 3 }), true],

  ["anybody signed in asks a seller", buyer, question(), true],
  ["not as answered", buyer, question({ answered: true, answer: "Silent." }), false],
  ["nor from tomorrow, to stand first", buyer, question({ createdAt: tomorrow }), false],
])("%s", (_what, caller, write, allowed) => {
  expect(accessTo(stored).mayWrite(caller, write)).toBe(allowed);
});

// Here the review is stored first, so the same path now means an update, and null a deletion.
// `v4Reviews` has rules for neither, so even its author is refused.
test("a review can't be changed", () => {
  const { mayWrite } = accessTo({ ...stored, ...review("delivered") });
  expect(mayWrite(buyer, review("delivered", { rating: 1 }))).toBe(false);
  expect(mayWrite(buyer, { "v4Reviews/delivered": null })).toBe(false);
});

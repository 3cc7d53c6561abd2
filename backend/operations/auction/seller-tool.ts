/*
 * Runs the tools for adding a note to a lot, cancelling a bidder, blocking one and replying to a
 * rating. auctionSellerTool finds the handler for the requested op in TOOLS and gives it the
 * caller's id, against which the handlers check who owns the lot or received the rating. A request
 * may come twice after a lost answer, so a repeated note, cancellation or reply is recognised from
 * what is already stored.
 */
import type { AuctionListing } from "../../../src/auction/auction-listing";
import type { SellerTool } from "../../../src/auction/operations";
import { contactProblem } from "../../../src/base/contact-details";
import { asList, asText } from "../../../src/lib/records";
import { reject } from "../../errors";
import { Time } from "../../platform/values";
import type { Batch } from "../../store";
import type { OperationContext } from "../handlers";
import { cancelBidder } from "./cancel-bidder";
import {
  alertOfCancelledLeader,
  notifyOfCancelledBids,
  notifyOfRevealedMaximum,
} from "./cancelled-bids";
import { blockPath } from "./may-bid";
import { replyPath } from "./ratings";
import { lotPath, maximumPath, storedLot } from "./stored-lots";

/**
 * Ties each op to a handler that takes that op's fields. A new op in SellerTool doesn't compile
 * until it has a handler.
 */
type Tools = {
  [Op in SellerTool["op"]]: (
    tool: Extract<SellerTool, { op: Op }>,
    uid: string,
    context: OperationContext,
  ) => void;
};

/**
 * Returns the trimmed text. Both limits are measured after trimming, and a text of exactly `most`
 * characters passes.
 */
const textWithin = (given: unknown, most: number): string => {
  const text = asText(given).trim();
  if (text.length < 2)
    reject("invalid-argument", {
      en: "Write at least 2 characters.",
      bn: "অন্তত ২টি অক্ষর লিখুন।",
    });
  if (text.length > most) {
    reject("invalid-argument", {
      en: `Keep it under ${most.toLocaleString("en-US")} characters.`,
      bn: `${most.toLocaleString("en-US")} অক্ষরের মধ্যে লিখুন।`,
    });
  }
  const problem = contactProblem(text);
  return problem ? reject("invalid-argument", problem) : text;
};

function ownLot(listingId: string, uid: string, { store }: OperationContext): AuctionListing {
  const lot = storedLot(store, listingId);
  if (!lot)
    return reject("not-found", {
      en: "This lot could not be found.",
      bn: "এই লটটি পাওয়া যায়নি।",
    });
  return lot.sellerId === uid
    ? lot
    : reject("permission-denied", {
        en: "This is not your lot.",
        bn: "এই লটটি আপনার নয়।",
      });
}

function block(batch: Batch, sellerId: string, bidderId: string, now: number): void {
  const blocked = { sellerId, bidderId, createdAt: new Time(now) };
  batch.set(blockPath(sellerId, bidderId), blocked);
}

/**
 * The id becomes part of a document path, where a slash would lead to a different place. Members
 * can't choose themselves either.
 */
const memberId = (given: unknown, uid: string): string =>
  asText(given) && asText(given) !== uid && !asText(given).includes("/")
    ? asText(given)
    : reject("invalid-argument", "Choose a bidder.");

const TOOLS: Tools = {
  add_note({ listingId, text }, uid, context) {
    const lot = ownLot(listingId, uid, context);
    const note = { text: textWithin(text, 1_000), atMs: context.now };
    // The same request again: the first answer was lost.
    if (lot.addenda.at(-1)?.text === note.text) return;
    // With 49 notes, the fiftieth is still accepted.
    if (lot.addenda.length >= 50)
      reject("resource-exhausted", {
        en: "This lot has enough notes.",
        bn: "এই লটে আর নোট যোগ করা যাবে না।",
      });
    context.store.write((batch) => {
      // The list is read from the batch and not from lot, so earlier notes are written back in
      // their stored form.
      const addenda = [...asList(batch.get(lotPath(lot.id))?.addenda), note];
      batch.update(lotPath(lot.id), { addenda });
    });
  },

  cancel_bidder({ listingId, bidderId: given, block: isBlocked }, uid, context) {
    const { store, now } = context;
    const lot = ownLot(listingId, uid, context);
    const bidderId = memberId(given, uid);
    if (lot.status !== "open" || lot.closesAt <= now) {
      reject("failed-precondition", {
        en: "Bidding has ended, so bids can't be cancelled any more.",
        bn: "নিলাম শেষ, তাই এখন আর বিড বাতিল করা যাবে না।",
      });
    }
    // False when a repeated request finds the bids already cancelled.
    const hasBid = store.get(maximumPath(lot.id, bidderId)) !== null;
    store.together(() => {
      // Blocking doesn't need a bid: a member without one is just blocked, and leaderId stays
      // null, so nobody is told of a revealed maximum.
      const leaderId = store.write((batch) => {
        if (isBlocked === true) block(batch, uid, bidderId, now);
        return hasBid ? cancelBidder(batch, store, lot, { bidderId, now }) : null;
      });
      if (hasBid) notifyOfCancelledBids(lot, bidderId, isBlocked === true, store);
      const after = storedLot(store, lot.id) ?? lot;
      if (leaderId) notifyOfRevealedMaximum(after, leaderId, store);
      // Here lot is the state before the cancellation. A repeated request no longer finds this
      // bidder leading in it, and so sends no second alert.
      if (lot.currentBidderId === bidderId) alertOfCancelledLeader(lot, after, store);
    });
  },

  block({ bidderId }, uid, { store, now }) {
    store.write((batch) => block(batch, uid, memberId(bidderId, uid), now));
  },

  reply_rating({ orderId, text }, uid, { store, now }) {
    const id = asText(orderId);
    // One order id can have two ratings, one for the seller and one for the buyer. Having received
    // either is enough to reply.
    const isRated =
      store.get(`v4Reviews/${id}`)?.sellerId === uid ||
      store.get(`v4BuyerRatings/${id}`)?.buyerId === uid;
    if (!isRated)
      reject("permission-denied", {
        en: "Only the rated member can reply.",
        bn: "যিনি রেটিং পেয়েছেন, শুধু তিনিই জবাব দিতে পারেন।",
      });
    const reply = { orderId: id, userId: uid, text: textWithin(text, 500) };
    store.write((batch) => {
      // The same text again is a repeated request and ends without an error or a write. A
      // different text is refused, so a reply can't be changed here.
      const earlier = batch.get(replyPath(id, uid));
      if (earlier?.text === reply.text) return;
      if (earlier)
        reject("already-exists", {
          en: "You have already replied.",
          bn: "আপনি আগেই জবাব দিয়েছেন।",
        });
      batch.set(replyPath(id, uid), { ...reply, createdAt: new Time(now) });
    });
  },
};

export function auctionSellerTool(tool: SellerTool, context: OperationContext): { done: true } {
  const uid =
    context.caller.uid ??
    reject("unauthenticated", {
      en: "Sign in first.",
      bn: "আগে সাইন ইন করুন।",
    });
  // This keeps out inherited names such as "toString", which a plain lookup in TOOLS would find.
  if (!Object.hasOwn(TOOLS, asText(tool.op))) reject("invalid-argument", "Unknown tool.");
  // TypeScript can't tell that the handler and the tool belong to the same op, hence the cast.
  (TOOLS[tool.op] as (tool: SellerTool, uid: string, context: OperationContext) => void)(
    tool,
    uid,
    context,
  );
  return { done: true };
}

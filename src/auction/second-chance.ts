/*
 * Passes an auction lot whose winner has not paid to the next bidder. The exported function checks
 * the caller's copy of the order, then reads the bids, the seller's approval time and the pricing
 * side by side. With these, the transaction reads the order and the lot anew, checks them, and
 * writes the cancelled order, the changed lot, the new order and two notices together. Each check
 * comes before the first write, so a refusal leaves everything as it was.
 */
import {
  collection,
  doc,
  getDoc,
  getDocs,
  query,
  serverTimestamp,
  Timestamp,
  where,
} from "firebase/firestore";
import { newV4Notification } from "../account/notifications";
import { accountPaths, sellerPaths } from "../base/paths";
import { formatTaka } from "../lib/money";
import { attempt, messageOr, Refused, type Result, refuse } from "../lib/result";
import { toMillisOrNull } from "../lib/time";
import { buildV4Order } from "../order/build-order";
import { ORDERS } from "../order/live-orders";
import { type Order, toOrder } from "../order/order";
import { isPaymentBeingChecked } from "../order/payable-orders";
import { isAt, type OrderStatus, UNPAID_ORDER_STATUSES } from "../order/status";
import { auth, db } from "../platform/handles";
import { runTransaction } from "../platform/transaction";
import type { MasterPricingConfig } from "../pricing/master-pricing";
import { loadMasterPricing } from "../pricing/stored-pricing";
import { AUCTION_BID } from "./auction-bid";
import { toAuctionListing } from "./auction-listing";
import { auctionOrderInput, japanSaleFields, winnersOrderId } from "./auction-order";
import { LOTS } from "./live-lots";
import { pickNextBidder } from "./next-bidder";
import { auctionPaymentDueFrom } from "./payment-deadline";

/**
 * A cancelled order counts as missed too, so staff can cancel first and offer the lot afterwards.
 */
const MISSED: readonly OrderStatus[] = [...UNPAID_ORDER_STATUSES, "cancelled"];

const ALREADY_PAID = "This order has already been paid, so it cannot be passed to another bidder.";

const REPORTED =
  "The winner has reported a payment. Look for it first; if it never came, cancel the order and then offer the lot.";

/**
 * Fetches the bids of all bidders on the lot, leaving the choice to pickNextBidder. It runs ahead
 * of the transaction because Firestore's web transactions read single documents, not queries.
 */
async function bidsOn(listingId: string) {
  const bids = query(collection(db, "v4AuctionBids"), where("listingId", "==", listingId));
  return (await getDocs(bids)).docs.map((bid) => AUCTION_BID(bid.data()));
}

/** When the seller was approved, which affects the commission. */
const approvalOf = (sellerId: string): Promise<number | null> =>
  getDoc(doc(db, "v4Users", sellerId)).then(
    (profile) => toMillisOrNull(profile.get("sellerApprovedAt")),
    () => null,
  );

/**
 * Serves both as the answer to staff and as part of what the notices are made from.
 */
type Offer = { orderId: string; nextBidderAmountBdt: number };

type Sides = { bidderId: string; sellerId: string; title: string };

/**
 * The notices to the new winner and the seller. They are stored in the same write as the offer,
 * because its answer may get lost.
 */
function noticesOf({ bidderId, sellerId, title, orderId, nextBidderAmountBdt }: Offer & Sides) {
  // Formatted once, so that both notices name the same price in both languages. The three days in
  // the text below are written out by hand, while the stored deadline comes from
  // auctionPaymentDueFrom, so the two have to change together.
  const amount = formatTaka(nextBidderAmountBdt);
  // Each entry is a list of arguments that passOn spreads into transaction.set.
  return [
    newV4Notification(
      bidderId,
      "auction_second_chance",
      {
        en: "Second-chance offer: you can buy this lot",
        bn: "দ্বিতীয় সুযোগ: লটটি এখন আপনি কিনতে পারেন",
      },
      {
        en: `The winner of "${title}" did not complete payment. You can buy it for your own highest bid, ${amount}. Please complete purchase within 3 days.`,
        bn: `"${title}": বিজয়ী পেমেন্ট করেননি। আপনার সর্বোচ্চ বিড ${amount} দিয়েই কিনতে পারেন। ৩ দিনের মধ্যে পেমেন্ট করুন।`,
      },
      accountPaths.deal(orderId),
    ),
    newV4Notification(
      sellerId,
      "auction_second_chance",
      { en: "Lot offered to the next bidder", bn: "লটটি পরের বিডারকে দেওয়া হয়েছে" },
      {
        en: `The winner of "${title}" did not pay in time, so Zemora offered it to the next bidder at ${amount}.`,
        bn: `"${title}": বিজয়ী সময়মতো পেমেন্ট করেননি, তাই Zemora পরের বিডারকে ${amount} দামে কেনার সুযোগ দিয়েছে।`,
      },
      sellerPaths.orders,
    ),
  ];
}

/** Moves a lot from a winner who didn't pay to the next bidder, in one transaction. */
const passOn = (
  missed: Pick<Order, "id" | "itemId">,
  bids: Awaited<ReturnType<typeof bidsOn>>,
  approvedAt: number | null,
  pricing: MasterPricingConfig,
): Promise<Offer> =>
  runTransaction(db, async (transaction) => {
    // Firestore wants all reads of a transaction before its writes, so both documents are fetched
    // before the first update. It may also run this function again when a document changes
    // meanwhile, so nothing in here should act outside the transaction.
    const orderRef = doc(db, ORDERS, missed.id);
    const lotRef = doc(db, LOTS, missed.itemId);
    const stored = await transaction.get(orderRef);
    const order = toOrder(missed.id, stored.data() ?? {});
    // The payment may have arrived while staff were viewing the order.
    if (!isAt(MISSED, order)) throw new Refused(ALREADY_PAID);
    // An order can still be unpaid while a reported payment is being looked into. Offering the lot
    // then could leave two people paying for it.
    if (isPaymentBeingChecked(order)) throw new Refused(REPORTED);
    const listing = await transaction.get(lotRef);
    if (!listing.exists()) throw new Refused("The auction listing no longer exists.");
    const lot = toAuctionListing(listing.id, listing.data());
    if (lot.status !== "sold") throw new Refused("This lot is not in a sold state.");
    // Stops the same order from being passed on twice. The lot stays "sold" and a cancelled order
    // still counts as missed, so after a first offer this comparison is what fails: the lot
    // already names the next bidder.
    if (lot.currentBidderId !== order.buyerId) {
      throw new Refused("This lot has already been offered to someone else.");
    }
    // Adds the present winner to those passed over before, without repeats or empty ids. With
    // ["a"] on the lot and "b" as buyer it gives ["a", "b"], so neither can be picked again.
    const excluded = [...new Set([...lot.passedOverBidderIds, order.buyerId])].filter(Boolean);
    const next = pickNextBidder(bids, excluded);
    if (!next) throw new Refused("There is no other bidder left to offer this lot to.");

    const { bidderId, amountBdt } = next;
    // The id is made from the lot and everyone passed over, the present winner included. The two
    // fields after the spread win over fields of the same name in it, so the new buyer's time to
    // pay counts from now.
    const offer = buildV4Order(
      {
        ...auctionOrderInput(lot, next),
        paymentDueAt: Timestamp.fromMillis(auctionPaymentDueFrom(Date.now())),
        secondChanceOf: order.id,
      },
      winnersOrderId(lot.id, excluded),
      approvedAt,
    );
    // An order that was cancelled earlier keeps its own reason and the name of whoever cancelled
    // it.
    if (order.status !== "cancelled") {
      transaction.update(orderRef, {
        status: "cancelled",
        cancelReason: "payment_overdue",
        cancelledBy: auth.currentUser?.uid,
        updatedAt: serverTimestamp(),
      });
    }
    // The price becomes the next bidder's own amount. The new bidder id is what the check above
    // compares next time, so if this buyer doesn't pay either, their order can be passed on in the
    // same way.
    transaction.update(lotRef, {
      currentBidderId: bidderId,
      currentBidBdt: amountBdt,
      finalPriceBdt: amountBdt,
      passedOverBidderIds: excluded,
      updatedAt: serverTimestamp(),
    });
    // Worked out from the finished order, then spread after it, so these fields win where names
    // coincide.
    const japanSale = japanSaleFields(lot, offer.order, pricing);
    transaction.set(offer.ref, { ...offer.order, ...japanSale });
    const sent = { orderId: offer.ref.id, nextBidderAmountBdt: amountBdt };
    const { sellerId, title } = lot;
    for (const notice of noticesOf({ ...sent, bidderId, sellerId, title })) {
      transaction.set(...notice);
    }
    return sent;
  });

/** Lets staff offer an unpaid lot to the next bidder. */
export async function offerV4AuctionToNextBidder(
  order: Pick<Order, "id" | "kind" | "status" | "itemId" | "sellerId">,
): Promise<Result<Offer>> {
  if (order.kind !== "auction") {
    return refuse("Only a Zem Auction order can be offered to the next bidder.");
  }
  // A quick answer before anything is read. The caller's copy may be out of date, so passOn checks
  // the stored order again.
  if (!isAt(MISSED, order)) return refuse(ALREADY_PAID);
  return attempt(
    async () => {
      // None of these needs another's result, so they run together. A failed approval read counts
      // as null and doesn't stop the offer, but a failed read of the bids does.
      const [bids, approvedAt, pricing] = await Promise.all([
        bidsOn(order.itemId),
        approvalOf(order.sellerId),
        loadMasterPricing(),
      ]);
      return passOn(order, bids, approvedAt, pricing);
    },
    {
      tag: "[v4 auction] offerV4AuctionToNextBidder failed:",
      fallback: messageOr("Could not offer this lot to the next bidder."),
    },
  );
}

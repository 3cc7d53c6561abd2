/*
 * Builds the orders and ratings that follow from sold lots, as pairs of document path and data. An
 * order starts at the moment of sale and is then advanced to the status that the deal names; the
 * ratings are derived from the finished order, so they come last. A second-chance offer goes
 * through the same steps with another buyer and price, and also returns a changed copy of the
 * listing. That copy has the same path as the first listing, so it must come later in the list to
 * win.
 */
import { toAuctionListing } from "../../../src/auction/auction-listing";
import { auctionOrderInput } from "../../../src/auction/auction-order";
import { auctionPaymentDueFrom } from "../../../src/auction/payment-deadline";
import { DAY_MS, HOUR_MS } from "../../../src/lib/time";
import { newOrderFields } from "../../../src/order/new-order";
import { reviewerName } from "../../../src/order/order-review";
import type { OrderStatus } from "../../../src/order/status";
import { type Plain, Time } from "../../platform/values";
import { advanceSampleOrder, type Pace } from "../order-progress";
import { homeOf, PEOPLE } from "../people";

/**
 * Times in milliseconds that advanceSampleOrder receives for every advanced deal. They rise from
 * status to status, from 9 hours for `confirmed` to 9 days for `completed`.
 */
const PACE: Pace = {
  confirmed: 9 * HOUR_MS,
  processing: 1 * DAY_MS,
  ready_to_ship: 2 * DAY_MS,
  shipped: 3 * DAY_MS,
  in_transit: 4 * DAY_MS,
  delivered: 6 * DAY_MS,
  completed: 9 * DAY_MS,
};

type Deal = {
  status: OrderStatus;
  /** The winner has entered a delivery address. */
  hasAddress?: boolean;
  /** The ratings that buyer and seller gave each other. */
  ratings?: { ofSeller?: [stars: number, comment: string]; ofBuyer?: [number, string] };
};

/**
 * An order with this status stays as orderOf first builds it. The second-chance offer uses it as
 * well as two of the deals.
 */
const UNPAID = "awaiting_bkash_confirmation";

/** What happened to the sold lots. */
const DEALS: Record<string, Deal> = {
  "paper-lamp": { status: UNPAID },
  "coffee-set": { status: UNPAID, hasAddress: true },
  speaker: { status: "cancelled" },
  headphones: { status: "processing", hasAddress: true },
  "fountain-pen": { status: "in_transit", hasAddress: true },
  suitcase: {
    status: "completed",
    hasAddress: true,
    ratings: {
      ofSeller: [5, "Exactly as described, and packed like an egg."],
      ofBuyer: [5, "Paid within an hour. Gladly again."],
    },
  },
  "solar-watch": {
    status: "completed",
    hasAddress: true,
    ratings: { ofBuyer: [5, "Quick and friendly."] },
  },
};

const { customer, otherCustomer } = PEOPLE;

/**
 * Knows just two buyers: a uid other than the customer's gets the other customer's name and phone.
 * A deal with `hasAddress` therefore needs one of these two as the winner.
 */
const addressOf = (uid: unknown): Plain => {
  const { name, phone } = uid === customer.uid ? customer : otherCustomer;
  return { buyerName: name, buyerPhone: phone, buyerAddress: homeOf(uid), buyerNote: "" };
};

/**
 * Builds the order as it is at the moment of sale, then advances it if the deal went further.
 * `lot` must already contain its `id`, which the stored listing data lacks.
 */
function orderOf(
  id: string,
  lot: Plain,
  sale: { bidderId: string; amountBdt: number; at: number },
  { status, hasAddress }: Deal,
): Plain {
  const createdAt = new Time(sale.at);
  const input = auctionOrderInput(toAuctionListing(String(lot.id), lot), sale);
  // Later entries win, so the address replaces whatever buyer fields newOrderFields has set.
  // Without `hasAddress`, neither the address nor the time of its submission is added.
  const order = {
    ...newOrderFields(input, id, null, sale.at),
    ...(hasAddress && { ...addressOf(sale.bidderId), deliveryDetailsSubmittedAt: createdAt }),
    paymentDueAt: new Time(auctionPaymentDueFrom(sale.at)),
    createdAt,
    updatedAt: createdAt,
  };
  if (status === UNPAID) return order;
  // The cancelled deal is one whose payment deadline passed, hence the fixed reason. Other
  // statuses add no fields.
  const more = status === "cancelled" ? { cancelReason: "payment_overdue" } : {};
  return advanceSampleOrder(order, status, PACE, more);
}

/**
 * Returns no, one or two documents, since either side may have left no rating. "solar-watch" has
 * just `ofBuyer`, so it yields a buyer rating and no review.
 */
function ratingsOf(id: string, order: Plain, { ratings = {} }: Deal): [string, Plain][] {
  const { buyerId, buyerName, sellerId, itemId, itemTitle, updatedAt } = order;
  // Shared by both kinds of rating. `updatedAt` is that of the advanced order, so a rating is
  // dated to the order's last change and not to the sale.
  const about = { orderId: id, buyerId, sellerId, itemTitle, createdAt: updatedAt };
  const { ofSeller, ofBuyer } = ratings;
  // The review gets the name in the form that reviewerName returns, not the one on the order.
  const name = reviewerName(String(buyerName));
  const review = { ...about, itemId, buyerName: name, kind: "auction", photos: [] };
  return [
    ...(ofSeller
      ? ([[`v4Reviews/${id}`, { ...review, rating: ofSeller[0], comment: ofSeller[1] }]] as const)
      : []),
    ...(ofBuyer
      ? ([[`v4BuyerRatings/${id}`, { ...about, rating: ofBuyer[0], comment: ofBuyer[1] }]] as const)
      : []),
  ].map(([path, data]) => [path, data]);
}

/** The order of a sold lot, with both ratings. */
export function dealDocuments(name: string, id: string, lot: Plain): [string, Plain][] {
  const deal = DEALS[name];
  // Lots that are open, unsold or not yet approved have no entry in DEALS and so get no order. The
  // names there must match the keys of AUCTION_LOTS.
  if (!deal) return [];
  const at = (lot.closesAt as Time).toMillis();
  const sale = {
    bidderId: String(lot.currentBidderId),
    amountBdt: Number(lot.finalPriceBdt),
    at,
  };
  const order = orderOf(id, { ...lot, id }, sale, deal);
  return [[`v4Orders/${id}`, order], ...ratingsOf(id, order, deal)];
}

/** The winner hasn't paid, so the sample customer may buy the lot for her own highest bid. */
export function secondChanceDocuments(
  id: string,
  lot: Plain,
  amountBdt: number,
): [string, Plain][] {
  // An id of its own keeps the first winner's order in place beside the offer.
  const offerId = `${id}_offer2`;
  // The offer counts as made five hours ago, however long ago the lot closed, so its payment
  // deadline is counted from then.
  const sale = { bidderId: customer.uid, amountBdt, at: Date.now() - 5 * HOUR_MS };
  const offer = orderOf(offerId, { ...lot, id }, sale, { status: UNPAID });
  return [
    [`v4Orders/${offerId}`, { ...offer, secondChanceOf: id }],
    [
      `v4AuctionListings/${id}`,
      {
        ...lot,
        currentBidderId: customer.uid,
        currentBidBdt: amountBdt,
        finalPriceBdt: amountBdt,
        passedOverBidderIds: [lot.currentBidderId],
      },
    ],
  ];
}

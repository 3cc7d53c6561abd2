import { toAuctionListing } from "../../src/auction/auction-listing";
import { auctionOrderInput, japanSaleFields } from "../../src/auction/auction-order";
import { asNumber, asText } from "../../src/lib/records";
import { toMillisOrNull } from "../../src/lib/time";
import { EXPENSE, REAL_COSTS } from "../../src/order/costs";
import { mayGiveDeliveryDetails, validateDeliveryDetails } from "../../src/order/delivery-details";
import { newOrderFields } from "../../src/order/new-order";
import { ORDER, toOrder } from "../../src/order/order";
import { isPaymentBeingChecked } from "../../src/order/payable-orders";
import { acceptedQuoteInput } from "../../src/order/proxy-order";
import { canBeReceived } from "../../src/order/receipt";
import { SHIPPED_ORDER_STATUSES, UNPAID_ORDER_STATUSES } from "../../src/order/status";
import { storedPricing } from "../stored-pricing";
import {
  type AccessTable,
  all,
  isNow,
  isUnchanged,
  master,
  moves,
  own,
  type RequestedWrite,
  staff,
  validFields,
  where,
} from "./rules";

const UNPAID = [...UNPAID_ORDER_STATUSES];

/** Buyers may create only one kind of order: one that matches the quote on their own request. */
function acceptsOwnQuote({ uid, id, after, read, readAfter, now }: RequestedWrite): boolean {
  const request = read(`v4ProxyRequests/${id}`);
  if (!request || request.buyerId !== uid || request.status !== "quoted") return false;
  const { createdAt, updatedAt, ...order } = after;
  return (
    isNow(createdAt, now) &&
    isNow(updatedAt, now) &&
    isUnchanged(order, newOrderFields(acceptedQuoteInput(id, request), id, null, now)) &&
    readAfter(`v4ProxyRequests/${id}`)?.status === "accepted"
  );
}

/** The order of a lot must match its new price, which decides what the seller gets. */
function isOrderOfLot({ id, after, read, now }: RequestedWrite): boolean {
  const { createdAt, updatedAt, paymentDueAt, secondChanceOf, ...order } = after;
  const lotId = asText(after.itemId);
  const lot = toAuctionListing(lotId, read(`v4AuctionListings/${lotId}`));
  const approvedAt = toMillisOrNull(read(`v4Users/${lot.sellerId}`)?.sellerApprovedAt);
  const sale = { bidderId: asText(after.buyerId), amountBdt: asNumber(after.subtotalBdt) };
  const made = newOrderFields(auctionOrderInput(lot, sale), id, approvedAt, now);
  const japanSale = japanSaleFields(lot, made, storedPricing({ get: read }));
  return (
    isNow(createdAt, now) && isNow(updatedAt, now) && isUnchanged(order, { ...made, ...japanSale })
  );
}

/**
 * Staff offer the lot to the next bidder when the winner hasn't paid. The winner's order ends in
 * the same write.
 */
function offersSecondChance(change: RequestedWrite): boolean {
  const { after, read, readAfter } = change;
  const missed = `v4Orders/${after.secondChanceOf}`;
  return (
    [...UNPAID, "cancelled"].includes(String(read(missed)?.status)) &&
    after.itemId === read(missed)?.itemId &&
    readAfter(missed)?.status === "cancelled" &&
    isOrderOfLot(change)
  );
}

const givesDeliveryDetails = all(
  validFields(
    ORDER,
    "buyerName",
    "buyerPhone",
    "buyerAddress",
    "buyerNote",
    "deliveryDetailsSubmittedAt",
  ),
  ({ id, before }) => mayGiveDeliveryDetails(toOrder(id, before)),
  ({ after }) => {
    const details = [after.buyerName, after.buyerPhone, after.buyerAddress, after.buyerNote];
    if (!details.every((text) => typeof text === "string" && text.length <= 500)) return false;
    const [name = "", phone = "", address = "", note = ""] = details as string[];
    return Object.keys(validateDeliveryDetails({ name, phone, address, note })).length === 0;
  },
);

/**
 * Winners confirm that a lot has arrived. For cash on delivery in the shop, the seller confirms
 * instead. The time must be the present, because the return window starts with it.
 */
const confirmsReceipt = all(
  validFields(ORDER, "status", "receivedAt"),
  where("kind", "auction"),
  moves("status", [...SHIPPED_ORDER_STATUSES], ["completed"]),
  ({ id, before }) => canBeReceived(toOrder(id, before)),
  ({ after, now }) => isNow(after.receivedAt, now),
);

/**
 * Ends the order of a winner who has neither paid in time nor reported a payment. The lot can
 * then go to the next bidder.
 */
const endsMissedWin = all(
  validFields(ORDER, "status", "cancelReason", "cancelledBy"),
  where("kind", "auction"),
  ({ uid, after, changed }) => !changed.includes("cancelledBy") || after.cancelledBy === uid,
  moves("status", UNPAID, ["cancelled"]),
  ({ id, before }) => !isPaymentBeingChecked(toOrder(id, before)),
);

const marksOneself = ({ uid, after, now }: RequestedWrite): boolean =>
  after.by === uid && isNow(after.at, now) && Object.keys(after).length === 2;

export const ordersAccess: AccessTable = {
  v4Orders: {
    // The inbox shows which conversations have led to an order.
    read: [own("buyerId"), own("sellerId"), staff("marketplace"), staff("messenger")],
    create: [
      all(own("buyerId"), acceptsOwnQuote),
      all(staff("marketplace", "manage"), offersSecondChance),
    ],
    update: [
      all(own("buyerId"), givesDeliveryDetails),
      all(own("buyerId"), confirmsReceipt),
      all(staff("marketplace", "manage"), endsMissedWin),
    ],
  },

  /** The team's notes about an order, hidden from buyer and seller. */
  v4OrderStaffNotes: { read: [staff("marketplace")] },

  /** Notes about confirmation calls before an order is sent. */
  v4CodCalls: { read: [staff("marketplace")] },

  checkoutRequests: { read: [own("buyerId")] },
  japanOrderRequests: { read: [own("buyerId")] },
  v4Returns: { read: [own("buyerId"), own("sellerId"), staff("marketplace")] },

  v4Payouts: { read: [own("sellerId"), staff("marketplace")] },

  /** When staff last invited a customer to come back. */
  winbackMarks: {
    read: [staff("marketplace")],
    create: [all(staff("marketplace", "manage"), marksOneself)],
    update: [all(staff("marketplace", "manage"), marksOneself)],
  },

  /** Real costs of orders and months, for owners only. */
  taliKhata: {
    read: [master],
    create: [all(master, validFields(REAL_COSTS))],
    update: [all(master, validFields(REAL_COSTS))],
  },
  taliExpenses: {
    read: [master],
    create: [all(master, validFields(EXPENSE))],
    update: [all(master, validFields(EXPENSE))],
    delete: [master],
  },

  /** Payments received on the company's accounts. */
  incomingPayments: { read: [staff("marketplace")] },
  paymentAllocations: { read: [staff("marketplace")] },
};

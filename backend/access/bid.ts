/*
 * Opens bid requests to their customer and to staff, lots by status, and deal alerts to their
 * owner. Staff with the manage permission may only mark a request as seen or delete one that has
 * ended and owes no refund.
 */
import { BID_REQUEST } from "../../src/japan-bids/bid-request";
import { ENDED_BID_STATUSES } from "../../src/japan-bids/bid-steps";
import {
  type AccessTable,
  all,
  own,
  type RequestedWrite,
  staff,
  validFields,
  where,
} from "./rules";

const manager = staff("marketplace", "manage");

/**
 * A request without `refundDue` counts as settled.
 */
const owesNothing = ({ before }: RequestedWrite): boolean => before.refundDue !== true;

/** Browsers can't write here: operations set money and prices. */
export const bidAccess: AccessTable = {
  v4BidRequests: {
    read: [own("buyerId"), staff("marketplace")],
    update: [all(manager, validFields(BID_REQUEST, "staffSeenAt"))],
    delete: [all(manager, where("status", ...ENDED_BID_STATUSES), owesNothing)],
  },
  zemBidLots: { read: [where("status", "live", "closed", "ended"), staff("marketplace")] },
  v4DealAlerts: { read: [own("uid")] },
};

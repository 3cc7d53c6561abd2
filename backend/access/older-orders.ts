import { asRecord, asText } from "../../src/lib/records";
import { DAY_MS, toMillis } from "../../src/lib/time";
import {
  newPicksOrder,
  PICKS_ORDER_STATUS_LABELS,
  PICKS_PAYMENT_STATUS_LABELS,
  type PicksOrderLine,
  toPicksLine,
  toPicksOrder,
} from "../../src/older/picks/picks-order";
import { isAvailable, toDailyItem } from "../../src/picks/daily-item";
import { pickBuyInfo } from "../../src/picks/pick-buy";
import { isSameAddress } from "../../src/staff/invite-rules";
import { storedFxRate, storedPricing } from "../stored-pricing";
import {
  type AccessTable,
  all,
  anyone,
  changesOnly,
  isNow,
  isUnchanged,
  own,
  type RequestedWrite,
  staff,
} from "./rules";
import type { Read } from "./visitor";

/** Whether the line shows a listed item as it is now, at today's price. */
function isTodaysOffer(line: PicksOrderLine, read: Read): boolean {
  const stored = read(`dailyItems/${line.itemId}`);
  if (!stored) return false;
  const item = toDailyItem(line.itemId, stored);
  const records = { get: read };
  const { effectiveRate } = storedFxRate(records);
  const totalBDT = pickBuyInfo(storedPricing(records), item, effectiveRate).offer?.priceBdt ?? 0;
  return (
    isAvailable(item) &&
    totalBDT > 0 &&
    isUnchanged(line, toPicksLine({ ...item, totalBDT }, line.qty))
  );
}

/**
 * Guests may order too. A new order must have its first status, today's prices, and a total that
 * matches its lines.
 */
function placesPicksOrder({ uid, id, after, now, read }: RequestedWrite): boolean {
  const { createdAt, updatedAt, ...order } = after;
  const wanted = toPicksOrder(id, after);
  return (
    isNow(createdAt, now) &&
    isNow(updatedAt, now) &&
    /^ZR-ORD-\d{8}-\d{4}$/.test(wanted.orderNumber) &&
    wanted.items.length > 0 &&
    wanted.items.every((line) => isTodaysOffer(line, read)) &&
    wanted.advancePct >= 0 &&
    wanted.advancePct <= 100 &&
    isUnchanged(order, newPicksOrder(wanted, wanted.orderNumber, uid))
  );
}

/**
 * Knowing the order's id proves ownership for one day only: later, a review may have made it
 * public.
 */
const isOfVisitor = ({ visitor, before, now }: RequestedWrite): boolean =>
  toMillis(before.createdAt) > now - DAY_MS ||
  (visitor.emailVerified && isSameAddress(asText(asRecord(before.customer).email), visitor.email));

/** Moves a guest's order to the account that the guest has created. */
const takesOwnOrder = all(
  changesOnly("userId", "isGuest"),
  isOfVisitor,
  ({ uid, before, after }: RequestedWrite) =>
    uid !== null &&
    before.userId === null &&
    before.isGuest === true &&
    after.userId === uid &&
    after.isGuest === false,
);

const movesOrder = all(
  changesOnly("orderStatus", "paymentStatus", "updatedAt"),
  ({ after }: RequestedWrite) =>
    Object.hasOwn(PICKS_ORDER_STATUS_LABELS, String(after.orderStatus)) &&
    Object.hasOwn(PICKS_PAYMENT_STATUS_LABELS, String(after.paymentStatus)),
);

const setsAdvance = all(changesOnly("advancePct", "updatedAt"), ({ after }: RequestedWrite) => {
  const { advancePct } = asRecord(after);
  return typeof advancePct === "number" && advancePct >= 0 && advancePct <= 100;
});

const managers = staff("orders", "manage");

/**
 * The older checkout. Guests read their orders through the worker, which asks for the last digits
 * of their phone number.
 */
export const olderOrdersAccess: AccessTable = {
  orders: {
    read: [own("userId"), staff("orders")],
    create: [placesPicksOrder],
    update: [takesOwnOrder, all(managers, movesOrder)],
  },

  /** Customers pay to these numbers. Only owners change them, through an operation. */
  "config/orderSettings": {
    read: [anyone],
    create: [all(managers, setsAdvance)],
    update: [all(managers, setsAdvance)],
  },
};

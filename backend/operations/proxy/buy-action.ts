/*
 * Records how staff buy an order in Japan: approval, purchase, tracking of the parcel and arrival
 * at the office. japanBuyAction checks the caller, finds the step by its name and runs it in one
 * store write, together with the activity log and the count of staff work. A step throws to
 * refuse, and returns null if it was done before, so that a repeated click is neither logged nor
 * counted. The price paid goes to the staff notes and to the ledger, and the notes tell later
 * whether the ledger's figure came from here.
 */
import { formatYen } from "../../../src/lib/money";
import { asNumber, asText, ownValue } from "../../../src/lib/records";
import { cutText } from "../../../src/lib/words";
import { REAL_COSTS } from "../../../src/order/costs";
import type { Order } from "../../../src/order/order";
import {
  ORDER_STAFF_NOTES,
  ORDER_STAFF_NOTES_COLLECTION,
  purchaseJpyOf,
} from "../../../src/order/staff-notes";
import { isToBuy, isWonLot } from "../../../src/proxy/buy-row";
import { isJapanCarrier, readParcelNumber } from "../../../src/proxy/japan-carriers";
import type { JapanBuyAction } from "../../../src/proxy/operations";
import { reject } from "../../errors";
import { parcelState } from "../../japan/parcels";
import { type Plain, Time } from "../../platform/values";
import { staffNameOf } from "../../staff-name";
import { countStaffWork } from "../../staff-work";
import type { Batch, Store } from "../../store";
import type { OperationContext } from "../handlers";
import { logStep } from "../order/log-step";
import { moveOrder, orderPath, storedOrder } from "../order/stored-orders";
import { storeForStaff } from "../order/write-staff-note";
import { requireManager } from "../staff-call";

type Staff = { uid: string; byName: string; now: number };

/** Carries out a step. Returns its entry for the activity log, or null if it was already done. */
type Step<Name extends JapanBuyAction["action"]> = (
  batch: Batch,
  order: Order,
  request: Extract<JapanBuyAction, { action: Name }>,
  staff: Staff,
) => string | null;

function refuseStep(sentence: string): never {
  reject("failed-precondition", sentence);
}

const change = (batch: Batch, { id }: Order, changes: Plain, now: number): void =>
  batch.update(orderPath(id), { ...changes, updatedAt: new Time(now) });

const approve: Step<"approve"> = (batch, order, request, { uid, byName, now }) => {
  // Comes before the other checks, so that repeating an approval is harmless even when the order
  // has moved on.
  if (order.purchaseApproval?.by) return null;
  if (!isToBuy(order)) refuseStep("This order is not waiting to be bought.");
  if (isWonLot(order)) refuseStep("A won lot needs no approval. Pay its seller.");
  // Both must be exactly true; a missing value or a text such as "true" is refused.
  if (request.paymentChecked !== true || request.productChecked !== true) {
    reject("invalid-argument", "Check the payment and the product first.");
  }
  const note = cutText(asText(request.note).trim(), 300);
  change(
    batch,
    order,
    { purchaseApproval: { by: uid, byName, at: new Time(now), auto: false } },
    now,
  );
  // The note goes to the staff's own record and not into the order.
  storeForStaff(batch, order.id, { purchaseNote: note });
  return "Approved the purchase in Japan";
};

/** The fields of a newly tracked parcel. */
function newParcel(typedCarrier: unknown, typedNumber: unknown, now: number) {
  const carrier = asText(typedCarrier);
  if (!isJapanCarrier(carrier)) reject("invalid-argument", "Choose the Japanese carrier.");
  // Carrier and number are both checked before the parcel's state is looked up with them.
  const number =
    readParcelNumber(asText(typedNumber)) ??
    reject("invalid-argument", "A tracking number has at least 10 digits.");
  const at = new Time(now);
  return {
    carrier,
    number,
    status: parcelState(carrier, number, now),
    lastCheckedAt: at,
    since: at,
  };
}

/**
 * Whether this purchase is already recorded. Throws if a colleague has recorded another one, so
 * that nothing is bought twice.
 */
function isSamePurchase(batch: Batch, order: Order, costJpy: number, uid: string): boolean {
  const { id, japanPurchase } = order;
  if (!japanPurchase) return false;
  const notes = batch.get(`${ORDER_STAFF_NOTES_COLLECTION}/${id}`);
  const paidJpy = purchaseJpyOf(order, notes && ORDER_STAFF_NOTES(notes));
  // Only the same person with the same sum counts as a repeat. After a record of 5,000 yen,
  // another 5,000 from that person returns true, but 5,200 from them, or 5,000 from a colleague,
  // is refused.
  if (japanPurchase.by === uid && paidJpy === costJpy) return true;
  return reject(
    "already-exists",
    `${japanPurchase.byName || "A colleague"} has bought this already, for ${formatYen(paidJpy)}.`,
  );
}

/**
 * Passes the price paid in Japan to the ledger, so that nobody types it twice. A different figure
 * that an owner has entered stays.
 */
function noteCost(batch: Batch, orderId: string, costJpy: number, now: number): void {
  const path = `taliKhata/${orderId}`;
  const costs = batch.get(path);
  // The price noted at an earlier purchase shows who wrote the ledger's figure: if both are equal,
  // it came from here and may be replaced.
  const earlier = batch.get(`${ORDER_STAFF_NOTES_COLLECTION}/${orderId}`)?.purchaseJpy ?? null;
  const { actualJpy } = REAL_COSTS(costs ?? {});
  // With 5,000 noted earlier, a ledger figure of 5,000 gives way to the new price, while 4,800 was
  // typed by hand and stays. An empty ledger is filled in.
  if (actualJpy !== null && actualJpy !== earlier) return;
  // Carries the other costs of the order over, so that only this figure and the time change.
  batch.set(path, { ...costs, actualJpy: costJpy, updatedAt: new Time(now) });
}

/** Passes the prices of earlier purchases to the ledger. */
export function backfillPurchaseCosts(store: Store): void {
  const noted = store.find({ collection: ORDER_STAFF_NOTES_COLLECTION });
  for (const { id, data } of noted) {
    const { purchaseJpy } = ORDER_STAFF_NOTES(data);
    // Here the noted price and the new one are the same, so an empty ledger gets it and a
    // differing figure stays. Each order has a write of its own.
    if (purchaseJpy > 0) store.write((batch) => noteCost(batch, id, purchaseJpy, Date.now()));
  }
}

const bought: Step<"bought"> = (batch, order, request, { uid, byName, now }) => {
  const costJpy = asNumber(request.costJpy);
  // Refuses zero, negative sums and fractions such as 1,000.5, before anything is compared or
  // stored.
  if (!Number.isSafeInteger(costJpy) || costJpy <= 0) {
    reject("invalid-argument", "Type what you have paid, in whole yen.");
  }
  // Has to come before the check for orders to buy, because the first recording has already moved
  // the order to processing.
  if (isSamePurchase(batch, order, costJpy, uid)) return null;
  if (!isToBuy(order)) refuseStep("This order is not waiting to be bought.");
  // Won lots are let through here because approve turns them away.
  if (!order.purchaseApproval?.by && !isWonLot(order)) refuseStep("Approve the purchase first.");
  const { carrier, number } = request;
  const changes = {
    japanPurchase: { at: new Time(now), by: uid, byName },
    ...(number && { japanTracking: newParcel(carrier, number, now) }),
  };
  moveOrder(batch, order, "processing", { by: "admin", byName, now, changes });
  // Runs before the new price is stored in the staff notes, because it compares the ledger with
  // the price noted earlier.
  noteCost(batch, order.id, costJpy, now);
  storeForStaff(batch, order.id, { purchaseJpy: costJpy });
  return `Bought in Japan for ${formatYen(costJpy)}`;
};

/**
 * On its way means bought, but neither weighed nor handled as another kind of order. Both tracking
 * and arrival depend on it.
 */
const checkIsOnTheWay = (order: Order): void => {
  if (order.kind !== "proxy" || order.status !== "processing" || order.weighIn) {
    refuseStep("This parcel is not on its way to the Japan office.");
  }
};

const track: Step<"tracking"> = (batch, order, request, { now }) => {
  checkIsOnTheWay(order);
  const parcel = newParcel(request.carrier, request.number, now);
  const { japanTracking: known } = order;
  // A parcel that is still followed can't be replaced, only sent again unchanged. Once stopped, it
  // makes room for another number.
  if (known?.number && known.status !== "stopped") {
    if (known.number === parcel.number && known.carrier === parcel.carrier) return null;
    reject("already-exists", `The parcel ${known.number} is followed already. Stop that first.`);
  }
  change(batch, order, { japanTracking: parcel }, now);
  return "Follows the parcel in Japan";
};

const arrive: Step<"arrived"> = (batch, order, _request, { now }) => {
  // An arrived order returns here, before the check below could refuse it for having been weighed
  // since.
  if (order.japanArrivedAt) return null;
  checkIsOnTheWay(order);
  const changes = {
    japanArrivedAt: new Time(now),
    ...(order.japanTracking && { "japanTracking.status": "stopped" }),
  };
  change(batch, order, changes, now);
  return "Arrived at the Japan office";
};

const stopTracking: Step<"stop_tracking"> = (batch, order, _request, { now }) => {
  if (!order.japanTracking) refuseStep("This parcel has no tracking number.");
  // Already stopped, for example by the arrival, so there is nothing to write or log.
  if (order.japanTracking?.status === "stopped") return null;
  change(batch, order, { "japanTracking.status": "stopped" }, now);
  return "Follows the parcel in Japan no more";
};

/**
 * The type asks for a step for each action name, so a new action doesn't compile until it has one.
 */
const STEPS: { [Name in JapanBuyAction["action"]]: Step<Name> } = {
  approve,
  bought,
  tracking: track,
  arrived: arrive,
  stop_tracking: stopTracking,
};

/** Steps that advance an order count as work; the others only help to track its parcel. */
const COUNTED: readonly string[] = ["approve", "bought", "arrived"];

/**
 * The steps expect different requests. With never as the parameter they all fit one type, and the
 * caller has to cast the request; each step therefore checks the fields it reads.
 */
type AnyStep = (batch: Batch, order: Order, request: never, staff: Staff) => string | null;

/** Records a step of buying an order in Japan, up to its arrival at the office there. */
export function japanBuyAction(
  request: JapanBuyAction & { orderId: string },
  { caller, store, now }: OperationContext,
): { ok: true } {
  requireManager(caller, "marketplace", "buy in Japan");
  const name = asText(request.action);
  const take = ownValue<AnyStep>(STEPS, name);
  const order = storedOrder(store, asText(request.orderId));
  if (!take) reject("invalid-argument", "Choose what to do with the order.");
  if (!order) reject("not-found", "This order does not exist.");
  const staff = { uid: caller.uid ?? "", byName: staffNameOf(caller), now };
  store.write((batch) => {
    // A refusal is thrown inside the write, before the log and the count are reached.
    const did = take(batch, order, request as never, staff);
    if (!did) return;
    logStep(batch, order, did, { caller, now });
    if (COUNTED.includes(name)) countStaffWork(batch, caller.uid, "japan_buy", now);
  });
  return { ok: true };
}

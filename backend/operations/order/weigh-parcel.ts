/*
 * Turns the typed weight and sides of a parcel into an extra, a credit or no change against the
 * quoted delivery price, and stores it on the order. Trying a weight out and storing it share the
 * same calculation, so staff see beforehand what would follow. When storing, the order is read and
 * judged again inside the write, because it may have changed during the upload of the photo. The
 * weight, the wallet credit and the log entry belong to that one write.
 */
import { asNumber } from "../../../src/lib/records";
import { accountOf } from "../../../src/order/buyer";
import type { Order, WeighIn } from "../../../src/order/order";
import { orderMoney } from "../../../src/order/order-money";
import {
  compareDelivery,
  mayBeWeighed,
  mayCorrectWeight,
  type Weighed,
  type WeighInResult,
  type WeighInStep,
} from "../../../src/order/weigh-in";
import { detectCategory } from "../../../src/pricing/detect-category";
import type { MasterPricingConfig } from "../../../src/pricing/master-pricing";
import { chargeableWeightKg } from "../../../src/pricing/proxy-delivery";
import { weighedDeliveryBdt } from "../../../src/pricing/weighed-delivery";
import { type ProxyRequest, toProxyRequest } from "../../../src/proxy/request";
import { reject } from "../../errors";
import { findItem } from "../../japan/pages";
import { Time } from "../../platform/values";
import { staffNameOf } from "../../staff-name";
import { countStaffWork } from "../../staff-work";
import type { Store } from "../../store";
import { storedFxRate, storedPricing } from "../../stored-pricing";
import type { OperationContext } from "../handlers";
import { verifiedCategory } from "../proxy/verified-category";
import { logStep } from "./log-step";
import { storeOrderPhoto, withPhoto } from "./order-photos";
import { sendBack } from "./send-back";
import { orderPath, storedOrder } from "./stored-orders";
import { freeForWalletBdt } from "./typed-money";

/** Anything heavier is a typing error. */
const MOST_KG = 500;

/**
 * A side of 40 cm typed as 400 mm is refused by this limit.
 */
const MOST_CM = 300;

/**
 * Sides that are missing, zero or negative become null, which means not measured. The weight has
 * no such fallback and must be above zero.
 */
function readParcel(typed: Weighed): Weighed {
  const side = (length: unknown): number | null => {
    if (asNumber(length) > MOST_CM) {
      reject("invalid-argument", "Check the box: its sides are in cm, not in mm.");
    }
    return asNumber(length) > 0 ? asNumber(length) : null;
  };
  const weightKg = asNumber(typed.weightKg);
  if (weightKg <= 0) reject("invalid-argument", "Type the packed weight in kg.");
  if (weightKg > MOST_KG)
    reject("invalid-argument", "Check the weight: it is in kg, not in grams.");
  return {
    weightKg,
    lengthCm: side(typed.lengthCm),
    widthCm: side(typed.widthCm),
    heightCm: side(typed.heightCm),
  };
}

function categoryOf(
  pricing: MasterPricingConfig,
  { productUrl, pricingCategory }: ProxyRequest,
  title: string,
  now: number,
): string {
  // The page of the item is looked up when the request has a link. The order's title helps only
  // when the request names no category.
  const item = productUrl ? findItem(productUrl, now) : null;
  return verifiedCategory(pricing, item, pricingCategory || detectCategory(pricing, title));
}

/** The quoted delivery price, and the price for the real weight. */
function deliveryOf(store: Store, order: Order, chargedKg: number, now: number) {
  const pricing = storedPricing(store);
  const id = order.itemId || order.id;
  const stored = store.get(`v4ProxyRequests/${id}`);
  const request = toProxyRequest({ id, data: () => stored });
  // In older orders, a delivery price found out later was only added to the total.
  const quotedBdt = request.shippingBdt || Math.max(0, order.adminAdjustmentBdt);
  // Prefers the exchange rate of the request's own estimate, so that a later change of the rate
  // doesn't look like a difference in weight. Today's rate is used when there is none.
  const quoted = {
    category: categoryOf(pricing, request, order.itemTitle, now),
    unitJpy: request.jpyPrice,
    quantity: request.quantity,
    rate: request.estimate?.rate || storedFxRate(store).effectiveRate,
    quotedBdt,
  };
  const realBdt = weighedDeliveryBdt(pricing, quoted, chargedKg);
  // Without a stored quote the customer pays no extra.
  return { quotedBdt: stored ? quotedBdt : realBdt, realBdt };
}

export const resultOf = ({ outcome, amountBdt, creditStatus }: WeighIn): WeighInResult => ({
  outcome,
  amountBdt,
  credited: creditStatus === "credited",
});

/** Limits the credit to the money that was paid. */
function compare(order: Order, quotedBdt: number, realBdt: number) {
  // If a parcel is ৳600 cheaper but only ৳400 can still be refunded, the credit is ৳400. If
  // nothing can be refunded, the outcome becomes "same" with an amount of 0.
  const { outcome, amountBdt } = compareDelivery(quotedBdt, realBdt);
  if (outcome !== "credit") return { outcome, amountBdt };
  const creditBdt = Math.min(amountBdt, orderMoney(order).refundableBdt);
  return { outcome: creditBdt > 0 ? outcome : ("same" as const), amountBdt: creditBdt };
}

/** Calculates the result of a weight, for the customer and for the order. */
function judge(store: Store, order: Order, parcel: Weighed, now: number) {
  const chargedKg = chargeableWeightKg(storedPricing(store), parcel);
  const { quotedBdt, realBdt } = deliveryOf(store, order, chargedKg, now);
  const { outcome, amountBdt } = compare(order, quotedBdt, realBdt);
  // The credit goes to the wallet at once only if the buyer has an account, and the amount is
  // within what the wallet paid for this order plus what is free for the wallet. Otherwise the
  // outcome stays "credit", but no money moves here.
  const credited =
    outcome === "credit" &&
    accountOf(order) !== "" &&
    amountBdt <= order.walletAppliedBdt + freeForWalletBdt(store, order);
  return {
    result: { outcome, amountBdt, credited },
    delivery: { chargedKg, quotedDeliveryBdt: quotedBdt, realDeliveryBdt: realBdt },
  };
}

/**
 * The first weight is kept. The same weight again comes from a lost answer and gets the same
 * result.
 */
function weighedBefore(
  order: Order,
  { weightKg, correctsKg }: WeighInStep<"weigh">,
): WeighInResult | null {
  // Null means that the weight may be stored. With 14 kg stored, a correction from 14 to 1.4
  // passes. Sent again, it finds 1.4 kg stored, no longer matches 14, and gets the stored result.
  // Any other weight is refused.
  const { weighIn } = order;
  if (!weighIn) return null;
  if (weighIn.weightKg === correctsKg) {
    if (mayCorrectWeight(order)) return null;
    reject(
      "failed-precondition",
      "This weight can’t be changed any more: the customer has paid for it or got money back.",
    );
  }
  if (weighIn.weightKg === weightKg) return resultOf(weighIn);
  const by = weighIn.byName ? ` by ${weighIn.byName}` : "";
  return reject("already-exists", `This parcel is weighed already: ${weighIn.chargedKg} kg${by}.`);
}

/**
 * The second condition lets an order through that has a weight already, as long as that can be
 * corrected.
 */
function checkMayBeWeighed(order: Order): void {
  if (mayBeWeighed(order) || mayCorrectWeight(order)) return;
  reject(
    "failed-precondition",
    "Only a parcel from Japan that was bought and has not left yet is weighed.",
  );
}

/** Calculates the extra or credit for a weight without storing it. */
export function checkWeight(
  order: Order,
  request: WeighInStep<"weigh_check">,
  { store, now }: OperationContext,
): WeighInResult {
  checkMayBeWeighed(order);
  return judge(store, order, readParcel(request), now).result;
}

/**
 * Weighs a packed parcel and compares it with its quote. The difference is charged or credited
 * once. A wrong weight can be corrected until money was paid because of it.
 */
export async function weighParcel(
  { id }: Order,
  request: WeighInStep<"weigh">,
  context: OperationContext,
): Promise<WeighInResult> {
  const { caller, store, files, now } = context;
  const parcel = readParcel(request);
  // Reads the item's page before anything is stored.
  const order = storedOrder(store, id);
  // The result is dropped, since the order is judged again below. A failure shows up here, before
  // a photo is stored.
  if (order) judge(store, order, parcel, now);
  // The upload has to be awaited outside the write, whose callback runs without waiting.
  const photo = request.photo ? await storeOrderPhoto(files, id, "weighed", request.photo) : null;

  return store.write((batch) => {
    // A colleague may have stored a weight during the upload of the photo.
    const order = storedOrder(batch, id);
    if (!order) reject("not-found", "This order does not exist.");
    // Comes before the check of the order's state, so a repeated request still gets its answer
    // when the order has moved on meanwhile.
    const before = weighedBefore(order, request);
    if (before) return before;
    checkMayBeWeighed(order);
    const by = staffNameOf(caller);
    const { result, delivery } = judge(store, order, parcel, now);
    const { outcome, amountBdt, credited } = result;
    // Replaces the whole weighing, also when it is corrected. The new time in it is how the notice
    // to the buyer recognises a new weight.
    batch.update(orderPath(id), {
      weighIn: {
        ...parcel,
        at: new Time(now),
        byName: by,
        outcome,
        amountBdt,
        ...delivery,
        creditStatus: credited ? "credited" : "",
        extraStatus: outcome === "extra" ? "due" : "",
      },
      ...(photo && { trackingPhotos: withPhoto(batch, id, photo) }),
      ...(order.japanArrivedAt === 0 && { japanArrivedAt: new Time(now) }),
      updatedAt: new Time(now),
    });
    // Belongs to the same write as the weight. A repeated request finds that weight and returns
    // earlier, so it doesn't pay twice.
    if (credited) {
      const why = { type: "weigh_in_credit", reason: "Lighter than estimated" } as const;
      sendBack(batch, order, { amountBdt, mode: "wallet", ...why, by, now });
    }
    const slip = order.weighIn ? `, not ${order.weighIn.chargedKg} kg` : "";
    logStep(batch, order, `Weighed ${delivery.chargedKg} kg${slip}`, context);
    // A correction isn't counted as another piece of work.
    if (!order.weighIn) countStaffWork(batch, caller.uid, "weigh_in", now);
    return result;
  });
}

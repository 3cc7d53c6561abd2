/*
 * Lets staff with the right to manage the marketplace weigh a parcel, try a weight out, or settle
 * the extra that a weight has caused. It checks the caller, loads the order and hands both to the
 * step for the requested action.
 */
import { asText } from "../../../src/lib/records";
import type { WeighInRequest, WeighInResult } from "../../../src/order/weigh-in";
import { reject } from "../../errors";
import type { OperationContext } from "../handlers";
import { requireManager } from "../staff-call";
import { confirmExtra, waiveExtra } from "./extra-for-weight";
import { storedOrder } from "./stored-orders";
import { checkWeight, weighParcel } from "./weigh-parcel";

/** Weighs a parcel in Japan, or settles the extra for its weight. */
export async function changeWeighIn(
  request: WeighInRequest & { orderId: string },
  context: OperationContext,
): Promise<WeighInResult> {
  const { caller, store } = context;
  // Comes before the order is read, so a caller without the permission can't find out whether an
  // order exists.
  requireManager(caller, "marketplace", "weigh parcels");
  const order = storedOrder(store, asText(request.orderId));
  if (!order) reject("not-found", "This order does not exist.");
  switch (request.action) {
    case "weigh_check":
      return checkWeight(order, request, context);
    case "weigh":
      return weighParcel(order, request, context);
    case "extra_paid":
      return store.together(() => confirmExtra(order, request, context));
    case "extra_waive":
      return store.together(() => waiveExtra(order, request, context));
    default:
      return reject("invalid-argument", "Choose what to do with the parcel.");
  }
}

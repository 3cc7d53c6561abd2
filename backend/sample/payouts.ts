import { DAY_MS } from "../../src/lib/time";
import { toOrder } from "../../src/order/order";
import { payableSellerOrders, sellerNetPayout } from "../../src/order/seller-money";
import { type Plain, Time } from "../platform/values";
import { sampleId } from "./order-life";
import { PEOPLE } from "./people";

/** All that Zemora had to pay one seller is paid, so that the fees for cash orders are left. */
export function payoutDocuments(orders: Record<string, Plain>): Record<string, Plain> {
  const { uid: sellerId } = PEOPLE.homeSeller;
  const own = Object.values(orders)
    .map((data) => toOrder(String(data.id), data))
    .filter((order) => order.sellerId === sellerId);
  const paid = payableSellerOrders(own, new Map()).filter((order) => sellerNetPayout(order) > 0);
  const id = sampleId("payout");
  return {
    [`v4Payouts/${id}`]: {
      ...{ id, sellerId, orderIds: paid.map((order) => order.id), note: "bKash 9KE2P40TRQ" },
      amountBdt: paid.reduce((sum, order) => sum + sellerNetPayout(order), 0),
      createdAt: new Time(Date.now() - 2 * DAY_MS),
    },
  };
}

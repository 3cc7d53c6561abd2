import { expect, it } from "vitest";
import { toOrder } from "./order";
import { payReportFor, splitUnpaidOrders } from "./payable-orders";

const order = (id: string, fields: object = {}) =>
  toOrder(id, { status: "awaiting_bkash_confirmation", totalBdt: 500, ...fields });

it("sorts unpaid orders by what their buyer can do", () => {
  const { held, payable, cod } = splitUnpaidOrders([
    order("open"),
    order("card", { status: "awaiting_shurjopay" }),
    order("customs", { customsCheck: "pending" }),
    order("cash", { payChoice: "cod" }),
    order("paid", { status: "confirmed" }),
  ]);
  expect([held, payable, cod].map((orders) => orders.map(({ id }) => id))).toEqual([
    ["customs"],
    ["open", "card"],
    ["cash"],
  ]);
});

it("asks no money again for an order whose payment was reported", () => {
  const reported = order("a", { bkashTrxId: "9AF3XYZ123" });
  const open = order("b", { walletAppliedBdt: 200 });
  expect(payReportFor([reported, open])).toEqual({
    orderIds: ["b"],
    amountBdt: 300,
    reported: false,
  });
  expect(payReportFor([reported])).toEqual({ orderIds: ["a"], amountBdt: 500, reported: true });
});

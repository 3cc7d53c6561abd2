import { expect, test } from "vitest";
import { toOrder } from "../../order/order";
import { PAYOUT, type SellerPayout } from "../payout";
import { computeOutstandingPayouts, sellerBalances, sellerCodFeesOwed } from "../seller-balance";
import { buildSellerStatement, type StatementRow, statementToCsv } from "./statement";

const order = (id: string, fields: Record<string, unknown> = {}) =>
  toOrder(id, {
    kind: "shop",
    status: "delivered",
    sellerId: "tanvir",
    itemTitle: id,
    quantity: 1,
    totalBdt: 1_000,
    zemoraFeeBdt: 100,
    sellerPayoutBdt: 900,
    createdAt: 10,
    ...fields,
  });

const payout = (fields: Partial<SellerPayout>): SellerPayout => ({
  ...PAYOUT({ sellerId: "tanvir", createdAt: 100 }),
  id: "po1",
  ...fields,
});

const settled = payout({ orderIds: ["a"], orderBdt: [900], amountBdt: 900 });
const cash = { payChoice: "cod" };
const fee = payout({ orderIds: ["a"], orderBdt: [-100], amountBdt: -100 });
const cameBack = {
  status: "refunded",
  fulfillmentHistory: [{ previousStatus: "delivered", newStatus: "refunded", at: 200 }],
};

type Seen = Pick<StatementRow, "state" | "netBdt">;

test.each<[string, Record<string, unknown>, SellerPayout[], Seen]>([
  [
    "not paid yet",
    { status: "awaiting_shurjopay" },
    [],
    { state: "awaiting_payment", netBdt: 900 },
  ],
  ["on its way", { status: "in_transit" }, [], { state: "in_delivery", netBdt: 900 }],
  ["delivered", {}, [], { state: "ready", netBdt: 900 }],
  ["paid out", {}, [settled], { state: "paid_out", netBdt: 900 }],
  ["cancelled", { status: "cancelled" }, [], { state: "void", netBdt: 0 }],
  [
    "cancelled, and yet settled",
    { status: "cancelled" },
    [payout({ orderIds: ["a"] })],
    paidOut(0),
  ],
  ["cash at the door", cash, [], { state: "ready", netBdt: -100 }],
  ["cash without a fee", { ...cash, sellerPayoutBdt: 1_000 }, [], paidOut(0)],
  ["cash, its fee paid", cash, [fee], { state: "paid_out", netBdt: -100 }],
  ["back after it was paid out", cameBack, [settled], { state: "ready", netBdt: -900 }],
  ["sold from Japan", { kind: "auction", japanSale: {} }, [], { state: "ready", netBdt: 0 }],
  ["and paid in Yen", { kind: "auction", japanSale: { payout: "paid" } }, [], paidOut(0)],
])("an order in the statement: %s", (_what, fields, payouts, seen) => {
  const { rows, summary } = buildSellerStatement([order("a", fields)], payouts);
  expect(rows).toMatchObject([seen]);
  const [balance] = sellerBalances([order("a", fields)], payouts);
  expect(summary.readyBdt).toBe(balance?.outstandingBdt ?? 0);
});

function paidOut(netBdt: number): Seen {
  return { state: "paid_out", netBdt };
}

test("adds up what is on hold, ready, paid and owed", () => {
  const { rows, summary } = buildSellerStatement(
    [
      order("ready"),
      order("cash", { ...cash, createdAt: 30 }),
      order("sent", { status: "shipped" }),
      order("new", { status: "awaiting_bkash_confirmation" }),
      order("quote", { kind: "proxy" }),
      order("a"),
    ],
    [settled, payout({ id: "po2", amountBdt: -300 })],
  );
  expect(rows.map(({ orderId }) => orderId)).toEqual(["cash", "ready", "sent", "new", "a"]);
  expect(summary).toEqual({
    onHoldBdt: 900,
    onHoldCashBdt: 0,
    awaitingPaymentBdt: 900,
    readyBdt: 800,
    codFeesOwedBdt: 100,
    cameBackBdt: 0,
    dueJpy: 0,
    paidOutBdt: 900,
    paidToZemoraBdt: 300,
    lifetimeSalesBdt: 4_000,
    lifetimeCommissionBdt: 400,
    lifetimeEarningsBdt: 3_600,
  });
});

test("tells cash that a courier brings, and what came back, from other money", () => {
  const sent = order("sent", { ...cash, status: "shipped" });
  const { summary } = buildSellerStatement([sent, order("a", cameBack)], [settled]);
  expect(summary).toMatchObject({ onHoldBdt: 900, onHoldCashBdt: 900 });
  expect(summary).toMatchObject({ readyBdt: -900, codFeesOwedBdt: 900, cameBackBdt: 900 });
});

test("what is sold from Japan is on hold in Yen, without the way from there", () => {
  const lot = { kind: "auction", totalBdt: 5_000, deliveryFeeBdt: 4_000 };
  const sold = (id: string, status: string, payout = "") =>
    order(id, { ...lot, status, japanSale: { sellerNetJpy: 1_100, payout } });
  const { summary } = buildSellerStatement(
    [
      sold("new", "awaiting_bkash_confirmation"),
      sold("sent", "shipped", "checked"),
      sold("there", "delivered"),
      sold("paid", "shipped", "paid"),
      sold("back", "refunded"),
    ],
    [],
  );
  expect(summary).toMatchObject({
    onHoldBdt: 0,
    awaitingPaymentBdt: 0,
    readyBdt: 0,
    dueJpy: 2_200,
    lifetimeSalesBdt: 3_000,
    lifetimeCommissionBdt: 300,
    lifetimeEarningsBdt: 2_700,
  });
});

test("who is owed money, and who owes fees, the largest sums first", () => {
  const balances = sellerBalances(
    [
      order("a", cash),
      order("b", { sellerPayoutBdt: 450 }),
      order("c", { ...cash, sellerId: "farzana" }),
      order("d", { sellerId: "mahmud" }),
      order("e", { sellerId: "mahmud", sellerPayoutBdt: 0 }),
    ],
    [],
  );
  expect(computeOutstandingPayouts(balances)).toMatchObject([
    { sellerId: "mahmud", outstandingBdt: 900, unpaidOrders: [{ id: "d", dueBdt: 900 }] },
    { sellerId: "tanvir", outstandingBdt: 350, earnedBdt: 450, codFeesOwedBdt: 100 },
  ]);
  expect(sellerCodFeesOwed(balances).map(({ sellerId }) => sellerId)).toEqual([
    "farzana",
    "tanvir",
  ]);
});

test("writes the statement for spreadsheets", () => {
  const fields = { itemTitle: '=Lamp, 5" red', createdAt: Date.parse("2027-03-01T23:30:00Z") };
  const { rows } = buildSellerStatement([order("o1", { ...cash, ...fields, sku: "-L5" })], []);
  const lines = statementToCsv(rows).split("\r\n");
  expect(lines).toHaveLength(2);
  expect(lines[0]).toMatch(/^Date \(BD\),Order ID,Item,SKU,Qty,.*,Status,Payout ID$/);
  expect(lines[1]).toBe(
    `2027-03-02,o1,"'=Lamp, 5"" red",'-L5,1,1000,100,900,1000,-100,Ready for payout,`,
  );
});

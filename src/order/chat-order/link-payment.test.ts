/*
 * Checks how the orders of one link are split into amounts to ask for, a held count and the
 * received message. Each case builds plain orders and compares only the fields it names, so a
 * missing field in an expectation is simply not checked.
 */
import { expect, test } from "vitest";
import type { ChatOrderLink } from "../operations";
import { toOrder } from "../order";
import { toPayableOrder } from "../payable-orders";
import type { OrderStatus } from "../status";
import { linkPayment } from "./link-payment";

const WAITING = "awaiting_bkash_confirmation";

type Changes = Partial<ChatOrderLink["orders"][number]>;

/**
 * dueBdt reaches only the nested payment, while the order's own totalBdt stays 9,000. An expected
 * sum such as 1,200 + 3,450 = 4,650 therefore proves that the payment amounts are used.
 */
const order = (id: string, status: OrderStatus, dueBdt = 0, changes: Changes = {}) => ({
  id,
  status,
  totalBdt: 9_000,
  title: "",
  marketplace: "",
  quantity: 1,
  itemBdt: 0,
  feeBdt: 0,
  shippingBdt: 0,
  customsBdt: 0,
  customsPending: false,
  paymentReported: false,
  payment: toPayableOrder(toOrder(id, { status, totalBdt: dueBdt })),
  ...changes,
});

const asked = (orderIds: string[], amountBdt: number) => [{ orderIds, amountBdt }];

const a = order("a", WAITING, 1_200);
const b = order("b", "awaiting_shurjopay", 3_450);
/**
 * Unpaid like the first order, but its customs flag moves it from asked to held.
 */
const held = order("d", WAITING, 700, { customsPending: true });

test.each<[string, ReturnType<typeof order>[], object]>([
  [
    "unpaid and paid",
    [a, b, order("x", "confirmed")],
    { asked: asked(["a", "b"], 4_650), held: 0 },
  ],
  ["one under a customs check", [a, held], { asked: asked(["a"], 1_200), held: 1 }],
  ["only customs to wait for", [held], { asked: [], held: 1, isReceived: false }],
  ["paid and cancelled", [order("x", "shipped"), order("y", "cancelled")], { isReceived: true }],
  [
    "all cancelled or refunded",
    [order("x", "cancelled"), order("y", "refunded")],
    {
      asked: [],
      isReceived: false,
    },
  ],
])("a link with orders that are %s", (_what, orders, payment) => {
  expect(linkPayment(orders)).toMatchObject(payment);
});

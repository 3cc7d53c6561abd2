/*
 * Checks how a wallet pays for orders and how the money returns when an order is cancelled. Each
 * test starts with the same wallet and two unpaid orders, pays through the walletPayOrders
 * operation, and then compares the stored orders with the wallet. Cancelling is a plain change of
 * status in the store, whose triggers make the refund, so no test calls a refund itself.
 */
import { afterEach, beforeEach, expect, it } from "vitest";
import { toOrder } from "../../../src/order/order";
import { orderMoney } from "../../../src/order/order-money";
import type { Plain } from "../../platform/values";
import { openShop, order, type TestShop } from "../../testing/shop";

let shop: TestShop;
let kettle: string;
let lamp: string;

/** Two orders of one checkout: 1,080 and 450 Taka. */
beforeEach(async () => {
  // The welcome credit is a part of Zem Lite, not an addition to it: this wallet can pay 300 + 500
  // = 800 Taka.
  shop = openShop({
    "v4Wallets/mina": { uid: "mina", liteBdt: 300, welcomeBdt: 20, balanceBdt: 500 },
  });
  const items = ["kettle", "lamp"].map((productId) => ({ productId, quantity: 1 }));
  [kettle = "", lamp = ""] = await order(shop, { items });
});
afterEach(() => shop.close());

const stored = (id: string): Plain => shop.store.get(`v4Orders/${id}`) ?? {};
const wallet = () => shop.store.get("v4Wallets/mina");
const payFromWallet = (ids = [kettle, lamp], uid = "mina") =>
  shop.call(uid, "walletPayOrders", { orderIds: ids });

it("pays from the wallet, using Zem Lite first, and confirms fully paid orders", async () => {
  // Of the 450 Taka, Zem Lite covers 300 and money the other 150, which leaves 500 - 150 = 350.
  expect(await payFromWallet([lamp])).toEqual({ usedLite: 300, usedMoney: 150, paidFull: true });
  expect(stored(lamp)).toMatchObject({
    status: "confirmed",
    paymentMethod: "wallet",
    walletAppliedBdt: 450,
  });
  expect(wallet()).toMatchObject({ liteBdt: 0, welcomeBdt: 0, balanceBdt: 350 });
  const ledger = shop.store.find({ collection: "v4Wallets/mina/ledger" }).map(({ data }) => data);
  expect(ledger).toHaveLength(2);
  expect(ledger).toContainEqual(expect.objectContaining({ pocket: "lite", amountBdt: -300 }));
  await expect(payFromWallet([lamp])).rejects.toThrow("not waiting for a payment");
  // The order is no longer payable either, but whose it is gets checked first, so a stranger
  // doesn't learn its state.
  await expect(payFromWallet([lamp], "rafi")).rejects.toThrow("not in your account");

  // After the refund, nothing is paid for the cancelled order.
  shop.store.write((batch) => batch.update(`v4Orders/${lamp}`, { status: "cancelled" }));
  expect(wallet()).toMatchObject({ liteBdt: 300, welcomeBdt: 20, balanceBdt: 500 });
  expect(orderMoney(toOrder(lamp, stored(lamp)))).toMatchObject({ paidBdt: 0, dueBdt: 0 });
});

it("pays part of an order from the wallet, and refunds it if the rest isn't paid", async () => {
  // The orders cost 1,530 Taka and the wallet has 800. All of it goes to the kettle, which leaves
  // 1,080 - 800 = 280 due, and the lamp gets nothing.
  expect(await payFromWallet()).toEqual({ usedLite: 300, usedMoney: 500, paidFull: false });
  expect(stored(kettle)).toMatchObject({ walletAppliedBdt: 800, dueBdt: 280 });
  shop.receive("FIRST280", 280);
  const report = { orderIds: [kettle], method: "bkash" as const, trxId: "FIRST280", sender: "" };
  expect(await shop.call("mina", "reportPayment", report)).toMatchObject({ autoConfirmed: true });

  shop.store.write((batch) => batch.update(`v4Orders/${kettle}`, { status: "cancelled" }));
  // Only the 800 Taka from the wallet come back to it. The 280 paid by transfer are not added.
  expect(wallet()).toMatchObject({ liteBdt: 300, balanceBdt: 500 });
  expect(stored(kettle).walletAppliedBdt).toBe(0);
  expect(stored(lamp).status).toBe("awaiting_bkash_confirmation");
});

it("uses the welcome credit first", async () => {
  // Of the 450 Taka, 20 come from the welcome credit and 430 from the rest of Zem Lite: 600 - 450
  // = 150, and the money stays untouched.
  shop.store.write((batch) => batch.update("v4Wallets/mina", { liteBdt: 600 }));
  await payFromWallet([lamp]);
  expect(wallet()).toMatchObject({ liteBdt: 150, welcomeBdt: 0, balanceBdt: 500 });
});

/*
 * Checks the order totals that are kept on inbox conversations. Three conversations are stored:
 * one linked by account, one by phone and one to nobody. The tests place orders and payments
 * through the shop and poll for the totals, because these are updated shortly after the order is
 * written.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { openShop, order, type TestShop } from "../../testing/shop";

let shop: TestShop;
beforeEach(() => {
  shop = openShop({
    "inboxThreads/by-account": { uid: "mina" },
    "inboxThreads/by-phone": { phoneKey: "8801711000001" },
    "inboxThreads/stranger": { name: "Somebody" },
  });
});
afterEach(() => shop.close());

const moneyIn = (id: string) => shop.store.get(`inboxThreads/${id}`)?.money;

test("all conversations of a customer show the total ordered, paid and owed", async () => {
  const [kettle = ""] = await order(shop);
  await order(shop, { paymentMethod: "cod", items: [{ productId: "lamp", quantity: 1 }] });
  // Puts the kettle order first, so toPay is the amount to pay in advance and atDoor the amount to
  // collect on delivery.
  const [toPay, atDoor] = shop
    .ordersOf("mina")
    .sort((a) => (a.id === kettle ? -1 : 1))
    .map(({ data }) => Number(data.totalBdt)) as [number, number];
  const unpaid = { orders: 2, orderedBdt: toPay + atDoor, codBdt: atDoor };
  for (const id of ["by-account", "by-phone"]) {
    await expect.poll(() => moneyIn(id)).toEqual({ ...unpaid, paidBdt: 0, dueBdt: toPay });
  }

  await shop.call("owner", "adminOrderAction", {
    orderId: kettle,
    action: "record_payment",
    method: "cash",
    ref: "CASH-1",
    note: "",
    amountBdt: toPay - 100,
  });
  await expect
    .poll(() => moneyIn("by-phone"))
    .toEqual({ ...unpaid, paidBdt: toPay - 100, dueBdt: 100 });

  // The remaining order is paid on delivery, so its amount counts in codBdt and dueBdt falls to 0.
  shop.store.write((batch) => batch.update(`v4Orders/${kettle}`, { status: "cancelled" }));
  await expect.poll(() => moneyIn("by-phone")).toMatchObject({ orders: 1, paidBdt: 0, dueBdt: 0 });
  expect(moneyIn("stranger")).toBeUndefined();
});

test("conversations get totals when their customer is identified, and all can be recalculated", async () => {
  await order(shop);
  shop.store.write((batch) => batch.update("inboxThreads/stranger", { phoneKey: "8801711000001" }));
  await expect.poll(() => moneyIn("stranger")).toMatchObject({ orders: 1 });

  // Clearing the totals changes neither uid nor phoneKey, so updateChatMoney leaves them empty
  // until the backfill.
  shop.store.write((batch) => batch.update("inboxThreads/by-account", { money: null }));
  await expect(shop.call("mina", "backfillChatMoney", {})).rejects.toThrow("may not see the inbox");
  // Several conversations are updated, but they belong to one customer.
  expect(await shop.call("owner", "backfillChatMoney", {})).toEqual({ customers: 1 });
  expect(moneyIn("by-account")).toMatchObject({ orders: 1 });
});

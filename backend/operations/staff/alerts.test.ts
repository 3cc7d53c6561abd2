import { afterEach, beforeEach, expect, test } from "vitest";
import { openShop, type TestShop } from "../../testing/shop";
import { alertOfPayment } from "./alerts";

let shop: TestShop;
beforeEach(() => {
  shop = openShop();
  shop.store.write((batch) => {
    const member = { status: "active", name: "Sadia", permissions: { marketplace: "view" } };
    batch.set("adminUsers/sadia", member);
    batch.set("adminUsers/writer", { ...member, name: "Rumi", permissions: { social: "manage" } });
    batch.set("adminUsers/gone", { ...member, status: "disabled" });
    batch.set("users/sadia", { fcmTokens: { a: { platform: "web" }, b: { platform: "android" } } });
    batch.set("staffPresence/sadia", { at: Date.now(), name: "Sadia" });
    batch.set("staffPresence/gone", { at: Date.now(), name: "Gone" });
  });
});
afterEach(() => shop.close());

test("a reported payment reaches those who may check it, once", () => {
  const data = { status: "awaiting_bkash_confirmation", totalBdt: 900, buyerName: "Mina" };
  const reported = { ...data, paymentReport: { trxId: "9AF3" } };
  const change = { path: "v4Orders/o", id: "o" };
  alertOfPayment({ ...change, before: data, data: reported }, shop.store);
  alertOfPayment({ ...change, before: reported, data: { ...reported, note: "x" } }, shop.store);
  const alerts = shop.store.find({ collection: "staffAlerts" }).map((row) => row.data);
  expect(alerts).toMatchObject([{ title: "Payment to check: ৳900", uids: ["sadia"] }]);
});

test("the team sees who is there and whom alerts reach; customers don't", async () => {
  const { staff } = await shop.call("sadia", "teamAlertStatus", {});
  expect(staff).toMatchObject([
    { name: "Sadia", online: true, devices: 2, android: 1, ios: 0, web: 1 },
    { name: "Rumi", online: false, devices: 0 },
  ]);
  expect(await shop.call("sadia", "sendTestAlert", {})).toEqual({ devices: 2 });
  await expect(shop.call("mina", "teamAlertStatus", {})).rejects.toMatchObject({
    code: "permission-denied",
  });
});

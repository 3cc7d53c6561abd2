/*
 * Calls adminSaveMasterSettings on a shop that is opened anew for each test, then looks at the
 * answer, the two settings documents and the activity log. One test saves the same settings twice,
 * to show that only real changes are reported and logged. The table holds calls that must fail, by
 * their caller or by their content, and leave all three places as they were.
 */
import { afterEach, beforeEach, expect, it, test } from "vitest";
import { MASTER_PRICING_DEFAULTS } from "../../../src/pricing/master-pricing";
import { openShop, type TestShop } from "../../testing/shop";

let shop: TestShop;
beforeEach(() => {
  shop = openShop();
});
afterEach(() => shop.close());

/**
 * Works on a clone, since the defaults are shared by the whole module. Both raised prices stay
 * within their bounds.
 */
const dearer = () => {
  const pricing = structuredClone(MASTER_PRICING_DEFAULTS);
  pricing.fx.spreadBdt = 0.06;
  pricing.proxy.minFeeBdt = 500;
  return pricing;
};
const bank = { bankName: "Padma", accountName: "Zemora", accountNumber: "105", branch: "" };
const log = () => shop.store.find({ collection: "adminActivityLog" });

it("stores an owner's changes, reports each and logs it once", async () => {
  const pricing = dearer();
  const payment = { bkashNumber: "01811555010", bank };
  const pricingChanges = ["fx.spreadBdt: 0.05 → 0.06", "proxy.minFeeBdt: 450 → 500"];
  const saved = await shop.call("owner", "adminSaveMasterSettings", { pricing, payment });
  expect(saved.pricingChanges).toEqual(pricingChanges);
  expect(saved.paymentChanges).toContain('bank.bankName: "" → "Padma"');
  // Five values are sent, but one that equals what is stored is not a change.
  expect(saved.paymentChanges).toHaveLength(3);
  // All visitors can read the prices, so they must not name the person.
  expect(shop.store.get("config/masterPricing")).toMatchObject({ pricing, updatedBy: "Zemora" });
  expect(shop.store.get("config/orderSettings")).toMatchObject({ bankDetails: bank });
  expect(log()).toMatchObject([{ data: { adminUid: "owner", action: "pricing.updated" } }]);
  expect(log()[0]?.data.summary).toContain(pricingChanges[0]);

  // The second save finds no difference, so the log stays at one entry.
  const again = await shop.call("owner", "adminSaveMasterSettings", { pricing, payment });
  expect(again).toEqual({ pricingChanges: [], paymentChanges: [] });
  expect(log()).toHaveLength(1);
});

/**
 * A deposit above 100 percent makes otherwise valid prices fail.
 */
const tooDear = dearer();
tooDear.bid.depositPct = 101;

test.each([
  ["a visitor", null, { pricing: dearer() }, "permission-denied", /master admin/],
  ["a customer", "mina", { pricing: dearer() }, "permission-denied", /master admin/],
  ["a member of the team", "manager", { pricing: dearer() }, "permission-denied", /master admin/],
  ["a price out of bounds", "owner", { pricing: tooDear }, "invalid-argument", /deposit %/],
  ["half of the prices", "owner", { pricing: { fx: {} } }, "invalid-argument", /missing/],
  ["half of the bank", "owner", { payment: { bkashNumber: "" } }, "invalid-argument", /missing/],
])("refuses %s and stores nothing", async (_, uid, change, code, message) => {
  // Managing prices is a permission of this member, yet not enough: the call asks for a master
  // admin.
  shop.documents.setAll([
    [
      "adminUsers/manager",
      { isMaster: false, status: "active", permissions: { pricing: "manage" } },
    ],
  ]);
  // The shop may open with order settings, so these are compared with their earlier state rather
  // than with null.
  const before = shop.store.get("config/orderSettings");
  const call = shop.call(uid, "adminSaveMasterSettings", change as never);
  await expect(call).rejects.toMatchObject({ code, message: expect.stringMatching(message) });
  expect(shop.store.get("config/masterPricing")).toBeNull();
  expect(shop.store.get("config/orderSettings")).toEqual(before);
  expect(log()).toEqual([]);
});

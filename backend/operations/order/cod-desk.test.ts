/*
 * Plays staff calls about one Cash on Delivery checkout against a test shop, then reads the stored
 * records. Each test starts with a fresh shop in which one purchase from two sellers has become
 * two orders under one checkout id. Decisions go through decide, while orders and calls read the
 * store again on each use, so assertions see the current state.
 */
import { afterEach, beforeEach, expect, it, test, vi } from "vitest";
import { MINUTE_MS } from "../../../src/lib/time";
import type { CodDecision } from "../../../src/order/operations";
import { ALL_MANAGE_PERMISSIONS } from "../../../src/staff/rules";
import type { Plain } from "../../platform/values";
import { openShop, order, type TestShop } from "../../testing/shop";

let shop: TestShop;
let orderIds: string[];
let checkout: string;

const member = (name: string, permissions: Plain) => ({ name, status: "active", permissions });

/** Mina orders a kettle and the last two soaps, from two sellers. */
beforeEach(async () => {
  // Only Date is faked, so real timers keep running and awaited calls still finish.
  vi.useFakeTimers({ toFake: ["Date"] });
  shop = openShop({
    "adminUsers/sadia": member("Sadia", ALL_MANAGE_PERMISSIONS),
    "adminUsers/rumi": member("Rumi", { ...ALL_MANAGE_PERMISSIONS, marketplace: "view" }),
  });
  orderIds = await order(shop, {
    paymentMethod: "cod",
    items: [
      { productId: "kettle", quantity: 1 },
      { productId: "soap", variantId: "yuzu___", quantity: 2 },
    ],
  });
  // Both orders carry the same group id, so the first is enough to name the checkout.
  checkout = String(stored(`v4Orders/${orderIds[0]}`)?.checkoutGroupId);
});
afterEach(() => {
  shop.close();
  vi.useRealTimers();
});

const stored = (path: string) => shop.store.get(path);
const orders = () => orderIds.map((id) => stored(`v4Orders/${id}`));
const calls = () => stored(`v4CodCalls/${checkout}`)?.calls ?? [];

/**
 * The conditional type handles each member of the union on its own; a plain Omit would keep only
 * the fields that all decisions share.
 */
type Decided = CodDecision extends infer D ? Omit<D, "checkout" | "note"> : never;

/** Two calls never have the same time. */
const decide = (decision: Decided, note = "", uid = "sadia") => {
  // The faked clock doesn't run by itself, so each decision moves it on.
  vi.setSystemTime(Date.now() + MINUTE_MS);
  return shop.call(uid, "codDeskAction", { ...decision, checkout, note } as CodDecision);
};

/**
 * callsKnown is how many calls the sender had seen; the desk compares it with the stored ones to
 * notice a repeated or outdated request.
 */
const noAnswer = (callsKnown: number) => ({ action: "no_answer", callsKnown }) as Decided;
const cancel = (reason: string) => ({ action: "cancel", reason }) as Decided;
const confirm = { action: "confirm" } as Decided;

it("confirms all of a checkout once, and nobody outside the team sees the note", async () => {
  // The first decision wins. The second finds nothing waiting and is refused, because the latest
  // step carries another name.
  const both = await Promise.allSettled([
    decide(confirm, " After 6 pm "),
    decide(confirm, "", "owner"),
  ]);
  expect(both).toMatchObject([
    { status: "fulfilled" },
    { reason: { message: expect.stringContaining("already confirmed or cancelled") } },
  ]);
  // The first answer may have got lost.
  expect(await decide(confirm)).toEqual({ ok: true });
  for (const each of orders()) {
    expect(each).toMatchObject({ status: "confirmed", codConfirmedAt: each?.paymentConfirmedAt });
    // The note belongs to the call record and must not get into the order.
    expect(JSON.stringify(each)).not.toContain("6 pm");
  }
  expect(calls()).toMatchObject([{ outcome: "confirmed", by: "Sadia", note: "After 6 pm" }]);
  expect(shop.noticesOf("mina")).toEqual(["shop_order_created", "shop_payment_confirmed"]);
  expect(shop.noticesOf("tanvir")).toEqual(["shop_new_order", "shop_payment_confirmed"]);
  // Two orders confirmed by one call count as one piece of work, and the repeated request adds
  // none.
  expect(stored("adminUsers/sadia")).toMatchObject({ doneToday: 1 });
});

it("puts the stock back once after three calls without an answer", async () => {
  await decide(noAnswer(0));
  await expect(decide(cancel("cod_no_answer"))).rejects.toThrow("Only 1 of 3 calls");
  await decide(noAnswer(1));
  // The owner knows of one call while two are stored, so nothing is added and already is set.
  expect(await decide(noAnswer(1), "", "owner")).toEqual({ ok: true, already: true });
  // The same outdated count from Sadia, who made the stored calls, passes as her own repeated
  // request.
  expect(await decide(noAnswer(1))).toEqual({ ok: true });
  await decide(noAnswer(2));
  expect(stored("v4SellerProducts/soap")).toMatchObject({ stock: 3, variantStock: { yuzu___: 0 } });
  // Only one of the two cancellations may return the stock; a second return would leave 7 soaps
  // instead of 5.
  await Promise.allSettled([
    decide(cancel("cod_no_answer"), "Phone is off"),
    decide(cancel("cod_declined"), "", "owner"),
  ]);
  expect(stored("v4SellerProducts/soap")).toMatchObject({ stock: 5, variantStock: { yuzu___: 2 } });
  expect(stored("v4SellerProducts/kettle")).toMatchObject({ stock: 10, soldCount: 0 });
  expect(orders()).toMatchObject([
    { status: "cancelled", cancelReason: "cod_no_answer" },
    { status: "cancelled", cancelReason: "cod_no_answer" },
  ]);
  // This reason has no call outcome, so cancelling adds no fourth call and the note goes to the
  // staff notes.
  expect(calls()).toHaveLength(3);
  expect(stored(`v4OrderStaffNotes/${orderIds[0]}`)).toMatchObject({
    notes: [{ text: "Phone is off" }],
  });
  expect(shop.noticesOf("mina")).toEqual(["shop_order_cancelled", "shop_order_created"]);
});

it("leaves alone what of a checkout has moved on", async () => {
  const [paid = ""] = orderIds;
  shop.store.write((batch) => batch.update(`v4Orders/${paid}`, { status: "processing" }));
  await decide(cancel("cod_wrong_number"));
  expect(orders()).toMatchObject([{ status: "processing" }, { status: "cancelled" }]);
  // The kettle belongs to the order in processing, so its stock stays at 9.
  expect(stored("v4SellerProducts/kettle")?.stock).toBe(9);
  expect(calls()).toMatchObject([{ outcome: "wrong_number" }]);
});

// Plain objects inherit constructor and toString, so these two rows check that only a table's own
// keys are accepted.
test.each<[string, Decided, string, string]>([
  ["without the right", confirm, "rumi", "may not confirm or cancel"],
  ["as the buyer", confirm, "mina", "may not confirm or cancel"],
  ["for no known reason", cancel("constructor"), "sadia", "Choose why"],
  ["without saying what", { action: "toString" } as never, "sadia", "Choose what"],
])("nobody decides %s", async (_how, decision, uid, sentence) => {
  await expect(decide(decision, "", uid)).rejects.toThrow(sentence);
  expect(orders()).toMatchObject([
    { status: "awaiting_bkash_confirmation" },
    { status: "awaiting_bkash_confirmation" },
  ]);
});

it("is not for orders that are paid before", async () => {
  // The desk drops orders that aren't Cash on Delivery, so none is left waiting here.
  const [prepaid = ""] = await order(shop);
  const other = { checkout: prepaid, note: "", action: "confirm" } as const;
  await expect(shop.call("sadia", "codDeskAction", other)).rejects.toThrow("Nothing to confirm");
});

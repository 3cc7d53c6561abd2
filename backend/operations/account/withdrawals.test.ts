/*
 * Tests withdrawals from both sides: the customer's requests and cancellations, and the staff's
 * desk that closes them. Each test starts with Mina's wallet at 1,000 money and 300 Lite, acts
 * through the shop's operations, and then reads the stored wallet, ledger and withdrawals. Many
 * tests start from `waiting`, which leaves a withdrawal of 700 open. The main concern is that
 * money is neither lost nor paid twice when requests repeat, cross or arrive together.
 */
import { afterEach, beforeEach, expect, it, test, vi } from "vitest";
import type { WithdrawalDeskRequest } from "../../../src/account/operations";
import { HOUR_MS } from "../../../src/lib/time";
import { openShop, order, type TestShop } from "../../testing/shop";

let shop: TestShop;
beforeEach(() => {
  shop = openShop({ "v4Wallets/mina": { uid: "mina", balanceBdt: 1_000, liteBdt: 300 } });
});
// Restoring the clock here rather than in the test that fakes it also covers a test that fails
// halfway.
afterEach(() => {
  shop.close();
  vi.useRealTimers();
});

const wallet = (uid = "mina") => shop.store.get(`v4Wallets/${uid}`);
const ledger = (uid = "mina") =>
  shop.store.find({ collection: `v4Wallets/${uid}/ledger` }).map(({ data }) => data);
const withdrawals = () => shop.store.find({ collection: "v4WalletWithdrawals" });

/**
 * The default number has a country code, a space and a hyphen, so the tests also show that it is
 * stored in its plain form, 01711000001.
 */
const withdraw = (amountBdt: number, number = "+880 1711-000001") =>
  shop.call("mina", "walletWithdrawRequest", {
    amountBdt,
    method: "bkash",
    account: { number, name: "Mina Rahman" },
  });

/** Runs the desk's operation, by default as the owner. */
const work = (request: WithdrawalDeskRequest, uid = "owner") =>
  shop.call(uid, "adminWalletWithdrawals", request);

/**
 * Leaves 300 of the 1,000 in the balance and 700 pending, and returns the withdrawal's id.
 */
async function waiting(): Promise<string> {
  await withdraw(700);
  return withdrawals()[0]?.id ?? "";
}

it("deducts the money at once, and staff send it", async () => {
  const id = await waiting();
  expect(wallet()).toMatchObject({
    balanceBdt: 300,
    liteBdt: 300,
    pendingWithdrawBdt: 700,
    payoutAccount: { method: "bkash", number: "01711000001", name: "Mina Rahman" },
  });
  // The ledger shows the deduction when the customer asks, not when staff send the money, and its
  // note has just the last four digits of the number.
  expect(ledger()).toMatchObject([
    { type: "withdraw_requested", pocket: "money", amountBdt: -700, note: "bKash ••••0001" },
  ]);
  const { rows } = await work({ action: "list" });
  expect(rows).toMatchObject([
    { id, uid: "mina", amountBdt: 700, status: "requested", account: { number: "01711000001" } },
  ]);

  // The spaces around the TrxID are dropped before it is stored, which is why the repeat without
  // them further down counts as the same closing.
  const closed = await work({ action: "paid", id, refTrx: " 9AF3XYZ123 " });
  expect(closed.rows).toMatchObject([{ status: "paid", refTrx: "9AF3XYZ123", doneBy: "owner" }]);
  expect(closed.rows[0]?.doneAtMs).toBeGreaterThan(0);
  expect(wallet()).toMatchObject({ balanceBdt: 300, pendingWithdrawBdt: 0 });
  expect(shop.noticesOf("mina")).toEqual(["withdrawal_requested", "withdrawal_sent"]);
  const [letter] = shop.outbox.list();
  expect(letter).toMatchObject({ to: "mina@example.com", subject: "Withdrawal sent | Zemora" });

  // A repeated request, then a colleague's.
  await work({ action: "paid", id, refTrx: "9AF3XYZ123" });
  // The repeated request succeeded without a third notice.
  expect(shop.noticesOf("mina")).toHaveLength(2);
  await expect(work({ action: "reject", id, reason: "wrong" })).rejects.toThrow("marked this sent");
  await expect(shop.call("mina", "walletWithdrawCancel", { id })).rejects.toThrow("already sent");
});

// Both ways of ending a withdrawal run twice, as when an answer is lost and the request is sent
// again. The second run has to succeed without returning the money again.
test.each<[string, (id: string) => Promise<unknown>, string]>([
  ["cancelled", (id) => shop.call("mina", "walletWithdrawCancel", { id }), "Cancelled"],
  ["rejected", (id) => work({ action: "reject", id, reason: "No such number" }), "Not sent"],
])("the money of a withdrawal that is %s is returned once", async (status, end, note) => {
  const id = await waiting();
  await end(id);
  await end(id);
  expect(withdrawals()[0]?.data.status).toBe(status);
  expect(wallet()).toMatchObject({ balanceBdt: 1_000, pendingWithdrawBdt: 0 });
  // One entry for the request and one for the return; a second return would make three.
  expect(ledger()).toHaveLength(2);
  expect(ledger()).toContainEqual(
    expect.objectContaining({ type: "withdraw_returned", amountBdt: 700, note }),
  );
});

it("keeps cancelled money from being spent until staff can have said that they sent it", async () => {
  // One object serves both calls: the cancellation needs its `id`, and the desk later gets the
  // whole of it.
  const paid = { action: "paid", id: await waiting(), refTrx: "9AF3XYZ123" } as const;
  await shop.call("mina", "walletWithdrawCancel", paid);
  expect(wallet()).toMatchObject({ balanceBdt: 1_000 });
  expect((await work({ action: "list" })).rows[0]?.heldUntilMs).toBeGreaterThan(Date.now());

  // The balance says 1,000, but 700 of it is held, so just 300 can be used for now.
  await expect(withdraw(700)).rejects.toThrow("You can use ৳700 of your Zem Money from");
  const [id = ""] = await order(shop, { items: [{ productId: "kettle", quantity: 1 }] });
  const pay = () => shop.call("mina", "walletPayOrders", { orderIds: [id] });
  // The order takes the 300 Lite and the 300 money that isn't held, and is still not fully paid.
  expect(await pay()).toEqual({ usedLite: 300, usedMoney: 300, paidFull: false });
  await expect(pay()).rejects.toThrow("Zemora may have sent it to you");
  await work(paid);
  // The 700 that was held is what staff had sent: 1,000 - 300 - 700 = 0, and the hold is gone.
  expect(wallet()).toMatchObject({ balanceBdt: 0, pendingWithdrawBdt: 0, held: [] });
});

// The two ways in which a hold ends: staff report that nothing was sent, or its time runs out.
test.each<[string, (id: string) => unknown]>([
  [
    "staff say that they didn't send it",
    (id) => work({ action: "reject", id, reason: "Not sent" }),
  ],
  ["an hour has passed", () => vi.setSystemTime(Date.now() + HOUR_MS)],
])("cancelled money can be spent when %s", async (_when, pass) => {
  // Just `Date` is faked, so timers and promises go on working while the test moves the clock
  // forward by an hour.
  vi.useFakeTimers({ toFake: ["Date"] });
  const id = await waiting();
  await shop.call("mina", "walletWithdrawCancel", { id });
  await pass(id);
  // The staff's rejection ends the hold but doesn't turn a cancelled withdrawal into a rejected
  // one.
  expect(withdrawals()[0]?.data.status).toBe("cancelled");
  expect((await work({ action: "list" })).rows).toMatchObject([{ heldUntilMs: 0 }]);
  // The whole 1,000 can be withdrawn again, which would fail if a part were still held.
  expect(await withdraw(1_000)).toEqual({ ok: true });
});

it("deducts the money again if staff sent it while the customer cancelled", async () => {
  const paid = { action: "paid", id: await waiting(), refTrx: "9AF3XYZ123" } as const;
  await shop.call("mina", "walletWithdrawCancel", paid);
  // Sets the balance directly, past the hold, to reach the case where the money was used after
  // all: 600 is too little for 700.
  shop.store.write((batch) => batch.update("v4Wallets/mina", { balanceBdt: 600 }));
  await expect(work(paid)).rejects.toThrow("Ask the customer to send ৳700 back");
  shop.store.write((batch) => batch.update("v4Wallets/mina", { balanceBdt: 1_000 }));
  await work(paid);
  expect(withdrawals()[0]?.data).toMatchObject({ status: "paid", refTrx: "9AF3XYZ123" });
  // Cancelling gave the 700 back and the desk took it again, so the wallet ends where an ordinary
  // paid withdrawal would leave it.
  expect(wallet()).toMatchObject({ balanceBdt: 300, pendingWithdrawBdt: 0 });
});

it("sends no rejected withdrawal", async () => {
  const id = await waiting();
  await work({ action: "reject", id, reason: "No such number" });
  // A rejection is final, unlike a cancellation: the desk refuses to mark it paid and the balance
  // stays as it was.
  const paid = work({ action: "paid", id, refTrx: "9AF3XYZ123" });
  await expect(paid).rejects.toThrow("rejected this already (No such number)");
  expect(wallet()).toMatchObject({ balanceBdt: 1_000 });
});

it("never pays out more than the balance, even with simultaneous requests", async () => {
  const [id = ""] = await order(shop, { items: [{ productId: "kettle", quantity: 1 }] });
  const tries = await Promise.allSettled([
    withdraw(800),
    withdraw(800, "01811000002"),
    shop.call("mina", "walletPayOrders", { orderIds: [id] }),
    withdraw(600),
  ]);
  // The first 800 leaves 200 of the 1,000, so the second 800 fails. The order then takes the 300
  // Lite and the last 200, which makes its 500, and nothing remains for the 600.
  expect(tries.map(({ status }) => status)).toEqual([
    "fulfilled",
    "rejected",
    "fulfilled",
    "rejected",
  ]);
  expect(withdrawals()).toHaveLength(1);
  expect(wallet()).toMatchObject({ balanceBdt: 0, liteBdt: 0, pendingWithdrawBdt: 800 });
  expect(shop.store.get(`v4Orders/${id}`)).toMatchObject({ walletAppliedBdt: 500 });
});

it("applies the same rules as the form", async () => {
  // One taka more than the balance. The number in the next case is a digit short.
  await expect(withdraw(1_001)).rejects.toThrow("Your Zem Money is ৳1,000.");
  await expect(withdraw(600, "0171100000")).rejects.toThrow("Type the bKash number");
  // The cast gets a method that the type forbids past the compiler, so that the operation's own
  // check is what refuses it.
  const method = "paypal" as "bkash";
  const account = { number: "01711000001", name: "Mina Rahman" };
  const toNowhere = { amountBdt: 600, method, account };
  await expect(shop.call("mina", "walletWithdrawRequest", toNowhere)).rejects.toThrow("Choose");
  await expect(shop.call(null, "walletWithdrawRequest", toNowhere)).rejects.toThrow("Sign in");
  // None of the refused requests has touched the balance or stored a withdrawal.
  expect(wallet()).toMatchObject({ balanceBdt: 1_000 });
  expect(withdrawals()).toEqual([]);
});

it("is closed to other users", async () => {
  const id = await waiting();
  // Farzana may view the desk but not manage it, while Rafi has no rights there. That tests the
  // two levels of the permission separately.
  shop.store.write((batch) => {
    const rights = { status: "active", permissions: { marketplace: "view" } };
    batch.set("adminUsers/farzana", rights);
  });
  await expect(shop.call("rafi", "walletWithdrawCancel", { id })).rejects.toThrow("not in your");
  await expect(work({ action: "list" }, "rafi")).rejects.toThrow("right");
  expect((await work({ action: "list" }, "farzana")).rows).toHaveLength(1);
  const paid = { action: "paid", id, refTrx: "9AF3XYZ123" } as const;
  await expect(work(paid, "farzana")).rejects.toThrow("right");
  // The refused attempts, by another customer and by staff without the right, have left the
  // withdrawal open.
  expect(withdrawals()[0]?.data.status).toBe("requested");
});

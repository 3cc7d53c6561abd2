/*
 * Takes bid requests through asking, paying, raising, winning, losing and refunding, and checks
 * the stored results. Each test acts through a fresh desk: customers ask, raise and pay, staff
 * record steps, and money arrives separately with receive. Bids, orders and wallets are then read
 * back, because one action often changes several of them. Expected amounts are mostly built from
 * the stored depositBdt, so the tests check how sums relate and not what the pricing charges.
 * Steps sent twice in a loop check that a repeat changes nothing more.
 */
import { afterEach, beforeEach, expect, it, test, vi } from "vitest";
import type { StaffBidStep } from "../../../src/japan-bids/operations";
import { DAY_MS, HOUR_MS, MINUTE_MS } from "../../../src/lib/time";
import { orderMoney } from "../../../src/order/order-money";
import type { OrderAction } from "../../../src/order/staff-actions";
import { ALL_MANAGE_PERMISSIONS } from "../../../src/staff/rules";
import { LENS, NOW, openBidding } from "../../testing/bids";
import { cancelForgottenOrders } from "../order/schedules";
import { updateDepositOfBid } from "./deposit";
import { updateAuctions } from "./update-auctions";

/**
 * Made anew before each test, so bids, orders and wallet balances never carry over. Mina's wallet
 * therefore starts at 50,000 and 500 each time.
 */
let desk: ReturnType<typeof openBidding>;
beforeEach(() => {
  desk = openBidding();
});
// Some tests move the clock with vi.setSystemTime, so real timers have to come back before the
// next one starts.
afterEach(() => {
  desk.close();
  vi.useRealTimers();
});

/**
 * Builds the staff step for a won auction. Shipping within Japan is fixed at 0, so a test chooses
 * only the price and the delivery charge.
 */
const win = (id: string, wonPriceJpy: number, deliveryBdt: number | null = null): StaffBidStep => ({
  id,
  action: "won",
  wonPriceJpy,
  jpShippingJpy: 0,
  deliveryBdt,
});

it("goes from a link to a paid order, with the deposit deducted", async () => {
  const id = await desk.ask("mina", 60_000);
  const { depositOrderId, depositBdt, estimate } = desk.bid(id);
  expect(desk.order(depositOrderId)).toMatchObject({ kind: "deposit", totalBdt: depositBdt });
  expect(estimate.totalBdt).toBeGreaterThan(depositBdt);

  // An unpaid deposit changes with the maximum.
  await desk.raise("mina", id, 90_000);
  // Before payment there is nothing to top up: the bid and its open order both move to the larger
  // deposit at once.
  expect(desk.bid(id).depositBdt).toBeGreaterThan(depositBdt);
  expect(desk.order(depositOrderId).totalBdt).toBe(desk.bid(id).depositBdt);
  await desk.pay("mina", id);
  expect(desk.bid(id)).toMatchObject({ status: "active", depositPaid: true });

  await desk.record({ id, action: "bid_placed", note: "At ¥88,000" });
  await desk.record({ id, action: "outbid" });
  // Being outbid isn't the end: a higher maximum makes the request active again, so that staff can
  // go on bidding.
  await desk.raise("mina", id, 100_000);
  expect(desk.bid(id).status).toBe("active");

  await desk.record(win(id, 95_000, 1_500));
  const won = desk.bid(id);
  const bill = desk.order(won.finalOrderId);
  // The bill asks only for what the deposit leaves open. With a total of 80,000 and a deposit of
  // 10,000 it would be 70,000.
  expect(won.finalDueBdt).toBe((won.finalTotalBdt ?? 0) - won.depositBdt);
  expect(bill).toMatchObject({ kind: "proxy", source: "zem_bid", totalBdt: won.finalDueBdt });
  // Every step adds an entry, even when the status stays the same, as with the raise before
  // payment. Of these seven, three come from Mina herself (the request and two raises), which
  // leaves the four notices expected below.
  expect(won.history.map(({ status }) => status)).toEqual([
    "awaiting_deposit",
    "awaiting_deposit",
    "active",
    "bid_placed",
    "outbid",
    "active",
    "won",
  ]);
  // Customers get no notices about their own actions.
  expect(desk.noticesOf("mina")).toEqual(Array(4).fill("bid_request"));

  // The deposit isn't refunded if the customer doesn't pay the bill.
  cancelForgottenOrders(desk.store, NOW + 3 * DAY_MS);
  // Three days are enough for the unpaid bill to be cancelled, yet the bid stays won. Compare the
  // test in which staff cancel the bill themselves: there the deposit does become due.
  expect(desk.order(won.finalOrderId).status).toBe("cancelled");
  expect(desk.bid(id)).toMatchObject({ status: "won", refundDue: false });
});

it("refunds the deposit when a paid win is cancelled", async () => {
  const id = await desk.ask("mina", 60_000);
  await desk.pay("mina", id);
  await desk.record(win(id, 59_000, 1_500));
  const { finalOrderId, finalDueBdt, depositBdt } = desk.bid(id);
  const act = (action: OrderAction) =>
    desk.call("owner", "adminOrderAction", { orderId: finalOrderId ?? "", ...action });
  // The due amount is null until a bid is won, so the fallback only satisfies the type.
  const receivedBdt = finalDueBdt ?? 0;
  await act({
    action: "approve_payment",
    receivedBdt,
    trxId: "SEENINBANK",
    acceptShort: false,
  });
  const back = { mode: "manual", reason: "The seller has sold it twice" } as const;
  // The whole bill goes back here. That alone makes the deposit due as well, although the refund
  // names only the bill's amount.
  await act({ action: "refund", amountBdt: receivedBdt, ...back });
  expect(desk.bid(id)).toMatchObject({ status: "won", refundDue: true, depositBdt });
  expect(await desk.call("mina", "bidRefundToWallet", { id })).toEqual({ creditedBdt: depositBdt });
  // The deposit was paid from outside the wallet, so it's credited to the first balance and the
  // second stays at 500.
  expect(desk.wallet("mina")).toEqual([50_000 + depositBdt, 500]);
});

it("lets staff undo a mistaken win until its customer has paid", async () => {
  const id = await desk.ask("mina", 60_000);
  await desk.pay("mina", id);
  await desk.record({ id, action: "bid_placed" });
  const { depositBdt } = desk.bid(id);
  await desk.record(win(id, 59_000, 1_500));
  const slip = desk.bid(id).finalOrderId;
  // A second win with another price is refused and the first one quoted. A wrong price can be
  // corrected only by undoing the win first.
  await expect(desk.record(win(id, 58_000, 1_500))).rejects.toThrow("was first: Won at ¥59,000");
  // The second undo finds nothing left to undo and must pass without an error or a further change.
  for (const _try of [1, 2]) await desk.record({ id, action: "undo_won" });
  expect(desk.order(slip).status).toBe("cancelled");
  // The bid returns to the status it had before the win, not to active, and keeps its deposit for
  // the next result.
  expect(desk.bid(id)).toMatchObject({
    status: "bid_placed",
    refundDue: false,
    depositBdt,
    finalOrderId: null,
  });

  await desk.record(win(id, 59_500, 1_500));
  const { finalOrderId, finalDueBdt } = desk.bid(id);
  // The money is there before Mina reports it, so her report can be matched with it. From then on
  // the win can't be undone, as that would cancel a bill with money on it.
  desk.receive("BILL123456", finalDueBdt ?? 0);
  const report = { method: "bkash", trxId: "BILL123456", sender: "" } as const;
  await desk.call("mina", "reportPayment", { orderIds: [finalOrderId ?? ""], ...report });
  await expect(desk.record({ id, action: "undo_won" })).rejects.toThrow("has moved on");
});

it("explains an undone win without claiming that the deposit was sent", async () => {
  const id = await desk.ask("mina", 100_000);
  await desk.pay("mina", id);
  // The deposit was set for a maximum of 100,000, so a win at 2,000 leaves part of it over. That
  // makes a refund due, which the undo has to take back.
  await desk.record(win(id, 2_000, 100));
  expect(desk.bid(id).refundDue).toBe(true);
  await desk.record({ id, action: "undo_won" });
  // Reads the notices of the whole store, so the wrong title would be found whoever it was sent
  // to.
  const news = desk.store.find({ collection: "v4Notifications" }).map(({ data }) => data.title);
  expect(news).toContain("You haven't won this lot yet");
  expect(news).not.toContain("Your deposit is on its way back");
});

it("refunds the deposit when staff cancel the bill of a win", async () => {
  const id = await desk.ask("mina", 60_000);
  await desk.pay("mina", id);
  const { depositBdt } = desk.bid(id);
  await desk.record(win(id, 59_000, 1_500));
  const orderId = desk.bid(id).finalOrderId ?? "";
  // The action names only the order. The bid has to learn of it through its link with that order,
  // or the deposit would stay with a win that nobody can pay for.
  await desk.call("owner", "adminOrderAction", { orderId, action: "cancel" });
  expect(desk.bid(id)).toMatchObject({ refundDue: true, depositBdt });
});

it("applies a much higher maximum once the rest of its deposit is paid", async () => {
  const id = await desk.ask("mina", 60_000);
  await desk.pay("mina", id, "FIRST12345");
  const { depositBdt, depositOrderId } = desk.bid(id);
  // The deposit for 60,000 is too small for 500,000, so raise answers with the missing part. The
  // default of 0 covers an answer without one.
  const { addBdt = 0 } = await desk.raise("mina", id, 500_000);
  // Until the rest is paid the old maximum stays in force, and the new one waits in wantedMaxJpy.
  // Otherwise staff could bid far beyond what the deposit covers.
  expect(desk.bid(id)).toMatchObject({ maxBidJpy: 60_000, depositBdt, wantedMaxJpy: 500_000 });

  const report = { method: "bkash", trxId: "SECOND1234", sender: "" } as const;
  await desk.call("mina", "reportPayment", { orderIds: [depositOrderId], ...report });
  // Here the report comes before the money. Its arrival completes the payment, and in one go the
  // wanted maximum applies, the deposit grows and wantedMaxJpy is emptied.
  desk.receive("SECOND1234", addBdt);
  expect(desk.bid(id)).toMatchObject({
    maxBidJpy: 500_000,
    depositBdt: depositBdt + addBdt,
    wantedMaxJpy: null,
  });
  await desk.cancel("mina", id);
  const { creditedBdt } = await desk.call("mina", "bidRefundToWallet", { id });
  // Both payments belong to one deposit, so a single refund returns their sum.
  expect(creditedBdt).toBe(depositBdt + addBdt);
});

it("drops a mistaken higher maximum unless a payment for it was reported", async () => {
  const id = await desk.ask("mina", 60_000);
  await desk.pay("mina", id, "FIRST12345");
  const { depositBdt, depositOrderId } = desk.bid(id);
  await desk.raise("mina", id, 600_000);
  // Asking for the maximum already in force withdraws the waiting one. The order must shrink back
  // too, or it would go on asking for the extra part.
  await desk.raise("mina", id, 60_000);
  expect(desk.bid(id)).toMatchObject({ maxBidJpy: 60_000, depositBdt, wantedMaxJpy: null });
  expect(desk.order(depositOrderId).totalBdt).toBe(depositBdt);

  await desk.raise("mina", id, 600_000);
  const report = { method: "bkash", trxId: "SECOND1234", sender: "" } as const;
  await desk.call("mina", "reportPayment", { orderIds: [depositOrderId], ...report });
  // The same request as before now changes nothing: with a payment reported, money may be on its
  // way for the higher maximum, so it has to keep waiting.
  await desk.raise("mina", id, 60_000);
  expect(desk.bid(id).wantedMaxJpy).toBe(600_000);
});

it("refunds payments for a higher maximum that arrive after the end", async () => {
  const id = await desk.ask("mina", 60_000);
  await desk.pay("mina", id, "FIRST12345");
  const { depositBdt, depositOrderId } = desk.bid(id);
  const { addBdt = 0 } = await desk.raise("mina", id, 500_000);
  const report = { method: "bkash", trxId: "SECOND1234", sender: "" } as const;
  await desk.call("mina", "reportPayment", { orderIds: [depositOrderId], ...report });
  // The bid ends while the second payment is still being awaited. Only the part that has arrived
  // is due back at this point.
  await desk.record({ id, action: "lost" });
  expect(desk.bid(id)).toMatchObject({ refundDue: true, depositBdt });
  // Late money is added to the refund and doesn't revive the bid.
  desk.receive("SECOND1234", addBdt);
  expect(desk.bid(id)).toMatchObject({ refundDue: true, depositBdt: depositBdt + addBdt });

  const other = await desk.ask("rafi", 60_000);
  await desk.pay("rafi", other);
  await desk.raise("rafi", other, 500_000);
  await desk.record({ id: other, action: "lost" });
  // Rafi reported no payment, so the end of the bid takes the extra part off the order. Mina's
  // depositBdt serves for comparison because both asked with a maximum of 60,000.
  expect(desk.order(desk.bid(other).depositOrderId).totalBdt).toBe(depositBdt);
});

it("deducts a partly paid higher deposit from the bill too", async () => {
  const id = await desk.ask("mina", 60_000);
  await desk.pay("mina", id, "FIRST12345");
  const { depositBdt, depositOrderId } = desk.bid(id);
  await desk.raise("mina", id, 500_000);
  const report = { method: "bkash", trxId: "SECOND1234", sender: "" } as const;
  await desk.call("mina", "reportPayment", { orderIds: [depositOrderId], ...report });
  // 1,000 is less than the missing part, so the maximum stays at 60,000. The money still counts as
  // deposit.
  desk.receive("SECOND1234", 1_000);
  expect(desk.bid(id)).toMatchObject({ maxBidJpy: 60_000, depositBdt: depositBdt + 1_000 });
  await desk.record(win(id, 59_000, 1_500));
  const { finalTotalBdt, finalDueBdt } = desk.bid(id);
  // The difference between total and due is exactly what was deducted, so the 1,000 isn't lost
  // although it never raised the maximum.
  expect((finalTotalBdt ?? 0) - (finalDueBdt ?? 0)).toBe(depositBdt + 1_000);
});

it("raises a maximum whose deposit staff accepted although a part was missing", async () => {
  const id = await desk.ask("mina", 60_000);
  const { depositBdt, depositOrderId } = desk.bid(id);
  // The payment is 100 short. Staff accept it as enough, and the bid then holds the amount
  // received, not the amount asked.
  const receivedBdt = depositBdt - 100;
  await desk.call("owner", "adminOrderAction", {
    orderId: depositOrderId,
    action: "approve_payment",
    receivedBdt,
    trxId: "SEENINBANK",
    acceptShort: true,
    isEnough: true,
    note: "The bank took its fee",
  });
  // A small raise applies at once and doesn't bring the forgiven 100 back as a demand.
  await desk.raise("mina", id, 70_000);
  expect(desk.bid(id)).toMatchObject({ maxBidJpy: 70_000, depositBdt: receivedBdt });

  const { addBdt = 0 } = await desk.raise("mina", id, 500_000);
  // The customer is told an amount by raise and pays it on the order, so the two have to agree
  // even after a short payment.
  expect(orderMoney(desk.order(depositOrderId)).dueBdt).toBe(addBdt);
  await desk.raise("mina", id, 70_000);
  // Going back to 70,000 leaves nothing due. If the forgiven part were forgotten, 100 would be
  // open here.
  expect(orderMoney(desk.order(depositOrderId)).dueBdt).toBe(0);
});

it("doesn't raise the maximum of a wallet payer until the rest is paid", async () => {
  const id = await desk.ask("mina", 60_000);
  await desk.call("mina", "payBidDepositFromWallet", { id });
  const { depositBdt } = desk.bid(id);
  const { addBdt = 0 } = await desk.raise("mina", id, 500_000);
  // Guards against the default of 0, with which the test would pass without any missing part.
  expect(addBdt).toBeGreaterThan(0);
  expect(desk.bid(id)).toMatchObject({ maxBidJpy: 60_000, depositBdt });
  await desk.cancel("mina", id);
  // A deposit from the wallet returns with the cancellation itself, without a call to
  // bidRefundToWallet. The part that was never paid must not be credited.
  expect(desk.wallet("mina")).toEqual([50_000, 500]);
});

it("counts a deposit that staff confirmed by hand at its real amount", async () => {
  const id = await desk.ask("mina", 60_000);
  const { depositBdt, depositOrderId } = desk.bid(id);
  // Writes the status straight into the order, past the payment steps. The bid still becomes
  // active, as it follows the stored order.
  desk.store.write((batch) => batch.update(`v4Orders/${depositOrderId}`, { status: "confirmed" }));
  expect(desk.bid(id)).toMatchObject({ status: "active", depositPaid: true });
  await desk.raise("mina", id, 500_000);
  // The order now asks for more, but the bid must go on counting only the first deposit. Otherwise
  // the refund below would pay out money that never came in.
  expect(desk.bid(id)).toMatchObject({ maxBidJpy: 60_000, depositBdt });
  await desk.cancel("mina", id);
  expect(await desk.call("mina", "bidRefundToWallet", { id })).toEqual({ creditedBdt: depositBdt });
});

// The flag says whether a real deposit was paid and sent back before the cash is recorded. In both
// cases the staff record is the only sign of money still held.
it.each([
  ["without a deposit", false],
  ["after a deposit that has gone back", true],
])(
  "puts no money into a wallet that only a member of the team has recorded, %s",
  async (_when, isPaid) => {
    // Sadia may manage everything but isn't the owner, so the refusal below can't come from a
    // missing permission.
    const permissions = ALL_MANAGE_PERMISSIONS;
    desk.store.write((batch) =>
      batch.set("adminUsers/sadia", { name: "Sadia", status: "active", permissions }),
    );
    const id = await desk.ask("mina", 60_000);
    const { depositBdt: amountBdt, depositOrderId: orderId } = desk.bid(id);
    if (isPaid) {
      await desk.pay("mina", id);
      await desk.cancel("mina", id);
      await desk.record({ id, action: "refund_sent" });
    }
    const payment = { amountBdt, method: "cash", ref: "", note: "" } as const;
    await desk.call("sadia", "adminOrderAction", { orderId, action: "record_payment", ...payment });
    // In the other case the bid was cancelled before the cash was recorded. Either way it has
    // ended by now, so a refund is due.
    if (!isPaid) await desk.cancel("mina", id);
    // A recorded payment could otherwise be turned into wallet money by its customer. The refund
    // stays due, for staff to send.
    await expect(desk.call("mina", "bidRefundToWallet", { id })).rejects.toThrow(
      "sends this deposit",
    );
    expect(desk.bid(id)).toMatchObject({ refundDue: true, depositBdt: amountBdt });
  },
);

it("gives the same answer to a repeated request", async () => {
  const id = await desk.ask("mina", 60_000);
  // The same maximum on the same lot counts as a repeat and returns the existing bid. Another
  // maximum is a new wish and is refused.
  expect(await desk.ask("mina", 60_000)).toBe(id);
  await expect(desk.ask("mina", 70_000)).rejects.toThrow("You already have a bid on this lot.");
  await desk.pay("mina", id);
  for (const _try of [1, 2]) await desk.raise("mina", id, 70_000);
  for (const _try of [1, 2]) await desk.record({ id, action: "lost" });
  // The raise and the loss were each sent twice but appear once. Both active entries are real: one
  // from the payment, one from the raise.
  expect(desk.bid(id).history.map(({ status }) => status)).toEqual([
    "awaiting_deposit",
    "active",
    "active",
    "lost",
  ]);
  const back = () => desk.call("mina", "bidRefundToWallet", { id });
  const { creditedBdt } = await back();
  // The repeat reports the same amount without paying it again, as the wallet balance shows.
  expect(await back()).toEqual({ creditedBdt });
  expect(desk.wallet("mina")).toEqual([50_000 + creditedBdt, 500]);
  // For the first hour staff can still say that they sent the money themselves. After it the
  // wallet refund is final.
  vi.setSystemTime(Date.now() + HOUR_MS);
  await expect(desk.record({ id, action: "refund_sent" })).rejects.toThrow("Zem Wallet already");
});

/** Mina loses a lot, and takes the deposit into her wallet. */
async function takeDeposit() {
  const id = await desk.ask("mina", 60_000);
  await desk.pay("mina", id);
  await desk.record({ id, action: "lost" });
  await desk.call("mina", "bidRefundToWallet", { id });
  return desk.bid(id);
}

/**
 * The tests that use this empty the wallet first, so the deposit is the whole balance and can't be
 * covered by other money.
 */
const withdrawAll = (amountBdt: number) =>
  desk.call("mina", "walletWithdrawRequest", {
    amountBdt,
    method: "bkash",
    account: { number: "01711000001", name: "Mina Rahman" },
  });

it("takes a deposit out of the wallet again if staff had sent it already", async () => {
  desk.store.write((batch) => batch.update("v4Wallets/mina", { balanceBdt: 0 }));
  const { id, depositBdt, depositOrderId } = await takeDeposit();
  expect(desk.wallet("mina")).toEqual([depositBdt, 500]);
  // The deposit is visible in the wallet but held back. If it could be withdrawn now, a transfer
  // already sent by staff would pay it twice.
  await expect(withdrawAll(depositBdt)).rejects.toThrow("Zemora may have sent it to you");

  // The first step takes the deposit out of the wallet. The second must not take it again, which
  // would push the balance below 0.
  for (const _try of [1, 2]) {
    await desk.record({ id, action: "refund_sent", amountBdt: depositBdt });
  }
  expect(desk.wallet("mina")).toEqual([0, 500]);
  expect(desk.bid(id)).toMatchObject({ refundedTo: expect.stringContaining("bKash") });
  // The manual refund replaces the one to the wallet. toMatchObject also compares the length of
  // arrays, so a leftover wallet entry would fail here.
  expect(desk.order(depositOrderId)).toMatchObject({
    refundedBdt: depositBdt,
    refunds: [{ mode: "manual", amountBdt: depositBdt }],
  });
  const news = desk.store.find({ collection: "v4Notifications" }).map(({ data }) => data.title);
  expect(news).toContain("Your deposit is on its way back");
});

// The two ways in which the hold on a refunded deposit ends: staff deny having sent it, or the
// hour runs out.
test.each<[string, (id: string) => unknown]>([
  ["staff say that they didn't send it", (id) => desk.record({ id, action: "refund_not_sent" })],
  ["an hour has passed", () => vi.setSystemTime(Date.now() + HOUR_MS)],
])("a deposit in the wallet can be spent when %s", async (_when, pass) => {
  desk.store.write((batch) => batch.update("v4Wallets/mina", { balanceBdt: 0 }));
  const { id, depositBdt } = await takeDeposit();
  await pass(id);
  expect(await withdrawAll(depositBdt)).toEqual({ ok: true });
  // Once the money may be spent it can't be taken back, so staff can no longer record a transfer
  // of their own.
  await expect(desk.record({ id, action: "refund_sent" })).rejects.toThrow("Zem Wallet already");
});

it("refunds each part of a deposit to where it came from", async () => {
  const id = await desk.ask("mina", 60_000);
  await desk.call("mina", "payBidDepositFromWallet", { id });
  const { depositBdt, depositOrderId } = desk.bid(id);
  // The first part comes from the wallet and the rest through bKash, so this one deposit has two
  // sources.
  const { addBdt = 0 } = await desk.raise("mina", id, 500_000);
  const report = { method: "bkash", trxId: "SECOND1234", sender: "" } as const;
  await desk.call("mina", "reportPayment", { orderIds: [depositOrderId], ...report });
  desk.receive("SECOND1234", addBdt);
  expect(desk.bid(id).depositBdt).toBe(depositBdt + addBdt);

  await desk.record({ id, action: "lost" });
  // The wallet part goes back as soon as the bid is lost. What remains due is the bKash part
  // alone, so depositBdt drops to addBdt.
  expect(desk.wallet("mina")).toEqual([50_000, 500]);
  expect(desk.bid(id)).toMatchObject({ refundDue: true, depositBdt: addBdt });
  for (const _try of [1, 2]) await desk.record({ id, action: "refund_sent" });
  // The order keeps one refund for each source, and together they make up the whole deposit. The
  // repeated refund_sent adds no third.
  expect(desk.order(depositOrderId)).toMatchObject({
    status: "refunded",
    refundedBdt: depositBdt + addBdt,
    walletLiteBdt: 0,
    refunds: [
      { mode: "wallet", amountBdt: depositBdt },
      { mode: "manual", amountBdt: addBdt },
    ],
  });
});

it("refunds a wallet deposit to the same balances", async () => {
  const id = await desk.ask("mina", 60_000);
  await desk.call("mina", "payBidDepositFromWallet", { id });
  const { depositBdt } = desk.bid(id);
  // The second balance is used up first. A deposit of 6,000 would take its 500 and 5,500 of the
  // other, leaving 44,500 and 0.
  expect(desk.wallet("mina")).toEqual([50_500 - depositBdt, 0]);
  await desk.cancel("mina", id);
  // Each balance gets back its own share. Crediting everything to the first would make it 50,500
  // and 0.
  expect(desk.wallet("mina")).toEqual([50_000, 500]);
  expect(desk.bid(id)).toMatchObject({
    status: "cancelled",
    refundDue: false,
    refundedTo: "wallet",
  });
});

it("refunds a deposit that arrives after the end", async () => {
  const id = await desk.ask("mina", 60_000);
  const { depositOrderId } = desk.bid(id);
  const report = { method: "bkash", trxId: "LATE12345", sender: "" } as const;
  await desk.call("mina", "reportPayment", { orderIds: [depositOrderId], ...report });
  // A reported payment blocks the wallet, or the same deposit could be paid twice.
  await expect(desk.call("mina", "payBidDepositFromWallet", { id })).rejects.toThrow("checking it");
  // The moment is passed in, so the auction is over for this update while the clock stays where it
  // was.
  updateAuctions(desk.store, (LENS?.endsAtMs ?? 0) + MINUTE_MS);
  expect(desk.bid(id)).toMatchObject({ status: "expired", refundDue: false });
  desk.receive("LATE12345", desk.bid(id).depositBdt);
  // The bid stays expired: money that comes after the auction can't buy a bid any more, only a
  // refund.
  expect(desk.bid(id)).toMatchObject({ status: "expired", depositPaid: true, refundDue: true });
  await desk.record({ id, action: "refund_sent" });
  expect(desk.order(depositOrderId)).toMatchObject({ status: "refunded" });
  expect(desk.bid(id)).toMatchObject({ refundDue: false, refundedTo: "bKash LATE12345" });
});

it("creates no bill if the deposit covers everything", async () => {
  const id = await desk.ask("mina", 100_000);
  await desk.call("mina", "payBidDepositFromWallet", { id });
  // Taken after the deposit was paid, which has emptied the second balance. The first is therefore
  // all that's left in the wallet.
  const [before] = desk.wallet("mina");
  const { depositBdt } = desk.bid(id);
  await desk.record(win(id, 2_000, 100));
  const { finalOrderId, finalTotalBdt, finalDueBdt } = desk.bid(id);
  expect(finalDueBdt).toBe(0);
  // An order does exist, but with a total of 0 and confirmed from the start, so the customer has
  // nothing to pay.
  expect(desk.order(finalOrderId)).toMatchObject({ status: "confirmed", totalBdt: 0 });
  const [money, lite] = desk.wallet("mina");
  // The surplus returns to the wallet. A deposit of 10,000 against a total of 7,000 would add
  // 3,000, counted over both balances.
  expect(money + lite - before).toBe(depositBdt - (finalTotalBdt ?? 0));
});

// The requests are wrapped in functions because the table is built before beforeEach has made a
// desk.
test.each<[string, () => Promise<unknown>, string]>([
  ["below the price", () => desk.ask("mina", 100), "Your max must be at least"],
  ["of half a yen", () => desk.ask("mina", 60_000.5), "in whole yen"],
  ["without an address", () => desk.ask("mina", 60_000, { address: "" }), "delivery address"],
  [
    "for a fixed price",
    () => desk.ask("mina", 60_000, { url: "https://jp.mercari.com/item/m38412075561" }),
    "fixed price",
  ],
  [
    "in the last minutes",
    () => {
      // One minute inside the limit of 30, so the refusal comes from the time left and not from an
      // auction that has ended.
      vi.setSystemTime((LENS?.endsAtMs ?? 0) - 29 * MINUTE_MS);
      return desk.ask("mina", 60_000);
    },
    "less than 30 minutes",
  ],
])("refuses a request %s", async (_what, ask, sentence) => {
  await expect(ask()).rejects.toThrow(sentence);
});

it("is closed to other users, and can't be cancelled once bidding has started", async () => {
  const id = await desk.ask("mina", 60_000);
  // Rafi is told that the bid can't be found, which doesn't reveal that it exists.
  await expect(desk.raise("rafi", id, 70_000)).rejects.toThrow("couldn’t find");
  await expect(desk.call("mina", "adminBidAction", { id, action: "lost" })).rejects.toThrow(
    "right",
  );
  await desk.pay("mina", id);
  await expect(desk.raise("mina", id, 61)).rejects.toThrow("at least ¥61,000");
  await desk.record({ id, action: "bid_placed" });
  await expect(desk.cancel("mina", id)).rejects.toThrow("bidding for you in Japan");
  await desk.raise("mina", id, 70_000);
  // Tried again after a raise, because a raise can change the status. The staff's bid in Japan
  // still binds the customer.
  await expect(desk.cancel("mina", id)).rejects.toThrow("bidding for you in Japan");
  await expect(desk.record({ id, action: "refund_sent" })).rejects.toThrow("moved on");
});

it("doesn't bid if the payment was undone before the trigger runs", async () => {
  const id = await desk.ask("mina", 60_000);
  const { depositOrderId } = desk.bid(id);
  const path = `v4Orders/${depositOrderId}`;
  const before = desk.store.get(path);
  // The event says confirmed while the store still holds the unpaid order. The trigger has to go
  // by the store, or an undone payment would start the bidding.
  const data = { ...before, status: "confirmed" };
  updateDepositOfBid({ path, id: depositOrderId, before, data }, desk.store);
  expect(desk.bid(id)).toMatchObject({ status: "awaiting_deposit", depositPaid: false });
});

it("deducts all money sent for a deposit from the bill", async () => {
  const id = await desk.ask("mina", 60_000);
  const { depositOrderId, depositBdt } = desk.bid(id);
  // No one has reported this payment, and it's 700 too high, so staff place it on the order by
  // hand.
  desk.receive("TOOMUCH1", depositBdt + 700);
  const orderId = depositOrderId;
  await desk.call("owner", "adminOrderAction", {
    orderId,
    action: "place_payment",
    paymentId: "bkash-TOOMUCH1",
  });
  expect(desk.bid(id)).toMatchObject({ status: "active", depositBdt: depositBdt + 700 });
  await desk.record(win(id, 59_000, 1_500));
  const { finalOrderId, finalTotalBdt, finalDueBdt } = desk.bid(id);
  expect(finalDueBdt).toBe((finalTotalBdt ?? 0) - depositBdt - 700);
  // The bill shows the deposit as its discount, including the 700 that were never asked for.
  expect(desk.order(finalOrderId).discountBdt).toBe(depositBdt + 700);
});

/*
 * Plays 30 seeded random order walks and, between the steps of each order, lets the affiliate
 * withdraw money and staff settle payouts. After each step `check` reads the same commission from
 * the member's page, the staff desk, the order's journal and the wallet ledger, and fails when two
 * of them differ. All parts share the walk's store, so a refused step is harmless: the figures
 * must agree whether or not it changed anything.
 */
import { expect, test } from "vitest";
import { LEDGER_ENTRY } from "../../../src/account/wallet-ledger";
import { AFFILIATE_PAYOUT, COMMISSION } from "../../../src/affiliate/commission";
import type { AffiliateMeResult, AffiliateOverview } from "../../../src/affiliate/operations";
import { sumOf } from "../../../src/lib/numbers";
import { DAY_MS } from "../../../src/lib/time";
import { gainOf, orderJournal } from "../../../src/order/order-journal";
import { ENDED_ORDER_STATUSES, isAt } from "../../../src/order/status";
import { ignoreRefusal } from "../../testing/ignore-refusal";
import { createRandom } from "../../testing/random";
import { openRandomOrderWalk } from "../../testing/random-order-walk";

type Walk = Awaited<ReturnType<typeof openRandomOrderWalk>>;

/** Rafi withdraws money, and staff pay or reject the payouts, in random order. */
async function moveMoney({ shop }: Walk, dice: ReturnType<typeof createRandom>): Promise<void> {
  // The first payout that still waits for staff. With none waiting, the staff steps below send an
  // empty id, which tries the path for an unknown payout.
  const [payout] = shop.store.find({
    collection: "affiliatePayouts",
    where: [{ field: "status", op: "==", value: "requested" }],
  });
  const step = dice.pick([
    () => shop.call("rafi", "affiliateWithdraw", { method: dice.pick(["wallet", "bkash"]) }),
    () =>
      shop.call("owner", "affiliateAdmin", {
        action: "payoutPaid",
        payoutId: payout?.id ?? "",
        trxId: "9AF3XYZ123",
      }),
    () =>
      shop.call("owner", "affiliateAdmin", {
        action: "payoutReject",
        payoutId: payout?.id ?? "",
        reason: "Number is closed",
      }),
  ]);
  // Random steps often ask for something impossible, such as a withdrawal with nothing ready. That
  // is a valid outcome here, and `check` then runs on the state that is left.
  await Promise.resolve(step()).catch(ignoreRefusal);
}

/** The affiliate's part of the order's journal, compared with the commission that he sees. */
function bookOf({ shop: { store }, order }: Walk, shownBdt: number) {
  // An ended order is worth nothing to the affiliate, even if its commission was paid before. The
  // journal gets the paid payouts plus one row for the rest, which turns negative in that case:
  // worth 0 with 115 paid leaves a rest of -115, money that the affiliate owes.
  const { id } = order();
  const worthBdt = isAt(ENDED_ORDER_STATUSES, order()) ? 0 : shownBdt;
  // The walk has a single order, so the first entry of `orderBdt` is the whole share of this order
  // in a payout.
  const paid = store
    .find({ collection: "affiliatePayouts" })
    .map((row) => ({ path: row.path, ...AFFILIATE_PAYOUT(row.data) }))
    .filter(({ status }) => status === "paid")
    .map(({ path, orderBdt, doneAt }) => ({ path, amountBdt: orderBdt[0] ?? 0, paidAt: doneAt }));
  const restBdt = worthBdt - sumOf(paid, ({ amountBdt }) => amountBdt);
  const rest = { path: `affiliateEarnings/${id}`, amountBdt: restBdt, paidAt: 0 };
  const { moved, due } = orderJournal(order(), { commissions: [...paid, rest] });
  return { worthBdt, gotBdt: gainOf(moved, "affiliate"), dueBdt: gainOf(due, "affiliate") };
}

async function check(walk: Walk): Promise<void> {
  const { shop, log } = walk;
  // The log goes into the assertions as their message, so that a failure prints the steps that led
  // to it.
  const steps = log.join("\n");
  const me = (await shop.call("rafi", "affiliateMe", {
    productKeys: [],
    brief: false,
  })) as AffiliateMeResult;
  const desk = (await shop.call("owner", "affiliateAdmin", {
    action: "overview",
  })) as AffiliateOverview;
  const { pendingBdt, payableBdt, requestedBdt, paidBdt } = me.affiliate ?? expect.fail();
  expect(desk.affiliates[0], steps).toMatchObject(me.affiliate ?? {});
  expect(desk.commissions[0], steps).toMatchObject(me.commissions[0] ?? {});

  const { id, refundedBdt } = walk.order();
  const promised = COMMISSION(shop.store.get(`affiliateEarnings/${id}`));
  const promisedBdt = promised.commissionBdt + promised.bonusBdt;
  const shownBdt = me.commissions[0]?.amountBdt ?? 0;
  // Refunds may lower what the affiliate sees below the stored promise, but nothing may raise it.
  // Until something is refunded, both must be equal.
  expect(shownBdt, steps).toBeLessThanOrEqual(promisedBdt);
  if (refundedBdt === 0) expect(shownBdt, steps).toBe(promisedBdt);

  const { worthBdt, gotBdt, dueBdt } = bookOf(walk, shownBdt);
  // Each taka is in one of four states, so together they give the order's worth. After a paid
  // commission of 115 is lost, payable -115 and paid 115 add up to 0.
  expect(pendingBdt + payableBdt + requestedBdt + paidBdt, steps).toBe(worthBdt);
  expect(gotBdt, steps).toBe(paidBdt);
  expect(dueBdt, steps).toBe(pendingBdt + payableBdt + requestedBdt);

  // Payouts to bKash leave no trace in the wallet, so they are left out before the ledger is
  // compared.
  const toWallet = me.payouts.filter(({ method }) => method === "wallet");
  const ledger = shop.store
    .find({ collection: "v4Wallets/rafi/ledger" })
    .map(({ data }) => LEDGER_ENTRY(data));
  expect(
    sumOf(ledger, ({ amountBdt }) => amountBdt),
    steps,
  ).toBe(sumOf(toWallet, ({ amountBdt }) => amountBdt));
}

/**
 * Fixed seeds, shown in the test's name, tell which walk failed.
 */
const SEEDS = Array.from({ length: 30 }, (_, at) => at);

test.each(SEEDS)("member, desk, order and wallet agree on a commission: %i", async (seed) => {
  const walk = await openRandomOrderWalk(seed);
  const { shop, log } = walk;
  const dice = createRandom(seed);
  shop.store.write((batch) => {
    batch.set("affiliates/rafi", {
      name: "Rafi",
      code: "RAFI",
      status: "approved",
      bkash: "01811000002",
    });
    // Pays commissions before the time for returns is over.
    batch.set("config/affiliate", { minPayoutBdt: 1, holdDays: 0 });
  });
  // The click is reported late, as by a phone that was offline.
  await shop.call("mina", "affiliateTouch", { code: "RAFI", atMs: Date.now() - DAY_MS });
  // The new order is checked before its first step too. The walk may end before 40 steps, when
  // `goOn` has nothing more to do.
  await check(walk);
  for (let step = 0; step < 40 && (await walk.goOn()); step++) {
    await moveMoney(walk, dice);
    await check(walk);
  }
  // Guards against a walk that stops at once and so proves nothing.
  expect(log.length).toBeGreaterThan(1);
  walk.close();
});

import { createElement } from "react";
import { renderToStaticMarkup } from "react-dom/server";
import { expect, test } from "vitest";
import { compareProfits, enteredCosts } from "../../../backend/testing/compare-profits";
import {
  japanSellerActions,
  SELLER_IN_JAPAN,
} from "../../../backend/testing/simulation/japan-sellers";
import { olderDeskActions } from "../../../backend/testing/simulation/older-desk";
import { ownerActions } from "../../../backend/testing/simulation/owners";
import { openSimulation } from "../../../backend/testing/simulation/simulation";
import {
  AFFILIATES,
  WALLET_OWNERS,
  walletAndAffiliateActions,
} from "../../../backend/testing/simulation/wallets-and-affiliates";
import { WALLET, WITHDRAWAL } from "../../account/wallet";
import { LEDGER_ENTRY, type LedgerType } from "../../account/wallet-ledger";
import { REFERRAL_REWARD_MONEY_BDT, REFERRAL_WELCOME_LITE_BDT } from "../../account/wallet-rules";
import { AFFILIATE_PAYOUT } from "../../affiliate/commission";
import type { AffiliateMeResult } from "../../affiliate/operations";
import { formatTakaSigned } from "../../lib/money";
import { sumOf } from "../../lib/numbers";
import { asTexts } from "../../lib/records";
import { toMillis } from "../../lib/time";
import { normalizeQuotationPayments } from "../../older/quotation/bill";
import { EXPENSE } from "../../order/costs";
import { unallocatedBdt } from "../../order/incoming-payment";
import type { Order } from "../../order/order";
import { gainOf, orderJournal } from "../../order/order-journal";
import { PAYMENT_TOLERANCE_BDT } from "../../order/payment-verdict";
import { isOwedYen } from "../../order/seller-money";
import { ENDED_ORDER_STATUSES, isAt } from "../../order/status";
import { toProxyRequest } from "../../proxy/request";
import { buildSellerStatement } from "../../seller/finance/statement";
import { PAYOUT } from "../../seller/payout";
import { LedgerTiles } from "./ledger/LedgerTiles";
import { ledgerRows, sumLedger } from "./ledger/ledger-month";
import { toLedgerOrder } from "./ledger/ledger-order";

const openDays = (seed: number) =>
  openSimulation(seed, (world) => ({
    ...walletAndAffiliateActions(world),
    ...olderDeskActions(world),
    ...japanSellerActions(world),
    ...ownerActions(world),
  }));

type Days = ReturnType<typeof openDays>;

const stored = ({ shop: { store } }: Days, collection: string) => store.find({ collection });

const amountOf = ({ amountBdt }: { amountBdt: number }): number => amountBdt;

/** Money that Zemora gives away, so no payment stands behind it. */
const GIFTS: readonly LedgerType[] = [
  ...(["referral_welcome_bonus", "referral_completed_bonus"] as const),
  ...(["purchase_points", "points_taken_back"] as const),
];

const walletsOf = (days: Days) =>
  WALLET_OWNERS.map((uid) => {
    const ledger = stored(days, `v4Wallets/${uid}/ledger`).map(({ data }) => LEDGER_ENTRY(data));
    return {
      uid,
      wallet: WALLET(days.shop.store.get(`v4Wallets/${uid}`)),
      ledger,
      sumOfType: (...types: LedgerType[]) =>
        sumOf(
          ledger.filter(({ type }) => types.some((own) => own === type)),
          amountOf,
        ),
    };
  });

type Wallets = ReturnType<typeof walletsOf>;

/** Journals of all orders. They include payouts to sellers and affiliates. */
function journalsOf(days: Days) {
  const payouts = stored(days, "v4Payouts").map(({ id, data }) => ({ ...PAYOUT(data), id }));
  const paidOut = stored(days, "affiliatePayouts")
    .map(({ path, data }) => ({ ...AFFILIATE_PAYOUT(data), path }))
    .filter(({ status }) => status === "paid");
  return days.orders().map((order) => {
    const commissions = paidOut.flatMap(({ path, orderIds, orderBdt, doneAt: paidAt }) =>
      orderIds.flatMap((id, at) =>
        id === order.id ? [{ path, amountBdt: orderBdt[at] ?? 0, paidAt }] : [],
      ),
    );
    return { order, ...orderJournal(order, { arrived: days.payments(), payouts, commissions }) };
  });
}

type Journals = ReturnType<typeof journalsOf>;

/** Payments recorded on the older pages. An order may have received the same money. */
function claimsOf(days: Days): { trxId: unknown; amountBdt: number }[] {
  const quoted = stored(days, "quotations")
    .flatMap(({ data }) => normalizeQuotationPayments(data.payments))
    .map(({ ref, amountBDT }) => ({ trxId: ref, amountBdt: amountBDT }));
  const ordered = stored(days, "orders")
    .filter(({ data }) => data.orderStatus !== "cancelled")
    .map(({ data }) => ({ trxId: data.bkashTrxId, amountBdt: Number(data.amountDueNowBDT) }));
  const requested = stored(days, "shopOrders")
    .filter(({ data }) => data.status !== "cancelled")
    .map(({ data }) => ({
      trxId: data.paymentTransactionId,
      amountBdt: Number(data.paymentAmount),
    }));
  const fromBusinesses = stored(days, "b2bOrders")
    .filter(({ data }) => data.status !== "cancelled")
    .flatMap(({ data }) =>
      asTexts(data.paymentTrxIds).map((trxId) => ({ trxId, amountBdt: Number(data.paidBdt) })),
    );
  return [...quoted, ...ordered, ...requested, ...fromBusinesses];
}

/** Allocations by transaction. What isn't allocated belongs to the older pages. */
function placesOf(days: Days, journals: Journals) {
  const lines = journals.flatMap(({ moved }) => moved);
  const claims = claimsOf(days);
  const fees = stored(days, "v4Payouts");
  return days.payments().map((payment) => {
    const { id, trxId, amountBdt, sentBack } = payment;
    const named = lines.filter(({ record }) => record === `incomingPayments/${id}`);
    const onOrdersBdt = sumOf(named, amountOf);
    const feesBdt = sumOf(fees, ({ data }) => (data.trxId === trxId ? -Number(data.amountBdt) : 0));
    const leftBdt = unallocatedBdt(payment);
    const olderBdt = amountBdt - onOrdersBdt - feesBdt - leftBdt - (sentBack?.amountBdt ?? 0);
    const claimed = claims.filter((claim) => claim.trxId === trxId);
    return { trxId, onOrdersBdt, feesBdt, leftBdt, olderBdt, claimedBdt: sumOf(claimed, amountOf) };
  });
}

type Check = { days: Days; journals: Journals; wallets: Wallets; road: string };

/** Every received amount is on an order, in a wallet, paid out, or listed as unallocated. */
function checkSums({ days, journals, wallets, road }: Check): void {
  const places = placesOf(days, journals);
  const usedTwiceOrLost = places.filter(
    ({ olderBdt, claimedBdt }) =>
      olderBdt < -PAYMENT_TOLERANCE_BDT || olderBdt > claimedBdt + PAYMENT_TOLERANCE_BDT,
  );
  expect(usedTwiceOrLost, road).toEqual([]);

  const inHandBdt = sumOf(days.transfers, amountOf) + days.purse.gainBdt;
  const onOrdersBdt = sumOf(journals, ({ moved }) => gainOf(moved, "zemora", "nobody"));
  const elsewhereBdt = sumOf(places, ({ olderBdt, leftBdt }) => olderBdt + leftBdt);
  const inWalletsBdt = sumOf(
    wallets,
    ({ ledger, wallet, sumOfType }) =>
      sumOf(ledger, amountOf) - sumOfType(...GIFTS) + wallet.pendingWithdrawBdt,
  );
  expect(onOrdersBdt + elsewhereBdt + inWalletsBdt, road).toBe(inHandBdt);
}

function checkWallets({ days, journals, wallets, road }: Check, before: Wallets): void {
  const withdrawals = stored(days, "v4WalletWithdrawals").map(({ data }) => WITHDRAWAL(data));
  for (const [at, { uid, wallet, ledger, sumOfType }] of wallets.entries()) {
    const start = before[at]?.wallet ?? expect.fail();
    const movedIn = (pocket: string) =>
      sumOf(
        ledger.filter((entry) => entry.pocket === pocket),
        amountOf,
      );
    const asked = (status: string) =>
      sumOf(
        withdrawals.filter((each) => each.uid === uid && each.status === status),
        amountOf,
      );
    const rewarded = wallets.filter(
      ({ wallet: { referredByCode, referralRewardedAt } }) =>
        referredByCode === wallet.referralCode && referralRewardedAt > 0,
    );
    const { balanceBdt, liteBdt, pendingWithdrawBdt, referredByCode } = wallet;
    expect(
      {
        balanceBdt,
        liteBdt,
        pendingWithdrawBdt,
        takenOut: sumOfType("withdraw_requested", "withdraw_returned"),
        welcome: sumOfType("referral_welcome_bonus"),
        rewards: sumOfType("referral_completed_bonus"),
      },
      `${uid}\n${road}`,
    ).toEqual({
      balanceBdt: start.balanceBdt + movedIn("money"),
      liteBdt: start.liteBdt + movedIn("lite"),
      pendingWithdrawBdt: asked("requested"),
      takenOut: 0 - asked("requested") - asked("paid"),
      welcome: referredByCode ? REFERRAL_WELCOME_LITE_BDT : 0,
      rewards: rewarded.length * REFERRAL_REWARD_MONEY_BDT,
    });
    expect(Math.min(balanceBdt, liteBdt), `${uid}\n${road}`).toBeGreaterThanOrEqual(0);
    const own = journals.filter(({ order }) => order.buyerId === uid);
    const pointsBdt = sumOf(own, ({ order }) => order.points?.liteBdt ?? 0);
    const givenBdt = sumOfType("purchase_points", "points_taken_back");
    expect(givenBdt, `${uid}\n${road}`).toBe(pointsBdt + wallet.pointsOwedBdt);
  }
  expect(
    sumOf(wallets, ({ sumOfType }) => sumOfType("lite_sent", "lite_received")),
    road,
  ).toBe(0);
}

/**
 * Cancelled and returned orders earn no commission. Commission already paid for them is deducted
 * from the next payout.
 */
async function checkAffiliates({ days, journals, road }: Check): Promise<void> {
  const ended = journals.filter(({ order }) => isAt(ENDED_ORDER_STATUSES, order));
  for (const uid of AFFILIATES) {
    const { affiliate, commissions } = (await days.shop.call(uid, "affiliateMe", {
      productKeys: [],
      brief: false,
    })) as AffiliateMeResult;
    const { pendingBdt, payableBdt, requestedBdt, paidBdt } = affiliate ?? expect.fail();
    const stayed = commissions.filter(({ id }) => !ended.some(({ order }) => order.id === id));
    expect(pendingBdt + payableBdt + requestedBdt + paidBdt, road).toBe(sumOf(stayed, amountOf));
  }
}

function checkLedger({ days, journals, road }: Check): void {
  const orders = journals.map(({ order }) => order).filter(({ kind }) => kind !== "deposit");
  const ledgerOrders = orders.map((order) => {
    const request = days.shop.store.get(`v4ProxyRequests/${order.id}`);
    // The page reads only what has changed since the month of the orders began.
    for (const used of [request, days.shop.store.get(`taliKhata/${order.id}`)]) {
      if (used) expect(toMillis(used.updatedAt), road).toBeGreaterThanOrEqual(order.createdAt);
    }
    return toLedgerOrder(
      order,
      request ? toProxyRequest({ id: order.id, data: () => request }) : undefined,
    );
  });
  const costs = enteredCosts(days.shop.store);
  const rows = ledgerRows(ledgerOrders, costs, null);
  const linesOf = ({ id }: Order) =>
    journals
      .filter(({ order }) => order.id === id)
      .flatMap(({ moved, due }) => [...moved, ...due])
      .filter((line) => line.for !== "commission");
  const profits = compareProfits(rows, orders, linesOf, costs);
  expect(
    profits.filter(({ ledger, journal }) => ledger !== journal),
    road,
  ).toEqual([]);

  // Owners see the profit after all costs that they have entered.
  const complete = profits.filter(({ hasCosts }) => hasCosts);
  const expenses = stored(days, "taliExpenses").map(({ id, data }) => ({ ...EXPENSE(data), id }));
  const tiles = createElement(LedgerTiles, {
    sums: sumLedger(rows.filter(({ id }) => complete.some((profit) => profit.id === id))),
    expenses: { rows: expenses, loading: false, failed: false, retry: () => {} },
  });
  const netBdt = sumOf(complete, ({ journal }) => journal) - sumOf(expenses, amountOf);
  const text = renderToStaticMarkup(tiles).replace(/<[^>]*>/g, " ");
  expect(/Net profit \(after expenses\)\s+(\S+)/.exec(text)?.[1], road).toBe(
    formatTakaSigned(netBdt),
  );
}

/** The Japanese seller's statement matches the open payouts. */
function checkYen({ journals, road }: Check): void {
  const orders = journals
    .map(({ order }) => order)
    .filter(({ sellerId }) => sellerId === SELLER_IN_JAPAN);
  const owed = orders.filter((order) => isOwedYen(order));
  const { dueJpy } = buildSellerStatement(orders, []).summary;
  expect(dueJpy, road).toBe(sumOf(owed, ({ japanSale }) => japanSale?.sellerNetJpy ?? 0));
}

/** Every checkout that isn't fully cancelled has used its coupons. */
function checkCoupons({ days, road }: Check): void {
  const orders = stored(days, "v4Orders");
  for (const { id, data } of stored(days, "v4Coupons")) {
    const using = orders.filter((order) => asTexts(order.data.couponIds).includes(id));
    const checkouts = new Set(using.map((order) => order.data.checkoutGroupId));
    expect(data.usedCount, `${id}\n${road}`).toBe(checkouts.size);
  }
}

const SEEDS = Array.from({ length: 24 }, (_, at) => at);
const MOST_SEEDS = 300;

/** Steps that no walk has taken yet. */
let missing: string[] | undefined;

async function walk(seed: number) {
  const days = openDays(seed);
  const before = walletsOf(days);
  for (let step = 0; step < 900; step++) await days.goOn();
  days.end();
  missing = (missing ?? days.moreActions).filter((name) => !days.taken.has(name));
  return { days, before };
}

test.each(SEEDS)("what is in a pocket has come from another one: %i", async (seed) => {
  const { days, before } = await walk(seed);
  const wallets = walletsOf(days);
  const check = { days, journals: journalsOf(days), wallets, road: days.log.join("\n") };
  checkSums(check);
  checkWallets(check, before);
  await checkAffiliates(check);
  checkLedger(check);
  checkCoupons(check);
  checkYen(check);
  days.close();
});

test("every possible step happens", { timeout: 300_000 }, async () => {
  // Some need many others before them, such as a payout that is refused.
  for (let seed = SEEDS.length; seed < MOST_SEEDS && missing?.length !== 0; seed++) {
    const { days } = await walk(seed);
    days.close();
  }
  expect(missing).toEqual([]);
});

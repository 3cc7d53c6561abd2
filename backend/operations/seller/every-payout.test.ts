/*
 * Plays a long random history of orders, returns and payouts, and checks that sellers end up with
 * exactly what they earned. A simulation moves the shop along while two owners open balances and
 * settle them later, possibly from outdated forms. The desk keeps its own sum of the money sent,
 * which is finally compared with the stored payouts and with the earnings from the orders.
 * Counters shared by all seeds record which rare cases occurred, and the last test reads them.
 */
import { expect, test, vi } from "vitest";
import { sumOf } from "../../../src/lib/numbers";
import { DAY_MS, newestFirst } from "../../../src/lib/time";
import { orderMoney } from "../../../src/order/order-money";
import { RETURN_WINDOW_DAYS } from "../../../src/order/return-window";
import {
  heldSale,
  sellerNetPayout,
  settledBdt,
  settlementsOf,
} from "../../../src/order/seller-money";
import {
  DELIVERED_ORDER_STATUSES,
  ENDED_ORDER_STATUSES,
  FULFILLMENT_STATUSES,
  isAt,
} from "../../../src/order/status";
import { PAYOUT } from "../../../src/seller/payout";
import { heldSales, type SellerBalance, sellerBalances } from "../../../src/seller/seller-balance";
import {
  beginSettling,
  isSettledMeanwhile,
  type Settling,
  settledBalance,
} from "../../../src/seller/settling";
import { expectStatementAddsUp } from "../../testing/adds-up";
import { createRandom } from "../../testing/random";
import { order } from "../../testing/shop";
import { openSimulation } from "../../testing/simulation/simulation";
import { storedOrder } from "../order/stored-orders";

const SELLERS = ["tanvir", "farzana"];
const OWNERS = ["Haruka", "Kenta"];
const NO_HISTORY = { payouts: 0, after: "" };

/** Counts each case, because a random test that never reaches a case proves nothing about it. */
const met = {
  settled: 0,
  takenBack: 0,
  pressedTwice: 0,
  cameSecond: 0,
  changedMeanwhile: 0,
  cameBack: 0,
};

/** Two owners pay sellers while customers and the team continue to work on the same orders. */
function openDesk(seed: number) {
  const days = openSimulation(seed);
  // The desk draws from its own series of random numbers, and both series depend on the seed,
  // which lets a failing seed be played again.
  const dice = createRandom(seed + 1_000);
  const { shop } = days;
  const forms = new Map<string, Settling>();
  /** What sellers have received from Zemora, minus what they have sent. */
  let sentBdt = 0;
  let made = 0;

  const payouts = () =>
    shop.store.find({ collection: "v4Payouts" }).map(({ id, data }) => ({ ...PAYOUT(data), id }));
  const balances = () =>
    sellerBalances(days.orders(), payouts()).filter(({ outstandingBdt }) => outstandingBdt !== 0);

  // Random orders use up stock or may end a listing, so both products are put back before each
  // delivery.
  const restock = () =>
    shop.store.write((batch) => {
      const isThere = { status: "active", stock: 10 };
      batch.update("v4SellerProducts/kettle", isThere);
      batch.update("v4SellerProducts/soap", { ...isThere, variantStock: { yuzu___: 10 } });
    });

  /** Delivers an order that is fully paid, half paid, or paid in cash at the door. */
  async function deliver() {
    // With "bkash" listed twice, prepaid orders come up more often than cash.
    const paymentMethod = dice.pick(["bkash", "bkash", "cod"] as const);
    const item = dice.pick([{ productId: "kettle" }, { productId: "soap", variantId: "yuzu___" }]);
    restock();
    const items = [{ ...item, quantity: 1 }];
    const [orderId = ""] = await order(shop, { paymentMethod, items });
    const placed = storedOrder(shop.store, orderId);
    if (!placed) throw new Error(`Order ${orderId} is missing`);
    if (paymentMethod === "cod") {
      const checkout = placed.checkoutGroupId || orderId;
      await shop.call("owner", "codDeskAction", { checkout, note: "", action: "confirm" });
    } else {
      const { dueBdt } = orderMoney(placed);
      // Half is rounded up, so 1,001 due gives a payment of 501 and leaves 500 open.
      const amountBdt = dice.pick([dueBdt, Math.ceil(dueBdt / 2)]);
      const payment = {
        amountBdt,
        method: "bkash",
        ref: `PAID${seed}X${made++}`,
        note: "",
      } as const;
      await shop.call("owner", "adminOrderAction", {
        orderId,
        action: "record_payment",
        ...payment,
      });
    }
    const tracking = { carrierName: "Pathao", trackingNumber: "PT-1" };
    for (const newStatus of FULFILLMENT_STATUSES) {
      await shop.call("owner", "advanceV4ShopOrderFulfillment", { orderId, newStatus, tracking });
    }
    // Either the order can still be returned, or the clock moves one day past the return window.
    // The clock is shared, so other orders grow older too.
    vi.setSystemTime(Date.now() + dice.pick([0, (RETURN_WINDOW_DAYS + 1) * DAY_MS]));
  }

  /** Repeated payouts must never bring a seller more than the order earns. */
  function checkOrders({ orders }: Settling) {
    const settlements = settlementsOf(payouts());
    for (const { id } of orders) {
      const settled = storedOrder(shop.store, id);
      if (!settled) continue;
      expect(settledBdt(settled, settlements)).toBeLessThanOrEqual(settled.sellerPayoutBdt);
    }
  }

  // A positive balance is paid to the seller; otherwise the seller owes Zemora, and a collection
  // is recorded. Both use the id of the form, by which a second press can be recognised.
  const record = (form: Settling) =>
    settledBalance(form).outstandingBdt > 0
      ? shop.call("owner", "createV4Payout", form)
      : shop.call("owner", "recordV4CodFeeCollection", {
          ...form,
          method: "bkash",
          trxId: form.id,
        });

  /** Opens a balance or, if one is open, sends the money and records it. */
  async function settle(owner: string) {
    const form = forms.get(owner);
    const owed = balances();
    // The first visit only opens a form. The owner sends the money on a later visit, and the
    // orders may change in between.
    if (!form) {
      if (owed.length === 0) return;
      const id = `form-${seed}-${made++}`;
      forms.set(owner, beginSettling(id, dice.pick(owed)));
      return;
    }
    // The form is used up whether it succeeds or is refused, so the owner's next visit starts from
    // a current balance.
    forms.delete(owner);
    // The other owner had opened the same balance and was quicker. Recording this form as well
    // would pay the seller twice, so it must be refused.
    if (isSettledMeanwhile(form, payouts())) {
      met.cameSecond++;
      await expect(record(form)).rejects.toThrow("Somebody has settled this balance");
      return;
    }
    // The amount comes from the form, not from the current balance, because that is the money the
    // owner has sent. Any difference that arose meanwhile stays for a later payout.
    const { sellerId, outstandingBdt, unpaidOrders } = settledBalance(form);
    const now = owed.find((balance) => balance.sellerId === sellerId);
    if (now?.outstandingBdt !== outstandingBdt) met.changedMeanwhile++;
    if (unpaidOrders.some(({ dueBdt }) => dueBdt < -500)) met.cameBack++;
    // An undone payout must not block its id: the same form is recorded again below and counts
    // once in the sum.
    if (outstandingBdt > 0 && dice.below(4) === 0) {
      met.takenBack++;
      await record(form);
      await shop.call("owner", "undoV4Payout", { payoutId: form.id });
    }
    await record(form);
    // Negative when a seller paid Zemora, so the sum is net of collections.
    sentBdt += outstandingBdt;
    met.settled++;
    if (dice.below(3) === 0) {
      met.pressedTwice++;
      // The sum isn't raised here. If the second press were stored as another payout, the totals
      // at the end would differ.
      await record(form);
    }
    checkOrders(form);
  }

  return {
    days,
    payouts,
    balances,
    sentBdt: () => sentBdt,
    async goOn() {
      await days.goOn();
      if (dice.below(6) === 0) await deliver();
      if (dice.below(3) === 0) await settle(dice.pick(OWNERS));
    },
    async settleAll() {
      forms.clear();
      // Settling takes two visits, one to open and one to record. Open forms were dropped before,
      // or the first visit would use up an outdated one.
      for (const _ of balances()) {
        await settle("Haruka");
        await settle("Haruka");
      }
    },
  };
}

/**
 * What sellers have earned. For an order that was reopened or can still be returned, the amount that
 * was already paid out.
 */
function earnedBdt({ days, payouts }: ReturnType<typeof openDesk>): number {
  const settlements = settlementsOf(payouts());
  const own = days.orders().filter(({ sellerId }) => SELLERS.includes(sellerId));
  return sumOf(own, (each) =>
    isAt([...DELIVERED_ORDER_STATUSES, ...ENDED_ORDER_STATUSES], each) &&
    !heldSale(each, settlements, Date.now())
      ? sellerNetPayout(each)
      : settledBdt(each, settlements),
  );
}

const byId = <Row extends { id: string }>(rows: readonly Row[]): Row[] =>
  rows.toSorted((a, b) => (a.id < b.id ? -1 : 1));

/** Orders of the same moment, and so their sellers, may come in any order. */
const inOrder = (balances: SellerBalance[]): SellerBalance[] =>
  balances
    .map((balance) => ({ ...balance, unpaidOrders: byId(balance.unpaidOrders) }))
    .sort((a, b) => (a.sellerId < b.sellerId ? -1 : 1));

// Each of the 12 seeds plays 250 steps and checks the statements at every 25th, starting with step
// 0.
test.each(Array.from({ length: 12 }, (_, seed) => seed))(
  "sellers get every Taka once, whoever presses when: %i",
  async (seed) => {
    const desk = openDesk(seed);
    /** The desk reads open orders only, and shows what all orders and payouts come to. */
    const checkDesk = async () => {
      const { shop, orders } = desk.days;
      const { balances, held } = await shop.call("owner", "sellerBalances", NO_HISTORY);
      const all = orders().sort(newestFirst);
      expect(inOrder(balances)).toEqual(inOrder(sellerBalances(all, desk.payouts())));
      expect(byId(held)).toEqual(byId(heldSales(all, desk.payouts(), Date.now())));
    };
    const checkStatements = () => {
      for (const seller of SELLERS) {
        const own = <Row extends { sellerId: string }>(rows: Row[]) =>
          rows.filter(({ sellerId }) => sellerId === seller);
        expectStatementAddsUp(
          own(desk.days.orders()),
          own(desk.payouts()),
          desk.days.log.join("\n"),
        );
      }
    };
    for (let step = 0; step < 250; step++) {
      await desk.goOn();
      if (step % 25 === 0) {
        checkStatements();
        // With an odd seed, triggers are late, and the desk shows an order a moment later.
        if (seed % 2 === 0) await checkDesk();
      }
    }
    await desk.settleAll();
    expect(desk.balances()).toEqual([]);
    checkStatements();
    // Three independent sums must agree: the stored payouts, the money that the desk sent, and the
    // earnings worked out from the orders. If the last two differ, the history of the run is
    // printed.
    expect(sumOf(desk.payouts(), ({ amountBdt }) => amountBdt)).toBe(desk.sentBdt());
    expect(desk.sentBdt(), desk.days.log.join("\n")).toBe(earnedBdt(desk));
    desk.days.close();
  },
);

// Relies on the runs above having filled the counters, so it can't pass by itself. Each case must
// have come up at least three times over all seeds, and the names of rarer ones appear in the
// failure.
test("every case occurred at least once", () => {
  expect(Object.entries(met).filter(([, times]) => times < 3)).toEqual([]);
});

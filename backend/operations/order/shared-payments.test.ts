import { expect, test } from "vitest";
import { sumOf } from "../../../src/lib/numbers";
import { toOrder } from "../../../src/order/order";
import { dueOf } from "../../../src/order/order-money";
import { awaitsMoney } from "../../../src/order/payable-orders";
import { ROUNDED_BDT } from "../../../src/order/payment-verdict";
import { activePayments } from "../../../src/order/payments";
import { PlatformError } from "../../errors";
import { createDice } from "../../testing/dice";
import { openShop, order as placeOrder } from "../../testing/shop";

const TRX_IDS = ["FIRSTTRX", "SECONDTRX", "THIRDTRX"];

/** Three orders of one buyer, the last of which begins with half of its price. */
async function openOrders() {
  const shop = openShop({ "v4Wallets/mina": { uid: "mina", balanceBdt: 400, liteBdt: 0 } });
  const items = ["kettle", "lamp"].map((productId) => ({ productId, quantity: 1 }));
  const ids = [...(await placeOrder(shop, { items })), ...(await placeOrder(shop))];
  shop.store.write((batch) => batch.update(`v4Orders/${ids[2]}`, { kind: "proxy" }));
  const orders = () => ids.map((id) => toOrder(id, shop.store.get(`v4Orders/${id}`) ?? {}));
  return { shop, orders };
}

test.each([15, 21, 25, 69, 75, 103, 130, 157, 231, 247])(
  "each transaction counts once and wholly, whatever it is reported for and when: %i",
  async (seed) => {
    const dice = createDice(seed);
    const { shop, orders } = await openOrders();
    const arrived = new Map<string, number>();
    const log: string[] = [];

    const STEPS: Record<string, (trxId: string, orderIds: string[]) => unknown> = {
      report: (trxId, orderIds) =>
        shop.call("mina", "reportPayment", { orderIds, method: "bkash", trxId, sender: "" }),
      arrive(trxId, orderIds) {
        const dueBdt = dueOf(orders().filter(({ id }) => orderIds.includes(id)));
        const amountBdt = dice.pick([dueBdt, dueBdt, Math.ceil(dueBdt / 2), dueBdt + 300]);
        if (arrived.has(trxId) || amountBdt === 0) return;
        arrived.set(trxId, amountBdt);
        shop.receive(trxId, amountBdt);
      },
      wallet: (_, orderIds) => shop.call("mina", "walletPayOrders", { orderIds }),
      cancel: (_, [orderId = ""]) =>
        dice.below(3) === 0 &&
        shop.call("owner", "adminOrderAction", { orderId, action: "cancel" }),
      approve(_, [orderId = ""]) {
        const check = orders().find(({ id }) => id === orderId)?.paymentCheck;
        if (check?.status !== "ready") return;
        const receivedBdt = check.receivedBdt ?? 0;
        const seen = { action: "approve_payment", acceptShort: true, note: "Seen" } as const;
        return shop.call("owner", "adminOrderAction", { orderId, receivedBdt, ...seen });
      },
    };

    for (let step = 0; step < 16; step++) {
      const name = dice.pick(["report", "report", ...Object.keys(STEPS)]);
      const trxId = dice.pick(TRX_IDS);
      const chosen = orders().filter(() => dice.below(2) === 0);
      log.push([name, trxId, ...chosen.map(({ itemTitle }) => itemTitle)].join(" "));
      try {
        await STEPS[name]?.(
          trxId,
          chosen.map(({ id }) => id),
        );
      } catch (error) {
        if (!(error instanceof PlatformError)) throw error;
      }
      const payments = orders().flatMap((order) => activePayments(order.payments));
      for (const [ref, amountBdt] of arrived) {
        const own = payments.filter((payment) => payment.ref === ref);
        const countedBdt = sumOf(own, (payment) => payment.amountBdt);
        // Until somebody reports it, or staff have looked at too much, it counts for nothing.
        const lostBdt = countedBdt && Math.abs(amountBdt - countedBdt);
        expect(lostBdt, log.join("\n")).toBeLessThanOrEqual(ROUNDED_BDT);
      }
      // Staff look for the sum that its orders still wait for.
      const waiting = orders().filter(awaitsMoney);
      for (const { paymentCheck: check, payments: own } of waiting) {
        if (!check || check.status === "approved" || own.some(({ ref }) => ref === check.trxId))
          continue;
        const together = waiting.filter(({ paymentCheck }) => paymentCheck?.trxId === check.trxId);
        expect(check.expectedBdt, log.join("\n")).toBe(dueOf(together));
      }
    }
    shop.close();
  },
);

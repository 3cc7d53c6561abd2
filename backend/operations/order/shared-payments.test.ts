/*
 * Plays random sequences of reports, arrivals, wallet payments and staff actions on three orders
 * of one buyer, and checks the money after each step. The map of arrived amounts is the test's own
 * record of what came in; the stored orders, payments and allocations are compared with it. The
 * seed drives the choices, and the log of steps is the failure message, so a failing sequence can
 * be followed.
 */
import { expect, test } from "vitest";
import { INCOMING_PAYMENT, unallocatedBdt } from "../../../src/order/incoming-payment";
import { type Order, toOrder } from "../../../src/order/order";
import { transactionsOf } from "../../../src/order/order-journal";
import { dueOf } from "../../../src/order/order-money";
import { awaitsMoney, hasPaymentToCheck } from "../../../src/order/payable-orders";
import { PAYMENT_TOLERANCE_BDT } from "../../../src/order/payment-verdict";
import { activePayments } from "../../../src/order/payments";
import { ignoreRefusal } from "../../testing/ignore-refusal";
import { createRandom } from "../../testing/random";
import { openShop, order as placeOrder } from "../../testing/shop";
import { allocatedBdt, findAllocations } from "./allocations";

const TRX_IDS = ["FIRSTTRX", "SECONDTRX", "THIRDTRX"];

/** Three orders of one buyer; the last can start with half of its price. */
async function openOrders() {
  // The wallet starts with a fixed balance, so the wallet step competes with the transactions for
  // the same dues.
  const shop = openShop({ "v4Wallets/mina": { uid: "mina", balanceBdt: 400, liteBdt: 0 } });
  const items = ["kettle", "lamp"].map((productId) => ({ productId, quantity: 1 }));
  const ids = [...(await placeOrder(shop, { items })), ...(await placeOrder(shop))];
  shop.store.write((batch) => batch.update(`v4Orders/${ids[2]}`, { kind: "proxy" }));
  // Reads the store at each call, so steps and checks see the current orders and not those from
  // the start.
  const orders = () => ids.map((id) => toOrder(id, shop.store.get(`v4Orders/${id}`) ?? {}));
  return { shop, orders };
}

test.each([15, 21, 25, 39, 47, 50, 69, 75, 103, 130, 157, 231, 247])(
  "each transaction counts once and wholly, whatever it is reported for and when: %i",
  async (seed) => {
    const dice = createRandom(seed);
    const { shop, orders } = await openOrders();
    const arrived = new Map<string, number>();
    const log: string[] = [];

    const STEPS: Record<string, (trxId: string, orderIds: string[]) => unknown> = {
      report: (trxId, orderIds) =>
        shop.call("mina", "reportPayment", { orderIds, method: "bkash", trxId, sender: "" }),
      arrive(trxId, orderIds) {
        // The amount depends on what the chosen orders owe now. The full due is listed twice, so
        // it is drawn more often than half or 300 too much; for a due of 501 the choices are 501,
        // 501, 251 and 801.
        const dueBdt = dueOf(orders().filter(({ id }) => orderIds.includes(id)));
        const amountBdt = dice.pick([dueBdt, dueBdt, Math.ceil(dueBdt / 2), dueBdt + 300]);
        // A transaction arrives at most once, so its amount in the map stays fixed. With no order
        // chosen the due is 0 and nothing arrives.
        if (arrived.has(trxId) || amountBdt === 0) return;
        arrived.set(trxId, amountBdt);
        shop.receive(trxId, amountBdt);
      },
      wallet: (_, orderIds) => shop.call("mina", "walletPayOrders", { orderIds }),
      cancel: (_, [orderId = ""]) =>
        dice.below(3) === 0 &&
        shop.call("owner", "adminOrderAction", { orderId, action: "cancel" }),
      // Only the first chosen order is approved, with the sum that its check reports. No
      // transaction ID is sent, so the action takes the one from the check.
      approve(_, [orderId = ""]) {
        const check = orders().find(({ id }) => id === orderId)?.paymentCheck;
        if (check?.status !== "ready") return;
        const receivedBdt = check.receivedBdt ?? 0;
        const seen = { action: "approve_payment", acceptShort: true, note: "Seen" } as const;
        return shop.call("owner", "adminOrderAction", { orderId, receivedBdt, ...seen });
      },
      place: (trxId, [orderId = ""]) =>
        shop.call("owner", "adminOrderAction", {
          orderId,
          action: "place_payment",
          paymentId: `bkash-${trxId}`,
        }),
      // Voids the order's active record of this transaction. Without such a record an empty
      // payment ID is sent.
      undo(trxId, [orderId = ""]) {
        const order = orders().find(({ id }) => id === orderId);
        const own = activePayments(order?.payments).find(({ ref }) => ref === trxId);
        const slip = { action: "void_payment", reason: "Another order's" } as const;
        return shop.call("owner", "adminOrderAction", {
          orderId,
          paymentId: own?.id ?? "",
          ...slip,
        });
      },
      sendBack: (trxId) =>
        dice.below(4) === 0 &&
        shop.call("owner", "incomingPaymentAction", {
          paymentId: `bkash-${trxId}`,
          action: "sent_back",
          refTrx: "SENT1234",
        }),
    };

    for (let step = 0; step < 16; step++) {
      // Reports fill three of the ten places in this list, since the name is also among the keys.
      const name = dice.pick(["report", "report", ...Object.keys(STEPS)]);
      const trxId = dice.pick(TRX_IDS);
      // Each order is drawn separately, so a step can get none, some or all of them.
      const chosen = orders().filter(() => dice.below(2) === 0);
      log.push([name, trxId, ...chosen.map(({ itemTitle }) => itemTitle)].join(" "));
      try {
        await STEPS[name]?.(
          trxId,
          chosen.map(({ id }) => id),
        );
      } catch (error) {
        // A refused step still goes through the checks below, because a refusal must not lose
        // money either.
        ignoreRefusal(error);
      }
      for (const [ref, amountBdt] of arrived) {
        // First check, from the orders' side. If 1000 arrived, with 600 counted on orders, 300
        // sent back and 100 unallocated, the lost sum is 0. Counting the money twice would also
        // give a difference, because the absolute value is compared.
        const counted = orders()
          .flatMap(transactionsOf)
          .filter(({ trxId }) => trxId === ref);
        const stored = shop.store.get(`incomingPayments/bkash-${ref}`) ?? {};
        const payment = { id: ref, ...INCOMING_PAYMENT(stored) };
        const isLookedAt = orders().some(
          (order) => order.paymentCheck?.trxId === ref && hasPaymentToCheck(order),
        );
        const elsewhereBdt = unallocatedBdt(payment) + (payment.sentBack?.amountBdt ?? 0);
        // All money is on orders, returned to its sender, listed as unallocated, or being checked
        // by staff.
        const lostBdt = Math.abs(amountBdt - allocatedBdt(counted) - elsewhereBdt);
        if (!isLookedAt) expect(lostBdt, log.join("\n")).toBeLessThanOrEqual(PAYMENT_TOLERANCE_BDT);
        const allocations = findAllocations(shop.store, ref);
        // Second check, from the allocations' side. The sent back amount isn't subtracted
        // separately, as it has an allocation of its own; money that waits for staff has one too,
        // so this check has no exception.
        const restBdt = amountBdt - allocatedBdt(allocations) - unallocatedBdt(payment);
        expect(Math.abs(restBdt), log.join("\n")).toBeLessThanOrEqual(PAYMENT_TOLERANCE_BDT);
      }
      // Staff expect the sum that the payment's orders still need.
      const hasCome = ({ paymentCheck: check, payments }: Order) =>
        payments.some(({ ref }) => ref === check?.trxId);
      // Orders that already hold a record of their checked transaction are left out, because that
      // payment no longer has to cover them.
      const waiting = orders().filter((order) => awaitsMoney(order) && !hasCome(order));
      for (const { paymentCheck: check } of waiting) {
        if (!check || check.status === "approved") continue;
        // A report can name several orders, so the expected sum is compared with the dues of all
        // waiting orders whose check has the same transaction.
        const together = waiting.filter(({ paymentCheck }) => paymentCheck?.trxId === check.trxId);
        expect(check.expectedBdt, log.join("\n")).toBe(dueOf(together));
      }
    }
    shop.close();
  },
);

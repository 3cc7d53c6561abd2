/*
 * Takes orders on random walks and, after each step, compares the sums shown in many places with
 * the walk's own figures. `PLACES` gives a reader for each place, which returns only the figures
 * that the place shows at that moment. `expected` cuts the real figures down to the same names, so
 * a reader that returns an empty object passes for that step. The names of the steps taken are
 * collected across all seeds, and the last seed checks that none was left out.
 */
import type { ReactNode } from "react";
import { renderToStaticMarkup } from "react-dom/server";
import { expect, test } from "vitest";
import { storedWallet } from "../../backend/operations/account/wallet";
import { trackedOrder } from "../../backend/operations/order/tracked-order";
import type { OrderFigures } from "../../backend/testing/order-figures";
import { openRandomOrderWalk } from "../../backend/testing/random-order-walk";
import { toLedgerOrder } from "../console/money/ledger/ledger-order";
import { groupBdDesk } from "../console/orders/bangladesh/desk-steps";
import { MoneyCard } from "../console/orders/order-page/MoneyCard";
import { packageLabels } from "../console/orders/rules/label/package-label";
import { sumOf } from "../lib/numbers";
import { codSummary } from "../seller/orders/parcel";
import { groupCodCheckouts } from "./cod/cod-checkout";
import type { Order } from "./order";
import { groupShopOrders } from "./order-group";
import { buildShopInvoiceData } from "./order-invoice";
import { gainOf, orderJournal } from "./order-journal";
import { orderMoney, overpaidBdt, toCollectBdt } from "./order-money";
import { awaitsMoney, paymentsFor } from "./payable-orders";
import { OrderMoneyLine } from "./paying/OrderMoneyLine";
import { refundDueBdt } from "./refunds-due";
import { isReturnOpen } from "./return-request";
import { isSentBySeller, sellerDueBdt } from "./seller-money";
import {
  DELIVERED_ORDER_STATUSES,
  ENDED_ORDER_STATUSES,
  isAt,
  ORDER_STATUSES_TO_SHIP,
} from "./status";
import { updateFactsOf } from "./update-facts";

const hasEnded = (order: Order): boolean => isAt(ENDED_ORDER_STATUSES, order);

/** Reads the sums on a page by their labels; 0 for a missing one. */
function reader(page: ReactNode): (label: string) => number {
  // Tags become spaces, so that a label and a sum from neighbouring elements are separated by the
  // white space that the pattern below needs.
  const text = renderToStaticMarkup(page).replace(/<[^>]*>/g, " ");
  // Takes the first match. The minus sign stays outside the captured group, so a refund shown as
  // −৳1,250 is read as 1250. The label becomes part of the pattern unescaped, so it must not
  // contain characters that are special in regular expressions.
  return (label) =>
    Number(new RegExp(`${label}\\s+−?৳([\\d,]+)`).exec(text)?.[1]?.replaceAll(",", "") ?? 0);
}

/** Reads the sums on the staff's order page. */
function readMoneyCard(order: Order) {
  // `held` is what came in from the wallet, as payments and for the real weight, less what went
  // back; refunds are read without their sign, hence the subtraction. The charge for the real
  // weight counts in `collect` but not in `due`.
  const amount = reader(<MoneyCard order={order} />);
  return {
    held:
      amount("Zem Wallet used") +
      amount("Paid so far") +
      amount("Paid for the real weight") -
      amount("Refunded"),
    due: amount("Still due"),
    collect: amount("Still due") + amount("Due for the real weight"),
  };
}

/** Reads the sums on the customer's pages, without payments being checked and cash. */
function readMoneyLine(order: Order) {
  const amount = reader(<OrderMoneyLine order={order} />);
  const due = amount("Still to pay") + amount("Collect on delivery");
  // A sum of 0 can also mean that neither label is on the page, so `due` is then left out and not
  // compared.
  return { paid: amount("Paid"), ...(due > 0 && { due }) };
}

/**
 * Gives nothing to compare for an ended order, or for one that forms no group.
 */
function readInvoice(order: Order) {
  const [group] = groupShopOrders([order]);
  if (!group || hasEnded(order)) return {};
  const { amountPaidBDT: paid, amountDueBDT: due } = buildShopInvoiceData(group);
  return { paid, due };
}

/**
 * What the buyer has lost is what is held, so the sign is turned: a gain of -500 means 500 held.
 * Subtracting from 0 avoids the -0 that a plain minus would make of 0, which `toEqual` doesn't
 * accept as 0.
 */
function readJournal(order: Order) {
  const { moved, due } = orderJournal(order);
  return {
    held: 0 - gainOf(moved, "buyer", "wallet", "nobody"),
    collect: sumOf(due, ({ from, amountBdt }) => (from === "buyer" ? amountBdt : 0)),
    earned: gainOf(
      due.filter((line) => line.for === "sale"),
      "seller",
    ),
  };
}

/** Reads an order's money in each place that shows it. */
const PLACES: Record<string, (order: Order) => Partial<OrderFigures>> = {
  "the back end": (order) => {
    const { paidBdt: paid, dueBdt: due, refundableBdt: held } = orderMoney(order);
    return { paid, due, held, collect: toCollectBdt(order), lite: order.walletLiteBdt };
  },
  "the order's journal": readJournal,
  "the staff's order page": readMoneyCard,
  "a message to the customer": (order) => {
    const { paidBdt: paid, dueBdt: due } = updateFactsOf(order);
    // Once the order has ended, the message's paid sum is compared with the money still held, not
    // with all that was paid.
    return hasEnded(order) ? { held: paid, due } : { paid, due };
  },
  "the customer's order": readMoneyLine,
  "the customer's orders": (order) => ({ paid: groupShopOrders([order])[0]?.paidBdt ?? 0 }),
  "the payment box": (order) =>
    awaitsMoney(order) && !hasEnded(order)
      ? { due: sumOf(paymentsFor([order]), ({ amountBdt }) => amountBdt) }
      : {},
  "the invoice": readInvoice,
  "public tracking": (order) => ({ collect: trackedOrder(order, "", "both").dueBdt ?? 0 }),
  "the parcel's label": (order) => ({ collect: packageLabels([order], [])[0]?.collectBdt ?? 0 }),
  "the seller who hands over the parcel": (order) =>
    isSentBySeller(order) && isAt(ORDER_STATUSES_TO_SHIP, order)
      ? { collect: codSummary(order)?.collectBdt ?? 0 }
      : {},
  "the desk for cash on delivery": (order) => {
    const [checkout] = groupCodCheckouts([order]);
    // From delivery on, the desk's sum isn't compared.
    const isOnItsWay = !isAt(DELIVERED_ORDER_STATUSES, order);
    return checkout && isOnItsWay ? { collect: checkout.totalCollectBdt } : {};
  },
  "the seller's earnings": (order) => ({ earned: sellerDueBdt(order, new Map()) }),
  "the profit ledger": (order) => {
    const { counted, totalBdt } = toLedgerOrder(order, undefined);
    // The sum held is worked out from the ledger's total: with a total of 2,000, a delivery fee of
    // 100, 600 still to collect and nothing overpaid, it is 1,500.
    const paidBdt = totalBdt + order.deliveryFeeBdt - toCollectBdt(order) + overpaidBdt(order);
    return counted ? { held: paidBdt } : {};
  },
  "the desk in Bangladesh": (order) => {
    // The desk sorts orders into lists by step; flattening them finds the order in whichever list
    // it stands.
    const [row] = Object.values(groupBdDesk([order], Date.now())).flat();
    return row ? { collect: row.dueBdt } : {};
  },
};

/** The real figures, limited to those that a place shows. */
const expected = (seen: Partial<OrderFigures>, figures: OrderFigures): Partial<OrderFigures> =>
  Object.fromEntries(Object.keys(seen).map((name) => [name, figures[name as keyof OrderFigures]]));

/** Together these seeds cover every step, each seen from most places. */
const SEEDS = [
  60, 14, 909, 420, 633, 166, 766, 1479, 116, 706, 338, 120, 154, 156, 415, 617, 232, 483, 726, 51,
  525, 653, 746, 1436, 163, 283, 895, 40, 55, 52, 200,
];

/**
 * Shared by all runs of the test below, so the last seed's check needs the other seeds to have run
 * before it.
 */
const taken = new Set<string>();

test.each(SEEDS)(
  "every place says the same of an order's money, whatever its walk: %i",
  async (seed) => {
    const walk = await openRandomOrderWalk(seed);
    // The walk ends after 25 steps, or earlier when `goOn` has nothing more to do.
    for (let step = 0; step < 25 && (await walk.goOn()); step++) {
      const [order, figures] = [walk.order(), walk.figures()];
      for (const [place, read] of Object.entries(PLACES)) {
        const seen = read(order);
        // The log and the place become the failure message, so that the steps leading to a wrong
        // sum can be followed.
        expect(seen, [...walk.log, place].join("\n")).toEqual(expected(seen, figures));
      }
      // Money left over from an ended order arrived later, and has to be refunded.
      const isOver = hasEnded(order) && !isReturnOpen(order.returnStatus);
      if (isOver) expect(refundDueBdt(order), walk.log.join("\n")).toBe(figures.held);
      const refundedBdt = sumOf(order.refunds, ({ amountBdt }) => amountBdt);
      // The stored total must match the single refunds added up.
      expect(refundedBdt, walk.log.join("\n")).toBe(order.refundedBdt);
      const { balanceBdt, liteBdt } = storedWallet(walk.shop.store, "mina");
      // Both balances are added, so the check doesn't depend on how the money is split between
      // them.
      expect(balanceBdt + liteBdt).toBe(850 + figures.wallet);
    }
    // A log entry starts with the step's name; whatever follows the first colon is dropped, so a
    // step with different details counts as the same one.
    for (const step of walk.log) taken.add(step.split(":")[0] ?? "");
    walk.close();
    // Comparing with an empty list makes a failure name the steps that no seed has taken.
    if (seed === SEEDS.at(-1)) expect(walk.allSteps.filter((name) => !taken.has(name))).toEqual([]);
  },
);

import { LEDGER_ENTRY, type LedgerType } from "../../src/account/wallet-ledger";
import { sumOf } from "../../src/lib/numbers";
import type { Order } from "../../src/order/order";
import { isSentBySeller } from "../../src/order/seller-money";
import { DELIVERED_ORDER_STATUSES, ENDED_ORDER_STATUSES, isAt } from "../../src/order/status";
import type { Store } from "../store";

/** The wallet entries that belong to orders. */
const OF_ORDERS = [
  "order_paid",
  "order_refund",
  "order_cancel_return",
  "weigh_in_credit",
] satisfies LedgerType[];

/**
 * What really came for an order of Mina's and went back, whatever the order itself says. Its wallet
 * part is what has left and reached the wallet.
 */
export function openOrderFigures(store: Store, order: () => Order) {
  const { sellerPayoutBdt: payoutBdt } = order();
  const isByCourier = isSentBySeller(order());
  /** The seller was promised `payoutBdt`, and its courier has taken `atDoorBdt` of what came. */
  const entries = { cameBdt: 0, atDoorBdt: 0, extraBdt: 0, sentBackBdt: 0, payoutBdt };

  const ledger = () =>
    store.find({ collection: "v4Wallets/mina/ledger" }).map(({ data }) => LEDGER_ENTRY(data));
  const fromWallet = (types: string[], pockets = ["lite", "money"]): number => {
    const own = ledger().filter(
      ({ type, pocket }) => types.includes(type) && pockets.includes(pocket),
    );
    return 0 - sumOf(own, ({ amountBdt }) => amountBdt);
  };
  const hasEnded = () => isAt(ENDED_ORDER_STATUSES, order());

  const paid = () =>
    Math.min(order().totalBdt, entries.cameBdt + fromWallet(["order_paid", "order_cancel_return"]));
  const due = () => (hasEnded() ? 0 : order().totalBdt - paid());
  const held = () =>
    entries.cameBdt + entries.extraBdt + fromWallet(OF_ORDERS) - entries.sentBackBdt;

  function extraDue(): number {
    const { weighIn } = order();
    const isOpen = weighIn !== null && ["due", "reported"].includes(weighIn.extraStatus);
    return isOpen && !hasEnded() ? Math.max(0, weighIn.amountBdt - entries.extraBdt) : 0;
  }

  /** What Zemora still owes the seller. The seller's courier collects what the customer still owes. */
  function earned(): number {
    if (hasEnded()) return 0 - entries.atDoorBdt;
    if (!isByCourier || !isAt(DELIVERED_ORDER_STATUSES, order())) return 0;
    const payoutBdt = order().returnStatus === "approved" ? 0 : entries.payoutBdt;
    const cameToZemora =
      entries.cameBdt - entries.atDoorBdt + fromWallet(["order_paid", "order_cancel_return"]);
    return payoutBdt - Math.max(entries.atDoorBdt, order().totalBdt - cameToZemora);
  }

  return {
    entries,
    figures: () => ({
      paid: paid(),
      due: due(),
      extraDue: extraDue(),
      collect: due() + extraDue(),
      /** Received and not refunded, so that it belongs to the customer or pays for the order. */
      held: held(),
      earned: earned(),
      wallet: sumOf(ledger(), ({ amountBdt }) => amountBdt),
      /** Zem Lite that the order still has. */
      lite: fromWallet(OF_ORDERS, ["lite"]),
    }),
  };
}

export type OrderFigures = ReturnType<ReturnType<typeof openOrderFigures>["figures"]>;

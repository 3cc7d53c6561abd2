import type { LedgerType } from "../../../src/account/wallet-ledger";
import type { Order } from "../../../src/order/order";
import { Time } from "../../platform/values";
import type { Batch } from "../../store";
import { refundToWallet } from "../account/refund-to-wallet";
import { withEntry } from "./staff-actions/action";
import { storedOrder, updateOrder } from "./stored-orders";

type MoneyBack = {
  amountBdt: number;
  /** Into the buyer's wallet now, or sent by hand. */
  mode: "wallet" | "manual";
  /** How the wallet's owner reads it. */
  type?: LedgerType;
  /** Empty when somebody of the team has typed one: that stays with the team. */
  reason?: string;
  refTrx?: string;
  by?: string;
  now: number;
};

/** Money of an order goes back. All of it is written down here, so that nobody gets it twice. */
export function sendBack(batch: Batch, { id }: Pick<Order, "id">, back: MoneyBack): void {
  const { amountBdt, mode, reason = "", refTrx = "", by = "", type = "order_refund", now } = back;
  const order = storedOrder(batch, id);
  if (!order || amountBdt <= 0) return;
  const entry = { at: new Time(now), amountBdt, mode, reason, refTrx, by };
  updateOrder(batch, id, {
    refunds: withEntry(batch, order, "refunds", entry),
    refundedBdt: order.refundedBdt + amountBdt,
  });
  if (mode === "wallet") refundToWallet(batch, order, amountBdt, { type, now });
}

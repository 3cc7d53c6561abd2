import type { LedgerType } from "../../../src/account/wallet-ledger";
import type { Order } from "../../../src/order/order";
import { Time } from "../../platform/values";
import type { Batch } from "../../store";
import { refundToWallet } from "../account/refund-to-wallet";
import { withEntry } from "./staff-actions/action";
import { storedOrder, updateOrder } from "./stored-orders";

type MoneyBack = {
  amountBdt: number;
  /** To the buyer's wallet now, or already sent by staff. */
  mode: "wallet" | "manual";
  /** The entry's type in the wallet history. */
  type?: LedgerType;
  /** Only fixed texts. A reason typed by staff is private, so it is left empty here. */
  reason?: string;
  refTrx?: string;
  by?: string;
  now: number;
};

/**
 * Records a refund of an order. Every refund goes through here, so that no money is refunded
 * twice.
 */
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

/*
 * Records money sent to a seller, leaving the checks of caller and orders, and the writing, to
 * `settleOrders`. The callback here only judges the total and words the notice.
 */
import { olderPaths } from "../../../src/base/paths";
import { formatTakaRounded } from "../../../src/lib/money";
import { asText } from "../../../src/lib/records";
import { counted } from "../../../src/lib/words";
import type { Settling } from "../../../src/seller/settling";
import { reject } from "../../errors";
import type { OperationContext } from "../handlers";
import { settleOrders } from "./settle-orders";

/** Records that an owner has sent a seller their balance. */
export const recordPayout = (payout: Settling, context: OperationContext): { ok: true } =>
  settleOrders(payout, context, (amountBdt, orderCount) => {
    // Zero is refused as well; a negative total means that the seller owes, which `recordCodFee`
    // handles.
    if (amountBdt <= 0) reject("failed-precondition", "Zemora owes this seller nothing.");
    // The note is optional: if it is blank, the notice has no row.
    const [amount, note] = [formatTakaRounded(amountBdt), asText(payout.note).trim()];
    return {
      notice: {
        body: {
          en: `Zemora recorded a payout of ${amount} covering ${counted(orderCount, "order")}.`,
          bn: `${orderCount}টি অর্ডারের জন্য Zemora ${amount} পাঠিয়েছে।`,
        },
        // Usually the transaction ID, by which sellers find the money.
        rows: note ? [{ name: note, value: amount }] : [],
        link: olderPaths.payouts,
      },
    };
  });

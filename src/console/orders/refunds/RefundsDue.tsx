/*
 * Gathers the orders with money to send back into one box that folds, with their number and sum in
 * the summary. Each card can report a result to the shared notice and put itself on hold while its
 * form is open.
 */
import { useState } from "react";
import { formatTakaRounded as taka } from "../../../lib/money";
import { sumOf } from "../../../lib/numbers";
import { counted } from "../../../lib/words";
import type { Order } from "../../../order/order";
import { ordersToRefund, refundDueBdt } from "../../../order/refunds-due";
import { CardList } from "../../../staff/kit/CardList";
import { DeskNotice, useDeskMessage } from "../../../staff/kit/DeskNotice";
import { WorkBox } from "../../../staff/kit/WorkBox";
import { RefundDue } from "./RefundDue";

type RefundsDueProps = {
  orders: readonly Order[];
  isMaster: boolean;
  isOpen: boolean;
  onToggle: () => void;
};

/** All refunds that have to be sent, longest waiting first. */
export function RefundsDue({ orders, isMaster, isOpen, onToggle }: RefundsDueProps) {
  const due = ordersToRefund(orders);
  const [message, report] = useDeskMessage();
  // A card stays while somebody works on it, so that they read what a colleague has sent meanwhile.
  const [heldId, setHeldId] = useState("");
  // Null while the order is still due, so that it is not listed twice under the same key. If A and
  // B are due, A is held and a colleague refunds it, the rows become B, A. The summary then counts
  // B alone.
  const held = due.some(({ id }) => id === heldId) ? null : orders.find(({ id }) => id === heldId);
  // An open box stays even when the last refund is done; otherwise its notice and a held card
  // would disappear with it.
  if (due.length === 0 && !isOpen) return null;
  return (
    <WorkBox
      summary={
        <>
          <b>{due.length === 0 ? "No refunds" : counted(due.length, "refund")} due</b>
          {due.length > 0 && ` · ${taka(sumOf(due, refundDueBdt))}`}
        </>
      }
      isOpen={isOpen}
      onToggle={onToggle}
    >
      {!isMaster && <p>Only the owners can send money back. They have been told.</p>}
      <DeskNotice message={message} onClose={() => report(null)} />
      <CardList
        rows={held ? [...due, held] : due}
        rowKey={({ id }) => id}
        card={(order) => (
          <RefundDue order={order} isMaster={isMaster} report={report} onHold={setHeldId} />
        )}
      />
    </WorkBox>
  );
}

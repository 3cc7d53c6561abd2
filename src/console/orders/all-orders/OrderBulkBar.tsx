/*
 * Moves the selected orders to a new status together, and also exports them, prints their labels
 * or clears the selection. Each order is attempted on its own, so some can move while others are
 * refused, and the message counts both. The orders that moved are kept inside the message's Undo
 * action, which therefore still works after the selection has been cleared. Moves and undos share
 * one busy flag.
 */
import { useState } from "react";
import { downloadCsv } from "../../../lib/download";
import { useBusy } from "../../../lib/hooks";
import { attemptEach } from "../../../lib/result";
import { inEnglish, type Sentence } from "../../../lib/sentence";
import type { Order } from "../../../order/order";
import { orderShortRef } from "../../../order/order-ref";
import {
  FULFILLMENT_STATUSES,
  isAt,
  type OrderStatus,
  PAID_ORDER_STATUSES,
} from "../../../order/status";
import { BulkBar } from "../../../staff/kit/BulkBar";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { type DeskMessage, MessageText } from "../../../staff/kit/DeskNotice";
import { ORDER_STATUS_STYLES } from "../../../staff/kit/order-status";
import { ordersToCsv } from "../../../staff/orders/orders-csv";
import { BusyButton } from "../../../widgets/BusyButton";
import { adminOrderAction } from "../rules/admin-order-action";
import { undoStatusChange } from "../rules/advance-order-status";
import { PrintLabelsButton } from "../rules/label/PrintLabelsButton";

/** Leaves out payments and parcels, which staff check one by one. */
const MOVES = PAID_ORDER_STATUSES.filter(
  (status) => status !== "confirmed" && status !== "shipped",
).map((target) => ({ target, label: ORDER_STATUS_STYLES[target].label }));

/**
 * With five refusals the text says "5 skipped", gives the first three reasons and ends in an
 * ellipsis.
 */
const MOST_REASONS = 3;

/** "Delivered: 2 done, 1 skipped — #AB12CD34: …" */
function movedText(
  label: string,
  done: number,
  refused: readonly { item: Order; reason: Sentence }[],
): string {
  const start = `${label}: ${done} done`;
  if (refused.length === 0) return `${start}.`;
  // Reasons are sentences with their own full stop. The last one is cut off here because the
  // return line adds one, which would otherwise give two.
  const reasons = refused
    .slice(0, MOST_REASONS)
    .map(({ item, reason }) => `${orderShortRef(item.id)}: ${inEnglish(reason)}`)
    .join(" · ")
    .replace(/\.$/, "");
  const more = refused.length > MOST_REASONS ? " …" : "";
  return `${start}, ${refused.length} skipped — ${reasons}${more}.`;
}

type OrderBulkBarProps = {
  picked: readonly Order[];
  all: readonly Order[];
  today: string;
  onClear: () => void;
};

/** Actions on the selected orders. */
export function OrderBulkBar({ picked, all, today, onClear }: OrderBulkBarProps) {
  const { busy, run } = useBusy();
  const [moving, setMoving] = useState("");
  const [message, setMessage] = useState<DeskMessage | null>(null);
  const isNobody = picked.length === 0;
  // A full success clears the selection, yet the bar must stay to show the result and its Undo. It
  // goes away once there is no selection, no message and nothing running.
  if (isNobody && !message && !busy) return null;

  const move = (newStatus: OrderStatus, label: string) =>
    run(async () => {
      setMoving(newStatus);
      setMessage(null);
      const refused = await attemptEach(picked, ({ id }) =>
        adminOrderAction(id, { action: "status", newStatus }),
      );
      // Compares by identity, so the refused items have to be the very objects from picked, not
      // copies.
      const moved = picked.filter((order) => !refused.some(({ item }) => item === order));
      // Undo is offered only if at least one order moved and the new status is a fulfilment
      // status.
      const canUndo = moved.length > 0 && isAt(FULFILLMENT_STATUSES, { status: newStatus });
      setMessage({
        ok: refused.length === 0,
        text: movedText(label, moved.length, refused),
        ...(canUndo && { undo: () => takeBack(moved, newStatus) }),
      });
      // After any refusal the selection stays, so staff can try another step with the same orders.
      if (refused.length === 0) onClear();
    });

  // Takes the moved orders as an argument instead of reading picked, which may be empty or
  // different by the time Undo is pressed.
  const takeBack = (moved: readonly Order[], from: OrderStatus) =>
    run(async () => {
      setMessage(null);
      setMessage(await undoStatusChange(moved, from));
    });

  // Dropping the message as well lets the bar disappear; clearing the selection alone would leave
  // it open with the old result.
  function clear() {
    setMessage(null);
    onClear();
  }

  return (
    <BulkBar>
      <div className="flex flex-wrap items-center gap-2">
        <b className="mr-1 text-console-heading">{picked.length} selected</b>
        {MOVES.map(({ target, label }) => (
          <BusyButton
            key={target}
            busy={busy && moving === target}
            disabled={busy || isNobody}
            onClick={() => move(target, label)}
            look={BUTTON_SECONDARY_CLASS}
          >
            {label}
          </BusyButton>
        ))}
        <Button
          disabled={isNobody}
          onClick={() => downloadCsv(`zemora-orders-selected-${today}.csv`, ordersToCsv(picked))}
        >
          CSV
        </Button>
        <PrintLabelsButton orders={picked} all={all}>
          Print labels
        </PrintLabelsButton>
        <Button disabled={busy} onClick={clear}>
          Clear
        </Button>
      </div>
      <div role="status" className="flex items-start gap-3 empty:hidden">
        {message && <MessageText message={message} />}
      </div>
    </BulkBar>
  );
}

/*
 * Asks for confirmation, then cancels the order as sold out through the admin order action.
 * Success is handed to the parent by onDone, while a refusal leaves the panel open with its reason
 * below. The question includes a refund warning worked out from the order.
 */
import { useState } from "react";
import { useBusy } from "../../../lib/hooks";
import type { Sentence } from "../../../lib/sentence";
import type { JapanBuyRow } from "../../../proxy/buy-row";
import { ConfirmPanel } from "../../../staff/kit/ConfirmPanel";
import { Problem } from "../../../widgets/FormError";
import { adminOrderAction } from "../rules/admin-order-action";
import { refundWarning } from "../rules/refund-warning";

type SoldOutPanelProps = { row: JapanBuyRow; onDone: () => void; onClose: () => void };

/** Ends an order whose item is sold out everywhere, and refunds it. */
export function SoldOutPanel({ row, onDone, onClose }: SoldOutPanelProps) {
  // An empty text stands for no problem so far.
  const [problem, setProblem] = useState<Sentence>("");
  const { busy, run } = useBusy();
  const end = () =>
    run(async () => {
      // The isSoldOut flag goes along with the ordinary "cancel" action, so the request itself
      // says why the order ends.
      const answer = await adminOrderAction(row.id, { action: "cancel", isSoldOut: true });
      if (answer.ok) onDone();
      else setProblem(answer.reason);
    });
  return (
    <>
      <ConfirmPanel
        question={`Is it sold out everywhere? This ends the order. ${refundWarning(row.order)}`}
        confirmText="End the order and give the money back"
        closeText="Keep it"
        busy={busy}
        onConfirm={end}
        onClose={onClose}
      />
      <Problem text={problem} />
    </>
  );
}

/*
 * Offers the buttons for one row of the quotation list. Downloading and resending share a helper
 * that shows their outcome as a notice, while editing and the bill are handed to the parent
 * through callbacks.
 */
import type { Result } from "../../../lib/result";
import type { Quotation } from "../../../older/quotation/quotation";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { Button } from "../../../staff/kit/Button";
import { type Report, toMessage } from "../../../staff/kit/DeskNotice";
import { downloadOlderQuotation, resendQuotation } from "./quotation-steps";
import type { VersionRow } from "./version-rows";

type VersionActionsProps = {
  row: VersionRow;
  canManage: boolean;
  onEdit: (quotation: Quotation) => void;
  isBillOpen: boolean;
  /** Opens the bill with this id; an empty id closes it. */
  onBill: (id: string) => void;
  report: Report;
};

/** Actions for a stored version. Older versions can only be viewed, with their bills. */
export function VersionActions({
  row: { quotation, others },
  canManage,
  onEdit,
  isBillOpen,
  onBill,
  report,
}: VersionActionsProps) {
  // Compared with null because a current quotation may have 0 other versions, which a plain truth
  // test would take for superseded.
  const isCurrent = others !== null;
  // A superseded version keeps its bill button if payments were made on it; otherwise there is
  // nothing to view.
  const hasBill = isCurrent || quotation.payments.length > 0;

  async function tell(step: Promise<Result<string>>) {
    // Clears the previous notice first, so that it is not mistaken for the outcome of this step.
    report(null);
    const answer = await step;
    report(toMessage(answer, answer.ok ? answer.data : ""));
  }

  return (
    <div className="flex flex-wrap gap-1.5">
      {isCurrent && canManage && <Button onClick={() => onEdit(quotation)}>Edit</Button>}
      <ActionButton onClick={() => tell(downloadOlderQuotation(quotation))}>
        {isCurrent ? "Download" : "Download this version"}
      </ActionButton>
      {hasBill && (
        <Button aria-expanded={isBillOpen} onClick={() => onBill(isBillOpen ? "" : quotation.id)}>
          Bill & payments
        </Button>
      )}
      {isCurrent && canManage && (
        <ActionButton busyText="Sending…" onClick={() => tell(resendQuotation(quotation))}>
          Resend
        </ActionButton>
      )}
    </div>
  );
}

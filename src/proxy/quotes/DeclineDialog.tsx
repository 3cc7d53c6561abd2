import { useState } from "react";
import type { Sentence } from "../../lib/sentence";
import { Notice } from "../../widgets/Notice";
import { declineV4ProxyQuote } from "../change-request";
import { QuoteActionDialog, type QuoteDialogProps } from "./QuoteActionDialog";

export function DeclineDialog({ request, ...dialog }: QuoteDialogProps) {
  const [isDeclined, setIsDeclined] = useState(false);
  const [problem, setProblem] = useState<Sentence>("");

  async function decline() {
    setProblem("");
    const declined = await declineV4ProxyQuote(request.id);
    if (declined.ok) setIsDeclined(true);
    else setProblem(declined.reason || "Could not decline this quote. Please try again.");
  }

  return (
    <QuoteActionDialog
      {...dialog}
      title="Decline this quote?"
      confirm={{
        text: "Decline Quote",
        busyText: "Declining…",
        color: "plain",
        className: "text-warning",
      }}
      onConfirm={decline}
      cancelText="Keep Quote"
      problem={problem}
      isDone={isDeclined}
    >
      <p className="text-sm">
        Declining records your decision not to proceed with this quote. No order is created and
        Zemora will not follow up for payment on this request.
      </p>
      {isDeclined && (
        <Notice tone="success" role="status">
          This quote has been declined.
        </Notice>
      )}
    </QuoteActionDialog>
  );
}

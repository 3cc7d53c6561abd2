/*
 * Asks a customer to confirm that they don't want a quote, then records the refusal. Confirming
 * sends only the request's id, and the answer either marks the dialog as done or fills in the
 * problem. The explanation stays visible after success, with the notice below it.
 */
import { useState } from "react";
import { useLang } from "../../base/lang";
import type { Sentence } from "../../lib/sentence";
import { Notice } from "../../widgets/Notice";
import { declineV4ProxyQuote } from "../change-request";
import { QuoteActionDialog, type QuoteDialogProps } from "./QuoteActionDialog";

export function DeclineDialog({ request, ...dialog }: QuoteDialogProps) {
  const { t } = useLang();
  // Set only after a successful answer, never in advance, so the notice can't claim a refusal that
  // wasn't stored.
  const [isDeclined, setIsDeclined] = useState(false);
  const [problem, setProblem] = useState<Sentence>("");

  async function decline() {
    // Clears the reason of a failed attempt before the next one starts.
    setProblem("");
    const declined = await declineV4ProxyQuote(request.id);
    // A failure leaves `isDeclined` false, so the dialog stays open for another attempt and shows
    // the reason.
    if (declined.ok) setIsDeclined(true);
    else setProblem(declined.reason);
  }

  return (
    <QuoteActionDialog
      {...dialog}
      title={t("Decline this quote?", "কোটেশনটি নেবেন না?")}
      confirm={{
        text: t("Decline Quote", "নেব না"),
        busyText: t("Declining…", "জানানো হচ্ছে…"),
        color: "plain",
        className: "text-warning",
      }}
      onConfirm={decline}
      cancelText={t("Keep Quote", "রেখে দিন")}
      problem={problem}
      isDone={isDeclined}
    >
      <p className="text-sm">
        {t(
          "Declining records your decision not to proceed with this quote. No order is created and Zemora will not follow up for payment on this request.",
          "না নিলে কোনো অর্ডার হবে না, আর এর জন্য Zemora পেমেন্টও চাইবে না।",
        )}
      </p>
      {isDeclined && (
        <Notice tone="success" role="status">
          {t("This quote has been declined.", "জানানো হয়েছে, কোটেশনটি আপনি নিচ্ছেন না।")}
        </Notice>
      )}
    </QuoteActionDialog>
  );
}

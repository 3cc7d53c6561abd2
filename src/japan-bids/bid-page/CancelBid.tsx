/*
 * Asks once more before it sends the cancellation. The step comes from the caller, which can share
 * it with other actions on the request; while it is busy, this button is disabled.
 */
import { useLang } from "../../base/lang";
import { buttonClass } from "../../widgets/button-class";
import { ConfirmButton } from "../../widgets/ConfirmButton";
import { cancelBidRequest } from "../change-bid-request";
import type { BidStep } from "../use-bid-step";

/** Cancels a bid request after a confirmation. */
export function CancelBid({ id, step }: { id: string; step: BidStep }) {
  const { t } = useLang();
  // `take` gets a function and not a running call, so nothing is sent before the customer confirms
  // and the step starts it.
  return (
    <div className="flex flex-wrap items-center gap-2">
      <ConfirmButton
        look="inline-flex min-h-11 items-center text-muted text-sm underline underline-offset-2 hover:text-ink"
        keepLook={buttonClass("plain", "small")}
        disabled={step.busy}
        question={t("Cancel this bid?", "বিড বাতিল করবেন?")}
        confirmText={t("Yes, cancel", "হ্যাঁ, বাতিল")}
        keepText={t("No", "না")}
        onConfirm={() => step.take(() => cancelBidRequest(id))}
      >
        {t("Cancel bid", "বিড বাতিল")}
      </ConfirmButton>
    </div>
  );
}

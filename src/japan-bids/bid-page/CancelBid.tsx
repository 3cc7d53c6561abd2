import { useState } from "react";
import { useLang } from "../../base/lang";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { cancelBidRequest } from "../change-bid-request";
import type { BidStep } from "../use-bid-step";

/** Cancels a bid request after a confirmation. */
export function CancelBid({ id, step }: { id: string; step: BidStep }) {
  const { t } = useLang();
  const [isAsking, setIsAsking] = useState(false);

  async function cancel() {
    await step.take(() => cancelBidRequest(id));
    setIsAsking(false);
  }

  if (!isAsking) {
    return (
      <button
        type="button"
        onClick={() => setIsAsking(true)}
        className="inline-flex min-h-11 items-center text-muted text-sm underline underline-offset-2 hover:text-ink"
      >
        {t("Cancel bid", "বিড বাতিল")}
      </button>
    );
  }
  return (
    <div className="flex flex-wrap items-center gap-2">
      <span className="font-semibold text-sm">{t("Cancel this bid?", "বিড বাতিল করবেন?")}</span>
      <BusyButton busy={step.busy} onClick={cancel} size="small">
        {t("Yes, cancel", "হ্যাঁ, বাতিল")}
      </BusyButton>
      <button
        type="button"
        onClick={() => setIsAsking(false)}
        className={buttonClass("plain", "small")}
      >
        {t("No", "না")}
      </button>
    </div>
  );
}

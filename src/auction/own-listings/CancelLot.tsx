/*
 * Withdraws a lot in two steps: a first button opens a small form with an optional reason, and
 * only its confirm button sends the request. The request runs through the row's shared actions,
 * which supply the button's busy state and receive the result. The lot's status isn't checked
 * here, so the parent must render this only for a lot that can be cancelled.
 */
import { useState } from "react";
import { useLang } from "../../base/lang";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { TextField } from "../../widgets/TextField";
import type { AuctionListing } from "../auction-listing";
import { cancelAuctionListing } from "../change-lot";
import type { RowActions } from "./use-row-actions";

type CancelLotProps = { lot: AuctionListing; actions: RowActions };

/** Asks for a confirmation and a reason before a lot is withdrawn. */
export function CancelLot({ lot, actions: { act, stateOf } }: CancelLotProps) {
  const { t } = useLang();
  const [isAsking, setIsAsking] = useState(false);
  const [reason, setReason] = useState("");

  // The name "cancel" must match the one given to stateOf below, or the button wouldn't show this
  // action's progress.
  const cancel = () =>
    act("cancel", async () => {
      const result = await cancelAuctionListing(lot, reason);
      // The form closes on failure as well, and the result is returned so that the row can show
      // the problem outside it. The typed reason is kept in state for another try.
      setIsAsking(false);
      return result;
    });

  if (!isAsking) {
    return (
      <button
        type="button"
        onClick={() => setIsAsking(true)}
        className={buttonClass("plain", "small")}
      >
        {t("Cancel listing", "লট বাতিল করুন")}
      </button>
    );
  }
  return (
    <div className="flex w-full flex-wrap gap-2">
      <TextField
        className="min-w-0 grow"
        aria-label={t("Reason for cancelling (optional)", "কেন বাতিল করছেন (না দিলেও চলে)")}
        placeholder={t("Reason (optional)", "কারণ (না দিলেও চলে)")}
        maxLength={500}
        value={reason}
        onChange={setReason}
      />
      <BusyButton
        {...stateOf("cancel")}
        size="small"
        busyText={t("Cancelling…", "বাতিল হচ্ছে…")}
        onClick={cancel}
      >
        {t("Confirm cancel", "হ্যাঁ, বাতিল করুন")}
      </BusyButton>
      <button
        type="button"
        onClick={() => setIsAsking(false)}
        className={buttonClass("plain", "small")}
      >
        {t("Keep", "রেখে দিন")}
      </button>
    </div>
  );
}

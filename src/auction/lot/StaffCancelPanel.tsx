/*
 * Lets staff cancel an auction after giving a reason and confirming, then reports success or the
 * problem. The text is kept as a draft until a cancellation succeeds. All wording is in English
 * only, unlike the rest of the lot page.
 */
import { useState } from "react";
import { useDraftText } from "../../base/use-draft-state";
import type { Sentence } from "../../lib/sentence";
import { buttonClass } from "../../widgets/button-class";
import { ConfirmButton } from "../../widgets/ConfirmButton";
import { Problem } from "../../widgets/FormError";
import { TextField } from "../../widgets/TextField";
import type { AuctionListing } from "../auction-listing";
import { staffCancelAuctionListing } from "../change-lot";

/** Lets owners cancel an auction, even with bids. */
export function StaffCancelPanel({ lot }: { lot: AuctionListing }) {
  const [reason, setReason] = useDraftText("cancel reason");
  // Null before the first attempt and again while one is under way, when neither message shows.
  const [outcome, setOutcome] = useState<{ done: boolean; problem: Sentence } | null>(null);
  // Surrounding spaces do not count: "  ok " has two characters and keeps the button disabled.
  const hasReason = reason.trim().length >= 3;

  async function cancel() {
    setOutcome(null);
    const result = await staffCancelAuctionListing(lot.id, reason);
    // Emptying the reason also makes `hasReason` false, which disables the button after a
    // successful cancellation. On failure the text stays for another try.
    if (result.ok) setReason("");
    // Exactly one side is filled: success carries an empty problem, failure carries the reason
    // returned.
    setOutcome({ done: result.ok, problem: result.ok ? "" : result.reason });
  }

  return (
    <section className="grid max-w-xl gap-3">
      <h2 className="text-lg">Zemora staff: cancel this auction</h2>
      <TextField
        label="Reason (sent to the seller and every bidder)"
        maxLength={500}
        value={reason}
        onChange={setReason}
      />
      <div className="flex flex-wrap gap-2">
        <ConfirmButton
          look={buttonClass("plain")}
          confirmLook={buttonClass("auction")}
          disabled={!hasReason}
          confirmText="Yes, cancel it"
          busyText="Cancelling…"
          keepText="Keep it"
          onConfirm={cancel}
        >
          Cancel auction
        </ConfirmButton>
      </div>
      {outcome?.done && (
        <p role="status" className="text-sm text-success">
          Auction cancelled. Every bidder and the seller are being notified.
        </p>
      )}
      <Problem text={outcome?.problem ?? ""} />
    </section>
  );
}

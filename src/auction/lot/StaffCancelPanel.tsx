import { useState } from "react";
import { useBusy } from "../../lib/hooks";
import type { Sentence } from "../../lib/sentence";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { Problem } from "../../widgets/FormError";
import { TextField } from "../../widgets/TextField";
import type { AuctionListing } from "../auction-listing";
import { staffCancelAuctionListing } from "../change-lot";

/** Lets owners cancel an auction, even with bids. */
export function StaffCancelPanel({ lot }: { lot: AuctionListing }) {
  const [reason, setReason] = useState("");
  const [isAsking, setAsking] = useState(false);
  const [outcome, setOutcome] = useState<{ done: boolean; problem: Sentence } | null>(null);
  const { busy, run } = useBusy();
  const hasReason = reason.trim().length >= 3;

  const cancel = () =>
    run(async () => {
      setOutcome(null);
      const result = await staffCancelAuctionListing(lot.id, reason);
      setOutcome({ done: result.ok, problem: result.ok ? "" : result.reason });
      setAsking(false);
    });

  return (
    <section className="grid max-w-xl gap-3">
      <h2 className="text-lg">Zemora staff: cancel this auction</h2>
      <TextField
        label="Reason (sent to the seller and every bidder)"
        maxLength={500}
        value={reason}
        onChange={setReason}
      />
      {isAsking && hasReason ? (
        <div className="ignore-double-tap flex flex-wrap gap-2">
          <BusyButton color="auction" busy={busy} busyText="Cancelling…" onClick={cancel}>
            Yes, cancel it
          </BusyButton>
          <button type="button" onClick={() => setAsking(false)} className={buttonClass("plain")}>
            Keep it
          </button>
        </div>
      ) : (
        <button
          type="button"
          disabled={!hasReason}
          onClick={() => setAsking(true)}
          className={`${buttonClass("plain")} justify-self-start`}
        >
          Cancel auction
        </button>
      )}
      {outcome?.done && (
        <p role="status" className="text-sm text-success">
          Auction cancelled. Every bidder and the seller are being notified.
        </p>
      )}
      <Problem text={outcome?.problem ?? ""} />
    </section>
  );
}

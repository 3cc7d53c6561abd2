import { type ReactNode, useState } from "react";
import { formatBstDateTime } from "../../lib/dhaka-dates";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { EnteredRows } from "../../widgets/EnteredRows";
import { ListingView } from "../../widgets/ListingPhotos";
import { auctionClosesAt } from "../auction-schedule";
import type { ListingFormValues } from "./listing-form";
import { listingReviewRows } from "./listing-review";

type ConfirmStepProps = {
  values: ListingFormValues;
  busy: boolean;
  problem: ReactNode;
  onBack: () => void;
  onSubmit: () => void;
};

/** Shows the complete listing before it is submitted. */
export function ConfirmStep({ values, busy, problem, onBack, onSubmit }: ConfirmStepProps) {
  const { photos, durationDays, endHourBst } = values;
  const [shownAt] = useState(Date.now);
  return (
    <>
      <section className="rounded-card border border-line bg-white p-4 md:p-6">
        <h2 className="text-lg">Check your listing</h2>
        <p className="mt-1 text-muted text-sm">
          This is what bidders will see. Go back to change anything before you submit.
        </p>
        {photos.length > 0 && (
          <ol className="mt-4 grid grid-cols-4 gap-2 sm:grid-cols-6">
            {photos.map((photo, at) => (
              <li key={photo.id}>
                <ListingView photo={photo} number={at + 1} />
              </li>
            ))}
          </ol>
        )}
        <EnteredRows rows={listingReviewRows(values).map(([label, value]) => ({ label, value }))} />
        <p className="mt-4 rounded-card bg-alt p-4 text-sm">
          If Zemora approved it right now, bidding would end on{" "}
          <b>{formatBstDateTime(auctionClosesAt(shownAt, durationDays, endHourBst))}</b>. The exact
          end time is set at approval, so review time never shortens your auction.
        </p>
      </section>
      {problem}
      <div className="flex flex-wrap justify-end gap-2">
        <button type="button" disabled={busy} onClick={onBack} className={buttonClass("plain")}>
          Back to edit
        </button>
        <BusyButton color="auction" busy={busy} busyText="Submitting…" onClick={onSubmit}>
          Submit listing
        </BusyButton>
      </div>
    </>
  );
}

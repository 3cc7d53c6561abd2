import type { Ref } from "react";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { EnteredRows } from "../../widgets/EnteredRows";
import { type StoreProfile, storeReviewSummary } from "./store-form";

type StoreReviewPanelProps = {
  profile: StoreProfile;
  heading: Ref<HTMLHeadingElement>;
  /** The store is public now, and will be hidden during the review. */
  isLive: boolean;
  busy: boolean;
  disabled: boolean;
  onSubmit: () => void;
  onBack: () => void;
};

/** All entered values, for a final review before the store is submitted. */
export const StoreReviewPanel = ({
  profile,
  heading,
  isLive,
  busy,
  disabled,
  onSubmit,
  onBack,
}: StoreReviewPanelProps) => (
  <section className="m-4 rounded-card border border-line bg-alt p-4 md:m-6">
    <h3 ref={heading} tabIndex={-1} className="scroll-mt-24 text-base">
      Review before submitting
    </h3>
    <p className="mt-1 text-sm">
      This is a summary of what you entered. Submitting sends it to Zemora for review.
    </p>
    {isLive && (
      <p className="mt-2 font-semibold text-sm text-warning">
        Customers won’t see your store until Zemora has reviewed it. To change it without a break,
        use Save Changes.
      </p>
    )}
    <EnteredRows rows={storeReviewSummary(profile)} />
    <div className="mt-3 flex flex-wrap gap-2">
      <BusyButton
        color="shop"
        busy={busy}
        busyText="Submitting…"
        disabled={disabled}
        onClick={onSubmit}
      >
        Submit for Review
      </BusyButton>
      <button type="button" disabled={busy} onClick={onBack} className={buttonClass("plain")}>
        Back to editing
      </button>
    </div>
  </section>
);

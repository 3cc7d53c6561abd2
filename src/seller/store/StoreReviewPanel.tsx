/*
 * Shows the entered values once more, with buttons to submit them or go back. It holds no state:
 * the parent decides when it appears, supplies the profile and the ref for the heading, and acts
 * on both callbacks. The rows come from storeReviewSummary, so wording and order are settled
 * there.
 */
import type { Ref } from "react";
import { useLang } from "../../base/lang";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { EnteredRows } from "../../widgets/EnteredRows";
import { type StoreProfile, storeReviewSummary } from "./store-form";

type StoreReviewPanelProps = {
  /**
   * The values as edited now, which may differ from what is saved.
   */
  profile: StoreProfile;
  /**
   * The parent focuses this heading when the panel opens; its tabIndex of -1 allows that without
   * adding a tab stop.
   */
  heading: Ref<HTMLHeadingElement>;
  /** The store is public now, and will be hidden during the review. */
  isLive: boolean;
  /**
   * The submission itself is running, which changes the button's text and also blocks going back.
   */
  busy: boolean;
  /**
   * Wider than busy: a save or an upload also blocks submitting, though the seller can still go
   * back to editing meanwhile.
   */
  disabled: boolean;
  /**
   * The parent closes the panel through a callback that it hands to the editor's submit.
   */
  onSubmit: () => void;
  onBack: () => void;
};

/** All entered values, for a final review before the store is submitted. */
export function StoreReviewPanel({
  profile,
  heading,
  isLive,
  busy,
  disabled,
  onSubmit,
  onBack,
}: StoreReviewPanelProps) {
  const { t } = useLang();
  return (
    <section className="m-4 rounded-card border border-line bg-alt p-4 md:m-6">
      <h3 ref={heading} tabIndex={-1} className="scroll-mt-24 text-base">
        {t("Review before submitting", "জমা দেওয়ার আগে দেখে নিন")}
      </h3>
      <p className="mt-1 text-sm">
        {t(
          "This is a summary of what you entered. Submitting sends it to Zemora for review.",
          "যা লিখেছেন, সব এখানে আছে। জমা দিলে Zemora দেখে নেবে।",
        )}
      </p>
      {isLive && (
        <p className="mt-2 font-semibold text-sm text-warning">
          {t(
            "Customers won’t see your store until Zemora has reviewed it. To change it without a break, use Save Changes.",
            "Zemora দেখে না নেওয়া পর্যন্ত ক্রেতারা আপনার স্টোর দেখবেন না। স্টোর চালু রেখেই বদলাতে চাইলে “সেভ করুন” চাপুন।",
          )}
        </p>
      )}
      <EnteredRows rows={storeReviewSummary(profile)} />
      <div className="mt-3 flex flex-wrap gap-2">
        <BusyButton
          color="shop"
          busy={busy}
          busyText={t("Submitting…", "জমা হচ্ছে…")}
          disabled={disabled}
          onClick={onSubmit}
        >
          {t("Submit for Review", "জমা দিন")}
        </BusyButton>
        <button type="button" disabled={busy} onClick={onBack} className={buttonClass("plain")}>
          {t("Back to editing", "ফিরে গিয়ে বদলান")}
        </button>
      </div>
    </section>
  );
}

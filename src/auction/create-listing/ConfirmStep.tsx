/*
 * Previews the entered values as photos, rows of text and an estimated end time, with buttons to
 * go back or submit. It changes none of the values: both buttons only call the parent, which also
 * supplies the busy flag and any problem to display. The single piece of state is the moment the
 * preview appeared, from which the end time is worked out.
 */
import { type ReactNode, useState } from "react";
import { useLang } from "../../base/lang";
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
  /**
   * Disables the way back as well, so the seller can't return to editing with that button while
   * the listing is being submitted.
   */
  busy: boolean;
  /**
   * Stands between the preview and the buttons, close to the button that was pressed.
   */
  problem: ReactNode;
  onBack: () => void;
  onSubmit: () => void;
};

/** Shows the complete listing before it is submitted. */
export function ConfirmStep({ values, busy, problem, onBack, onSubmit }: ConfirmStepProps) {
  const lang = useLang();
  const { bn, t } = lang;
  const { photos, durationDays, endHourBst } = values;
  // Date.now is passed as a function, so React calls it for the first render only. The estimate
  // therefore stays put when the component renders again, for instance when busy changes, and
  // starts afresh when the step is mounted anew.
  const [shownAt] = useState(Date.now);
  // Treats shownAt as the moment of approval and applies the chosen duration and closing hour to
  // it. It is an estimate for display and is not handed to onSubmit.
  const end = formatBstDateTime(auctionClosesAt(shownAt, durationDays, endHourBst), bn);
  return (
    <>
      <section className="rounded-card border border-line bg-white p-4 md:p-6">
        <h2 className="text-lg">{t("Check your listing", "লটটি দেখে নিন")}</h2>
        <p className="mt-1 text-muted text-sm">
          {t(
            "This is what bidders will see. Go back to change anything before you submit.",
            "বিডাররা এসবই দেখবেন। কিছু বদলাতে চাইলে জমা দেওয়ার আগে ফিরে যান।",
          )}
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
        <EnteredRows rows={listingReviewRows(values, lang)} />
        <p className="mt-4 rounded-card bg-alt p-4 text-sm">
          {t(
            "If Zemora approved it right now, bidding would end on ",
            "এখনই অনুমোদন হলে বিড শেষ হবে ",
          )}
          <b>{end}</b>
          {t(
            ". The exact end time is set at approval, so review time never shortens your auction.",
            "। অনুমোদনের সময় থেকেই দিন গোনা হয়, তাই দেখে নিতে সময় লাগলেও আপনার নিলাম ছোট হবে না।",
          )}
        </p>
      </section>
      {problem}
      <div className="flex flex-wrap justify-end gap-2">
        <button type="button" disabled={busy} onClick={onBack} className={buttonClass("plain")}>
          {t("Back to edit", "ফিরে গিয়ে বদলান")}
        </button>
        <BusyButton
          color="auction"
          busy={busy}
          busyText={t("Submitting…", "জমা হচ্ছে…")}
          onClick={onSubmit}
        >
          {t("Submit listing", "লট জমা দিন")}
        </BusyButton>
      </div>
    </>
  );
}

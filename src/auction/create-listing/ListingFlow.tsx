/*
 * Leads a seller from the form through a confirmation to the submitted lot, or saves a draft on
 * the way. The visible step is derived from the `isDone` flag and the browser history instead of
 * being stored. `confirm` checks the whole listing before the confirmation opens, `save` writes
 * the lot, and `finish` forgets the form and moves on. If the answer to a save was lost, the flow
 * watches for the saved lot and finishes in the same way once it arrives.
 */
import type { User } from "firebase/auth";
import { type RefObject, useEffect, useEffectEvent, useRef, useState } from "react";
import { useLocation, useNavigate } from "react-router";
import { useV4UserProfile } from "../../account/live-profile";
import { useLang } from "../../base/lang";
import { accountPaths, sellerPaths } from "../../base/paths";
import { useBusy } from "../../lib/hooks";
import { asRecord } from "../../lib/records";
import type { Sentence } from "../../lib/sentence";
import { Problem } from "../../widgets/FormError";
import { Notice } from "../../widgets/Notice";
import { useAuctionListing } from "../live-lots";
import { NOT_APPROVED_TO_SELL } from "../not-approved";
import { ConfirmStep } from "./ConfirmStep";
import { FormStep } from "./FormStep";
import { ListingSteps } from "./ListingSteps";
import { checkWholeListing, type ListingErrors } from "./listing-checks";
import type { ListingFormValues } from "./listing-form";
import { SubmittedStep } from "./SubmittedStep";
import { saveListing } from "./save-listing";
import { useListingForm } from "./use-listing-form";

type ListingFlowProps = {
  /**
   * Null doesn't block the form; only saving asks for a signed-in user.
   */
  user: User | null;
  initial: ListingFormValues;
  relistedId: string | undefined;
  relistedTitle: string | null;
  /**
   * Gets the focus when the confirmation or the final step opens.
   */
  heading: RefObject<HTMLElement | null>;
};

/** The steps from the form to the submitted listing. */
export function ListingFlow({
  user,
  initial,
  relistedId,
  relistedTitle,
  heading,
}: ListingFlowProps) {
  // A relisted lot has a name of its own, such as "lot like a1", which keeps its form apart from
  // the plain "lot" of a new listing.
  const form = useListingForm(relistedId ? `lot like ${relistedId}` : "lot", initial);
  const { values } = form;
  const { t } = useLang();
  const { value: profile } = useV4UserProfile(user?.uid);
  const [problem, setProblem] = useState<Sentence>("");
  const [isDone, setIsDone] = useState(false);
  const { busy, run } = useBusy();
  const summary = useRef<HTMLDivElement>(null);
  const { isConfirming, openConfirm, closeConfirm } = useConfirmStep(values);
  // `isDone` has to come first: submitting doesn't navigate, so the history entry may still say
  // "confirm" afterwards.
  const step = isDone ? "done" : isConfirming ? "confirm" : "form";

  useEffect(() => {
    // Leaves the scroll position and the focus alone when the page opens and when the seller comes
    // back to the form.
    if (step === "form") return;
    window.scrollTo(0, 0);
    heading.current?.focus();
  }, [step, heading]);

  const show = (errors: ListingErrors) => {
    form.setErrors(errors);
    // The price was checked even though its section is closed, so open it to show the error.
    if (errors.buyNowPriceBdt) form.change({ hasBuyNow: true });
    if (errors.reservePriceBdt) form.change({ hasReserve: true });
    // Waits for the next frame so that the new errors can be rendered before the focus moves to
    // their summary.
    requestAnimationFrame(() => summary.current?.focus());
  };

  // Old messages are cleared first. With any error the seller stays on the form; otherwise earlier
  // field errors are removed before the step changes.
  function confirm() {
    setProblem("");
    const errors = checkWholeListing(values);
    if (Object.keys(errors).length > 0) return show(errors);
    form.setErrors({});
    openConfirm();
  }

  const navigate = useNavigate();
  // Shared by the normal save and the late arrival. A submission stays on this page as the final
  // step, while a draft leads to the seller's listings.
  function finish(submit: boolean) {
    form.forget();
    if (submit) setIsDone(true);
    else navigate(accountPaths.selling);
  }
  // The answer was lost, but the lot was saved.
  const sent = !busy && !isDone ? form.sent : null;
  // `sent` is null during a save and after the end, so the lookup then gets no id and can't finish
  // a save that is still running.
  const { value: arrived } = useAuctionListing(sent?.id);
  // Reads the current `sent` when the lot arrives, so the effect needs to depend only on the
  // arrival. `sent.submit` then picks the ending for a draft or a submission.
  const finishArrived = useEffectEvent(() => sent && finish(sent.submit));
  useEffect(() => {
    if (arrived) finishArrived();
  }, [arrived]);

  const save = (submit: boolean) =>
    run(async () => {
      // The checks run from general to specific: both kinds of save need a user, only submitting
      // needs approval, and only a draft gets the title check here.
      if (!user) return setProblem({ en: "Please sign in first.", bn: "আগে সাইন ইন করুন।" });
      // A profile that has not loaded yet counts as not approved.
      if (submit && !profile?.isSellerApproved) return setProblem(NOT_APPROVED_TO_SELL);
      // Spaces alone don't count as a title. The rest of the listing may be incomplete in a draft.
      if (!submit && !values.title.trim()) {
        return show({
          title: {
            en: "Enter at least an item title to save a draft.",
            bn: "ড্রাফট সেভ করতে অন্তত পণ্যের নাম লিখুন।",
          },
        });
      }
      setProblem("");
      const saved = await saveListing(user.uid, form.placeOf(submit), values, submit);
      // Stops before `finish`, so a failed save keeps the form and its values for another try.
      if (!saved.ok) return setProblem(saved.reason);
      finish(submit);
    });

  // The link to request access depends on `problem` being the very constant that `save` sets, so a
  // reworded copy would show the message without the link.
  const problemLine = problem && (
    <div>
      <Problem text={problem} />
      {problem === NOT_APPROVED_TO_SELL && (
        <a href={sellerPaths.apply} target="_blank" rel="noreferrer" className="text-sm underline">
          {t("Request seller access", "বিক্রেতা হওয়ার আবেদন করুন")}
        </a>
      )}
    </div>
  );
  return (
    <div className="grid grid-cols-1 gap-4">
      <ListingSteps current={step} />
      {profile && !profile.isSellerApproved && step === "form" && (
        <Notice tone="warning">
          {t(
            "You can write your lot and save it as a draft. To submit it, you need seller access: ",
            "লট লিখে ড্রাফট হিসেবে সেভ করতে পারেন। জমা দিতে হলে আগে বিক্রেতা হিসেবে অনুমোদন লাগবে: ",
          )}
          <a href={sellerPaths.apply} target="_blank" rel="noreferrer" className="underline">
            {t("apply now", "এখনই আবেদন করুন")}
          </a>
          {t(".", "।")}
        </Notice>
      )}
      {step === "form" && (
        <FormStep
          uid={user?.uid}
          form={form}
          relistedTitle={relistedTitle}
          summary={summary}
          busy={busy}
          problem={problemLine}
          onSaveDraft={() => save(false)}
          onConfirm={confirm}
        />
      )}
      {step === "confirm" && (
        <ConfirmStep
          values={values}
          busy={busy}
          problem={problemLine}
          onBack={closeConfirm}
          onSubmit={() => save(true)}
        />
      )}
      {step === "done" && <SubmittedStep values={values} />}
    </div>
  );
}

/** Gives the confirmation step its own history entry, so that Back returns to the form. */
function useConfirmStep(values: ListingFormValues) {
  const { pathname, search, state } = useLocation();
  const navigate = useNavigate();
  // Holds the exact values object that passed the check. Any edit produces a new object, which
  // ends the confirmation. The history entry alone isn't enough, because it can outlive a reload
  // while this state starts again at null.
  const [checked, setChecked] = useState<ListingFormValues | null>(null);
  return {
    isConfirming: checked === values && asRecord(state).step === "confirm",
    openConfirm() {
      setChecked(values);
      // Keeps the path and query and adds only the state, so the same page stays open with one
      // more entry to go back from.
      navigate(pathname + search, { state: { step: "confirm" } });
    },
    // Steps back instead of pushing the form again. Forward then reopens the confirmation, as long
    // as the values are unchanged.
    closeConfirm: () => navigate(-1),
  };
}

/*
 * Renders the page on which a seller edits, reviews and submits a store. The useStoreEditor hook
 * holds the edited profile, errors, message and the saving, uploading and submitting states, and
 * this component passes that one editor object down to the sections. Local state covers just
 * whether the review panel is open and where the seller wants to go. "Review & Submit" runs the
 * editor's check first; a clean result opens the panel, and its button calls submit. The buttons
 * that leave the page go through askToLeave, so unsaved changes lead to a dialog first.
 */
import { useEffect, useRef, useState } from "react";
import { useNavigate } from "react-router";
import { useLang } from "../../base/lang";
import { sellerPaths, shopPaths } from "../../base/paths";
import type { Bilingual } from "../../lib/sentence";
import { counted } from "../../lib/words";
import type { SellerStore } from "../../shop/seller-store";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { EditConflictNotice } from "../../widgets/EditConflictNotice";
import { ErrorSummary } from "../../widgets/ErrorSummary";
import { Notice } from "../../widgets/Notice";
import { WhenOffline } from "../../widgets/WhenOffline";
import { FormSection } from "../FormSection";
import { LeaveDialog } from "../LeaveDialog";
import { StoreReviewPanel } from "./StoreReviewPanel";
import { AccuracyDeclaration, StoreSections } from "./StoreSections";
import { LIVE_STOREFRONT } from "./StoreStatus";
import { useStoreEditor } from "./use-store-editor";

/**
 * Stands in for a picture's URL in the conflict notice, as an address would tell the seller
 * nothing. An empty value counts as no picture.
 */
const pictureOf = (url: unknown): Bilingual =>
  url ? { en: "another picture", bn: "অন্য ছবি" } : { en: "no picture", bn: "ছবি নেই" };

/**
 * Labels for EditConflictNotice, keyed by the names of the profile fields. The two picture fields
 * pair their label with pictureOf, which turns the value into words; the others have a label
 * alone. "as const" keeps those pairs as fixed tuples instead of loose arrays.
 */
const NAMES = {
  displayName: { en: "Store name", bn: "স্টোরের নাম" },
  description: { en: "Bio", bn: "স্টোরের পরিচয়" },
  tagline: { en: "Tagline", bn: "ট্যাগলাইন" },
  operatingLocation: { en: "General operating location", bn: "কোন এলাকায়" },
  deliveryNote: { en: "Delivery note", bn: "ডেলিভারি নিয়ে নোট" },
  storeNote: { en: "Store note", bn: "স্টোর নিয়ে নোট" },
  logoUrl: [{ en: "Logo", bn: "লোগো" }, pictureOf],
  bannerUrl: [{ en: "Cover photo", bn: "কভার ছবি" }, pictureOf],
  highlights: { en: "Highlights", bn: "বিশেষ দিক" },
} as const;

type StoreEditorFormProps = {
  /**
   * Passed on to useStoreEditor together with the store.
   */
  uid: string;
  /** The live store; null before it is first saved. */
  store: SellerStore | null;
};

export function StoreEditorForm({ uid, store }: StoreEditorFormProps) {
  const editor = useStoreEditor(uid, store);
  const { errors, isSaving, isSubmitting, isUploading } = editor;
  const errorCount = Object.keys(errors).length;
  // A store that was never saved is null here, which compares as false, so a new store stays
  // editable.
  const isLocked = store?.status === "pending_review";
  // A message about the review is shown only while the store is pending. Once the status moves on,
  // for example to "published", the old message drops out, though the editor may still hold it.
  // Other messages pass through whatever the status.
  const message = editor.message?.isOfReview && !isLocked ? null : editor.message;
  // Saving, submitting and uploading block one another: while one of them runs, the save, review
  // and submit buttons are all disabled.
  const isWorking = isSaving || isSubmitting || isUploading;
  const { t, say } = useLang();
  const navigate = useNavigate();
  const [isReviewing, setIsReviewing] = useState(false);
  /** The link that the seller clicked while there were unsaved changes. */
  const [leavingTo, setLeavingTo] = useState("");
  // These three are the places that receive focus: the errors after a failed check, the message
  // after a submission, and the panel's heading after a successful check.
  const summary = useRef<HTMLDivElement>(null);
  const messageLine = useRef<HTMLDivElement>(null);
  const reviewHeading = useRef<HTMLHeadingElement>(null);

  // The panel with the pressed button disappears, so the focus needs a new place.
  const isSubmitted = message?.isOfReview ?? false;
  // Depends on the boolean rather than on the message, so it acts once when the review message
  // appears and not at each later render, which would pull the page back to the top while the
  // seller scrolls.
  useEffect(() => {
    if (!isSubmitted) return;
    document.documentElement.scrollTop = 0;
    messageLine.current?.focus();
  }, [isSubmitted]);

  // Checks the form and shows the outcome. A failed check also closes a panel left open from an
  // earlier success, so that the panel does not stay next to a list of errors.
  function review() {
    const isFine = editor.check();
    setIsReviewing(isFine);
    // The panel or the error list exists only after React has rendered the new state, so the focus
    // waits for the next frame. Focusing at once could find an empty ref and do nothing.
    requestAnimationFrame(() => (isFine ? reviewHeading : summary).current?.focus());
  }

  // Reached directly when nothing has changed, or from the dialog once the seller agrees to lose
  // the changes.
  function leave(path: string) {
    editor.discard();
    navigate(path);
  }
  // Storing the path opens LeaveDialog, as the dialog is open whenever leavingTo isn't empty.
  // Staying sets it back to "", and leaving passes the stored path to leave.
  const askToLeave = (path: string) => (editor.isDirty ? setLeavingTo(path) : leave(path));

  // The disabled fieldset locks the native controls inside it at once, including Cancel, while the
  // store is pending. The two navigation buttons below stand outside the form, so a seller with a
  // locked store can still leave. The review panel is outside the fieldset too, and therefore has
  // its own isLocked condition.
  return (
    <>
      <form
        noValidate
        onSubmit={(event) => event.preventDefault()}
        className="max-w-5xl rounded-card border border-line bg-white"
      >
        <div className="p-4 empty:hidden md:p-6">
          <ErrorSummary
            ref={summary}
            title={t(
              `Check ${counted(errorCount, "field")} before reviewing.`,
              `আগে ${errorCount}টি ঘর ঠিক করুন।`,
            )}
            errors={errors}
          />
        </div>
        {message && (
          // Stays visible anywhere on the long page.
          <Notice
            ref={messageLine}
            tabIndex={-1}
            tone={message.ok ? "success" : "problem"}
            role={message.ok ? "status" : "alert"}
            className="sticky top-20 z-10 m-4 shadow-md md:m-6"
          >
            {say(message.text)}
          </Notice>
        )}
        <fieldset disabled={isLocked} className="min-w-0">
          <StoreSections editor={editor} store={store} isLocked={isLocked} />
          <FormSection number={5} title={t("Review and accuracy", "দেখে নিয়ে জমা দিন")}>
            <AccuracyDeclaration editor={editor} />
            <EditConflictNotice form={editor} names={NAMES} />
            <div className="flex flex-wrap gap-2 max-sm:flex-col">
              <BusyButton
                busy={isSaving || isUploading}
                busyText={isSaving ? t("Saving…", "সেভ হচ্ছে…") : t("Uploading…", "আপলোড হচ্ছে…")}
                disabled={isWorking}
                onClick={editor.save}
              >
                {t("Save Changes", "সেভ করুন")}
              </BusyButton>
              <button
                type="button"
                disabled={isWorking}
                onClick={review}
                className={buttonClass("shop")}
              >
                {t("Review & Submit", "দেখে জমা দিন")}
              </button>
              <button
                type="button"
                onClick={() => askToLeave(sellerPaths.home)}
                className={buttonClass("plain")}
              >
                {t("Cancel", "বাতিল করুন")}
              </button>
            </div>
            {isWorking && <WhenOffline />}
          </FormSection>
        </fieldset>
        {isReviewing && !isLocked && (
          <StoreReviewPanel
            profile={editor.profile}
            heading={reviewHeading}
            isLive={store?.status === "published"}
            busy={isSubmitting}
            disabled={isWorking}
            onSubmit={() => editor.submit(() => setIsReviewing(false))}
            onBack={() => setIsReviewing(false)}
          />
        )}
      </form>
      <div className="mt-5 grid justify-items-start gap-3">
        <button
          type="button"
          onClick={() => askToLeave(sellerPaths.home)}
          className={buttonClass("plain")}
        >
          {t("Back to Seller Dashboard", "ড্যাশবোর্ডে ফিরুন")}
        </button>
        <button
          type="button"
          onClick={() => askToLeave(shopPaths.storefrontPreview)}
          className={buttonClass("plain")}
        >
          {t("Preview empty storefront layout", "খালি স্টোরের নমুনা দেখুন")}
        </button>
        <p className="text-muted text-sm">
          {t(
            "Opens a generic storefront layout with no store behind it",
            "একটি খালি স্টোরের নমুনা খোলে",
          )}
          {store?.status === "published" &&
            t(
              ` — use “${LIVE_STOREFRONT.en}” above to see your own`,
              `। নিজেরটি দেখতে ওপরে “${LIVE_STOREFRONT.bn}” চাপুন`,
            )}
          {t(".", "।")}
        </p>
      </div>
      <LeaveDialog
        open={leavingTo !== ""}
        title={t("Leave without saving?", "সেভ না করেই যাবেন?")}
        text={t(
          "You have unsaved changes on this page. Leaving now discards them.",
          "এই পেজে যা বদলেছেন, এখনো সেভ হয়নি। এখন গেলে তা মুছে যাবে।",
        )}
        onStay={() => setLeavingTo("")}
        onLeave={() => leave(leavingTo)}
      />
    </>
  );
}

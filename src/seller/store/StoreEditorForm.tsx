import { useEffect, useRef, useState } from "react";
import { useNavigate } from "react-router";
import { useLang } from "../../base/lang";
import { sellerPaths, shopPaths } from "../../base/paths";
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

const pictureOf = (url: unknown): string => (url ? "another picture" : "no picture");

const NAMES = {
  displayName: "Store name",
  description: "Bio",
  tagline: "Tagline",
  operatingLocation: "General operating location",
  deliveryNote: "Delivery note",
  storeNote: "Store note",
  logoUrl: ["Logo", pictureOf],
  bannerUrl: ["Cover photo", pictureOf],
  highlights: "Highlights",
} as const;

type StoreEditorFormProps = {
  uid: string;
  /** The live store; null before it is first saved. */
  store: SellerStore | null;
};

export function StoreEditorForm({ uid, store }: StoreEditorFormProps) {
  const editor = useStoreEditor(uid, store);
  const { errors, isSaving, isSubmitting, isUploading } = editor;
  const isLocked = store?.status === "pending_review";
  const message = editor.message?.isOfReview && !isLocked ? null : editor.message;
  const isWorking = isSaving || isSubmitting || isUploading;
  const { say } = useLang();
  const navigate = useNavigate();
  const [isReviewing, setIsReviewing] = useState(false);
  /** The link that the seller clicked while there were unsaved changes. */
  const [leavingTo, setLeavingTo] = useState("");
  const summary = useRef<HTMLDivElement>(null);
  const messageLine = useRef<HTMLDivElement>(null);
  const reviewHeading = useRef<HTMLHeadingElement>(null);

  // The panel with the pressed button disappears, so the focus needs a new place.
  const isSubmitted = message?.isOfReview ?? false;
  useEffect(() => {
    if (!isSubmitted) return;
    document.documentElement.scrollTop = 0;
    messageLine.current?.focus();
  }, [isSubmitted]);

  function review() {
    const isFine = editor.check();
    setIsReviewing(isFine);
    requestAnimationFrame(() => (isFine ? reviewHeading : summary).current?.focus());
  }

  function leave(path: string) {
    editor.discard();
    navigate(path);
  }
  const askToLeave = (path: string) => (editor.isDirty ? setLeavingTo(path) : leave(path));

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
            title={`Check ${counted(Object.keys(errors).length, "field")} before reviewing.`}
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
          <FormSection number={5} title="Review and accuracy">
            <AccuracyDeclaration editor={editor} />
            <EditConflictNotice form={editor} names={NAMES} />
            <div className="flex flex-wrap gap-2 max-sm:flex-col">
              <BusyButton
                busy={isSaving || isUploading}
                busyText={isSaving ? "Saving…" : "Uploading…"}
                disabled={isWorking}
                onClick={editor.save}
              >
                Save Changes
              </BusyButton>
              <button
                type="button"
                disabled={isWorking}
                onClick={review}
                className={buttonClass("shop")}
              >
                Review & Submit
              </button>
              <button
                type="button"
                onClick={() => askToLeave(sellerPaths.home)}
                className={buttonClass("plain")}
              >
                Cancel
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
          Back to Seller Dashboard
        </button>
        <button
          type="button"
          onClick={() => askToLeave(shopPaths.storefrontPreview)}
          className={buttonClass("plain")}
        >
          Preview empty storefront layout
        </button>
        <p className="text-muted text-sm">
          Opens a generic storefront layout with no store behind it
          {store?.status === "published" && ` — use “${LIVE_STOREFRONT}” above to see your own`}.
        </p>
      </div>
      <LeaveDialog
        open={leavingTo !== ""}
        title="Leave without saving?"
        text="You have unsaved changes on this page. Leaving now discards them."
        onStay={() => setLeavingTo("")}
        onLeave={() => leave(leavingTo)}
      />
    </>
  );
}

/*
 * Runs the product editor for a new product, an imported listing or a stored product. One editor
 * object holds the values and errors and goes to each section, while this component handles what
 * spans them: imported photos, the review step, the video upload, saving, edit conflicts and
 * leaving. A submit checks the values, then the sign-in and the seller's approval, and then calls
 * saveProduct, which gets the upload as a function. Success leads to the product list, and a
 * failure shows its reason in the last section. Both ways out make the editor forget its entries
 * before they navigate.
 */
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { useLocation, useNavigate } from "react-router";
import { useV4UserProfile } from "../../account/live-profile";
import { isPanelOnTop } from "../../base/back-to-close";
import { useLang } from "../../base/lang";
import { sellerPaths } from "../../base/paths";
import { BANGLADESH_DISTRICTS } from "../../lib/districts";
import { type EditConflict, type EditConflicts, withoutConflict } from "../../lib/edit-conflicts";
import { useBusy } from "../../lib/hooks";
import { asRecord } from "../../lib/records";
import type { Sentence } from "../../lib/sentence";
import { counted } from "../../lib/words";
import { useAuthUser } from "../../platform/session";
import { MAX_LISTING_PHOTOS } from "../../platform/stored-files";
import { useV4ShopProduct } from "../../shop/live-products";
import type { ShopProduct } from "../../shop/shop-product";
import { buttonClass } from "../../widgets/button-class";
import { EditConflictNotice } from "../../widgets/EditConflictNotice";
import { ErrorSummary } from "../../widgets/ErrorSummary";
import { FormError } from "../../widgets/FormError";
import { RestoredNotice } from "../../widgets/RestoredNotice";
import { draftToProductForm, type ImportedListing } from "../imported-listing";
import { LeaveDialog } from "../LeaveDialog";
import { uploadListingVideo } from "../listing-video";
import {
  EMPTY_PRODUCT_FORM,
  LEAVE_PRODUCT_FORM_BODY,
  LEAVE_PRODUCT_FORM_TITLE,
  productFormHasEntries,
} from "../product-form";
import { useV4SellerKyc } from "../review-application";
import {
  checkDraft,
  checkEditor,
  completedForm,
  type EditorErrors,
  hasNoErrors,
} from "./check-editor";
import { newProduct, PRODUCT_NAMES, valuesOfProduct, withDecision } from "./editor-values";
import { ImportedPanel } from "./ImportedPanel";
import { OptionsSection } from "./OptionsSection";
import { PhotosSection } from "./PhotosSection";
import { BasicSection, DeliverySection, HandlingSection, PriceSection } from "./ProductSections";
import { ReviewPanel, ReviewSection } from "./ReviewSection";
import { saveProduct } from "./save-product";
import { useImportedPhotos } from "./use-imported-photos";
import { useProductEditor } from "./use-product-editor";

type ProductEditorFormProps = {
  /** The product when the page was opened; null for a new one. */
  product: ShopProduct | null;
  /** The imported listing that fills the form. */
  imported: ImportedListing | null;
};

export function ProductEditorForm({ product, imported }: ProductEditorFormProps) {
  const { t, say } = useLang();
  // The name includes the source address of an import, so that two imported pages and the plain
  // form go by different names.
  const editor = useProductEditor(
    imported ? `product from ${imported.sourceUrl}` : "product",
    () => {
      // A stored product takes precedence over an import. With neither, newProduct is called as if
      // without an argument.
      if (product) return valuesOfProduct(product);
      return newProduct(imported ? draftToProductForm(EMPTY_PRODUCT_FORM, imported) : undefined);
    },
  );
  const { values, errors } = editor;
  // The flag is set in the same update that adds the photos, and from then on the listing is no
  // longer passed in. Imported photos go behind those already there and are cut at the limit: if
  // it were 8, with 6 photos present and 4 imported, the first 2 of the imported ones would be
  // kept.
  const photoImport = useImportedPhotos(values.hasImportedPhotos ? null : imported, (photos) =>
    editor.change((current) => ({
      ...current,
      hasImportedPhotos: true,
      photos: [...current.photos, ...photos].slice(0, MAX_LISTING_PHOTOS),
    })),
  );
  const { user } = useAuthUser();
  const { value: profile } = useV4UserProfile(user?.uid);
  // The application has told where the stock is. Sellers in Japan keep theirs elsewhere.
  const { stockDistrict = "" } = useV4SellerKyc(product ? null : user?.uid).value ?? {};
  // Taken out of the editor so that the effect depends on this function and not on the whole
  // object.
  const { fillDistrict } = editor;
  // Runs again when the application's district arrives, which can be after the form is on the
  // screen. A name that doesn't exactly match a listed district leaves the field alone. For a
  // stored product no user id is passed, so its district isn't taken from the application.
  useEffect(() => {
    if (BANGLADESH_DISTRICTS.some((name) => name === stockDistrict)) fillDistrict(stockDistrict);
  }, [stockDistrict, fillDistrict]);
  const navigate = useNavigate();
  // The state of the page that navigated here. It is null when the address was opened directly.
  const { isFromList, isAfterSignIn } = asRecord(useLocation().state);
  const { busy, run } = useBusy();
  const [problem, setProblem] = useState<Sentence>("");
  // Filled by a save that met changes from elsewhere. Each decision takes one conflict out.
  const [meanwhile, setMeanwhile] = useState<EditConflicts | null>(null);
  // Null also tells the video field that no upload is running and that the file may be removed.
  const [progress, setProgress] = useState<number | null>(null);
  // Covers the photos picked in the form. Those of an import are tracked by photoImport, and
  // either one holds back submitting.
  const [isReadingPhotos, setIsReadingPhotos] = useState(false);
  const [isReviewing, setIsReviewing] = useState(false);
  const [isLeaving, setIsLeaving] = useState(false);
  const summary = useRef<HTMLDivElement>(null);
  const review = useRef<HTMLHeadingElement>(null);
  // False for a new product as well, which therefore gets no button for saving a draft.
  const isDraft = product?.status === "draft";
  const errorCount = Object.keys(errors.fields).length;

  // Has to be an effect, because the heading doesn't exist until the panel has been rendered. The
  // panel opens below the buttons, so focus and scroll position are moved to it.
  useEffect(() => {
    if (!isReviewing) return;
    review.current?.focus();
    // The optional call covers environments that lack this method, such as jsdom.
    review.current?.scrollIntoView?.({ block: "start" });
  }, [isReviewing]);

  /** Shows the errors; returns whether there are none. */
  function passes(found: EditorErrors): boolean {
    // Set after a passing check too, which clears the messages of the check before.
    editor.setErrors(found);
    if (hasNoErrors(found)) return true;
    // Closes the review, as its details have to be corrected first.
    setIsReviewing(false);
    // The summary is rendered from the errors set above, so focusing it waits for the next frame.
    requestAnimationFrame(() => summary.current?.focus());
    return false;
  }

  // The returned link serves the save that is running, since that one works with values captured
  // earlier. The editor gets the same link for a later attempt.
  async function uploadVideo(uid: string, file: File): Promise<string> {
    // Zero instead of null switches the video field to its uploading state before the first report
    // comes in.
    setProgress(0);
    try {
      const videoLink = await uploadListingVideo(uid, file, setProgress);
      // Keeps the uploaded video, so that a retry doesn't upload it again.
      editor.set({ videoFile: null, videoLink });
      return videoLink;
    } finally {
      // Also runs after a failure. Otherwise the field would stay at its last percentage with the
      // remove button disabled.
      setProgress(null);
    }
  }

  // Used for cancelling and after changing a stored product. When it doesn't step back, it
  // replaces the editor's history entry, so that the Back button doesn't return to the form.
  const backToProducts = () => {
    editor.forget();
    // Goes back only if the list is the previous history entry. An open dialog or a sign-in adds
    // other entries.
    if (isFromList && !isAfterSignIn && !isPanelOnTop()) navigate(-1);
    else navigate(sellerPaths.products, { replace: true });
  };

  /** The list says what happens next. A new product may be anywhere in it. */
  const finish = () => {
    if (product) return backToProducts();
    editor.forget();
    // Passes the title on to the list. Stepping back couldn't carry such a state, so a new product
    // goes there by path.
    navigate(sellerPaths.products, { replace: true, state: { sentTitle: values.form.title } });
  };

  // The answer was lost, but the new product was stored.
  const { value: arrived } = useV4ShopProduct(product || busy ? null : values.newId);
  // An effect event calls the latest finish without being a dependency. The effect below thus
  // reacts to the product's arrival and not to each render.
  const leaveArrived = useEffectEvent(finish);
  // No id is watched while a save is running, so a save that gets its answer leaves through that
  // answer.
  useEffect(() => {
    if (arrived) leaveArrived();
  }, [arrived]);

  // Field errors come before the questions of sign-in and approval. A draft goes through
  // checkDraft, which lets a missing photo pass, and needs no approval, but it does need a
  // signed-in user.
  const save = (asDraft: boolean) =>
    run(async () => {
      if (!passes(asDraft ? checkDraft(values) : checkEditor(values, isDraft))) return;
      if (!user)
        return setProblem(
          t("Please sign in to submit this product for review.", "পণ্য জমা দিতে সাইন ইন করুন।"),
        );
      if (!asDraft && !profile?.isSellerApproved) {
        return setProblem(
          t(
            "Your account isn't approved to sell yet — request seller access on the Sell on Zem Shop page first.",
            "আপনার অ্যাকাউন্টে এখনো বিক্রির অনুমোদন নেই। আগে বিক্রেতা হওয়ার আবেদন করুন।",
          ),
        );
      }
      setProblem("");
      const { uid } = user;
      const { videoFile } = values;
      // For a new product productId is undefined, and its id is the newId in the values. Without a
      // picked file there is no upload function.
      const saved = await saveProduct(
        {
          uid,
          productId: product?.id,
          values,
          uploadVideo: videoFile && (() => uploadVideo(uid, videoFile)),
        },
        asDraft,
      );
      if (saved.ok) return finish();
      setProblem(saved.reason);
      // A failure for another reason sets null, which removes the conflicts of an earlier attempt.
      setMeanwhile(saved.meanwhile ?? null);
    });

  // Writes the choice into the values and takes the conflict off the open list. Nothing is stored
  // until the next submit.
  function decide(conflict: EditConflict, staysMine: boolean) {
    editor.change((now) => withDecision(now, conflict, staysMine));
    setMeanwhile((now) => now && withoutConflict(now, conflict));
  }

  // Asks first if the completed form has entries. Otherwise it leaves at once.
  const leave = () =>
    productFormHasEntries(completedForm(values)) ? setIsLeaving(true) : backToProducts();

  return (
    <>
      {imported && <ImportedPanel listing={imported} photos={photoImport} />}
      <form
        noValidate
        onSubmit={(event) => event.preventDefault()}
        className="rounded-card border border-line bg-white"
      >
        <div className="grid gap-4 p-4 empty:hidden md:p-6">
          <RestoredNotice form={editor} />
          <ErrorSummary
            ref={summary}
            title={t(
              `Check ${counted(errorCount, "field")} before reviewing.`,
              `আগে ${errorCount}টি ঘর ঠিক করুন।`,
            )}
            errors={errors.fields}
          />
        </div>
        <BasicSection editor={editor} />
        <PhotosSection editor={editor} videoProgress={progress} onReading={setIsReadingPhotos} />
        <PriceSection editor={editor} />
        <OptionsSection editor={editor} />
        <HandlingSection editor={editor} />
        <DeliverySection editor={editor} />
        <ReviewSection
          editor={editor}
          isDraft={isDraft}
          busy={busy}
          isReadingPhotos={isReadingPhotos || photoImport?.got === null}
          onReview={() => setIsReviewing(passes(checkEditor(values, isDraft)))}
          onSubmit={() => save(false)}
          onSaveDraft={() => save(true)}
          onCancel={leave}
        >
          <EditConflictNotice form={{ meanwhile, decide }} names={PRODUCT_NAMES} />
          <FormError text={problem} />
          {isReviewing && (
            <ReviewPanel
              form={completedForm(values)}
              heading={review}
              onBack={() => setIsReviewing(false)}
            />
          )}
        </ReviewSection>
      </form>
      <button
        type="button"
        disabled={busy}
        onClick={leave}
        className={`${buttonClass("plain")} mt-4`}
      >
        {t("Back to Products", "পণ্যের তালিকায় ফিরুন")}
      </button>
      <LeaveDialog
        open={isLeaving}
        title={say(LEAVE_PRODUCT_FORM_TITLE)}
        text={say(LEAVE_PRODUCT_FORM_BODY)}
        onStay={() => setIsLeaving(false)}
        onLeave={backToProducts}
      />
    </>
  );
}

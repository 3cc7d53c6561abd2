/*
 * Lays out the editing step: notices, the error summary, the sections of the form and the buttons
 * to save a draft or go on. The sections share one form object, through which they read and change
 * the values, so an edit in one is visible to the others. This component keeps no state and checks
 * nothing itself; the buttons call the parent, which supplies the busy flag and the problem to
 * show.
 */
import type { ReactNode, Ref } from "react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { accountPaths } from "../../base/paths";
import { counted } from "../../lib/words";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { ErrorSummary } from "../../widgets/ErrorSummary";
import { ListingPhotos } from "../../widgets/ListingPhotos";
import { Notice } from "../../widgets/Notice";
import { RestoredNotice } from "../../widgets/RestoredNotice";
import { useSellerAuctionListings } from "../live-lots";
import { BiddersSection, DeclarationSection } from "./BiddersSection";
import { ItemSection } from "./ItemSection";
import { ListingSection } from "./ListingSection";
import { LotPriceSection } from "./LotPriceSection";
import { LISTING_SUBMIT_NOTE } from "./listing-texts";
import { ShippingSection } from "./ShippingSection";
import type { ListingForm } from "./use-listing-form";

type FormStepProps = {
  /**
   * Undefined when no user is known; it serves only to look up the saved drafts.
   */
  uid: string | undefined;
  form: ListingForm;
  /** The title of the ended lot that is listed again; null for a new one. */
  relistedTitle: string | null;
  /**
   * Forwarded to the error summary, which gives the parent a handle on that element.
   */
  summary: Ref<HTMLDivElement>;
  /**
   * Blocks both buttons, so a confirmation can't start while a draft is being saved.
   */
  busy: boolean;
  problem: ReactNode;
  onSaveDraft: () => void;
  /**
   * The button is not disabled by errors, so it can be pressed on an incomplete form and the
   * parent has to decide whether to go on.
   */
  onConfirm: () => void;
};

export function FormStep({
  uid,
  form,
  relistedTitle,
  summary,
  busy,
  problem,
  onSaveDraft,
  onConfirm,
}: FormStepProps) {
  const { t, say } = useLang();
  // Counts the keys, so errors for title and category give "Please fix 2 items:". A key with an
  // undefined value would count too; a corrected field must lose its key.
  const errorCount = Object.keys(form.errors).length;
  // The photos are changed through a function instead of a finished array, so the change is
  // applied to the photos handed to that function and not to those of this render.
  return (
    <>
      <Notice tone="info">
        {say(LISTING_SUBMIT_NOTE)} <SavedDrafts uid={uid} />
      </Notice>
      <RestoredNotice form={form} />
      {relistedTitle !== null && (
        <Notice tone="success">
          {t(
            `Relisting “${relistedTitle}”. Everything is filled in from the old lot — check it and submit.`,
            `“${relistedTitle}” আবার দিচ্ছেন। আগের লটের সব তথ্য বসানো আছে। দেখে নিয়ে জমা দিন।`,
          )}
        </Notice>
      )}
      <ErrorSummary
        ref={summary}
        title={t(`Please fix ${counted(errorCount, "item")}:`, `${errorCount}টি জায়গা ঠিক করুন:`)}
        errors={form.errors}
      />
      <ListingSection title={t("Photos", "ছবি")}>
        <ListingPhotos
          photos={form.values.photos}
          onChange={(change) => form.change(({ photos }) => ({ photos: change(photos) }))}
        />
      </ListingSection>
      <ItemSection form={form} />
      <ShippingSection form={form} />
      <LotPriceSection form={form} />
      <BiddersSection form={form} />
      <DeclarationSection form={form} />
      {problem}
      <div className="flex flex-wrap justify-end gap-2">
        <BusyButton
          color="plain"
          busy={busy}
          busyText={t("Saving…", "সেভ হচ্ছে…")}
          onClick={onSaveDraft}
        >
          {t("Save as draft", "ড্রাফট সেভ করুন")}
        </BusyButton>
        <button
          type="button"
          disabled={busy}
          onClick={onConfirm}
          className={`${buttonClass("auction")} max-sm:grow`}
        >
          {t("Confirm", "দেখে নিন")}
        </button>
      </div>
    </>
  );
}

function SavedDrafts({ uid }: { uid: string | undefined }) {
  const { t } = useLang();
  const { rows } = useSellerAuctionListings(uid);
  // Counts drafts among the seller's listings: of two drafts and one ended lot, it gives 2.
  const count = rows.filter(({ status }) => status === "draft").length;
  // With no drafts the link is left out and the notice shows just its note.
  if (count === 0) return null;
  return (
    <Link to={accountPaths.selling} className="font-semibold underline hover:no-underline">
      {t(`You have ${counted(count, "saved draft")} ›`, `আপনার ${count}টি ড্রাফট সেভ করা আছে ›`)}
    </Link>
  );
}

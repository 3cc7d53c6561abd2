import type { ReactNode, Ref } from "react";
import { Link } from "react-router";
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
  uid: string | undefined;
  form: ListingForm;
  /** The title of the ended lot that is listed again; null for a new one. */
  relistedTitle: string | null;
  summary: Ref<HTMLDivElement>;
  busy: boolean;
  problem: ReactNode;
  onSaveDraft: () => void;
  onConfirm: () => void;
};

export const FormStep = ({
  uid,
  form,
  relistedTitle,
  summary,
  busy,
  problem,
  onSaveDraft,
  onConfirm,
}: FormStepProps) => (
  <>
    <Notice tone="info">
      {LISTING_SUBMIT_NOTE} <SavedDrafts uid={uid} />
    </Notice>
    <RestoredNotice form={form} />
    {relistedTitle !== null && (
      <Notice tone="success">
        Relisting “{relistedTitle}”. Everything is filled in from the old lot — check it and submit.
      </Notice>
    )}
    <ErrorSummary
      ref={summary}
      title={`Please fix ${counted(Object.keys(form.errors).length, "item")}:`}
      errors={form.errors}
    />
    <ListingSection title="Photos">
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
      <BusyButton color="plain" busy={busy} busyText="Saving…" onClick={onSaveDraft}>
        Save as draft
      </BusyButton>
      <button
        type="button"
        disabled={busy}
        onClick={onConfirm}
        className={`${buttonClass("auction")} max-sm:grow`}
      >
        Confirm
      </button>
    </div>
  </>
);

function SavedDrafts({ uid }: { uid: string | undefined }) {
  const { rows } = useSellerAuctionListings(uid);
  const count = rows.filter(({ status }) => status === "draft").length;
  if (count === 0) return null;
  return (
    <Link to={accountPaths.selling} className="font-semibold underline hover:no-underline">
      You have {counted(count, "saved draft")} ›
    </Link>
  );
}

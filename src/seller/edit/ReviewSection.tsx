import type { ReactNode, Ref } from "react";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { Checkbox } from "../../widgets/Checkbox";
import { EnteredRows } from "../../widgets/EnteredRows";
import { WhenOffline } from "../../widgets/WhenOffline";
import { FormSection } from "../FormSection";
import { PRODUCT_ACCURACY_DECLARATION, type ProductForm } from "../product-form";
import { productReviewRows } from "../product-review";
import type { ProductEditor } from "./use-product-editor";

type ReviewSectionProps = {
  editor: ProductEditor;
  isDraft: boolean;
  busy: boolean;
  /** Photos that are still loading would be missing from the product. */
  isReadingPhotos: boolean;
  onReview: () => void;
  onSubmit: () => void;
  onSaveDraft: () => void;
  onCancel: () => void;
  /** The result of the last attempt, and the details to review. */
  children: ReactNode;
};

export const ReviewSection = ({
  editor,
  isDraft,
  busy,
  isReadingPhotos,
  onReview,
  onSubmit,
  onSaveDraft,
  onCancel,
  children,
}: ReviewSectionProps) => (
  <FormSection number={7} title="Review and accuracy">
    <Checkbox
      checked={editor.values.form.accuracyDeclared}
      onChange={(accuracyDeclared) => editor.setForm({ accuracyDeclared })}
      hint="Wrong or misleading listings can be removed by Zemora."
    >
      {PRODUCT_ACCURACY_DECLARATION}
    </Checkbox>
    <div className="flex flex-wrap gap-2 max-sm:flex-col">
      <button type="button" onClick={onReview} className={buttonClass("plain")}>
        Review entered details
      </button>
      <BusyButton
        color="shop"
        busy={busy || isReadingPhotos}
        busyText={busy ? "Publishing…" : "Preparing photos…"}
        onClick={onSubmit}
      >
        Submit for Review
      </BusyButton>
      {isDraft && (
        <button
          type="button"
          disabled={busy || isReadingPhotos}
          onClick={onSaveDraft}
          className={buttonClass("plain")}
        >
          Save draft
        </button>
      )}
      <button type="button" disabled={busy} onClick={onCancel} className={buttonClass("plain")}>
        Cancel
      </button>
    </div>
    {busy && (
      <WhenOffline>
        You are offline. Keep this page open: it goes on when you are connected again.
      </WhenOffline>
    )}
    <p className="text-muted text-sm">
      Submit sends this product to Zemora’s automatic check. Most products go live in Zem Shop
      within a minute; if something needs a closer look, the Zemora team checks it (usually within
      24 hours). You’ll get a notification either way.
    </p>
    {children}
  </FormSection>
);

type ReviewPanelProps = { form: ProductForm; heading: Ref<HTMLHeadingElement>; onBack: () => void };

/** All entered values, for a final review. */
export const ReviewPanel = ({ form, heading, onBack }: ReviewPanelProps) => (
  <section className="rounded-card border border-line bg-alt p-4">
    <h3 ref={heading} tabIndex={-1} className="scroll-mt-24 text-base">
      Review the details you entered
    </h3>
    <p className="mt-1 text-sm">
      Check everything below. Nothing is saved until you press Submit for Review.
    </p>
    <EnteredRows rows={productReviewRows(form)} />
    <button type="button" onClick={onBack} className={`${buttonClass("plain", "small")} mt-3`}>
      Back to editing
    </button>
  </section>
);

/*
 * Renders the last section, with the accuracy checkbox, the action buttons and whatever the form
 * passes in below them, and also the panel that lists the entered details. Nothing is checked or
 * saved here: the buttons call back into the form. This code decides which actions are offered and
 * when they are held back, depending on a running save and on photos that are still loading.
 */
import type { ReactNode, Ref } from "react";
import { useLang } from "../../base/lang";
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
  /**
   * Adds the button for saving without submitting, which a new product doesn't have.
   */
  isDraft: boolean;
  /**
   * True during a save. Saving a draft and cancelling are disabled then, while reviewing stays
   * possible.
   */
  busy: boolean;
  /** Photos that are still loading would be missing from the product. */
  isReadingPhotos: boolean;
  /**
   * The form runs its check first. If that passes, the panel comes back in through children.
   */
  onReview: () => void;
  onSubmit: () => void;
  onSaveDraft: () => void;
  /**
   * Can lead to a question first, if the form has entries.
   */
  onCancel: () => void;
  /** The result of the last attempt, and the details to review. */
  children: ReactNode;
};

/**
 * Submit is held back for two reasons, and a running save decides the text: it reads "Publishing…"
 * during a save and "Preparing photos…" when photos alone are being waited for. Cancel waits for a
 * save but not for photos, as nothing is being stored while they load.
 */
export function ReviewSection({
  editor,
  isDraft,
  busy,
  isReadingPhotos,
  onReview,
  onSubmit,
  onSaveDraft,
  onCancel,
  children,
}: ReviewSectionProps) {
  const { t, say } = useLang();
  return (
    <FormSection number={7} title={t("Review and accuracy", "দেখে নিয়ে জমা দিন")}>
      <Checkbox
        checked={editor.values.form.accuracyDeclared}
        onChange={(accuracyDeclared) => editor.setForm({ accuracyDeclared })}
        hint={t(
          "Wrong or misleading listings can be removed by Zemora.",
          "ভুল বা বিভ্রান্তিকর তথ্য থাকলে Zemora পণ্যটি সরিয়ে দিতে পারে।",
        )}
      >
        {say(PRODUCT_ACCURACY_DECLARATION)}
      </Checkbox>
      <div className="flex flex-wrap gap-2 max-sm:flex-col">
        <button type="button" onClick={onReview} className={buttonClass("plain")}>
          {t("Review entered details", "যা লিখেছেন দেখুন")}
        </button>
        <BusyButton
          color="shop"
          busy={busy || isReadingPhotos}
          busyText={busy ? t("Publishing…", "জমা হচ্ছে…") : t("Preparing photos…", "ছবি তৈরি হচ্ছে…")}
          onClick={onSubmit}
        >
          {t("Submit for Review", "জমা দিন")}
        </BusyButton>
        {isDraft && (
          <button
            type="button"
            disabled={busy || isReadingPhotos}
            onClick={onSaveDraft}
            className={buttonClass("plain")}
          >
            {t("Save draft", "ড্রাফট সেভ করুন")}
          </button>
        )}
        <button type="button" disabled={busy} onClick={onCancel} className={buttonClass("plain")}>
          {t("Cancel", "বাতিল করুন")}
        </button>
      </div>
      {busy && <WhenOffline />}
      <p className="text-muted text-sm">
        {t(
          "Submit sends this product to Zemora’s automatic check. Most products go live in Zem Shop within a minute; if something needs a closer look, the Zemora team checks it (usually within 24 hours). You’ll get a notification either way.",
          "জমা দিলে পণ্যটি নিজে থেকেই চেক হয়। বেশিরভাগ পণ্য এক মিনিটেই Zem Shop-এ আসে। ভালো করে দেখার দরকার হলে Zemora টিম দেখে, সাধারণত ২৪ ঘণ্টার মধ্যে। দুই ক্ষেত্রেই নোটিফিকেশন পাবেন।",
        )}
      </p>
      {children}
    </FormSection>
  );
}

/**
 * The form passes its completed values and a ref to the heading, which it focuses when the panel
 * opens. The tabIndex of -1 lets the heading take that focus without becoming a stop for the Tab
 * key.
 */
type ReviewPanelProps = { form: ProductForm; heading: Ref<HTMLHeadingElement>; onBack: () => void };

/** All entered values, for a final review. */
export function ReviewPanel({ form, heading, onBack }: ReviewPanelProps) {
  // Kept whole because productReviewRows takes the language helpers as one object.
  const lang = useLang();
  const { t } = lang;
  return (
    <section className="rounded-card border border-line bg-alt p-4">
      <h3 ref={heading} tabIndex={-1} className="scroll-mt-24 text-base">
        {t("Review the details you entered", "যা লিখেছেন, দেখে নিন")}
      </h3>
      <p className="mt-1 text-sm">
        {t(
          "Check everything below. Nothing is saved until you press Submit for Review.",
          "নিচের সব মিলিয়ে নিন। “জমা দিন” না চাপা পর্যন্ত কিছু সেভ হবে না।",
        )}
      </p>
      <EnteredRows rows={productReviewRows(form, lang)} />
      <button type="button" onClick={onBack} className={`${buttonClass("plain", "small")} mt-3`}>
        {t("Back to editing", "ফিরে গিয়ে বদলান")}
      </button>
    </section>
  );
}

/*
 * Keeps the state behind the form in which a seller describes a store, along with the actions that
 * save it and send it to review. Typed values live in a record form that starts from the stored
 * store or, while there is none, from the name in the seller's application. Submitting saves first
 * and goes on only if that worked. It doesn't validate: the caller runs check for that and decides
 * what to do with the answer.
 */
import { useState } from "react";
import { useRecordForm } from "../../base/use-record-form";
import { useBusy } from "../../lib/hooks";
import { editOf } from "../../lib/record-edit";
import { attempt, messageOr, type Result } from "../../lib/result";
import type { Sentence } from "../../lib/sentence";
import { documentRefOrNull, useLiveDocument } from "../../platform/live";
import { uploadListingImage } from "../../platform/upload-images";
import type { SellerStore } from "../../shop/seller-store";
import {
  EMPTY_SELLER_STORE,
  saveV4SellerStoreDraft,
  submitV4SellerStoreForReview,
} from "../own-store";
import { readApplicant } from "../review-application";
import {
  normalizeStoreHighlights,
  type StoreFormErrors,
  type StoreProfile,
  storeFieldsOf,
  storeProfileOf,
  validateStoreProfileForm,
} from "./store-form";

export type StorePicture = "bannerUrl" | "logoUrl";

type Message = {
  ok: boolean;
  text: Sentence;
  /** A message about the review, hidden once staff decide. */
  isOfReview?: boolean;
};

/** The store's name from the seller's application, used until the store is described. */
const useAppliedName = (uid: string | null): string =>
  useLiveDocument(documentRefOrNull("v4Users", uid), readApplicant, {
    tag: "[v4 seller store] the application could not be read:",
  }).value?.sellerApplication?.storeName ?? "";

/**
 * The state of the store's editor. Unsaved changes are stored in the tab until they are saved or
 * discarded.
 */
export function useStoreEditor(uid: string, store: SellerStore | null) {
  // Once a store exists its own name counts, so null is passed and no application is looked up.
  // The hook itself must still run, since React needs the same hooks on every render.
  const applied = useAppliedName(store ? null : uid);
  // An empty applied name spreads nothing, so the displayName from storeProfileOf stays; a name
  // such as "Akiba" replaces it.
  const form = useRecordForm<StoreProfile>(
    { ...storeProfileOf(store), ...(applied && { displayName: applied }) },
    "store",
    uid,
  );
  const profile = form.typed;
  const [accuracyDeclared, setAccuracyDeclared] = useState(false);
  const [errors, setErrors] = useState<StoreFormErrors>({});
  const [message, setMessage] = useState<Message | null>(null);
  // One flag per picture, since both can be uploading at once and the first to finish must not end
  // the other's progress.
  const [uploading, setUploading] = useState({ bannerUrl: false, logoUrl: false });
  const saving = useBusy();
  const submitting = useBusy();
  /** Typed, but not added yet. */
  const [newHighlight, setNewHighlight] = useState("");
  const isUploading = uploading.bannerUrl || uploading.logoUrl;

  // An edit removes the message, because "Draft saved." no longer fits what is on screen.
  function change(next: Partial<StoreProfile>) {
    setMessage(null);
    form.change(next);
  }

  // Returns the profile with the highlight in it, because the state set by change is only visible
  // in the next render and save and check need the result at once. Blank text changes nothing and
  // returns the current profile.
  function addHighlight(text: string): StoreProfile {
    if (!text.trim()) return profile;
    const highlights = normalizeStoreHighlights([...profile.highlights, text]);
    change({ highlights });
    setNewHighlight("");
    return { ...profile, highlights };
  }

  // A highlight still in the input is added first, so a seller who forgot to add it doesn't lose
  // it. Failures are shown here; success is left to the callers, who word it differently.
  async function save(): Promise<Result> {
    setMessage(null);
    const entered = storeFieldsOf(addHighlight(newHighlight));
    // Without a store the edit is taken against the empty store. That way a name filled in from
    // the application counts as entered even if the seller never touched it.
    const saved = await form.save(
      (edit) => saveV4SellerStoreDraft(uid, store ? edit : editOf(EMPTY_SELLER_STORE, entered)),
      entered,
    );
    if (!saved.ok) setMessage({ ok: false, text: saved.reason });
    return saved;
  }

  // Puts the uploaded picture into the form only; it reaches the store with the next save. After a
  // failure the earlier picture stays.
  async function upload(picture: StorePicture, file: File) {
    // Built from the current flags and not from those of this render, which may be outdated when
    // two uploads overlap.
    setUploading((current) => ({ ...current, [picture]: true }));
    const kept = await attempt(() => uploadListingImage(uid, file), {
      tag: "[v4 seller store] a picture could not be uploaded:",
      fallback: messageOr({ en: "Could not upload that image.", bn: "ছবিটি আপলোড হয়নি।" }),
    });
    setUploading((current) => ({ ...current, [picture]: false }));
    if (kept.ok) change({ [picture]: kept.data });
    else setMessage({ ok: false, text: kept.reason });
  }

  return {
    profile,
    errors,
    message,
    uploading,
    isUploading,
    isSaving: saving.busy,
    isSubmitting: submitting.busy,
    /** True when there are unsaved changes. */
    isDirty: isUploading || newHighlight.trim() !== "" || form.isChanged,
    accuracyDeclared,
    // The declaration is kept apart from the profile: it is checked before submitting, but neither
    // saved with the draft nor counted as an unsaved change.
    declareAccuracy(isAccurate: boolean) {
      setMessage(null);
      setAccuracyDeclared(isAccurate);
    },
    change,
    newHighlight,
    typeHighlight: setNewHighlight,
    addHighlight,
    upload,
    discard: form.discard,
    meanwhile: form.meanwhile,
    decide: form.decide,
    /** Shows errors; returns whether the store can be submitted. */
    check(): boolean {
      // Adds the pending highlight first, so that what is validated is also what a save would
      // store.
      const entered = addHighlight(newHighlight);
      const found = validateStoreProfileForm({ ...entered, accuracyDeclared });
      setErrors(found);
      return Object.keys(found).length === 0;
    },
    save: () =>
      saving.run(async () => {
        if ((await save()).ok)
          setMessage({ ok: true, text: { en: "Draft saved.", bn: "সেভ হয়েছে।" } });
      }),
    /** `onDone` is called after the store was submitted. */
    submit: (onDone: () => void) =>
      submitting.run(async () => {
        // The submission gets only the uid, so whatever was typed has to be stored before it.
        if (!(await save()).ok) return;
        const submitted = await submitV4SellerStoreForReview(uid);
        if (!submitted.ok) return setMessage({ ok: false, text: submitted.reason });
        setMessage({
          ok: true,
          text: {
            en: "Submitted for review. Zemora will notify you once it has been reviewed.",
            bn: "জমা হয়েছে। Zemora দেখে নোটিফিকেশনে জানাবে।",
          },
          isOfReview: true,
        });
        onDone();
      }),
  };
}

export type StoreEditor = ReturnType<typeof useStoreEditor>;

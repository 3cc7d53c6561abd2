import { useState } from "react";
import { useDraftState } from "../../base/use-draft-state";
import { useBusy } from "../../lib/hooks";
import { attempt, messageOr, type Result } from "../../lib/result";
import type { Sentence } from "../../lib/sentence";
import { recordAt, useLiveDocument } from "../../platform/live";
import { uploadListingImage } from "../../platform/upload-images";
import type { SellerStore } from "../../shop/seller-store";
import { saveV4SellerStoreDraft, submitV4SellerStoreForReview } from "../own-store";
import { readApplicant } from "../review-application";
import {
  normalizeStoreHighlights,
  readChanges,
  realChanges,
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
  /** It tells of the review, and says nothing once staff have decided. */
  isOfReview?: boolean;
};

/** A store that isn't described yet has the name that its seller has applied with. */
const useAppliedName = (uid: string | null): string =>
  useLiveDocument(recordAt("v4Users", uid), readApplicant, {
    tag: "[v4 seller store] the application could not be read:",
  }).value?.sellerApplication?.storeName ?? "";

/**
 * A store while its seller describes it. The tab keeps what differs from the stored profile until it is
 * saved or thrown away, wherever the seller goes meanwhile.
 */
export function useStoreEditor(uid: string, store: SellerStore | null) {
  const [{ stored, seen }, setStored] = useState({ stored: storeProfileOf(store), seen: store });
  // What another device has saved shows here, too; what is being typed stays.
  if (store !== seen) setStored({ stored: storeProfileOf(store), seen: store });
  const { value: changes, set, forget } = useDraftState("store", readChanges, undefined, uid);
  const [accuracyDeclared, setAccuracyDeclared] = useState(false);
  const [errors, setErrors] = useState<StoreFormErrors>({});
  const [message, setMessage] = useState<Message | null>(null);
  const [uploading, setUploading] = useState({ bannerUrl: false, logoUrl: false });
  const saving = useBusy();
  const submitting = useBusy();
  /** Typed, and not among the others yet. */
  const [newHighlight, setNewHighlight] = useState("");
  const applied = useAppliedName(store ? null : uid);
  const profile = { ...stored, ...(applied && { displayName: applied }), ...changes };
  const isUploading = uploading.bannerUrl || uploading.logoUrl;

  function change(next: Partial<StoreProfile>) {
    setMessage(null);
    set((current) => ({ ...current, ...next }));
  }

  function addHighlight(text: string): StoreProfile {
    if (!text.trim()) return profile;
    const highlights = normalizeStoreHighlights([...profile.highlights, text]);
    change({ highlights });
    setNewHighlight("");
    return { ...profile, highlights };
  }

  async function save(): Promise<Result> {
    setMessage(null);
    const entered = addHighlight(newHighlight);
    // The other fields may have been changed elsewhere meanwhile.
    const saved = await saveV4SellerStoreDraft(uid, realChanges(storeFieldsOf(entered), stored));
    if (saved.ok) {
      setStored((current) => ({ ...current, stored: entered }));
      set((current) => realChanges(current, entered));
    } else setMessage({ ok: false, text: saved.reason });
    return saved;
  }

  async function upload(picture: StorePicture, file: File) {
    setUploading((current) => ({ ...current, [picture]: true }));
    const kept = await attempt(() => uploadListingImage(uid, file), {
      tag: "[v4 seller store] a picture could not be uploaded:",
      fallback: messageOr("Could not upload that image."),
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
    /** Leaving the page would lose something. */
    isDirty:
      isUploading ||
      newHighlight.trim() !== "" ||
      Object.keys(realChanges(changes, stored)).length > 0,
    accuracyDeclared,
    declareAccuracy(isAccurate: boolean) {
      setMessage(null);
      setAccuracyDeclared(isAccurate);
    },
    change,
    newHighlight,
    typeHighlight: setNewHighlight,
    addHighlight,
    upload,
    forget,
    /** Whether staff may look at it. */
    check(): boolean {
      const entered = addHighlight(newHighlight);
      const found = validateStoreProfileForm({ ...entered, accuracyDeclared });
      setErrors(found);
      return Object.keys(found).length === 0;
    },
    save: () =>
      saving.run(async () => {
        if ((await save()).ok) setMessage({ ok: true, text: "Draft saved." });
      }),
    /** `onDone` is called when the staff have it. */
    submit: (onDone: () => void) =>
      submitting.run(async () => {
        if (!(await save()).ok) return;
        const submitted = await submitV4SellerStoreForReview(uid);
        if (!submitted.ok) return setMessage({ ok: false, text: submitted.reason });
        setMessage({
          ok: true,
          text: "Submitted for review. Zemora will notify you once it has been reviewed.",
          isOfReview: true,
        });
        onDone();
      }),
  };
}

export type StoreEditor = ReturnType<typeof useStoreEditor>;

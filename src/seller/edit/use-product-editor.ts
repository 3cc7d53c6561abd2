import { useMemo, useState } from "react";
import { useDraftState } from "../../base/use-draft-state";
import { saveDraftFiles } from "../../lib/draft-files";
import { useDraftFiles } from "../../lib/use-draft-files";
import { useAuthUser } from "../../platform/session";
import { newShopProductId } from "../../shop/change-products";
import { useRevokePhotoUrls } from "../../widgets/use-revoke-photo-urls";
import type { ProductForm } from "../product-form";
import { type EditorErrors, NO_ERRORS } from "./check-editor";
import {
  type EditorValues,
  filesOf,
  fromProductDraft,
  toProductDraft,
  withFiles,
} from "./editor-values";

/** The state of the product editor, with the errors of the last check. */
export function useProductEditor(initial: () => EditorValues) {
  const { user } = useAuthUser();
  const {
    value: values,
    set: change,
    forget,
  } = useDraftState(
    "product",
    (kept) => fromProductDraft(kept, user?.uid) ?? initial(),
    (typed) => toProductDraft(typed, user?.uid),
  );
  const [errors, setErrors] = useState<EditorErrors>(NO_ERRORS);
  useRevokePhotoUrls(values.photos);
  const { photos, videoFile } = values;
  const files = useMemo(() => filesOf({ photos, videoFile }), [photos, videoFile]);
  useDraftFiles(values.filesName, files, (kept) => change((current) => withFiles(current, kept)));
  return {
    values,
    errors,
    setErrors,
    change,
    set: (changes: Partial<EditorValues>) => change((current) => ({ ...current, ...changes })),
    setForm: (changes: Partial<ProductForm>) =>
      change((current) => ({ ...current, form: { ...current.form, ...changes } })),
    /** Clears the draft after saving or discarding it. The next product gets a new id. */
    forget() {
      change((current) => ({ ...current, newId: newShopProductId() }));
      forget();
      saveDraftFiles(values.filesName, []);
    },
  };
}

export type ProductEditor = ReturnType<typeof useProductEditor>;

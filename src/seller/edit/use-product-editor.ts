import { useCallback, useMemo, useState } from "react";
import { useDraftFiles } from "../../base/use-draft-files";
import { useDraftState } from "../../base/use-draft-state";
import { saveDraftFiles } from "../../lib/draft-files";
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

/**
 * The state of the product editor, with the errors of the last check. `name` is that of its
 * draft.
 */
export function useProductEditor(name: string, initial: () => EditorValues) {
  const {
    value: values,
    set: change,
    follow,
    ...draft
  } = useDraftState(name, (kept) => fromProductDraft(kept) ?? initial(), toProductDraft);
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
    /** Fills in the district of a new product, until the seller types another one. */
    fillDistrict: useCallback(
      (district: string) =>
        follow((current) =>
          current.form.district ? current : { ...current, form: { ...current.form, district } },
        ),
      [follow],
    ),
    isRestored: draft.isRestored,
    /** Starts anew. */
    discard() {
      saveDraftFiles(values.filesName, []);
      draft.discard();
    },
    /** Clears the draft before leaving the page. The next product gets a new id. */
    forget() {
      change((current) => ({ ...current, newId: newShopProductId() }));
      draft.forget();
      saveDraftFiles(values.filesName, []);
    },
  };
}

export type ProductEditor = ReturnType<typeof useProductEditor>;

import { useEffect, useEffectEvent, useState } from "react";
import { useTypedState } from "../../base/use-typed-state";
import { keepFiles, readKeptFiles } from "../../lib/kept-files";
import type { ProductForm } from "../product-form";
import { useReleasedPhotos } from "../use-released-photos";
import { type EditorErrors, NO_ERRORS } from "./check-editor";
import { type EditorValues, filesOf, fromKept, toKept, withFiles } from "./editor-values";

/** A product while its seller describes it, with what the last check found. */
export function useProductEditor(initial: () => EditorValues) {
  const {
    value: values,
    set: change,
    forget,
  } = useTypedState("product", (kept) => fromKept(kept) ?? initial(), toKept);
  const [errors, setErrors] = useState<EditorErrors>(NO_ERRORS);
  useReleasedPhotos(values.photos);
  useKeptFiles(values, change);
  return {
    values,
    errors,
    setErrors,
    change,
    set: (changes: Partial<EditorValues>) => change((current) => ({ ...current, ...changes })),
    setForm: (changes: Partial<ProductForm>) =>
      change((current) => ({ ...current, form: { ...current.form, ...changes } })),
    forget() {
      forget();
      keepFiles(values.filesName, []);
    },
  };
}

/** Photos and the video are there again after a reload, as the texts are. */
function useKeptFiles(
  values: EditorValues,
  change: (next: (current: EditorValues) => EditorValues) => void,
): void {
  const { filesName, photos, videoFile } = values;
  const [isRead, setIsRead] = useState(false);
  const putBack = useEffectEvent(change);
  useEffect(() => {
    let isCurrent = true;
    readKeptFiles(filesName).then((kept) => {
      if (!isCurrent) return;
      if (kept.length > 0) putBack((current) => withFiles(current, kept));
      setIsRead(true);
    });
    return () => {
      isCurrent = false;
    };
  }, [filesName]);

  const keep = useEffectEvent(() => keepFiles(filesName, filesOf(values)));
  // biome-ignore lint/correctness/useExhaustiveDependencies: texts change more often than files.
  useEffect(() => {
    if (isRead) keep();
  }, [isRead, photos, videoFile]);
}

export type ProductEditor = ReturnType<typeof useProductEditor>;

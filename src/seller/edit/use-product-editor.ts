import { useState } from "react";
import { useTypedState } from "../../base/use-typed-state";
import type { ProductForm } from "../product-form";
import { useReleasedPhotos } from "../use-released-photos";
import { type EditorErrors, NO_ERRORS } from "./check-editor";
import { type EditorValues, fromKept, toKept } from "./editor-values";

/** A product while its seller describes it, with what the last check found. */
export function useProductEditor(initial: () => EditorValues) {
  const {
    value: values,
    set: change,
    forget,
  } = useTypedState("product", (kept) => fromKept(kept) ?? initial(), toKept);
  const [errors, setErrors] = useState<EditorErrors>(NO_ERRORS);
  useReleasedPhotos(values.photos);
  return {
    values,
    errors,
    setErrors,
    change,
    set: (changes: Partial<EditorValues>) => change((current) => ({ ...current, ...changes })),
    setForm: (changes: Partial<ProductForm>) =>
      change((current) => ({ ...current, form: { ...current.form, ...changes } })),
    forget,
  };
}

export type ProductEditor = ReturnType<typeof useProductEditor>;

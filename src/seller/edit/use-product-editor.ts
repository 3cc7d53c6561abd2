import { useEffect, useRef, useState } from "react";
import { useLocation } from "react-router";
import { readJson, sessionStore, writeJson } from "../../lib/browser-storage";
import { asRecord } from "../../lib/records";
import type { ProductForm } from "../product-form";
import { useReleasedPhotos } from "../use-released-photos";
import { type EditorErrors, NO_ERRORS } from "./check-editor";
import { type EditorValues, fromKept, toKept } from "./editor-values";

const KEPT_KEY = "zemora.product-editor";

/** Phones drop pages that lie in the background, as while their camera is open. */
function keptValues(entry: string): EditorValues | null {
  const kept = asRecord(readJson(sessionStore, KEPT_KEY));
  return kept.entry === entry ? fromKept(kept.values) : null;
}

/** What a seller types, kept over a reload and over going back until it is saved or discarded. */
export function useProductEditor(initial: () => EditorValues) {
  const { key, pathname } = useLocation();
  const entry = `${key} ${pathname}`;
  const [values, setValues] = useState(() => keptValues(entry) ?? initial());
  const [errors, setErrors] = useState<EditorErrors>(NO_ERRORS);
  const isOver = useRef(false);
  useReleasedPhotos(values.photos);

  useEffect(() => {
    if (!isOver.current) writeJson(sessionStore, KEPT_KEY, { entry, values: toKept(values) });
  }, [entry, values]);

  return {
    values,
    errors,
    setErrors,
    change: (next: (current: EditorValues) => EditorValues) => setValues(next),
    set: (changes: Partial<EditorValues>) => setValues((current) => ({ ...current, ...changes })),
    setForm: (changes: Partial<ProductForm>) =>
      setValues((current) => ({ ...current, form: { ...current.form, ...changes } })),
    /** What was typed is saved, or isn't wanted any more. */
    forget() {
      isOver.current = true;
      sessionStore.remove(KEPT_KEY);
    },
  };
}

export type ProductEditor = ReturnType<typeof useProductEditor>;

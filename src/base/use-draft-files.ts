import { useEffect, useEffectEvent, useMemo, useState } from "react";
import {
  type DraftFile,
  newDraftFilesName,
  readDraftFiles,
  saveDraftFiles,
} from "../lib/draft-files";
import { asRecord, asText } from "../lib/records";
import { useDraftState } from "./use-draft-state";
import { useLeaveWarning } from "./use-leave-warning";

/**
 * Keeps picked files as `useDraftState` keeps typed texts. An empty name stores nothing; use
 * `newDraftFilesName` and keep the name in the form's draft.
 */
export function useDraftFiles(
  name: string,
  files: readonly DraftFile[],
  onKept: (kept: readonly DraftFile[]) => void,
): void {
  /** The name whose stored files have been read. Only then may they be replaced. */
  const [readName, setReadName] = useState("");
  const [isStorable, setIsStorable] = useState(true);
  useLeaveWarning(!isStorable && files.length > 0);
  const putBack = useEffectEvent(onKept);
  useEffect(() => {
    if (!name) return;
    let isCurrent = true;
    readDraftFiles(name).then((kept) => {
      if (!isCurrent) return;
      if (kept.length > 0) putBack(kept);
      setReadName(name);
    });
    return () => {
      isCurrent = false;
    };
  }, [name]);

  useEffect(() => {
    if (name && readName === name) saveDraftFiles(name, files).then(setIsStorable);
  }, [readName, name, files]);
}

type PhotoForm<T> = T & { photos: File[] };

type Typed<T> = { form: PhotoForm<T>; filesName: string };

/** The draft of a form with texts and new photos. `name` has to contain the record's id. */
export function usePhotoDraft<T extends object>(name: string, empty: T) {
  const { value, set, discard, isRestored } = useDraftState<Typed<T>>(
    name,
    (kept) => {
      const { form, filesName } = asRecord(kept);
      return { form: { ...empty, ...asRecord(form), photos: [] }, filesName: asText(filesName) };
    },
    ({ form: { photos: _, ...texts }, filesName }) => ({ form: texts, filesName }),
    "",
  );
  const { form, filesName } = value;
  const { photos } = form;
  const files = useMemo(() => photos.map((file, at) => ({ id: String(at), file })), [photos]);
  useDraftFiles(filesName, files, (kept) =>
    set((now) => {
      const restored = kept.map(({ file }) => file);
      return { ...now, form: { ...now.form, photos: [...restored, ...now.form.photos] } };
    }),
  );
  return {
    draft: form,
    change: (changes: Partial<PhotoForm<T>>) =>
      set((now) => ({
        form: { ...now.form, ...changes },
        filesName: now.filesName || newDraftFilesName(),
      })),
    /** Clears the form after it was sent or discarded. */
    clear() {
      if (filesName) saveDraftFiles(filesName, []);
      discard();
    },
    isRestored,
  };
}

export type PhotoDraft<T extends object> = ReturnType<typeof usePhotoDraft<T>>;

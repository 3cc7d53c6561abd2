import { useMemo, useState } from "react";
import { useDraftFiles } from "../../base/use-draft-files";
import { useDraftState } from "../../base/use-draft-state";
import { newDraftFilesName, saveDraftFiles } from "../../lib/draft-files";
import { asRecord, isRecord } from "../../lib/records";
import { photoFiles, restorePhotos } from "../../widgets/listing-photos";
import { useRevokePhotoUrls } from "../../widgets/use-revoke-photo-urls";
import { type LotIds, newAuctionLotId } from "../change-lot";
import { checkWholeListing, type ListingErrors } from "./listing-checks";
import { changeListing, type ListingFormValues } from "./listing-form";

type Changes = Partial<ListingFormValues>;

type FieldName = {
  [Name in keyof ListingFormValues]: ListingFormValues[Name] extends string | number ? Name : never;
}[keyof ListingFormValues];

type Typed = {
  values: ListingFormValues;
  /** The storage key of the photos until they are uploaded. */
  filesName: string;
  /** The last attempt to save. Repeating it after a lost answer uses the same id. */
  sent: { id: string; submit: boolean } | null;
  /** The ids of attempts before the form was changed. They may have been saved. */
  earlierIds: readonly string[];
};

const toKept = ({ values, ...others }: Typed): unknown => ({
  ...others,
  values: { ...values, photos: values.photos.filter(({ file }) => !file) },
});

function startingWith(initial: ListingFormValues, kept: unknown): Typed {
  const { values, filesName, sent = null, earlierIds = [] } = asRecord(kept) as Partial<Typed>;
  return isRecord(values) && filesName
    ? { values: { ...initial, ...values }, filesName, sent, earlierIds }
    : { values: initial, filesName: newDraftFilesName(), sent: null, earlierIds };
}

/** Starts a new id, because the form changed after the last attempt. */
const anew = ({ sent, earlierIds }: Typed): Pick<Typed, "sent" | "earlierIds"> => ({
  sent: null,
  earlierIds: sent ? [...earlierIds, sent.id] : earlierIds,
});

/** The errors that still apply. */
function unsolved(errors: ListingErrors, values: ListingFormValues): ListingErrors {
  const current = checkWholeListing(values);
  return Object.fromEntries(Object.entries(errors).filter(([name]) => name in current));
}

/** The form's values, with the unsolved errors of the last check. `name` is that of its draft. */
export function useListingForm(name: string, initial: ListingFormValues) {
  const typed = useDraftState<Typed>(name, (kept) => startingWith(initial, kept), toKept);
  const { values, filesName, sent } = typed.value;
  const [found, setErrors] = useState<ListingErrors>({});
  const errors = unsolved(found, values);
  /**
   * Pass a function after asynchronous work, so that the change applies to the current values.
   */
  const change = (changes: Changes | ((current: ListingFormValues) => Changes)) =>
    typed.set((current) => ({
      ...current,
      ...anew(current),
      values: changeListing(
        current.values,
        typeof changes === "function" ? changes(current.values) : changes,
      ),
    }));
  const { photos } = values;
  useRevokePhotoUrls(photos);
  const files = useMemo(() => photoFiles(photos), [photos]);
  useDraftFiles(filesName, files, (kept) =>
    typed.set((current) => {
      const photos = restorePhotos(current.values.photos, kept);
      return { ...current, values: { ...current.values, photos } };
    }),
  );
  return {
    values,
    sent,
    errors,
    setErrors,
    change,
    /** The value, change handler and error for an input field. */
    bind: <Name extends FieldName>(name: Name) => ({
      name,
      value: values[name],
      onChange: (value: ListingFormValues[Name]) => change({ [name]: value }),
      error: errors[name],
    }),
    /** The id to save the lot under, as a draft or submitted. */
    placeOf(submit: boolean): LotIds {
      if (sent?.submit === submit) return { id: sent.id, earlierIds: typed.value.earlierIds };
      const id = newAuctionLotId();
      const { earlierIds } = anew(typed.value);
      typed.set((current) => ({ ...current, earlierIds, sent: { id, submit } }));
      return { id, earlierIds };
    },
    isRestored: typed.isRestored,
    /** Starts anew. */
    discard() {
      saveDraftFiles(filesName, []);
      typed.discard();
    },
    /** Clears the stored form after saving. */
    forget() {
      typed.set((current) => ({ ...current, sent: null, earlierIds: [] }));
      typed.forget();
      saveDraftFiles(filesName, []);
    },
  };
}

export type ListingForm = ReturnType<typeof useListingForm>;

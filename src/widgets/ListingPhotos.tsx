/*
 * Lets somebody add, sort and remove the photos of a listing, while the parent keeps the list
 * itself. Each change goes up through `onChange` as a function from the current list to the next
 * one. Dropped and picked files take the same path: they are checked as a batch, read one after
 * another and appended, with a status line that tells how it went. The tiles below send moves by
 * position and removals by id, and the photo in first place is the cover.
 */
import { ChevronLeft, ChevronRight, ImageDown } from "lucide-react";
import { useState } from "react";
import { useLang } from "../base/lang";
import { ignoreDoubleTaps } from "../lib/ignore-double-taps";
import { readablePhoto } from "../lib/photos";
import type { Sentence } from "../lib/sentence";
import { useFileDrop } from "../lib/use-file-drop";
import { counted } from "../lib/words";
import { MAX_LISTING_PHOTOS } from "../platform/stored-files";
import { LISTING_PHOTOS_HINT } from "../platform/upload-images";
import {
  choosePictures,
  type ListingPhoto,
  localPhoto,
  moveListingPhoto,
  photosMessage,
} from "./listing-photos";
import { PhotoInput } from "./PhotoInput";

type ListingPhotosProps = {
  /**
   * The order matters, since the first photo is the cover. Ids must be unique: they are the React
   * keys, and removing filters by them.
   */
  photos: readonly ListingPhoto[];
  /** Gets a function that changes the current photos, because reading new files takes time. */
  onChange: (change: (photos: readonly ListingPhoto[]) => ListingPhoto[]) => void;
  /** Called with true when reading files begins, and with false when it ends. */
  onReading?: (isReading: boolean) => void;
};

/** A form field for a listing's photos: add, sort and remove. */
export function ListingPhotos({ photos, onChange, onReading }: ListingPhotosProps) {
  const { t, say } = useLang();
  const [message, setMessage] = useState<Sentence>("");

  // Handles both picked and dropped files. It returns before `onReading` is called when there are
  // no files or the whole batch has a problem, so each true is sent only once reading really
  // starts.
  async function add(files: File[]) {
    if (files.length === 0) return;
    // The count is the one from this render. It may be out of date by the time the files are read,
    // which is why the list is cut again at the end.
    const { pictures, problem } = choosePictures(files, photos.length);
    if (problem) return setMessage(problem);
    setMessage({
      en: `Preparing ${counted(pictures.length, "photo")}…`,
      bn: `${pictures.length}টি ছবি তৈরি হচ্ছে…`,
    });
    onReading?.(true);
    const ready: ListingPhoto[] = [];
    const unreadable: string[] = [];
    // Reads one picture at a time, which keeps the photos in the order they were chosen. One that
    // fails is noted by its name and doesn't stop the others.
    for (const picture of pictures) {
      try {
        ready.push(localPhoto(await readablePhoto(picture)));
      } catch {
        unreadable.push(picture.name);
      }
    }
    // Appends to the list as it is now, so photos moved or removed during the reading stay that
    // way. With two places left and three photos ready, the third is dropped.
    onChange((current) => [...current, ...ready].slice(0, MAX_LISTING_PHOTOS));
    // Comes after `onChange`, so the parent has received the new photos by the time it hears that
    // reading has ended.
    onReading?.(false);
    setMessage(photosMessage(files.length, pictures.length, unreadable));
  }

  const { isOver, target } = useFileDrop(add);
  return (
    <>
      <div
        {...target}
        className={`flex flex-col items-center gap-2 rounded-card border border-dashed px-4 py-6 text-center ${isOver ? "border-focus bg-info-tint" : "border-line-strong bg-alt"}`}
      >
        <ImageDown size={28} aria-hidden="true" className="text-muted" />
        <p className="font-semibold max-md:hidden">
          {t("Drag and drop photos here", "ছবি টেনে এখানে ছাড়ুন")}
        </p>
        <PhotoInput onPick={add}>
          <span className="max-md:hidden">{t("or ", "বা ")}</span>
          <span className="inline-block max-md:first-letter:uppercase">
            {t("choose files", "ছবি বেছে নিন")}
          </span>
        </PhotoInput>
      </div>
      <p className="text-muted text-sm">
        {say(LISTING_PHOTOS_HINT)} ({photos.length}/{MAX_LISTING_PHOTOS})
      </p>
      <p role="status" className="font-medium text-sm empty:hidden">
        {say(message)}
      </p>
      {photos.length > 0 && (
        <ol ref={ignoreDoubleTaps} className="grid grid-cols-2 gap-3 sm:grid-cols-4 md:grid-cols-5">
          {photos.map((photo, at) => (
            <PhotoTile
              key={photo.id}
              photo={photo}
              number={at + 1}
              count={photos.length}
              onMove={(to) => onChange((current) => moveListingPhoto(current, at, to))}
              onRemove={() => onChange((current) => current.filter(({ id }) => id !== photo.id))}
            />
          ))}
        </ol>
      )}
    </>
  );
}

type PhotoTileProps = {
  photo: ListingPhoto;
  /**
   * Counts from 1, unlike the index that `onMove` takes.
   */
  number: number;
  count: number;
  /**
   * Takes the new index, counted from 0.
   */
  onMove: (to: number) => void;
  onRemove: () => void;
};

const TILE_BUTTON =
  "flex min-h-11 items-center justify-center rounded-card px-1 font-medium text-sm hover:bg-alt disabled:text-line-strong disabled:hover:bg-transparent";

/**
 * A photo's own index is `number - 1`, so left is `number - 2` and right is `number`: photo 3 has
 * index 2 and moves to 1 or 3. The ends are disabled, which keeps the index inside the list. The
 * first tile has no "Cover" button, so "Remove" is its third and last button and spans both
 * columns.
 */
function PhotoTile({ photo, number, count, onMove, onRemove }: PhotoTileProps) {
  const { t } = useLang();
  return (
    <li className="min-w-0 rounded-card border border-line">
      <ListingView photo={photo} number={number} />
      <div className="grid grid-cols-2">
        <button
          type="button"
          aria-label={t(`Move photo ${number} left`, `${number} নম্বর ছবি বাঁয়ে নিন`)}
          disabled={number === 1}
          onClick={() => onMove(number - 2)}
          className={TILE_BUTTON}
        >
          <ChevronLeft size={18} aria-hidden="true" />
        </button>
        <button
          type="button"
          aria-label={t(`Move photo ${number} right`, `${number} নম্বর ছবি ডানে নিন`)}
          disabled={number === count}
          onClick={() => onMove(number)}
          className={TILE_BUTTON}
        >
          <ChevronRight size={18} aria-hidden="true" />
        </button>
        {number > 1 && (
          <button type="button" onClick={() => onMove(0)} className={TILE_BUTTON}>
            {t("Cover", "কভার")}
          </button>
        )}
        <button
          type="button"
          aria-label={t(`Remove photo ${number}`, `${number} নম্বর ছবি মুছে দিন`)}
          onClick={onRemove}
          className={`${TILE_BUTTON} last:nth-3:col-span-2`}
        >
          {t("Remove", "মুছে দিন")}
        </button>
      </div>
    </li>
  );
}

/** Shows one photo as a square; the first has the label "Cover". */
export function ListingView({ photo, number }: { photo: ListingPhoto; number: number }) {
  const { t } = useLang();
  // Stays true for as long as this component is mounted, even if `photo` changes. Lists should
  // therefore key it, or its parent, by the photo's id, as the tiles are.
  const [isBroken, setIsBroken] = useState(false);
  return (
    <span className="relative block aspect-square overflow-hidden rounded-[9px] bg-image-surface">
      {isBroken ? (
        <span
          role="alert"
          className="flex size-full items-center p-3 text-center text-live text-sm"
        >
          {t("This file could not be shown as an image.", "এই ফাইলটি ছবি হিসেবে দেখানো যায়নি।")}
        </span>
      ) : (
        <img
          src={photo.url}
          alt={t(`Listing view ${number}`, `পণ্যের ${number} নম্বর ছবি`)}
          onError={() => setIsBroken(true)}
          className="size-full object-cover"
        />
      )}
      {number === 1 && (
        <span className="absolute top-2 left-2 rounded-full bg-ink px-2 py-0.5 font-semibold text-white text-xs">
          {t("Cover", "কভার")}
        </span>
      )}
    </span>
  );
}

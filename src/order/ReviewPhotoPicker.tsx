/*
 * Lets a customer pick photos for a review, see them as thumbnails and remove them again. The list
 * belongs to the parent: adding and removing both hand a new array to onChange and leave the old
 * one unchanged. Each thumbnail makes and releases its own temporary address for the file.
 */
import { Image, X } from "lucide-react";
import { useEffect, useState } from "react";
import { useLang } from "../base/lang";
import { PhotoInput } from "../widgets/PhotoInput";
import { MAX_REVIEW_PHOTOS } from "./order-review";

type ReviewPhotoPickerProps = {
  photos: File[];
  max?: number;
  /**
   * Gets the whole new list, not just the difference. Added photos go to the end and the list is
   * cut at max: with a limit of 3 and two photos present, picking two more keeps the first of
   * them.
   */
  onChange: (photos: File[]) => void;
};

/** Shows the picked photos, and accepts more until the limit is reached. */
export function ReviewPhotoPicker({
  photos,
  max = MAX_REVIEW_PHOTOS,
  onChange,
}: ReviewPhotoPickerProps) {
  const { t } = useLang();
  return (
    <div className="flex flex-wrap items-center gap-3">
      {photos.map((photo, at) => (
        <Thumbnail
          // biome-ignore lint/suspicious/noArrayIndexKey: one photo may be picked twice.
          key={`${photo.name}-${at}`}
          photo={photo}
          number={at + 1}
          onRemove={() => onChange(photos.filter((_, other) => other !== at))}
        />
      ))}
      {photos.length < max && (
        <PhotoInput onPick={(picked) => onChange([...photos, ...picked].slice(0, max))}>
          {t("Add a photo (optional)", "ছবি দিন (ঐচ্ছিক)")}
        </PhotoInput>
      )}
    </div>
  );
}

type ThumbnailProps = { photo: File; number: number; onRemove: () => void };

function Thumbnail({ photo, number, onRemove }: ThumbnailProps) {
  const { t } = useLang();
  // Empty until the effect has run, and no image is rendered before that.
  const [address, setAddress] = useState("");
  // Turns false when the browser fails to load the image; an icon with the same name then takes
  // its place, so the photo can still be recognised and removed.
  const [isReadable, setIsReadable] = useState(true);
  useEffect(() => {
    const url = URL.createObjectURL(photo);
    setAddress(url);
    // An object URL keeps the file in memory until it is revoked. The cleanup runs when the photo
    // changes and when the thumbnail goes away.
    return () => URL.revokeObjectURL(url);
  }, [photo]);
  const name = t(`Your photo ${number}`, `আপনার ${number} নম্বর ছবি`);
  return (
    <span className="relative flex size-16 items-center justify-center rounded-card bg-image-surface text-muted">
      {address && isReadable && (
        <img
          src={address}
          alt={name}
          onError={() => setIsReadable(false)}
          className="size-full rounded-card object-cover"
        />
      )}
      {/* Browsers can't show an iPhone photo (HEIC) before it is converted. */}
      {!isReadable && <Image role="img" aria-label={name} />}
      <button
        type="button"
        aria-label={t(`Remove photo ${number}`, `${number} নম্বর ছবি বাদ দিন`)}
        onClick={onRemove}
        className="-right-3 -top-3 absolute flex size-11 items-center justify-center"
      >
        <span className="flex size-6 items-center justify-center rounded-full bg-ink text-white">
          <X size={14} aria-hidden="true" />
        </span>
      </button>
    </span>
  );
}

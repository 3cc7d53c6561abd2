/*
 * Shows an item's photos to staff and collects new ones, while the list itself stays with the
 * parent. Each edit goes up through onChange as an update function, and the new list comes back as
 * the photos prop. A ref mirrors that list, because an upload loop outlives the render in which it
 * began. Uploading, fetching and pasting share one problem text, so a newer message replaces an
 * older one.
 */
import { TriangleAlert } from "lucide-react";
import { useEffect, useRef, useState } from "react";
import { ignoreDoubleTaps } from "../../../lib/ignore-double-taps";
import { messageOf } from "../../../lib/result";
import { MAX_DAILY_ITEM_IMAGE_BYTES, MAX_DAILY_ITEM_IMAGES } from "../../../picks/daily-item";
import { fetchLinkPreviewImage, uploadDailyItemImage } from "../../../picks/daily-item-photos";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { Button } from "../../../staff/kit/Button";
import { TextField } from "../../../widgets/TextField";
import { AddPhotoTile } from "./AddPhotoTile";
import { ItemPhoto } from "./ItemPhoto";
import { addPhoto, hasAllPhotos, type ItemPhotos, moveItemPhoto, removePhoto } from "./item-photos";

type DailyItemImageManagerProps = {
  itemId: string;
  /** Address of the item's page in Japan. */
  link: string;
  photos: ItemPhotos;
  /** Receives an update function, because photos may have changed during an upload. */
  onChange: (change: (now: ItemPhotos) => ItemPhotos) => void;
  compact?: boolean;
};

const FULL = `Max ${MAX_DAILY_ITEM_IMAGES} photos.`;

/** Why a file can't be used; empty if it can. */
function problemOf({ type, size }: File): string {
  // The type is the one the browser reports, so a file of unknown type, whose type is empty, is
  // refused as well. A file of exactly the maximum size passes.
  if (!type.startsWith("image/")) return "Please choose image files.";
  return size > MAX_DAILY_ITEM_IMAGE_BYTES ? "Each image must be under 10 MB." : "";
}

/** Adds photos from the device, from the item's page or by address, and sorts them. */
export function DailyItemImageManager({
  itemId,
  link,
  photos,
  onChange,
  compact = false,
}: DailyItemImageManagerProps) {
  // Null hides the progress bar; 0 already shows it, so the bar appears before the first progress
  // report.
  const [percent, setPercent] = useState<number | null>(null);
  const [problem, setProblem] = useState("");
  const [address, setAddress] = useState("");
  // Empty while the list is full, because the tile isn't rendered then.
  const addTile = useRef<HTMLInputElement>(null);
  // The current photos: several files can finish before the next render.
  const latest = useRef(photos);
  // Takes over whatever the parent has decided on, including changes that didn't start here.
  useEffect(() => {
    latest.current = photos;
  }, [photos]);
  const { images } = photos;
  const size = compact ? "size-20" : "size-28";

  // The step runs on the mirror here and can run again on the parent's state, so it must only
  // compute a new value and have no side effects.
  function change(step: (now: ItemPhotos) => ItemPhotos) {
    latest.current = step(latest.current);
    onChange(step);
  }

  // Files go up one after another. A refused or failed file doesn't stop the rest; only a full
  // list does. With one place left and three good files, the first is uploaded, the second meets
  // the limit and ends the loop, and the third isn't tried.
  async function upload(files: File[]) {
    setProblem("");
    for (const file of files) {
      // The photos prop would be wrong here: this closure keeps the list from before the upload
      // and wouldn't count the files just added.
      if (hasAllPhotos(latest.current)) {
        setProblem(`Max ${MAX_DAILY_ITEM_IMAGES} photos — the rest were skipped.`);
        break;
      }
      const refusal = problemOf(file);
      if (refusal) {
        setProblem(refusal);
        continue;
      }
      setPercent(0);
      try {
        // Every file gets a fresh id, so the same file chosen twice makes two separate uploads.
        const kept = await uploadDailyItemImage(itemId, crypto.randomUUID(), file, setPercent);
        change((now) => addPhoto(now, kept.url, kept.path));
      } catch (error) {
        setProblem(messageOf(error) || "Upload failed. Please try again.");
      }
    }
    // Reached after a break and after failures too, since errors are caught inside the loop. The
    // bar therefore can't stay behind.
    setPercent(null);
  }

  // The button is disabled for a blank link and for a full list, so neither is checked at the
  // start.
  async function fetchFromLink() {
    setProblem("");
    const preview = await fetchLinkPreviewImage(link.trim());
    // Unlike an upload, a fetched or pasted photo is added by address alone, without a storage
    // path.
    if (preview.found) return change((now) => addPhoto(now, preview.imageUrl));
    setProblem("Couldn't fetch — please upload the image.");
    // Moves staff to the next thing to try. The tile may be gone if the list has filled up
    // meanwhile.
    addTile.current?.focus();
  }

  function addAddress() {
    const text = address.trim();
    if (!text) return;
    // Enter in the text field gets here even while the button is disabled, so the limit is checked
    // again. The typed address stays in the field.
    if (hasAllPhotos(photos)) return setProblem(FULL);
    change((now) => addPhoto(now, text));
    setAddress("");
  }

  return (
    <div className="grid grid-cols-1 gap-3">
      <div>
        <p className="font-semibold">
          Product Images ({images.length}/{MAX_DAILY_ITEM_IMAGES})
        </p>
        <p className="text-console-muted text-xs">
          Upload photos (several at once is easiest), paste the product link and use the fetch
          button, or paste image addresses. The first photo is the cover shown on Rudar'u Rovad;
          point at a photo to set the cover, reorder or remove.
        </p>
      </div>
      <ul ref={ignoreDoubleTaps} className="flex flex-wrap gap-2">
        {images.map((image, at) => (
          <ItemPhoto
            // biome-ignore lint/suspicious/noArrayIndexKey: the same photo can occur twice.
            key={`${image} ${at}`}
            image={image}
            at={at}
            isLast={at === images.length - 1}
            size={size}
            onMove={(to) => change((now) => moveItemPhoto(now, at, to))}
            onRemove={() => change((now) => removePhoto(now, at))}
          />
        ))}
        {!hasAllPhotos(photos) && (
          <li>
            <AddPhotoTile ref={addTile} className={size} onFiles={upload} />
          </li>
        )}
      </ul>
      <div className="flex flex-wrap gap-2">
        <ActionButton
          onClick={fetchFromLink}
          busyText="Fetching…"
          disabled={!link.trim() || hasAllPhotos(photos)}
        >
          Try to fetch from link
        </ActionButton>
        <div className="flex min-w-0 grow basis-64 gap-2">
          <TextField
            inputMode="url"
            aria-label="Image address"
            placeholder="or paste an image URL and press Enter"
            value={address}
            onChange={setAddress}
            onKeyDown={({ key }) => key === "Enter" && addAddress()}
            className="min-w-0 grow"
          />
          <Button disabled={!address.trim() || hasAllPhotos(photos)} onClick={addAddress}>
            Add image
          </Button>
        </div>
      </div>
      {percent !== null && (
        <progress
          aria-label="Uploading"
          max={100}
          value={percent}
          className="h-1.5 w-full accent-accent"
        />
      )}
      {problem && (
        <p role="alert" className="flex items-center gap-1.5 font-medium text-live">
          <TriangleAlert size={15} aria-hidden="true" className="shrink-0" />
          {problem}
        </p>
      )}
    </div>
  );
}

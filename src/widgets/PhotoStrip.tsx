import { useState } from "react";
import { useLazyModule } from "../lib/hooks";

const loadLightbox = () => import("./PhotoLightbox");

type PhotoStripProps = {
  photos: readonly string[];
  /** What one of them is called, such as "Buyer's photo". */
  name?: string;
  /** Classes for the size of each. */
  size?: string;
};

/** Small photos in a row; each opens over the whole screen. */
export function PhotoStrip({ photos, name = "Photo", size = "size-20" }: PhotoStripProps) {
  const [shown, setShown] = useState<number | null>(null);
  const lightbox = useLazyModule(loadLightbox, shown !== null);
  if (photos.length === 0) return null;
  return (
    <>
      <ul aria-label={`${name}s`} className="flex flex-wrap gap-2">
        {photos.map((photo, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: somebody may have added a photo twice.
          <li key={at}>
            <button
              type="button"
              aria-label={`Open photo ${at + 1}`}
              onClick={() => setShown(at)}
              className={`block overflow-hidden rounded-card border border-line bg-image-surface ${size}`}
            >
              <img src={photo} alt="" loading="lazy" className="size-full object-cover" />
            </button>
          </li>
        ))}
      </ul>
      {lightbox && shown !== null && (
        <lightbox.PhotoLightbox
          photos={photos}
          title="Photo"
          alt={`${name}, enlarged`}
          start={shown}
          onClose={() => setShown(null)}
        />
      )}
    </>
  );
}

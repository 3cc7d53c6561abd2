import { useState } from "react";
import { useLang } from "../base/lang";
import { useLazyModule } from "../lib/hooks";

const loadLightbox = () => import("./PhotoLightbox");

type PhotoStripProps = {
  photos: readonly string[];
  /** A name for the photos, such as "Buyer's photos". */
  name?: string;
  /** Classes that set each photo's size. */
  size?: string;
};

/** A row of small photos that open full screen. */
export function PhotoStrip({ photos, name, size = "size-20" }: PhotoStripProps) {
  const [shown, setShown] = useState<number | null>(null);
  const lightbox = useLazyModule(loadLightbox, shown !== null);
  const { t } = useLang();
  if (photos.length === 0) return null;
  const label = name ?? t("Photos", "ছবি");
  return (
    <>
      <ul aria-label={label} className="flex flex-wrap gap-2">
        {photos.map((photo, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: somebody may have added a photo twice.
          <li key={at}>
            <button
              type="button"
              aria-label={t(`Open photo ${at + 1}`, `${at + 1} নম্বর ছবি বড় করুন`)}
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
          alt={label}
          start={shown}
          onClose={() => setShown(null)}
        />
      )}
    </>
  );
}

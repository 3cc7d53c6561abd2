/*
 * Shows one large photo with a strip of small ones below it, and a click on a small one makes it
 * the large one. The strip appears only from two photos on. Without photos the frame stays, empty
 * but with its full size.
 */
import { useState } from "react";
import { useLang } from "../../base/lang";
import { proxiedImageUrl } from "../../platform/proxied-image";

type LotPhotosProps = { images: readonly string[]; title: string };

/** The photos of a lot; the selected one is large. */
export function LotPhotos({ images, title }: LotPhotosProps) {
  const { t } = useLang();
  const [shown, setShown] = useState(0);
  // The state holds a position, not an address. If the list gets shorter, say from five photos to
  // three while the fifth is selected, position 4 finds nothing and the first photo is shown
  // instead.
  const photo = images[shown] ?? images[0];
  return (
    <div className="grid gap-2">
      <div className="flex aspect-square max-h-[28rem] w-full items-center justify-center overflow-hidden rounded-card bg-image-surface md:aspect-[3/2]">
        {photo && (
          <img src={proxiedImageUrl(photo)} alt={title} className="size-full object-contain" />
        )}
      </div>
      {images.length > 1 && (
        <div className="flex gap-2 overflow-x-auto p-1">
          {images.map((image, at) => (
            <button
              key={image}
              type="button"
              aria-label={`${t("Photo", "ছবি")} ${at + 1}`}
              aria-pressed={at === shown}
              onClick={() => setShown(at)}
              className="size-16 shrink-0 overflow-hidden rounded-card border border-line bg-image-surface aria-pressed:border-ink"
            >
              <img
                src={proxiedImageUrl(image)}
                alt=""
                loading="lazy"
                className="size-full object-contain"
              />
            </button>
          ))}
        </div>
      )}
    </div>
  );
}

/*
 * Lays one photo of a list over the whole screen and lets people page, zoom and pan. Swipes, arrow
 * keys and the two buttons share one function that picks the next photo and resets the view, so a
 * new photo starts without the zoom of the last. The gesture hook owns scale and offset, which are
 * applied here as a CSS transform. Closing is left to the parent through a callback.
 */
import { ChevronLeft, ChevronRight, X } from "lucide-react";
import { useRef, useState } from "react";
import { useLang } from "../base/lang";
import { Modal } from "./Modal";
import { useArrowKeys } from "./use-arrow-keys";
import { usePhotoGestures } from "./use-photo-gestures";

type PhotoLightboxProps = {
  photos: readonly string[];
  alt: string;
  /** The dialog's name; by default that of the photos. */
  title?: string;
  /**
   * Zero-based, and read only on mounting: a later change of this prop doesn't move an open
   * lightbox.
   */
  start: number;
  onClose: () => void;
};

const ROUND =
  "absolute z-1 flex size-11 items-center justify-center rounded-full bg-ink/60 text-white hover:bg-ink";

/** Shows photos full screen, with zoom. */
export function PhotoLightbox({ photos, alt, title = alt, start, onClose }: PhotoLightboxProps) {
  const { t } = useLang();
  const [wanted, setWanted] = useState(start);
  // Keeps the index valid if the list gets shorter while open: with 4 wanted and 3 photos left, it
  // shows index 2.
  const index = Math.min(wanted, photos.length - 1);
  const area = useRef<HTMLDivElement>(null);
  // `turn` is hoisted, so it can be passed before its declaration. It uses `reset`, which this
  // same line defines, so the hook may call it only later, from an event.
  const { view, reset, hasMoved, handlers } = usePhotoGestures(area, turn);
  const isZoomed = view.scale > 1;

  function turn(by: 1 | -1) {
    // Adding the length keeps the remainder from being negative. With 5 photos, going back from 0
    // gives (0 - 1 + 5) % 5 = 4, and going on from 4 gives 10 % 5 = 0.
    setWanted((index + by + photos.length) % photos.length);
    reset();
  }

  useArrowKeys(turn);

  return (
    <Modal open onClose={onClose} title={title} place="screen" className="bg-[#0B0B0C]!">
      {/* biome-ignore lint/a11y/noStaticElementInteractions: Escape and the button close it, too. */}
      {/* biome-ignore lint/a11y/useKeyWithClickEvents: as above. */}
      <div
        ref={area}
        {...handlers}
        onClick={({ target }) => {
          // A drag that ends beside the photo also fires a click, which must not close the
          // lightbox.
          if (!(target instanceof HTMLImageElement) && !hasMoved()) onClose();
        }}
        className="flex h-full touch-none select-none items-center justify-center overflow-hidden p-2 sm:p-14"
      >
        <img
          src={photos[index]}
          alt={alt}
          draggable={false}
          className={`max-h-full max-w-full object-contain ${isZoomed ? "cursor-grab active:cursor-grabbing" : "transition-transform duration-200"}`}
          style={{ transform: `translate(${view.x}px, ${view.y}px) scale(${view.scale})` }}
        />
      </div>
      <button
        type="button"
        aria-label={t("Close", "বন্ধ করুন")}
        onClick={onClose}
        className={`${ROUND} top-3 right-3`}
      >
        <X size={20} aria-hidden="true" />
      </button>
      {photos.length > 1 && (
        <>
          <p className="absolute top-3 left-3 flex h-11 items-center rounded-full bg-ink/60 px-4 text-sm text-white tabular-nums">
            {index + 1} / {photos.length}
          </p>
          <button
            type="button"
            aria-label={t("Previous photo", "আগের ছবি")}
            onClick={() => turn(-1)}
            className={`${ROUND} top-1/2 left-3 -translate-y-1/2 max-sm:hidden`}
          >
            <ChevronLeft aria-hidden="true" />
          </button>
          <button
            type="button"
            aria-label={t("Next photo", "পরের ছবি")}
            onClick={() => turn(1)}
            className={`${ROUND} top-1/2 right-3 -translate-y-1/2 max-sm:hidden`}
          >
            <ChevronRight aria-hidden="true" />
          </button>
        </>
      )}
      {!isZoomed && (
        <p className="pointer-events-none absolute inset-x-0 bottom-4 text-center text-white/70 text-xs max-sm:hidden">
          {t(
            "Scroll to zoom · Drag to pan · Esc to close",
            "স্ক্রল করলে বড় হবে · টেনে সরান · Esc চাপলে বন্ধ",
          )}
        </p>
      )}
    </Modal>
  );
}

/*
 * Shows one item at a time in a full-screen modal, with arrows, keys, swipes and thumbnails to
 * move between them. It keeps its own index while open: `start` sets it once, and `onClose` hands
 * the last one back to the parent. The previous and next controls go through `turn`, whereas a
 * thumbnail sets the index directly.
 */
import { ChevronLeft, ChevronRight, X } from "lucide-react";
import { useState } from "react";
import { useLang } from "../../base/lang";
import { Modal } from "../../widgets/Modal";
import { useArrowKeys } from "../../widgets/use-arrow-keys";
import { useSwipe } from "../../widgets/use-swipe";
import { ProductVideoPlayer, VideoThumb } from "./ProductVideoPlayer";
import { type GalleryProps, type MediaItem, mediaLabel, wrapIndex } from "./product-media";

const roundButton =
  "flex size-11 items-center justify-center rounded-full bg-ink/60 text-white hover:bg-ink";

type MediaLightboxProps = Pick<GalleryProps, "items" | "title"> & {
  /**
   * Read only when the component mounts. A later change has no effect until it is closed and
   * opened again.
   */
  start: number;
  /** Receives the item shown last. */
  onClose: (index: number) => void;
};

/** Shows photos and video in full screen. */
export function MediaLightbox({ items, title, start, onClose }: MediaLightboxProps) {
  const { t } = useLang();
  // May point past the end if the list shrinks while the view is open, so the code below uses the
  // clamped `index` instead. With an empty list that becomes -1, `item` is undefined and no media
  // is drawn.
  const [wanted, setIndex] = useState(start);
  // The seller may have removed photos in the meantime.
  const index = Math.min(wanted, items.length - 1);
  // Counts from the clamped index. If `wanted` is 5 but three items are left, item 2 is on screen,
  // and a step back asks for 1 rather than 4.
  const turn = (by: number) => setIndex(wrapIndex(index + by, items.length));
  const item = items[index];
  const label = mediaLabel(items, index, t);
  useArrowKeys(turn);

  // The modal's own closing and the X button both come through here, so either way the parent
  // learns which item was on screen.
  const close = () => onClose(index);
  // These handlers go on the media area only. The thumbnail row scrolls sideways itself, and a
  // swipe there shouldn't turn the page as well.
  const swipe = useSwipe(turn);
  return (
    <Modal
      open
      onClose={close}
      title={`${title} — ${label}`}
      place="screen"
      className="bg-[#0B0B0C]! text-white!"
    >
      <div className="flex h-full flex-col">
        <div className="flex items-center justify-between p-3">
          <span className="pl-2 text-sm tabular-nums">
            {index + 1} / {items.length}
          </span>
          <button
            type="button"
            aria-label={t("Close full screen view", "বড় ছবি বন্ধ করুন")}
            onClick={close}
            className={roundButton}
          >
            <X size={20} aria-hidden="true" />
          </button>
        </div>
        <div
          className="relative flex min-h-0 flex-1 items-center justify-center sm:px-20"
          {...swipe}
        >
          {item && <Shown item={item} title={title} label={label} />}
          {items.length > 1 && (
            <>
              <button
                type="button"
                aria-label={t("Previous", "আগেরটি")}
                onClick={() => turn(-1)}
                className={`absolute left-3 ${roundButton}`}
              >
                <ChevronLeft aria-hidden="true" />
              </button>
              <button
                type="button"
                aria-label={t("Next", "পরেরটি")}
                onClick={() => turn(1)}
                className={`absolute right-3 ${roundButton}`}
              >
                <ChevronRight aria-hidden="true" />
              </button>
            </>
          )}
        </div>
        {items.length > 1 && <LightboxThumbnails items={items} index={index} onIndex={setIndex} />}
      </div>
    </Modal>
  );
}

/**
 * A video starts by itself here, unlike in the galleries on the page, because the visitor has
 * already chosen to open it large. Photos are fitted inside the space without cropping.
 */
const Shown = ({ item, title, label }: { item: MediaItem; title: string; label: string }) =>
  item.kind === "photo" ? (
    <img
      src={item.src}
      alt={`${title} — ${label.toLowerCase()}`}
      className="max-h-full max-w-full object-contain"
    />
  ) : (
    <div className="aspect-video w-full max-w-[960px]">
      <ProductVideoPlayer video={item.video} title={title} autoplay />
    </div>
  );

/**
 * Used as a ref, so React calls it with the element when a thumbnail becomes current, and with
 * null when it stops being so. It has to stay a module-level function: an inline one would be new
 * on every render, and React would call it again each time, pulling the row back while someone
 * scrolls it.
 */
function bringIntoView(thumbnail: HTMLElement | null) {
  thumbnail?.scrollIntoView?.({ block: "nearest", inline: "center" });
}

/**
 * Only the current thumbnail gets the ref, so moving by key, swipe or arrow also scrolls the row
 * to the matching thumbnail and centres it.
 */
const LightboxThumbnails = ({ items, index, onIndex }: Omit<GalleryProps, "title">) => {
  const { t } = useLang();
  return (
    <ul
      aria-label={t("All product media", "পণ্যের সব ছবি ও ভিডিও")}
      className="mx-auto flex max-w-full gap-2 overflow-x-auto p-3 pb-[calc(0.75rem+env(safe-area-inset-bottom))]"
    >
      {items.map((item, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a photo may stand there twice.
        <li key={at}>
          <button
            ref={at === index ? bringIntoView : undefined}
            type="button"
            aria-label={mediaLabel(items, at, t)}
            aria-current={at === index ? "true" : undefined}
            onClick={() => onIndex(at)}
            className={`block size-14 overflow-hidden rounded-card border-2 bg-white ${at === index ? "border-white" : "border-transparent opacity-60"}`}
          >
            {item.kind === "photo" ? (
              <img src={item.src} alt="" className="size-full object-contain" />
            ) : (
              <VideoThumb video={item.video} size={24} />
            )}
          </button>
        </li>
      ))}
    </ul>
  );
};

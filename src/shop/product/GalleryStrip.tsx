/*
 * Renders a product's media as a horizontal scroll-snap row with a counter, dots and a shortcut to
 * the video. The parent owns the index, and the row's scroll position has to agree with it in both
 * directions. A swipe reports its item through `onIndex`, while a dot, the shortcut or the parent
 * changes the index and an effect then moves the row. `swipedTo` tells the two cases apart, so the
 * effect doesn't scroll again after a swipe.
 */
import { Play } from "lucide-react";
import { useEffect, useRef } from "react";
import { useLang } from "../../base/lang";
import { buttonClass } from "../../widgets/button-class";
import { ProductVideoPlayer, VideoThumb } from "./ProductVideoPlayer";
import { type GalleryProps, mediaLabel } from "./product-media";

/** Shows one photo or video at a time; swipe for the next. */
export function GalleryStrip({
  items,
  title,
  index,
  onIndex,
  onFullScreen,
}: GalleryProps & { onFullScreen: () => void }) {
  const { t } = useLang();
  const strip = useRef<HTMLUListElement>(null);
  /** The item reached by swiping. Any other change of the index scrolls the strip. */
  const swipedTo = useRef(0);

  // A row mounted with index 2 still has `swipedTo` at 0, so the first run moves it to the right
  // item. With index 0 the row already stands there and nothing happens.
  useEffect(() => {
    const element = strip.current;
    if (!element || swipedTo.current === index) return;
    swipedTo.current = index;
    // Each item is as wide as the row, so index 2 in a 360 px row lies at 720 px. A smooth scroll
    // would pass the items in between, and `followSwipe` would report those as swipes.
    element.scrollTo?.({ left: index * element.clientWidth, behavior: "instant" });
  }, [index]);

  function followSwipe({ scrollLeft, clientWidth }: HTMLElement) {
    // The item changes at the halfway point: in a 360 px row, 170 px gives 0 and 190 px gives 1.
    // `Math.max` prevents a division by zero while the row has no width.
    const at = Math.round(scrollLeft / Math.max(1, clientWidth));
    // Scroll events come in quick succession, so the parent hears only of a change. The event that
    // follows the effect's own scroll ends here too, as the row then stands at `index`.
    if (at === index || at >= items.length) return;
    // Recorded together with the report, so the effect finds it equal to the new index and leaves
    // the moving row alone.
    swipedTo.current = at;
    onIndex(at);
  }

  // This is -1 without a video, which keeps the shortcut button away. The button also goes while
  // the video is the current item.
  const videoAt = items.findIndex(({ kind }) => kind === "video");
  return (
    <div>
      <div className="relative">
        <ul
          ref={strip}
          aria-label={t("Product media", "পণ্যের ছবি ও ভিডিও")}
          onScroll={({ currentTarget }) => followSwipe(currentTarget)}
          className="flex snap-x snap-mandatory overflow-x-auto rounded-card bg-image-surface [scrollbar-width:none]"
        >
          {items.map((item, at) => {
            const label = mediaLabel(items, at, t).toLowerCase();
            return (
              // biome-ignore lint/suspicious/noArrayIndexKey: a photo may stand there twice.
              <li key={at} className="aspect-square w-full shrink-0 snap-center snap-always">
                {item.kind === "photo" ? (
                  <button
                    type="button"
                    aria-label={t(`Open ${label} full screen`, `বড় করে দেখুন: ${label}`)}
                    onClick={() => {
                      // The full-screen view starts at the current index, and a photo tapped in
                      // the middle of a swipe may not be current yet.
                      onIndex(at);
                      onFullScreen();
                    }}
                    className="block size-full focus-visible:-outline-offset-2"
                  >
                    <img
                      src={item.src}
                      alt={`${title} — ${label}`}
                      loading={at === 0 ? "eager" : "lazy"}
                      fetchPriority={at === 0 ? "high" : undefined}
                      className="size-full object-contain"
                    />
                  </button>
                ) : at === index ? (
                  <ProductVideoPlayer video={item.video} title={title} />
                ) : (
                  // The video player is larger than the page itself, so it loads only when
                  // visible.
                  <VideoThumb video={item.video} size={56} />
                )}
              </li>
            );
          })}
        </ul>
        {items.length > 1 && (
          <span className="absolute top-3 right-3 rounded-full bg-ink/75 px-2.5 py-1 font-semibold text-white text-xs tabular-nums">
            {index + 1}/{items.length}
          </span>
        )}
      </div>
      {items.length > 1 && <Dots items={items} index={index} onIndex={onIndex} />}
      {videoAt >= 0 && index !== videoAt && (
        <button
          type="button"
          onClick={() => onIndex(videoAt)}
          className={`${buttonClass("plain", "small")} w-full`}
        >
          <Play size={16} fill="currentColor" aria-hidden="true" />
          {t("Watch the product video", "পণ্যের ভিডিও দেখুন")}
        </button>
      )}
    </div>
  );
}

/**
 * One button per item, with a play icon in place of the dot for a video. The buttons share the
 * width of the row and shrink when there are many, but they keep their height as a touch target.
 */
const Dots = ({ items, index, onIndex }: Omit<GalleryProps, "title">) => {
  const { t } = useLang();
  return (
    <div className="flex justify-center">
      {items.map((item, at) => {
        const isCurrent = at === index;
        const label = mediaLabel(items, at, t);
        return (
          <button
            // biome-ignore lint/suspicious/noArrayIndexKey: a photo may stand there twice.
            key={at}
            type="button"
            aria-label={t(`Show ${label.toLowerCase()}`, label)}
            aria-current={isCurrent ? "true" : undefined}
            onClick={() => onIndex(at)}
            className={`flex h-11 min-w-0 max-w-7 flex-1 items-center justify-center ${isCurrent ? "text-ink" : "text-line-strong"}`}
          >
            {item.kind === "video" ? (
              <Play size={12} fill="currentColor" aria-hidden="true" />
            ) : (
              <span className="size-2 rounded-full bg-current" />
            )}
          </button>
        );
      })}
    </div>
  );
};

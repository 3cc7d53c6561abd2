/*
 * Shows the current photo or video large beside a column of thumbnails. It holds no index of its
 * own: a thumbnail calls `onIndex`, and the parent passes the new index back, which changes both
 * the large item and the marked thumbnail. Pressing a large photo asks the parent for the
 * full-screen view.
 */
import { useLang } from "../../base/lang";
import { ZoomedPhoto } from "../../widgets/ZoomedPhoto";
import { ProductVideoPlayer, VideoThumb } from "./ProductVideoPlayer";
import { type GalleryProps, type MediaItem, mediaLabel } from "./product-media";

const GALLERY_ZOOM_SCALE = 2.2;

export function GalleryWithThumbnails({
  items,
  title,
  index,
  onIndex,
  onFullScreen,
}: GalleryProps & { onFullScreen: () => void }) {
  // An index outside the list gives undefined, hence the `?.` checks below, which then leave the
  // square empty.
  const item = items[index];
  const { t } = useLang();
  const label = mediaLabel(items, index, t);
  return (
    <div className="flex items-start gap-3">
      {items.length > 1 && <Thumbnails items={items} index={index} onIndex={onIndex} />}
      <div className="relative aspect-square min-w-0 flex-1 overflow-hidden rounded-card bg-image-surface">
        {item?.kind === "video" && <ProductVideoPlayer video={item.video} title={title} />}
        {item?.kind === "photo" && (
          <ZoomedPhoto
            src={item.src}
            alt={`${title} — ${label.toLowerCase()}`}
            label={t(`Open ${label.toLowerCase()} full screen`, `বড় করে দেখুন: ${label}`)}
            hint={t("Hover to zoom · click for full view", "মাউস রাখলে বড় দেখাবে, চাপলে পুরোটা")}
            scale={GALLERY_ZOOM_SCALE}
            onPress={onFullScreen}
          />
        )}
      </div>
    </div>
  );
}

/**
 * Hovering is enough to select a photo, but a video needs a click, so a pointer on its way down
 * the column doesn't swap in the player. Nothing is drawn for a single item, as the caller leaves
 * the column out.
 */
function Thumbnails({ items, index, onIndex }: Omit<GalleryProps, "title">) {
  const { t } = useLang();
  // The image has an empty `alt` because the button around it already carries the label; otherwise
  // a screen reader could meet two names.
  const show = (item: MediaItem) =>
    item.kind === "photo" ? (
      <img src={item.src} alt="" className="size-full object-contain" />
    ) : (
      <VideoThumb video={item.video} size={26} />
    );
  return (
    <ul
      aria-label={t("Product media", "পণ্যের ছবি ও ভিডিও")}
      className="flex max-h-[560px] shrink-0 flex-col gap-2 overflow-y-auto"
    >
      {items.map((item, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a photo may stand there twice.
        <li key={at}>
          <button
            type="button"
            aria-label={mediaLabel(items, at, t)}
            aria-current={at === index ? "true" : undefined}
            onClick={() => onIndex(at)}
            onMouseEnter={item.kind === "photo" ? () => onIndex(at) : undefined}
            className={`block size-[60px] overflow-hidden rounded-card border bg-image-surface ${at === index ? "border-2 border-ink" : "border-line"}`}
          >
            {show(item)}
          </button>
        </li>
      ))}
    </ul>
  );
}

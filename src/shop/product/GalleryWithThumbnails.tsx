import { ZoomIn } from "lucide-react";
import { type PointerEvent, useState } from "react";
import { ProductVideoPlayer, VideoThumb } from "./ProductVideoPlayer";
import type { GalleryProps } from "./product-media";
import { type MediaItem, mediaLabel } from "./product-media";

const GALLERY_ZOOM_SCALE = 2.2;

export function GalleryWithThumbnails({
  items,
  title,
  index,
  onIndex,
  onFullScreen,
}: GalleryProps & { onFullScreen: () => void }) {
  const item = items[index];
  const label = mediaLabel(items, index);
  return (
    <div className="flex items-start gap-3">
      {items.length > 1 && (
        <Thumbnails items={items} title={title} index={index} onIndex={onIndex} />
      )}
      <div className="relative aspect-square min-w-0 flex-1 overflow-hidden rounded-card bg-image-surface">
        {item?.kind === "video" && <ProductVideoPlayer video={item.video} title={title} />}
        {item?.kind === "photo" && (
          <ZoomedPhoto
            src={item.src}
            alt={`${title} — ${label.toLowerCase()}`}
            label={`Open ${label.toLowerCase()} full screen`}
            onPress={onFullScreen}
          />
        )}
      </div>
    </div>
  );
}

function Thumbnails({ items, index, onIndex }: GalleryProps) {
  const show = (item: MediaItem) =>
    item.kind === "photo" ? (
      <img src={item.src} alt="" className="size-full object-contain" />
    ) : (
      <VideoThumb video={item.video} size={26} />
    );
  return (
    <ul
      aria-label="Product media"
      className="flex max-h-[560px] shrink-0 flex-col gap-2 overflow-y-auto"
    >
      {items.map((item, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a photo may stand there twice.
        <li key={at}>
          <button
            type="button"
            aria-label={mediaLabel(items, at)}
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

type ZoomedPhotoProps = { src: string; alt: string; label: string; onPress: () => void };

/** Grows under the mouse, around the place where it points. */
function ZoomedPhoto({ src, alt, label, onPress }: ZoomedPhotoProps) {
  const [center, setCenter] = useState<string | null>(null);
  const follow = ({ pointerType, clientX, clientY, currentTarget }: PointerEvent<HTMLElement>) => {
    if (pointerType === "touch") return;
    const { left, top, width, height } = currentTarget.getBoundingClientRect();
    const across = ((clientX - left) / width) * 100;
    const down = ((clientY - top) / height) * 100;
    setCenter(`${across}% ${down}%`);
  };
  return (
    <button
      type="button"
      aria-label={label}
      onClick={onPress}
      onPointerMove={follow}
      onPointerLeave={() => setCenter(null)}
      className="block size-full cursor-zoom-in!"
    >
      <img
        src={src}
        alt={alt}
        fetchPriority="high"
        className="size-full object-contain transition-transform duration-150"
        style={center ? { transformOrigin: center, scale: GALLERY_ZOOM_SCALE } : undefined}
      />
      {!center && (
        <span className="absolute right-3 bottom-3 flex items-center gap-1.5 rounded-full bg-white/90 px-3 py-1.5 text-muted text-xs">
          <ZoomIn size={14} aria-hidden="true" />
          Hover to zoom · click for full view
        </span>
      )}
    </button>
  );
}

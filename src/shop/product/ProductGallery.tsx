/*
 * Chooses the gallery layout by screen width and owns the index that the layouts and the
 * full-screen view share. Because the index lives here, turning a tablet or closing the
 * full-screen view keeps the same item on show.
 */
import { useState } from "react";
import { useLang } from "../../base/lang";
import { useLazyModule, useMediaQuery } from "../../lib/hooks";
import type { ProductVideo } from "../product-video";
import { GalleryStrip } from "./GalleryStrip";
import { GalleryWithThumbnails } from "./GalleryWithThumbnails";
import { type GalleryProps, mediaOf, wrapIndex } from "./product-media";

/**
 * The viewer is a separate download, requested once full screen is wanted. Until it arrives the
 * gallery simply stays on the page.
 */
const loadViewer = () => import("./MediaLightbox");

type ProductGalleryProps = { photos: string[]; video: ProductVideo | null; title: string };

/**
 * A product's photos and video: a swipeable strip on phones, thumbnails and zoom on wide screens.
 */
export function ProductGallery({ photos, video, title }: ProductGalleryProps) {
  const isWide = useMediaQuery("(min-width: 768px)");
  const [wanted, setWanted] = useState(0);
  const [isFullScreen, setIsFullScreen] = useState(false);
  const viewer = useLazyModule(loadViewer, isFullScreen);

  const { t } = useLang();
  const items = mediaOf(photos, video);
  // This return has to stay below the hooks, since React needs the same hooks on every render.
  if (items.length === 0) {
    return (
      <div className="flex aspect-square items-center justify-center rounded-card bg-image-surface text-muted">
        {t("No photo provided", "ছবি নেই")}
      </div>
    );
  }
  // The index is limited at each render, so a list that shrinks from five items to three shows the
  // last one instead of nothing.
  const shared: GalleryProps = {
    items,
    title,
    index: Math.min(wanted, items.length - 1),
    onIndex: (index) => setWanted(wrapIndex(index, items.length)),
  };
  const Gallery = isWide ? GalleryWithThumbnails : GalleryStrip;
  return (
    <>
      <Gallery {...shared} onFullScreen={() => setIsFullScreen(true)} />
      {isFullScreen && viewer && (
        <viewer.MediaLightbox
          items={items}
          title={title}
          start={shared.index}
          onClose={(index) => {
            // Carries the position back, so the gallery stands at the item last seen in full
            // screen.
            setWanted(index);
            setIsFullScreen(false);
          }}
        />
      )}
    </>
  );
}

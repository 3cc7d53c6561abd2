import { ChevronLeft, ChevronRight } from "lucide-react";
import { type ReactNode, useRef, useState } from "react";
import { useModule } from "../../lib/hooks";
import { ZoomedPhoto } from "../../widgets/ZoomedPhoto";
import type { Gone } from "./gone";

const HOVER_ZOOM_FACTOR = 2.4;
const SCROLL_PX = 140;

const LABELS: Record<Gone, string> = {
  "auction ended": "Auction ended",
  sold: "Sold Out",
  unavailable: "No Longer Available",
};

const loadLightbox = () => import("../../widgets/PhotoLightbox");

type PickGalleryProps = { photos: readonly string[]; name: string; gone: Gone | null };

export function PickGallery({ photos, name, gone }: PickGalleryProps) {
  const [wanted, setWanted] = useState(0);
  const index = Math.min(wanted, Math.max(0, photos.length - 1));
  return (
    <div className="grid gap-3">
      <PickMainPhoto photos={photos} name={name} index={index} gone={gone} />
      {photos.length > 1 && <Thumbnails photos={photos} index={index} onPick={setWanted} />}
    </div>
  );
}

function PickMainPhoto({ photos, name, index, gone }: PickGalleryProps & { index: number }) {
  const [isFullScreen, setIsFullScreen] = useState(false);
  const lightbox = useModule(loadLightbox, isFullScreen);
  const photo = photos[index];
  return (
    <div className="relative aspect-square overflow-hidden rounded-card bg-image-surface">
      {photo && !gone && (
        <ZoomedPhoto
          src={photo}
          alt={name}
          label="View full-screen"
          hint="Hover to zoom"
          scale={HOVER_ZOOM_FACTOR}
          isCropped
          onPress={() => setIsFullScreen(true)}
        />
      )}
      {photo && gone && (
        <>
          <img src={photo} alt={name} className="size-full object-cover opacity-60 grayscale" />
          <span className="absolute inset-0 m-auto h-fit w-fit rounded-full bg-ink/85 px-5 py-2.5 font-semibold text-white">
            {LABELS[gone]}
          </span>
        </>
      )}
      {isFullScreen && lightbox && (
        <lightbox.PhotoLightbox
          photos={photos}
          alt={name}
          start={index}
          onClose={() => setIsFullScreen(false)}
        />
      )}
    </div>
  );
}

type ThumbnailsProps = {
  photos: readonly string[];
  index: number;
  onPick: (index: number) => void;
};

function Thumbnails({ photos, index, onPick }: ThumbnailsProps) {
  const row = useRef<HTMLUListElement>(null);
  const scroll = (left: number) => row.current?.scrollBy({ left, behavior: "smooth" });
  return (
    <div className="flex items-center gap-1">
      <ScrollButton label="Scroll photos left" onPress={() => scroll(-SCROLL_PX)}>
        <ChevronLeft size={20} aria-hidden="true" />
      </ScrollButton>
      <ul ref={row} className="flex min-w-0 flex-1 gap-2 overflow-x-auto [scrollbar-width:none]">
        {photos.map((photo, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a photo may stand there twice.
          <li key={at} className="shrink-0">
            <button
              type="button"
              aria-label={`Photo ${at + 1}`}
              aria-pressed={at === index}
              onClick={() => onPick(at)}
              className="block size-16 overflow-hidden rounded-card border-2 border-line bg-image-surface focus-visible:-outline-offset-2 aria-pressed:border-ink"
            >
              <img src={photo} alt="" loading="lazy" className="size-full object-cover" />
            </button>
          </li>
        ))}
      </ul>
      <ScrollButton label="Scroll photos right" onPress={() => scroll(SCROLL_PX)}>
        <ChevronRight size={20} aria-hidden="true" />
      </ScrollButton>
    </div>
  );
}

type ScrollButtonProps = { label: string; onPress: () => void; children: ReactNode };

const ScrollButton = ({ label, onPress, children }: ScrollButtonProps) => (
  <button
    type="button"
    aria-label={label}
    onClick={onPress}
    className="flex size-11 shrink-0 items-center justify-center rounded-card text-muted hover:bg-alt hover:text-ink"
  >
    {children}
  </button>
);

/*
 * Shows the photos of an item: one large photo with zoom and a full-screen view, and a row of
 * thumbnails to choose from. The chosen position is held at the top and passed down to both parts,
 * so the large photo and the marked thumbnail agree. An item that is gone shows its photo greyed
 * out under a label, without the zoom that opens the full screen. The full-screen viewer is loaded
 * when it is first asked for.
 */
import { ChevronLeft, ChevronRight } from "lucide-react";
import { type ReactNode, useRef, useState } from "react";
import { useLang } from "../../base/lang";
import { useLazyModule } from "../../lib/hooks";
import type { Sentence } from "../../lib/sentence";
import { ZoomedPhoto } from "../../widgets/ZoomedPhoto";
import type { Unavailability } from "./unavailability";

const HOVER_ZOOM_FACTOR = 2.4;
/**
 * How far one press moves the row. A thumbnail with its gap takes 72 px at Tailwind's default
 * sizes, so this is a little less than two of them.
 */
const SCROLL_PX = 140;

/**
 * The Record type requires a label for each kind of Unavailability.
 */
const LABELS: Record<Unavailability, Sentence> = {
  "auction ended": { en: "Auction ended", bn: "নিলাম শেষ" },
  sold: { en: "Sold Out", bn: "বিক্রি হয়ে গেছে" },
  unavailable: { en: "No Longer Available", bn: "আর পাওয়া যাচ্ছে না" },
};

const loadLightbox = () => import("../../widgets/PhotoLightbox");

type PickGalleryProps = { photos: readonly string[]; name: string; gone: Unavailability | null };

export function PickGallery({ photos, name, gone }: PickGalleryProps) {
  // The position last chosen, which may lie beyond the end if the list of photos has become
  // shorter since.
  const [wanted, setWanted] = useState(0);
  // Limits the position to the photos there are: a wanted 5 with 3 photos gives 2. For an empty
  // list the inner Math.max turns -1 into 0, so the index doesn't become negative.
  const index = Math.min(wanted, Math.max(0, photos.length - 1));
  return (
    <div className="grid gap-3">
      <PickMainPhoto photos={photos} name={name} index={index} gone={gone} />
      {photos.length > 1 && <Thumbnails photos={photos} index={index} onPick={setWanted} />}
    </div>
  );
}

/**
 * Without a photo just the empty surface is left, which keeps its square shape, so the layout
 * doesn't jump.
 */
function PickMainPhoto({ photos, name, index, gone }: PickGalleryProps & { index: number }) {
  // Starts the loading of the viewer and also decides whether it is shown. On the first press the
  // flag is true before the module has arrived, so the viewer appears as soon as both are there.
  const [isFullScreen, setIsFullScreen] = useState(false);
  const lightbox = useLazyModule(loadLightbox, isFullScreen);
  // Undefined for an empty list; the conditions below test for that.
  const photo = photos[index];
  const { t, say } = useLang();
  return (
    <div className="relative aspect-square overflow-hidden rounded-card bg-image-surface">
      {photo && !gone && (
        <ZoomedPhoto
          src={photo}
          alt={name}
          label={t("View full-screen", "বড় করে দেখুন")}
          hint={t("Hover to zoom", "মাউস রাখলে বড় দেখাবে")}
          scale={HOVER_ZOOM_FACTOR}
          isCropped
          onPress={() => setIsFullScreen(true)}
        />
      )}
      {photo && gone && (
        <>
          <img src={photo} alt={name} className="size-full object-cover opacity-60 grayscale" />
          <span className="absolute inset-0 m-auto h-fit w-fit rounded-full bg-ink/85 px-5 py-2.5 font-semibold text-white">
            {say(LABELS[gone])}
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
  /**
   * Gets the position and not the address, because the same photo may occur twice in the list.
   */
  onPick: (index: number) => void;
};

/**
 * Marks the current photo through aria-pressed, which also drives the darker border, so the look
 * and what screen readers hear can't differ.
 */
function Thumbnails({ photos, index, onPick }: ThumbnailsProps) {
  const row = useRef<HTMLUListElement>(null);
  const { t } = useLang();
  // A negative distance moves the row to the left. The browser stops at either end, so no limits
  // are checked here.
  const scroll = (left: number) => row.current?.scrollBy({ left, behavior: "smooth" });
  return (
    <div className="flex items-center gap-1">
      <ScrollButton
        label={t("Scroll photos left", "আগের ছবিগুলো")}
        onPress={() => scroll(-SCROLL_PX)}
      >
        <ChevronLeft size={20} aria-hidden="true" />
      </ScrollButton>
      <ul ref={row} className="flex min-w-0 flex-1 gap-2 overflow-x-auto [scrollbar-width:none]">
        {photos.map((photo, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a photo may stand there twice.
          <li key={at} className="shrink-0">
            <button
              type="button"
              aria-label={t(`Photo ${at + 1}`, `ছবি ${at + 1}`)}
              aria-pressed={at === index}
              onClick={() => onPick(at)}
              className="block size-16 overflow-hidden rounded-card border-2 border-line bg-image-surface focus-visible:-outline-offset-2 aria-pressed:border-ink"
            >
              <img src={photo} alt="" loading="lazy" className="size-full object-cover" />
            </button>
          </li>
        ))}
      </ul>
      <ScrollButton
        label={t("Scroll photos right", "পরের ছবিগুলো")}
        onPress={() => scroll(SCROLL_PX)}
      >
        <ChevronRight size={20} aria-hidden="true" />
      </ScrollButton>
    </div>
  );
}

type ScrollButtonProps = { label: string; onPress: () => void; children: ReactNode };

/**
 * The icons passed in are hidden from screen readers, so the label is the button's only name for
 * them.
 */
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

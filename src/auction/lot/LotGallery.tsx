/*
 * Shows one large photo with arrows, a counter and a strip of thumbnails, and opens a full-screen
 * viewer on a press. Arrows, swipes and thumbnails all change the same stored position, from which
 * the visible index is worked out on each render. The viewer is a separately imported module and
 * starts at the photo then showing. Without photos a placeholder takes the place of it all.
 */
import { ChevronLeft, ChevronRight } from "lucide-react";
import { type ReactNode, useState } from "react";
import { useLang } from "../../base/lang";
import { useLazyModule } from "../../lib/hooks";
import { useSwipe } from "../../widgets/use-swipe";

/**
 * Defined outside the component so that the hook gets the same function on every render.
 */
const loadLightbox = () => import("../../widgets/PhotoLightbox");

type LotGalleryProps = { photos: readonly string[]; title: string };

/** The photos of a lot, without cropping. */
export function LotGallery({ photos, title }: LotGalleryProps) {
  // The position last asked for, which may lie past the end if the list gets shorter. Read `index`
  // for the photo on screen.
  const [wanted, setWanted] = useState(0);
  const [isFullScreen, setIsFullScreen] = useState(false);
  const lightbox = useLazyModule(loadLightbox, isFullScreen);
  const count = photos.length;
  // With `wanted` at 4 and only 2 photos left, this gives 1. An empty list gives -1, which the
  // early return below keeps from being used as a photo position.
  const index = Math.min(wanted, count - 1);
  // Adding `count` before the remainder keeps the result from going negative. With 4 photos, a
  // step back from 0 gives (0 - 1 + 4) % 4 = 3, and a step on from 3 gives 8 % 4 = 0. A single
  // photo does not turn.
  const turn = (step: 1 | -1) => count > 1 && setWanted((index + step + count) % count);
  const swipe = useSwipe(turn);
  const { t } = useLang();

  // This return has to stay below the hooks, since React needs them called in the same order on
  // every render.
  if (count === 0) {
    return (
      <div className="flex aspect-square items-center justify-center rounded-card bg-image-surface text-muted lg:aspect-4/3">
        {t("No photo provided", "ছবি নেই")}
      </div>
    );
  }
  return (
    <div className="grid gap-2">
      <div
        {...swipe}
        className="relative aspect-square touch-pan-y overflow-hidden rounded-card bg-image-surface lg:aspect-4/3"
      >
        <button
          type="button"
          aria-label={t("View full-screen", "বড় করে দেখুন")}
          onClick={() => setIsFullScreen(true)}
          className="block size-full focus-visible:-outline-offset-2"
        >
          <img
            src={photos[index]}
            alt={title + (count > 1 ? ` (${index + 1}/${count})` : "")}
            fetchPriority="high"
            className="size-full object-contain"
          />
        </button>
        {count > 1 && (
          <>
            <Arrow label={t("Previous view", "আগের ছবি")} side="left-2" onPress={() => turn(-1)}>
              <ChevronLeft size={20} aria-hidden="true" />
            </Arrow>
            <Arrow label={t("Next view", "পরের ছবি")} side="right-2" onPress={() => turn(1)}>
              <ChevronRight size={20} aria-hidden="true" />
            </Arrow>
            <span className="pointer-events-none absolute right-3 bottom-3 rounded-full bg-ink/75 px-2.5 py-1 font-semibold text-white text-xs tabular-nums">
              {index + 1} / {count}
            </span>
          </>
        )}
      </div>
      {count > 1 && (
        <ul className="grid grid-cols-5 gap-2">
          {photos.map((photo, at) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a photo may stand there twice.
            <li key={at}>
              <button
                type="button"
                aria-label={t(`Show view ${at + 1}`, `ছবি ${at + 1}`)}
                aria-pressed={at === index}
                onClick={() => setWanted(at)}
                className="block aspect-square w-full overflow-hidden rounded-card border-2 border-line bg-image-surface aria-pressed:border-ink"
              >
                <img src={photo} alt="" loading="lazy" className="size-full object-contain" />
              </button>
            </li>
          ))}
        </ul>
      )}
      {isFullScreen && lightbox && (
        <lightbox.PhotoLightbox
          photos={photos}
          alt={title}
          start={index}
          onClose={() => setIsFullScreen(false)}
        />
      )}
    </div>
  );
}

/**
 * `side` is a complete Tailwind class such as "left-2", because Tailwind finds classes by scanning
 * the source for whole names.
 */
type ArrowProps = { label: string; side: string; onPress: () => void; children: ReactNode };

const Arrow = ({ label, side, onPress, children }: ArrowProps) => (
  <button
    type="button"
    aria-label={label}
    onClick={onPress}
    className={`absolute top-1/2 ${side} flex size-11 -translate-y-1/2 items-center justify-center rounded-full border border-line bg-white/90 hover:bg-white`}
  >
    {children}
  </button>
);

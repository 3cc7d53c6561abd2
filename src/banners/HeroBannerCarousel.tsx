import { useRef, useState } from "react";
import { useLang } from "../base/lang";
import { useMediaQuery } from "../lib/hooks";
import { Skeleton } from "../widgets/ListStates";
import { SlideControls, SlideDots } from "../widgets/SlideControls";
import { useSlides } from "../widgets/use-slides";
import { BannerCaption, bannerHasText } from "./BannerCaption";
import { BannerSlide } from "./BannerSlide";
import {
  BANNER_FRAMES,
  type BannerVariant,
  bannerFrameAspect,
  type MediaSize,
} from "./banner-frame";
import type { HeroBanner } from "./hero-banner";

const HEIGHTS: Record<BannerVariant, string> = {
  home: "h-[440px] sm:h-[480px] lg:h-[540px]",
  category: "h-[240px] sm:h-[340px] lg:h-[380px]",
};

/** The shape of the flattest banners, which most pages have. */
const KEPT_PLACES: Record<BannerVariant, string> = {
  home: HEIGHTS.home,
  category: "aspect-[4] md:aspect-[5]",
};

const CORNERS: Record<BannerVariant, string> = { home: "", category: "md:rounded-card" };

/** Reserves the space of the banners. The page shell inserts the first picture here. */
export const BannerPlaceholder = ({ variant = "category" }: { variant?: BannerVariant }) => (
  <div
    data-early="banner"
    className={`relative overflow-hidden bg-image-surface ${CORNERS[variant]} ${KEPT_PLACES[variant]}`}
  >
    <Skeleton className="h-full rounded-none" />
  </div>
);

/**
 * True for visitors who prefer reduced motion or save data: they get still pictures instead of
 * videos.
 */
const prefersStillMedia = (): boolean =>
  (window.matchMedia?.("(prefers-reduced-motion: reduce)").matches ?? false) ||
  (navigator as { connection?: { saveData?: boolean } }).connection?.saveData === true;

/** Returns the slides whose pictures may load: all that were shown, and the next one. */
function useWanted(shown: number, count: number): ReadonlySet<number> {
  const [wanted, setWanted] = useState<ReadonlySet<number>>(() => new Set([0, 1]));
  const further = [shown, (shown + 1) % count].filter((at) => !wanted.has(at));
  if (further.length > 0) setWanted(new Set([...wanted, ...further]));
  return wanted;
}

type HeroBannerCarouselProps = {
  /** In display order. */
  banners: readonly HeroBanner[];
  variant?: BannerVariant;
  /** The accessible name. */
  label?: string;
  /** Keeps the size of `BannerPlaceholder`, which was shown before, if pictures are shown whole. */
  isInKeptPlace?: boolean;
  /** Overrides the device, for previews of the phone version. */
  isPhone?: boolean;
};

/** Shows the staff's banners as a slideshow; nothing when there are none. */
export const HeroBannerCarousel = (carousel: HeroBannerCarouselProps) =>
  carousel.banners.length > 0 && <Carousel {...carousel} />;

function Carousel({
  banners,
  variant = "category",
  label = "Featured",
  isInKeptPlace = false,
  isPhone: isForPhone,
}: HeroBannerCarouselProps) {
  const count = banners.length;
  const { t } = useLang();
  const place = useRef<HTMLElement>(null);
  const isNarrow = useMediaQuery("(max-width: 767px)");
  const isPhone = isForPhone ?? isNarrow;
  const [isStill] = useState(prefersStillMedia);
  const [isHovered, setIsHovered] = useState(false);
  // Pauses the slideshow for keyboard users, who would otherwise lose the focused link.
  const [isAtKeyboard, setIsAtKeyboard] = useState(false);
  const [playing, setPlaying] = useState<string | null>(null);
  const [measured, setMeasured] = useState<MediaSize | null>(null);
  const { shown, go, isPaused, setIsPaused, touch } = useSlides(
    banners.map(({ durationSec }) => durationSec),
    isStill || isHovered || isAtKeyboard || playing !== null,
  );
  const wanted = useWanted(shown, count);
  // The banner may be removed while its video plays.
  if (playing !== null && banners[shown]?.id !== playing) setPlaying(null);

  // The first banner decides: if its picture must be shown whole, the frame gets its shape.
  // Otherwise pictures fill a fixed frame.
  const isWhole = banners[0]?.fit === "whole";
  const isBelow = isWhole && isPhone;
  const { maxHeight, phone, wide } = BANNER_FRAMES[variant];
  const [, flattest] = isPhone ? phone : wide;
  const ratio = isInKeptPlace ? flattest : bannerFrameAspect(banners, variant, isPhone, measured);
  const maxWidth = isWhole && variant === "category" ? Math.round(ratio * maxHeight) : undefined;

  // Makes light text readable before the picture has loaded.
  const ground = !isWhole && banners[shown]?.tone === "light" ? "bg-[#111]" : "bg-image-surface";

  /**
   * Moves the focus to the slideshow when the focused link or button disappears, so that the
   * arrow keys still work.
   */
  const keepFocus = () => place.current?.focus({ preventScroll: true });
  const onGo = (to: number) => {
    setPlaying(null);
    go(to);
  };
  const onSize = (size: MediaSize) => {
    if (size.width !== measured?.width || size.height !== measured.height) setMeasured(size);
  };

  return (
    <section
      ref={place}
      aria-label={label}
      aria-roledescription={t("carousel", "স্লাইড শো")}
      style={{ maxWidth }}
      // Otherwise a swipe to the right goes back in the browser's history.
      className="-outline-offset-2 mx-auto w-full touch-pan-y touch-pinch-zoom"
      tabIndex={-1}
      onFocus={({ target }) => setIsAtKeyboard(target.matches(":focus-visible"))}
      onBlur={() => setIsAtKeyboard(false)}
      onPointerEnter={({ pointerType }) => setIsHovered(pointerType === "mouse")}
      onPointerLeave={() => setIsHovered(false)}
      onKeyDown={({ key, target }) => {
        const step = { ArrowRight: 1, ArrowLeft: -1 }[key];
        // The video player uses the arrow keys itself.
        if (!step || count < 2 || playing !== null) return;
        if ((target as Element).closest("[role=group]")) keepFocus();
        onGo(shown + step);
      }}
      {...(playing === null && touch)}
    >
      <div
        style={isWhole ? { aspectRatio: ratio, maxHeight } : undefined}
        className={`relative isolate overflow-hidden ${CORNERS[variant]} ${ground} ${isWhole ? "" : HEIGHTS[variant]}`}
      >
        {banners.map((banner, at) => (
          <BannerSlide
            key={banner.id}
            banner={banner}
            label={t(`${at + 1} of ${count}`, `${count}টির ${at + 1} নম্বর`)}
            variant={variant}
            isFirst={at === 0}
            isCurrent={at === shown}
            isWanted={wanted.has(at)}
            isPhone={isPhone}
            isStill={isStill}
            hasWords={!isBelow}
            isPlaying={playing === banner.id}
            onPlay={(isPlaying) => {
              if (!isPlaying) keepFocus();
              setPlaying(isPlaying ? banner.id : null);
            }}
            onSize={at === 0 && !banner.mediaW ? onSize : undefined}
          />
        ))}
        {count > 1 && playing === null && !isBelow && (
          <SlideControls
            count={count}
            shown={shown}
            onGo={onGo}
            isPaused={isPaused}
            onPause={isStill ? undefined : setIsPaused}
            className="absolute inset-x-0 bottom-1 z-2 mx-auto w-max rounded-full bg-black/45 text-white md:bottom-3"
          />
        )}
      </div>
      {isBelow && count > 1 && <SlideDots count={count} shown={shown} onGo={onGo} />}
      {isBelow && banners.some(bannerHasText) && (
        // All captions share the space of the longest, so that the content below doesn't move.
        <div className="grid bg-[#111] px-4 py-5">
          {banners.map((banner, at) => (
            <div
              key={banner.id}
              className={`col-start-1 row-start-1 ${at === shown && playing === null ? "" : "invisible"}`}
            >
              <BannerCaption
                isUnder
                banner={banner}
                variant={variant}
                isPageTitle={at === 0 && variant === "home"}
              />
            </div>
          ))}
        </div>
      )}
    </section>
  );
}

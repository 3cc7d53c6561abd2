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

const CORNERS: Record<BannerVariant, string> = { home: "", category: "md:rounded-card" };

/** Keeps the place of banners that may come; the page shell puts the first picture there. */
export const BannerPlaceholder = ({ variant = "category" }: { variant?: BannerVariant }) => (
  <div
    data-early="banner"
    className={`relative overflow-hidden bg-image-surface ${CORNERS[variant]} ${HEIGHTS[variant]}`}
  >
    <Skeleton className="h-full rounded-none" />
  </div>
);

/** Whoever wants no motion, or pays for every megabyte, gets pictures that stand still. */
const prefersStillMedia = (): boolean =>
  (window.matchMedia?.("(prefers-reduced-motion: reduce)").matches ?? false) ||
  (navigator as { connection?: { saveData?: boolean } }).connection?.saveData === true;

/** The slides whose pictures may load: each that was shown, and the one after it. */
function useWanted(shown: number, count: number): ReadonlySet<number> {
  const [wanted, setWanted] = useState<ReadonlySet<number>>(() => new Set([0, 1]));
  const further = [shown, (shown + 1) % count].filter((at) => !wanted.has(at));
  if (further.length > 0) setWanted(new Set([...wanted, ...further]));
  return wanted;
}

type HeroBannerCarouselProps = {
  /** In the order in which they come. */
  banners: readonly HeroBanner[];
  variant?: BannerVariant;
  /** Names them for screen readers. */
  label?: string;
  /** They stand exactly where `BannerPlaceholder` has kept their place. */
  isInKeptPlace?: boolean;
  /** Whether they are for a phone, where that is not the one they are shown on. */
  isPhone?: boolean;
};

/** Staff's banners, one after another; nothing without any. */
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
  // Whoever goes by keyboard would lose the link that has the focus.
  const [isAtKeyboard, setIsAtKeyboard] = useState(false);
  const [playing, setPlaying] = useState<string | null>(null);
  const [measured, setMeasured] = useState<MediaSize | null>(null);
  const { shown, go, isPaused, setIsPaused, touch } = useSlides(
    banners.map(({ durationSec }) => durationSec),
    isStill || isHovered || isAtKeyboard || playing !== null,
  );
  const wanted = useWanted(shown, count);
  // Its banner may be taken off the page while somebody watches.
  if (playing !== null && banners[shown]?.id !== playing) setPlaying(null);

  // The first picture decides: one that is shown whole makes the frame, others fill it.
  const isWhole = banners[0]?.fit === "whole" && !isInKeptPlace;
  const isBelow = isWhole && isPhone;
  const ratio = bannerFrameAspect(banners, variant, isPhone, measured);
  const { maxHeight } = BANNER_FRAMES[variant];
  const maxWidth = isWhole && variant === "category" ? Math.round(ratio * maxHeight) : undefined;

  // Words can be read before the picture has come.
  const ground = !isWhole && banners[shown]?.tone === "light" ? "bg-[#111]" : "bg-image-surface";

  /** For when the link or button that has it goes away: the next key has to arrive here, too. */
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
      // Else the browser takes a swipe to the right for its own way back.
      className="-outline-offset-2 mx-auto w-full touch-pan-y touch-pinch-zoom"
      tabIndex={-1}
      onFocus={({ target }) => setIsAtKeyboard(target.matches(":focus-visible"))}
      onBlur={() => setIsAtKeyboard(false)}
      onPointerEnter={({ pointerType }) => setIsHovered(pointerType === "mouse")}
      onPointerLeave={() => setIsHovered(false)}
      onKeyDown={({ key, target }) => {
        const step = { ArrowRight: 1, ArrowLeft: -1 }[key];
        // A player has its own use for them.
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
        // All in the space of the longest, so that the page below stays where it is.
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

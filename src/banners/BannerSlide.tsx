/*
 * Stacks the layers of one banner: its media, then the shaded text or a link over the whole
 * picture, then the play button or the player. The caller decides which slide is current, which
 * may load and whether a film plays; the slide reports presses through onPlay and holds no playing
 * state of its own. A slide that isn't current is transparent, hidden from screen readers and
 * inert, so it can't take clicks or focus.
 */
import { Play } from "lucide-react";
import { useLang } from "../base/lang";
import { useLazyModule } from "../lib/hooks";
import { BannerCaption, bannerHasText } from "./BannerCaption";
import { BannerLink } from "./BannerLink";
import { BannerMedia, type BannerMediaProps } from "./BannerMedia";
import type { BannerVariant } from "./banner-frame";
import type { HeroBanner } from "./hero-banner";

/**
 * Stays the same function across renders, because it is declared outside the component.
 */
const loadPlayer = () => import("./BannerPlayer");

/** Returns a shade behind the text, strongest at the left where the text begins. */
function shadeOf({ tone, overlay }: HeroBanner): string {
  const isLight = tone === "light";
  // With an overlay of 0.4, light text gets black at 0.55, 0.4 and 0.15 from left to right, and
  // dark text gets white at 0.6, 0.4 and 0. Math.max keeps a weak overlay, such as 0.1, from going
  // below 0.
  const [left, right] = isLight
    ? [overlay + 0.15, Math.max(0, overlay - 0.25)]
    : [overlay + 0.2, 0];
  const shade = (strength: number) => `rgb(${isLight ? "0 0 0" : "255 255 255"} / ${strength})`;
  return `linear-gradient(to right, ${shade(left)}, ${shade(overlay)} 45%, ${shade(right)})`;
}

type BannerSlideProps = BannerMediaProps & {
  /** The accessible name, such as "2 of 5". */
  label: string;
  variant: BannerVariant;
  isFirst: boolean;
  /** Allows the picture to load. */
  isWanted: boolean;
  /** Shows the text on the picture instead of below it. */
  hasWords: boolean;
  isPlaying: boolean;
  onPlay: (playing: boolean) => void;
};

/** One banner. The layers of all banners share one frame. */
export function BannerSlide({
  label,
  variant,
  isFirst,
  isWanted,
  hasWords,
  isPlaying,
  onPlay,
  ...media
}: BannerSlideProps) {
  const { t } = useLang();
  // The rest of the props go to BannerMedia unchanged; two of them are also needed here.
  const { banner, isCurrent } = media;
  const { kind, ctaHref } = banner;
  const isFilm = kind === "video" || kind === "youtube";
  // Requested as soon as a film becomes current, before any press. Until the module is there, the
  // play button is disabled.
  const player = useLazyModule(loadPlayer, isFilm && isCurrent);
  const hasText = bannerHasText(banner);
  return (
    // biome-ignore lint/a11y/useSemanticElements: a fieldset is for the fields of a form.
    <div
      role="group"
      aria-roledescription={t("slide", "স্লাইড")}
      aria-label={label}
      aria-hidden={!isCurrent}
      inert={!isCurrent}
      className={`absolute inset-0 transition-opacity duration-700 ease-in-out ${isCurrent ? "z-1" : "opacity-0"}`}
    >
      {isWanted && <BannerMedia {...media} />}
      {hasText && hasWords && !isPlaying && (
        <div className="absolute inset-0" style={{ background: shadeOf(banner) }}>
          <div
            className={`mx-auto flex h-full max-w-content items-end px-4 md:items-center md:px-10 md:pb-0 ${variant === "home" ? "pb-16" : "pb-14"} ${isFilm ? "max-md:pr-22" : ""}`}
          >
            <BannerCaption
              banner={banner}
              variant={variant}
              isPageTitle={isFirst && variant === "home"}
            />
          </div>
        </div>
      )}
      {!hasText && !isFilm && ctaHref && (
        <BannerLink href={ctaHref} className="absolute inset-0 -outline-offset-2">
          <span className="sr-only">{t("Open", "খুলুন")}</span>
        </BannerLink>
      )}
      {isFilm && !isPlaying && (
        <button
          type="button"
          aria-label={t("Play video", "ভিডিও চালান")}
          disabled={!player}
          onClick={() => onPlay(true)}
          className="absolute right-4 bottom-14 flex size-14 items-center justify-center rounded-full bg-white text-ink shadow-lg transition-transform hover:scale-105 md:bottom-4"
        >
          <Play size={24} fill="currentColor" aria-hidden="true" />
        </button>
      )}
      {isPlaying && player && <player.BannerPlayer banner={banner} onClose={() => onPlay(false)} />}
    </div>
  );
}

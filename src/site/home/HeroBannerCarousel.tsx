/*
 * Turns a list of banners into a slideshow in which each slide lays words over a picture. Each
 * banner gives its slide a key, a duration and its content; the slide picks its texts by language
 * and then draws the pictures, with either a shaded panel of words or one link over the whole
 * picture above them. The placeholder uses the same frame and height classes as the slides, so
 * that replacing it with a slide keeps the height.
 */
import type { ReactNode } from "react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { isOwnPath } from "../../lib/links";
import { buttonClass } from "../../widgets/button-class";
import { ExternalLink } from "../../widgets/ExternalLink";
import { Skeleton } from "../../widgets/ListStates";
import { Slideshow } from "../../widgets/Slideshow";
import type { HeroBanner } from "./hero-banner";

/**
 * Fixed for each window width and not taken from the picture, so a picture that loads late or has
 * other proportions doesn't move what is below.
 */
const HEIGHT = "h-50 sm:h-64 lg:h-80";
/**
 * The pictures and the link without words are placed absolutely against this frame, so it must
 * stay relative. Its hidden overflow cuts off the stretched copy of the picture, which is far
 * wider than the frame.
 */
const FRAME = "relative flex items-center overflow-hidden bg-image-surface md:rounded-card";

/** As high as the banners that may come; the page shell puts the first picture there. */
export const BannerPlaceholder = () => (
  <div data-early="picture" className={`${FRAME} ${HEIGHT}`}>
    <Skeleton className="h-full w-full rounded-none" />
  </div>
);

type HeroBannerCarouselProps = { banners: readonly HeroBanner[]; label?: string };

/** Staff's banners, one after another. */
export const HeroBannerCarousel = ({ banners, label = "Featured" }: HeroBannerCarouselProps) => (
  <Slideshow
    isOverlaid
    label={label}
    slides={banners.map((banner) => ({
      key: banner.id,
      seconds: banner.durationSec,
      content: <BannerSlide banner={banner} />,
    }))}
  />
);

/** Dark under light words, light under dark ones, so that they can be read on any picture. */
const SHADES = {
  light: "from-black/70 via-black/40 text-white",
  dark: "from-white/70 via-white/40 text-ink",
};

function BannerSlide({ banner }: { banner: HeroBanner }) {
  const { bn } = useLang();
  // An empty Bengali text falls back to the English one, for each text separately, so a slide can
  // mix both languages. If the English text is empty too, the result is falsy and its element is
  // left out.
  const inLanguage = (en: string, inBengali: string) => (bn && inBengali) || en;
  const headline = inLanguage(banner.headlineEn, banner.headlineBn);
  const subtext = inLanguage(banner.subtextEn, banner.subtextBn);
  const cta = inLanguage(banner.ctaEn, banner.ctaBn);
  // One text is enough for the shaded panel. The panel has a link only if there are both a button
  // text and an address; without any words, the address alone makes the whole picture a link.
  const hasWords = Boolean(headline || subtext || cta);
  return (
    <div className={`${FRAME} ${HEIGHT}`}>
      <BannerPictures banner={banner} />
      {hasWords ? (
        <div
          className={`relative flex h-full w-full flex-col justify-center bg-linear-to-r to-transparent px-4 md:px-10 ${SHADES[banner.tone]}`}
        >
          <div className="max-w-[54%] md:max-w-lg">
            {headline && <h2 className="text-lg md:text-2xl">{headline}</h2>}
            {subtext && <p className="mt-1 text-sm md:mt-2 md:text-base">{subtext}</p>}
            {cta && banner.ctaHref && (
              <BannerLink
                href={banner.ctaHref}
                className={`mt-3 md:mt-4 ${buttonClass(banner.tone === "light" ? "plain" : "action")}`}
              >
                {cta}
              </BannerLink>
            )}
          </div>
        </div>
      ) : (
        banner.ctaHref && (
          <BannerLink href={banner.ctaHref} className="absolute inset-0">
            <span className="sr-only">Open</span>
          </BannerLink>
        )
      )}
    </div>
  );
}

type Pictures = Pick<HeroBanner, "mediaUrl" | "mobileUrl">;

/**
 * Draws the same picture twice, and the order matters because the second copy lies on the first.
 * In a frame 900 pixels wide the first copy is 27,000 pixels wide, so only the leftmost thirtieth
 * of the picture shows, as a background. The second copy stands at the right edge in its own
 * proportions, and its mask fades its left quarter into that background. The parent must be
 * positioned and hide its overflow.
 */
export const BannerPictures = ({ banner }: { banner: Pictures }) => (
  <>
    {/* The left edge of the picture, stretched over the space that it leaves free. */}
    <BannerPicture banner={banner} className="w-[3000%] max-w-none object-fill" />
    <BannerPicture
      banner={banner}
      className="right-0 left-auto w-auto max-w-full object-cover [mask-image:linear-gradient(to_right,transparent,black_25%)]"
    />
  </>
);

type BannerPictureProps = { banner: Pictures; className: string };

/**
 * The limit of 767 pixels ends just below the md classes, which start at 768. Without a mobile
 * picture, the main one serves all widths.
 */
const BannerPicture = ({ banner: { mediaUrl, mobileUrl }, className }: BannerPictureProps) => (
  <picture>
    {mobileUrl && <source media="(max-width: 767px)" srcSet={mobileUrl} />}
    <img src={mediaUrl} alt="" className={`absolute inset-0 h-full ${className}`} />
  </picture>
);

type BannerLinkProps = { href: string; className: string; children: ReactNode };

/**
 * The class and the children go unchanged to either kind of link, so both look the same; only own
 * paths go through the router.
 */
const BannerLink = ({ href, ...link }: BannerLinkProps) =>
  isOwnPath(href) ? <Link to={href} {...link} /> : <ExternalLink href={href} {...link} />;

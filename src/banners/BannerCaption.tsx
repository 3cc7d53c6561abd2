import { useLang } from "../base/lang";
import { buttonClass } from "../widgets/button-class";
import { BannerLink } from "./BannerLink";
import type { BannerVariant } from "./banner-frame";
import type { HeroBanner } from "./hero-banner";

/** True when the banner shows any text. A button without a link is hidden. */
export const bannerHasText = (banner: HeroBanner): boolean =>
  Boolean(
    banner.headlineEn ||
      banner.headlineBn ||
      banner.subtextEn ||
      banner.subtextBn ||
      (banner.ctaHref && (banner.ctaEn || banner.ctaBn)),
  );

const HEADLINES = {
  under: "text-[22px] leading-7",
  home: "text-[30px] leading-9 sm:text-[38px] sm:leading-11 lg:text-[48px] lg:leading-14",
  category: "text-[26px] leading-8 lg:text-[36px] lg:leading-11",
};

type BannerCaptionProps = {
  banner: HeroBanner;
  variant: BannerVariant;
  /** Makes the headline the page's main heading. */
  isPageTitle: boolean;
  /** Shows the text on the dark strip below the picture instead of on it. */
  isUnder?: boolean;
};

/**
 * The text of a banner, as written by staff. Without a Bengali version, the English text is
 * shown.
 */
export function BannerCaption({
  banner,
  variant,
  isPageTitle,
  isUnder = false,
}: BannerCaptionProps) {
  const { bn } = useLang();
  const inLanguage = (en: string, inBengali: string) => (bn && inBengali) || en;
  const headline = inLanguage(banner.headlineEn, banner.headlineBn);
  const subtext = inLanguage(banner.subtextEn, banner.subtextBn);
  const cta = inLanguage(banner.ctaEn, banner.ctaBn);
  const Headline = isPageTitle ? "h1" : "h2";
  const isLight = isUnder || banner.tone === "light";
  return (
    <div className={`${isLight ? "text-white" : "text-ink"} ${isUnder ? "" : "max-w-[560px]"}`}>
      {headline && (
        <Headline className={`text-balance ${HEADLINES[isUnder ? "under" : variant]}`}>
          {headline}
        </Headline>
      )}
      {subtext && (
        <p
          className={`mt-2 text-sm md:text-base ${variant === "category" && !isUnder ? "max-sm:hidden" : ""}`}
        >
          {subtext}
        </p>
      )}
      {cta && banner.ctaHref && (
        <BannerLink
          href={banner.ctaHref}
          className={`mt-4 ${buttonClass(isLight ? "plain" : "action")}`}
        >
          {cta}
        </BannerLink>
      )}
    </div>
  );
}

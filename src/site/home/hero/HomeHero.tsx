/*
 * Picks what fills the top of the home page: the banner carousel if a live banner is found,
 * otherwise the service slides. Both sources are hooks and run on every render, before that
 * choice.
 */
import { HeroBannerCarousel } from "../../../banners/HeroBannerCarousel";
import { selectLiveBanners } from "../../../banners/hero-banner";
import { useLiveBanners } from "../../../banners/live-banners";
import { HOME_BANNER_PLACEMENT } from "../../../banners/placements";
import { useLang } from "../../../base/lang";
import { ServicesCarousel } from "./ServicesCarousel";
import { useServiceSlides } from "./use-service-slides";

/**
 * Kept outside the component so that the hook gets the same array on every render.
 */
const PLACEMENTS = [HOME_BANNER_PLACEMENT];

/** Shows the staff's banners or, when there are none, slides about the three services. */
export function HomeHero({ openLots, now }: { openLots: number; now: number }) {
  const { t, bn } = useLang();
  const slides = useServiceSlides(openLots);
  const { rows, loading } = useLiveBanners(PLACEMENTS);
  const banners = selectLiveBanners(rows, PLACEMENTS, now);
  const [first] = banners;
  // Also the case while banners are still loading; the slides then lie absolutely inside a box
  // that keeps its minimum height.
  if (!first) {
    return (
      // Has the height of the banner that the page shell may show here.
      <div
        data-early="banner"
        className="relative grid min-h-[440px] grid-cols-1 overflow-hidden sm:min-h-[480px] lg:min-h-[540px]"
      >
        <div className={`grid grid-cols-1 ${loading ? "zm-late absolute inset-0" : ""}`}>
          <ServicesCarousel slides={slides} />
        </div>
      </div>
    );
  }
  // The hidden heading stands in when the first banner has no headline for this reader. A Bengali
  // headline counts only in Bengali, an English one in both languages.
  return (
    <>
      {!first.headlineEn && !(bn && first.headlineBn) && (
        <h1 className="sr-only">
          {t(
            "Zemora — Japanese products delivered to Bangladesh",
            "Zemora — জাপানি পণ্য, বাংলাদেশে ডেলিভারি",
          )}
        </h1>
      )}
      <HeroBannerCarousel banners={banners} variant="home" label="Zemora" />
    </>
  );
}

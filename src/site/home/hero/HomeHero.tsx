import { useLang } from "../../../base/lang";
import { HeroBannerCarousel } from "../HeroBannerCarousel";
import { selectLiveBanners } from "../hero-banner";
import { useLiveBanners } from "../live-banners";
import { ServicesCarousel } from "./ServicesCarousel";
import { useServiceSlides } from "./use-service-slides";

const PLACEMENTS = ["home"];

/** The banners that staff have put there or, without any, the three services. */
export function HomeHero({ openLots, now }: { openLots: number; now: number }) {
  const { t } = useLang();
  const slides = useServiceSlides(openLots);
  const { rows, loading } = useLiveBanners(PLACEMENTS);
  const banners = selectLiveBanners(rows, PLACEMENTS, now);
  const [first] = banners;
  if (!first) {
    return (
      <div className={loading ? "zm-late" : ""}>
        <ServicesCarousel slides={slides} />
      </div>
    );
  }
  return (
    <>
      {!first.headlineEn && !first.headlineBn && (
        <h1 className="sr-only">
          {t(
            "Zemora — Japanese products delivered to Bangladesh",
            "Zemora — জাপানি পণ্য, বাংলাদেশে ডেলিভারি",
          )}
        </h1>
      )}
      <HeroBannerCarousel banners={banners} label="Zemora" />
    </>
  );
}

import { useNow } from "../../lib/hooks";
import { HeroBannerCarousel } from "./HeroBannerCarousel";
import { selectLiveBanners, useLiveBanners } from "./v4-hero-banners";

type ManagedBannerProps = {
  /** In order of preference. */
  placements: readonly string[];
  label: string;
};

/** The banners that staff have put on a page; nothing while there are none. */
export function ManagedBanner({ placements, label }: ManagedBannerProps) {
  const { banners } = useLiveBanners(placements);
  const live = selectLiveBanners(banners, placements, useNow());
  if (live.length === 0) return null;
  return (
    <div className="mx-auto w-full max-w-content md:px-6 md:py-4">
      <HeroBannerCarousel banners={live} label={label} />
    </div>
  );
}

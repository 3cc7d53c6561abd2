import { useNow } from "../../lib/hooks";
import { BannerPlaceholder, HeroBannerCarousel } from "./HeroBannerCarousel";
import { selectLiveBanners } from "./hero-banner";
import { useLiveBanners } from "./live-banners";

type ManagedBannerProps = {
  /** In order of preference. */
  placements: readonly string[];
  label: string;
  /** Keeps the place free until it is known whether there are any, so that nothing below moves. */
  isExpected?: boolean;
};

/** The banners that staff have put on a page; nothing while there are none. */
export function ManagedBanner({ placements, label, isExpected = false }: ManagedBannerProps) {
  const { rows, loading } = useLiveBanners(placements);
  const live = selectLiveBanners(rows, placements, useNow());
  const isAwaited = isExpected && loading;
  if (live.length === 0 && !isAwaited) return null;
  return (
    <div className="mx-auto w-full max-w-content md:px-6 md:py-4">
      {isAwaited ? <BannerPlaceholder /> : <HeroBannerCarousel banners={live} label={label} />}
    </div>
  );
}

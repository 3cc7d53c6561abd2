import { useState } from "react";
import { isFirstPage } from "../base/is-first-page";
import { useNow } from "../lib/hooks";
import { BannerPlaceholder, HeroBannerCarousel } from "./HeroBannerCarousel";
import { selectLiveBanners } from "./hero-banner";
import { useLiveBanners } from "./live-banners";

type ManagedBannerProps = {
  /** In order of preference. */
  placements: readonly string[];
  label: string;
};

/**
 * Shows the banners that staff have set for a page; nothing when there are none. On a first visit
 * it reserves their space until they have loaded, so that nothing below moves.
 */
export function ManagedBanner({ placements, label }: ManagedBannerProps) {
  const { rows, loading } = useLiveBanners(placements);
  const live = selectLiveBanners(rows, placements, useNow());
  const [isPlaceKept] = useState(() => loading || isFirstPage());
  if (live.length === 0 && !loading) return null;
  return (
    <div className="mx-auto w-full max-w-content md:px-6 md:py-4">
      {loading ? (
        <BannerPlaceholder />
      ) : (
        <HeroBannerCarousel banners={live} label={label} isInKeptPlace={isPlaceKept} />
      )}
    </div>
  );
}

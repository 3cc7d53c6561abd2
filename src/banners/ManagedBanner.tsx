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
 * The banners that staff have put on a page; nothing while there are none. On a first visit their
 * place is kept until it is known whether there are any, so that nothing below moves.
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

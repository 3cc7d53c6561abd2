import { useState } from "react";
import { useNow } from "../../lib/hooks";
import { BannerPlaceholder, HeroBannerCarousel } from "./HeroBannerCarousel";
import { selectLiveBanners } from "./hero-banner";
import { useLiveBanners } from "./live-banners";

type ManagedBannerProps = {
  /** In order of preference. */
  placements: readonly string[];
  label: string;
};

/** Whether the page shell's frame, which this page is about to replace, has kept their place. */
const isPlaceInFrame = (): boolean =>
  Boolean(globalThis.document?.querySelector(".frame [data-early=picture]"));

/**
 * The banners that staff have put on a page; nothing while there are none. On a first visit their
 * place is kept until it is known whether there are any, so that nothing below moves.
 */
export function ManagedBanner({ placements, label }: ManagedBannerProps) {
  const { rows, loading } = useLiveBanners(placements);
  const live = selectLiveBanners(rows, placements, useNow());
  const [isPlaceKept] = useState(() => loading || isPlaceInFrame());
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

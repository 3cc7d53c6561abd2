/*
 * Lays out banner management as a list of pages beside the banners of the selected page. One
 * subscription to all banners feeds the counts, the page's own panel and the helpers for edge
 * colours and lighter images. The selection is kept as a key in the address, so choosing a page in
 * the list changes the address value and the panel follows from it.
 */
import { useMemo } from "react";
import { bannersProblem, useAllHeroBanners } from "../../../banners/all-banners";
import { bannerStatus } from "../../../banners/hero-banner";
import { useAddressText } from "../../../base/address-choices";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { Problem } from "../../../widgets/FormError";
import { type BannerCounts, BannerPageList } from "./BannerPageList";
import { BANNER_PAGES, HOME_PAGE } from "./banner-pages";
import { LightenBanners } from "./LightenBanners";
import { PageBanners } from "./PageBanners";
import { useMissingEdgeColors } from "./use-missing-edge-colors";

/** Staff manage the large banners at the top of the site's pages. */
export function AdminBannersPage() {
  const banners = useAllHeroBanners();
  const { rows } = banners;
  const [pageKey, setPageKey] = useAddressText("page");
  // A missing or unknown key selects the homepage, so `page` is always defined.
  const page = BANNER_PAGES.find(({ key }) => key === pageKey) ?? HOME_PAGE;
  useMissingEdgeColors(rows);

  // Tallies banners by placement in one pass. A homepage with one live and one ended banner gives
  // `live` 1 and `all` 2. Placements without banners get no entry, so readers of the map must
  // allow for that.
  const counts = useMemo<BannerCounts>(() => {
    const found = new Map<string, { live: number; all: number }>();
    for (const banner of rows) {
      const { live, all } = found.get(banner.placement) ?? { live: 0, all: 0 };
      const isLive = bannerStatus(banner, Date.now()) === "live";
      found.set(banner.placement, { live: live + Number(isLive), all: all + 1 });
    }
    return found;
  }, [rows]);

  // The `key` on `PageBanners` makes React mount it afresh for each page, so state such as an open
  // editor can't carry over to another page. A failed read shows its message above the rest
  // instead of replacing it.
  return (
    <AdminFrame title="Hero banners">
      <AdminPageHeader
        title="Hero banners"
        subtitle="The big banner at the top of the homepage and of every Zem Shop category. Images, silent animations, videos with sound and YouTube. A page with no live banner keeps its built-in design; a subcategory without its own uses its category’s."
      />
      {banners.failed && (
        <AdminCard>
          <Problem text={bannersProblem(banners)} />
        </AdminCard>
      )}
      <LightenBanners banners={rows} />
      <div className="grid grid-cols-1 items-start gap-4 lg:grid-cols-[300px_minmax(0,1fr)]">
        <AdminCard className="lg:sticky lg:top-bar">
          <BannerPageList selected={page} onSelect={({ key }) => setPageKey(key)} counts={counts} />
        </AdminCard>
        <PageBanners key={page.key} page={page} banners={banners} />
      </div>
    </AdminFrame>
  );
}

import { useLocation } from "react-router";
import { LoadingStatus, Skeleton } from "../../widgets/ListStates";
import { ProductCardSkeleton } from "../../widgets/ProductCardSkeleton";
import { BROWSE_PAGE_SIZE, openPages } from "./browse-filters";

export const BROWSE_LAYOUT = "lg:grid lg:grid-cols-[232px_minmax(0,1fr)] lg:gap-8";
export const PRODUCT_GRID = "grid grid-cols-2 gap-2 sm:gap-4 md:grid-cols-3 xl:grid-cols-4";

const times = (count: number) => Array.from({ length: count }, (_, at) => at);

/** More cards than fit on a screen. */
export const FIRST_CARDS = 8;

/**
 * A placeholder for the product list. It reserves the height of all open pages, so that the scroll
 * position survives going back.
 */
export function BrowseSkeleton() {
  const pages = openPages(useLocation().search);
  return (
    <div className={BROWSE_LAYOUT}>
      <LoadingStatus en="Loading Zem Shop products…" />
      <div className="space-y-4 max-lg:hidden">
        {times(6).map((bar) => (
          <Skeleton key={bar} className="h-8" />
        ))}
      </div>
      <div>
        <Skeleton className="mb-4 h-11" />
        <div className={PRODUCT_GRID}>
          {times(pages > 1 ? pages * BROWSE_PAGE_SIZE : FIRST_CARDS).map((card) => (
            <ProductCardSkeleton key={card} />
          ))}
        </div>
      </div>
    </div>
  );
}

import { Skeleton } from "../../widgets/ListStates";

export const BROWSE_LAYOUT = "lg:grid lg:grid-cols-[232px_minmax(0,1fr)] lg:gap-8";
export const PRODUCT_GRID = "grid grid-cols-2 gap-2 sm:gap-4 md:grid-cols-3 xl:grid-cols-4";

const times = (count: number) => Array.from({ length: count }, (_, at) => at);

/** The shape of the browse while the products are on their way. */
export function BrowseSkeleton() {
  return (
    <div className={BROWSE_LAYOUT}>
      <p role="status" className="sr-only">
        Loading Zem Shop products…
      </p>
      <div className="space-y-4 max-lg:hidden">
        {times(6).map((bar) => (
          <Skeleton key={bar} className="h-8" />
        ))}
      </div>
      <div>
        <Skeleton className="mb-4 h-11" />
        <div className={PRODUCT_GRID}>
          {times(8).map((card) => (
            <ProductCardSkeleton key={card} />
          ))}
        </div>
      </div>
    </div>
  );
}

export const ProductCardSkeleton = () => (
  <div className="rounded-card border border-line">
    <Skeleton className="aspect-square rounded-b-none" />
    <div className="space-y-2 p-3">
      <Skeleton className="h-10" />
      <Skeleton className="h-6 w-1/2" />
      <Skeleton className="mt-4 h-11" />
    </div>
  </div>
);

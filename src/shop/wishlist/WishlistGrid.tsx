/*
 * Lays out the wishlist cards in one, two or four columns by screen width, and fills the same grid
 * with four placeholders while loading.
 */
import type { ReactNode } from "react";
import { ignoreDoubleTaps } from "../../lib/ignore-double-taps";
import { Skeleton } from "../../widgets/ListStates";

export const WishlistGrid = ({ children }: { children: ReactNode }) => (
  <div ref={ignoreDoubleTaps} className="mt-4 grid gap-3 sm:grid-cols-2 xl:grid-cols-4">
    {children}
  </div>
);

export const WishlistSkeleton = () => (
  <WishlistGrid>
    {[1, 2, 3, 4].map((place) => (
      <Skeleton key={place} className="h-40 sm:h-96" />
    ))}
  </WishlistGrid>
);

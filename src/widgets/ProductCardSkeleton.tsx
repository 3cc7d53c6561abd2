import type { ReactNode } from "react";
import { Skeleton } from "./ListStates";

/** As tall as a product card, so that nothing moves when the products load. */
export const ProductCardSkeleton = ({ photo }: { photo?: ReactNode }) => (
  <div className="rounded-card border border-line">
    {photo ?? <Skeleton className="aspect-square rounded-b-none" />}
    <div className="space-y-1.5 p-3">
      <Skeleton className="h-5 w-1/3" />
      <Skeleton className="h-10" />
      <Skeleton className="h-4 w-1/4" />
      <Skeleton className="h-7 w-1/2" />
      <Skeleton className="h-4 w-2/3" />
      <Skeleton className="h-11" />
    </div>
  </div>
);

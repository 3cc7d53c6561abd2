import { Skeleton } from "../../widgets/ListStates";

export const DashboardSkeleton = () => (
  <div aria-busy="true">
    <p role="status" className="sr-only">
      Loading your affiliate account…
    </p>
    <Skeleton className="h-8 w-60 max-w-full" />
    <Skeleton className="mt-3 h-5 w-45" />
    <div className="mt-6 grid grid-cols-2 gap-3 xl:grid-cols-4">
      <Skeleton className="h-28" />
      <Skeleton className="h-28" />
      <Skeleton className="h-28" />
      <Skeleton className="h-28" />
    </div>
  </div>
);

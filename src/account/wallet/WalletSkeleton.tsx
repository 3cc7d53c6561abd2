import { Skeleton } from "../../widgets/ListStates";

export const WalletSkeleton = () => (
  <div aria-hidden="true" className="grid gap-4 md:grid-cols-2">
    <Skeleton className="h-56" />
    <Skeleton className="h-56" />
    <Skeleton className="h-32 md:col-span-2" />
  </div>
);

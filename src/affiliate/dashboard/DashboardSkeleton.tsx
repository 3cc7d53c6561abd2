/*
 * Holds the place of the dashboard while it loads, with four boxes in the same grid as its figures
 * so that little moves afterwards; screen readers get a status text in place of the grey shapes.
 */
import { useLang } from "../../base/lang";
import { Skeleton } from "../../widgets/ListStates";

export function DashboardSkeleton() {
  const { t } = useLang();
  return (
    <div aria-busy="true">
      <p role="status" className="sr-only">
        {t("Loading your affiliate account…", "আপনার Zem Affiliate অ্যাকাউন্ট খুলছে…")}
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
}

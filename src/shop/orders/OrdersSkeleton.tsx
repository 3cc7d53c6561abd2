/*
 * Holds the place of the orders with two blocks while they load, and tells screen readers so
 * through a visually hidden status text.
 */
import { useLang } from "../../base/lang";
import { Skeleton } from "../../widgets/ListStates";

export function OrdersSkeleton() {
  const { t } = useLang();
  return (
    <div className="mt-4 grid gap-4">
      <p role="status" className="sr-only">
        {t("Loading your orders…", "আপনার অর্ডার লোড হচ্ছে…")}
      </p>
      <Skeleton className="h-64" />
      <Skeleton className="h-64" />
    </div>
  );
}

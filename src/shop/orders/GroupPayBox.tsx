import { useLazyModule } from "../../lib/hooks";
import type { ShopOrderGroup } from "../../order/order-group";
import { Skeleton } from "../../widgets/ListStates";

const loadBox = () => import("./UnpaidGroupPayBox");

export const needsPayment = ({ dueBdt, unpaid }: ShopOrderGroup): boolean =>
  dueBdt > 0 || unpaid.length > 0;

/**
 * The payment options of a checkout. They are loaded only when needed, because most checkouts are
 * paid.
 */
export function GroupPayBox({ group }: { group: ShopOrderGroup }) {
  const isWanted = needsPayment(group);
  const box = useLazyModule(loadBox, isWanted);
  if (box) return <box.UnpaidGroupPayBox group={group} />;
  return isWanted && <Skeleton className="h-40 max-w-2xl" />;
}

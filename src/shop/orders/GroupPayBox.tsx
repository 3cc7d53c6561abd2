import { useLazyModule } from "../../lib/hooks";
import type { ShopOrderGroup } from "../../order/order-group";
import { Skeleton } from "../../widgets/ListStates";

const loadBox = () => import("./UnpaidGroupPayBox");

export const needsPayment = ({ dueBdt, unpaid }: ShopOrderGroup): boolean =>
  dueBdt > 0 || unpaid.length > 0;

/** The ways to pay for a checkout. Most have been paid, so they are fetched when one has not. */
export function GroupPayBox({ group }: { group: ShopOrderGroup }) {
  const isWanted = needsPayment(group);
  const box = useLazyModule(loadBox, isWanted);
  if (box) return <box.UnpaidGroupPayBox group={group} />;
  return isWanted && <Skeleton className="h-40 max-w-2xl" />;
}

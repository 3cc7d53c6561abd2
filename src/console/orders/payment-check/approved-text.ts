import { formatTakaRounded } from "../../../lib/money";
import type { Order } from "../../../order/order";
import type { OrderActionAnswer } from "../../../order/staff-actions";

/** The result of an approval, for staff. */
export function approvedText(
  { already, count = 1 }: OrderActionAnswer,
  { kind }: Pick<Order, "kind">,
  /** What came beyond the sum that was due. */
  extraBdt = 0,
): string {
  const many = count > 1 ? ` for ${count} orders` : "";
  if (already) return "Already approved by someone else.";
  const next = kind === "proxy" ? "it moves to buying" : "it can be packed";
  const extra =
    extraBdt > 0
      ? ` ${formatTakaRounded(extraBdt)} too much came: it waits under “refunds due” for an owner.`
      : "";
  return `Payment approved${many}. The customer is told and ${next}.${extra}`;
}

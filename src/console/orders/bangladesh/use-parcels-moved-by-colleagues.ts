import { useEffect, useRef } from "react";
import { alreadyMovedText } from "../../../order/already-moved-text";
import type { Order } from "../../../order/order";
import { orderShortRef } from "../../../order/order-ref";
import type { Report } from "../../../staff/kit/DeskNotice";
import type { BdDeskRow } from "./desk-steps";

type Desk = {
  /** Selected rows, and the row with an open form. */
  atWork: readonly BdDeskRow[];
  orders: readonly Order[];
  isOwn: (id: string) => boolean;
  report: Report;
};

/**
 * Tells staff when a colleague has moved a parcel that they were working on: it disappears from
 * their list.
 */
export function useParcelsMovedByColleagues({ atWork, orders, isOwn, report }: Desk): void {
  const before = useRef(atWork);
  useEffect(() => {
    const taken = before.current.flatMap(({ id, order: { status } }) => {
      const order = orders.find((its) => its.id === id);
      return order && order.status !== status && !isOwn(id) ? [order] : [];
    });
    before.current = atWork;
    if (taken.length === 0) return;
    const text = taken.map(
      (order) => `${orderShortRef(order.id)}: ${alreadyMovedText(order, true)}`,
    );
    report({ ok: false, text: text.join(" ") });
  });
}

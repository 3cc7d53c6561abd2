import { useEffect, useRef } from "react";
import { alreadyMovedText } from "../../../order/already-moved-text";
import type { Order } from "../../../order/order";
import { orderShortRef } from "../../../order/order-ref";
import type { Report } from "../../../staff/kit/DeskNotice";
import type { BdDeskRow } from "./desk-steps";

type Desk = {
  /** Ticked, or with its form open. */
  atWork: readonly BdDeskRow[];
  orders: readonly Order[];
  isOwn: (id: string) => boolean;
  report: Report;
};

/** A parcel leaves the list when a colleague moves it on: whoever was at work on it reads who that was. */
export function useTakenParcels({ atWork, orders, isOwn, report }: Desk): void {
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

import { proxyPaths } from "../../base/paths";
import { groupBy } from "../../lib/group-by";
import { firstNameOf } from "../../lib/names";
import { sumOf } from "../../lib/numbers";
import { localDigits } from "../../lib/phone";
import { DAY_MS } from "../../lib/time";
import { accountOf } from "../../order/buyer";
import type { Order, OrderKind } from "../../order/order";
import {
  ENDED_ORDER_STATUSES,
  isAt,
  PAID_ORDER_STATUSES,
  UNPAID_ORDER_STATUSES,
} from "../../order/status";
import { MAIN_SITE_ORIGIN } from "../../platform/settings";

/** Days without an order until a customer appears in the list. */
export const WINBACK_DAYS = 45;

/** Days until the same customer may be messaged again. */
export const WINBACK_REMIND_DAYS = 60;

export type WinbackCandidate = {
  key: string;
  name: string;
  phone: string;
  paidOrders: number;
  spendBdt: number;
  lastOrderMs: number;
  daysSince: number;
  lastItem: string;
  lastKind: OrderKind;
  /** When the last message was sent; null for never. */
  messagedMs: number | null;
  /** True when it is time to send a message. */
  due: boolean;
};

const NOBODY = "phone:";

/** Identifies a customer by account, or by phone number without one. */
export const customerKey = (order: Pick<Order, "buyerId" | "buyerPhone">): string =>
  accountOf(order) || `${NOBODY}${localDigits(order.buyerPhone)}`;

/** A document id can't contain slashes, and its length is limited. */
export const winbackMarkId = (key: string): string => key.replaceAll("/", "_").slice(0, 300);

const latest = (orders: readonly Order[]): Order | undefined =>
  orders.reduce<Order | undefined>(
    (last, order) => (last && last.createdAt >= order.createdAt ? last : order),
    undefined,
  );

const daysBetween = (then: number, now: number): number => Math.floor((now - then) / DAY_MS);

function candidateOf(
  key: string,
  orders: readonly Order[],
  messagedMs: number | null,
  now: number,
): WinbackCandidate | null {
  const paid = orders.filter((order) => isAt(PAID_ORDER_STATUSES, order));
  // Skip deposits: the message names the last item that the customer bought.
  const lastPaid = latest(paid.filter(({ kind }) => kind !== "deposit"));
  const newest = latest(orders);
  const lastOrder = latest(orders.filter((order) => !isAt(ENDED_ORDER_STATUSES, order)));
  if (!lastPaid || !newest || !lastOrder) return null;
  const daysSince = daysBetween(lastOrder.createdAt, now);
  const isUnpaid = orders.some((order) => isAt(UNPAID_ORDER_STATUSES, order));
  if (isUnpaid || daysSince < WINBACK_DAYS) return null;
  return {
    key,
    name: newest.buyerName || lastPaid.buyerName,
    phone: newest.buyerPhone || lastPaid.buyerPhone,
    paidOrders: paid.length,
    spendBdt: sumOf(paid, ({ totalBdt }) => totalBdt),
    lastOrderMs: lastOrder.createdAt,
    daysSince,
    lastItem: lastPaid.itemTitle,
    lastKind: lastPaid.kind,
    messagedMs,
    due: !messagedMs || daysBetween(messagedMs, now) >= WINBACK_REMIND_DAYS,
  };
}

/** Customers without a recent order, those to message first at the top. */
export function findWinbackCustomers(
  orders: readonly Order[],
  marks: ReadonlyMap<string, number>,
  now: number,
): WinbackCandidate[] {
  const customers = groupBy(orders, customerKey);
  customers.delete(NOBODY);
  return [...customers]
    .flatMap(
      ([key, own]) => candidateOf(key, own, marks.get(winbackMarkId(key)) ?? null, now) ?? [],
    )
    .sort(
      (a, b) =>
        Number(b.due) - Number(a.due) || b.spendBdt - a.spendBdt || a.daysSince - b.daysSince,
    );
}

const LONGEST_ITEM = 40;

/** A WhatsApp message without any offer. */
export function winbackMessage({ name, lastItem }: WinbackCandidate): string {
  const firstName = firstNameOf(name);
  const title = lastItem.trim().replace(/\s+/g, " ");
  const item = title.length > LONGEST_ITEM ? `${title.slice(0, LONGEST_ITEM - 2)}…` : title;
  const before = item && `Apnar ager order (${item}) bhalo cholche asha kori. `;
  // The space after the address keeps the full stop out of the link.
  const where = `${MAIN_SITE_ORIGIN}${proxyPaths.home} `;
  return `Assalamu alaikum${firstName ? ` ${firstName}` : ""}, Zemora theke bolchi. ${before}Japan theke notun kichu lagle link pathan, dam bole dibo: ${where}. Dhonnobad!`;
}

/*
 * Turns quotations and daily sales into last-week conversion figures. `quotationFunnel` first cuts
 * the leads down to the period, then derives every stage from that one list, so all shares have
 * the quotations made as their base. `weeksOrders` works on daily totals instead and takes the
 * last seven entries, which requires `sales` to run from oldest to newest. Both use `shareOf` for
 * whole percentages.
 */
import { formatTakaRounded } from "../../../lib/money";
import { sumOf } from "../../../lib/numbers";
import { startOfDay } from "../../../lib/time";
import type { QuoteLead } from "../../../quotation/quote-lead";
import type { SalesDay } from "../../../staff/orders/daily-sales";
import { ORDERED_SERVICES, totalSales } from "./daily-trend";

type FunnelStage = { label: string; n: number; share: number; note: string };

/**
 * An empty base gives 0 instead of a division by zero. 3 of 8 is 37.5, which rounds to 38.
 */
const shareOf = (part: number, whole: number): number =>
  whole === 0 ? 0 : Math.round((part / whole) * 100);

/**
 * Either sign of an order is enough, so a lead flagged `ordered` counts whatever its status.
 */
const wasOrdered = ({ ordered, status }: QuoteLead): boolean => ordered || status === "ordered";

/** The start of the last seven days, including today. */
const startOfWeek = (now: number): number => startOfDay(now, -6);

/** How many of the last week's quotations became orders. */
export function quotationFunnel(leads: readonly QuoteLead[], now: number): FunnelStage[] {
  const made = leads.filter(({ createdAtMs }) => createdAtMs >= startOfWeek(now));
  const byStaff = made.filter(({ source }) => source === "staff").length;
  // A lead that was ordered while its status is still "new" counts as contacted too. This keeps
  // the stage from ever being smaller than "Ordered".
  const contacted = made.filter((lead) => lead.status !== "new" || wasOrdered(lead));
  const ordered = made.filter(wasOrdered);
  const value = formatTakaRounded(sumOf(ordered, ({ totalBdt }) => totalBdt));
  const stage = (label: string, { length }: unknown[], note: string): FunnelStage => ({
    label,
    n: length,
    share: shareOf(length, made.length),
    note,
  });
  return [
    stage("Quotations made", made, `${byStaff} by Zemora · ${made.length - byStaff} on website`),
    stage("Contacted", contacted, "Called or messaged"),
    stage("Ordered", ordered, `${value} quoted value`),
  ];
}

/** Orders of the last seven days, without deposits. */
export function weeksOrders(sales: readonly SalesDay[]) {
  const week = sales.slice(-7);
  const made = totalSales(week, ORDERED_SERVICES, "orders");
  const paid = totalSales(week, ORDERED_SERVICES, "paidOrders");
  return { made, paid, share: shareOf(paid, made) };
}

/*
 * Turns the days and the top products of a sales report into CSV text, keeping the report's order.
 * Dates are written as days in Dhaka, so they match the report's days whatever the browser's time
 * zone.
 */
import { rowsToCsv } from "../../../lib/csv";
import { dhakaDayKey } from "../../../lib/time";
import type { SalesReport } from "../../../staff/orders/sales-report";

export const dailySalesCsv = ({ byDay }: SalesReport): string =>
  rowsToCsv(
    byDay.map(({ dayMs, orders, gmvBdt }) => ({
      date: dhakaDayKey(dayMs),
      orders,
      sales_bdt: gmvBdt,
    })),
  );

export const topProductsCsv = ({ topProducts }: SalesReport): string =>
  rowsToCsv(
    topProducts.map(({ title, kind, units, gmvBdt }) => ({
      product: title,
      service: kind,
      units,
      sales_bdt: gmvBdt,
    })),
  );

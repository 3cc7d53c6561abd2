/*
 * Turns customer summaries into CSV text, one row for each and in the order given. The first and
 * last order appear as days in Dhaka, and the services share one cell, separated by spaces.
 */
import { rowsToCsv } from "../../lib/csv";
import { dhakaDayKey } from "../../lib/time";
import type { CustomerSummary } from "./customer-summary";

export const customersCsv = (customers: readonly CustomerSummary[]): string =>
  rowsToCsv(
    customers.map((customer) => ({
      name: customer.name,
      phone: customer.phone,
      orders: customer.orders,
      paid_orders: customer.paidOrders,
      spend_bdt: customer.spendBdt,
      cancelled: customer.cancelled,
      returns: customer.returns,
      first_order: dhakaDayKey(customer.firstOrderMs),
      last_order: dhakaDayKey(customer.lastOrderMs),
      services: customer.kinds.join(" "),
      segment: customer.segment,
    })),
  );

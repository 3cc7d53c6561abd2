/*
 * Supplies the dashboard with live Firestore records: orders, quotation leads and log entries.
 * Each hook takes a flag for whether the member may read its data, and passes a falsy source in
 * place of a query when not. Queries are kept stable between renders, and rows are converted as
 * they are read.
 */
import { collection, limit, orderBy, query, Timestamp, where } from "firebase/firestore";
import { useMemo, useState } from "react";
import { documentOf, type ReadBy, record, text, time } from "../../../lib/record-table";
import { DAY_MS, newestFirst } from "../../../lib/time";
import { uniqueById } from "../../../lib/unique-by-id";
import type { Order } from "../../../order/order";
import { useLatestOrders } from "../../../order/staff-orders";
import { db } from "../../../platform/handles";
import { useLiveQuery } from "../../../platform/live";
import { type QuoteLead, toQuoteLead } from "../../../quotation/quote-lead";
import { SHOWN_ORDERS } from "./LatestOrders";

/**
 * Open orders and the latest, newest first. `open` is false for members who may not see orders.
 */
export function useDashboardOrders(open: readonly Order[] | false): Order[] {
  // Hooks must run on every render, so the permission is passed as an argument instead of skipping
  // the call.
  const latest = useLatestOrders(SHOWN_ORDERS, open !== false).rows;
  // An open order can also be among the latest, so the two lists are merged by id before sorting.
  return useMemo(() => uniqueById([...latest, ...(open || [])]).sort(newestFirst), [latest, open]);
}

/**
 * Newest first matters for the limit as well: beyond 400 leads, the oldest are the ones left out.
 */
const latestLeads = () =>
  query(
    collection(db, "proxyQuoteLeads"),
    where("createdAt", ">=", Timestamp.fromMillis(Date.now() - 14 * DAY_MS)),
    orderBy("createdAt", "desc"),
    limit(400),
  );

/** Quotations of the last two weeks, newest first. */
export function useRecentQuoteLeads(listening: boolean): QuoteLead[] {
  // The initializer runs once per mount, which fixes both the query and its cut-off time. Building
  // it on each render would give a new query with a later cut-off every time.
  const [source] = useState(latestLeads);
  const { rows } = useLiveQuery(
    listening && source,
    (document) => toQuoteLead(document.id, document.data()),
    { tag: "[dashboard] quotations could not be read:" },
  );
  // `toQuoteLead` can return null for a document, and such rows are dropped here.
  return rows.filter((lead) => lead !== null);
}

const ADMIN_LOG = record({ action: text(), adminEmail: text(), timestamp: time });

export type AdminLogEntry = ReadBy<typeof ADMIN_LOG> & { id: string };

const LATEST_LOGS = query(collection(db, "adminLogs"), orderBy("timestamp", "desc"), limit(8));

/** Latest actions on the older settings pages. Only owners may read them. */
export const useRecentAdminLogs = (isMaster: boolean): AdminLogEntry[] =>
  useLiveQuery(isMaster && LATEST_LOGS, documentOf(ADMIN_LOG), {
    tag: "[dashboard] the log could not be read:",
  }).rows;

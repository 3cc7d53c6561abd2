/*
 * Listens to the newest quotation leads while asked to, and drops the documents that can't be read
 * as a lead.
 */
import { collection, limit, orderBy, query } from "firebase/firestore";
import { useMemo } from "react";
import { db } from "../platform/handles";
import { type LiveList, useLiveQuery } from "../platform/live";
import { type QuoteLead, toQuoteLead } from "./quote-lead";

/**
 * Created once, so that each render passes the same query. The limit counts documents before the
 * unreadable ones are removed.
 */
const LATEST = query(collection(db, "proxyQuoteLeads"), orderBy("createdAt", "desc"), limit(300));

/** The latest quotations with their customers, newest first. Only staff can read them. */
export function useQuoteLeads(listening: boolean): LiveList<QuoteLead> {
  const { rows, ...state } = useLiveQuery(
    listening && LATEST,
    (document) => toQuoteLead(document.id, document.data()),
    { tag: "[quote leads] they could not be read:" },
  );
  // Filters again only when the rows change, so the list keeps its identity between other renders.
  return { rows: useMemo(() => rows.filter((lead) => lead !== null), [rows]), ...state };
}

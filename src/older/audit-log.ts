import { collection, limit, orderBy, query } from "firebase/firestore";
import { documentOf, type ReadBy, record, text, textOrNull, time } from "../lib/record-table";
import { db } from "../platform/handles";
import { type LiveList, useLiveQuery } from "../platform/live";

const AUDIT_ENTRY = record({
  adminId: text(),
  adminEmail: text(),
  action: text(),
  type: text(),
  resourceId: textOrNull,
  details: (stored: unknown) => stored ?? null,
  timestamp: time,
});

/** An entry of the older configuration pages' audit log, written by `logAdminAction`. */
export type AuditLogEntry = ReadBy<typeof AUDIT_ENTRY> & { id: string };

export const MOST_AUDIT_ENTRIES = 200;

const NEWEST = query(
  collection(db, "adminLogs"),
  orderBy("timestamp", "desc"),
  limit(MOST_AUDIT_ENTRIES),
);

export const useAuditLog = (): LiveList<AuditLogEntry> =>
  useLiveQuery(NEWEST, documentOf(AUDIT_ENTRY), { tag: "[audit log] could not be read:" });

export type AuditFilter = { q: string; type: string };

/** Searches all texts of an entry except its type. */
export function filterAuditLog(entries: AuditLogEntry[], { q, type }: AuditFilter) {
  const wanted = q.toLowerCase();
  return entries.filter(
    (entry) =>
      (type === "all" || entry.type === type) &&
      `${entry.adminEmail} ${entry.action} ${entry.resourceId ?? ""}`
        .toLowerCase()
        .includes(wanted),
  );
}

/** Returns the part of the e-mail address before "@", or else the account's id. */
export const auditorName = ({ adminEmail, adminId }: AuditLogEntry): string =>
  (adminEmail || adminId).split("@")[0] || "system";

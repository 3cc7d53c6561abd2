import {
  collection,
  doc,
  limit,
  orderBy,
  type QueryFieldFilterConstraint,
  query,
  where,
} from "firebase/firestore";
import { useState } from "react";
import { documentOf } from "../../../lib/record-table";
import { asNumber } from "../../../lib/records";
import { db } from "../../../platform/handles";
import { combineStates, useLiveDocument, useLiveQuery } from "../../../platform/live";
import { queueSet } from "../../../platform/queued-writes";
import { useAdminContext } from "../../../staff/context";
import { STAFF_ALERT, visibleStaffAlerts } from "./staff-alert";

const latest = (...filters: QueryFieldFilterConstraint[]) =>
  query(collection(db, "staffAlerts"), ...filters, orderBy("createdAt", "desc"), limit(60));

const EVERY_ALERT = latest();

const FOR_ALL = latest(where("all", "==", true));

/** Alerts without recipients are for everybody, except those for owners only. */
const NAMES_NOBODY = latest(where("uids", "==", []), where("masters", "==", false));

const readAlert = documentOf(STAFF_ALERT);
const TAG = { tag: "[team alerts] useStaffAlerts failed:" };

/** Owners may read all alerts, members only their own. */
function useReadableAlerts(uid: string | undefined, isMaster: boolean) {
  const isMember = uid !== undefined && !isMaster;
  const own = isMember ? latest(where("uids", "array-contains", uid)) : uid && EVERY_ALERT;
  const lists = [
    useLiveQuery(own, readAlert, TAG),
    useLiveQuery(isMember && FOR_ALL, readAlert, TAG),
    useLiveQuery(isMember && NAMES_NOBODY, readAlert, TAG),
  ];
  const alerts = new Map(lists.flatMap(({ rows }) => rows.map((alert) => [alert.id, alert])));
  return { rows: [...alerts.values()], ...combineStates(...lists) };
}

/** The member's alerts, and the number of new ones. */
export function useStaffAlerts() {
  const { user, isMaster, status } = useAdminContext();
  const uid = status === "active" ? user?.uid : undefined;
  const alerts = useReadableAlerts(uid, isMaster);
  const reads = uid ? doc(db, "staffAlertReads", uid) : null;
  const seen = useLiveDocument(reads, (document) => asNumber(document.get("seenAt")), {
    tag: "[team alerts] the read mark could not be read:",
  });
  /** Shows the alerts as seen before the back end has answered. */
  const [markedAt, setMarkedAt] = useState(0);
  const rows = uid ? visibleStaffAlerts(alerts.rows, uid, isMaster) : [];
  const seenAt = Math.max(seen.value ?? 0, markedAt);
  return {
    rows,
    seenAt,
    /** 0 until it is known which alerts have been seen. */
    unread: seen.loading
      ? 0
      : rows.filter(({ createdAt, done }) => !done && createdAt > seenAt).length,
    error: alerts.failed,
    loading: alerts.loading,
    markSeen() {
      const newest = rows[0];
      // Use the alert's time, not the clock: alerts that arrive late, after time offline, must
      // still count as new.
      if (!reads || !newest) return;
      setMarkedAt(newest.createdAt);
      queueSet(reads, { seenAt: newest.createdAt }).catch(() => {});
    },
  };
}

import { collection, doc, limit, orderBy, query, setDoc } from "firebase/firestore";
import { documentOf } from "../../../lib/record-table";
import { asNumber } from "../../../lib/records";
import { db } from "../../../platform/handles";
import { useLiveDocument, useLiveQuery } from "../../../platform/live";
import { useAdminContext } from "../../../staff/context";
import { STAFF_ALERT, visibleStaffAlerts } from "./staff-alert";

const LATEST = query(collection(db, "staffAlerts"), orderBy("createdAt", "desc"), limit(60));

/** The signed-in member's alerts, and which of them are new. */
export function useStaffAlerts() {
  const { user, isMaster, status } = useAdminContext();
  const uid = status === "active" ? user?.uid : undefined;
  const alerts = useLiveQuery(uid && LATEST, documentOf(STAFF_ALERT), {
    tag: "[team alerts] useStaffAlerts failed:",
  });
  const reads = uid ? doc(db, "staffAlertReads", uid) : null;
  const seen = useLiveDocument(reads, (document) => asNumber(document.get("seenAt")), {
    tag: "[team alerts] the read mark could not be read:",
  });
  const rows = uid ? visibleStaffAlerts(alerts.rows, uid, isMaster) : [];
  const seenAt = seen.value ?? 0;
  return {
    rows,
    seenAt,
    /** Nothing is new before it is known what has been seen. */
    unread: seen.loading ? 0 : rows.filter(({ createdAt }) => createdAt > seenAt).length,
    error: alerts.failed,
    loading: alerts.loading,
    markSeen() {
      const newest = rows[0];
      // By the clock, what a phone hears of later, having been offline, would be seen already.
      if (reads && newest) setDoc(reads, { seenAt: newest.createdAt }).catch(() => {});
    },
  };
}

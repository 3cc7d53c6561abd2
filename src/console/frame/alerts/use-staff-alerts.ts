import {
  collection,
  doc,
  limit,
  orderBy,
  type QueryFieldFilterConstraint,
  query,
  where,
} from "firebase/firestore";
import { documentOf } from "../../../lib/record-table";
import { asNumber } from "../../../lib/records";
import { db } from "../../../platform/handles";
import { combineStates, useLiveDocument, useLiveQuery } from "../../../platform/live";
import { setLater } from "../../../platform/write-later";
import { useAdminContext } from "../../../staff/context";
import { STAFF_ALERT, visibleStaffAlerts } from "./staff-alert";

const latest = (...filters: QueryFieldFilterConstraint[]) =>
  query(collection(db, "staffAlerts"), ...filters, orderBy("createdAt", "desc"), limit(60));

const EVERY_ALERT = latest();

const FOR_ALL = latest(where("all", "==", true));

/** An alert that names nobody is for everybody, unless it is for the owners. */
const NAMES_NOBODY = latest(where("uids", "==", []), where("masters", "==", false));

const readAlert = documentOf(STAFF_ALERT);
const TAG = { tag: "[team alerts] useStaffAlerts failed:" };

/** Owners may read every alert, and members those that are for them. */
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

/** The signed-in member's alerts, and which of them are new. */
export function useStaffAlerts() {
  const { user, isMaster, status } = useAdminContext();
  const uid = status === "active" ? user?.uid : undefined;
  const alerts = useReadableAlerts(uid, isMaster);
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
      if (reads && newest) setLater(reads, { seenAt: newest.createdAt }).catch(() => {});
    },
  };
}

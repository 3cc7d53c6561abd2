/*
 * Gives live lists of leave requests: a member's own, sorted after loading, or the whole team's,
 * sorted and limited by the query itself.
 */
import { collection, limit, orderBy, query, where } from "firebase/firestore";
import { documentOf } from "../lib/record-table";
import { db } from "../platform/handles";
import { type LiveList, useLiveQuery } from "../platform/live";
import { LEAVE_REQUEST, type LeaveRequest } from "./leave";

export const leaveRequests = collection(db, "leaveRequests");

export const toLeaveRequest = documentOf(LEAVE_REQUEST);

/**
 * Built once, so each render passes the same query object. Firestore leaves out documents without
 * `requestedAt`, and the limit drops requests beyond the newest 300.
 */
const NEWEST = query(leaveRequests, orderBy("requestedAt", "desc"), limit(300));

/** The member's own requests, newest first. */
export const useMyLeaveRequests = (uid: string | undefined): LiveList<LeaveRequest> =>
  useLiveQuery(uid && query(leaveRequests, where("adminUid", "==", uid)), toLeaveRequest, {
    tag: "[team] useMyLeaveRequests failed:",
    // The query itself sets no order.
    sort: (a, b) => b.requestedAt - a.requestedAt,
  });

/** The latest requests of the whole team. Only owners may read them. */
export const useAllLeaveRequests = (): LiveList<LeaveRequest> =>
  useLiveQuery(NEWEST, toLeaveRequest, { tag: "[team] useAllLeaveRequests failed:" });

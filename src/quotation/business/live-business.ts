/*
 * Keeps the B2B desk's lists of enquiries, accounts and orders up to date while a screen listens.
 * The three hooks share one query and differ in the collection, the reader that turns a document
 * into a row, and the field that gives the order.
 */
import { collection, limit, orderBy, type QueryDocumentSnapshot, query } from "firebase/firestore";
import { documentOf } from "../../lib/record-table";
import { wasForbidden } from "../../lib/result";
import { db } from "../../platform/handles";
import { type LiveList, useLiveQuery } from "../../platform/live";
import { B2B_ACCOUNT, type B2BAccount } from "./account";
import { type BusinessEnquiry, toBusinessEnquiry } from "./enquiry";
import { B2B_ORDER, type B2BOrder } from "./order";

export const MASTERS_ONLY = "Only a master admin can open the B2B desk.";

/** Why a list couldn't be loaded. */
export const b2bReadProblem = (error: unknown): string =>
  wasForbidden(error) ? MASTERS_ONLY : "Could not load — check your connection.";

/**
 * When not listening, false takes the place of the query. Firestore leaves out documents that lack
 * the field it sorts by, so `time` must name one that the collection really stores. Rows beyond
 * the newest 300 don't appear.
 */
const useB2BCollection = <Row>(
  listening: boolean,
  name: string,
  read: (document: QueryDocumentSnapshot) => Row,
  time = "createdAt",
): LiveList<Row> =>
  useLiveQuery(listening && query(collection(db, name), orderBy(time, "desc"), limit(300)), read, {
    tag: `[b2b] ${name} could not be read:`,
  });

/** The enquiries from businesses, newest first. Only owners can read them. */
export const useBusinessEnquiries = (listening: boolean): LiveList<BusinessEnquiry> =>
  useB2BCollection(listening, "consultRequests", (document) =>
    toBusinessEnquiry(document.id, document.data()),
  );

/**
 * Accounts store their creation time as a number in createdAtMs, not in the default createdAt.
 */
export const useB2BAccounts = (listening: boolean): LiveList<B2BAccount> =>
  useB2BCollection(listening, "b2bAccounts", documentOf(B2B_ACCOUNT), "createdAtMs");

export const useB2BOrders = (listening: boolean): LiveList<B2BOrder> =>
  useB2BCollection(listening, "b2bOrders", documentOf(B2B_ORDER), "createdAtMs");

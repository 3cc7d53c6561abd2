import { collection, query, where } from "firebase/firestore";
import { documentOf } from "../lib/record-table";
import { db } from "../platform/handles";
import { sharedList } from "../platform/shared-list";
import { INCOMING_PAYMENT } from "./incoming-payment";

const arrived = collection(db, "incomingPayments");

const read = documentOf(INCOMING_PAYMENT);

/** Money that has arrived and has no place yet, the longest waiting first; for staff. */
export const useUnplacedPayments = sharedList(query(arrived, where("matched", "==", false)), read, {
  tag: "[v4 orders] money without an order could not be read:",
  sort: (a, b) => a.atMs - b.atMs,
  isPrivate: true,
  atOnce: true,
});

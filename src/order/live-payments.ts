import { collection, query, Timestamp, where } from "firebase/firestore";
import { useState } from "react";
import { documentOf } from "../lib/record-table";
import { DAY_MS } from "../lib/time";
import { db } from "../platform/handles";
import { type LiveList, useLiveQuery } from "../platform/live";
import { sharedLiveList } from "../platform/shared-live-list";
import { INCOMING_PAYMENT, type IncomingPayment } from "./incoming-payment";

const arrived = collection(db, "incomingPayments");

const read = documentOf(INCOMING_PAYMENT);

/** Money that isn't allocated yet, oldest first; for staff. */
export const useUnallocatedPayments = sharedLiveList(
  query(arrived, where("matched", "==", false)),
  read,
  {
    tag: "[v4 orders] money without an order could not be read:",
    sort: (a, b) => a.atMs - b.atMs,
    isPrivate: true,
    atOnce: true,
  },
);

/** Payments that arrived with a transaction; for staff. */
export const usePaymentsWith = (trxId: string): LiveList<IncomingPayment> =>
  useLiveQuery(trxId !== "" && query(arrived, where("trxId", "==", trxId)), read, {
    tag: "[v4 orders] an arrived payment could not be read:",
  });

/** Payments that staff sent back since yesterday, so that a mistake can be undone. */
export function useSentBackPayments(): LiveList<IncomingPayment> {
  const [since] = useState(() => Timestamp.fromMillis(Date.now() - DAY_MS));
  return useLiveQuery(query(arrived, where("sentBack.at", ">=", since)), read, {
    tag: "[v4 orders] money that was sent back could not be read:",
  });
}

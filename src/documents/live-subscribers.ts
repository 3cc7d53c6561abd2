import { collection, getDocs, query, where } from "firebase/firestore";
import { documentOf, type ReadBy, record, text, time } from "../lib/record-table";
import { db } from "../platform/handles";
import { type LiveList, useLiveQuery } from "../platform/live";

/** A subscriber to offers by e-mail, `subscribers/{address}`. */
const SUBSCRIBER = record({
  email: text(),
  /** Where they subscribed, such as "checkout". */
  source: text(),
  consentDate: time,
  /** Part of the unsubscribe link in every letter to this address. */
  unsubscribeToken: text(),
});

export type Subscriber = ReadBy<typeof SUBSCRIBER> & { id: string };

const toSubscriber = documentOf(SUBSCRIBER);

const SUBSCRIBERS = query(collection(db, "subscribers"), where("marketingConsent", "==", true));

/** All current subscribers, updated live. For staff only. */
export const useSubscribers = (): LiveList<Subscriber> =>
  useLiveQuery(SUBSCRIBERS, toSubscriber, { tag: "[subscribers] useSubscribers failed:" });

/** As `useSubscribers`, but reads the list once. */
export const readSubscribers = async (): Promise<Subscriber[]> =>
  (await getDocs(SUBSCRIBERS)).docs.map(toSubscriber);

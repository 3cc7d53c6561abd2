import { collection, getDocs, query, where } from "firebase/firestore";
import { documentOf, type ReadBy, record, text, time } from "../lib/record-table";
import { db } from "../platform/handles";
import { type LiveList, useLiveQuery } from "../platform/live";

/** Somebody who gets offers by e-mail, `subscribers/{address}`. */
const SUBSCRIBER = record({
  email: text(),
  /** Where they agreed to it, such as "checkout". */
  source: text(),
  consentDate: time,
  /** Letters to the address hold it, for their way out. */
  unsubscribeToken: text(),
});

export type Subscriber = ReadBy<typeof SUBSCRIBER> & { id: string };

const toSubscriber = documentOf(SUBSCRIBER);

const SUBSCRIBERS = query(collection(db, "subscribers"), where("marketingConsent", "==", true));

/** All who agree to get offers at this moment: for staff alone. */
export const useSubscribers = (): LiveList<Subscriber> =>
  useLiveQuery(SUBSCRIBERS, toSubscriber, { tag: "[subscribers] useSubscribers failed:" });

/** The same, asked once. */
export const readSubscribers = async (): Promise<Subscriber[]> =>
  (await getDocs(SUBSCRIBERS)).docs.map(toSubscriber);

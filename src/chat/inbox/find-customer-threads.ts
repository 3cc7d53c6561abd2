/*
 * Looks up a customer's conversations by phone number, account and order in parallel, and hands
 * them to a component as state. A search that fails is logged and counts as no matches, so the
 * others still contribute. From the merged list, website conversations are dropped when only a
 * typed phone number ties them to the customer.
 */
import {
  collection,
  getDocs,
  limit,
  type QueryFieldFilterConstraint,
  query,
  where,
} from "firebase/firestore";
import { useEffect, useState } from "react";
import { accountOf } from "../../order/buyer";
import { db } from "../../platform/handles";
import {
  INBOX_THREADS,
  type InboxThread,
  inboxPhoneKey,
  isWithCustomer,
  toInboxThread,
} from "./inbox-thread";

const MOST_FOUND = 5;

async function find(filter: QueryFieldFilterConstraint): Promise<InboxThread[]> {
  try {
    const found = await getDocs(query(collection(db, INBOX_THREADS), filter, limit(MOST_FOUND)));
    return found.docs.map(toInboxThread);
  } catch (error) {
    console.error("[inbox] findCustomerThreads failed:", error);
    return [];
  }
}

/** Finds a customer's conversations with the team, latest first. */
async function findCustomerThreads(
  phone: string,
  customerId: string,
  orderId: string,
): Promise<InboxThread[]> {
  const phoneKey = inboxPhoneKey(phone);
  const uid = accountOf({ buyerId: customerId });
  const found = await Promise.all([
    phoneKey ? find(where("phoneKey", "==", phoneKey)) : [],
    uid ? find(where("uid", "==", uid)) : [],
    orderId ? find(where("orderIds", "array-contains", orderId)) : [],
  ]);
  // One conversation can match by phone, account and order at once; keyed by its id, it is listed
  // once.
  const threads = new Map(found.flat().map((thread) => [thread.id, thread]));
  return [...threads.values()]
    .filter((thread) => isWithCustomer(thread, { uid, orderId }))
    .sort((a, b) => b.lastInboundAt - a.lastInboundAt);
}

/** The result of `findCustomerThreads`; null until they are found. */
export function useCustomerThreads(
  phone: string,
  customerId: string,
  orderId: string,
): InboxThread[] | null {
  const [threads, setThreads] = useState<InboxThread[] | null>(null);
  useEffect(() => {
    let isCurrent = true;
    // When the arguments change or the component unmounts, the cleanup clears the flag, so a slow
    // earlier search can't overwrite newer results.
    findCustomerThreads(phone, customerId, orderId).then((found) => isCurrent && setThreads(found));
    return () => {
      isCurrent = false;
    };
  }, [phone, customerId, orderId]);
  return threads;
}

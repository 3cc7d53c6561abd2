/*
 * Gives components live access to the `dailyItems` collection in Firestore, by id or as a list.
 * Every hook passes its documents through `readItem`, so they all deliver the same item shape.
 */
import { collection, type DocumentSnapshot, query, where } from "firebase/firestore";
import { db } from "../platform/handles";
import {
  documentRefOrNull,
  type LiveDocument,
  type LiveList,
  useLiveDocument,
  useLiveQuery,
} from "../platform/live";
import { useLiveDocuments } from "../platform/live-documents";
import { type DailyItem, toDailyItem } from "./daily-item";

/**
 * A document that doesn't exist has undefined data, so an empty record stands in for it.
 */
const readItem = (document: DocumentSnapshot): DailyItem =>
  toDailyItem(document.id, document.data() ?? {});

/** One item in any status. */
export const useLiveDailyItem = (id: string | undefined): LiveDocument<DailyItem> =>
  useLiveDocument(documentRefOrNull("dailyItems", id), readItem, {
    tag: "[picks] useLiveDailyItem failed:",
  });

/** All items, including drafts and archived ones; only for staff. */
export const useAllDailyItems = (): LiveList<DailyItem> =>
  useLiveQuery(collection(db, "dailyItems"), readItem, {
    tag: "[picks] useAllDailyItems failed:",
  });

/** Items that the automation posted on Facebook, latest post first. */
export const usePostedDailyItems = (): LiveList<DailyItem> =>
  useLiveQuery(
    query(collection(db, "dailyItems"), where("postedToFacebook", "==", true)),
    readItem,
    {
      tag: "[picks] usePostedDailyItems failed:",
      // Sorted after loading. Ordering by `postedAt` in the query would need a composite index and
      // would leave out documents without that field.
      sort: (a, b) => b.postedAt - a.postedAt,
    },
  );

/**
 * Watches a varying number of items with one hook call, where calling `useLiveDailyItem` in a loop
 * would break React's rules.
 */
export const useLiveDailyItems = (
  ids: readonly string[],
): ((id: string) => LiveDocument<DailyItem>) =>
  useLiveDocuments("dailyItems", ids, readItem, { tag: "[picks] useLiveDailyItems failed:" });

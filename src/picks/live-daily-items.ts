import { collection, type DocumentSnapshot, query, where } from "firebase/firestore";
import { db } from "../platform/handles";
import {
  type LiveDocument,
  type LiveList,
  recordAt,
  useLiveDocument,
  useLiveQuery,
} from "../platform/live";
import { useLiveDocuments } from "../platform/live-documents";
import { type DailyItem, toDailyItem } from "./daily-item";

const readItem = (document: DocumentSnapshot): DailyItem =>
  toDailyItem(document.id, document.data() ?? {});

/** One item, whatever its state. */
export const useLiveDailyItem = (id: string | undefined): LiveDocument<DailyItem> =>
  useLiveDocument(recordAt("dailyItems", id), readItem, {
    tag: "[picks] useLiveDailyItem failed:",
  });

/** Every item there is, drafts and archived ones included: for staff alone. */
export const useAllDailyItems = (): LiveList<DailyItem> =>
  useLiveQuery(collection(db, "dailyItems"), readItem, {
    tag: "[picks] useAllDailyItems failed:",
  });

/** What the automation has posted on Facebook, the newest post first. */
export const usePostedDailyItems = (): LiveList<DailyItem> =>
  useLiveQuery(
    query(collection(db, "dailyItems"), where("postedToFacebook", "==", true)),
    readItem,
    {
      tag: "[picks] usePostedDailyItems failed:",
      sort: (a, b) => b.postedAt - a.postedAt,
    },
  );

/** Several items, each by its id. */
export const useLiveDailyItems = (
  ids: readonly string[],
): ((id: string) => LiveDocument<DailyItem>) =>
  useLiveDocuments("dailyItems", ids, readItem, { tag: "[picks] useLiveDailyItems failed:" });

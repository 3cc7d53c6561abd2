import type { DocumentSnapshot } from "firebase/firestore";
import { type LiveDocument, recordAt, useLiveDocument } from "../platform/live";
import { useLiveDocuments } from "../platform/live-documents";
import { type DailyItem, toDailyItem } from "./daily-item";

const readItem = (document: DocumentSnapshot): DailyItem =>
  toDailyItem(document.id, document.data() ?? {});

/** One item, whatever its state. */
export const useLiveDailyItem = (id: string | undefined): LiveDocument<DailyItem> =>
  useLiveDocument(recordAt("dailyItems", id), readItem, {
    tag: "[picks] useLiveDailyItem failed:",
  });

/** Several items, each by its id. */
export const useLiveDailyItems = (
  ids: readonly string[],
): ((id: string) => LiveDocument<DailyItem>) =>
  useLiveDocuments("dailyItems", ids, readItem, { tag: "[picks] useLiveDailyItems failed:" });

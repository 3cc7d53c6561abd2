/*
 * Subscribes to Firestore for a user's conversations, a single conversation and its messages.
 * Stored documents pass through the readers of `direct-chat`, so components get complete rows. The
 * list and the messages pass a falsy value instead of a query until the ids they need are known.
 */
import { collection, limit, orderBy, query, where } from "firebase/firestore";
import { documentOf } from "../../lib/record-table";
import { oldestFirst } from "../../lib/time";
import { db } from "../../platform/handles";
import {
  documentRefOrNull,
  type LiveDocument,
  type LiveList,
  useLiveDocument,
  useLiveQuery,
} from "../../platform/live";
import {
  DIRECT_MESSAGE,
  type DirectChat,
  type DirectChatMessage,
  toDirectChat,
} from "./direct-chat";

const CHATS = "v4Chats";
/**
 * The query takes the newest 300, and `oldestFirst` then turns them round for reading. Ascending
 * order with the same limit would return the first 300 instead, and new messages would never
 * appear.
 */
const MAX_SHOWN = 300;

/** A user's conversations with buyers and sellers, latest first. */
export const useMyV4Chats = (uid: string | null | undefined): LiveList<DirectChat> =>
  useLiveQuery(
    uid && query(collection(db, CHATS), where("participants", "array-contains", uid)),
    (document) => toDirectChat(document.id, document.data()),
    { tag: "[v4 chat] list failed", sort: (a, b) => b.lastAt - a.lastAt },
  );

/** One conversation; null before its first message. */
export const useV4Chat = (id: string | null | undefined): LiveDocument<DirectChat> =>
  useLiveDocument(
    documentRefOrNull(CHATS, id),
    (document) => toDirectChat(document.id, document.data()),
    {
      tag: "[v4 chat] conversation failed",
    },
  );

/** The latest messages of an existing conversation, oldest first. */
export const useV4ChatMessages = (
  id: string | null | undefined,
  exists: boolean,
): LiveList<DirectChatMessage> =>
  useLiveQuery(
    id &&
      exists &&
      query(collection(db, CHATS, id, "messages"), orderBy("createdAt", "desc"), limit(MAX_SHOWN)),
    documentOf(DIRECT_MESSAGE),
    { tag: "[v4 chat] messages failed", sort: oldestFirst },
  );

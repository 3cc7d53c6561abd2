import { useEffect } from "react";
import { callInboxAgent } from "../../../chat/inbox/call-inbox-agent";
import { isInMetaInbox } from "../../../chat/inbox/channels";
import { runChatMoneyBackfill } from "../../../chat/inbox/chat-money";
import type { InboxThread } from "../../../chat/inbox/inbox-thread";
import { sessionStore } from "../../../lib/browser-storage";
import type { LiveList } from "../../../platform/live";

/**
 * True the first time a task runs in this browser tab, and whenever the browser can't store that.
 */
function runOncePerSession(task: string): boolean {
  const place = `zm.inbox.once.${task}`;
  if (sessionStore.get(place)) return false;
  sessionStore.set(place, "1");
  return true;
}

const lacksName = (thread: InboxThread): boolean => !thread.name && isInMetaInbox(thread);

const lacksMoney = ({ money, phoneKey, uid }: InboxThread): boolean =>
  !money && Boolean(phoneKey || uid);

/** Asks the worker once per browser tab to complete missing data of conversations. */
export function useMissingThreadData(
  { rows, loading }: LiveList<InboxThread>,
  open: InboxThread | null,
  canManage: boolean,
): void {
  const [names, money] = [rows.some(lacksName), rows.some(lacksMoney)];
  useEffect(() => {
    if (!canManage || loading) return;
    if (names && runOncePerSession("names")) callInboxAgent("names", {});
    if (money && runOncePerSession("money")) runChatMoneyBackfill();
  }, [canManage, loading, names, money]);

  const nameless = canManage && open && lacksName(open) ? open.id : null;
  useEffect(() => {
    if (nameless && runOncePerSession(`name:${nameless}`)) {
      callInboxAgent("thread", { threadId: nameless, refreshName: true });
    }
  }, [nameless]);
}

/** Marks a conversation as read while it is open and visible. */
export function useMarkAsRead(open: InboxThread | null): void {
  const { id, unread = 0 } = open ?? {};
  useEffect(() => {
    if (!id || unread <= 0) return;
    const mark = () => {
      if (document.visibilityState !== "hidden") {
        callInboxAgent("thread", { threadId: id, read: true });
      }
    };
    mark();
    document.addEventListener("visibilitychange", mark);
    return () => document.removeEventListener("visibilitychange", mark);
  }, [id, unread]);
}

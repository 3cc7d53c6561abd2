/*
 * Puts together the Messenger page: an inbox tab with the list beside the open conversation, and a
 * tab with the reminders. The conversations are loaded by useConversations at page level, so
 * changing tabs doesn't load them again. The open thread is known by its id and looked up in the
 * loaded list. A reminder can start from the list or from the open thread, and both lead to the
 * same dialog.
 */
import { useCallback, useEffect, useState } from "react";
import { useAddressChoice } from "../../../base/address-choices";
import type { Sentence } from "../../../lib/sentence";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { EmptyCard } from "../../../staff/kit/EmptyCard";
import { LoadingQueue } from "../../../staff/kit/QueueRows";
import { SegmentedTabs } from "../../../staff/kit/SegmentedTabs";
import { Problem } from "../../../widgets/FormError";
import { useOpenThread } from "../../customers/use-open-thread";
import { fetchMessengerConversations, type MessengerConversation } from "./ask-messenger";
import { ConversationList } from "./ConversationList";
import { ConversationView } from "./ConversationView";
import { ReminderDialog } from "./ReminderDialog";
import { ReminderTable } from "./ReminderTable";

/**
 * Declared as const so that the keys keep their literal types. The tab choice below takes its
 * allowed values from here.
 */
const TABS = [
  { key: "inbox", label: "Inbox" },
  { key: "reminders", label: "Reminders" },
] as const;

/** The older inbox, for Messenger only. */
export function MessengerAdmin() {
  const [tab, setTab] = useAddressChoice(
    "tab",
    TABS.map(({ key }) => key),
  );
  const { conversations, problem, refresh } = useConversations();
  const { threadId, open, close } = useOpenThread();
  // Kept apart from the open thread, so that a reminder can be set for a conversation that isn't
  // open. Null closes the dialog.
  const [reminded, setReminded] = useState<MessengerConversation | null>(null);
  // Undefined while the list loads, or when no loaded conversation has this id. With a loaded
  // list, large screens then show the hint to select one, and smaller screens show the list. The
  // view is keyed by id, so choosing another conversation mounts a new one.
  const shown = conversations?.find(({ id }) => id === threadId);

  return (
    <AdminFrame title="Messenger Inbox">
      <AdminPageHeader
        title="Messenger Inbox"
        subtitle="Recent Facebook Messenger conversations, AI summaries, and follow-up reminders."
        actions={<ActionButton onClick={refresh}>Refresh</ActionButton>}
      />
      <SegmentedTabs label="Messenger" value={tab} onChange={setTab} options={TABS} />
      {tab === "reminders" && <ReminderTable />}
      {tab === "inbox" && <Problem text={problem} />}
      {tab === "inbox" && !problem && !conversations && (
        <LoadingQueue text="Loading conversations…" />
      )}
      {tab === "inbox" && !problem && conversations?.length === 0 && (
        <EmptyCard text="No conversations yet." />
      )}
      {tab === "inbox" && !problem && conversations && conversations.length > 0 && (
        <div className="grid grid-cols-1 items-start gap-4 lg:grid-cols-[20rem_1fr]">
          <div className={shown ? "max-lg:hidden" : ""}>
            <ConversationList
              conversations={conversations}
              openId={threadId}
              onOpen={open}
              onRemind={setReminded}
            />
          </div>
          {shown ? (
            <ConversationView
              key={shown.id}
              conversation={shown}
              onClose={close}
              onRemind={() => setReminded(shown)}
            />
          ) : (
            <p className="py-16 text-center text-console-muted max-lg:hidden">
              Select a conversation to view the thread.
            </p>
          )}
        </div>
      )}
      {reminded && <ReminderDialog conversation={reminded} onClose={() => setReminded(null)} />}
    </AdminFrame>
  );
}

/** Loads when the page opens and on request. */
function useConversations() {
  // Null means not loaded yet and shows the loading text, while an empty array shows the empty
  // card.
  const [conversations, setConversations] = useState<MessengerConversation[] | null>(null);
  const [problem, setProblem] = useState<Sentence>("");
  // Clears the old problem first. After a failure the earlier conversations remain in state but
  // are hidden behind the message, so a retry shows them again while it runs.
  const refresh = useCallback(async () => {
    setProblem("");
    const answer = await fetchMessengerConversations();
    // An answer without a list counts as empty. Left undefined, it would keep the page on its
    // loading text.
    if (answer.ok) setConversations(answer.data.conversations ?? []);
    else setProblem(answer.reason);
  }, []);
  useEffect(() => {
    refresh();
  }, [refresh]);
  return { conversations, problem, refresh };
}

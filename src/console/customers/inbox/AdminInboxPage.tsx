/*
 * Lays out the staff inbox and holds the state that its parts share. The address supplies the
 * list's filters and the id of the open conversation. That conversation is loaded by itself and
 * handed to the list, whose rows then supply the thread for the pane, the customer panel and the
 * background work. On narrow screens the open conversation takes the place of the header and list,
 * and the customer panel moves from a side column into a drawer.
 */
import { useState } from "react";
import { getAlertPermissionState } from "../../../account/device-alerts";
import { useAddressChoices } from "../../../base/address-choices";
import { PrivateHead } from "../../../base/PrivateHead";
import { useAgentSettings } from "../../../chat/inbox/live-agent-settings";
import { useInboxList, useInboxTeam, useInboxThread } from "../../../chat/inbox/live-inbox";
import { threadDisplayName } from "../../../chat/inbox/thread-name";
import { useMediaQuery, useNow } from "../../../lib/hooks";
import { SECOND_MS } from "../../../lib/time";
import { useAdminContext } from "../../../staff/context";
import { AdminDrawer } from "../../../staff/kit/AdminDrawer";
import { LoadingRing } from "../../../staff/kit/LoadingRing";
import { useSectionAccess } from "../../../staff/section-access";
import { useOpenThread } from "../use-open-thread";
import { TeamAlerts } from "./alerts/TeamAlerts";
import { ChannelTabs } from "./ChannelTabs";
import { ConversationPane } from "./conversation/ConversationPane";
import { CustomerPanel } from "./customer/CustomerPanel";
import { InboxHeader } from "./InboxHeader";
import { InboxNotices } from "./InboxNotices";
import { type InboxMember, shortNameOf } from "./inbox-member";
import { AgentSettingsDrawer } from "./settings/AgentSettingsDrawer";
import { ThreadList } from "./ThreadList";
import { ALLOWED_THREAD_CHOICES, DEFAULT_THREAD_CHOICES } from "./thread-filters";
import { useMarkAsRead, useMissingThreadData } from "./use-background-work";

/** All customer conversations: the list, the open one, and its customer. */
export function AdminInboxPage() {
  const { user } = useAdminContext();
  const { isMaster, canManage } = useSectionAccess("messenger");
  // One clock for the list, the pane and the customer panel, renewed every 30 seconds, so that
  // their times agree.
  const now = useNow(30 * SECOND_MS);
  const agent = useAgentSettings();
  const team = useInboxTeam(isMaster);
  const [choices, choose] = useAddressChoices(DEFAULT_THREAD_CHOICES, ALLOWED_THREAD_CHOICES);
  const { threadId, open, close } = useOpenThread();
  const opened = useInboxThread(threadId);
  // The thread below is looked up only in these rows. Passing the opened conversation along lets
  // one that is older than the loaded list still be found.
  const threads = useInboxList(choices.q, opened.value);
  // Decides whether the customer panel is a column or a drawer; only one of the two shows it at a
  // time.
  const isWide = useMediaQuery("(min-width: 1280px)");
  // A single value for both drawers, so that opening one closes the other.
  const [drawer, setDrawer] = useState<"settings" | "alerts" | null>(null);
  /**
   * Id of the conversation whose customer drawer is open, so that it closes when another one
   * opens.
   */
  const [customerOf, setCustomerOf] = useState("");
  // Passed as a function, so React reads the permission once, on the first render. Later changes
  // come from TeamAlerts and from closing its drawer.
  const [alerts, setAlerts] = useState(getAlertPermissionState);

  const thread = threads.rows.find(({ id }) => id === threadId) ?? null;
  // Also true while the conversation in the address is loading, which shows the ring instead of
  // the hint. If loading ends without a thread it turns false, and a phone gets its list back.
  const isPaneShown = thread !== null || (threadId !== "" && opened.loading);
  const member: InboxMember = {
    uid: user?.uid ?? "",
    shortName: shortNameOf(user),
    team: team.rows,
    canManage,
    isMaster,
  };
  // Null until loaded, so that the header shows no status for settings that are not known yet.
  const settings = agent.loaded ? agent.settings : null;
  useMarkAsRead(thread);
  useMissingThreadData(threads, thread, canManage);

  const openAlerts = () => setDrawer("alerts");
  // Built once and placed in either the column or the drawer. Keyed by the thread, so nothing
  // typed or opened in the panel carries over to the next customer. It is null without a thread,
  // and the column then shows its hint.
  const customer = thread && (
    <CustomerPanel key={thread.id} thread={thread} now={now} canManage={canManage} />
  );
  // Below the lg width there is room for either the list or the conversation. The header and list
  // are only hidden, not removed, so they keep their state.
  const onPhone = isPaneShown ? "max-lg:hidden" : "";
  return (
    <div className="relative flex min-h-[32rem] grow flex-col overflow-hidden text-console-text text-sm lg:basis-0 lg:rounded-2xl">
      <PrivateHead title="Inbox — Zemora Admin" />
      <div className={`border-line border-b bg-white ${onPhone}`}>
        <InboxHeader
          settings={settings}
          alerts={alerts}
          onOpenAlerts={openAlerts}
          onOpenSettings={() => setDrawer("settings")}
        >
          <ChannelTabs
            threads={threads.rows}
            channel={choices.channel}
            onChoose={(channel) => choose({ channel })}
          />
        </InboxHeader>
        <InboxNotices threads={threads} alerts={alerts} onOpenAlerts={openAlerts} />
      </div>
      <div className="flex min-h-0 grow lg:basis-0">
        <section
          aria-label="Conversation list"
          className={`flex min-w-0 flex-col border-line bg-white max-lg:w-full lg:w-[292px] lg:shrink-0 lg:border-r 2xl:w-[340px] ${onPhone}`}
        >
          <ThreadList
            threads={threads}
            choices={choices}
            onChoose={choose}
            me={member.uid}
            now={now}
            openId={threadId}
            onOpen={open}
          />
        </section>
        {thread ? (
          <ConversationPane
            key={thread.id}
            thread={thread}
            now={now}
            member={member}
            settings={settings}
            onClose={close}
            onShowCustomer={() => setCustomerOf(thread.id)}
          />
        ) : (
          <div className={`grow bg-alt ${isPaneShown ? "" : "max-lg:hidden"}`}>
            {isPaneShown ? <LoadingRing /> : <NoConversation />}
          </div>
        )}
        {isWide && (
          <aside
            aria-label="Customer"
            className="relative w-[292px] shrink-0 overflow-y-auto overscroll-contain border-line border-l bg-white p-3 2xl:w-[320px]"
          >
            {customer ?? (
              <p className="py-10 text-center text-console-muted">
                Who the customer is, every chat they used, what they ordered, paid and still owe.
              </p>
            )}
          </aside>
        )}
      </div>
      <AdminDrawer
        open={customerOf !== "" && customerOf === thread?.id && !isWide}
        onClose={() => setCustomerOf("")}
        title={thread && threadDisplayName(thread)}
      >
        {customer}
      </AdminDrawer>
      {drawer === "settings" && (
        <AgentSettingsDrawer agent={agent} member={member} onClose={() => setDrawer(null)} />
      )}
      <AdminDrawer
        open={drawer === "alerts"}
        onClose={() => {
          // The permission is read again on closing, since it may have changed in the browser
          // while the drawer was open; otherwise the header and notices could show the old state.
          setDrawer(null);
          setAlerts(getAlertPermissionState());
        }}
        title="Team alerts"
      >
        <TeamAlerts onChange={setAlerts} />
      </AdminDrawer>
    </div>
  );
}

/**
 * Seen only from the lg width up; on a phone the list fills the screen when no conversation is
 * open.
 */
const NoConversation = () => (
  <div className="mx-auto max-w-sm px-4 py-16 text-center text-console-muted">
    <h2 className="font-body font-semibold text-base text-console-heading">Pick a conversation</h2>
    <p>
      "Needs you" shows replies waiting for your OK and customers the AI handed to a person.
      "Payment due" shows who still owes money.
    </p>
  </div>
);

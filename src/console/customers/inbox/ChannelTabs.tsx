/*
 * Draws one tab per inbox channel with its number of unread conversations. It keeps no state: the
 * page passes the chosen channel in, and a click reports the new one through onChoose.
 */
import { CHANNEL_META } from "../../../chat/inbox/channels";
import type { InboxThread } from "../../../chat/inbox/inbox-thread";
import { ChannelMark } from "../thread-badges/ChannelMark";
import { countUnreadThreads, INBOX_CHANNEL_TABS, type ThreadChoices } from "./thread-filters";

type ChannelTabsProps = {
  threads: readonly InboxThread[];
  channel: ThreadChoices["channel"];
  onChoose: (channel: ThreadChoices["channel"]) => void;
};

export const ChannelTabs = ({ threads, channel, onChoose }: ChannelTabsProps) => (
  <nav aria-label="Channels" className="zm-admin-scroll relative flex overflow-x-auto px-1">
    {INBOX_CHANNEL_TABS.map(({ key, label }) => {
      // Counted for each tab from the same threads, whichever tab is chosen, so messages on other
      // channels stay noticeable. A count of 0 shows no badge.
      const unread = countUnreadThreads(threads, key);
      // Sets aria-current, the text colour and the underline. "all" is no real channel, so it is
      // tested before CHANNEL_META is read and gets a fixed dark line and no mark.
      const isChosen = key === channel;
      return (
        <button
          key={key}
          type="button"
          aria-current={isChosen ? "true" : undefined}
          onClick={() => onChoose(key)}
          className={`-outline-offset-2 flex h-11 shrink-0 items-center gap-1.5 border-transparent border-b-2 px-3 font-semibold hover:bg-alt xl:max-2xl:px-2 ${isChosen ? "text-console-heading" : "text-console-muted"}`}
          style={{
            borderColor: isChosen
              ? key === "all"
                ? "#111827"
                : CHANNEL_META[key].color
              : undefined,
          }}
        >
          {key !== "all" && <ChannelMark channel={key} size={18} />}
          {label}
          {unread > 0 && (
            <span className="min-w-5 rounded-full bg-live px-1.5 text-center font-bold text-[11px] text-white leading-5 tabular-nums">
              {unread}
              <span className="sr-only"> unread</span>
            </span>
          )}
        </button>
      );
    })}
  </nav>
);

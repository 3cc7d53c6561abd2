/*
 * Draws the searchable, filterable list of conversations and manages the keyboard focus in it. The
 * parent owns the choices and the open conversation; the list reports changes through callbacks
 * and derives what it shows from its props. The loaded rows are counted per filter, filtered, then
 * cut to the part drawn so far, and each remaining one becomes a ThreadRow. The two focus helpers
 * find rows by querying the DOM for buttons, so a row must stay a button that has its thread's id
 * as name.
 */
import { type KeyboardEvent, type RefObject, useEffect, useRef } from "react";
import type { useInboxList } from "../../../chat/inbox/live-inbox";
import { isFocusLost } from "../../../lib/focus";
import { ignoreDoubleTaps } from "../../../lib/ignore-double-taps";
import { timeAgo } from "../../../lib/time-text";
import { useIncrementalRows } from "../../../lib/use-incremental-rows";
import { QueueSearch } from "../../../staff/kit/QueueSearch";
import { ThreadRow } from "./ThreadRow";
import {
  countByFilter,
  filterThreads,
  INBOX_CHANNEL_TABS,
  INBOX_FILTERS,
  type ThreadChoices,
} from "./thread-filters";

type ThreadListProps = {
  threads: ReturnType<typeof useInboxList>;
  choices: ThreadChoices;
  /**
   * Receives only the fields that change: the search box sends q alone and a filter button sends
   * show alone. The owner has to merge them into the current choices.
   */
  onChoose: (changes: Partial<ThreadChoices>) => void;
  /** Id of the signed-in member. */
  me: string;
  now: number;
  /**
   * Empty while no conversation is open.
   */
  openId: string;
  onOpen: (threadId: string) => void;
};

/**
 * On a phone the open conversation replaces the list. Closing it returns the focus to its row.
 */
function useFocusBack(openId: string): RefObject<HTMLDivElement | null> {
  const list = useRef<HTMLDivElement>(null);
  // Keeps the id from the previous run of the effect, because the prop already has the new value
  // by then. On the first run both are equal, so nothing takes the focus on load.
  const shown = useRef(openId);
  useEffect(() => {
    const left = shown.current;
    shown.current = openId;
    // Example: openId goes from "t7" to empty, so left is "t7" and the button of that name gets
    // the focus. Switching directly between two conversations does nothing here. A row that is
    // filtered out or not drawn yet isn't found, and the focus stays as it is.
    if (!openId && left && isFocusLost()) {
      const rows = [...(list.current?.querySelectorAll("button") ?? [])];
      rows.find(({ name }) => name === left)?.focus({ preventScroll: true });
    }
  }, [openId]);
  return list;
}

/** The list is a single tab stop: arrow keys move between rows. */
function moveRowFocus(event: KeyboardEvent<HTMLElement>) {
  // Other keys give undefined and return before preventDefault, so Tab and Enter keep their normal
  // effect.
  const step = { ArrowDown: 1, ArrowUp: -1 }[event.key];
  if (!step) return;
  event.preventDefault();
  const rows = [...event.currentTarget.querySelectorAll("button")];
  // Stops at both ends: with three rows and the focus on the last, index 2 + 1 has no button and
  // nothing moves. Only the focus changes; the conversation opens when the row is pressed.
  rows[rows.indexOf(document.activeElement as HTMLButtonElement) + step]?.focus();
}

/** Filtered conversations, those that need attention first. */
export function ThreadList({
  threads,
  choices,
  onChoose,
  me,
  now,
  openId,
  onOpen,
}: ThreadListProps) {
  const { channel, show, q } = choices;
  // Takes the channel but neither the search text nor the pressed filter, so the numbers on the
  // buttons don't depend on those two.
  const counts = countByFilter(threads.rows, channel, me);
  const found = filterThreads(threads.rows, choices, me, threads.foundIds);
  // Tab enters the list at the open conversation, or at the first row if the filters hide it or
  // none is open. Without this check, a hidden open row would leave every button at tabIndex -1.
  const hasOpen = found.some(({ id }) => id === openId);
  const list = useFocusBack(openId);
  const { drawn, end } = useIncrementalRows(`${channel} ${show} ${q}`, found.length);
  return (
    <>
      <div className="grid grid-cols-1 gap-2 border-line border-b p-3 lg:p-2.5">
        <QueueSearch
          label="Search conversations"
          placeholder="Search name, phone, order no., label"
          q={q}
          onQ={(text) => onChoose({ q: text })}
        />
        {/* biome-ignore lint/a11y/useSemanticElements: a fieldset can't scroll in Safari. */}
        <div role="group" aria-label="Show" className="flex flex-wrap gap-1 lg:gap-x-0.5">
          {INBOX_FILTERS.map(({ key, label }) => (
            <button
              key={key}
              type="button"
              aria-pressed={key === show}
              onClick={() => onChoose({ show: key })}
              className="relative inline-flex h-7 items-center gap-1 rounded-full border border-line px-1.5 font-semibold text-[11px] text-console-text hover:bg-alt aria-pressed:border-console aria-pressed:bg-console aria-pressed:text-white pointer-coarse:h-9 pointer-coarse:px-3 pointer-coarse:text-xs"
            >
              {label}
              {counts[key] > 0 && <span className="tabular-nums opacity-70">{counts[key]}</span>}
            </button>
          ))}
        </div>
      </div>
      <div ref={list} className="relative min-h-0 grow overscroll-contain lg:overflow-y-auto">
        <ul
          ref={ignoreDoubleTaps}
          aria-label="Conversations"
          onKeyDown={moveRowFocus}
          className="divide-y divide-line"
        >
          {found.slice(0, drawn).map((thread, at) => (
            <li key={thread.id}>
              <ThreadRow
                thread={thread}
                time={timeAgo(thread.lastMessageAt, now)}
                isOpen={thread.id === openId}
                isTabStop={hasOpen ? thread.id === openId : at === 0}
                onOpen={onOpen}
              />
            </li>
          ))}
        </ul>
        {/* Loads more rows one screen before the end. */}
        <div className="relative">
          <div ref={end} className="pointer-events-none absolute bottom-0 h-dvh w-px" />
        </div>
        {found.length === 0 && <NothingFound threads={threads} channel={channel} />}
      </div>
    </>
  );
}

/**
 * The order of the checks matters. No rows can also mean that loading or reading failed, so both
 * are ruled out before saying that no conversations exist. What remains is a list with rows that
 * the current choices filter out.
 */
function NothingFound({
  threads,
  channel,
}: Pick<ThreadListProps, "threads"> & Pick<ThreadChoices, "channel">) {
  if (threads.loading) {
    return (
      <p role="status" className="px-4 py-10 text-center text-console-muted">
        Loading conversations…
      </p>
    );
  }
  // The error is already shown above the list.
  if (threads.failed) return null;
  if (threads.rows.length === 0) {
    return (
      <Empty title="No conversations yet">
        Messages appear here as soon as Meta sends them to Zemora (see AI settings → Connect
        channels).
      </Empty>
    );
  }
  const tab = INBOX_CHANNEL_TABS.find(({ key }) => key === channel);
  return (
    <Empty title="Nothing here">
      {channel === "all" ? "Try another filter." : `No ${tab?.label} chats with this filter.`}
    </Empty>
  );
}

const Empty = ({ title, children }: { title: string; children: string | string[] }) => (
  <div className="px-4 py-10 text-center text-console-muted">
    <p className="font-semibold text-console-heading">{title}</p>
    <p>{children}</p>
  </div>
);

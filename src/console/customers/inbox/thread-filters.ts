/*
 * Decides which conversations the inbox lists, in what order, and which numbers its tabs show.
 * Both lists and counts start from the channel and then apply a test from `INBOX_FILTERS`, so a
 * tab and its number share one definition unless the filter has its own `counts`. The search is an
 * additional condition for the list and doesn't change the counts. It combines a local text and
 * phone match with ids that the caller already got from the back end.
 */
import { CHANNEL_META, INBOX_CHANNELS, type InboxChannel } from "../../../chat/inbox/channels";
import { type InboxThread, needsAttention } from "../../../chat/inbox/inbox-thread";
import { threadDisplayName } from "../../../chat/inbox/thread-name";
import { memoize } from "../../../lib/memoize";
import { digitsOf } from "../../../lib/phone";
import { comparable } from "../../../lib/words";

type ChannelTab = "all" | InboxChannel;

export const INBOX_CHANNEL_TABS: readonly { key: ChannelTab; label: string }[] = [
  { key: "all", label: "All messages" },
  ...INBOX_CHANNELS.map((key) => ({ key, label: CHANNEL_META[key].label })),
];

type Test = (thread: InboxThread, me: string) => boolean;

type Filter = {
  key: string;
  label: string;
  shows: Test;
  /** For tabs that count fewer conversations than they list. */
  counts?: Test;
};

const isOpen: Test = ({ status }) => status === "open";

/** Filters of the conversation list. `me` is the signed-in member. */
export const INBOX_FILTERS = [
  {
    key: "open",
    label: "Open",
    // A snoozed conversation comes back into this list when it needs attention, but `counts`
    // leaves it out of the number.
    shows: (thread) =>
      thread.status === "open" || (thread.status !== "resolved" && needsAttention(thread)),
    counts: isOpen,
  },
  { key: "needs", label: "Needs you", shows: needsAttention },
  { key: "unread", label: "Unread", shows: ({ unread }) => unread > 0 },
  {
    key: "mine",
    label: "Mine",
    // Resolved work leaves this tab although it is still assigned to the member.
    shows: ({ assignedTo, status }, me) => assignedTo === me && status !== "resolved",
  },
  { key: "due", label: "Payment due", shows: ({ money }) => (money?.dueBdt ?? 0) > 0 },
  { key: "snoozed", label: "Snoozed", shows: ({ status }) => status === "snoozed" },
  { key: "resolved", label: "Done", shows: ({ status }) => status === "resolved" },
] as const satisfies readonly Filter[];

type FilterKey = (typeof INBOX_FILTERS)[number]["key"];

/** The list's filters, as kept in the page's address. */
export type ThreadChoices = { channel: ChannelTab; show: FilterKey; q: string };

export const DEFAULT_THREAD_CHOICES: ThreadChoices = { channel: "all", show: "open", q: "" };

/**
 * Derived from the tabs and filters, so a new one is allowed without a change here. `q` has no
 * list because it is free text.
 */
export const ALLOWED_THREAD_CHOICES = {
  channel: INBOX_CHANNEL_TABS.map(({ key }) => key),
  show: INBOX_FILTERS.map(({ key }) => key),
};

/**
 * Returns a new array even for "all", which lets `filterThreads` sort the result without
 * reordering the caller's list.
 */
const onChannel = (threads: readonly InboxThread[], tab: ChannelTab) =>
  threads.filter(({ channel }) => tab === "all" || channel === tab);

/** Number of conversations that nobody on the team has read. */
export const countUnreadThreads = (threads: readonly InboxThread[], tab: ChannelTab): number =>
  onChannel(threads, tab).filter(({ unread, status }) => unread > 0 && status !== "resolved")
    .length;

export function countByFilter(
  threads: readonly InboxThread[],
  channel: ChannelTab,
  me: string,
): Record<FilterKey, number> {
  const found = onChannel(threads, channel);
  const counts = INBOX_FILTERS.map(({ key, shows, ...filter }) => {
    // Filters without their own `counts` are counted by the test that lists them.
    const isCounted: Test = "counts" in filter ? filter.counts : shows;
    return [key, found.filter((thread) => isCounted(thread, me)).length];
  });
  return Object.fromEntries(counts);
}

/** With fewer digits, too many phone numbers would match. */
const LEAST_DIGITS = 4;

/** Made once for each conversation, so that typing stays fast. */
const searchedText = memoize((thread: InboxThread): string =>
  comparable([threadDisplayName(thread), thread.lastMessage, ...thread.labels].join("\n")),
);

function searchFor(
  search: string,
  foundIds: ReadonlySet<string>,
): (thread: InboxThread) => boolean {
  const wanted = comparable(search.trim());
  // An empty or blank search lets everything through, whatever ids were found.
  if (!wanted) return () => true;
  const digits = digitsOf(wanted);
  // The length is checked before the leading zero goes. That zero is dropped because stored
  // numbers have the country code: "01712-345" becomes "1712345", which is part of
  // "8801712345678".
  const phone = digits.length >= LEAST_DIGITS ? digits.replace(/^0/, "") : null;
  // One match is enough: in the text, in the phone number, or among the back end's results.
  return (thread) =>
    searchedText(thread).includes(wanted) ||
    (phone !== null && (thread.phoneKey ?? "").includes(phone)) ||
    foundIds.has(thread.id);
}

/**
 * Filters the list. Conversations that need attention come first; within each group, the latest
 * message.
 */
export function filterThreads(
  threads: readonly InboxThread[],
  { channel, show, q }: ThreadChoices,
  me: string,
  /** Results of the same search in the back end. */
  foundIds: ReadonlySet<string> = new Set(),
): InboxThread[] {
  // An unknown key falls back to conversations with the status "open", which is narrower than the
  // "open" filter.
  const shows: Test = INBOX_FILTERS.find(({ key }) => key === show)?.shows ?? isOpen;
  const isFound = searchFor(q, foundIds);
  return onChannel(threads, channel)
    .filter((thread) => shows(thread, me) && isFound(thread))
    .sort(
      (a, b) =>
        Number(needsAttention(b)) - Number(needsAttention(a)) || b.lastMessageAt - a.lastMessageAt,
    );
}

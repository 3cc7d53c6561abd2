/*
 * Renders a conversation as one list, with a date line wherever the day changes and, for replies,
 * a shortened copy of the answered message. Both the quotes and the day changes come from the
 * loaded messages alone, so a reply to a message outside the list gets an empty quote.
 */
import { Fragment, memo, useMemo } from "react";
import type { InboxMessage } from "../../../../chat/inbox/inbox-message";
import { formatShortDate } from "../../../../lib/dhaka-dates";
import { cutText } from "../../../../lib/words";
import { InboxMessageBubble } from "./InboxMessageBubble";

const QUOTED_LETTERS = 140;

/** Messages grouped by day. Memoized, so that typing a reply stays fast. */
export const MessageList = memo(function MessageList({
  messages,
}: {
  messages: readonly InboxMessage[];
}) {
  // Keyed by `mid`, because `replyToMid` refers to that and not to `id`.
  const quotes = useMemo(
    () => new Map(messages.map(({ mid, text }) => [mid, cutText(text, QUOTED_LETTERS)])),
    [messages],
  );
  // Each day is compared with the one before it: days A, A, B give a heading above the first and
  // third message. The first always gets one, since index -1 is undefined.
  const days = messages.map(({ at }) => formatShortDate(at));
  return (
    <ol className="flex flex-col gap-2">
      {messages.map((message, at) => (
        <Fragment key={message.id}>
          {days[at] !== days[at - 1] && (
            <li className="py-1 text-center font-semibold text-console-muted text-xs">
              {days[at]}
            </li>
          )}
          <InboxMessageBubble
            message={message}
            quote={(message.replyToMid && quotes.get(message.replyToMid)) || ""}
          />
        </Fragment>
      ))}
    </ol>
  );
});

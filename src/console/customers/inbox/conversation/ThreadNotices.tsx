/*
 * Stacks the warnings that apply to a conversation, each decided on its own, so several can appear
 * together. Where something can be done, the warning has a button or link beside it: linking a
 * phone and marking attention as done go through the shared `actions`, while tickets open on the
 * support page. Nothing is kept in state here; a warning goes away when the thread no longer meets
 * its condition.
 */
import type { ReactNode } from "react";
import { Link } from "react-router";
import { consolePaths } from "../../../../base/paths";
import { type InboxThread, isPhoneUnconfirmed } from "../../../../chat/inbox/inbox-thread";
import { displayPhoneFromKey } from "../../../../chat/inbox/order-draft-handoff";
import { ThreadButton } from "./ThreadButton";
import type { ThreadActions } from "./use-thread-actions";

type ThreadNoticesProps = { thread: InboxThread; canManage: boolean; actions: ThreadActions };

/** Warnings to read before replying. */
export function ThreadNotices({ thread, canManage, actions }: ThreadNoticesProps) {
  // `suggestedPhone` is offered for linking only while the thread has no `phoneKey`, and only to
  // staff who can manage. The warning about an unconfirmed phone is about `phoneKey` itself and is
  // shown to viewers as well.
  const { suggestedPhone, phoneKey, optOut, openTicketId, attention, attentionReason } = thread;
  // The wrapper hides itself when no warning applies, which works only as long as nothing else is
  // rendered inside it.
  return (
    <div className="grid grid-cols-1 empty:hidden">
      {suggestedPhone && !phoneKey && canManage && (
        <Line
          action={
            <ThreadButton
              actions={actions}
              name="link"
              onClick={() => actions.change("link", { phone: suggestedPhone })}
            >
              Link
            </ThreadButton>
          }
        >
          <b>{displayPhoneFromKey(suggestedPhone)}</b> is typed by a visitor, not confirmed. Link
          only if it's the same person (not ordering for a friend).
        </Line>
      )}
      {isPhoneUnconfirmed(thread) && (
        <Line>
          <b>{displayPhoneFromKey(phoneKey)}</b> is typed by a visitor, not confirmed. Its orders
          can be somebody else's: tell and change nothing about them here.
        </Line>
      )}
      {optOut && (
        <Line>
          This customer asked not to get follow-ups. Replies to their own messages still work.
        </Line>
      )}
      {openTicketId && (
        <Line
          action={
            <Link
              to={consolePaths.support}
              className="shrink-0 font-semibold underline underline-offset-2 pointer-coarse:py-3"
            >
              Open tickets
            </Link>
          }
        >
          Support ticket open for this customer. The AI won't take back over until it's resolved.
        </Line>
      )}
      {attention && (
        <Line
          isUrgent
          action={
            canManage && (
              <ThreadButton
                actions={actions}
                name="attended"
                onClick={() => actions.change("attended", { attention: false })}
              >
                Done
              </ThreadButton>
            )
          }
        >
          {attentionReason || "This customer needs a person."}
        </Line>
      )}
    </div>
  );
}

/**
 * The text is the summary of a details element that has no further content; opening it just lifts
 * the one-line limit. The action stands outside that element, so pressing it doesn't fold or
 * unfold the text.
 */
type LineProps = { action?: ReactNode; isUrgent?: boolean; children: ReactNode };

/** One line of text, until it is pressed. */
const Line = ({ action, isUrgent, children }: LineProps) => (
  <div
    className={`flex items-center gap-3 border-b px-3 ${isUrgent ? "border-live-line bg-live-tint text-live" : "border-warning-line bg-warning-tint"}`}
  >
    <details className="group min-w-0 grow py-1">
      <summary className="line-clamp-1 cursor-pointer group-open:line-clamp-none">
        {children}
      </summary>
    </details>
    {action}
  </div>
);

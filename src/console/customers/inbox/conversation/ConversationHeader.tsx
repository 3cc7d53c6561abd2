/*
 * Shows who the open conversation is with, who answers it, and the buttons to go back, see the
 * customer, or hand the chat between the assistant and a person. The parent passes the finished
 * assistant text, while the control at the end picks its own button from the thread's fields and
 * the current time. Changes go out through the shared thread actions. When the header appears, its
 * heading takes the focus if the element that had it is no longer visible.
 */
import { ArrowLeft, Bot, User } from "lucide-react";
import type { InboxThread } from "../../../../chat/inbox/inbox-thread";
import { threadDisplayName } from "../../../../chat/inbox/thread-name";
import { focusElement } from "../../../../lib/focus";
import { BUTTON_SECONDARY_CLASS } from "../../../../staff/kit/button-classes";
import { ChannelChip } from "../../thread-badges/ChannelMark";
import { MoneyChips } from "../../thread-badges/MoneyChips";
import { ThreadAvatar } from "../../thread-badges/ThreadAvatar";
import { ThreadButton } from "./ThreadButton";
import type { ThreadActions } from "./use-thread-actions";

type ConversationHeaderProps = {
  thread: InboxThread;
  /**
   * Compared with the thread's humanUntil, so both must use the same unit. A newer value is also
   * what brings the button back once the quiet time has passed.
   */
  now: number;
  /**
   * Without it, the button that controls the assistant isn't rendered at all.
   */
  canManage: boolean;
  actions: ThreadActions;
  /** Who answers here at the moment; empty until known. */
  assistant: string;
  /**
   * Called by the back arrow, which exists only below the lg width, where the conversation covers
   * the list.
   */
  onClose: () => void;
  onShowCustomer: () => void;
};

export function ConversationHeader({
  thread,
  now,
  canManage,
  actions,
  assistant,
  onClose,
  onShowCustomer,
}: ConversationHeaderProps) {
  return (
    <header className="flex items-center gap-3 border-line border-b px-3 py-1">
      <button
        type="button"
        aria-label="Back to conversations"
        onClick={onClose}
        className="-mr-2 -ml-1 flex size-11 shrink-0 items-center justify-center rounded-card hover:bg-alt lg:hidden"
      >
        <ArrowLeft size={20} aria-hidden="true" />
      </button>
      <ThreadAvatar thread={thread} />
      <div className="min-w-0 grow">
        <div className="flex items-center gap-2">
          <h2 ref={takeHiddenFocus} className="truncate text-base text-console-heading">
            {threadDisplayName(thread)}
          </h2>
          <span className="max-sm:hidden">
            <ChannelChip channel={thread.channel} />
          </span>
        </div>
        <p className="flex items-center gap-1 text-console-muted text-xs">
          <Bot size={13} aria-hidden="true" className="shrink-0" />
          <span className="truncate" title={assistant}>
            {assistant}
          </span>
        </p>
      </div>
      <span className="hidden shrink-0 gap-1 md:flex lg:hidden 2xl:flex">
        <MoneyChips money={thread.money} />
      </span>
      <button
        type="button"
        aria-label="Customer details"
        onClick={onShowCustomer}
        className={`${BUTTON_SECONDARY_CLASS} shrink-0 max-sm:w-9 max-sm:px-0! xl:hidden`}
      >
        <User size={15} aria-hidden="true" />
        <span className="max-sm:hidden">Customer</span>
      </button>
      {canManage && <AssistantControl thread={thread} now={now} actions={actions} />}
    </header>
  );
}

/** On a phone the pressed row is hidden now, so move the focus to the conversation. */
function takeHiddenFocus(heading: HTMLElement | null) {
  // An element inside a hidden parent has no client rects, which is how the hidden row is
  // recognised. On a wide screen the pressed row is still visible, so it keeps the focus. Used as
  // a ref, this runs when the heading mounts; it must stay a module-level function, because an
  // inline one would run again on each render.
  if (document.activeElement?.getClientRects().length === 0) focusElement(heading);
}

type AssistantControlProps = { thread: InboxThread; now: number; actions: ThreadActions };

/** Turns the assistant on or off for this conversation. */
function AssistantControl({ thread, now, actions }: AssistantControlProps) {
  // Checked first, because the switch for this chat outlasts a quiet period: if both apply, ending
  // the quiet period alone wouldn't bring the assistant back.
  if (thread.aiOff) {
    return (
      <ThreadButton
        actions={actions}
        name="ai-on"
        onClick={() => actions.change("ai-on", { aiOff: false })}
      >
        Turn AI on
      </ThreadButton>
    );
  }
  // Example: with humanUntil at 14:30, the button reads "Let AI reply" at 14:10 and "Take over"
  // from 14:30 on, as the comparison is strict. Only the thread is considered, so a pause for all
  // chats doesn't change the button.
  if (thread.humanUntil > now) {
    return (
      <ThreadButton actions={actions} name="resume" onClick={actions.resumeAi}>
        Let AI reply
      </ThreadButton>
    );
  }
  return (
    <ThreadButton
      actions={actions}
      name="take-over"
      aria-label="Take over this chat"
      onClick={() => actions.change("take-over", { takeOver: true })}
    >
      Take over
    </ThreadButton>
  );
}

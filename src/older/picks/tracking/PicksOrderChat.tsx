/*
 * Shows a collapsible panel with the chat about one order and a badge for unread messages. The
 * open state lives in the outer component and goes down to one of two thin wrappers, which differ
 * only in the hook that feeds them. Both hooks return the same shape, so one panel draws either
 * chat. The hook runs while the panel is closed too, which keeps the badge up to date.
 */
import { MessageCircle } from "lucide-react";
import { useState } from "react";
import { ChatThread } from "../../../chat/support/ChatThread";
import { useBusy } from "../../../lib/hooks";
import { Problem } from "../../../widgets/FormError";
import type { PicksOrder } from "../picks-order";
import { type OrderChat, useGuestChat, useOwnerChat } from "./use-order-chat";

type PicksOrderChatProps = { order: PicksOrder; isOwner: boolean };

/** The chat between the customer and the team about an order. */
export function PicksOrderChat({ order, isOwner }: PicksOrderChatProps) {
  const [isOpen, setIsOpen] = useState(false);
  // Choosing a component instead of a hook keeps the rules of hooks, as each wrapper calls the
  // same hook on every render. If isOwner changes, React mounts the other wrapper with new chat
  // state, while isOpen survives because it is held here.
  const Chat = isOwner ? OwnerChat : GuestChat;
  return <Chat order={order} isOpen={isOpen} onToggle={() => setIsOpen(!isOpen)} />;
}

type ToggledProps = { isOpen: boolean; onToggle: () => void };
type ChatProps = ToggledProps & { order: PicksOrder };

const OwnerChat = ({ order, ...toggled }: ChatProps) => (
  <ChatPanel {...toggled} chat={useOwnerChat(order, toggled.isOpen)} />
);

const GuestChat = ({ order, ...toggled }: ChatProps) => (
  <ChatPanel {...toggled} chat={useGuestChat(order, toggled.isOpen)} />
);

function ChatPanel({ chat, isOpen, onToggle }: ToggledProps & { chat: OrderChat }) {
  const { busy, run } = useBusy();
  const { messages, unread, problem, loading, send } = chat;
  async function onSend(text: string): Promise<boolean> {
    // The outcome of send leaves the callback through this variable. It stays false if send throws
    // before it can be assigned.
    let wasSent = false;
    await run(async () => {
      wasSent = await send(text);
    });
    return wasSent;
  }
  return (
    <section aria-label="Chat about this order" className="rounded-card border border-line">
      <button
        type="button"
        aria-expanded={isOpen}
        onClick={onToggle}
        className="flex min-h-14 w-full items-center gap-3 px-4 py-2 text-left font-semibold text-sm"
      >
        <MessageCircle size={20} aria-hidden="true" className="shrink-0" />
        <span className="grow">Chat with Zemora about this order</span>
        {unread > 0 && (
          <span className="min-w-6 rounded-full bg-live px-1.5 text-center text-white text-xs leading-6">
            {unread}
          </span>
        )}
        <span className="text-muted">{isOpen ? "Hide" : "Open"}</span>
      </button>
      {isOpen && (
        <div className="flex h-[420px] flex-col border-line border-t">
          <Problem text={problem} className="px-4 py-2" />
          <div className="min-h-0 flex-1">
            <ChatThread messages={messages} onSend={onSend} sending={busy || loading} />
          </div>
        </div>
      )}
    </section>
  );
}

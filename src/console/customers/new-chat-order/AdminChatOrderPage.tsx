/*
 * Shows the form for an order from a chat and, once the order is made, the links to send instead.
 * The address's query fills in the form, and the inner component owns the draft, so remounting it
 * under a new key is how the page starts over. Switching to a quotation leaves for another page
 * and takes the typed order along.
 */
import { useState } from "react";
import { useLocation, useNavigate } from "react-router";
import { consolePaths } from "../../../base/paths";
import { useEffectiveYenRate, useMasterPricing } from "../../../pricing/stored-pricing";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { SegmentedTabs } from "../../../staff/kit/SegmentedTabs";
import { useSectionAccess } from "../../../staff/section-access";
import { Notice } from "../../../widgets/Notice";
import { ChatOrderForm } from "./ChatOrderForm";
import { OrderCreated } from "./OrderCreated";
import { chatOrderToQuotation } from "./typed-chat-order";
import { useChatOrder } from "./use-chat-order";

const MAKES = [
  { key: "quotation", label: "Quotation" },
  { key: "order", label: "Order + payment link" },
] as const;

/** Staff place an order for a customer who has written, called or visited. */
export function AdminChatOrderPage() {
  const { search } = useLocation();
  const navigate = useNavigate();
  const { canManage } = useSectionAccess("marketplace");
  // Part of the key below. Without it, starting anew at an address that has no query would leave
  // the key, and so the old order, unchanged.
  const [count, setCount] = useState(0);

  /** Clears everything, so that nothing of one customer reaches the next order. */
  function startAnew() {
    // After an order from "?thread=a" the key goes from "0 ?thread=a" to "1 " and the form mounts
    // afresh. Replacing the history entry keeps the old query from being reached with the back
    // button.
    setCount(count + 1);
    navigate(consolePaths.newChatOrder, { replace: true });
  }

  return (
    <AdminFrame title="Order from chat">
      <AdminPageHeader
        title="Order from chat"
        subtitle="A customer ordered on Messenger or WhatsApp? Type it here. Zemora prices it with the website rules, saves real orders and gives you one link to send back — the customer pays, sends the transaction ID and joins Zemora from that link."
      />
      {!canManage && <Notice tone="warning">Your account may not make orders.</Notice>}
      <ChatOrder key={`${count} ${search}`} search={search} onNew={startAnew} />
    </AdminFrame>
  );
}

type ChatOrderProps = { search: string; onNew: () => void };

function ChatOrder({ search, onNew }: ChatOrderProps) {
  const navigate = useNavigate();
  const { pricing } = useMasterPricing();
  const { rate } = useEffectiveYenRate();
  const order = useChatOrder(search, pricing);
  // Has to stay below the hooks, which React needs in the same order on each render.
  if (order.made)
    return <OrderCreated order={order.made} threadId={order.draft.threadId} onNew={onNew} />;

  function switchTo(make: (typeof MAKES)[number]["key"]) {
    // A problem with the order says nothing about a quotation, so it goes on either choice.
    order.forgetProblem();
    if (make === "order") return;
    navigate(consolePaths.quotations + search, {
      replace: true,
      // Takes along what has been typed.
      ...(order.isTyped && { state: { copy: chatOrderToQuotation(order.draft, rate) } }),
    });
  }

  return (
    <>
      <SegmentedTabs label="What to make" value="order" options={MAKES} onChange={switchTo} />
      <ChatOrderForm order={order} pricing={pricing} />
    </>
  );
}

/*
 * Replaces the form once an order is made and offers the ways to get its payment link to the
 * customer: into the chat, over WhatsApp or by copying. What it shows comes ready-made in the
 * created order; nothing is priced or saved in this component itself. Leaving it goes through
 * onNew, which resets the whole page.
 */
import { formatTakaRounded } from "../../../lib/money";
import { counted } from "../../../lib/words";
import type { CreatedChatOrder } from "../../../order/operations";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { CopyButton } from "../../../staff/kit/CopyButton";
import { ExternalLink } from "../../../widgets/ExternalLink";
import { Notice } from "../../../widgets/Notice";
import { MessagePreview } from "../order-entry/MessagePreview";
import { SendPayLink } from "../order-entry/SendPayLink";

/**
 * An empty threadId means that the order belongs to no conversation; the button that sends into
 * the chat is then left out.
 */
type OrderCreatedProps = { order: CreatedChatOrder; threadId: string; onNew: () => void };

/** Payment links of the new orders, to send to the customer. */
export function OrderCreated({ order, threadId, onNew }: OrderCreatedProps) {
  // The same message feeds the preview, the chat and the copy button, so staff see the text that
  // they send. With isEarlier set, the order is one saved by a previous try, so later edits in the
  // form are not in it.
  const { orderIds, totalBdt, existingAccount, isEarlier, message, url, waUrl } = order;
  return (
    <AdminCard className="grid max-w-2xl grid-cols-1 gap-3 p-4">
      <h2 className="text-base text-console-heading">
        Order created — {formatTakaRounded(totalBdt)}
      </h2>
      {isEarlier && (
        <Notice tone="warning">
          Your first try had gone through: this is the order as you sent it then, without what you
          have changed since.
        </Notice>
      )}
      <p>
        {counted(orderIds.length, "order")} saved
        {existingAccount && " in the customer’s existing Zemora account"}. Send this message back in
        the chat:
      </p>
      <MessagePreview text={message} />
      {threadId && <SendPayLink threadId={threadId} orderIds={orderIds} message={message} />}
      <div className="flex flex-wrap gap-2">
        {waUrl && (
          <ExternalLink href={waUrl} className={BUTTON_SECONDARY_CLASS}>
            Send on WhatsApp
          </ExternalLink>
        )}
        <CopyButton text={message} copiedText="✓ Copied">
          Copy message (Messenger)
        </CopyButton>
        <CopyButton text={url} copiedText="✓ Copied">
          Copy link only
        </CopyButton>
        <ExternalLink href={url} className={BUTTON_SECONDARY_CLASS}>
          Open customer page
        </ExternalLink>
        <Button onClick={onNew}>New order</Button>
      </div>
    </AdminCard>
  );
}

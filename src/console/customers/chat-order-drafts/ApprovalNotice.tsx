/*
 * Tells staff how an approval ended, in one of three forms: it failed, the order was made and its
 * link sent, or the order was made but the link has to be sent by hand. `result.ok` settles the
 * first, and `sendError` separates the other two. `WaysToSend` belongs to the last form only.
 */
import { displayPhoneFromKey } from "../../../chat/inbox/order-draft-handoff";
import type { ApprovedDraft } from "../../../chat/inbox/order-drafts";
import { formatTakaRounded } from "../../../lib/money";
import { whatsappLink } from "../../../lib/phone";
import { inEnglish } from "../../../lib/sentence";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { ActionLink } from "../../../staff/kit/ActionLink";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { CopyButton } from "../../../staff/kit/CopyButton";
import { ExternalLink } from "../../../widgets/ExternalLink";
import { Notice } from "../../../widgets/Notice";
import { SendPayLink } from "../order-entry/SendPayLink";
import type { Approval } from "./use-draft-approvals";

type ApprovalNoticeProps = {
  approval: Approval;
  /** Safe to call after a lost answer: it never creates a second order. */
  onRetry: () => Promise<void>;
  onClose: () => void;
};

/** The result for an order that has left the list, and whether the customer was told. */
export function ApprovalNotice({ approval, onRetry, onClose }: ApprovalNoticeProps) {
  const { draft, result } = approval;
  const { name, phoneKey } = draft.customer;
  // Stands in for the name when the customer has none, and is the number for the WhatsApp link.
  const phone = displayPhoneFromKey(phoneKey);
  const close = <Button onClick={onClose}>Close</Button>;
  // With the code `failed-precondition` there is no “Try again”, since repeating the call would
  // meet the same refusal, as when a colleague has already approved the order.
  if (!result.ok) {
    return (
      <Notice tone="warning" role="alert">
        <p>
          {name || phone}: {inEnglish(result.reason)}
        </p>
        <div className="mt-2 flex flex-wrap gap-2">
          {result.code !== "failed-precondition" && (
            <ActionButton onClick={onRetry}>Try again</ActionButton>
          )}
          {close}
        </div>
      </Notice>
    );
  }
  // The order exists here even if `sendError` is set: only the message failed. So staff are
  // offered ways to send the link, not another approval.
  const { sendError, totalBdt } = result.data;
  // Compares only when both totals are known: a draft at 6,000 and an order at 6,200 show the
  // line, but a draft total of null or an order total of 0 does not.
  const hasChanged = totalBdt > 0 && draft.totalBdt !== null && totalBdt !== draft.totalBdt;
  const made = `Order created for ${name || phone}.`;
  return (
    <Notice tone={sendError ? "warning" : "success"} role="status">
      <p>
        {made}{" "}
        {sendError
          ? `The link couldn't be sent in the chat (${sendError}). Send it yourself:`
          : "The payment link was sent in their chat."}
      </p>
      {hasChanged && (
        <p>
          At today’s prices it comes to <b>{formatTakaRounded(totalBdt)}</b>, not to{" "}
          {formatTakaRounded(draft.totalBdt ?? 0)}.
        </p>
      )}
      <div className="mt-2 flex flex-wrap items-center gap-2">
        {sendError && <WaysToSend order={result.data} phone={phone} threadId={draft.threadId} />}
        {close}
      </div>
    </Notice>
  );
}

type WaysToSendProps = { order: ApprovedDraft; phone: string; threadId: string };

/**
 * Sending in the chat needs a thread, and the page link needs a `url`; each is left out when its
 * value is empty. Copying and WhatsApp are offered regardless, with the same message.
 */
const WaysToSend = ({ order, phone, threadId }: WaysToSendProps) => {
  const { orderIds, message, url } = order;
  return (
    <>
      {threadId && <SendPayLink threadId={threadId} orderIds={orderIds} message={message} />}
      <CopyButton text={message}>Copy message</CopyButton>
      <ActionLink to={whatsappLink(phone, message)}>WhatsApp</ActionLink>
      {url && (
        <ExternalLink href={url} className={BUTTON_SECONDARY_CLASS}>
          Order page
        </ExternalLink>
      )}
    </>
  );
};

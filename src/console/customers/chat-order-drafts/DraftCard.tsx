import { useState } from "react";
import { Link, useNavigate } from "react-router";
import { consolePaths, withQuery } from "../../../base/paths";
import {
  displayPhoneFromKey,
  saveOrderDraftHandoff,
} from "../../../chat/inbox/order-draft-handoff";
import { dismissChatOrderDraft } from "../../../chat/inbox/order-drafts";
import { useBusy } from "../../../lib/hooks";
import { formatTakaRounded } from "../../../lib/money";
import type { Sentence } from "../../../lib/sentence";
import { timeAgo } from "../../../lib/time-text";
import { normalizeOrderChannel } from "../../../order/channels";
import type { ChatOrderDraft } from "../../../order/chat-order-draft";
import { Button } from "../../../staff/kit/Button";
import {
  BUTTON_PRIMARY_CLASS,
  BUTTON_RED_CLASS,
  BUTTON_SECONDARY_CLASS,
} from "../../../staff/kit/button-classes";
import { QUEUE_ACTIONS_CLASS, QueueCard } from "../../../staff/kit/QueueCard";
import { BusyButton } from "../../../widgets/BusyButton";
import { ConfirmButton } from "../../../widgets/ConfirmButton";
import { Problem } from "../../../widgets/FormError";
import { Notice } from "../../../widgets/Notice";
import { ChannelPill } from "../ChannelPill";
import { DraftItems } from "./DraftItems";
import { isReady } from "./draft-list";

type DraftCardProps = {
  draft: ChatOrderDraft;
  now: number;
  canManage: boolean;
  problem: Sentence;
  onApprove: () => Promise<void>;
};

/** Opens the order in the form where staff can edit it. */
function handOver({ id, threadId, threadChannel, customer, items }: ChatOrderDraft): void {
  saveOrderDraftHandoff({
    threadId,
    draftId: id,
    agreedTotalBdt: null,
    channel: normalizeOrderChannel(threadChannel),
    name: customer.name,
    phone: displayPhoneFromKey(customer.phoneKey),
    address: customer.address,
    urls: items.map(({ url }) => url).filter(Boolean),
    products: items
      .filter(({ url }) => !url)
      .map(({ title, priceJpy }) => ({ title, priceJpy, qty: 1 })),
  });
}

const withoutStop = (sentence: string): string => sentence.replace(/\.$/, "");

/** An order that the assistant has found in a conversation, with approve and reject buttons. */
export function DraftCard({ draft, now, canManage, problem, onApprove }: DraftCardProps) {
  const { threadChannel, customer, problems, createdAt, totalBdt, rate } = draft;
  const isFit = isReady(draft);
  const phone = displayPhoneFromKey(customer.phoneKey);
  return (
    <QueueCard edge={isFit ? "#22C55E" : "#F59E0B"} isPicked={false}>
      <div className="flex flex-wrap items-start gap-x-3 gap-y-1">
        <ChannelPill channel={threadChannel} />
        <div className="wrap-anywhere min-w-0 flex-1 basis-60">
          <h2 className="text-base text-console-heading">{customer.name || "Customer"}</h2>
          <p className="text-console-muted">
            {[phone, customer.address].filter(Boolean).join(" · ")}
          </p>
        </div>
        <p className="text-console-muted text-xs">{timeAgo(createdAt, now)}</p>
      </div>
      <DraftItems items={draft.items} />
      {isFit ? (
        <p className="tabular-nums">
          Total to the customer{" "}
          <b className="text-base text-console-heading">{formatTakaRounded(totalBdt ?? 0)}</b>{" "}
          <span className="text-console-muted">at ¥1 = ৳{rate}, delivery included</span>
        </p>
      ) : (
        <Notice tone="warning" className="wrap-anywhere">
          {problems.map(withoutStop).join(" · ")}. Open it in the order form to fix it.
        </Notice>
      )}
      <Steps draft={draft} canManage={canManage} onApprove={onApprove} />
      <Problem text={problem} />
    </QueueCard>
  );
}

type StepsProps = Pick<DraftCardProps, "draft" | "canManage" | "onApprove">;

/** Runs one action at a time. */
function Steps({ draft, canManage, onApprove }: StepsProps) {
  const { id, threadId } = draft;
  const navigate = useNavigate();
  const { busy, run } = useBusy();
  const [problem, setProblem] = useState<Sentence>("");
  const isFit = isReady(draft);

  async function remove() {
    const removed = await dismissChatOrderDraft(id);
    setProblem(removed.ok ? "" : removed.reason);
  }

  function edit() {
    handOver(draft);
    navigate(withQuery(consolePaths.newChatOrder, { thread: threadId, draft: 1 }));
  }

  return (
    <>
      <div className={QUEUE_ACTIONS_CLASS}>
        {canManage && isFit && (
          <BusyButton busy={busy} onClick={() => run(onApprove)} look={BUTTON_PRIMARY_CLASS}>
            Approve &amp; send link
          </BusyButton>
        )}
        {canManage && (
          <Button primary={!isFit} disabled={busy} onClick={edit}>
            {isFit ? "Edit first" : "Fix in order form"}
          </Button>
        )}
        {threadId && (
          <Link
            to={withQuery(consolePaths.inbox, { t: threadId })}
            className={BUTTON_SECONDARY_CLASS}
          >
            Open chat
          </Link>
        )}
        {canManage && (
          <ConfirmButton
            look={BUTTON_SECONDARY_CLASS}
            confirmLook={BUTTON_RED_CLASS}
            disabled={busy}
            confirmText="Yes, remove it"
            keepText="Keep"
            onConfirm={remove}
          >
            Not an order
          </ConfirmButton>
        )}
      </div>
      <Problem text={problem} />
    </>
  );
}

/*
 * Shows one order draft from a chat as a folding card, with the buttons that staff use to decide
 * on it. DraftCard keeps the fold state and gives Steps a toggle for it; the readiness test picks
 * the edge colour, the total or the warning, and which buttons appear. Approving is left to the
 * caller through onApprove, and its failure text comes back down as a prop. Removing is done
 * inside Steps, which keeps its own failure text. Editing stores the draft through handOver and
 * then moves to the order form.
 */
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
import {
  QUEUE_ACTIONS_CLASS,
  QUEUE_TEXT_CLASS,
  QUEUE_TOGGLE_CLASS,
  QueueCard,
  QueueRest,
} from "../../../staff/kit/QueueCard";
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
  /**
   * Failure text from the caller, shown at the bottom of the card. Steps has a separate text for a
   * failed removal, so neither overwrites the other.
   */
  problem: Sentence;
  /**
   * Returns a promise because Steps passes it to run, and busy has to last until the approval has
   * settled.
   */
  onApprove: () => Promise<void>;
};

/** Opens the order in the form where staff can edit it. */
function handOver({ id, threadId, threadChannel, customer, items }: ChatOrderDraft): void {
  // Each item goes into one of two lists. An item with a link is passed on as the bare link,
  // without its title or price; an item without one becomes a product with quantity 1. With a
  // linked bag and an unlinked watch at 5000 yen, urls holds the bag's link and products holds the
  // watch at 5000. The agreed total is null, so the total of the draft does not travel along.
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

/**
 * The warning joins the problems with dots and adds one full stop at the end, so each problem must
 * lose its own. "No price." and "No address." become "No price · No address." A full stop inside a
 * sentence stays.
 */
const withoutStop = (sentence: string): string => sentence.replace(/\.$/, "");

/** An order that the assistant has found in a conversation, with approve and reject buttons. */
export function DraftCard({ draft, now, canManage, problem, onApprove }: DraftCardProps) {
  const { threadChannel, customer, problems, createdAt, totalBdt, rate } = draft;
  const [isOpen, setOpen] = useState(false);
  // Decides between the total and the warning here, and Steps works it out again from the same
  // draft, so the text and the buttons agree.
  const isFit = isReady(draft);
  // An empty title falls through to the link, which ?? would not do. With no items at all this is
  // undefined, and the summary ends after its separator.
  const firstItem = draft.items[0]?.title || draft.items[0]?.url;
  const phone = displayPhoneFromKey(customer.phoneKey);
  // The short summary beside the name appears only while the card is folded, and only on wide
  // screens, because the opened part repeats the total or the problems in full. A missing total is
  // shown as 0. Phone and address are filtered before joining, so a missing one leaves no stray
  // dot.
  return (
    <QueueCard edge={isFit ? "#22C55E" : "#F59E0B"} isPicked={false} isFolded={!isOpen}>
      <div className="flex flex-wrap items-start gap-x-3 gap-y-1">
        <ChannelPill channel={threadChannel} />
        <div className={`basis-60 ${QUEUE_TEXT_CLASS}`}>
          <h2 className="text-base text-console-heading">{customer.name || "Customer"}</h2>
          <p className="text-console-muted">
            {!isOpen && (
              <span className="text-console-heading max-lg:hidden">
                {isFit ? formatTakaRounded(totalBdt ?? 0) : "Needs fixing"} · {firstItem}
              </span>
            )}{" "}
            {[phone, customer.address].filter(Boolean).join(" · ")}
          </p>
        </div>
        <p className="text-console-muted text-xs">{timeAgo(createdAt, now)}</p>
      </div>
      <QueueRest>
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
      </QueueRest>
      <Steps
        draft={draft}
        canManage={canManage}
        onApprove={onApprove}
        isOpen={isOpen}
        onToggle={() => setOpen(!isOpen)}
      />
      <Problem text={problem} />
    </QueueCard>
  );
}

/**
 * Picked from the card's props, so a change to their types there reaches the buttons too.
 */
type StepsProps = Pick<DraftCardProps, "draft" | "canManage" | "onApprove"> & {
  isOpen: boolean;
  onToggle: () => void;
};

/** Runs one action at a time. */
function Steps({ draft, canManage, onApprove, isOpen, onToggle }: StepsProps) {
  const { id, threadId } = draft;
  const navigate = useNavigate();
  // Approval goes through run, and while busy is set the edit and remove buttons are disabled as
  // well, so the draft can't be changed halfway through its approval.
  const { busy, run } = useBusy();
  const [problem, setProblem] = useState<Sentence>("");
  const isFit = isReady(draft);

  // Success clears the text of an earlier failed try. The card does not hide itself: it stays
  // until the caller stops rendering this draft.
  async function remove() {
    const removed = await dismissChatOrderDraft(id);
    setProblem(removed.ok ? "" : removed.reason);
  }

  // The handoff is saved before the move, so that it is in place when the order form opens. The
  // address carries the thread and a draft mark, not the contents of the order.
  function edit() {
    handOver(draft);
    navigate(withQuery(consolePaths.newChatOrder, { thread: threadId, draft: 1 }));
  }

  // A manager sees "Approve & send link" and "Edit first" on a ready draft, but just "Fix in order
  // form" on one with problems, where that button takes over the primary look. Without canManage,
  // what remains is the chat link, if there is a thread, and the toggle.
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
        <QueueRest>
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
        </QueueRest>
        <Button
          aria-expanded={isOpen}
          onClick={onToggle}
          className={`max-lg:hidden ${QUEUE_TOGGLE_CLASS}`}
        >
          {isOpen ? "Less" : "Details"}
        </Button>
      </div>
      <Problem text={problem} />
    </>
  );
}

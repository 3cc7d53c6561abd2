/*
 * Offers the steps that staff can take on one bid request and sends the chosen one. Which buttons
 * and forms exist follows from the request's current state, and one step at most is put forward as
 * the next. Simple events go straight through record, while a win, an early loss, an undone win
 * and a deletion first open a panel. The calls run through a shared useBidStep, whose busy flag
 * disables the buttons and whose outcome is shown below them.
 */
import { type ReactNode, useState } from "react";
import { useDraftTexts } from "../../../base/use-draft-state";
import { isAboveMax, isBidding } from "../../../japan-bids/bid-desk";
import { type BidRequest, canZemoraBid } from "../../../japan-bids/bid-request";
import {
  canDeleteBidRequest,
  mayStaffRecord,
  type StaffBidAction,
} from "../../../japan-bids/bid-steps";
import {
  adminBidAction,
  deleteBidRequest,
  refreshBidRequest,
} from "../../../japan-bids/change-bid-request";
import { auctionSourceLabel } from "../../../japan-bids/marketplace";
import type { BidEvent } from "../../../japan-bids/operations";
import { useBidStep } from "../../../japan-bids/use-bid-step";
import { safeHttpUrl } from "../../../lib/links";
import { formatTakaRounded, formatYenRounded } from "../../../lib/money";
import { whatsappLink } from "../../../lib/phone";
import { formatDateTime } from "../../../lib/time-text";
import { ActionLink, CallLink } from "../../../staff/kit/ActionLink";
import { Button } from "../../../staff/kit/Button";
import { ConfirmPanel } from "../../../staff/kit/ConfirmPanel";
import { CopyButton } from "../../../staff/kit/CopyButton";
import { OutcomeText } from "../../../staff/kit/OutcomeText";
import { QUEUE_ACTIONS_CLASS, QUEUE_TOGGLE_CLASS, QueueRest } from "../../../staff/kit/QueueCard";
import { Spinner } from "../../../widgets/BusyButton";
import { bidRequestGreeting } from "./bid-texts";
import { EMPTY_WIN, WinPanel } from "./WinPanel";

/** Message after each action. */
const DONE: Record<StaffBidAction, string> = {
  bid_placed: "Saved — customer told Zemora is bidding.",
  outbid: "Customer asked to raise their max.",
  lost: "Marked lost — refund the deposit.",
  won: "Won — final order created, customer told to pay.",
  undo_won: "Win taken back — customer told there is nothing to pay.",
  refund_sent: "Refund recorded — customer told.",
  refund_not_sent: "The customer can use the deposit in the wallet now.",
  cancel: "Cancelled.",
};

/** Forms of a card, and the requests that have them. */
const PANELS = {
  // The same tests decide whether a panel's button is shown and whether an open panel may stay, so
  // the two can't disagree.
  win: (request: BidRequest) => mayStaffRecord("won", request),
  lost: (request: BidRequest) => mayStaffRecord("lost", request),
  undoWin: (request: BidRequest) => mayStaffRecord("undo_won", request),
  delete: canDeleteBidRequest,
};

type Panel = keyof typeof PANELS;

/** The suggested next action; null while the customer is asked for a higher maximum. */
function nextStep(request: BidRequest): StaffBidAction | null {
  // The order matters: a refund that is due comes before everything else, so a lost request with
  // refundDue gives "refund_sent" whatever its price is.
  if (request.refundDue) return "refund_sent";
  // Tested before canZemoraBid, so a request whose bid has been placed suggests "won" even if the
  // price has passed the max.
  if (request.status === "bid_placed") return "won";
  if (!canZemoraBid(request)) return null;
  // Only requests that can still be bid on get here. One above its max suggests asking for more,
  // otherwise placing the bid.
  return isAboveMax(request) ? "outbid" : "bid_placed";
}

type BidActionsProps = {
  request: BidRequest;
  canManage: boolean;
  /**
   * Tells the list that staff are working on this request, so that it is held in place. Links and
   * copy buttons call it as well as the recorded actions.
   */
  onUse: () => void;
  /** Sent with the next action. */
  note: string;
  /**
   * Called only after an action was recorded. The note belongs to the card, so it has to be
   * cleared there.
   */
  onNoteSent: () => void;
  hasDetails: boolean;
  onDetails: () => void;
};

/** Staff actions for a request, and the result of the last one. */
export function BidActions({
  request,
  canManage,
  onUse,
  note,
  onNoteSent,
  hasDetails,
  onDetails,
}: BidActionsProps) {
  const { id, maxBidJpy, depositBdt, buyerPhone } = request;
  const { busy, take, outcome } = useBidStep();
  // Holds one key, so two panels are never open together. It isn't reset when the request stops
  // qualifying; the panel is only hidden, and comes back if the request qualifies again before
  // another one is opened.
  const [opened, setOpened] = useState<Panel | null>(null);
  // The draft is keyed by request ID, so the sums typed for one win don't turn up in another
  // card's form.
  const { typed: win, type: setWin, forget } = useDraftTexts(`win ${id}`, EMPTY_WIN);
  // Close the form if the request has moved on and no longer needs it.
  const panel = opened && canManage && PANELS[opened](request) ? opened : null;
  const next = nextStep(request);

  // Sends one event with the card's note and cleans up only on success. Every recorded step of
  // this card passes through here; the live price and the deletion call take directly, so they
  // carry no note.
  async function record(event: BidEvent) {
    // Comes before the request is sent, so the card is already held when the new status might move
    // it out of the current filter.
    onUse();
    // A note of spaces trims to an empty string, and spreading that adds nothing, so the event
    // then has no note field at all.
    const words = note.trim();
    const isRecorded = await take(
      () => adminBidAction({ ...event, id, ...(words && { note: words }) }),
      () => DONE[event.action],
    );
    // After a failure the note, the typed sums and the open panel stay, so staff can try again
    // without typing anything twice.
    if (!isRecorded) return;
    onNoteSent();
    // Runs after any recorded event, not just a win, so half-typed sums are dropped once the
    // request has moved on.
    forget();
    setOpened(null);
  }

  /** A folded card shows only the suggested action. */
  const place = (isNext: boolean, button: ReactNode) =>
    isNext ? button : <QueueRest>{button}</QueueRest>;

  // Builds a button that records its event at once. "won" is excluded by type because it needs the
  // sums from WinPanel. Whether the button exists depends on mayStaffRecord; being the next step
  // only makes it primary and keeps it visible on a folded card. The result is false when it isn't
  // allowed, which React renders as nothing.
  const eventButton = (event: Exclude<BidEvent, { action: "won" }>, label: string) =>
    canManage &&
    mayStaffRecord(event.action, request) &&
    place(
      event.action === next,
      <Button primary={event.action === next} disabled={busy} onClick={() => record(event)}>
        {label}
      </Button>,
    );

  // Builds a button that opens a panel instead of recording. The caller passes primary, because
  // panel keys and action names differ: "win" opens the form for the action "won".
  const panelButton = (its: Panel, label: string, primary = false) =>
    canManage &&
    PANELS[its](request) &&
    place(
      primary,
      <Button
        primary={primary}
        disabled={busy}
        aria-expanded={panel === its}
        onClick={() => {
          // A second click on the same button closes its panel, and a click on another one
          // replaces it.
          setOpened(panel === its ? null : its);
          // Filling in the win form takes a while, so the request is held as soon as its button is
          // clicked. The other recording panels call onUse when they are confirmed, through
          // record.
          if (its === "win") onUse();
        }}
      >
        {label}
      </Button>,
    );

  // "Lost" has two forms. While the auction runs it opens a panel for confirmation, and after the
  // end it records at once. The time is read on render, so the button changes with the next render
  // after the end. A panel that is already open stays usable, since its own test doesn't look at
  // the time.
  return (
    <>
      <div className={QUEUE_ACTIONS_CLASS}>
        <ActionLink to={safeHttpUrl(request.url)} onUse={onUse}>
          {canZemoraBid(request)
            ? `Open lot · bid up to ${formatYenRounded(maxBidJpy)}`
            : `Open on ${auctionSourceLabel(request.source)}`}
        </ActionLink>
        {canZemoraBid(request) && (
          <QueueRest>
            <CopyButton text={String(maxBidJpy)} onUse={onUse}>
              Copy {maxBidJpy}
            </CopyButton>
          </QueueRest>
        )}
        {eventButton({ action: "bid_placed" }, "I placed the bid")}
        {panelButton("win", "Won…", next === "won")}
        {panelButton("undoWin", "Not won after all")}
        {eventButton({ action: "outbid" }, "Outbid — ask to raise")}
        {request.endsAtMs > Date.now()
          ? panelButton("lost", "Lost")
          : eventButton({ action: "lost" }, "Lost")}
        {canManage && isBidding(request) && (
          <QueueRest>
            <Button
              disabled={busy}
              onClick={() => {
                onUse();
                // No message is passed here, unlike in record, and the note and any open panel are
                // left alone because no step is recorded.
                take(() => refreshBidRequest(id));
              }}
            >
              Live price
            </Button>
          </QueueRest>
        )}
        {eventButton(
          { action: "refund_sent", amountBdt: depositBdt },
          `Refund sent (${formatTakaRounded(depositBdt)})`,
        )}
        {eventButton({ action: "refund_not_sent" }, "I didn’t send it")}
        <QueueRest>
          <ActionLink to={whatsappLink(buyerPhone, bidRequestGreeting(request))} onUse={onUse}>
            WhatsApp
          </ActionLink>
          <CallLink phone={buyerPhone} onUse={onUse} />
        </QueueRest>
        {eventButton({ action: "cancel" }, "Cancel")}
        {panelButton("delete", "Delete")}
        {busy && <Spinner />}
        <Button
          className={QUEUE_TOGGLE_CLASS}
          aria-expanded={hasDetails}
          onClick={() => {
            // Opening or closing the details counts as working on the request too, so the card
            // isn't moved away while staff read it.
            onDetails();
            onUse();
          }}
        >
          {hasDetails ? "Less" : "Details & note"}
        </Button>
      </div>
      <OutcomeText outcome={outcome} />
      {panel === "win" && (
        <WinPanel
          request={request}
          form={win}
          onChange={setWin}
          busy={busy}
          onSave={(sums) => record({ action: "won", ...sums })}
          onBack={() => setOpened(null)}
        />
      )}
      {panel === "lost" && (
        <ConfirmPanel
          question={`The auction runs until ${formatDateTime(request.endsAtMs)}. Lost ends this bid for good, and the customer gets the deposit back.`}
          confirmText="Yes, lost"
          closeText="Back"
          busy={busy}
          onConfirm={() => record({ action: "lost" })}
          onClose={() => setOpened(null)}
        />
      )}
      {panel === "undoWin" && (
        <ConfirmPanel
          question="Take this win back? Its order is cancelled, the customer reads that there is nothing to pay, and the bid goes on as before."
          confirmText="Take it back"
          closeText="Keep it"
          busy={busy}
          onConfirm={() => record({ action: "undo_won" })}
          onClose={() => setOpened(null)}
        />
      )}
      {panel === "delete" && (
        <ConfirmPanel
          question="Delete this finished request for good? This can’t be undone."
          confirmText="Delete"
          closeText="Back"
          busy={busy}
          onConfirm={() => take(() => deleteBidRequest(id))}
          onClose={() => setOpened(null)}
        />
      )}
    </>
  );
}

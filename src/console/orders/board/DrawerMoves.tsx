/*
 * Turns an order into the buttons that staff can press in its drawer, and holds back the moves
 * that need a confirmation. The order's status and kind decide which moves are on offer; `work`
 * carries them out and tells which one is running, so that one button shows progress while the
 * others are locked. Among the further moves, one that cancels or refunds is first kept as a
 * question, as is the offer to the next bidder, and runs from the Yes button. The others go to
 * `work.move` at once.
 */
import { useState } from "react";
import { ignoreDoubleTaps } from "../../../lib/ignore-double-taps";
import { formatTakaRounded } from "../../../lib/money";
import { useIsPassedOn } from "../../../order/live-orders";
import type { Order } from "../../../order/order";
import { refundableByHandBdt } from "../../../order/order-money";
import { isPaymentBeingChecked } from "../../../order/payable-orders";
import type { OrderStatus } from "../../../order/status";
import { Button } from "../../../staff/kit/Button";
import {
  BUTTON_PRIMARY_CLASS,
  BUTTON_RED_CLASS,
  BUTTON_SECONDARY_CLASS,
} from "../../../staff/kit/button-classes";
import {
  NEXT_STEP_LABELS,
  nextOrderStep,
  orderMoves,
  orderStageOf,
  sellersTask,
  stepLabel,
} from "../../../staff/orders/stages";
import { BusyButton } from "../../../widgets/BusyButton";
import { refundOnEndBdt, refundWarning } from "../rules/refund-warning";
import type { DrawerWork } from "./drawer-work";

/**
 * The two statuses are valid targets for `move` as they stand. "offer" is no order status, so it
 * takes a path of its own in answerYes and in the texts.
 */
type Question = "cancelled" | "refunded" | "offer";

/**
 * A type guard, so that in the true branch `ask(target)` accepts the narrowed value as a Question.
 */
const asks = (target: OrderStatus): target is "cancelled" | "refunded" =>
  target === "cancelled" || target === "refunded";

/**
 * The refund warning is added to the offer and cancel questions. The refund question leaves it out
 * and states the sum to send by hand instead.
 */
function questionText(question: Question, order: Order): string {
  const money = refundWarning(order);
  if (question === "offer") {
    return `This cancels the current winner’s order and offers the lot to the next-highest bidder at their own bid, with a new 3-day payment deadline. ${money}`;
  }
  if (question === "refunded") {
    // Only the part that staff must send themselves counts here. With 500 the text asks them to
    // send that sum first; with 0 it says that nothing has to be sent.
    const byHandBdt = refundableByHandBdt(order);
    return byHandBdt > 0
      ? `Mark refunded only records it — send the buyer’s ${formatTakaRounded(byHandBdt)} back by bKash / Nagad / bank yourself first.`
      : "Nothing has to be sent back by hand. This ends the order.";
  }
  // "Unpaid" needs both the verify stage and an empty warning. Otherwise the question could call
  // an order unpaid and speak of its money in the next sentence.
  const what = orderStageOf(order.status) === "verify" && !money ? "unpaid order" : "order";
  return `Cancel this ${what}? The buyer is notified. ${money}`;
}

/**
 * Label of the button that offers the lot to the next bidder. Empty if that isn't possible, for
 * example while staff check the winner's payment.
 */
function offerLabel(order: Order, isPassedOn: boolean): string {
  const { kind, status } = order;
  // Has to come before the stage check: an auction order whose payment is being checked could
  // otherwise get the "didn’t pay" label.
  if (kind !== "auction" || isPassedOn || isPaymentBeingChecked(order)) return "";
  if (orderStageOf(status) === "verify") return "Winner didn’t pay — offer to next bidder";
  return status === "cancelled" ? "Offer this lot to the next bidder" : "";
}

type DrawerMovesProps = {
  order: Order;
  work: DrawerWork;
};

/** Buttons for every possible next status. Those that end the order ask first. */
export function DrawerMoves({ order, work }: DrawerMovesProps) {
  // Keeps the status at which the question was asked. Asked at "awaiting_bkash_confirmation", it
  // no longer matches once the order is "confirmed", so a late Yes can't act on the new status.
  const [asked, setAsked] = useState<{ question: Question; of: OrderStatus } | null>(null);
  const { busy, running, move, offer } = work;
  // Drop the question if the status has changed meanwhile, for example because a payment arrived.
  const question = asked?.of === order.status ? asked.question : null;
  const ask = (next: Question) => setAsked({ question: next, of: order.status });
  // The stage alone doesn't settle whether money would go back, so the "not paid" label below also
  // requires refundOnEndBdt to be 0.
  const isUnpaid = orderStageOf(order.status) === "verify";
  // If this step is "confirmed" or "shipped", it gets no button here, and the filter on `moves`
  // drops it there too. ParcelForm makes the move to "shipped", because that one carries the
  // courier's details.
  const next = nextOrderStep(order);
  // Paid orders from Japan are moved on at their own desks.
  const moves = order.kind === "proxy" && !isUnpaid ? [] : orderMoves(order);
  const isPassedOn = useIsPassedOn(order);
  const offerText = offerLabel(order, isPassedOn);

  // `question` is the value of this render, so closing the dialog first doesn't lose the answer.
  // With no question nothing runs.
  function answerYes() {
    setAsked(null);
    return question === "offer" ? offer() : question && move(question);
  }

  // Without a question the button row is the only child. If it has no buttons either, the two
  // `empty` classes hide the row and the wrapper, so no blank gap is left in the drawer.
  return (
    <div className="grid grid-cols-1 gap-3 has-[>:only-child:empty]:hidden">
      <div ref={ignoreDoubleTaps} className="flex flex-wrap gap-2 empty:hidden">
        {next && next.target !== "confirmed" && next.target !== "shipped" && (
          <BusyButton
            data-step={next.target}
            busy={running === next.target}
            busyText="Working…"
            disabled={busy}
            onClick={() => move(next.target)}
            look={sellersTask(order) ? BUTTON_SECONDARY_CLASS : BUTTON_PRIMARY_CLASS}
          >
            {stepLabel(order, next.label)}
          </BusyButton>
        )}
        {moves
          .filter(({ target }) => target !== next?.target)
          .map(({ target, label }) => (
            <BusyButton
              key={target}
              busy={running === target}
              busyText="Working…"
              disabled={busy}
              onClick={() => (asks(target) ? ask(target) : move(target))}
              look={asks(target) ? BUTTON_RED_CLASS : BUTTON_SECONDARY_CLASS}
            >
              {isUnpaid && refundOnEndBdt(order) === 0 ? "Cancel order (not paid)" : label}
            </BusyButton>
          ))}
        {offerText && (
          <BusyButton
            busy={running === "offer"}
            busyText="Working…"
            disabled={busy}
            onClick={() => ask("offer")}
            look={BUTTON_SECONDARY_CLASS}
          >
            {offerText}
          </BusyButton>
        )}
      </div>
      {question && (
        <div
          role="alertdialog"
          aria-label="Please confirm"
          className="grid gap-3 rounded-[9px] border border-live-line bg-live-tint p-3"
        >
          <p>{questionText(question, order)}</p>
          <div className="flex flex-wrap gap-2">
            <button type="button" disabled={busy} onClick={answerYes} className={BUTTON_RED_CLASS}>
              Yes,{" "}
              {question === "offer"
                ? "offer to next bidder"
                : NEXT_STEP_LABELS[question]?.toLowerCase()}
            </button>
            <Button onClick={() => setAsked(null)}>Keep it</Button>
          </div>
        </div>
      )}
    </div>
  );
}

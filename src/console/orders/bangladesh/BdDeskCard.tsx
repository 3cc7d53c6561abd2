/*
 * Draws one parcel at the desk with its facts, links to the customer and the one button that leads
 * to its next step. NextButton chooses between three things: a link to the order when money has to
 * be recorded first, opening a form, or moving the parcel at once. Which card is open is decided
 * by the list, so the card asks for a change through onOpen, with an empty id meaning closed.
 * Without moves the card is for reading: no tick box, no next button and no form.
 */
import type { ReactNode } from "react";
import { Link } from "react-router";
import { consolePaths, withQuery } from "../../../base/paths";
import { focusForm } from "../../../lib/focus";
import { formatTakaRounded as taka } from "../../../lib/money";
import { firstNameOf } from "../../../lib/names";
import { whatsappLink } from "../../../lib/phone";
import { cutText } from "../../../lib/words";
import type { Order } from "../../../order/order";
import { orderRef, orderShortRef } from "../../../order/order-ref";
import { ActionLink, CallLink } from "../../../staff/kit/ActionLink";
import { BUTTON_PRIMARY_CLASS, BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { panelClass } from "../../../staff/kit/panel-class";
import { QUEUE_ACTIONS_CLASS, QUEUE_TEXT_CLASS, QueueCard } from "../../../staff/kit/QueueCard";
import { PickRow } from "../../../staff/kit/QueueRows";
import { BusyButton } from "../../../widgets/BusyButton";
import { ThumbBar } from "../../../widgets/ThumbBar";
import { dueBeforeBdt } from "../rules/due-before";
import { CourierForm } from "./CourierForm";
import type { BdDeskRow, BdDeskStep } from "./desk-steps";
import { TravelerForm } from "./TravelerForm";
import type { DeskMoves } from "./use-desk-moves";

type BdDeskCardProps = {
  row: BdDeskRow;
  step: BdDeskStep;
  /** Null for members who may only view. */
  moves: DeskMoves | null;
  isPicked: boolean;
  onPick: (id: string, isPicked: boolean) => void;
  /** True while the form for the next step is open. */
  isOpen: boolean;
  onOpen: (id: string) => void;
  /** True for the parcel whose next step a phone shows within reach of the thumb. */
  isNext: boolean;
};

/**
 * Starts a WhatsApp message that ends after "update: ", leaving the news itself to be typed.
 * Without a first name the filter drops the gap, so the greeting is "Assalamu alaikum" and not the
 * same words with a trailing space.
 */
function updateText({ id, buyerName, itemTitle }: Order): string {
  const greeting = ["Assalamu alaikum", firstNameOf(buyerName)].filter(Boolean).join(" ");
  return `${greeting}, Zemora theke bolchi — apnar order ${orderShortRef(id)} (${cutText(itemTitle, 40)}) er update: `;
}

export function BdDeskCard({
  row,
  step,
  moves,
  isPicked,
  onPick,
  isOpen,
  onOpen,
  isNext,
}: BdDeskCardProps) {
  const { order } = row;
  const { id, itemTitle, buyerName, buyerPhone, buyerAddress } = order;
  // Ticking is offered at the two steps for which DeskBulkBar has an action. Adding a bulk action
  // for another step means changing both places.
  const canPick = moves && (step.key === "pack" || step.key === "handover");
  // The name has a fallback, while an empty phone or address is filtered out below, so no stray
  // dots appear between the facts.
  const facts = [orderShortRef(id), buyerName || "Customer", buyerPhone, buyerAddress];
  return (
    <QueueCard isPicked={isPicked} isFolded={!isOpen}>
      <div className="flex gap-3">
        {canPick && (
          <PickRow
            name={orderRef(id)}
            label={`Pick order ${orderRef(id)}`}
            checked={isPicked}
            onChange={(checked) => onPick(id, checked)}
          />
        )}
        <div className={QUEUE_TEXT_CLASS}>
          <div className="flex flex-wrap items-center gap-x-2 gap-y-1">
            <h2 className="line-clamp-2 text-base text-console-heading">{itemTitle}</h2>
            <Chips row={row} step={step} />
          </div>
          <p title={buyerAddress} className="text-console-muted">
            {facts.filter(Boolean).join(" · ")}
          </p>
        </div>
      </div>
      <div className={QUEUE_ACTIONS_CLASS}>
        {moves && step.next && (
          <ThumbBar name={`${orderShortRef(id)} · ${itemTitle}`} isOn={isNext}>
            <NextButton
              row={row}
              step={step}
              next={step.next}
              moves={moves}
              isOpen={isOpen}
              onOpen={() => onOpen(isOpen ? "" : id)}
            />
          </ThumbBar>
        )}
        <CallLink phone={buyerPhone} />
        <ActionLink to={whatsappLink(buyerPhone, updateText(order))}>WhatsApp</ActionLink>
        <Link to={consolePaths.order(id)} className={BUTTON_SECONDARY_CLASS}>
          Order
        </Link>
      </div>
      {isOpen && moves && step.next && step.key === "handover" && (
        <div ref={focusForm} className={panelClass()}>
          <TravelerForm rows={[row]} next={step.next} moves={moves} />
        </div>
      )}
      {isOpen && moves && step.next && step.key === "flying" && (
        <CourierForm row={row} next={step.next} moves={moves} onClose={() => onOpen("")} />
      )}
    </QueueCard>
  );
}

/**
 * Reported means that the extra for the weight is said to be paid but not confirmed yet. Orders
 * without a weigh-in give false.
 */
const isExtraReported = ({ weighIn }: Order): boolean => weighIn?.extraStatus === "reported";

type NextButtonProps = {
  row: BdDeskRow;
  step: BdDeskStep;
  next: NonNullable<BdDeskStep["next"]>;
  moves: DeskMoves;
  isOpen: boolean;
  onOpen: () => void;
};

/**
 * Money comes before everything else: while an amount is due for the next status, there is no
 * button to move the parcel from this card, just a link to where the amount is recorded.
 */
function NextButton({ row, step, next, moves, isOpen, onOpen }: NextButtonProps) {
  const { busy, moving, moveOn } = moves;
  const firstBdt = dueBeforeBdt(row.order, next.status);
  // Looked at just for the move to "shipped", where the amount due is the weight extra. At later
  // moves a reported extra must not turn the label into "Confirm".
  const isReported = next.status === "shipped" && isExtraReported(row.order);
  if (firstBdt > 0) {
    // Tells the order page which form is meant. An extra of 700 before shipping gives "Record ৳700
    // first" with record=extra; 400 still open before delivery gives "Record ৳400 first" with
    // record=payment.
    const record = next.status === "shipped" ? "extra" : "payment";
    return (
      <Link to={withQuery(consolePaths.order(row.id), { record })} className={BUTTON_PRIMARY_CLASS}>
        {isReported ? `Confirm ${taka(firstBdt)}` : `Record ${taka(firstBdt)} first`}
      </Link>
    );
  }
  // These two steps need details first, so their button toggles a form and says so with
  // aria-expanded. The others call moveOn directly, and just then does the button show itself as
  // busy for its own row; the shared busy flag disables it in either case.
  const hasForm = step.key === "handover" || step.key === "flying";
  return (
    <BusyButton
      busy={!hasForm && moving.has(row.id)}
      disabled={busy}
      {...(hasForm && { "aria-expanded": isOpen })}
      onClick={() => (hasForm ? onOpen() : moveOn([row], next))}
      look={BUTTON_PRIMARY_CLASS}
    >
      {next.label}
    </BusyButton>
  );
}

/**
 * Written out as whole class names because Tailwind finds classes by scanning the source; names
 * put together at run time would get no styles.
 */
const GREY = "bg-[#F3F4F6] text-console-text";
const AMBER = "bg-[#FEF3C7] text-[#92400E]";
const RED = "bg-[#FEE2E2] text-[#991B1B]";

const Chip = ({ look = GREY, children }: { look?: string; children: ReactNode }) => (
  <span className={`rounded-lg px-2 py-0.5 font-semibold text-xs tabular-nums ${look}`}>
    {children}
  </span>
);

function Chips({ row, step }: { row: BdDeskRow; step: BdDeskStep }) {
  const { kg, days, isLate, dueBdt, extraDueBdt, order } = row;
  const { carrierName = "", trackingNumber = "" } = order.tracking ?? {};
  // The Set removes a repeat when name and number are the same text, as can happen without a real
  // tracking number. "Traveler: Karim" and "BG1" give "Traveler: Karim · BG1", and two empty
  // values give an empty string, which hides the chip.
  const carrier = [...new Set([carrierName, trackingNumber])].filter(Boolean).join(" · ");
  // Gives "today" for 0, "1 day" for 1 and "3 days" for 3. A late parcel shows the same text with
  // "— late" added, in red.
  const age = days === 0 ? "today" : `${days} day${days === 1 ? "" : "s"}`;
  return (
    <p className="flex flex-wrap gap-1.5 lg:shrink-0">
      {kg > 0 && <Chip>{kg} kg</Chip>}
      {step.key !== "pack" && carrier && <Chip>{carrier}</Chip>}
      {dueBdt > 0 && (
        <Chip look={AMBER}>
          {isExtraReported(order)
            ? `${taka(dueBdt)} paid (weigh extra), not confirmed yet`
            : `Collect ${taka(dueBdt)}${extraDueBdt > 0 ? " (weigh extra)" : ""}`}
        </Chip>
      )}
      <Chip look={isLate ? RED : GREY}>{isLate ? `${age} — late` : age}</Chip>
    </p>
  );
}

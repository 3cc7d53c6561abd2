/*
 * Draws the row of buttons under an order's card, chosen by the stage the order has reached. Most
 * of them don't change the order: they open one of the card's panels through steps.toggle, copy a
 * text or follow a link. Two of them save at once through steps.take. Folding belongs to the card,
 * which passes hasDetails down and is told of clicks through onDetails.
 */
import { Link } from "react-router";
import { consolePaths } from "../../../base/paths";
import { safeHttpUrl } from "../../../lib/links";
import { formatYenRounded } from "../../../lib/money";
import { firstNameOf } from "../../../lib/names";
import { whatsappLink } from "../../../lib/phone";
import { cutText } from "../../../lib/words";
import type { Order } from "../../../order/order";
import { orderShortRef } from "../../../order/order-ref";
import { buyPriceJpy, isWonLot, type JapanBuyRow } from "../../../proxy/buy-row";
import type { JapanBuyAction } from "../../../proxy/operations";
import { ActionLink } from "../../../staff/kit/ActionLink";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_PRIMARY_CLASS, BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { CopyButton } from "../../../staff/kit/CopyButton";
import { QUEUE_ACTIONS_CLASS, QUEUE_TOGGLE_CLASS, QueueRest } from "../../../staff/kit/QueueCard";
import { BusyButton } from "../../../widgets/BusyButton";
import type { BuyPanel, BuySteps } from "./use-buy-steps";

/** The first message to a customer. */
function greeting({ id, buyerName, itemTitle }: Order): string {
  // The title is cut so that a long shop title doesn't swamp the message.
  const title = cutText(itemTitle, 50);
  // With no usable first name the message starts "Hello there", not "Hello ,".
  const name = firstNameOf(buyerName) || "there";
  return `Hello ${name}, this is Zemora about your order ${orderShortRef(id)} (${title}).`;
}

type ToBuyButtonsProps = {
  row: JapanBuyRow;
  /**
   * Must be the same object that the card reads: toggle here changes the panel that the card draws
   * below, and busy is shared with the forms.
   */
  steps: BuySteps;
  hasDetails: boolean;
  /** "step" puts the focus into the form of the next step. */
  onDetails: (what: "details" | "step") => void;
};

export function ToBuyButtons({ row, steps, hasDetails, onDetails }: ToBuyButtonsProps) {
  const { id, order, request } = row;
  const { stage, panel, busy, isSaving, toggle, take } = steps;
  const isInShop = stage === "approve" || stage === "buy";
  // A tracking record without a number counts as no parcel, so there is nothing to copy or to
  // stop.
  const parcel = order.japanTracking?.number ? order.japanTracking : null;
  // A stopped parcel still has its number. It therefore offers "Add tracking" again and keeps
  // "Copy tracking", but loses "Stop tracking".
  const isFollowed = parcel !== null && parcel.status !== "stopped";
  // May be empty, if there is no request or no usable link; the label test further down falls back
  // to "" for that case.
  const shopUrl = safeHttpUrl(request?.productUrl);
  // Zero means that no price is known, and the button that copies it is then left out. The copied
  // text is the bare number, while the label shows it formatted.
  const price = buyPriceJpy(row);

  // Builds a button that opens or closes one panel. It looks pressed to screen readers while its
  // own panel is the open one, so the state comes from steps and not from the button.
  const opener = (its: BuyPanel, text: string, look = BUTTON_SECONDARY_CLASS) => (
    <button
      type="button"
      aria-expanded={panel === its}
      onClick={() => toggle(its)}
      className={look}
    >
      {text}
    </button>
  );

  // Builds a button that saves without a form. The busy look goes to the button whose action is
  // being saved, but busy disables both, so that a second action can't start during the first.
  const stepButton = (action: "arrived" | "stop_tracking", text: string) => (
    <BusyButton
      busy={isSaving(action)}
      disabled={busy}
      onClick={() => take({ action } satisfies JapanBuyAction)}
      look={BUTTON_SECONDARY_CLASS}
    >
      {text}
    </BusyButton>
  );

  // The stage picks the group: "approve" and "buy" share the shop buttons, "way" has the arrival
  // and tracking ones, and "left" gets just the contact, order page and details buttons. At
  // "weigh" there are two variants. While the weigh panel is open, the wide-screen button unfolds
  // the card to reach its form; if another panel or none is open, the later button opens the weigh
  // panel first. A won auction lot has no "Sold out…" button.
  return (
    <div className={QUEUE_ACTIONS_CLASS}>
      {/* Narrow screens show these forms from the start. */}
      {(stage === "approve" || (stage === "weigh" && panel === "weigh")) && (
        <Button
          primary
          aria-expanded={hasDetails}
          onClick={() => onDetails("step")}
          className="max-lg:hidden"
        >
          {stage === "approve" ? "Check & approve…" : "Weigh it…"}
        </Button>
      )}
      {isInShop && (
        <>
          <ActionLink
            to={shopUrl}
            look={stage === "buy" ? BUTTON_PRIMARY_CLASS : BUTTON_SECONDARY_CLASS}
          >
            {/mercari/i.test(shopUrl ?? "") ? "Open in Mercari" : "Open shop page"}
          </ActionLink>
          {stage === "buy" && opener("bought", "Bought…")}
          <QueueRest>
            {!isWonLot(order) && opener("soldOut", "Sold out…")}
            <CopyButton text={order.itemTitle}>Copy item name</CopyButton>
            {price > 0 && (
              <CopyButton text={String(price)}>Copy {formatYenRounded(price)}</CopyButton>
            )}
          </QueueRest>
        </>
      )}
      {stage === "way" && (
        <>
          {opener("weigh", "Arrived — weigh it", BUTTON_PRIMARY_CLASS)}
          <QueueRest>
            {stepButton("arrived", "Arrived (weigh later)")}
            {!isFollowed && opener("tracking", "Add tracking")}
            {parcel && <CopyButton text={parcel.number}>Copy tracking</CopyButton>}
            {isFollowed && stepButton("stop_tracking", "Stop tracking")}
          </QueueRest>
        </>
      )}
      {stage === "weigh" && panel !== "weigh" && opener("weigh", "Weigh it", BUTTON_PRIMARY_CLASS)}
      <QueueRest>
        <ActionLink to={whatsappLink(order.buyerPhone, greeting(order))}>WhatsApp</ActionLink>
        <Link to={consolePaths.order(id)} className={BUTTON_SECONDARY_CLASS}>
          Order page
        </Link>
      </QueueRest>
      <Button
        aria-expanded={hasDetails}
        onClick={() => onDetails("details")}
        className={QUEUE_TOGGLE_CLASS}
      >
        {hasDetails ? "Less" : "Details"}
      </Button>
    </div>
  );
}

/*
 * Shows one lot from a seller in Japan with its state, bank account and delivery share, and offers
 * the step that comes next. Which button appears depends on the payout and on whether the seller
 * has marked the lot as shipped. The row saves neither receipt nor payout itself: it calls onMove
 * and then follows the order that comes back in its props. The bank's reference is a draft kept
 * under the order's id, shared by the payout form and the button for a second payment.
 */
import { useState } from "react";
import { Link } from "react-router";
import { consolePaths } from "../../../base/paths";
import { useDraftTexts } from "../../../base/use-draft-state";
import { ignoreDoubleTaps } from "../../../lib/ignore-double-taps";
import { formatYenRounded as yen } from "../../../lib/money";
import type { Order } from "../../../order/order";
import { orderShortRef } from "../../../order/order-ref";
import { isAt, ORDER_STATUSES_TO_SHIP } from "../../../order/status";
import { useOrderAnswer } from "../../../order/use-order-answer";
import { formatJapanBankAccount } from "../../../seller/japan-bank";
import { useSellerBankJp } from "../../../seller/live-japan-bank";
import { typedBdtOf, waivedBdtOf } from "../../../seller/seller-balance";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_PRIMARY_CLASS, BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { FormButtons } from "../../../staff/kit/FormButtons";
import { Pill } from "../../../staff/kit/Pill";
import { panelClass } from "../../../staff/kit/panel-class";
import { AMBER, BLUE } from "../../../staff/kit/pill-colors";
import {
  QUEUE_ACTIONS_CLASS,
  QUEUE_TEXT_CLASS,
  QUEUE_TOGGLE_CLASS,
  QueueCard,
} from "../../../staff/kit/QueueCard";
import { BusyButton } from "../../../widgets/BusyButton";
import { ConfirmButton } from "../../../widgets/ConfirmButton";
import { TextField } from "../../../widgets/TextField";
import { TypedMoneyWarning } from "../../money/TypedMoneyWarning";
import { JapanDelivery } from "../japan-delivery/JapanDelivery";

/**
 * The payout is tested before the order's status, because a lot can be far along and still unpaid.
 * A completed order with payout "checked" reads "Checked — pay the seller"; the status decides
 * only between the two blue labels.
 */
function stateOf(order: Order, payout: string) {
  if (payout === "paid") return { label: "A colleague has just paid the seller", ...AMBER };
  if (payout === "checked") return { label: "Checked — pay the seller", ...AMBER };
  return isAt(ORDER_STATUSES_TO_SHIP, order)
    ? { label: "Paid — waiting for the seller to ship", ...BLUE }
    : { label: "Seller shipped to Zemora Japan", ...BLUE };
}

type SellerParcelRowProps = {
  order: Order;
  /** The seller's name. */
  seller: string;
  /** True while a step of any parcel is being saved. */
  busy: boolean;
  /**
   * True for the one row whose step is running, while busy locks the buttons of the others too.
   */
  isSaving: boolean;
  /** Shows the form for the payout without a press. */
  isOpenAtFirst: boolean;
  /** Missing for members who may only view. */
  onMove?: (order: Order, action: "checked" | "paid", refTrx?: string) => Promise<unknown>;
};

/** A lot on its way to the Japan office, and the seller's payout. */
export function SellerParcelRow({
  order,
  seller,
  busy,
  isSaving,
  isOpenAtFirst,
  onMove,
}: SellerParcelRowProps) {
  const { id, itemTitle, sellerId, japanSale, tracking } = order;
  // The Pay button is locked for want of an account only when the lookup has ended without finding
  // one. While it is loading or after it failed, the button can still be pressed.
  const bank = useSellerBankJp(sellerId);
  const [isOpen, setOpen] = useState(false);
  // Null means nobody has pressed Pay or closed the form yet. The form's takesFocus depends on
  // this too, so a form that opened by itself doesn't ask for the focus.
  const [isAsked, setAsked] = useState<boolean | null>(null);
  // Until someone presses, the form follows isOpenAtFirst and appears once an account has loaded.
  // After that the person's choice wins: false stays closed even though the default would open it.
  const isPaying = isAsked ?? (isOpenAtFirst && Boolean(bank.value));
  // Only the warning inside the open form uses these payments, so a closed form passes null in
  // place of a query. An empty list stands in until there is an answer.
  const entered = useOrderAnswer("typedPayments", isPaying ? {} : null).value ?? [];
  const { typed, type } = useDraftTexts(`yen payout ${id}`, { refTrx: "" });
  // Has to stay below the hooks, since React needs the same hooks to run in each render.
  if (!japanSale) return null;
  // For sellerDeliveryJpy, null means the delivery isn't set yet and brings up the reminder to
  // deduct it. 0 is a real amount and shows as already taken off.
  const { payout, sellerNetJpy, sellerDeliveryJpy, deliveryOffer } = japanSale;
  const amount = yen(sellerNetJpy);
  // The value "winner" also lands on "part" here, but the sentence that uses it isn't shown for
  // that offer.
  const share = deliveryOffer === "free" ? "all" : "part";
  const isChecked = payout === "checked";
  // Splits the actions into three cases that don't overlap. A checked parcel gets the Pay button,
  // and one not marked as shipped gets a button that asks again before it is received. The rest, a
  // shipped lot or one a colleague has paid, share one button. Its key is the payout, so React
  // mounts a new button when the meaning changes and no inner state carries over.
  const isUnsent = payout === "" && isAt(ORDER_STATUSES_TO_SHIP, order);
  return (
    <QueueCard isPicked={false} isFolded={!isOpen && !isPaying}>
      <div className="flex gap-3">
        <div className={QUEUE_TEXT_CLASS}>
          <div className="flex flex-wrap items-center gap-2">
            <Link
              to={consolePaths.order(id)}
              className="min-w-0 truncate font-semibold text-console-heading underline"
            >
              {orderShortRef(id)} · {itemTitle}
            </Link>
            <Pill {...stateOf(order, payout)} />
          </div>
          <p className="tabular-nums">
            <b className="text-console-heading">{amount}</b> to {seller} ·{" "}
            <BankAccount bank={bank} />
          </p>
          {tracking?.trackingNumber && <p>{tracking.trackingNumber}</p>}
          <JapanDelivery order={order} canManage={onMove !== undefined} />
          {deliveryOffer !== "winner" &&
            (sellerDeliveryJpy === null ? (
              <p className="font-medium text-warning">
                Seller pays {share} of the delivery — take it from the payout once it is set
              </p>
            ) : (
              <p className="text-console-muted">
                ({yen(sellerDeliveryJpy)} delivery already taken off)
              </p>
            ))}
        </div>
      </div>
      <div ref={ignoreDoubleTaps} className={QUEUE_ACTIONS_CLASS}>
        {onMove && isChecked && (
          <Button
            primary
            aria-expanded={isPaying}
            disabled={busy || (!bank.loading && !bank.failed && !bank.value)}
            onClick={() => setAsked(!isPaying)}
          >
            Pay {amount}…
          </Button>
        )}
        {onMove && isUnsent && (
          <ConfirmButton
            look={BUTTON_PRIMARY_CLASS}
            keepLook={BUTTON_SECONDARY_CLASS}
            confirmLook={BUTTON_PRIMARY_CLASS}
            disabled={busy}
            confirmText="Yes, it is here"
            keepText="Not yet"
            onConfirm={() => onMove(order, "checked")}
          >
            Arrived & checked
          </ConfirmButton>
        )}
        {onMove && !isChecked && !isUnsent && (
          <BusyButton
            key={payout}
            busy={isSaving}
            disabled={busy}
            onClick={() =>
              payout === "paid" ? onMove(order, "paid", typed.refTrx) : onMove(order, "checked")
            }
            look={BUTTON_PRIMARY_CLASS}
          >
            {payout === "paid" ? `I have sent ${amount} too` : "Arrived & checked"}
          </BusyButton>
        )}
        <Button
          aria-expanded={isOpen}
          onClick={() => setOpen(!isOpen)}
          className={`max-lg:hidden ${QUEUE_TOGGLE_CLASS}`}
        >
          {isOpen ? "Less" : "Details"}
        </Button>
      </div>
      {onMove && isChecked && isPaying && (
        <form
          onSubmit={(event) => {
            // Without this the browser would send the form itself and reload the page.
            event.preventDefault();
            // The reference is optional and may be an empty string. The form stays open until the
            // payout changes or someone closes it, so after a refusal the text is still there.
            onMove(order, "paid", typed.refTrx);
          }}
          className={panelClass()}
        >
          <p>
            Send <b>{amount}</b> to {seller}, then record it here. The seller is told.
          </p>
          <TypedMoneyWarning
            typedBdt={typedBdtOf(entered, [order])}
            waivedBdt={waivedBdtOf(entered, [order])}
            before="send this"
          />
          <TextField
            label="Bank’s reference (optional)"
            maxLength={60}
            value={typed.refTrx}
            onChange={(refTrx) => type({ refTrx })}
          />
          <FormButtons
            busy={isSaving}
            disabled={busy}
            takesFocus={isAsked !== null}
            onClose={() => setAsked(false)}
          >
            I have sent {amount}
          </FormButtons>
        </form>
      )}
    </QueueCard>
  );
}

/**
 * Loading and failure are dealt with before the missing account. Otherwise staff would be told to
 * ask the seller for an account that merely hasn't been read.
 */
function BankAccount({ bank }: { bank: ReturnType<typeof useSellerBankJp> }) {
  // Each row starts masked and has its own switch, so showing one number leaves the others hidden.
  const [isShown, setIsShown] = useState(false);
  if (bank.loading) return <span className="text-console-muted">Loading bank account…</span>;
  if (bank.failed) return <span className="text-live">Couldn’t load the bank account.</span>;
  if (!bank.value) {
    return (
      <span className="text-warning">
        No bank account in Japan saved yet — ask the seller to add it in Seller Center → Finance.
      </span>
    );
  }
  return (
    <>
      <span lang="ja">{formatJapanBankAccount(bank.value, isShown)}</span>{" "}
      <button
        type="button"
        onClick={() => setIsShown(!isShown)}
        className="-my-2 px-2 py-2 font-semibold underline"
      >
        {isShown ? "Hide" : "Show number"}
      </button>
    </>
  );
}

/*
 * Offers staff the steps that the order allows now and opens the matching form below the buttons.
 * One state value names the open form, so two can't be open together. A step with money still due
 * first leads to recording that money; shipping opens its form, and other steps go straight to the
 * server through the shared actions. What is offered is worked out again from the order on each
 * render, while the typed parcel and cancel note live here and outlast a closed form.
 */
import { type ReactNode, useState } from "react";
import { Link } from "react-router";
import { consolePaths, withQuery } from "../../../base/paths";
import { useDraftText } from "../../../base/use-draft-state";
import { ignoreDoubleTaps } from "../../../lib/ignore-double-taps";
import { formatTakaRounded as taka } from "../../../lib/money";
import type { Order } from "../../../order/order";
import { orderMoney } from "../../../order/order-money";
import { orderShortRef } from "../../../order/order-ref";
import { isCodOrder } from "../../../order/payment-methods";
import type { OrderStatus } from "../../../order/status";
import { mayBeWeighed } from "../../../order/weigh-in";
import { isToBuy } from "../../../proxy/buy-row";
import { BUTTON_PRIMARY_CLASS, BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { sellersTask, stepLabel } from "../../../staff/orders/stages";
import { BusyButton } from "../../../widgets/BusyButton";
import { ThumbBar } from "../../../widgets/ThumbBar";
import { dueBeforeBdt } from "../rules/due-before";
import { useRecording } from "../rules/use-recording";
import { CancelForm } from "./CancelForm";
import {
  awaitsPayment,
  canAdjustPrice,
  canRefund,
  lastUndoableStep,
  MOVE_LABELS,
  movesOf,
  staffLabel,
} from "./next-step";
import { PriceForm } from "./PriceForm";
import { RefundForm } from "./RefundForm";
import { type Parcel, StaffShipForm } from "./StaffShipForm";
import { UndoForm } from "./UndoForm";
import type { StaffOrderActions } from "./use-order-actions";

/** Start with the last parcel's details if the shipping step was undone. */
const parcelOf = ({ tracking }: Order): Parcel => ({
  carrierName: tracking?.carrierName ?? "",
  trackingNumber: tracking?.trackingNumber ?? "",
  trackingUrl: tracking?.trackingUrl ?? "",
});

/**
 * Names the form under the buttons. A new key also needs an entry in the forms record, which the
 * compiler demands.
 */
type FormKey = "ship" | "price" | "undo" | "cancel" | "refund";

type OrderActionRowProps = { order: Order; actions: StaffOrderActions; isMaster: boolean };

/** Buttons for the possible next statuses, and for undoing mistakes. */
export function OrderActionRow({ order, actions, isMaster }: OrderActionRowProps) {
  // Null means that no form is open. The key can stay set after the order has moved on; the entry
  // in forms is then empty and nothing is shown.
  const [open, setOpen] = useState<FormKey | null>(null);
  // Kept while the forms are closed.
  const [parcel, setParcel] = useState(() => parcelOf(order));
  const [cancelNote, setCancelNote] = useDraftText("cancel note");
  // OrderPaymentsBox uses the same hook and shows its payment form for the value "payment", so
  // setting it here is how a step leads to that form.
  const [recording, setRecording] = useRecording();
  const { busy, isRunning, act } = actions;
  const close = () => setOpen(null);
  const undo = lastUndoableStep(order);
  const task = sellersTask(order);
  // Shared props spread into each form. The onClose handler closes whichever one is open.
  const form = { order, actions, onClose: close };

  // Makes a button that toggles its form: a second press closes it, and pressing another button
  // swaps the forms.
  const opener = (key: FormKey, text: ReactNode, color = "") => (
    <button
      type="button"
      aria-expanded={open === key}
      onClick={() => setOpen(open === key ? null : key)}
      className={`${BUTTON_SECONDARY_CLASS} ${color}`}
    >
      {text}
    </button>
  );

  function move(target: OrderStatus) {
    // Money comes before the step. If 500 is due before the target status, nothing is sent: the
    // recording state is set and the move ends. Shipping asks for the "extra" entry, other targets
    // for "payment". This check has to stay ahead of the shipping branch, or the parcel form would
    // open with money still due.
    if (dueBeforeBdt(order, target) > 0) {
      return setRecording(target === "shipped" ? "extra" : "payment");
    }
    // Shipping needs parcel details, so this just toggles the form and sends no status.
    if (target === "shipped") return setOpen(open === "ship" ? null : "ship");
    // Customers get no message about a completed order.
    const told = target === "completed" ? "" : " The customer has been told.";
    const text = `Moved to "${staffLabel(target)}".${told}`;
    // The target doubles as the key of the running action, which is how isRunning(target) puts the
    // busy look on the pressed button while busy disables the other steps too.
    act(target, { action: "status", newStatus: target }, text, close);
  }

  // Built from the current order: a colleague may have moved it while a form was open.
  const forms: Record<FormKey, ReactNode> = {
    ship: movesOf(order).includes("shipped") && (
      <StaffShipForm {...form} parcel={parcel} onChange={setParcel} />
    ),
    price: canAdjustPrice(order) && <PriceForm {...form} />,
    undo: undo && <UndoForm {...form} undo={undo} />,
    cancel: awaitsPayment(order) && (
      <CancelForm {...form} note={cancelNote} onChange={setCancelNote} />
    ),
    refund: canRefund(order, isMaster) && <RefundForm {...form} />,
  };

  return (
    <>
      <div ref={ignoreDoubleTaps} className="flex flex-wrap gap-2 empty:hidden">
        {awaitsPayment(order) && isCodOrder(order) && (
          <BusyButton
            busy={isRunning("pay")}
            disabled={busy}
            onClick={() =>
              act(
                "pay",
                { action: "confirm_payment" },
                "Cash on Delivery order confirmed. The seller can ship it now.",
                close,
              )
            }
            look={`${BUTTON_PRIMARY_CLASS} h-auto! min-h-9 whitespace-normal! py-2`}
          >
            Confirm COD order (called {order.buyerPhone || "buyer"}) · collect{" "}
            {taka(orderMoney(order).dueBdt)}
          </BusyButton>
        )}
        {isToBuy(order) && (
          <Link
            to={withQuery(consolePaths.toBuy, { order: order.id })}
            className={BUTTON_PRIMARY_CLASS}
          >
            Buy it in Japan
          </Link>
        )}
        {movesOf(order).map((target, at) => (
          <ThumbBar
            key={target}
            name={`${orderShortRef(order.id)} · ${order.itemTitle}`}
            isOn={at === 0 && !task && !open && !recording && !mayBeWeighed(order)}
          >
            <BusyButton
              busy={isRunning(target)}
              disabled={busy}
              onClick={() => move(target)}
              look={at === 0 && !task ? BUTTON_PRIMARY_CLASS : BUTTON_SECONDARY_CLASS}
            >
              {dueBeforeBdt(order, target) > 0
                ? `Record ${taka(dueBeforeBdt(order, target))} first`
                : stepLabel(order, MOVE_LABELS[target] ?? target)}
            </BusyButton>
          </ThumbBar>
        ))}
        {canAdjustPrice(order) && opener("price", "Change price")}
        {awaitsPayment(order) && opener("cancel", "Cancel order", "text-live!")}
        {undo && opener("undo", undo.label, "text-warning!")}
        {canRefund(order, isMaster) && opener("refund", "Refund", "text-[#6D28D9]!")}
      </div>
      {open && forms[open]}
    </>
  );
}

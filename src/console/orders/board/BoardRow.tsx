/*
 * Draws one order as a table row with its age, item, buyer, amount, timer and next step. It keeps
 * no state: picking, opening and moving are reported to the list, which passes back `isPicked`,
 * `isMoving` and `busy`. On a phone the grid classes place each cell in a card, so a new column
 * needs a place there as well as a heading in the list.
 */
import { MessageCircle } from "lucide-react";
import { memo } from "react";
import { formatTakaRounded as taka } from "../../../lib/money";
import { whatsappLink } from "../../../lib/phone";
import { timeAgo } from "../../../lib/time-text";
import type { Order } from "../../../order/order";
import { orderShortRef } from "../../../order/order-ref";
import { isHeldForCustoms } from "../../../order/payable-orders";
import {
  BUTTON_GREEN_CLASS,
  BUTTON_PRIMARY_CLASS,
  BUTTON_SECONDARY_CLASS,
} from "../../../staff/kit/button-classes";
import { orderStyle } from "../../../staff/kit/order-status";
import { KindPill, Pill } from "../../../staff/kit/Pill";
import { BLUE, GREEN, GREY, RED } from "../../../staff/kit/pill-colors";
import { PickRow } from "../../../staff/kit/QueueRows";
import { isPaymentToCheck, serviceOf } from "../../../staff/orders/on-board";
import { nextOrderStep, type OrderStep, sellersTask } from "../../../staff/orders/stages";
import { orderTimer } from "../../../staff/orders/timer";
import { BusyButton } from "../../../widgets/BusyButton";
import { JapanDeskLink } from "./JapanDeskLink";
import { TimerBadge } from "./TimerBadge";

/**
 * Pill for a payment whose check is `ready` with a verdict other than `short`.
 */
const READY = { label: "Ready to approve", ...GREEN };
/**
 * Pill for a payment to check while its `paymentCheck` is missing or not `ready`, so it never
 * stands beside the other two.
 */
const REPORTED = { label: "Reported", ...BLUE };
/**
 * Takes the place of the green pill when a finished check has the verdict `short`.
 */
const SHORT = { label: "Short — check", ...RED };

/** Confirming stands out only where there is a payment to confirm. */
function lookOf(order: Order, { target }: OrderStep): string {
  // Steps other than confirming look the same whatever the state of the payment.
  if (target !== "confirmed") return BUTTON_PRIMARY_CLASS;
  // Green when a payment is there to be checked. An order still without one gets the quiet look,
  // though its button works the same way.
  return isPaymentToCheck(order) ? BUTTON_GREEN_CLASS : BUTTON_SECONDARY_CLASS;
}

type BoardRowProps = {
  order: Order;
  /**
   * Passed down, so that all rows measure age and timer against the same moment.
   */
  now: number;
  /**
   * True where rows of several stages are mixed. Otherwise the status pill is left out, except for
   * orders held for customs, which show it beside the amount.
   */
  showStatus: boolean;
  /**
   * Without it the row offers no step, but details and picking remain.
   */
  canManage: boolean;
  isPicked: boolean;
  /**
   * Receives the new state of the checkbox, not a toggle.
   */
  onPick: (id: string, isPicked: boolean) => void;
  onOpen: (id: string) => void;
  /**
   * The row does not save anything: the list decides whether the step runs at once or opens the
   * drawer for details.
   */
  onStep: (order: Order, step: OrderStep) => void;
  /** True while this row's own step is being saved. */
  isMoving: boolean;
  /**
   * True while any move or undo of the list is running, so this row's step is disabled even when
   * another order is being moved.
   */
  busy: boolean;
};

/** A table row; on a phone a card. */
export const BoardRow = memo(function BoardRow({
  order,
  now,
  showStatus,
  canManage,
  isPicked,
  onPick,
  onOpen,
  onStep,
  isMoving,
  busy,
}: BoardRowProps) {
  // Of the coupon codes only the first is shown, cut to 20 characters to keep the column narrow;
  // the drawer lists them all.
  const { id, itemTitle, quantity, buyerName, buyerPhone, paymentCheck, couponCodes } = order;
  // Can be empty, in which case a dash fills the cell in the table and nothing is shown on a
  // phone.
  const timer = orderTimer(order, now);
  // Text for work that lies with the seller. It takes the place of the step button.
  const task = sellersTask(order);
  // Null for view-only staff and while the seller has a task, so staff are not offered a step in
  // the seller's place. The button is also missing when `nextOrderStep` finds nothing.
  const step = canManage && !task ? nextOrderStep(order) : null;
  // Without a usable link the icon is left out, while the number itself is still shown as text.
  const whatsapp = whatsappLink(buyerPhone);
  return (
    <tr className="border-line align-top max-md:grid max-md:grid-cols-[auto_minmax(0,1fr)_auto] max-md:gap-x-3 max-md:gap-y-1 max-md:rounded-2xl max-md:border max-md:bg-white max-md:p-4 md:border-t">
      <td className="max-md:row-span-3 md:py-3 md:pl-4 lg:py-1.5">
        <PickRow name={id} checked={isPicked} onChange={(picked) => onPick(id, picked)} />
      </td>
      <td className="max-md:col-start-2 max-md:row-start-1 md:px-3 md:py-2.5 lg:py-1">
        <button
          type="button"
          onClick={() => onOpen(id)}
          className="whitespace-nowrap font-bold text-console-heading underline-offset-2 hover:underline max-md:-my-1.5 max-md:min-h-8"
        >
          {orderShortRef(id)}
        </button>
        <span className="whitespace-nowrap text-console-muted text-xs max-md:ml-2 md:block">
          {timeAgo(order.createdAt, now)}
        </span>
        {showStatus && (
          <span className="max-md:ml-2">
            <Pill {...orderStyle(order)} />
          </span>
        )}
      </td>
      <td className="wrap-anywhere max-md:col-start-2 max-md:row-start-2 md:w-1/3 md:min-w-36 md:px-3 md:py-2.5 lg:py-1">
        <span className="line-clamp-2 lg:line-clamp-1 text-console-heading">
          {itemTitle || "Untitled item"}
        </span>
        <span className="text-console-muted text-xs">
          <KindPill kind={serviceOf(order)} /> × {quantity}
        </span>
      </td>
      <td className="wrap-anywhere max-md:col-start-2 max-md:row-start-3 max-md:flex max-md:flex-wrap max-md:gap-x-2 md:min-w-38 md:px-3 md:py-2.5 lg:py-1">
        <span className="md:block">{buyerName || "Guest"}</span>
        <span className="inline-flex max-w-full items-center gap-2 text-console-muted">
          <span className="min-w-0">{buyerPhone || "no phone"}</span>
          {whatsapp && (
            <a
              href={whatsapp}
              target="_blank"
              rel="noopener noreferrer"
              aria-label="WhatsApp buyer"
              className="relative shrink-0 text-success after:absolute after:-inset-3"
            >
              <MessageCircle size={16} aria-hidden="true" />
            </a>
          )}
        </span>
      </td>
      <td className="max-md:col-start-3 max-md:row-start-1 max-md:text-right md:px-3 md:py-2.5 lg:py-1">
        <b className="block whitespace-nowrap text-console-heading tabular-nums">
          {taka(order.totalBdt)}
        </b>
        <span className="flex flex-wrap gap-1 max-md:flex-col max-md:items-end">
          {!showStatus && isHeldForCustoms(order) && <Pill {...orderStyle(order)} />}
          {paymentCheck?.status === "ready" && isPaymentToCheck(order) && (
            <Pill {...(paymentCheck.verdict === "short" ? SHORT : READY)} />
          )}
          {paymentCheck?.status !== "ready" && isPaymentToCheck(order) && <Pill {...REPORTED} />}
          {order.secondChanceOf && <Pill label="Second chance" {...GREY} />}
          {order.walletAppliedBdt > 0 && (
            <Pill label={`Wallet ${taka(order.walletAppliedBdt)}`} {...GREY} />
          )}
          {couponCodes[0] && <Pill label={couponCodes[0].slice(0, 20)} {...GREY} />}
        </span>
      </td>
      <td className="max-md:col-start-3 max-md:row-start-2 max-md:text-right md:px-3 md:py-2.5 lg:py-1">
        {timer ? <TimerBadge timer={timer} /> : <span className="max-md:hidden">—</span>}
      </td>
      {/* Keeps the next step visible while a wide table scrolls. */}
      <td className="max-md:col-span-3 max-md:mt-2 md:sticky md:right-0 md:bg-white md:px-3 md:py-2 lg:py-1">
        <span className="flex gap-2 md:max-xl:flex-col xl:justify-end">
          {task && (
            <span className="self-center text-console-muted text-xs max-md:grow">{task}</span>
          )}
          <JapanDeskLink order={order} isInRow />
          {step && (
            <BusyButton
              data-step={step.target}
              busy={isMoving}
              busyText="Working…"
              disabled={busy}
              onClick={() => onStep(order, step)}
              look={`max-md:h-11! max-md:grow lg:h-8 ${lookOf(order, step)}`}
            >
              {step.label}
            </BusyButton>
          )}
          <button
            type="button"
            onClick={() => onOpen(id)}
            className={`max-md:h-11! lg:h-8 ${BUTTON_SECONDARY_CLASS}`}
          >
            Details
          </button>
        </span>
      </td>
    </tr>
  );
});

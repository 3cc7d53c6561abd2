/*
 * Draws one order as a table row that CSS turns into a card on narrow screens. A click on the row
 * or its title passes the order's id to onOpen, and the checkbox passes id and state to onPick.
 * Both handlers take the id, so the table can give the same two functions to all rows. That
 * matters because memo skips a row only while each of its props is identical to the last one.
 */
import { type MouseEvent, memo } from "react";
import { formatTakaRounded as taka } from "../../../lib/money";
import { timeAgo } from "../../../lib/time-text";
import { ORDER_CHANNEL_LABELS } from "../../../order/channels";
import type { Order } from "../../../order/order";
import { orderRef, orderShortRef } from "../../../order/order-ref";
import { hasSeller } from "../../../order/seller-money";
import { orderStyle, RETURN_STYLE } from "../../../staff/kit/order-status";
import { KindPill, Pill } from "../../../staff/kit/Pill";
import { PickRow } from "../../../staff/kit/QueueRows";
import { serviceOf } from "../../../staff/orders/on-board";
import { channelOf } from "../../../staff/orders/order-list";

type OrderRowProps = {
  order: Order;
  /**
   * The current time in milliseconds, for the age of the order. A new value redraws every row, as
   * it is a prop like the others.
   */
  now: number;
  /**
   * The name to show, used only if the order has a seller; otherwise the row shows the
   * marketplace's own name.
   */
  seller: string;
  /** Null for members who may only view. */
  isPicked: boolean | null;
  onPick: (id: string, isPicked: boolean) => void;
  onOpen: (id: string) => void;
};

/** A table row; on a phone a card. */
export const OrderRow = memo(function OrderRow({
  order,
  now,
  seller,
  isPicked,
  onPick,
  onOpen,
}: OrderRowProps) {
  const { id, itemTitle, quantity, buyerName, buyerPhone, discountBdt } = order;
  const channel = channelOf(order);
  // Entries may be false or empty and are filtered out when joined. A website order without
  // coupons shows just its reference, with no loose separators; one with the codes A and B ends in
  // "A, B".
  const facts = [
    orderShortRef(id),
    channel !== "website" && `via ${ORDER_CHANNEL_LABELS[channel]}`,
    order.couponCodes.join(", "),
  ];

  /** Ignore clicks on controls in the row, and the end of a text selection. */
  function open({ target }: MouseEvent<HTMLElement>) {
    // closest() also looks at the ancestors, so a click on the text inside the title button counts
    // as a click on the button. That button calls onOpen itself; without this check the event
    // would reach the row too and open the order twice.
    const control = (target as HTMLElement).closest("a, button, input, label");
    // Dragging over a phone number to copy it ends in a click, but the selected text is then not
    // empty and the order stays closed. With no selection object at all, the click opens as usual.
    if (!control && !getSelection()?.toString()) onOpen(id);
  }

  // The kind pill is in the markup twice and CSS shows one of them: in its own column on wide
  // screens, beside the seller on narrow ones. Change both together. With isPicked null the first
  // cell is left out altogether, so the row has one column less.
  return (
    <tr
      onClick={open}
      className={`cursor-pointer border-line align-top hover:bg-[#F9FAFB] max-md:grid max-md:grid-cols-[auto_minmax(0,1fr)_auto] max-md:gap-x-3 max-md:gap-y-1 max-md:rounded-2xl max-md:border max-md:px-4 max-md:py-3 md:border-t ${isPicked ? "bg-info-tint" : "bg-white"}`}
    >
      {isPicked !== null && (
        <td className="max-md:row-span-3 md:py-3 md:pl-4 lg:py-1.5">
          <PickRow
            name={`order ${orderRef(id)}`}
            checked={isPicked}
            onChange={(picked) => onPick(id, picked)}
          />
        </td>
      )}
      <td className="wrap-anywhere max-md:col-start-2 max-md:row-start-1 md:w-1/3 md:min-w-44 md:px-3 md:py-2.5 lg:py-1">
        <button
          type="button"
          onClick={() => onOpen(id)}
          className="text-left font-semibold text-console-heading underline-offset-2 hover:underline"
        >
          <span className="line-clamp-2 lg:line-clamp-1">
            {itemTitle || "Order"}
            {quantity > 1 && ` × ${quantity}`}
          </span>
        </button>
        <span className="block text-console-muted text-xs">
          {facts.filter(Boolean).join(" · ")}
        </span>
      </td>
      <td className="max-md:hidden md:px-3 md:py-2.5 lg:py-1">
        <KindPill kind={serviceOf(order)} />
      </td>
      <td className="wrap-anywhere max-md:col-start-2 max-md:row-start-2 md:min-w-40 md:px-3 md:py-2.5 lg:py-1">
        <span className="md:block">{buyerName || "—"}</span>{" "}
        <span className="text-console-muted">{buyerPhone}</span>
      </td>
      <td className="wrap-anywhere text-console-muted max-md:col-start-2 max-md:row-start-3 max-md:text-xs md:min-w-24 md:px-3 md:py-2.5 lg:py-1">
        <span className="mr-1.5 md:hidden">
          <KindPill kind={serviceOf(order)} />
        </span>
        {hasSeller(order) ? seller : "Zemora"}
      </td>
      <td className="whitespace-nowrap text-right tabular-nums max-md:col-start-3 max-md:row-start-1 md:px-3 md:py-2.5 lg:py-1">
        <b className="text-console-heading">{taka(order.totalBdt)}</b>
        {discountBdt > 0 && (
          <span className="block text-success text-xs">−{taka(discountBdt)}</span>
        )}
      </td>
      <td className="max-md:col-start-3 max-md:row-start-2 max-md:text-right md:px-3 md:py-2.5 lg:py-1">
        <Pill {...orderStyle(order)} />{" "}
        {order.returnStatus && <Pill label="Return" {...RETURN_STYLE} />}
      </td>
      <td className="whitespace-nowrap text-console-muted max-md:col-start-3 max-md:row-start-3 max-md:text-right max-md:text-xs md:px-3 md:py-2.5 lg:py-1">
        {timeAgo(order.createdAt, now)}
      </td>
    </tr>
  );
});

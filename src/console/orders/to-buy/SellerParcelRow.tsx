import { useState } from "react";
import { Link } from "react-router";
import { consolePaths } from "../../../base/paths";
import { ignoreDoubleTaps } from "../../../lib/ignore-double-taps";
import { formatYenRounded as yen } from "../../../lib/money";
import type { Order } from "../../../order/order";
import { orderShortRef } from "../../../order/order-ref";
import { isAt, ORDER_STATUSES_TO_SHIP } from "../../../order/status";
import { formatJapanBankAccount } from "../../../seller/japan-bank";
import { useSellerBankJp } from "../../../seller/live-japan-bank";
import { BUTTON_PRIMARY_CLASS } from "../../../staff/kit/button-classes";
import { Pill } from "../../../staff/kit/Pill";
import { AMBER, BLUE } from "../../../staff/kit/pill-colors";
import { BusyButton } from "../../../widgets/BusyButton";
import { JapanDelivery } from "../japan-delivery/JapanDelivery";

function stateOf(order: Order, payout: string) {
  if (payout === "paid") return { label: "A colleague has just paid the seller", ...AMBER };
  if (payout === "checked") return { label: "Checked — pay the seller", ...AMBER };
  return isAt(ORDER_STATUSES_TO_SHIP, order)
    ? { label: "Paid — waiting for the seller to ship", ...BLUE }
    : { label: "Seller shipped to Zemora Japan", ...BLUE };
}

type SellerParcelRowProps = {
  order: Order;
  /** True while a step of any parcel is being saved. */
  busy: boolean;
  isSaving: boolean;
  /** Missing for members who may only view. */
  onMove?: (orderId: string, action: "checked" | "paid") => void;
};

/** A lot on its way to the Japan office, and the seller's payout. */
export function SellerParcelRow({ order, busy, isSaving, onMove }: SellerParcelRowProps) {
  const { id, itemTitle, sellerId, japanSale, tracking } = order;
  if (!japanSale) return null;
  const { payout, sellerNetJpy, sellerDeliveryJpy, deliveryOffer } = japanSale;
  const isPaid = payout === "paid";
  const isChecked = payout === "checked" || isPaid;
  const share = deliveryOffer === "free" ? "all" : "part";
  return (
    <li className="wrap-anywhere grid grid-cols-1 gap-2 rounded-2xl border border-line bg-white p-4">
      <div className="flex flex-wrap items-center gap-2">
        <Link
          to={consolePaths.order(id)}
          className="min-w-0 font-semibold text-console-heading underline"
        >
          {orderShortRef(id)} · {itemTitle}
        </Link>
        <Pill {...stateOf(order, payout)} />
      </div>
      <p className="tabular-nums">
        {tracking?.trackingNumber && `${tracking.trackingNumber} · `}Seller gets{" "}
        <b className="text-console-heading">{yen(sellerNetJpy)}</b>
      </p>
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
      <BankLine sellerId={sellerId} />
      {onMove && (
        <div ref={ignoreDoubleTaps}>
          <BusyButton
            key={payout}
            busy={isSaving}
            disabled={busy}
            onClick={() => onMove(id, isChecked ? "paid" : "checked")}
            look={BUTTON_PRIMARY_CLASS}
          >
            {isPaid
              ? `I have sent ${yen(sellerNetJpy)} too`
              : isChecked
                ? `Paid ${yen(sellerNetJpy)} to seller`
                : "Arrived & checked"}
          </BusyButton>
        </div>
      )}
    </li>
  );
}

function BankLine({ sellerId }: { sellerId: string }) {
  const { value: account, loading, failed } = useSellerBankJp(sellerId);
  const [isShown, setIsShown] = useState(false);
  if (loading) return <p className="text-console-muted">Loading bank account…</p>;
  if (failed) return <p className="text-live">Couldn’t load the bank account.</p>;
  if (!account) {
    return (
      <p className="text-warning">
        No bank account in Japan saved yet — ask the seller to add it in Seller Center → Finance.
      </p>
    );
  }
  return (
    <p>
      Pay to: <span lang="ja">{formatJapanBankAccount(account, isShown)}</span>{" "}
      <button
        type="button"
        onClick={() => setIsShown(!isShown)}
        className="-my-2 px-2 py-2 font-semibold underline"
      >
        {isShown ? "Hide" : "Show number"}
      </button>
    </p>
  );
}

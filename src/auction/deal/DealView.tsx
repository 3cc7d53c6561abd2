/*
 * Shows a won lot from top to bottom: title and prices, progress, payment deadline, the sections
 * for the current step and any money to be returned. Nearly everything is derived from the live
 * order on each render, and the only state of its own is whether the address form is open. The
 * derived step drives the progress bar, while the sections may be switched to the address form
 * instead. The deadline is worked out once here and handed to both the notice and the payment
 * section.
 */
import { useState } from "react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { PrivateHead } from "../../base/PrivateHead";
import { auctionPaths } from "../../base/paths";
import { formatBstDateTime } from "../../lib/dhaka-dates";
import { useLazyModule, useNow } from "../../lib/hooks";
import { formatTaka } from "../../lib/money";
import { SECOND_MS } from "../../lib/time";
import {
  auctionPaymentDueAt,
  hasDeliveryDetails,
  isPaidWithoutAddress,
} from "../../order/delivery-details";
import { moneyBack } from "../../order/money-back";
import type { Order } from "../../order/order";
import { orderShortRef } from "../../order/order-ref";
import { CHECKING_PAYMENT, isPaymentBeingChecked } from "../../order/payable-orders";
import { MoneyBackBox } from "../../order/paying/MoneyBackBox";
import { isAt, UNPAID_ORDER_STATUSES } from "../../order/status";
import { Notice } from "../../widgets/Notice";
import { type AuctionDealStep, auctionDealStep } from "../deal-step";
import { isDeadlinePassed, timeLeftUntil } from "../payment-deadline";
import { DealProgress } from "./DealProgress";
import { DealStepSections } from "./DealStepSections";
import { statusWords } from "./status-label";

/**
 * Defined outside the component, so the lazy hook gets the same function on every render.
 */
const loadCourier = () => import("./CourierFees");

/** Until the parcel has arrived. */
const PAYS_COURIER: AuctionDealStep[] = ["details", "payment", "shipping", "receive"];

/** A won lot with the winner's next steps. */
export function DealView({ order, isReviewed }: { order: Order; isReviewed: boolean }) {
  const { t, say } = useLang();
  // The notice judges the deadline and words the time left from this one value, so the two can't
  // disagree.
  const now = useNow(30 * SECOND_MS);
  // Empty until the module has loaded, which is why the courier line below checks it first. The
  // rest of the page doesn't wait for it.
  const courier = useLazyModule(loadCourier, true);
  // Keeps the form open until it is saved, although the live order may change slightly earlier.
  const [isEditing, setIsEditing] = useState(!hasDeliveryDetails(order));
  const { id, itemId, itemTitle, secondChanceOf, subtotalBdt, deliveryFeeBdt, status } = order;
  // A title of nothing but spaces counts as missing and gets the general name.
  const title = itemTitle.trim() || t("Zem Auction lot", "Zem Auction-এর লট");
  const money = moneyBack(order);
  // This also limits editing: the address form overrides the step only while the order is unpaid.
  // If the payment is confirmed with the form open, the form gives way to the shipping sections
  // although `isEditing` is still true.
  const isUnpaid = isAt(UNPAID_ORDER_STATUSES, order);
  // The step comes from the order alone, not from `isEditing`, so the progress bar stays at
  // payment while the winner corrects an address.
  const step = auctionDealStep(status, hasDeliveryDetails(order), isReviewed);
  // Announces a delivery charge that is still to come. It is left out when delivery was offered
  // free, and for a cancelled win, where nothing more will be added.
  const isWayUnknown =
    order.japanDeliveryPending && order.japanSale?.deliveryOffer !== "free" && step !== "cancelled";
  // Such a payment also replaces the order's own status in the line of facts, since that status
  // would still read as unpaid.
  const isChecking = isUnpaid && isPaymentBeingChecked(order);
  // Null removes the deadline notice. A winner who has reported a payment is therefore not told to
  // pay again while it is being checked, even after the deadline.
  const dueAt = isUnpaid && !isChecking ? auctionPaymentDueAt(order) : null;
  return (
    <div className="mt-2 grid grid-cols-1 gap-4">
      <PrivateHead title={`Your win: ${title} — Zemora`} />
      <div>
        <p className="font-semibold text-auction-ink text-sm">
          {secondChanceOf
            ? t("Second-chance offer", "আবার কেনার সুযোগ")
            : t("You won this auction", "আপনি নিলামটি জিতেছেন")}
        </p>
        <h1 className="text-xl wrap-anywhere">{title}</h1>
        <p className="mt-1 flex flex-wrap gap-x-4 text-sm">
          <span>
            {t("Winning price", "জেতার দাম")}{" "}
            <b className="tabular-nums">{formatTaka(subtotalBdt)}</b>
          </span>
          {deliveryFeeBdt > 0 && (
            <span>
              {t("Delivery from Japan", "জাপান থেকে ডেলিভারি")}{" "}
              <b className="tabular-nums">{formatTaka(deliveryFeeBdt)}</b>
            </span>
          )}
          {isWayUnknown && (
            <span>
              {t(
                "Delivery from Japan is added once Zemora has confirmed it",
                "জাপান থেকে ডেলিভারি চার্জ পরে জানিয়ে যোগ করা হবে",
              )}
            </span>
          )}
          {courier && PAYS_COURIER.includes(step) && <courier.CourierFees lotId={itemId} />}
          <span>
            {t("Order", "অর্ডার")} {orderShortRef(id)}
          </span>
          <span>
            {t("Status", "অবস্থা:")} {isChecking ? say(CHECKING_PAYMENT) : say(statusWords(status))}
          </span>
        </p>
        <Link
          to={auctionPaths.lot(itemId)}
          className="inline-flex min-h-11 items-center text-sm underline hover:no-underline"
        >
          {t("View the lot", "লটটি দেখুন")}
        </Link>
      </div>
      {step !== "cancelled" && (
        <DealProgress current={step} lacksAddress={isPaidWithoutAddress(order)} />
      )}
      {dueAt !== null && <PaymentDeadline dueAt={dueAt} now={now} />}
      <DealStepSections
        order={order}
        title={title}
        step={isEditing && isUnpaid ? "details" : step}
        dueAt={dueAt}
        onEdit={setIsEditing}
      />
      {money && <MoneyBackBox money={money} />}
    </div>
  );
}

/** The payment deadline, and what happens after it. */
function PaymentDeadline({ dueAt, now }: { dueAt: number; now: number }) {
  const { bn, t } = useLang();
  // Switches tone, role and text together. The alert role makes screen readers announce the change
  // when the deadline passes while the page is open.
  const hasPassed = isDeadlinePassed(dueAt, now);
  return (
    <Notice tone={hasPassed ? "problem" : "warning"} role={hasPassed ? "alert" : undefined}>
      <b>{t("Payment deadline:", "পেমেন্টের শেষ সময়:")}</b> {formatBstDateTime(dueAt, bn)} —{" "}
      {timeLeftUntil(dueAt, now, bn)}
      {t(".", "।")}{" "}
      {hasPassed
        ? t(
            "The deadline has passed. Pay now or contact Zemora — otherwise Zemora may cancel this win and offer the lot to the next bidder.",
            "পেমেন্টের সময় শেষ। এখনই পেমেন্ট করুন বা আমাদের জানান, নইলে লটটি পরের বিডারকে দেওয়া হতে পারে।",
          )
        : t(
            "If payment is not completed in time, Zemora may cancel this win and offer the lot to the next-highest bidder.",
            "সময়মতো পেমেন্ট না হলে লটটি পরের বিডারকে দেওয়া হতে পারে।",
          )}
    </Notice>
  );
}

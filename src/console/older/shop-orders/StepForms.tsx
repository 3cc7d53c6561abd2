/*
 * Provides the forms by which staff move a shop request forward: payment, traveler, purchase and
 * shipping. NEXT_STEP picks the form by the request's status; a status without an entry, such as
 * item_purchased, has none. Each form keeps its input in local state and, on its button, starts
 * the matching step from request-steps and hands the promise to onStep. The forms don't change the
 * request themselves: the next one appears once the new status arrives in the request prop.
 */
import { useState } from "react";
import { formatTaka } from "../../../lib/money";
import type { ShopRequest, ShopRequestStatus } from "../../../older/shop-request";
import { ActionButton } from "../../../staff/kit/ActionButton";
import type { DeskMessage } from "../../../staff/kit/DeskNotice";
import { NumberField } from "../../../widgets/NumberField";
import { Select } from "../../../widgets/Select";
import { TextField } from "../../../widgets/TextField";
import { DrawerSection } from "./DrawerSection";
import { assignTraveler, confirmPayment, markPurchased, markShipped } from "./request-steps";

/**
 * All forms share these props, which is what lets NEXT_STEP hold them under one component type.
 */
export type ShopOrderStepProps = {
  request: ShopRequest;
  /** Runs an action and shows its result. */
  onStep: (step: Promise<DeskMessage>) => Promise<void>;
};

/**
 * The first of each pair is stored with the payment, the second is only shown. Changing a stored
 * key would leave earlier payments without a matching option.
 */
const PAYMENT_METHODS = [
  ["bkash", "bKash"],
  ["nagad", "Nagad"],
  ["rocket", "Rocket"],
  ["bank", "Bank Transfer"],
] as const;

function OrderPaymentForm({ request, onStep }: ShopOrderStepProps) {
  const { totalAmountBdt, paymentAmount } = request;
  // Read from the request only at the first render, so a live update doesn't overwrite what staff
  // are typing. A recorded amount comes before the quoted total: 4,000 received of 8,000 quoted
  // starts at 4,000, and with nothing recorded it starts at 8,000. Since ?? only passes over null
  // and undefined, a recorded 0 stays 0.
  const [payment, setPayment] = useState({
    method: request.paymentMethod || "bkash",
    number: request.paymentNumber,
    transactionId: request.paymentTransactionId,
    amount: paymentAmount ?? totalAmountBdt ?? 0,
  });
  // Merges into the payment of the current render, so make all changes of one event in a single
  // call; a second call would start from the same old values and undo the first.
  const edit = (changes: Partial<typeof payment>) => setPayment({ ...payment, ...changes });
  // Clearing the amount gives 0 rather than null, which keeps the state a plain number;
  // confirmPayment turns that 0 into null when saving.
  return (
    <DrawerSection title="Confirm Payment">
      <p>
        Total quoted: <b>{formatTaka(totalAmountBdt ?? 0)}</b>
      </p>
      <div className="grid grid-cols-2 gap-3">
        <Select
          label="Payment Method"
          value={payment.method}
          options={PAYMENT_METHODS}
          onChange={(method) => edit({ method })}
        />
        <NumberField
          empty={0}
          label="Amount Received (৳)"
          value={payment.amount}
          onChange={(amount) => edit({ amount })}
        />
        <TextField
          label="Sender Number"
          placeholder="01XXXXXXXXX"
          inputMode="tel"
          value={payment.number}
          onChange={(number) => edit({ number })}
        />
        <TextField
          label="Transaction ID"
          placeholder="TXN ID"
          value={payment.transactionId}
          onChange={(transactionId) => edit({ transactionId })}
        />
      </div>
      <ActionButton
        primary
        busyText="Saving..."
        onClick={() => onStep(confirmPayment(request, payment))}
      >
        Confirm Payment Received ✅
      </ActionButton>
    </DrawerSection>
  );
}

/**
 * Only the name is required, and one made of spaces counts as missing. Without a phone number the
 * step still works, but the button that sends the order to the traveler won't appear.
 */
function TravelerForm({ request, onStep }: ShopOrderStepProps) {
  const [name, setName] = useState(request.travelerName);
  const [phone, setPhone] = useState(request.travelerPhone);
  return (
    <DrawerSection title="Assign Traveler">
      <div className="grid grid-cols-2 gap-3">
        <TextField label="Traveler Name" value={name} onChange={setName} />
        <TextField label="Traveler Phone" inputMode="tel" value={phone} onChange={setPhone} />
      </div>
      <ActionButton
        primary
        busyText="Saving..."
        disabled={!name.trim()}
        onClick={() => onStep(assignTraveler(request, name, phone))}
      >
        ✈️ Assign Traveler
      </ActionButton>
    </DrawerSection>
  );
}

function PurchaseForm({ request, onStep }: ShopOrderStepProps) {
  // The price may stay at 0, which is stored as null, so "not entered" is never saved as a
  // purchase for nothing.
  const [yen, setYen] = useState(request.purchasedPriceJpy ?? 0);
  return (
    <DrawerSection title="Mark as Purchased">
      <NumberField empty={0} label="Actual Purchase Price (¥)" value={yen} onChange={setYen} />
      <ActionButton
        primary
        busyText="Saving..."
        onClick={() => onStep(markPurchased(request, yen))}
      >
        Mark Item as Purchased ✅
      </ActionButton>
    </DrawerSection>
  );
}

/**
 * The empty key stands for no choice yet, and markShipped stores it as null.
 */
const COURIERS = [
  ["", "Select"],
  ["redx", "RedX"],
  ["pathao", "Pathao"],
  ["steadfast", "Steadfast"],
] as const;

/**
 * Neither field is required, so an order can be marked as shipped before a tracking number is
 * known.
 */
function ShippingForm({ request, onStep }: ShopOrderStepProps) {
  const [courier, setCourier] = useState(request.courierName);
  const [trackingNumber, setTrackingNumber] = useState(request.trackingNumber);
  return (
    <DrawerSection title="Ship to Customer">
      <div className="grid grid-cols-2 gap-3">
        <Select label="Courier" value={courier} options={COURIERS} onChange={setCourier} />
        <TextField label="Tracking #" value={trackingNumber} onChange={setTrackingNumber} />
      </div>
      <ActionButton
        primary
        busyText="Saving..."
        onClick={() => onStep(markShipped(request, courier, trackingNumber))}
      >
        Mark as Shipped 🚚
      </ActionButton>
    </DrawerSection>
  );
}

/** The form for the next step of each status. */
export const NEXT_STEP: Partial<Record<ShopRequestStatus, typeof OrderPaymentForm>> = {
  quote_sent: OrderPaymentForm,
  payment_pending: OrderPaymentForm,
  payment_confirmed: TravelerForm,
  finding_traveler: TravelerForm,
  traveler_assigned: PurchaseForm,
  arrived_at_hub: ShippingForm,
};

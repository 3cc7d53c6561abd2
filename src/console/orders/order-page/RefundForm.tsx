/*
 * Lets staff refund money, either to the customer's wallet or by noting a transfer they made by
 * hand. The order gives the limits, the starting amount and, if money is due, a ready reason; the
 * chosen way then decides which limit holds. The form also shows where the payment came from and
 * warns about typed payments before the refund is submitted. Closing clears the reference and the
 * reason.
 */
import { useState } from "react";
import { useDraftText } from "../../../base/use-draft-state";
import { formatTakaRounded as taka } from "../../../lib/money";
import { parseTypedTaka } from "../../../lib/typed-numbers";
import type { Order } from "../../../order/order";
import { refundableByHandBdt } from "../../../order/order-money";
import { mostToRefundBdt, refundDueBdt } from "../../../order/refunds-due";
import { MAX_REASON_LENGTH, MAX_REF_LENGTH, MIN_REASON_LENGTH } from "../../../order/staff-actions";
import { ENDED_ORDER_STATUSES, isAt } from "../../../order/status";
import { useOrderAnswer } from "../../../order/use-order-answer";
import { typedBdtOf } from "../../../seller/seller-balance";
import { AmountField } from "../../../widgets/AmountField";
import { RadioGroup } from "../../../widgets/RadioGroup";
import { TextField } from "../../../widgets/TextField";
import { TypedMoneyWarning } from "../../money/TypedMoneyWarning";
import { ActionForm, type ActionFormParts } from "./ActionForm";
import { hasAccount } from "./next-step";
import { PaymentSender } from "./PaymentSender";

/** Why money is due that nobody has asked for. */
const dueReason = (order: Order): string =>
  isAt(ENDED_ORDER_STATUSES, order) ? "The order has ended" : "More was paid than it costs";

/** Refunds money that the order has received. */
export function RefundForm({ order, actions, onClose }: ActionFormParts) {
  // The limit for the whole order, also shown in the title. Sending by hand can have a lower one,
  // see mostBdt.
  const refundableBdt = mostToRefundBdt(order);
  const hasWallet = hasAccount(order);
  // Until the answer has a value, the warning is worked out from an empty list.
  const typedPayments = useOrderAnswer("typedPayments", {}).value ?? [];
  // Starts with what is due, or with everything refundable if nothing is due: 500 due of 3000
  // gives "500", and 0 due gives "3000".
  const [typed, setTyped] = useState(String(refundDueBdt(order) || refundableBdt));
  // Without an account there is no wallet to pay into, so the form starts on the manual way and
  // the wallet option is disabled.
  const [mode, setMode] = useState<"wallet" | "manual">(hasWallet ? "wallet" : "manual");
  // The order's id is part of the key, so a TrxID typed for one order does not turn up in the
  // refund of another.
  const [refTrx, setRefTrx] = useDraftText(`refund TrxID ${order.id}`);
  const [typedReason, setReason] = useDraftText(`refund reason ${order.id}`);
  // Filled in for staff until they type: the order itself says why.
  const [isKnown, setKnown] = useState(refundDueBdt(order) > 0);
  // The ready reason is only shown, not stored as a draft, yet it is sent and counts for the
  // minimum length like a typed one.
  const reason = typedReason || (isKnown ? dueReason(order) : "");
  const amountBdt = parseTypedTaka(typed) ?? 0;
  // With 3000 refundable but 2000 by hand, typing 2500 is too much for the manual way and fine for
  // the wallet. Switching the way therefore blocks or frees the same amount.
  const mostBdt =
    mode === "manual" ? Math.min(refundableBdt, refundableByHandBdt(order)) : refundableBdt;
  const isTooMuch = amountBdt > mostBdt;

  // Also handed to the action as its last step, so a finished refund leaves no draft behind for
  // the next one.
  function close() {
    setRefTrx("");
    setReason("");
    onClose();
  }

  // The const assertion keeps the keys as literals, which setMode needs.
  const ways = [
    ["wallet", `To Zem Wallet (instant)${hasWallet ? "" : " — no account"}`],
    ["manual", "I sent it by bKash / bank"],
  ] as const;

  return (
    <ActionForm
      title={`Refund (up to ${taka(refundableBdt)}). The full amount marks the order refunded.`}
      name="refund"
      actions={actions}
      isReady={amountBdt > 0 && !isTooMuch && reason.trim().length >= MIN_REASON_LENGTH}
      onSubmit={() =>
        actions.act(
          "refund",
          {
            action: "refund",
            amountBdt,
            mode,
            reason: reason.trim(),
            ...(mode === "manual" && refTrx.trim() && { refTrx: refTrx.trim() }),
          },
          "Refund recorded.",
          close,
        )
      }
      submitText={amountBdt > 0 ? `Refund ${taka(amountBdt)}` : "Refund"}
      onClose={close}
    >
      <PaymentSender order={order} />
      <TypedMoneyWarning typedBdt={typedBdtOf(typedPayments, [order])} before="refund it" />
      <RadioGroup
        aria-label="Where the money goes"
        value={mode}
        options={ways}
        onChange={setMode}
        isList
        isDisabled={(way) => way === "wallet" && !hasWallet}
      />
      <AmountField aria-label="Refund amount" value={typed} onChange={setTyped} />
      {isTooMuch && (
        <p role="status" className="text-live">
          {amountBdt > refundableBdt
            ? `Only ${taka(refundableBdt)} has come in and is still here.`
            : `Only ${taka(mostBdt)} can be sent by hand. The rest was Zem Lite: refund that to the wallet.`}
        </p>
      )}
      {mode === "manual" && (
        <TextField
          aria-label="Refund TrxID"
          placeholder="bKash TrxID / bank reference"
          maxLength={MAX_REF_LENGTH}
          value={refTrx}
          onChange={setRefTrx}
        />
      )}
      <TextField
        aria-label="Refund reason"
        placeholder="Reason — e.g. item sold out in Japan"
        maxLength={MAX_REASON_LENGTH}
        value={reason}
        onChange={(text) => {
          // Without this, deleting the last letter would bring the ready reason back into the
          // field, and staff could never empty it.
          setKnown(false);
          setReason(text);
        }}
      />
    </ActionForm>
  );
}

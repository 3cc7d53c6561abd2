import { useState } from "react";
import { formatTakaRounded as taka } from "../../../lib/money";
import { MIN_REASON_LENGTH } from "../../../order/staff-actions";
import { ActionForm, type ActionFormParts } from "./ActionForm";
import { PlainInput } from "./PlainInput";
import { wholeDigits } from "./whole-digits";

/** Agrees on another price for an unpaid order. */
export function PriceForm({ order, actions, onClose }: ActionFormParts) {
  const [total, setTotal] = useState(String(order.totalBdt));
  const [reason, setReason] = useState("");
  const newTotalBdt = Number(total);
  return (
    <ActionForm
      title={`New total the customer pays (now ${taka(order.totalBdt)})`}
      name="price"
      actions={actions}
      isReady={newTotalBdt > 0 && reason.trim().length >= MIN_REASON_LENGTH}
      onSubmit={() =>
        actions.act(
          "price",
          { action: "adjust_price", newTotalBdt, reason: reason.trim() },
          "Price changed. The customer was told the new total.",
          onClose,
        )
      }
      submitText="Save new price"
      onClose={onClose}
    >
      <PlainInput
        label="New total"
        inputMode="numeric"
        value={total}
        onChange={(text) => setTotal(wholeDigits(text))}
      />
      <PlainInput
        label="Reason"
        placeholder="Reason — e.g. Delivery confirmed after weighing (1.4 kg)"
        value={reason}
        onChange={setReason}
      />
    </ActionForm>
  );
}

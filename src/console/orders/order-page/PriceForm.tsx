import { useState } from "react";
import { useRecordForm } from "../../../base/use-record-form";
import { formatTakaRounded as taka } from "../../../lib/money";
import { type PriceShare, priceQuestion, soldFor } from "../../../order/price-change";
import { MAX_REASON_LENGTH, MIN_REASON_LENGTH } from "../../../order/staff-actions";
import { INPUT_CLASS } from "../../../staff/kit/button-classes";
import { ChangedByColleague } from "../../../staff/kit/ChangedByColleague";
import { CleanInput } from "../../../widgets/CleanInput";
import { TextField } from "../../../widgets/TextField";
import { FractionQuestion, takaText, typedTaka } from "../rules/typed-taka";
import { ActionForm, type ActionFormParts } from "./ActionForm";
import { RadioRow } from "./RadioRow";

/** Changes the price of an unpaid order. */
export function PriceForm({ order, actions, onClose }: ActionFormParts) {
  const form = useRecordForm({ total: String(order.totalBdt) });
  const { total } = form.typed;
  const [reason, setReason] = useState("");
  const question = priceQuestion(order);
  const answers = Object.entries(question?.answers ?? {}) as [PriceShare, string][];
  // For orders from Japan, the change is usually the delivery cost.
  const [share, setShare] = useState<PriceShare | null>(order.kind === "proxy" ? "delivery" : null);
  const newTotalBdt = typedTaka(total);
  const sale = soldFor(order, newTotalBdt - order.totalBdt, share);
  return (
    <ActionForm
      title={`New total the customer pays (now ${taka(order.totalBdt)})`}
      name="price"
      actions={actions}
      isReady={
        newTotalBdt > 0 &&
        reason.trim().length >= MIN_REASON_LENGTH &&
        (question === null || share !== null)
      }
      onSubmit={() =>
        form.save(({ was }) =>
          actions.act(
            "price",
            {
              action: "adjust_price",
              newTotalBdt,
              seenTotalBdt: typedTaka(was.total ?? total),
              reason: reason.trim(),
              ...(share && { share }),
            },
            "Price changed. The customer was told the new total.",
            onClose,
          ),
        )
      }
      submitText="Save new price"
      onClose={onClose}
    >
      <CleanInput
        aria-label="New total"
        inputMode="numeric"
        value={total}
        clean={takaText}
        onChange={(next) => form.change({ total: next })}
        className={INPUT_CLASS}
      />
      <FractionQuestion typed={total} />
      <ChangedByColleague
        form={form}
        names={{ total: ["Total by now", (sum) => taka(Number(sum))] }}
      />
      {order.japanDeliveryPending && (
        <p>For the delivery from Japan, press “Set the delivery”: it shares the cost by itself.</p>
      )}
      {question && (
        <fieldset>
          <legend>{question.text}</legend>
          <RadioRow name="price-share" value={share} options={answers} onChange={setShare} />
          {share && sale.sellerPayoutBdt !== undefined && (
            <p role="status">The seller gets {taka(sale.sellerPayoutBdt)}.</p>
          )}
        </fieldset>
      )}
      <TextField
        aria-label="Reason"
        placeholder="Reason — e.g. Delivery confirmed after weighing (1.4 kg)"
        maxLength={MAX_REASON_LENGTH}
        value={reason}
        onChange={setReason}
      />
    </ActionForm>
  );
}

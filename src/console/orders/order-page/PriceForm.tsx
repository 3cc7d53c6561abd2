/*
 * Lets staff type a new total and a reason, and sends both as one "adjust_price" action. The typed
 * total lives in a record form, which can also show that a colleague changed the price meanwhile,
 * and the reason is a separate draft. Some orders raise a question about who bears the difference;
 * the answer is the share, which goes along with the action and sets the seller's payout shown
 * below the question.
 */
import { useState } from "react";
import { useDraftText } from "../../../base/use-draft-state";
import { useRecordForm } from "../../../base/use-record-form";
import { formatTakaRounded as taka } from "../../../lib/money";
import { parseTypedTaka } from "../../../lib/typed-numbers";
import { type PriceShare, priceQuestion, splitPriceChange } from "../../../order/price-change";
import { MAX_REASON_LENGTH, MIN_REASON_LENGTH } from "../../../order/staff-actions";
import { ChangedByColleague } from "../../../staff/kit/ChangedByColleague";
import { AmountField } from "../../../widgets/AmountField";
import { RadioGroup } from "../../../widgets/RadioGroup";
import { TextField } from "../../../widgets/TextField";
import { ActionForm, type ActionFormParts } from "./ActionForm";

/** Changes the price of an unpaid order. */
export function PriceForm({ order, actions, onClose }: ActionFormParts) {
  // The form keeps text, so the starting total becomes a string. On saving, it hands back the
  // total that the typing started from, which goes out as seenTotalBdt next to the new one.
  const form = useRecordForm({ total: String(order.totalBdt) }, "price");
  const { total } = form.typed;
  const [reason, setReason] = useDraftText("price reason");
  const question = priceQuestion(order);
  // No question gives an empty list. Object.entries widens the keys to string, hence the cast back
  // to PriceShare.
  const answers = Object.entries(question?.answers ?? {}) as [PriceShare, string][];
  // For orders from Japan, the change is usually the delivery cost.
  const [share, setShare] = useState<PriceShare | null>(order.kind === "proxy" ? "delivery" : null);
  // Text that gives no amount counts as 0, and isReady needs more than 0, so an empty field cannot
  // be submitted.
  const newTotalBdt = parseTypedTaka(total) ?? 0;
  // Takes the difference, not the new total: from 5000 to 5600 it splits 600, and from 5000 to
  // 4500 it splits -500.
  const sale = splitPriceChange(order, newTotalBdt - order.totalBdt, share);
  // Runs on cancel and is also handed to the action as its last step. Both drafts must be cleared
  // here, or the old total and reason would come back when the form is opened again.
  function close() {
    form.discard();
    setReason("");
    onClose();
  }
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
              seenTotalBdt: parseTypedTaka(was.total ?? total) ?? 0,
              reason: reason.trim(),
              ...(share && { share }),
            },
            "Price changed. The customer was told the new total.",
            close,
          ),
        )
      }
      submitText="Save new price"
      onClose={close}
    >
      <AmountField
        aria-label="New total"
        value={total}
        onChange={(next) => form.change({ total: next })}
      />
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
          <RadioGroup
            aria-label={question.text}
            value={share}
            options={answers}
            onChange={setShare}
            isList
          />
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

/*
 * Records that a seller has paid off a balance below zero. The figures come from the settling
 * passed in, staff add the method, the TrxID and a note, and recordV4CodFeeCollection receives all
 * of it together. The TrxID and the note are drafts named after the seller. A refused save leaves
 * the form open with its text, while a successful one clears the drafts, closes the form and
 * reports to the page.
 */
import { useState } from "react";
import { useDraftText } from "../../../base/use-draft-state";
import { useBusy } from "../../../lib/hooks";
import { formatTakaRounded as taka } from "../../../lib/money";
import { inEnglish } from "../../../lib/sentence";
import { counted } from "../../../lib/words";
import { normalizeTrxId, paymentMethodKeyLabel } from "../../../order/payments";
import { useOrderAnswer } from "../../../order/use-order-answer";
import {
  FEE_PAYMENT_METHODS,
  type FeePaymentMethod,
  MIN_FEE_TRX_LENGTH,
} from "../../../seller/payout";
import { recordV4CodFeeCollection } from "../../../seller/record-payout";
import { typedBdtOf, waivedBdtOf } from "../../../seller/seller-balance";
import { ALREADY_SETTLED, type Settling, settledBalance } from "../../../seller/settling";
import type { Report } from "../../../staff/kit/DeskNotice";
import { FormButtons } from "../../../staff/kit/FormButtons";
import { Problem } from "../../../widgets/FormError";
import { Select } from "../../../widgets/Select";
import { TextField } from "../../../widgets/TextField";
import { TypedMoneyWarning } from "../../money/TypedMoneyWarning";

/**
 * Pairs each key with its label, the form in which Select takes its options. Object.keys returns
 * plain strings, hence the cast.
 */
const METHODS = (Object.keys(FEE_PAYMENT_METHODS) as FeePaymentMethod[]).map(
  (key) => [key, paymentMethodKeyLabel(key)] as const,
);

type CodFeePaymentFormProps = {
  settling: Settling;
  /** True when a colleague has settled the balance meanwhile. */
  isMissed: boolean;
  seller: string;
  report: Report;
  onClose: () => void;
};

/** Records that a seller has paid the whole balance. */
export function CodFeePaymentForm({
  settling,
  isMissed,
  seller,
  report,
  onClose,
}: CodFeePaymentFormProps) {
  // Amounts and orders are read from the same settling that is saved below, so the text that staff
  // check describes what they are about to record.
  const { outstandingBdt, codFeesOwedBdt, earnedBdt, unpaidOrders } = settledBalance(settling);
  // The seller's earnings reduce what arrives, so saving this pays them out.
  const typed = useOrderAnswer("typedPayments", {}).value ?? [];
  const { busy, run } = useBusy();
  const [method, setMethod] = useState<FeePaymentMethod>("bkash");
  const [trxId, setTrxId] = useDraftText(`fee TrxID ${settling.sellerId}`);
  const [note, setNote] = useDraftText(`fee note ${settling.sellerId}`);
  // The balance is negative when the seller owes money, so the sign is turned: -600 is shown as
  // 600.
  const amount = taka(-outstandingBdt);
  // The length is measured on the normalized ID, not on the raw text. A balance that a colleague
  // has already settled blocks saving, however good the ID is.
  const isReady = normalizeTrxId(trxId).length >= MIN_FEE_TRX_LENGTH && !isMissed;

  // Runs both after a save and when staff close the form. Without the clearing, the next payment
  // from this seller could start with an old TrxID.
  function close() {
    setTrxId("");
    setNote("");
    onClose();
  }

  const save = () =>
    run(async () => {
      // The TrxID is sent as typed; the normalized form serves only the check above.
      const answer = await recordV4CodFeeCollection({ ...settling, method, trxId, note });
      if (!answer.ok) return report({ ok: false, text: inEnglish(answer.reason) });
      // The report goes to the page's notice and not to this form, so it can follow the closing.
      close();
      report({
        ok: true,
        text: `Saved — ${seller}'s ${amount} is recorded and those orders are settled.`,
      });
    });

  return (
    <form
      onSubmit={(event) => {
        // Stops the browser from submitting the form itself, which would reload the page.
        // Readiness is checked here as well as on the button.
        event.preventDefault();
        if (isReady) save();
      }}
      className="grid max-w-3xl gap-3"
    >
      <p>
        {seller} sent Zemora {amount} — this settles their{" "}
        {counted(unpaidOrders.length, "delivered order")} (they owe {taka(codFeesOwedBdt)}, minus
        prepaid earnings of {taka(earnedBdt)}). Check the money arrived before you save.
      </p>
      <TypedMoneyWarning
        typedBdt={typedBdtOf(typed, unpaidOrders)}
        waivedBdt={waivedBdtOf(typed, unpaidOrders)}
        before="save"
      />
      {isMissed && <Problem text={ALREADY_SETTLED} />}
      <div className="grid gap-3 sm:grid-cols-3">
        <Select label="Paid by" value={method} onChange={setMethod} options={METHODS} />
        <TextField
          label="Transaction ID (TrxID)"
          placeholder="e.g. 9JK3L0PQ2X"
          required
          value={trxId}
          onChange={setTrxId}
        />
        <TextField
          label="Note (optional)"
          placeholder="e.g. sent from 017…"
          maxLength={300}
          value={note}
          onChange={setNote}
        />
      </div>
      <FormButtons busy={busy} busyText="Saving…" disabled={!isReady} onClose={close}>
        Save {amount} received
      </FormButtons>
      <p className="text-console-muted text-xs">
        The seller is told in the app. The amount is the whole balance — part payments are not
        supported.
      </p>
    </form>
  );
}

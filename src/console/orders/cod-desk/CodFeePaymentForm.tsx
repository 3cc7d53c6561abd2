import { useState } from "react";
import { useBusy } from "../../../lib/hooks";
import { formatTakaRounded as taka } from "../../../lib/money";
import { inEnglish } from "../../../lib/sentence";
import { normalizeTrxId, paymentMethodKeyLabel } from "../../../order/payments";
import {
  FEE_PAYMENT_METHODS,
  type FeePaymentMethod,
  MIN_FEE_TRX_LENGTH,
  type SellerCodFee,
} from "../../../seller/cod-fees";
import { recordV4CodFeeCollection } from "../../../seller/record-cod-fee";
import type { Report } from "../../../staff/kit/DeskNotice";
import { FormButtons } from "../../../staff/kit/FormButtons";
import { FormSelect, FormText } from "../../../staff/kit/FormText";

const METHODS = (Object.keys(FEE_PAYMENT_METHODS) as FeePaymentMethod[]).map(
  (key) => [key, paymentMethodKeyLabel(key)] as const,
);

type CodFeePaymentFormProps = {
  fee: SellerCodFee;
  seller: string;
  report: Report;
  onClose: () => void;
};

/** The seller has sent the whole balance. */
export function CodFeePaymentForm({ fee, seller, report, onClose }: CodFeePaymentFormProps) {
  const { sellerId, netBdt, owedBdt, earnedBdt, orderIds } = fee;
  const { busy, run } = useBusy();
  const [method, setMethod] = useState<FeePaymentMethod>("bkash");
  const [trxId, setTrxId] = useState("");
  const [note, setNote] = useState("");
  const amount = taka(-netBdt);
  const isReady = normalizeTrxId(trxId).length >= MIN_FEE_TRX_LENGTH;

  const save = () =>
    run(async () => {
      const payment = { sellerId, amountBdt: -netBdt, method, trxId, note };
      const answer = await recordV4CodFeeCollection(payment);
      if (!answer.ok) return report({ ok: false, text: inEnglish(answer.reason) });
      onClose();
      report({
        ok: true,
        text: `Saved — ${seller}'s ${amount} is recorded and those orders are settled.`,
      });
    });

  return (
    <form
      onSubmit={(event) => {
        event.preventDefault();
        if (isReady) save();
      }}
      className="grid max-w-3xl gap-3"
    >
      <p>
        {seller} sent Zemora {amount} — this settles their {orderIds.length} delivered order
        {orderIds.length === 1 ? "" : "s"} (COD fees {taka(owedBdt)} minus prepaid earnings{" "}
        {taka(earnedBdt)}). Check the money arrived before you save.
      </p>
      <div className="grid gap-3 sm:grid-cols-3">
        <FormSelect label="Paid by" value={method} onChange={setMethod} options={METHODS} />
        <FormText
          label="Transaction ID (TrxID)"
          placeholder="e.g. 9JK3L0PQ2X"
          required
          value={trxId}
          onChange={setTrxId}
        />
        <FormText
          label="Note (optional)"
          placeholder="e.g. sent from 017…"
          maxLength={300}
          value={note}
          onChange={setNote}
        />
      </div>
      <FormButtons busy={busy} busyText="Saving…" disabled={!isReady} onClose={onClose}>
        Save {amount} received
      </FormButtons>
      <p className="text-console-muted text-xs">
        The seller is told in the app. The amount is the whole balance — part payments are not
        supported.
      </p>
    </form>
  );
}

/*
 * Collects the method, the transaction ID and the optional sender of a payment and passes them to
 * `onSend`. The fields live in local state, which starts from an earlier report or from the method
 * chosen at the checkout. `useBusy` wraps the sending, and the result decides whether the ID is
 * cleared or the reason for the failure is shown.
 */
import { type FormEvent, type ReactNode, useState } from "react";
import { useLang } from "../../base/lang";
import { useBusy } from "../../lib/hooks";
import type { Result } from "../../lib/result";
import type { Sentence } from "../../lib/sentence";
import { BusyButton } from "../../widgets/BusyButton";
import { Problem } from "../../widgets/FormError";
import { TextField } from "../../widgets/TextField";
import type { PaymentReportRequest } from "../operations";
import type { AskedPayment } from "../payable-orders";
import { REPORT_METHODS, type ReportMethod } from "../payment-methods";
import { ReportMethodChoice } from "./ReportMethodChoice";

/**
 * Compared with the trimmed length, so spaces do not help: "9AF3X" has 5 characters and keeps the
 * button disabled.
 */
const MIN_TRX_ID_LENGTH = 6;

export type TypedReport = Pick<PaymentReportRequest, "method" | "trxId" | "sender">;

type PaymentReportFormProps = {
  /** The earlier report, to be corrected. */
  first?: AskedPayment["report"];
  /** The method that the buyer chose at the checkout. */
  chosen?: ReportMethod | undefined;
  onSend: (report: TypedReport) => Promise<Result>;
  /** The button's label. */
  children: ReactNode;
};

/** Asks for the method and the transaction of a payment. */
export function PaymentReportForm({ first, chosen, onSend, children }: PaymentReportFormProps) {
  const { t } = useLang();
  // The method of an earlier report wins over the checkout choice, and bKash is the last resort.
  // These are starting values: later changes of the props do not reset what the buyer has entered
  // while the form stays mounted.
  const [method, setMethod] = useState(first?.method ?? chosen ?? "bkash");
  const [trxId, setTrxId] = useState(first?.trxId ?? "");
  // Optional, so it does not affect the button and may be sent as an empty string.
  const [sender, setSender] = useState("");
  const [error, setError] = useState<Sentence>("");
  const { busy, run } = useBusy();
  // Changes just the label and the example of the ID field; the minimum length is the same for a
  // bank reference.
  const isBank = REPORT_METHODS.some(({ key, kind }) => key === method && kind === "bank");

  const send = (event: FormEvent) => {
    // Without this the browser would submit the form itself and reload the page.
    event.preventDefault();
    run(async () => {
      // Removes the previous problem, so that it does not stay visible while a new attempt runs.
      setError("");
      const result = await onSend({ method, trxId, sender });
      // After a failure the typed ID stays, so that the buyer can correct it. After a success the
      // method and the sender stay.
      if (result.ok) setTrxId("");
      else setError(result.reason);
    });
  };

  return (
    <form onSubmit={send} className="mt-4 grid gap-4">
      <ReportMethodChoice value={method} onChange={setMethod} />
      <TextField
        label={
          isBank
            ? t("Bank reference / transaction no.", "ব্যাংক রেফারেন্স / ট্রানজেকশন নম্বর")
            : t("Transaction ID (TrxID)", "ট্রানজেকশন আইডি (TrxID)")
        }
        placeholder={
          isBank ? t("e.g. NPSB98765", "যেমন NPSB98765") : t("e.g. 9AF3XYZ123", "যেমন 9AF3XYZ123")
        }
        value={trxId}
        onChange={(text) => setTrxId(text.toUpperCase())}
        maxLength={60}
        autoComplete="off"
        autoCapitalize="characters"
        spellCheck={false}
      />
      <TextField
        label={t(
          "Paid from (number or account, optional)",
          "যে নম্বর বা অ্যাকাউন্ট থেকে পাঠিয়েছেন (ঐচ্ছিক)",
        )}
        placeholder="01XXXXXXXXX"
        inputMode="tel"
        value={sender}
        onChange={setSender}
        maxLength={60}
      />
      <Problem text={error} />
      <BusyButton
        type="submit"
        color="shop"
        busy={busy}
        disabled={trxId.trim().length < MIN_TRX_ID_LENGTH}
      >
        {children}
      </BusyButton>
    </form>
  );
}

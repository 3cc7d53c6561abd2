/*
 * Lets a payer report a transaction for an order with nothing left to pay, so that the money can
 * be found and returned. The typed report goes to the server together with the payer's token or
 * phone, and a match is confirmed below the form.
 */
import { useState } from "react";
import { useLang } from "../../base/lang";
import { DONE, type Result } from "../../lib/result";
import type { PaymentReportRequest } from "../operations";
import { reportPayment } from "../report-payment";
import { PaymentReportForm, type TypedReport } from "./PaymentReportForm";

/** Identifies the payer on pages that work without an account. */
export type LatePayer = Pick<PaymentReportRequest, "token" | "phone"> & {
  /** Refreshes pages that don't receive live updates. */
  onDone?: () => void | Promise<void>;
};

/** Reports money sent for an order that no longer needs any. */
export function LatePaymentForm({ orderId, onDone, ...payer }: LatePayer & { orderId: string }) {
  const { t } = useLang();
  const [foundTrxId, setFoundTrxId] = useState("");

  async function send(typed: TypedReport): Promise<Result> {
    // Clears the last success first, so a refused or unmatched second try doesn't stand beside an
    // old confirmation.
    setFoundTrxId("");
    const answer = await reportPayment({ orderIds: [orderId], ...payer, ...typed });
    // A refusal goes back to the form as it is, and the page isn't refreshed.
    if (!answer.ok) return answer;
    // An unmatched report is still a success for the form, but no found message appears here.
    if (answer.data.matched) setFoundTrxId(typed.trxId.trim());
    await onDone?.();
    return DONE;
  }

  return (
    <div className="max-w-2xl rounded-card border border-line p-4">
      <p>
        {t(
          "Nothing is due for this order any more. Type the transaction ID, and we find your money and send it back.",
          "এই অর্ডারে আর কোনো টাকা বাকি নেই। ট্রানজেকশন আইডি দিন, আপনার টাকা খুঁজে ফেরত পাঠাব।",
        )}
      </p>
      <PaymentReportForm onSend={send}>{t("Find my money", "আমার টাকা খুঁজুন")}</PaymentReportForm>
      {foundTrxId && (
        <p role="status" className="mt-2 font-medium text-success wrap-anywhere">
          {t(`We have found ${foundTrxId}.`, `${foundTrxId} খুঁজে পেয়েছি।`)}
        </p>
      )}
    </div>
  );
}

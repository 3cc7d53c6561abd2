/*
 * Shows how to pay for one or more orders by hand and takes the customer's report of that payment.
 * The instructions come from the payment prop or else from the loaded settings. Submitting sends
 * the orders, method, transaction ID and sender through reportPayment. A refusal leaves the form
 * in place with its reason, while an accepted report replaces it with a thank-you and tells the
 * parent through onDone.
 */
import { type FormEvent, useState } from "react";
import { useLang } from "../base/lang";
import { trackEvent } from "../base/track-event";
import { useBusy } from "../lib/hooks";
import { formatTakaRounded } from "../lib/money";
import type { Sentence } from "../lib/sentence";
import { BusyButton } from "../widgets/BusyButton";
import { Problem } from "../widgets/FormError";
import { Skeleton } from "../widgets/ListStates";
import { Notice } from "../widgets/Notice";
import { TextField } from "../widgets/TextField";
import { WhenLoaded } from "../widgets/WhenLoaded";
import type { PaymentDetails } from "./operations";
import { PaymentInstruction } from "./PaymentInstruction";
import { toPaymentDetails } from "./payment-details";
import { REPORT_METHODS, type ReportMethod } from "./payment-methods";
import { ReportMethodChoice } from "./ReportMethodChoice";
import { reportPayment, useOrderPaymentSettings } from "./report-payment";

/**
 * Counted without surrounding spaces: 9AF3X has five characters and keeps the button disabled,
 * 9AF3XY enables it.
 */
const MIN_TRX_ID_LENGTH = 6;

type PayReportBoxProps = {
  orderIds: string[];
  /** What one payment for all of them comes to. */
  amountBdt: number;
  /** Of the chat-order link on which the customer pays. */
  token?: string;
  /** With which public tracking has opened the orders. */
  phone?: string;
  /** The payment was reported before. */
  reported: boolean;
  /** Read from the settings unless given. */
  payment?: PaymentDetails;
  /**
   * Called only after a report was accepted, with whether it also confirmed the payment
   * automatically.
   */
  onDone?: (autoConfirmed: boolean) => void;
};

/** How to pay for orders by hand, and the form that tells Zemora of it. */
export function PayReportBox({
  orderIds,
  amountBdt,
  token,
  phone,
  reported,
  payment,
  onDone,
}: PayReportBoxProps) {
  const { t } = useLang();
  // The settings are asked for only when the caller gave no payment details.
  const settings = useOrderPaymentSettings(payment === undefined);
  // Holds the order IDs along with the answer, because the box may stay open while its orders
  // change. After a report for A and B, the reply stays if only A is left, but if C joins, the
  // form comes back for a new report.
  const [sent, setSent] = useState<{ orderIds: string[]; found: boolean } | null>(null);
  const [method, setMethod] = useState<ReportMethod>("bkash");
  const [trxId, setTrxId] = useState("");
  const [sender, setSender] = useState("");
  const [error, setError] = useState<Sentence>("");
  const { busy, run } = useBusy();

  const send = (event: FormEvent) => {
    event.preventDefault();
    run(async () => {
      // Removes the previous refusal, so it doesn't stand there while the new report is on its
      // way.
      setError("");
      const answer = await reportPayment({ orderIds, token, phone, method, trxId, sender });
      // Returning here keeps the typed transaction ID and sender, so the customer can correct them
      // and send again.
      if (!answer.ok) {
        setError(answer.reason);
        return;
      }
      // Comes after the check of the answer, so refused reports aren't counted as payments.
      trackEvent({ name: "payment_reported", valueBdt: amountBdt, orders: orderIds.length });
      // Stores the IDs that were sent with this report, which may differ from the ones shown by
      // the time the answer arrives.
      setSent({ orderIds, found: answer.data.matched });
      // The form can return for another order, and that payment will have a transaction ID of its
      // own.
      setTrxId("");
      onDone?.(answer.data.autoConfirmed);
    });
  };

  // Another order may have to be paid meanwhile, such as one whose customs were checked.
  const isSent = sent !== null && orderIds.every((id) => sent.orderIds.includes(id));
  const sum = formatTakaRounded(amountBdt);
  // A bank transfer has a reference rather than a TrxID, so this changes the label and example of
  // the field. The method list decides it, not a fixed key, so further methods of the kind bank
  // are covered too.
  const isBank = REPORT_METHODS.some(({ key, kind }) => key === method && kind === "bank");
  return (
    <div className="rounded-card border border-line bg-white p-4">
      <p className="font-bold font-display text-lg tabular-nums">
        {t(`Pay ${sum}`, `${sum} পেমেন্ট করুন`)}
      </p>
      <WhenLoaded of={settings} skeleton={<Skeleton className="mt-2 h-24" />}>
        <PaymentInstruction {...(payment ?? settings.value ?? toPaymentDetails(undefined))} />
      </WhenLoaded>
      {reported || isSent ? (
        <Notice tone="success" role="status" className="mt-4">
          <ReportReply found={sent?.found ?? null} />
        </Notice>
      ) : (
        <form onSubmit={send} className="mt-4 grid gap-4">
          <ReportMethodChoice value={method} onChange={setMethod} />
          <TextField
            label={
              isBank
                ? t("Bank reference / transaction no.", "ব্যাংক রেফারেন্স / ট্রানজেকশন নম্বর")
                : t("Transaction ID (TrxID)", "ট্রানজেকশন আইডি (TrxID)")
            }
            placeholder={isBank ? "e.g. NPSB98765" : "e.g. 9AF3XYZ123"}
            value={trxId}
            onChange={({ target }) => setTrxId(target.value.toUpperCase())}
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
            onChange={({ target }) => setSender(target.value)}
            maxLength={60}
          />
          <Problem text={error} />
          <BusyButton
            type="submit"
            color="shop"
            busy={busy}
            disabled={trxId.trim().length < MIN_TRX_ID_LENGTH}
          >
            {t("I've paid", "আমি পেমেন্ট করেছি")}
          </BusyButton>
        </form>
      )}
    </div>
  );
}

/** `found` is null for a report that was made before the box was opened. */
function ReportReply({ found }: { found: boolean | null }) {
  const { t } = useLang();
  // Must be tested apart from false: null means this box has no answer of its own, false means the
  // report was just sent and no matching payment was found yet.
  if (found === null) {
    return t(
      "Payment reported — Zemora confirms it as soon as it arrives.",
      "পেমেন্টের তথ্য পেয়েছি — টাকা পৌঁছালেই Zemora কনফার্ম করবে।",
    );
  }
  return found
    ? t(
        "We found your payment ✅ A Zemora team member checks the amount and confirms your order in a few minutes.",
        "আপনার পেমেন্ট পেয়েছি ✅ Zemora টিম টাকার হিসাব মিলিয়ে কয়েক মিনিটের মধ্যে অর্ডার কনফার্ম করবে।",
      )
    : t(
        "Thank you! Zemora confirms it as soon as the payment arrives and a team member checks it (usually within minutes).",
        "ধন্যবাদ! টাকা পৌঁছালে আমাদের টিম মিলিয়ে দেখে কনফার্ম করবে (সাধারণত কয়েক মিনিটেই)।",
      );
}

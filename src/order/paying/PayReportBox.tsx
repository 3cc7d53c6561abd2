/*
 * Guides a customer through paying by transfer: the amount and where to send it, then the report,
 * then the wait while it is checked. The props hold the known state of the payment, and a
 * successful report is laid over them until they change. A report that leaves money missing isn't
 * laid over, so the box goes on asking for the rest. Refused reports go back to the form and
 * change nothing here.
 */
import { useState } from "react";
import { useLang } from "../../base/lang";
import { trackEvent } from "../../base/track-event";
import { formatTakaRounded, roundHalfUp } from "../../lib/money";
import { DONE, type Result } from "../../lib/result";
import { useOutcomeInView } from "../../lib/use-outcome-in-view";
import { buttonClass } from "../../widgets/button-class";
import { Skeleton } from "../../widgets/ListStates";
import { Notice } from "../../widgets/Notice";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import type { AskedPayment } from "../payable-orders";
import { type PaymentDetails, toPaymentDetails } from "../payment-details";
import { normalizeTrxId } from "../payments";
import { reportPayment, useOrderPaymentSettings } from "../report-payment";
import { PaymentBeingChecked } from "./PaymentBeingChecked";
import { CopyRow, PaymentInstruction } from "./PaymentInstruction";
import { PaymentReportForm, type TypedReport } from "./PaymentReportForm";

type PayReportBoxProps = AskedPayment & {
  /** The token of the chat-order link on which the customer pays. */
  token?: string;
  /** The phone number that opened the orders in public tracking. */
  phone?: string;
  /** Read from the settings by default. */
  payment?: PaymentDetails;
  /** Refreshes pages that don't receive live updates. */
  onDone?: () => void | Promise<void>;
};

/** Explains how to pay for orders by transfer, with the form to report the payment. */
export function PayReportBox({ token, phone, payment, onDone, ...asked }: PayReportBoxProps) {
  const { t } = useLang();
  // The last report that left nothing missing, with a snapshot of the props it was sent under.
  const [sent, setSent] = useState<{ from: string; trxId: string; isFound: boolean } | null>(null);
  const [isChanging, setIsChanging] = useState(false);
  const { orderIds, isExtra, amountBdt, report } = asked;

  // The answer can arrive before the live data of the orders changes.
  const state = JSON.stringify(asked);
  // Any change in the props ends the lead, as the snapshot no longer matches. If they change while
  // the request is still running, the answer never takes the lead and the newer props count.
  const isAhead = sent?.from === state;
  const trxId = isAhead ? sent.trxId : report?.trxId;
  const isFound = isAhead ? sent.isFound : asked.isFound;
  // Scrolls to the result: on a phone it is a screen above the button.
  const [hasSent, setHasSent] = useState(false);
  // False until something was sent, so opening the page doesn't move the view. Afterwards the
  // value changes with a new ID or with newly received money, such as from " 0" to " 1000" after a
  // part payment.
  const box = useOutcomeInView(hasSent && `${trxId ?? ""} ${asked.receivedBdt}`);

  async function send(typed: TypedReport): Promise<Result> {
    const answer = await reportPayment({ orderIds, isExtra, token, phone, ...typed });
    if (!answer.ok) return answer;
    // Correcting a payment that is already reported isn't tracked as another one.
    if (!report)
      trackEvent({ name: "payment_reported", valueBdt: amountBdt, orders: orderIds.length });
    const { matched, missingBdt } = answer.data;
    // With money still missing, sent stays as it was: for a first report trxId remains empty, and
    // the form keeps its place for the next payment.
    if (missingBdt === 0)
      setSent({ from: state, trxId: normalizeTrxId(typed.trxId), isFound: matched });
    setIsChanging(false);
    setHasSent(true);
    // Runs after the state is set, so the result can show while the page refreshes. The form gets
    // its answer once the refresh is over.
    await onDone?.();
    return DONE;
  }

  // Without an ID the box asks for money; with one it shows the check or, on request, the form to
  // correct it. Found money closes that form even if isChanging is still true.
  return (
    <div
      ref={box}
      className="scroll-mt-20 rounded-card border border-line bg-white p-4 outline-none"
    >
      {!trxId ? (
        <>
          <AmountToPay {...asked} payment={payment} />
          <PaymentReportForm chosen={asked.chosen} onSend={send}>
            {t("I've paid", "আমি পেমেন্ট করেছি")}
          </PaymentReportForm>
        </>
      ) : isChanging && !isFound ? (
        <>
          <p className="font-bold font-display text-lg">
            {t("Change transaction ID", "ট্রানজেকশন আইডি বদলান")}
          </p>
          <PaymentReportForm first={report} onSend={send}>
            {t("Save", "সেভ করুন")}
          </PaymentReportForm>
          <button
            type="button"
            onClick={() => setIsChanging(false)}
            className={`mt-2 w-full ${buttonClass("plain")}`}
          >
            {t("Don't change", "বদলাব না")}
          </button>
        </>
      ) : (
        <PaymentBeingChecked
          trxId={trxId}
          amountBdt={amountBdt}
          isFound={isFound}
          isNew={sent?.trxId === trxId}
          onChange={() => setIsChanging(true)}
        />
      )}
    </div>
  );
}

type AmountToPayProps = AskedPayment & Pick<PayReportBoxProps, "payment">;

/** The amount due, and where to send it. */
function AmountToPay(props: AmountToPayProps) {
  const { amountBdt, receivedBdt, hasBegun, missingTrxIds, chosen, payment } = props;
  const { t } = useLang();
  // The argument is true only when no payment details were passed in. Passed details win over the
  // settings, and toPaymentDetails(undefined) fills in when neither is there.
  const settings = useOrderPaymentSettings(payment === undefined);
  // Rounded text for the sentences below; the copy button gets the bare rounded number instead,
  // such as 1530 for ৳1,530.
  const [sum, received] = [amountBdt, receivedBdt].map(formatTakaRounded);
  const missing = missingTrxIds.join(", ");
  // Received money reads differently by hasBegun: an order that has started may pay its rest
  // before delivery, while one that hasn't is told what is still missing.
  return (
    <>
      {receivedBdt > 0 && (
        <Notice tone={hasBegun ? "success" : "warning"} role="status" className="mb-3 tabular-nums">
          <b>
            {hasBegun
              ? t(
                  `We received ${received}. The rest is paid before delivery.`,
                  `${received} পেয়েছি। বাকি টাকা ডেলিভারির আগে দেবেন।`,
                )
              : t(
                  `We found ${received}. ${sum} is still missing.`,
                  `${received} পেয়েছি। আরও ${sum} বাকি আছে।`,
                )}
          </b>
        </Notice>
      )}
      <CopyRow what={t("the amount", "টাকার পরিমাণ")} text={String(roundHalfUp(amountBdt))}>
        <p className="font-bold font-display text-lg tabular-nums">
          {t(`Pay ${sum}`, `${sum} পেমেন্ট করুন`)}
        </p>
      </CopyRow>
      {missing && (
        <p className="mt-1 text-muted text-sm wrap-anywhere">
          {t(
            `We haven't found ${missing} yet. If you sent money with it, please wait before you pay again.`,
            `${missing}: এই পেমেন্ট এখনো পাইনি। টাকা পাঠিয়ে থাকলে আবার পাঠানোর আগে একটু অপেক্ষা করুন।`,
          )}
        </p>
      )}
      <WhenLoaded of={settings} skeleton={<Skeleton className="mt-2 h-24" />}>
        <PaymentInstruction
          {...(payment ?? settings.value ?? toPaymentDetails(undefined))}
          chosen={chosen}
        />
      </WhenLoaded>
    </>
  );
}

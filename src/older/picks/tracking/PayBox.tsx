/*
 * Lets the customer choose how much to pay and by which method, shows where to send the money and
 * reports the payment. The plan and the method are independent choices: the plan sets the amounts,
 * and the method decides whether a transaction ID or a deposit slip is the proof. Submitting
 * checks that proof, sends the report, and only after it is accepted notifies the team, drops the
 * draft and tells the parent.
 */
import { type FormEvent, useState } from "react";
import { useDraftTexts } from "../../../base/use-draft-state";
import { sendOrderPaymentSubmittedAdminEmail } from "../../../documents/customer-notes";
import { useBusy } from "../../../lib/hooks";
import { formatTakaRounded } from "../../../lib/money";
import type { Sentence } from "../../../lib/sentence";
import { CopyRow } from "../../../order/paying/PaymentInstruction";
import { type PaymentDetails, payableNumber } from "../../../order/payment-details";
import { useOrderPaymentSettings } from "../../../order/report-payment";
import { BusyButton } from "../../../widgets/BusyButton";
import { FormError } from "../../../widgets/FormError";
import { Panel } from "../../../widgets/Panel";
import { RadioGroup } from "../../../widgets/RadioGroup";
import { TextField } from "../../../widgets/TextField";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import {
  lastDigitsOf,
  offersAdvance,
  type PaymentPlan,
  type PicksOrder,
  splitPayment,
} from "../picks-order";
import { submitPicksOrderPayment } from "../track-order";
import { SlipInput } from "./SlipInput";
import { useSlip } from "./use-slip";

type Method = "bkash" | "bank";

const METHODS = [
  ["bkash", "bKash"],
  ["bank", "Bank Deposit"],
] as const;

/**
 * For 6,320 Taka at 50 percent the choices are 6,320 in full, or 3,160 now and 3,160 on delivery.
 * The advance text is always built, but it is used only when the percentage lies between 0 and
 * 100.
 */
function plansOf(order: PicksOrder): [plan: PaymentPlan, name: string][] {
  const full = `Pay full amount: ${formatTakaRounded(order.grandTotalBDT)}`;
  const advance = splitPayment(order, "advance");
  const [now, rest] = [advance.amountDueNowBDT, advance.amountOnDeliveryBDT].map(formatTakaRounded);
  const part = `Pay advance (${order.advancePct}%): ${now} now, rest ${rest} on delivery`;
  return offersAdvance(order)
    ? [
        ["full", full],
        ["advance", part],
      ]
    : [["full", full]];
}

type PayBoxProps = { order: PicksOrder; onPaid: (changes: Partial<PicksOrder>) => void };

/** Payment instructions for a confirmed order, and a form to report the payment. */
export function PayBox({ order, onPaid }: PayBoxProps) {
  const settings = useOrderPaymentSettings();
  const { typed, type, forget } = useDraftTexts("picks-payment", { trxId: "" });
  const [plan, setPlan] = useState<PaymentPlan>("full");
  const [method, setMethod] = useState<Method>("bkash");
  // The form takes slip.path as proof of a bank deposit, and its submit button is disabled while
  // slip.percent isn't null.
  const slip = useSlip(order.id);
  const { busy, run } = useBusy();
  const [problem, setProblem] = useState<Sentence>("");
  const isBkash = method === "bkash";
  const bkashTrxId = typed.trxId.trim();
  // Without a payable bKash number, the ID field is hidden and the button disabled, since there is
  // nowhere to send money. A bank deposit doesn't depend on that number.
  const canPay = !isBkash || payableNumber(settings.value?.bkashNumber) !== "";

  const submit = (event: FormEvent) => {
    // Stops the browser from sending the form itself, which would reload the page.
    event.preventDefault();
    run(async () => {
      setProblem("");
      // The length is taken after trimming, so " 9AF " counts as 3 characters and is refused.
      if (isBkash && bkashTrxId.length < 4)
        return setProblem("Please enter your bKash Transaction ID.");
      if (!isBkash && !slip.path) return setProblem("Please upload your deposit slip.");
      const { orderNumber, customer } = order;
      // Only the proof of the chosen method is sent. A slip uploaded before switching to bKash
      // stays out of the report. The phone is reduced to its last four digits, so 01711000077
      // becomes 0077.
      const sent = await submitPicksOrderPayment({
        orderNumber,
        phone: lastDigitsOf(customer),
        paymentMethod: method,
        paymentPlan: plan,
        ...(isBkash ? { bkashTrxId } : { slipPath: slip.path }),
      });
      // Ends here on a refusal, so no e-mail goes out and the typed ID stays for another try.
      if (!sent.ok) return setProblem(sent.reason);
      // The report carries the plan but no amounts. The order may still have the whole sum as due
      // now, so the split is worked out here for the e-mail and the page.
      const parts = splitPayment(order, plan);
      // Not awaited, so the customer doesn't wait for the e-mail.
      void sendOrderPaymentSubmittedAdminEmail({
        orderNumber,
        customer,
        paymentMethod: method,
        hasSlip: !isBkash,
        amountDueNowBDT: parts.amountDueNowBDT,
        bkashTrxId: isBkash ? bkashTrxId : null,
      });
      forget();
      // Comes last because the parent then removes this form. Setting "paid" makes the summary and
      // its invoice follow the report at once.
      onPaid({ ...parts, paymentMethod: method, paymentPlan: plan, paymentStatus: "paid" });
    });
  };

  return (
    <Panel title="💳 Pay Now">
      <form onSubmit={submit} className="grid gap-4">
        <p>Your order is confirmed — please pay to proceed.</p>
        <RadioGroup
          label="How much would you like to pay now?"
          options={plansOf(order)}
          value={plan}
          onChange={setPlan}
        />
        <RadioGroup label="Payment method" options={METHODS} value={method} onChange={setMethod} />
        <WhenLoaded of={settings}>
          {isBkash ? (
            <BkashNumber payment={settings.value} />
          ) : (
            <BankAccount bank={settings.value?.bank ?? null} />
          )}
        </WhenLoaded>
        {!isBkash && <SlipInput slip={slip} />}
        {isBkash && canPay && (
          <TextField
            label="bKash Transaction ID"
            optional={false}
            placeholder="e.g. 9AF3XYZ123"
            value={typed.trxId}
            onChange={(trxId) => type({ trxId })}
            autoCapitalize="characters"
            autoComplete="off"
            maxLength={100}
          />
        )}
        <FormError text={problem} />
        <BusyButton
          type="submit"
          busy={busy}
          busyText="Submitting…"
          disabled={!canPay || slip.percent !== null}
        >
          Submit Payment
        </BusyButton>
      </form>
    </Panel>
  );
}

/**
 * Shows the number only if payableNumber accepts it, the same test that enables the submit button,
 * so the notice and the disabled button go together.
 */
function BkashNumber({ payment }: { payment: PaymentDetails | null }) {
  const number = payableNumber(payment?.bkashNumber);
  if (!number) return <p>bKash number not set yet — contact Zemora support.</p>;
  return (
    <CopyRow what="the bKash number" text={number}>
      <p className="text-muted text-sm">Send to bKash number:</p>
      <p className="font-bold text-lg tabular-nums">{number}</p>
    </CopyRow>
  );
}

function BankAccount({ bank }: Pick<PaymentDetails, "bank">) {
  // With no bank details every field is undefined, so no row is drawn and only the notice remains.
  const { bankName, accountName, accountNumber, branch } = bank ?? {};
  const rows = [
    ["Bank:", bankName],
    ["Account Name:", accountName],
    ["Account Number:", accountNumber],
    ["Branch:", branch],
  ];
  // Rows without a value are skipped. The notice depends on the bank's name alone, so it can stand
  // beside other rows.
  const account = (
    <div className="grid gap-1 text-sm">
      {rows.map(
        ([label, value]) =>
          value && (
            <p key={label}>
              {label} <b className="tabular-nums">{value}</b>
            </p>
          ),
      )}
      {!bankName && <p>Bank details not set yet — contact Zemora support.</p>}
    </div>
  );
  // Without an account number there is nothing to copy, so the details appear without the copy
  // row.
  if (!accountNumber) return account;
  return (
    <CopyRow what="the account number" text={accountNumber}>
      {account}
    </CopyRow>
  );
}

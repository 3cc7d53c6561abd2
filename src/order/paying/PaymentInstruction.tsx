import { Check, Copy } from "lucide-react";
import { Fragment, type ReactNode } from "react";
import { useLang } from "../../base/lang";
import { useCopied } from "../../lib/use-copied";
import { eitherOf } from "../../lib/words";
import { buttonClass } from "../../widgets/button-class";
import { type PaymentDetails, PHONE_ACCOUNTS, payableNumber } from "../payment-details";

type PhoneAccountProps = { methods: readonly Named[]; number: string };

type Named = { label: string; labelBn: string };

/** "bKash or Nagad (Send Money) to 01811555010"; in Bengali the last name takes the ending. */
function PhoneAccount({ methods, number }: PhoneAccountProps) {
  const { bn } = useLang();
  if (bn) {
    const names = methods.map(({ labelBn }) => labelBn);
    return (
      <>
        {number && (
          <>
            <b>{number}</b> নম্বরে{" "}
          </>
        )}
        <b>{eitherOf(names, "বা")}ে (সেন্ড মানি)</b>
      </>
    );
  }
  return (
    <>
      <b>{eitherOf(methods.map(({ label }) => label))} (Send Money)</b>
      {number && (
        <>
          {" "}
          to <b>{number}</b>
        </>
      )}
    </>
  );
}

function CopyNumber({ methods: [first], number }: PhoneAccountProps) {
  const { t } = useLang();
  const { copied, copy } = useCopied();
  return (
    <button
      type="button"
      onClick={() => copy(number)}
      className={`${buttonClass("plain")} mt-3 w-full sm:w-auto`}
    >
      {copied ? <Check size={18} aria-hidden="true" /> : <Copy size={18} aria-hidden="true" />}
      {copied
        ? t("Copied", "কপি হয়েছে")
        : t(`Copy ${first?.label} number`, `${first?.labelBn} নম্বর কপি করুন`)}
    </button>
  );
}

function BankAccount({ bank }: { bank: NonNullable<PaymentDetails["bank"]> }) {
  return (
    <>
      <b>{bank.bankName}</b> · {bank.accountName} · <b>{bank.accountNumber}</b>
      {bank.branch && ` (${bank.branch})`}
    </>
  );
}

/** Where to send the money. What isn't known yet is left out. */
export function PaymentInstruction({ bank, ...numbers }: PaymentDetails) {
  const { bn, t } = useLang();
  const account: ReactNode = bank?.accountNumber && <BankAccount bank={bank} />;
  const phones = PHONE_ACCOUNTS.map(({ field, methods }) => ({
    key: field,
    methods,
    number: payableNumber(numbers[field]),
  }));
  const byPhone = phones.map(({ key, ...phone }, at) => (
    <Fragment key={key}>
      {at > 0 && t(", or by ", " অথবা ")}
      <PhoneAccount {...phone} />
    </Fragment>
  ));
  return (
    <>
      <p className="mt-1 text-sm">
        {bn ? (
          <>
            {byPhone} ঠিক এই পরিমাণ টাকা পাঠান
            {account && <>, অথবা ব্যাংক ট্রান্সফার করুন: {account}</>}। তারপর নিচে ট্রানজেকশন আইডি লিখুন।
          </>
        ) : (
          <>
            Send the exact amount by {byPhone}
            {account && <>, or by bank transfer to {account}</>}. Then type the transaction ID
            below.
          </>
        )}
      </p>
      {phones.map(({ key, ...phone }) => phone.number && <CopyNumber key={key} {...phone} />)}
    </>
  );
}

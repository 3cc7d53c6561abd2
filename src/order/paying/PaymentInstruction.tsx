import { Check, Copy } from "lucide-react";
import type { ReactNode } from "react";
import { useLang } from "../../base/lang";
import { useCopied } from "../../lib/hooks";
import { eitherOf } from "../../lib/words";
import { buttonClass } from "../../widgets/button-class";
import type { PaymentDetails } from "../operations";
import { payableBkashNumber } from "../payment-details";
import { PHONE_METHODS, PHONE_NAMES } from "../payment-methods";

/** "by bKash or Nagad": the last name takes the ending. */
const BY_PHONE_BN = `${eitherOf(
  PHONE_METHODS.map(({ labelBn }) => labelBn),
  "বা",
)}ে`;

function BankAccount({ bank }: { bank: NonNullable<PaymentDetails["bank"]> }) {
  return (
    <>
      <b>{bank.bankName}</b> · {bank.accountName} · <b>{bank.accountNumber}</b>
      {bank.branch && ` (${bank.branch})`}
    </>
  );
}

/** Where to send the money. What isn't known yet is left out. */
export function PaymentInstruction({ bkashNumber, bank }: PaymentDetails) {
  const { bn, t } = useLang();
  const { copied, copy } = useCopied();
  const number = payableBkashNumber(bkashNumber);
  const account: ReactNode = bank?.accountNumber && <BankAccount bank={bank} />;
  return (
    <>
      <p className="mt-1 text-sm">
        {bn ? (
          <>
            {number && (
              <>
                <b>{number}</b> নম্বরে{" "}
              </>
            )}
            <b>{BY_PHONE_BN} (সেন্ড মানি)</b> ঠিক এই পরিমাণ টাকা পাঠান
            {account && <>, অথবা ব্যাংক ট্রান্সফার করুন: {account}</>}। তারপর নিচে ট্রানজেকশন আইডি লিখুন।
          </>
        ) : (
          <>
            Send the exact amount by <b>{eitherOf(PHONE_NAMES)} (Send Money)</b>
            {number && (
              <>
                {" "}
                to <b>{number}</b>
              </>
            )}
            {account && <>, or by bank transfer to {account}</>}. Then type the transaction ID
            below.
          </>
        )}
      </p>
      {number && (
        <button
          type="button"
          onClick={() => copy(number)}
          className={`${buttonClass("plain")} mt-3 w-full sm:w-auto`}
        >
          {copied ? <Check size={18} aria-hidden="true" /> : <Copy size={18} aria-hidden="true" />}
          {copied ? t("Copied", "কপি হয়েছে") : t("Copy bKash number", "বিকাশ নম্বর কপি করুন")}
        </button>
      )}
    </>
  );
}

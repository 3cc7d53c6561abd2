/*
 * Lists the accounts to which a buyer can send money, each with a button that copies its number.
 * `PaymentInstruction` turns the phone settings and the optional bank account into `Account`
 * entries, drops those without a number, and puts the chosen one first. Each remaining entry
 * becomes an `AccountRow`, which wraps its number in a `CopyRow`.
 */
import { Check, Copy } from "lucide-react";
import type { ReactNode } from "react";
import { useLang } from "../../base/lang";
import { useCopied } from "../../lib/use-copied";
import { eitherOf } from "../../lib/words";
import { buttonClass } from "../../widgets/button-class";
import { type PaymentDetails, PHONE_ACCOUNTS, payableNumber } from "../payment-details";
import type { ReportMethod } from "../payment-methods";

type CopyRowProps = {
  /** The name of the copied text, such as "the bKash number". */
  what: string;
  /**
   * Goes to the clipboard as it is; `children` is what the buyer sees, so both must show the same
   * value.
   */
  text: string;
  children: ReactNode;
};

/** A text to type into another app, with a copy button. */
export function CopyRow({ what, text, children }: CopyRowProps) {
  const { t } = useLang();
  // While `copied` is set, the button loses its aria-label, so that its text "Copied" becomes the
  // name that screen readers get.
  const { copied, copy } = useCopied();
  return (
    <div className="never-covered @container flex items-center justify-between gap-3">
      <div className="min-w-0">{children}</div>
      <button
        type="button"
        onClick={() => copy(text)}
        aria-label={copied ? undefined : t(`Copy ${what}`, `${what} কপি করুন`)}
        className={`shrink-0 ${buttonClass("plain", "small")}`}
      >
        {copied ? <Check size={16} aria-hidden="true" /> : <Copy size={16} aria-hidden="true" />}
        {/* In a narrow box the number needs the full width. */}
        <span className="@max-[16rem]:sr-only">
          {copied ? t("Copied", "কপি হয়েছে") : t("Copy", "কপি করুন")}
        </span>
      </button>
    </div>
  );
}

type Account = {
  key: string;
  isChosen: boolean;
  name: string;
  number: string;
  /** Further details that a bank transfer needs. */
  more?: string;
};

function AccountRow({ name, number, more }: Account) {
  const { t } = useLang();
  return (
    <li className="border-line border-t py-2.5">
      <CopyRow what={t(`the number for ${name}`, `${name} নম্বর`)} text={number}>
        <p className="text-muted text-sm">{name}</p>
        <p className="overflow-x-auto font-bold text-base tabular-nums">{number}</p>
      </CopyRow>
      {more && <p className="text-sm wrap-anywhere">{more}</p>}
    </li>
  );
}

type PaymentInstructionProps = PaymentDetails & {
  /** The buyer's chosen method, which is listed first. */
  chosen?: ReportMethod | undefined;
};

/** Where to send the money. Unknown accounts are left out. */
export function PaymentInstruction({ chosen, bank, ...numbers }: PaymentInstructionProps) {
  const { t } = useLang();
  // Methods that share a number make one row. bKash and Nagad both use `bkashNumber`, so choosing
  // either of them marks the same row as chosen. `payableNumber` turns a placeholder into an empty
  // string, which the filter below removes.
  const accounts: Account[] = PHONE_ACCOUNTS.map(({ field, methods }) => {
    const [en, bn] = [methods.map(({ label }) => label.en), methods.map(({ label }) => label.bn)];
    return {
      key: field,
      isChosen: methods.some(({ key }) => key === chosen),
      name: t(`${eitherOf(en)} (Send Money)`, `${eitherOf(bn, "বা")} (সেন্ড মানি)`),
      number: payableNumber(numbers[field]),
    };
  });
  if (bank) {
    const { bankName, accountName, accountNumber, branch } = bank;
    // Empty bank details are skipped before joining, so a missing branch leaves no stray
    // separator. An empty account number is not checked here; the filter below drops the whole
    // row.
    accounts.push({
      key: "bank",
      isChosen: chosen === "bank",
      name: t("Bank transfer", "ব্যাংক ট্রান্সফার"),
      number: accountNumber,
      more: [bankName, branch, accountName].filter(Boolean).join(" · "),
    });
  }
  // True counts as 1 and false as 0, so a chosen bank gives 1 - 0 = 1 against a phone row and
  // moves ahead of it. The sort is stable, so the other rows keep their order.
  const known = accounts
    .filter(({ number }) => number !== "")
    .sort((a, b) => Number(b.isChosen) - Number(a.isChosen));
  // Returns early so that buyers are not told to send money when there is no account to send it
  // to.
  if (known.length === 0) {
    return (
      <p className="mt-1 text-sm">
        {t(
          "Please ask us for the number before you send money.",
          "টাকা পাঠানোর আগে আমাদের কাছ থেকে নম্বরটি জেনে নিন।",
        )}
      </p>
    );
  }
  return (
    <>
      <p className="mt-1 mb-3 text-sm">
        {t(
          "Send exactly this amount, then type the transaction ID below.",
          "ঠিক এই পরিমাণ টাকা পাঠান, তারপর নিচে ট্রানজেকশন আইডি লিখুন।",
        )}
      </p>
      <ul className="border-line border-b">
        {known.map((account) => (
          <AccountRow {...account} key={account.key} />
        ))}
      </ul>
    </>
  );
}

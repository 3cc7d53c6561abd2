import { type FormEvent, useState } from "react";
import { useRecordForm } from "../../base/use-record-form";
import { focusForm } from "../../lib/focus";
import { useBusy } from "../../lib/hooks";
import { asList } from "../../lib/records";
import { inEnglish } from "../../lib/sentence";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { EditConflictNotice } from "../../widgets/EditConflictNotice";
import { Notice } from "../../widgets/Notice";
import { RadioGroup } from "../../widgets/RadioGroup";
import { Select } from "../../widgets/Select";
import { TextField } from "../../widgets/TextField";
import {
  EMPTY_JP_BANK_ACCOUNT,
  formatJapanBankAccount,
  JP_ACCOUNT_TYPES,
  readJapanBank,
  type SellerBankJp,
} from "../japan-bank";
import { type JapanBankChoice, saveV4SellerBankJp } from "../live-japan-bank";

const KINDS = [
  ["bank", "Bank (銀行・信用金庫)"],
  ["yucho", "Japan Post Bank (ゆうちょ)"],
] as const;

type TextName = Exclude<keyof SellerBankJp, "kind" | "accountType">;
type Question = { name: TextName; label: string; placeholder: string; isNumeric?: true };

const BRANCH: Question[] = [
  { name: "bankName", label: "Bank name (銀行名)", placeholder: "e.g. 三井住友銀行" },
  {
    name: "bankCode",
    label: "Bank code (金融機関コード)",
    placeholder: "4 digits, optional",
    isNumeric: true,
  },
  { name: "branchName", label: "Branch name (支店名)", placeholder: "e.g. 名張支店" },
  {
    name: "branchCode",
    label: "Branch number (支店番号)",
    placeholder: "3 digits",
    isNumeric: true,
  },
];

const ACCOUNT_NUMBER: Question = {
  name: "accountNumber",
  label: "Account number (口座番号)",
  placeholder: "7 digits",
  isNumeric: true,
};

const YUCHO: Question[] = [
  { name: "yuchoKigo", label: "記号 (Kigo)", placeholder: "1xxxx", isNumeric: true },
  { name: "yuchoBango", label: "番号 (Bango)", placeholder: "up to 8 digits", isNumeric: true },
];

function nameOf(stored: unknown): string {
  const { value } = readJapanBank(stored);
  return value ? formatJapanBankAccount(value) : "none";
}

type JapanBankFormProps = {
  uid: string;
  saved: SellerBankJp | null;
  onClose: (hasSaved: boolean) => void;
};

/** The form for an account at a bank or at the Japan Post Bank. It shows all errors at once. */
export function JapanBankForm({ uid, saved, onClose }: JapanBankFormProps) {
  const form = useRecordForm<JapanBankChoice>(
    { account: [saved ?? EMPTY_JP_BANK_ACCOUNT] },
    "japan bank",
  );
  const [account] = form.typed.account;
  const [errors, setErrors] = useState<string[]>([]);
  const { busy, run } = useBusy();
  const change = (changes: Partial<SellerBankJp>) =>
    form.change({ account: [{ ...account, ...changes }] });

  const save = (event: FormEvent) => {
    event.preventDefault();
    const { value, errors: found } = readJapanBank(account);
    setErrors(found);
    if (!value) return;
    run(async () => {
      const answer = await form.save((edit) => saveV4SellerBankJp(uid, edit));
      if (answer.ok) onClose(true);
      else setErrors([inEnglish(answer.reason)]);
    });
  };
  const ask = ({ name, label, placeholder, isNumeric }: Question) => (
    <TextField
      key={name}
      label={label}
      placeholder={placeholder}
      inputMode={isNumeric ? "numeric" : "text"}
      autoComplete="off"
      value={account[name]}
      onChange={(text) => change({ [name]: text })}
    />
  );

  return (
    <form onSubmit={save} className="grid max-w-2xl gap-4">
      <RadioGroup
        label="Kind of account"
        options={KINDS}
        value={account.kind}
        onChange={(kind) => change({ kind })}
      />
      <div className="grid gap-4 sm:grid-cols-2">
        {account.kind === "yucho" ? (
          YUCHO.map(ask)
        ) : (
          <>
            {BRANCH.map(ask)}
            <Select
              label="Account type (預金種目)"
              value={account.accountType}
              onChange={(accountType) => change({ accountType })}
              options={JP_ACCOUNT_TYPES}
            />
            {ask(ACCOUNT_NUMBER)}
          </>
        )}
      </div>
      <TextField
        label="Account holder in katakana (口座名義カナ)"
        placeholder="ヤマダ タロウ"
        hint="Exactly as on your passbook or cash card."
        value={account.holderKana}
        onChange={(holderKana) => change({ holderKana })}
      />
      <EditConflictNotice
        form={form}
        names={{ account: ["Bank account", (accounts) => asList(accounts).map(nameOf).join()] }}
      />
      {errors.length > 0 && (
        <Notice tone="problem" role="alert">
          <ul className="grid gap-1">
            {errors.map((error) => (
              <li key={error}>{error}</li>
            ))}
          </ul>
        </Notice>
      )}
      <div ref={focusForm} className="flex flex-wrap gap-2">
        <BusyButton type="submit" color="shop" busy={busy} busyText="Saving…">
          Save bank account
        </BusyButton>
        <button
          type="button"
          disabled={busy}
          onClick={() => {
            form.discard();
            onClose(false);
          }}
          className={buttonClass("plain")}
        >
          Cancel
        </button>
      </div>
    </form>
  );
}

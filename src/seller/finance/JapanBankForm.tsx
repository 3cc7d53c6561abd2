/*
 * Lets a seller type one Japanese bank account and sends it only when the whole draft can be read
 * as an account. Each input goes through change into the record form, which holds the draft. On
 * submit, save has readJapanBank check that draft, then either shows the errors or passes the edit
 * to saveV4SellerBankJp. The parent hears the result through onClose: true after an accepted save,
 * false after Cancel.
 */
import { type FormEvent, useState } from "react";
import { useLang } from "../../base/lang";
import { useRecordForm } from "../../base/use-record-form";
import { focusForm } from "../../lib/focus";
import { useBusy } from "../../lib/hooks";
import { asList, entriesOf } from "../../lib/records";
import { type Bilingual, inEnglish, type Sentence } from "../../lib/sentence";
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

/**
 * The first item of each pair is the value kept in kind, the second its label. The const assertion
 * keeps the values as literals, so the radio group hands change a valid kind and not just a
 * string.
 */
const KINDS = [
  ["bank", { en: "Bank (銀行・信用金庫)", bn: "ব্যাংক (銀行・信用金庫)" }],
  ["yucho", { en: "Japan Post Bank (ゆうちょ)", bn: "জাপান পোস্ট ব্যাংক (ゆうちょ)" }],
] as const;

/**
 * Kind and account type are left out because they are picked from fixed choices. What remains can
 * be bound to a text field by name alone, as ask does.
 */
type TextName = Exclude<keyof SellerBankJp, "kind" | "accountType">;
/**
 * isNumeric only picks the on-screen keyboard. It doesn't stop letters or full-width digits from
 * being typed, so checking the text is left to readJapanBank.
 */
type Question = { name: TextName; label: Bilingual; placeholder: Sentence; isNumeric?: true };

const BRANCH: Question[] = [
  {
    name: "bankName",
    label: { en: "Bank name (銀行名)", bn: "ব্যাংকের নাম (銀行名)" },
    placeholder: { en: "e.g. 三井住友銀行", bn: "যেমন 三井住友銀行" },
  },
  {
    name: "bankCode",
    label: { en: "Bank code (金融機関コード)", bn: "ব্যাংক কোড (金融機関コード)" },
    placeholder: { en: "4 digits, optional", bn: "4 সংখ্যা, না দিলেও চলে" },
    isNumeric: true,
  },
  {
    name: "branchName",
    label: { en: "Branch name (支店名)", bn: "শাখার নাম (支店名)" },
    placeholder: { en: "e.g. 名張支店", bn: "যেমন 名張支店" },
  },
  {
    name: "branchCode",
    label: { en: "Branch number (支店番号)", bn: "শাখার নম্বর (支店番号)" },
    placeholder: { en: "3 digits", bn: "3 সংখ্যা" },
    isNumeric: true,
  },
];

/**
 * Kept out of BRANCH because the account type menu stands between the branch questions and this
 * one.
 */
const ACCOUNT_NUMBER: Question = {
  name: "accountNumber",
  label: { en: "Account number (口座番号)", bn: "অ্যাকাউন্ট নম্বর (口座番号)" },
  placeholder: { en: "7 digits", bn: "7 সংখ্যা" },
  isNumeric: true,
};

/**
 * These two replace the branch questions, the account type and the account number when kind is
 * "yucho".
 */
const YUCHO: Question[] = [
  {
    name: "yuchoKigo",
    label: { en: "記号 (Kigo)", bn: "記号 (কিগো)" },
    placeholder: { en: "1xxxx", bn: "1xxxx" },
    isNumeric: true,
  },
  {
    name: "yuchoBango",
    label: { en: "番号 (Bango)", bn: "番号 (বাঙ্গো)" },
    placeholder: { en: "up to 8 digits", bn: "সর্বোচ্চ 8 সংখ্যা" },
    isNumeric: true,
  },
];

/**
 * Turns one side of an edit conflict into readable text. The value is unknown here, so it is
 * parsed before it is formatted, and one that can't be read shows as "none", just like a missing
 * account.
 */
function nameOf(stored: unknown): Sentence {
  const { value } = readJapanBank(stored);
  return value ? formatJapanBankAccount(value) : { en: "none", bn: "নেই" };
}

type JapanBankFormProps = {
  uid: string;
  saved: SellerBankJp | null;
  onClose: (hasSaved: boolean) => void;
};

/** The form for an account at a bank or at the Japan Post Bank. It shows all errors at once. */
export function JapanBankForm({ uid, saved, onClose }: JapanBankFormProps) {
  const { t, say } = useLang();
  // The record form holds the account as a list of one item, so change and the conflict notice
  // must also treat it as a list. Without a saved account the draft starts from
  // EMPTY_JP_BANK_ACCOUNT.
  const form = useRecordForm<JapanBankChoice>(
    { account: [saved ?? EMPTY_JP_BANK_ACCOUNT] },
    "japan bank",
  );
  const [account] = form.typed.account;
  const [errors, setErrors] = useState<Sentence[]>([]);
  const { busy, run } = useBusy();
  // The list is replaced as a whole, so the current account is spread first; passing the changed
  // field alone would lose the other answers. Switching kind changes only kind, so answers to
  // questions that are now hidden stay in the draft.
  const change = (changes: Partial<SellerBankJp>) =>
    form.change({ account: [{ ...account, ...changes }] });

  const save = (event: FormEvent) => {
    // Without this the browser would submit the form itself and load the page again.
    event.preventDefault();
    const { value, errors: found } = readJapanBank(account);
    // Set before the check below, so that a new attempt replaces the messages of the last one,
    // whether or not it goes on to save.
    setErrors(found);
    if (!value) return;
    run(async () => {
      // The parsed value only decides whether to go on. What is sent is the edit that the record
      // form hands over.
      const answer = await form.save((edit) => saveV4SellerBankJp(uid, edit));
      // A refused save keeps the form open with the typed text and shows the reason as the single
      // error.
      if (answer.ok) onClose(true);
      else setErrors([answer.reason]);
    });
  };
  // A plain function that returns a field, not a component, so it can be passed straight to map
  // and also called once for the account number. The key is needed for the mapped lists. The
  // computed [name] writes the text back to the same field it was read from.
  const ask = ({ name, label, placeholder, isNumeric }: Question) => (
    <TextField
      key={name}
      label={say(label)}
      placeholder={say(placeholder)}
      inputMode={isNumeric ? "numeric" : "text"}
      autoComplete="off"
      value={account[name]}
      onChange={(text) => change({ [name]: text })}
    />
  );

  // The holder's name is asked for both kinds of account, so it stands outside the switch. Errors
  // are keyed by their English text, which must therefore differ between errors shown together.
  // Cancel is disabled while busy, so the draft can't be discarded in the middle of a save.
  return (
    <form onSubmit={save} className="grid max-w-2xl gap-4">
      <RadioGroup
        label={t("Kind of account", "কোন ধরনের অ্যাকাউন্ট")}
        options={KINDS.map(([kind, name]) => [kind, say(name)] as const)}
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
              label={t("Account type (預金種目)", "অ্যাকাউন্টের ধরন (預金種目)")}
              value={account.accountType}
              onChange={(accountType) => change({ accountType })}
              options={entriesOf(JP_ACCOUNT_TYPES).map(
                ([type, name]) => [type, say(name)] as const,
              )}
            />
            {ask(ACCOUNT_NUMBER)}
          </>
        )}
      </div>
      <TextField
        label={t(
          "Account holder in katakana (口座名義カナ)",
          "অ্যাকাউন্টধারীর নাম, কাতাকানায় (口座名義カナ)",
        )}
        placeholder="ヤマダ タロウ"
        hint={t("Exactly as on your passbook or cash card.", "পাসবই বা ক্যাশ কার্ডে যেমন আছে, ঠিক তেমন।")}
        value={account.holderKana}
        onChange={(holderKana) => change({ holderKana })}
      />
      <EditConflictNotice
        form={form}
        names={{
          account: [
            t("Bank account", "ব্যাংক অ্যাকাউন্ট"),
            (accounts) => asList(accounts).map(nameOf).join(),
          ],
        }}
      />
      {errors.length > 0 && (
        <Notice tone="problem" role="alert">
          <ul className="grid gap-1">
            {errors.map((error) => (
              <li key={inEnglish(error)}>{say(error)}</li>
            ))}
          </ul>
        </Notice>
      )}
      <div ref={focusForm} className="flex flex-wrap gap-2">
        <BusyButton type="submit" color="shop" busy={busy} busyText={t("Saving…", "সেভ হচ্ছে…")}>
          {t("Save bank account", "সেভ করুন")}
        </BusyButton>
        <button
          type="button"
          disabled={busy}
          onClick={() => {
            // The draft is dropped before onClose, because the parent takes this form off the page
            // in response.
            form.discard();
            onClose(false);
          }}
          className={buttonClass("plain")}
        >
          {t("Cancel", "বাতিল করুন")}
        </button>
      </div>
    </form>
  );
}

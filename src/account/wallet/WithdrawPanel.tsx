/*
 * Turns a typed amount and payout account into one withdrawal request. The typed texts live in a
 * draft, and each render derives the amount, the account, and the first problem from them, so
 * nothing derived has to be kept in step. Changes by the member go through `edit`, which also
 * drops the request id; `MoneyForm` gets the problem, the summary and `send` as its confirm
 * action. An attempt ends in `finish` either because the reply was a success or because the
 * request turns up in `waiting` after the reply was lost.
 */
import { useId, useState } from "react";
import { useLang } from "../../base/lang";
import { useDraftTexts } from "../../base/use-draft-state";
import { formatTakaRounded } from "../../lib/money";
import { isUnknown, NOT_SENT } from "../../lib/result";
import { WITHDRAW_METHODS, type WithdrawMethod } from "../../order/payment-methods";
import { TextField } from "../../widgets/TextField";
import { walletWithdrawRequest } from "../change-wallet";
import {
  isPayoutProblem,
  type PayoutAccount,
  type TypedPayoutAccount,
  validatePayoutAccount,
  withdrawMethodLabel,
} from "../payout-account";
import type { Wallet, WalletWithdrawal } from "../wallet";
import { typedAmount, validateWithdrawAmount, WITHDRAW_MIN_BDT } from "../wallet-rules";
import { MoneyForm, useReview } from "./MoneyForm";
import type { WalletReply } from "./ReplyLine";

type WithdrawPanelProps = {
  /**
   * The balance: it is passed to the amount check and shown in the hint under the amount.
   */
  moneyBdt: number;
  /** Withdrawals that staff haven't processed yet. */
  waiting: readonly WalletWithdrawal[];
  /**
   * Only prefills the draft and supplies the routing number. The member can type another account
   * without changing this one here.
   */
  saved: Wallet["payoutAccount"];
  onClose: () => void;
};

/**
 * The fields that `bind` can connect to a text input. `routing` is left out because it is derived
 * below, and the method is left out because changing it must also change the number, which
 * `choose` does.
 */
type TypedField = Exclude<keyof TypedPayoutAccount, "routing"> | "amount";

/** The form to withdraw Zem Money. */
export function WithdrawPanel({ moneyBdt, waiting, saved, onClose }: WithdrawPanelProps) {
  const { t, say } = useLang();
  const steps = useReview();
  // `||` turns an empty method into null as well, so the `??` below falls back to "bkash", and a
  // number saved without a method is not filled in.
  const savedMethod = saved?.method || null;
  const { typed, type, forget } = useDraftTexts<
    Record<TypedField | "requestId", string> & { method: WithdrawMethod }
  >("withdrawal", {
    // Set by the first attempt and reused for the same request, so that it counts once.
    requestId: "",
    method: savedMethod ?? "bkash",
    amount: "",
    number: (savedMethod && saved?.number) ?? "",
    name: saved?.name ?? "",
    bankName: saved?.bankName ?? "",
    branch: saved?.branch ?? "",
  });
  const { method, amount } = typed;
  const [reply, setReply] = useState<WalletReply | null>(null);
  // True while an attempt may have been stored although its answer didn't arrive. Only then is a
  // matching entry in `waiting` taken as this form's own request.
  const [isOpen, setIsOpen] = useState(false);

  const amountBdt = typedAmount(amount);
  // Without a saved account this is false, since undefined never equals a typed text. Changing
  // just one digit of the number makes it false too, and the routing number is then sent as ""
  // instead of one that belongs to another account.
  const isSaved = saved?.number === typed.number && saved.bankName === typed.bankName;
  // The form has no field for the routing number, so it is only kept with the saved account.
  const routing = isSaved && saved.branch === typed.branch ? saved.routing : "";
  const account = validatePayoutAccount(method, { ...typed, routing });
  // A problem with the amount comes first; the account's problem shows only when the amount has
  // none. An empty text means that neither check objects.
  const problem =
    validateWithdrawAmount(amountBdt, moneyBdt, waiting.length) ??
    (isPayoutProblem(account) ? account : "");
  const label = withdrawMethodLabel(method);
  const isBank = method === "bank";

  // Ends a successful withdrawal, called from `send` or while rendering. The message keeps the sum
  // because `amountBdt` belongs to the current render: with 500 typed it still says 500 after the
  // draft's amount is cleared. Clearing the request id makes the next withdrawal a new request.
  const finish = () => {
    const sent = formatTakaRounded(amountBdt);
    setIsOpen(false);
    type({ amount: "", requestId: "" });
    forget();
    setReply({
      ok: true,
      text: {
        en: `Done. Zemora will send ${sent} to your ${label.en} within 1–2 working days.`,
        bn: `হয়েছে। ১–২ কর্মদিবসের মধ্যে Zemora আপনার ${label.bn}-এ ${sent} পাঠাবে।`,
      },
    });
  };
  // The answer was lost, but the request was stored. Another device may have sent its own
  // request.
  const isMine = (request: WalletWithdrawal) =>
    request.amountBdt === amountBdt &&
    request.method === method &&
    !isPayoutProblem(account) &&
    request.account.number === account.number;
  // This runs during rendering, so it must not repeat: `finish` sets `isOpen` to false, which
  // makes the condition fail in the next render.
  if (isOpen && waiting.some(isMine)) finish();

  async function send() {
    // Narrows the type, so that only a validated account is passed on.
    if (isPayoutProblem(account)) return;
    setReply(null);
    // The id is stored in the draft before the request leaves. If the answer is lost, a second
    // attempt with unchanged fields finds the same id there and sends it again.
    const requestId = typed.requestId || crypto.randomUUID();
    type({ requestId });
    const result = await walletWithdrawRequest({ amountBdt, method, account, requestId });
    if (result.ok) return finish();
    // An unknown outcome opens the wait for a match. A retry that wasn't sent says nothing about
    // the attempt before it, so the wait stays open if it was: unknown then not sent gives true,
    // but not sent alone gives false. Another failure closes it.
    setIsOpen((wasOpen) => isUnknown(result) || (wasOpen && result.code === NOT_SENT));
    setReply({ ok: false, text: result.reason });
  }

  // An edited form is a different request, so it must not reuse the id of the earlier attempt. The
  // review steps are told as well, because what was reviewed no longer matches.
  function edit(changes: Partial<typeof typed>) {
    steps.edit();
    type({ ...changes, requestId: "" });
  }

  // A number belongs to one method, so switching clears it, except when returning to the saved
  // method. With a saved bKash number, choosing "bank" empties the field and choosing "bkash"
  // fills it again. The name, bank and branch stay as typed.
  function choose(next: WithdrawMethod) {
    edit({ method: next, number: (next === savedMethod && saved?.number) || "" });
  }

  // The props to spread into a `TextField`. Typing goes through `edit`, never straight to `type`,
  // so the request id is dropped with each change.
  const bind = (field: TypedField) => ({
    value: typed[field],
    onChange: (text: string) => edit({ [field]: text }),
  });

  return (
    <MoneyForm
      title={t("Withdraw Zem Money", "Zem Money তুলুন")}
      onClose={onClose}
      problem={problem}
      isBegun={amountBdt > 0}
      steps={steps}
      summary={
        !isPayoutProblem(account) && (
          <Summary amountBdt={amountBdt} account={account} label={say(label)} />
        )
      }
      confirm={t("Confirm withdrawal", "নিশ্চিত করুন")}
      onConfirm={send}
      reply={reply}
    >
      <MethodChoice value={method} onChange={choose} />
      <div className="grid gap-4 sm:grid-cols-2">
        <TextField
          label={
            isBank
              ? t("Account number", "অ্যাকাউন্ট নম্বর")
              : t(`${label.en} number`, `${label.bn} নম্বর`)
          }
          inputMode="numeric"
          autoComplete="off"
          placeholder={isBank ? undefined : "01XXXXXXXXX"}
          {...bind("number")}
        />
        <TextField
          label={t("Name on the account", "অ্যাকাউন্টের নাম")}
          autoComplete="name"
          {...bind("name")}
        />
        {isBank && (
          <>
            <TextField
              label={t("Bank", "ব্যাংক")}
              placeholder={t("Dutch-Bangla Bank", "ডাচ্-বাংলা ব্যাংক")}
              {...bind("bankName")}
            />
            <TextField label={t("Branch", "শাখা")} {...bind("branch")} />
          </>
        )}
        <TextField
          label={t("Amount", "পরিমাণ")}
          inputMode="numeric"
          autoComplete="off"
          placeholder="500"
          hint={t(
            `You have ${formatTakaRounded(moneyBdt)} · smallest ${formatTakaRounded(WITHDRAW_MIN_BDT)} · no fee`,
            `আছে ${formatTakaRounded(moneyBdt)} · সর্বনিম্ন ${formatTakaRounded(WITHDRAW_MIN_BDT)} · কোনো চার্জ নেই`,
          )}
          {...bind("amount")}
        />
      </div>
    </MoneyForm>
  );
}

type MethodChoiceProps = { value: WithdrawMethod; onChange: (method: WithdrawMethod) => void };

function MethodChoice({ value, onChange }: MethodChoiceProps) {
  const { t, say } = useLang();
  // Radio buttons form a group by their shared name. A generated one keeps this group apart from
  // others on the page.
  const name = useId();
  return (
    <fieldset>
      <legend className="mb-1.5 font-semibold text-sm">{t("Send to", "কোথায় পাঠাবো")}</legend>
      <div className="grid grid-cols-2 gap-2 sm:grid-cols-4">
        {WITHDRAW_METHODS.map(({ key, label }) => (
          <label
            key={key}
            className={`flex min-h-11 cursor-pointer items-center justify-center rounded-card border px-2 text-center font-semibold text-sm has-focus-visible:outline-2 has-focus-visible:outline-focus has-focus-visible:outline-offset-2 ${key === value ? "border-ink bg-wallet-soft" : "border-line-strong bg-white hover:border-muted"}`}
          >
            <input
              type="radio"
              name={name}
              checked={key === value}
              onChange={() => onChange(key)}
              className="sr-only"
            />
            {say(label)}
          </label>
        ))}
      </div>
    </fieldset>
  );
}

type SummaryProps = { amountBdt: number; label: string; account: PayoutAccount };

/**
 * Shows the validated account, not the raw typed texts, so the member confirms what `send` will
 * pass on. The bank and branch appear only if the account has a bank name.
 */
function Summary({ amountBdt, label, account }: SummaryProps) {
  const { t } = useLang();
  const { number, name, bankName, branch } = account;
  return (
    <>
      <p>
        {t("Send", "পাঠাবো")} <b>{formatTakaRounded(amountBdt)}</b> → <b>{label}</b> {number} ({name})
        {bankName && `, ${bankName}, ${branch}`}
      </p>
      <p className="mt-1 text-sm">
        {t(
          "Check the number. Money sent to a wrong number may not come back.",
          "নম্বরটি আবার দেখুন। ভুল নম্বরে গেলে টাকা ফেরত নাও আসতে পারে।",
        )}
      </p>
    </>
  );
}

/*
 * Lets a master admin add or take wallet money in two steps: fill in the form, then confirm what
 * is repeated back. Each edit goes through change(), which closes the confirm step again, so what
 * gets sent is what was last reviewed. confirm() sends the form with its requestId, and a new form
 * with a new id starts once the server has answered with success. The balances come from the
 * parent, which reloads them through onDone.
 */
import { useState } from "react";
import { formatTakaRounded as taka } from "../../../lib/money";
import { parseSignedTaka } from "../../../lib/typed-numbers";
import type { WalletAdjustment } from "../../../staff/customer-record";
import { adminWalletAdjust } from "../../../staff/customer-tools";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { Button } from "../../../staff/kit/Button";
import { type DeskMessage, toMessage } from "../../../staff/kit/DeskNotice";
import { OutcomeText } from "../../../staff/kit/OutcomeText";
import { panelClass } from "../../../staff/kit/panel-class";
import { AmountField } from "../../../widgets/AmountField";
import { TextField } from "../../../widgets/TextField";

type PocketKey = WalletAdjustment["pocket"];

/**
 * The order of the keys is the order of the two buttons.
 */
const POCKETS: Record<PocketKey, { name: string; note: string }> = {
  lite: { name: "Zem Lite", note: "Promo, goodwill — Zemora only" },
  money: { name: "Zem Money", note: "Real money — can be withdrawn" },
};

/**
 * Passed to useState as a function, so that the first id is made once on mount and not on each
 * render.
 */
const newForm = () => ({
  pocket: "lite" as PocketKey,
  amount: "",
  reason: "",
  /** Reused until a try succeeds, so that a repeated request can't move money twice. */
  requestId: crypto.randomUUID(),
});

type AdjustWalletProps = {
  uid: string;
  /** Shown to identify the account: anybody can enter any phone number. */
  email: string;
  balances: Record<PocketKey, number>;
  /**
   * Called after a success, also when the money had already moved in an earlier try, but not after
   * a failure.
   */
  onDone: () => void;
};

/** Adds or removes wallet money, with a confirmation step. */
export function AdjustWallet({ uid, email, balances, onDone }: AdjustWalletProps) {
  const [form, setForm] = useState(newForm);
  const [isReviewed, setIsReviewed] = useState(false);
  // An ok with an empty text means that there is nothing to report yet.
  const [outcome, setOutcome] = useState<DeskMessage>({ ok: true, text: "" });
  const { pocket, reason } = form;
  // Text that can't be read as an amount counts as 0, which isClear refuses.
  const amountBdt = parseSignedTaka(form.amount) ?? 0;
  const { name } = POCKETS[pocket];
  // With ৳500 in the pocket, -600 leaves -100 and is refused, while -500 leaves 0 and is allowed.
  const isTooMuch = balances[pocket] + amountBdt < 0;
  // The reason needs three characters after trimming, so spaces alone don't count.
  const isClear = Number.isSafeInteger(amountBdt) && amountBdt !== 0 && reason.trim().length >= 3;

  // Leaves requestId as it is: after a failed try, even an edited form is sent under the same id.
  function change(changes: Partial<typeof form>) {
    setForm((now) => ({ ...now, ...changes }));
    setIsReviewed(false);
    setOutcome({ ok: true, text: "" });
  }

  async function confirm() {
    // The trimmed reason stands after the spread, so that it replaces the typed one.
    const adjusted = await adminWalletAdjust({
      ...form,
      uid,
      amountBdt,
      reason: reason.trim(),
    });
    setIsReviewed(false);
    // Keeps the form and its requestId, because a try that looks failed here may still have
    // reached the server.
    if (!adjusted.ok) return setOutcome(toMessage(adjusted, ""));
    const { balanceBdt, isEarlier } = adjusted.data;
    // Without a new id, the next adjustment would pass for a repeat of this one.
    setForm(newForm());
    setOutcome(
      isEarlier
        ? {
            ok: false,
            text: "Your first try had gone through, as you had typed it then. Nothing was changed now: check the wallet.",
          }
        : { ok: true, text: `Done. ${name} is now ${taka(balanceBdt)}.` },
    );
    // Needed in both cases: an earlier try that went through has also made the shown balances out
    // of date.
    onDone();
  }

  return (
    <div className={panelClass()}>
      <h3 className="text-console-heading text-sm">Add or take money (master only)</h3>
      <div className="grid grid-cols-2 gap-2">
        {(Object.keys(POCKETS) as PocketKey[]).map((key) => (
          <button
            key={key}
            type="button"
            aria-pressed={key === pocket}
            onClick={() => change({ pocket: key })}
            className="rounded-[9px] border border-line bg-white px-3 py-2 text-left text-xs aria-pressed:border-console aria-pressed:ring-1 aria-pressed:ring-console"
          >
            <b className="block text-console-heading text-sm">{POCKETS[key].name}</b>
            {POCKETS[key].note}
          </button>
        ))}
      </div>
      <AmountField
        label="Amount in taka"
        currency="signed taka"
        placeholder="500 or -500"
        value={form.amount}
        onChange={(amount) => change({ amount })}
      />
      <TextField
        label="Reason"
        placeholder="Reason (customer sees it)"
        maxLength={200}
        value={reason}
        onChange={(typed) => change({ reason: typed })}
      />
      {amountBdt !== 0 && isTooMuch && (
        <p className="font-medium text-live">
          {name} has only {taka(balances[pocket])}.
        </p>
      )}
      {isReviewed ? (
        <div className="flex flex-wrap gap-2">
          <p className="wrap-anywhere w-full">
            In the wallet of the account <b>{email}</b>
          </p>
          <ActionButton primary onClick={confirm}>
            Confirm {amountBdt > 0 ? "add" : "take"} {taka(Math.abs(amountBdt))} {name}
          </ActionButton>
          <Button onClick={() => setIsReviewed(false)}>Cancel</Button>
        </div>
      ) : (
        <Button disabled={!isClear || isTooMuch} onClick={() => setIsReviewed(true)}>
          Review
        </Button>
      )}
      <OutcomeText outcome={outcome} />
    </div>
  );
}

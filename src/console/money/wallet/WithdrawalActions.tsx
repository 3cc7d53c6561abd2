/*
 * Closes a withdrawal in one of three ways: sent with a TrxID, rejected with a reason, or released
 * when it was cancelled and not sent. The open form and its text live in a draft for each
 * withdrawal, while `offer` opens the form of the first card without a press. An open form holds
 * its card in the parent's list through `onWork`, and closing it lets go through `onDone`. After a
 * successful submit the order is reload, close, report.
 */
import { type FormEvent, type ReactNode, useEffect, useState } from "react";
import { markWalletWithdrawalPaid, rejectWalletWithdrawal } from "../../../account/change-wallet";
import type { DeskWithdrawal } from "../../../account/operations";
import { withdrawMethodLabel } from "../../../account/payout-account";
import { useDraftTexts } from "../../../base/use-draft-state";
import { useBusy } from "../../../lib/hooks";
import { formatTakaRounded as taka } from "../../../lib/money";
import type { Sentence } from "../../../lib/sentence";
import { formatDateTime } from "../../../lib/time-text";
import { Button } from "../../../staff/kit/Button";
import type { Report } from "../../../staff/kit/DeskNotice";
import { FormButtons } from "../../../staff/kit/FormButtons";
import { panelClass } from "../../../staff/kit/panel-class";
import { QUEUE_ACTIONS_CLASS } from "../../../staff/kit/QueueCard";
import { Problem } from "../../../widgets/FormError";
import { TextField } from "../../../widgets/TextField";

/**
 * What the page hands down to each card, so that a card can change the list around it.
 */
export type CloseWithdrawal = {
  report: Report;
  /** Keeps the card in the list while staff work on it. */
  onWork: (withdrawal: DeskWithdrawal) => void;
  /**
   * Called when the form closes, whether something was sent or staff just dismissed it.
   */
  onDone: (withdrawal: DeskWithdrawal) => void;
  reload: () => Promise<void>;
};

/** When and how a withdrawal was closed. */
export const outcomeOf = ({ status, doneAtMs, doneBy, refTrx, reason }: DeskWithdrawal): string =>
  status === "paid"
    ? `Sent ${formatDateTime(doneAtMs)} by ${doneBy} · TrxID ${refTrx}`
    : [formatDateTime(doneAtMs), reason].filter(Boolean).join(" · ");

/**
 * The draft stores one of these, or an empty text when no form was opened by a press.
 */
type Step = "paid" | "reject";

/**
 * Both forms run through the same code, so both `send` functions take the id and the text and
 * answer in the same way. `least` is compared with the trimmed text, while `most` limits what can
 * be typed, blanks included.
 */
const STEPS = {
  paid: {
    label: "TrxID",
    hint: "TrxID / bank reference of the money you sent",
    least: 4,
    most: 60,
    confirm: (amount: string) => `Mark ${amount} sent`,
    send: markWalletWithdrawalPaid,
  },
  reject: {
    label: "Reason",
    hint: 'Why not (the customer sees it) — e.g. "number and name do not match"',
    least: 3,
    most: 200,
    confirm: () => "Reject — money back",
    send: rejectWalletWithdrawal,
  },
};

type WithdrawalActionsProps = CloseWithdrawal & {
  withdrawal: DeskWithdrawal;
  /** Shows the form without a press: this one is sent next. */
  isFirst: boolean;
  /** More buttons. */
  children: ReactNode;
};

/**
 * Marks a withdrawal as sent or rejected. Typed text survives a reload, because staff switch to a
 * payment app meanwhile.
 */
export function WithdrawalActions({
  withdrawal,
  isFirst,
  report,
  onWork,
  onDone,
  reload,
  children,
}: WithdrawalActionsProps) {
  const { id, status, amountBdt, method, heldUntilMs } = withdrawal;
  // The id in the key gives each withdrawal its own draft, so a TrxID can't turn up on another
  // card.
  const { typed, type, forget } = useDraftTexts(`withdrawal ${id}`, { step: "", text: "" });
  const [reason, setReason] = useState<Sentence>("");
  const { busy, run } = useBusy();
  // Once open, the form stays: the money may be on its way when the customer cancels.
  const [offer, setOffer] = useState<"" | "open" | "closed">("");
  // Set during rendering, which React allows for a component's own state. The check for "" makes
  // it happen once: without it the render would loop, and a form that staff have closed would open
  // again.
  if (isFirst && offer === "" && status === "requested") setOffer("open");
  // A step from the draft goes before the offer, so a reject form is still a reject form after a
  // reload.
  const isOffered = !typed.step && offer === "open";
  // An offered form is not in the draft yet. The first typed character stores the step "paid" with
  // the text, and from then on the draft keeps the form open.
  const key = (isOffered ? "paid" : typed.step) as Step | "";
  const step = key ? STEPS[key] : undefined;
  const isOpen = step !== undefined;
  // Runs after rendering because it changes state in the parent, and again when a reload brings a
  // new `withdrawal`. It has no cleanup: the card is given back in `close`.
  useEffect(() => {
    if (isOpen) onWork(withdrawal);
  }, [isOpen, withdrawal, onWork]);

  // Starts with empty text, so a half-typed TrxID doesn't become the reason for a rejection.
  const open = (next: Step) => type({ step: next, text: "" });
  // "closed" rather than "" keeps the first card from offering its form again at once.
  const close = () => {
    setReason("");
    setOffer("closed");
    type({ step: "", text: "" });
    forget();
    onDone(withdrawal);
  };

  // Uses the same call as a rejection, with a fixed reason. For a cancelled withdrawal this ends
  // the hold on money that is already back in the balance. No form is open here, so there is no
  // card to give back.
  const release = () =>
    run(async () => {
      setReason("");
      const answer = await rejectWalletWithdrawal(id, "Cancelled by the customer");
      // Leaves the buttons in place with the reason beside them, so staff can press again.
      if (!answer.ok) return setReason(answer.reason);
      await reload();
      report({ ok: true, text: `The customer can use the ${taka(amountBdt)} again.` });
    });

  if (!step) {
    // The money may already have been sent when the customer cancelled.
    const maySend = status === "requested" || status === "cancelled";
    return (
      <div className={QUEUE_ACTIONS_CLASS}>
        {maySend && (
          <Button primary={status === "requested"} onClick={() => open("paid")}>
            I sent it
          </Button>
        )}
        {status === "requested" && <Button onClick={() => open("reject")}>Reject</Button>}
        {heldUntilMs > 0 && (
          <Button disabled={busy} onClick={release}>
            I didn’t send it
          </Button>
        )}
        <Problem text={reason} />
        {children}
      </div>
    );
  }

  // Checks and sending both use the trimmed text: "  9AF " counts as 3 characters, under the 4
  // that a TrxID needs.
  const text = typed.text.trim();
  // While staff's own request runs, the reload already turns the status to paid. Without `!busy`
  // the card would then warn them about their own payment. "cancelled" is left out on purpose of
  // the rule above: money that was sent can still be marked.
  const isClosed = !busy && (status === "paid" || status === "rejected");
  const confirm = (event: FormEvent) => {
    event.preventDefault();
    // The same limit that disables the button, applied to the submit itself.
    if (text.length < step.least) return;
    run(async () => {
      setReason("");
      const answer = await step.send(id, text);
      // The form and its text stay, so staff can correct or repeat the step without typing it all
      // again.
      if (!answer.ok) return setReason(answer.reason);
      // Reload first: the old card would offer the same step again.
      await reload();
      // Clears the draft and releases the card, which by now shows its new status.
      close();
      const where = withdrawMethodLabel(method).en;
      report({
        ok: true,
        text:
          key === "paid"
            ? `${taka(amountBdt)} to ${where} is marked sent, and the customer was told.`
            : `Rejected — ${taka(amountBdt)} is back in the customer’s Zem Money.`,
      });
    });
  };
  // While the form is just an offer, "Reject" stands above it and the form doesn't take the focus;
  // one opened by a press does. Once the withdrawal is closed, the alert replaces the error text.
  // If the answer to a request was lost but the row has become paid, staff read when and with
  // which TrxID it was sent, instead of a message about the failure.
  return (
    <>
      <div className={QUEUE_ACTIONS_CLASS}>
        {isOffered && <Button onClick={() => open("reject")}>Reject</Button>}
        {children}
      </div>
      <form onSubmit={confirm} className={panelClass()}>
        {status === "cancelled" && (
          <p>
            The customer has cancelled this, and the money is back in the wallet. If you have sent
            it, mark it sent: it is taken out again.
          </p>
        )}
        {isClosed && (
          <p role="alert" className="font-semibold text-live">
            {status === "paid"
              ? `${outcomeOf(withdrawal)}. If you have sent it too, ask the customer to send it back.`
              : `Rejected ${outcomeOf(withdrawal)}. The money is back in the wallet: don’t send it.`}
          </p>
        )}
        <TextField
          label={step.label}
          hint={step.hint}
          maxLength={step.most}
          value={typed.text}
          onChange={(text) => type({ step: key, text })}
        />
        <FormButtons
          busy={busy}
          disabled={isClosed || text.length < step.least}
          takesFocus={!isOffered}
          onClose={close}
        >
          {step.confirm(taka(amountBdt))}
        </FormButtons>
        {!isClosed && <Problem text={reason} />}
      </form>
    </>
  );
}

/*
 * Gives staff the call and WhatsApp links, a note and the three decisions on an open checkout:
 * confirmed, no answer or cancel. The decisions all go through decide, which holds the card, sends
 * the request and then reports the result. Success also clears the note and releases the card,
 * while a refusal keeps both the note and the hold, so that staff can try again. Using a link,
 * typing a note or toggling the cancel form holds the card as well.
 */
import { useState } from "react";
import { useDraftText } from "../../../base/use-draft-state";
import { formatDhakaClock } from "../../../lib/dhaka-dates";
import { useBusy } from "../../../lib/hooks";
import { telLink, whatsappLink } from "../../../lib/phone";
import type { Result } from "../../../lib/result";
import { inEnglish } from "../../../lib/sentence";
import { timeAgo } from "../../../lib/time-text";
import { codCallScript } from "../../../order/cod/cod-call-script";
import { COD_MAX_NO_ANSWER } from "../../../order/cod/cod-calls";
import type { CodCheckout } from "../../../order/cod/cod-checkout";
import { cancelCodCheckout, confirmCodCheckout, logNoAnswer } from "../../../order/cod/decide-cod";
import {
  BUTTON_GREEN_CLASS,
  BUTTON_PRIMARY_CLASS,
  BUTTON_SECONDARY_CLASS,
} from "../../../staff/kit/button-classes";
import type { Report } from "../../../staff/kit/DeskNotice";
import { BusyButton } from "../../../widgets/BusyButton";
import { TextField } from "../../../widgets/TextField";
import { CodCancelPanel } from "./CodCancelPanel";

/**
 * Tells the page which card staff are working on, so that it stays in the list until they finish.
 */
export type WorkOnCheckout = {
  /**
   * May be called many times for the same row, for instance on each change to the note, so holding
   * a row twice must do no harm.
   */
  onWork: (row: { id: string }) => void;
  onDone: (row: { id: string }) => void;
};

type CodCardActionsProps = WorkOnCheckout & {
  checkout: CodCheckout;
  sellerName: (sellerId: string) => string;
  now: number;
  canManage: boolean;
  report: Report;
};

/**
 * The count includes the call just logged, which is why the caller adds one to the checkout's own
 * number. If the maximum were 3, a count of 2 would read “(2/3)” and a count of 3 would point to
 * “Cancel now”.
 */
const noAnswerText = (count: number): string =>
  count >= COD_MAX_NO_ANSWER
    ? `No answer ${COD_MAX_NO_ANSWER}× — it is now in “Cancel now”.`
    : `No answer logged (${count}/${COD_MAX_NO_ANSWER}). Try again later.`;

const confirmedText = ({ sellers }: CodCheckout): string =>
  `Confirmed — ${sellers.length === 1 ? "the seller was" : `${sellers.length} sellers were`} told to pack.`;

export function CodCardActions({
  checkout,
  sellerName,
  now,
  canManage,
  report,
  onWork,
  onDone,
}: CodCardActionsProps) {
  const { key: id, buyerPhone, stage, noAnswer, nextTryMs, lastCallMs } = checkout;
  const { busy, run } = useBusy();
  // Names the decision being sent. The busy flag is shared by the three buttons, so it can't tell
  // which one should show its busy text.
  const [running, setRunning] = useState("");
  // The key of the checkout is part of the draft's name, which keeps the notes of different cards
  // apart.
  const [note, setNote] = useDraftText(`call note ${id}`);
  // After the last unanswered call the form starts open, but isOpened stays false until a click,
  // so the form doesn't take focus when the card appears.
  const [cancelling, setCancelling] = useState({ isOpen: stage === "give_up", isOpened: false });
  const hold = () => onWork({ id });
  const call = telLink(buyerPhone);
  // Depends on the call link: a number that can't be called gets no WhatsApp link either.
  const whatsapp = call && whatsappLink(buyerPhone, codCallScript(checkout, sellerName));

  // The text is used only when the answer is a plain success. If the answer says already, staff
  // read that a colleague has just noted a call.
  const decide = (
    key: "confirm" | "no answer" | "cancel",
    send: () => Promise<Result<{ already?: true }>>,
    text: string,
  ) =>
    run(async () => {
      // Must come before the request. The decision can move the checkout to another stage, and the
      // hold keeps the card in the list meanwhile.
      hold();
      setRunning(key);
      const answer = await send();
      // Leaves before the note is cleared and the card released, so nothing that staff typed is
      // lost.
      if (!answer.ok) return report({ ok: false, text: inEnglish(answer.reason) });
      setNote("");
      onDone({ id });
      report({
        ok: true,
        text: answer.data.already ? "A colleague has just noted a call to this buyer." : text,
      });
    });
  // The “no answer” button sets disabled again after spreading these props, to rule out the
  // give_up stage as well. Placed before the spread, its own value would be overwritten.
  const button = (key: string) => ({ busy: busy && running === key, disabled: busy || !canManage });

  return (
    <>
      <div className="grid grid-cols-2 gap-2">
        {call ? (
          <a href={call} onClick={hold} className={`h-11! ${BUTTON_PRIMARY_CLASS}`}>
            Call
          </a>
        ) : (
          <span className={`h-11! opacity-50 ${BUTTON_SECONDARY_CLASS}`}>Can’t call</span>
        )}
        {whatsapp ? (
          <a
            href={whatsapp}
            target="_blank"
            rel="noopener noreferrer"
            onClick={hold}
            className={`h-11! ${BUTTON_SECONDARY_CLASS}`}
          >
            WhatsApp
          </a>
        ) : (
          <span className={`h-11! opacity-50 ${BUTTON_SECONDARY_CLASS}`}>WhatsApp</span>
        )}
      </div>
      <TextField
        aria-label="Note for this call"
        placeholder="Note (optional) — e.g. call after 6 pm"
        maxLength={300}
        value={note}
        onChange={(text) => {
          hold();
          setNote(text);
        }}
      />
      <BusyButton
        {...button("confirm")}
        busyText="Confirming…"
        onClick={() =>
          decide("confirm", () => confirmCodCheckout(checkout, note), confirmedText(checkout))
        }
        look={`h-11! ${BUTTON_GREEN_CLASS}`}
      >
        Confirmed by phone
      </BusyButton>
      <div className="grid grid-cols-2 gap-2">
        <BusyButton
          {...button("no answer")}
          disabled={busy || !canManage || stage === "give_up"}
          busyText="Saving…"
          onClick={() =>
            decide("no answer", () => logNoAnswer(checkout, note), noAnswerText(noAnswer + 1))
          }
          look={`h-11! ${BUTTON_SECONDARY_CLASS}`}
        >
          No answer {noAnswer}/{COD_MAX_NO_ANSWER}
        </BusyButton>
        <button
          type="button"
          aria-expanded={cancelling.isOpen}
          disabled={busy || !canManage}
          onClick={() => {
            // Closing the form holds the card too; here only a successful decision releases it.
            hold();
            setCancelling({ isOpen: !cancelling.isOpen, isOpened: true });
          }}
          className={`h-11! ${BUTTON_SECONDARY_CLASS}`}
        >
          Cancel…
        </button>
      </div>
      {nextTryMs !== null && nextTryMs > now && (
        <p className="text-console-muted">
          Next try after {formatDhakaClock(nextTryMs)} (last call {timeAgo(lastCallMs, now)})
        </p>
      )}
      {cancelling.isOpen && (
        <CodCancelPanel
          checkout={checkout}
          isOpened={cancelling.isOpened}
          {...button("cancel")}
          onCancel={(reason) =>
            decide(
              "cancel",
              () => cancelCodCheckout(checkout, reason, note),
              "Cancelled — the stock is back on sale and the buyer has been told.",
            )
          }
        />
      )}
      {!canManage && (
        <p className="text-console-muted">
          View only — you need “manage” access to the marketplace to change orders.
        </p>
      )}
    </>
  );
}

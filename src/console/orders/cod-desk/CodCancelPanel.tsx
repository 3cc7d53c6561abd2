/*
 * Offers the reasons for cancelling as radio buttons and hands the chosen one to onCancel. The
 * request itself and the busy state belong to the caller. The checkout's stage sets the first
 * choice, and its count of unanswered calls decides whether “no answer” can be chosen.
 */
import { useId, useState } from "react";
import { focusForm } from "../../../lib/focus";
import {
  COD_CANCEL_REASONS,
  COD_MAX_NO_ANSWER,
  type CodCancelReason,
} from "../../../order/cod/cod-calls";
import type { CodCheckout } from "../../../order/cod/cod-checkout";
import { BUTTON_BASE_CLASS } from "../../../staff/kit/button-classes";
import { BusyButton } from "../../../widgets/BusyButton";

type CodCancelPanelProps = {
  checkout: CodCheckout;
  /** True if staff opened the form; after the last call it is always open. */
  isOpened: boolean;
  busy: boolean;
  disabled: boolean;
  onCancel: (reason: CodCancelReason) => void;
};

/**
 * Object.entries types the keys as plain strings, so the cast restores the reason type.
 */
const REASONS = Object.entries(COD_CANCEL_REASONS).map(([key, { label }]) => ({
  key: key as CodCancelReason,
  label,
}));

/** Cancels a checkout. The buyer reads the reason. */
export function CodCancelPanel({
  checkout,
  isOpened,
  busy,
  disabled,
  onCancel,
}: CodCancelPanelProps) {
  const { stage, noAnswer } = checkout;
  // Gives each panel its own radio group, so that panels open on several cards don't clear each
  // other's choice.
  const name = useId();
  // The stage is read only when the panel mounts; a later change of stage leaves the choice alone.
  const [reason, setReason] = useState<CodCancelReason>(
    stage === "give_up" ? "cod_no_answer" : "cod_declined",
  );
  // If the maximum were 3, a buyer with 2 unanswered calls would have this reason switched off and
  // marked “(2/3 so far)”.
  const isTooEarly = (key: CodCancelReason) =>
    key === "cod_no_answer" && noAnswer < COD_MAX_NO_ANSWER;
  // Focus moves here only after staff press the button. A panel that is open from the start must
  // not pull focus to itself.
  return (
    <fieldset
      ref={isOpened ? focusForm : null}
      className="rounded-[9px] border border-line bg-[#F9FAFB] p-3"
    >
      <legend className="px-1 font-semibold">Why cancel?</legend>
      {REASONS.map(({ key, label }) => (
        <label key={key} className="flex min-h-11 items-center gap-2">
          <input
            type="radio"
            name={name}
            checked={reason === key}
            disabled={isTooEarly(key)}
            onChange={() => setReason(key)}
            className="size-5 shrink-0 accent-console"
          />
          <span className={isTooEarly(key) ? "text-console-muted" : ""}>
            {label}
            {isTooEarly(key) && ` (${noAnswer}/${COD_MAX_NO_ANSWER} so far)`}
          </span>
        </label>
      ))}
      <BusyButton
        busy={busy}
        busyText="Cancelling…"
        disabled={disabled || isTooEarly(reason)}
        onClick={() => onCancel(reason)}
        look={`mt-1 h-11! w-full bg-live text-white ${BUTTON_BASE_CLASS}`}
      >
        Cancel order & restock
      </BusyButton>
      <p className="mt-2 text-console-muted text-xs">
        The buyer is told by email and in the app. Stock goes back on the product.
      </p>
    </fieldset>
  );
}

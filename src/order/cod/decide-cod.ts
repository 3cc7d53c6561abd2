/*
 * Sends the decisions of a Cash on Delivery desk to one operation, `codDeskAction`, whose `action`
 * field tells them apart. Each function passes on the checkout's key and a note, together with a
 * failure text of its own.
 */
import type { Sentence } from "../../lib/sentence";
import { callOperation } from "../../platform/operations";
import type { CodCancelReason } from "./cod-calls";
import type { CodCheckout } from "./cod-checkout";

const failed = (fallback: Sentence, what: string) => ({
  fallback,
  tag: `[cod desk] ${what} failed`,
  isRepeatable: true,
});

/** Records an unanswered call. */
export const logNoAnswer = ({ key, calls }: CodCheckout, note: string) =>
  callOperation(
    "codDeskAction",
    { action: "no_answer", checkout: key, callsKnown: calls.length, note },
    failed("Could not save the call. Refresh and try again.", "log call"),
  );

/**
 * Sends no `callsKnown`, unlike the logging of a call, so the operation isn't told how many calls
 * the caller had loaded.
 */
export const confirmCodCheckout = ({ key }: CodCheckout, note: string) =>
  callOperation(
    "codDeskAction",
    { action: "confirm", checkout: key, note },
    failed("Could not confirm. Refresh and try again.", "confirm"),
  );

/** Cancels a checkout and puts its goods back on sale. */
export const cancelCodCheckout = ({ key }: CodCheckout, reason: CodCancelReason, note: string) =>
  callOperation(
    "codDeskAction",
    { action: "cancel", checkout: key, reason, note },
    failed("Could not cancel. Refresh and try again.", "cancel"),
  );

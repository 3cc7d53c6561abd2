import { Notice } from "../../widgets/Notice";
import { formatBstDateTime } from "../auction-schedule";
import { isDeadlinePassed, timeLeftUntil } from "../payment-deadline";

/** Until when the winner has to pay, and what happens otherwise. */
export function PaymentDeadline({ dueAt, now }: { dueAt: number; now: number }) {
  const hasPassed = isDeadlinePassed(dueAt, now);
  return (
    <Notice tone={hasPassed ? "problem" : "warning"} role={hasPassed ? "alert" : undefined}>
      <b>Payment deadline:</b> {formatBstDateTime(dueAt)} — {timeLeftUntil(dueAt, now)}.{" "}
      {hasPassed
        ? "The deadline has passed. Pay now or contact Zemora — otherwise Zemora may cancel this win and offer the lot to the next bidder."
        : "If payment is not completed in time, Zemora may cancel this win and offer the lot to the next-highest bidder."}
    </Notice>
  );
}

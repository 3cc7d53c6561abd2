/*
 * Shows the payment deadline with the time left and the consequence of missing it. It keeps no
 * clock: the parent passes `now`, and the notice changes its wording only when it is rendered with
 * a later one.
 */
import { useLang } from "../../base/lang";
import { formatBstDateTime } from "../../lib/dhaka-dates";
import { Notice } from "../../widgets/Notice";
import { isDeadlinePassed, timeLeftUntil } from "../payment-deadline";

/** Until when the winner has to pay, and what happens otherwise. */
export function PaymentDeadline({ dueAt, now }: { dueAt: number; now: number }) {
  const { bn, t } = useLang();
  // One result drives the tone, the role and the closing text, so they switch together. The
  // `alert` role makes screen readers announce a passed deadline; before that the notice has no
  // role and doesn't interrupt.
  const hasPassed = isDeadlinePassed(dueAt, now);
  return (
    <Notice tone={hasPassed ? "problem" : "warning"} role={hasPassed ? "alert" : undefined}>
      <b>{t("Payment deadline:", "পেমেন্টের শেষ সময়:")}</b> {formatBstDateTime(dueAt, bn)} —{" "}
      {timeLeftUntil(dueAt, now, bn)}
      {t(".", "।")}{" "}
      {hasPassed
        ? t(
            "The deadline has passed. Pay now or contact Zemora — otherwise Zemora may cancel this win and offer the lot to the next bidder.",
            "পেমেন্টের সময় শেষ। এখনই পেমেন্ট করুন বা আমাদের জানান, নইলে লটটি পরের বিডারকে দেওয়া হতে পারে।",
          )
        : t(
            "If payment is not completed in time, Zemora may cancel this win and offer the lot to the next-highest bidder.",
            "সময়মতো পেমেন্ট না হলে লটটি পরের বিডারকে দেওয়া হতে পারে।",
          )}
    </Notice>
  );
}

/*
 * Renders how far an order has come, in two independent parts: a vertical list of timeline steps,
 * and a line with the courier's name, number and link. The list gets its steps from
 * `orderTimeline` and hands each one its successor, which decides the look of the line between
 * them.
 */
import { Check } from "lucide-react";
import { useLang } from "../../base/lang";
import { formatDhakaDateTime } from "../../lib/dhaka-dates";
import { safeHttpUrl } from "../../lib/links";
import { ExternalLink } from "../../widgets/ExternalLink";
import type { Order } from "../order";
import { type OrderTimelineStep, orderTimeline } from "../order-timeline";
import { ENDED_ORDER_STATUSES, isAt } from "../status";

type TrackingStepProps = { step: OrderTimelineStep; next: OrderTimelineStep | undefined };

/**
 * The connecting line is drawn by the upper step but coloured by `next.done`: with steps done,
 * done and open, the first line is accent and the second grey. The last step has no `next`, hence
 * no line. A time of 0 is not shown.
 */
function TrackingStep({ step: { label, atMs, done, current }, next }: TrackingStepProps) {
  const { bn, say } = useLang();
  return (
    <li aria-current={current ? "step" : undefined} className="relative flex gap-3 pb-5 last:pb-0">
      {next && (
        <span
          aria-hidden="true"
          className={`absolute top-6 bottom-0 left-[11px] w-0.5 ${next.done ? "bg-accent" : "bg-line-strong"}`}
        />
      )}
      <span
        aria-hidden="true"
        className={`flex size-6 shrink-0 items-center justify-center rounded-full border-2 text-white ${done ? "border-accent bg-accent" : "border-line-strong bg-white"}`}
      >
        {done && <Check size={14} strokeWidth={3} />}
      </span>
      <span className={done ? "" : "text-muted"}>
        <span className={current ? "font-bold" : ""}>{say(label)}</span>
        {atMs > 0 && (
          <span className="block text-muted text-sm tabular-nums">
            {formatDhakaDateTime(atMs, bn)}
          </span>
        )}
      </span>
    </li>
  );
}

/** The progress of an order, step by step; nothing for an ended order. */
export function OrderTrackingSteps({ order }: { order: Order }) {
  const { t } = useLang();
  // Stays below `useLang`, because React hooks must run in the same order on every render.
  if (isAt(ENDED_ORDER_STATUSES, order)) return null;
  const steps = orderTimeline(order);
  return (
    <ol aria-label={t("Tracking", "অর্ডারের অগ্রগতি")}>
      {steps.map((step, at) => (
        <TrackingStep key={step.key} step={step} next={steps[at + 1]} />
      ))}
    </ol>
  );
}

/** The courier and the tracking number. */
export function CourierTrackingLine({ order: { tracking } }: { order: Order }) {
  const { t, named } = useLang();
  // Either value is enough: without a name the general word for courier stands in, and without a
  // number that part is left out. A tracking URL alone shows nothing. Past this check `tracking`
  // can't be null, which the destructuring below relies on.
  if (!tracking?.carrierName && !tracking?.trackingNumber) return null;
  const { carrierName, trackingNumber, trackingUrl } = tracking;
  return (
    <p className="mt-4 text-sm">
      {named(carrierName) || t("Courier", "কুরিয়ার")}
      {trackingNumber && (
        <>
          {" · "}
          <b className="tabular-nums">{trackingNumber}</b>
        </>
      )}
      {safeHttpUrl(trackingUrl) && (
        <>
          {" · "}
          <ExternalLink href={trackingUrl} className="underline hover:no-underline">
            {t("Track on courier site", "কুরিয়ারের সাইটে ট্র্যাক করুন")}
          </ExternalLink>
        </>
      )}
    </p>
  );
}

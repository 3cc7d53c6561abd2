/*
 * Draws the progress of a request as a vertical list of steps. `stepState` compares each step with
 * the request's status, and its result decides the mark, the connecting line, the fading and the
 * "IN PROGRESS" label. The component keeps no state, so a changed request is enough to redraw it.
 */
import { Check } from "lucide-react";
import { orderShortRef } from "../../order/order-ref";
import { Pill } from "../../staff/kit/Pill";
import { Panel } from "../../widgets/Panel";
import { type ShopRequest, shopRequestStyle } from "../shop-request";
import { type JourneyStepState, SHOP_TRACK_STEPS, stepState } from "./journey";

/**
 * The `Record` type requires classes for each state, so a new state can't be left without a look.
 */
const MARKS: Record<JourneyStepState, string> = {
  done: "border-success bg-success text-white",
  active: "border-ink bg-ink",
  waiting: "border-line-strong bg-white text-sm",
};

/**
 * Hidden from screen readers, which learn the current step from `aria-current` on the list item
 * instead.
 */
const StepMark = ({ state, icon }: { state: JourneyStepState; icon: string }) => (
  <span
    aria-hidden="true"
    className={`flex size-9 shrink-0 items-center justify-center rounded-full border ${MARKS[state]}`}
  >
    {state === "done" && <Check size={18} strokeWidth={3} />}
    {state === "active" && (
      <span className="size-2.5 rounded-full bg-white motion-safe:animate-pulse" />
    )}
    {state === "waiting" && icon}
  </span>
);

/** The progress of a request, from the form to the delivery. */
export function JourneyTimeline({ request }: { request: ShopRequest }) {
  const { id, status, productName, courierName, trackingNumber } = request;
  // Gives "REDX · RX-1", or "Courier · RX-1" without a courier name. Without a tracking number it
  // is falsy, and the delivery step shows its usual text.
  const parcel = trackingNumber && `${courierName.toUpperCase() || "Courier"} · ${trackingNumber}`;
  return (
    <Panel
      title="Journey Timeline"
      aside={<Pill {...shopRequestStyle(status)} />}
      className="bg-white"
    >
      <p className="wrap-anywhere mb-5">
        Order <b>{orderShortRef(id)}</b>
        <span className="block text-muted">{productName}</span>
      </p>
      <ol>
        {SHOP_TRACK_STEPS.map((step, at) => {
          // In a cancelled request every step is waiting, so the whole list is faded and the pill
          // above tells why.
          const state = stepState(step, status);
          const isLast = at === SHOP_TRACK_STEPS.length - 1;
          return (
            <li
              key={step.key}
              aria-current={state === "active" ? "step" : undefined}
              className={`relative flex gap-3 ${isLast ? "" : "pb-5"} ${state === "waiting" ? "opacity-40" : ""}`}
            >
              {state === "done" && !isLast && (
                <span
                  aria-hidden="true"
                  className="absolute top-9 bottom-0 left-[17px] w-0.5 bg-success"
                />
              )}
              <StepMark state={state} icon={step.icon} />
              <div className="wrap-anywhere min-w-0">
                {state === "active" && (
                  <p className="font-bold text-muted text-xs tracking-wider">IN PROGRESS</p>
                )}
                <h3 className={`text-base ${state === "done" ? "text-success" : ""}`}>
                  {step.title}
                </h3>
                <p className="text-muted text-sm">
                  {(step.key === "delivery" && parcel) || step.text}
                </p>
              </div>
            </li>
          );
        })}
      </ol>
    </Panel>
  );
}

/*
 * Draws the numbered progress row of the listing flow, with the order, the labels and the
 * `ListingStep` type all coming from one table.
 */
import { Check } from "lucide-react";
import { useLang } from "../../base/lang";

/**
 * The order of the keys is the order on the screen, and a new key also widens `ListingStep`.
 */
const STEPS = {
  form: { en: "Item details", bn: "পণ্যের তথ্য" },
  confirm: { en: "Confirm", bn: "দেখে নেওয়া" },
  done: { en: "Done", bn: "শেষ" },
};

export type ListingStep = keyof typeof STEPS;

/** Shows the current step. */
export function ListingSteps({ current }: { current: ListingStep }) {
  const { t, say } = useLang();
  // The cast is needed because `Object.keys` returns plain strings.
  const steps = Object.keys(STEPS) as ListingStep[];
  // For "confirm" this is 1: the first step gets a check mark, the second shows 2 and is marked as
  // current, and the third shows a plain 3.
  const reached = steps.indexOf(current);
  return (
    <ol aria-label={t("Listing steps", "লট দেওয়ার ধাপ")} className="flex">
      {steps.map((step, at) => (
        <li
          key={step}
          aria-current={at === reached ? "step" : undefined}
          className={`relative flex flex-1 flex-col items-center gap-1 text-center text-sm ${at === reached ? "font-semibold" : "text-muted"}`}
        >
          {at > 0 && (
            <span
              aria-hidden="true"
              className={`absolute top-4 right-1/2 h-0.5 w-full ${at <= reached ? "bg-auction" : "bg-line-strong"}`}
            />
          )}
          <span
            className={`z-10 flex size-8 items-center justify-center rounded-full font-semibold ${at <= reached ? "bg-auction text-auction-on" : "border border-line-strong bg-white"}`}
          >
            {at < reached ? <Check size={18} role="img" aria-label="✓" /> : at + 1}
          </span>
          {say(STEPS[step])}
        </li>
      ))}
    </ol>
  );
}

/*
 * Shows the delivery cost of one line as either the suggestion or the text staff typed, and marks
 * which of the two applies. The choice hangs on `deliveryTouched`, not on whether the text is
 * empty: a touched field that has been cleared stays empty. Typing sets the text and the flag
 * together, and the reset button clears both, so the suggestion returns.
 */
import { RotateCcw } from "lucide-react";
import { numberText } from "../../../lib/numbers";
import type { QuoteFormLine } from "../../../older/quotation/line-pricing";
import { TextField } from "../../../widgets/TextField";
import { LINE_FIELD } from "./line-field";

type LineDeliveryProps = {
  line: QuoteFormLine;
  /** Used while the field is empty. */
  suggestedBDT: number;
  /**
   * Text and flag travel in one change, so a line isn't left with typed text that still counts as
   * a suggestion.
   */
  onChange: (changes: Pick<QuoteFormLine, "deliveryBDT" | "deliveryTouched">) => void;
};

/** Delivery cost of a line, with a suggested value. */
export const LineDelivery = ({
  line: { deliveryBDT, deliveryTouched },
  suggestedBDT,
  onChange,
}: LineDeliveryProps) => (
  <>
    <TextField
      aria-label="Delivery ৳"
      inputMode="numeric"
      clean={numberText}
      className={LINE_FIELD}
      value={deliveryTouched ? deliveryBDT : String(suggestedBDT)}
      onChange={(typed) => onChange({ deliveryBDT: typed, deliveryTouched: true })}
    />
    <span className="flex min-h-6 items-center whitespace-nowrap font-semibold text-[10px]">
      {deliveryTouched ? (
        <>
          <span className="text-[#92400E]">CUSTOM</span>
          <button
            type="button"
            title="Reset to suggested"
            aria-label="Reset to suggested"
            onClick={() => onChange({ deliveryBDT: "", deliveryTouched: false })}
            className="relative flex size-6 items-center justify-center rounded hover:bg-alt pointer-coarse:after:absolute pointer-coarse:after:-inset-2.5"
          >
            <RotateCcw size={12} aria-hidden="true" />
          </button>
        </>
      ) : (
        <span className="text-console-muted">SUGGESTED</span>
      )}
    </span>
  </>
);

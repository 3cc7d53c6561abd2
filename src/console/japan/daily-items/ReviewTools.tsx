/*
 * Offers a switch for the review filter and a date limit. Both values live in the parent's view:
 * the controls report a changed key through `onChange`, and no item is filtered here. While the
 * review is on, the bar changes its colours and explains which items are listed.
 */
import { X } from "lucide-react";
import { Button } from "../../../staff/kit/Button";
import { TextField } from "../../../widgets/TextField";
import type { ItemView } from "./item-list";

type ReviewToolsProps = {
  /**
   * `cutoff` is the text of the date field. When it is empty, the clear button and the date part
   * of the explanation disappear.
   */
  view: ItemView;
  /**
   * Shown as a badge on the button, and left out at 0.
   */
  flagged: number;
  onChange: (changes: Partial<ItemView>) => void;
};

/** Finds items that may be tests or were added automatically. */
export function ReviewTools({ view: { only, cutoff }, flagged, onChange }: ReviewToolsProps) {
  // Read from the view, so button, colours and explanation agree. Pressing the button switches
  // between "review" and "all" and leaves the cutoff as it is.
  const isReview = only === "review";
  return (
    <div
      className={`flex flex-wrap items-center gap-3 rounded-2xl border px-4 py-3 lg:rounded-[9px] lg:py-0.5 ${isReview ? "border-warning-line bg-warning-tint" : "border-line bg-white"}`}
    >
      <Button
        aria-pressed={isReview}
        onClick={() => onChange({ only: isReview ? "all" : "review" })}
      >
        {isReview ? "Reviewing auto/test items" : "Review auto/test items"}
        {flagged > 0 && (
          <span className="rounded-full bg-warning px-1.5 text-[11px] text-white tabular-nums">
            {flagged}
          </span>
        )}
      </Button>
      <div className="flex items-center gap-2">
        <TextField
          label="Added before"
          isInline
          type="date"
          value={cutoff}
          onChange={(cutoff) => onChange({ cutoff })}
        />
        {cutoff && (
          <button
            type="button"
            aria-label="Clear date"
            onClick={() => onChange({ cutoff: "" })}
            className="flex size-9 items-center justify-center text-console-muted hover:text-console-heading pointer-coarse:size-11"
          >
            <X size={16} aria-hidden="true" />
          </button>
        )}
      </div>
      {isReview && (
        <p className="basis-full">
          Only items flagged as likely auto-added or test data are shown: extension or automation
          source, a name like test or FX Rate, no photo or a placeholder image address
          {cutoff && `, or added before ${cutoff}`}.<b> Nothing is deleted automatically</b> — tick
          the items you really want gone and use the Delete button of the selection bar.
        </p>
      )}
    </div>
  );
}

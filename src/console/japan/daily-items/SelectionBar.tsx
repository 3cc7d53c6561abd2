/*
 * A sticky bar that applies one action to the whole selection. It knows the number of selected
 * items but not the items themselves, so the parent has to work out which ones an action concerns.
 * Actions go through `run`, and while `busy` is set their buttons are disabled; clearing the
 * selection stays possible, even without the right to manage.
 */
import { useState } from "react";
import { useBusy } from "../../../lib/hooks";
import { PRICING_CATEGORIES } from "../../../pricing/categories";
import { Button } from "../../../staff/kit/Button";
import { Choice } from "../../../staff/kit/Choice";
import type { BulkAction } from "./change-daily-items";
import { CATEGORY_OPTIONS } from "./daily-item-form";

type SelectionBarProps = {
  count: number;
  canManage: boolean;
  /**
   * The promise is returned to `run`, so don't drop it when wrapping this call.
   */
  onAct: (action: BulkAction) => Promise<void>;
  onClear: () => void;
};

const ACTIONS = [
  ["publish", "Publish"],
  ["show", "Show"],
  ["hide", "Hide"],
  ["sell", "Mark Sold"],
] as const;

/** What can be done with all selected items at once; it stays in view. */
export function SelectionBar({ count, canManage, onAct, onClear }: SelectionBarProps) {
  const { busy, run } = useBusy();
  // Changing the category does nothing to the items until "Set Category" sends it.
  const [category, setCategory] = useState<string>(PRICING_CATEGORIES[0] ?? "default");
  // Builds a button for a fixed action as well as for the category object, so they share the same
  // lock and the same check of `canManage`.
  const button = (label: string, action: BulkAction) => (
    <Button key={label} disabled={busy || !canManage} onClick={() => run(() => onAct(action))}>
      {label}
    </Button>
  );
  return (
    <div className="sticky top-bar z-10 flex items-center gap-2 overflow-x-auto rounded-2xl [scrollbar-width:thin] bg-console p-3 text-white">
      <b className="mr-1 whitespace-nowrap tabular-nums">{count} selected</b>
      {ACTIONS.map(([action, label]) => button(label, action))}
      <div className="flex shrink-0 gap-2">
        <div className="w-40">
          <Choice
            label="New category"
            value={category}
            options={CATEGORY_OPTIONS}
            onChange={setCategory}
          />
        </div>
        {button("Set Category", { category })}
      </div>
      {button("Delete", "delete")}
      <button
        type="button"
        onClick={onClear}
        className="ml-auto min-h-9 shrink-0 px-3 font-semibold hover:underline pointer-coarse:min-h-11"
      >
        Clear
      </button>
    </div>
  );
}

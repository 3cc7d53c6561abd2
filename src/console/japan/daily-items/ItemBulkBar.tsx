/*
 * Lets staff act on the selected items together. An action button hands its action to `onAct`
 * inside `run`, and the `busy` flag from the same hook disables these buttons together, so a
 * second action can't be started while the flag is set. The category button sends an object with
 * the category held in local state, the others send a plain word.
 */
import { useState } from "react";
import { useBusy } from "../../../lib/hooks";
import { PRICING_CATEGORIES } from "../../../pricing/categories";
import { BulkBar } from "../../../staff/kit/BulkBar";
import { Button } from "../../../staff/kit/Button";
import { Select } from "../../../widgets/Select";
import type { DailyItemsAction } from "./change-daily-items";
import { CATEGORY_OPTIONS } from "./daily-item-form";

type ItemBulkBarProps = {
  count: number;
  canManage: boolean;
  onAct: (action: DailyItemsAction) => Promise<void>;
  onClear: () => void;
};

const ACTIONS = [
  ["publish", "Publish"],
  ["show", "Show"],
  ["hide", "Hide"],
  ["sell", "Mark Sold"],
] as const;

/** Actions for all selected items. */
export function ItemBulkBar({ count, canManage, onAct, onClear }: ItemBulkBarProps) {
  const { busy, run } = useBusy();
  // Falls back to "default" when the category list is empty, so the state starts as a string.
  const [category, setCategory] = useState<string>(PRICING_CATEGORIES[0] ?? "default");
  // A plain function called while rendering, not a component. The label doubles as the React key,
  // so labels in ACTIONS must differ.
  const button = (label: string, action: DailyItemsAction) => (
    <Button key={label} disabled={busy || !canManage} onClick={() => run(() => onAct(action))}>
      {label}
    </Button>
  );
  return (
    <BulkBar>
      <div className="flex flex-wrap items-center gap-2">
        <b className="mr-1 text-console-heading">{count} selected</b>
        {ACTIONS.map(([action, label]) => button(label, action))}
        <div className="flex shrink-0 gap-2">
          <div className="w-40">
            <Select
              aria-label="New category"
              value={category}
              options={CATEGORY_OPTIONS}
              onChange={setCategory}
            />
          </div>
          {button("Set Category", { category })}
        </div>
        {button("Delete", "delete")}
        <Button onClick={onClear}>Clear</Button>
      </div>
    </BulkBar>
  );
}

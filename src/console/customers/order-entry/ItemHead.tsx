/*
 * Draws the heading above one item in a list, with a button to remove it when the parent allows
 * that.
 */
import { Trash2 } from "lucide-react";

type ItemHeadProps = {
  /** Position in the list, from 0. */
  at: number;
  /** Missing if this is the only item. */
  onRemove: (() => void) | undefined;
};

/**
 * Counts from 1 for people, so at 0 reads "Item 1". The button's label repeats the number, because
 * its icon is hidden from screen readers.
 */
export const ItemHead = ({ at, onRemove }: ItemHeadProps) => (
  <div className="flex min-h-9 items-center justify-between gap-3">
    <h2 className="text-base text-console-heading">Item {at + 1}</h2>
    {onRemove && (
      <button
        type="button"
        aria-label={`Remove item ${at + 1}`}
        onClick={onRemove}
        className="flex size-9 items-center justify-center rounded-[9px] text-console-muted hover:bg-alt hover:text-console-heading pointer-coarse:size-11"
      >
        <Trash2 size={17} aria-hidden="true" />
      </button>
    )}
  </div>
);

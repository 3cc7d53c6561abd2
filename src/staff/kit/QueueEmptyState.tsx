/*
 * Fills the place of an empty list with a text and, where a reset is possible, a button for it.
 */
import { AdminCard } from "./AdminCard";
import { BUTTON_SECONDARY_CLASS } from "./button-classes";
import { EmptyState } from "./EmptyState";

type QueueEmptyStateProps = {
  /**
   * Says why there is nothing to see.
   */
  text: string;
  /** Shows all there is; only where something is left out. */
  onReset?: (() => void) | false;
  resetText?: string;
};

/**
 * `onReset` may be false, so a caller can pass a condition joined with `&&`; no button is drawn
 * then.
 */
export const QueueEmptyState = ({
  text,
  onReset,
  resetText = "Show everything",
}: QueueEmptyStateProps) => (
  <AdminCard className="pb-10 text-center">
    <EmptyState text={text} />
    {onReset && (
      <button type="button" onClick={onReset} className={BUTTON_SECONDARY_CLASS}>
        {resetText}
      </button>
    )}
  </AdminCard>
);

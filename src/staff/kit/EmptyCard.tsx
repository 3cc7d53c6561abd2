import { AdminCard } from "./AdminCard";
import { BUTTON_SECONDARY_CLASS } from "./button-classes";
import { EmptyState } from "./EmptyState";

type EmptyCardProps = {
  text: string;
  /** Shows all there is; only where something is left out. */
  onReset?: (() => void) | null;
  resetText?: string;
};

/** Stands where a list would. */
export const EmptyCard = ({ text, onReset, resetText = "Show everything" }: EmptyCardProps) => (
  <AdminCard className={onReset ? "pb-10 text-center" : ""}>
    <EmptyState text={text} />
    {onReset && (
      <button type="button" onClick={onReset} className={BUTTON_SECONDARY_CLASS}>
        {resetText}
      </button>
    )}
  </AdminCard>
);

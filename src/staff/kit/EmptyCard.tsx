import { AdminCard } from "./AdminCard";
import { Button } from "./Button";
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
    {onReset && <Button onClick={onReset}>{resetText}</Button>}
  </AdminCard>
);

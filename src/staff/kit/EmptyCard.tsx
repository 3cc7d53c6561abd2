import { AdminCard } from "./AdminCard";
import { Button } from "./Button";
import { EmptyState } from "./EmptyState";

type EmptyCardProps = {
  text: string;
  /** Clears the filters. Pass null when nothing is filtered out. */
  onReset?: (() => void) | null;
  resetText?: string;
};

/** Shown in place of an empty list. */
export const EmptyCard = ({ text, onReset, resetText = "Show everything" }: EmptyCardProps) => (
  <AdminCard className={onReset ? "pb-10 text-center" : ""}>
    <EmptyState text={text} />
    {onReset && <Button onClick={onReset}>{resetText}</Button>}
  </AdminCard>
);

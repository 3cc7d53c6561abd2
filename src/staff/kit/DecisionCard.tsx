import type { ReactNode } from "react";
import { Problem } from "../../widgets/FormError";

type DecisionCardProps = {
  /** What staff need to know to decide. */
  children: ReactNode;
  decision: ReactNode;
  more?: ReactNode;
  canManage: boolean;
  /** Shown to members who may only view. */
  viewOnly?: string;
  /** Why the last decision was refused. */
  problem: string;
  /** Colour of the left edge; shows the state at a glance. */
  edge?: string;
  isPicked?: boolean;
};

const LOOK =
  "relative rounded-2xl border bg-white p-4 md:grid md:grid-cols-[minmax(0,1fr)_16rem] md:gap-6 max-md:min-h-[calc(100dvh-var(--spacing-bar)-3rem)]";

/** On a phone, the buttons stick to the lower edge while their card is in view. */
const BAR =
  "max-md:pointer-events-none max-md:absolute max-md:inset-x-0 max-md:top-64 max-md:bottom-0 max-md:flex max-md:flex-col max-md:justify-end";

/**
 * A card with a decision to make. Its buttons are always in the same place, so that staff can
 * decide card after card without moving the pointer.
 */
export function DecisionCard({
  children,
  decision,
  more,
  canManage,
  viewOnly = 'View-only access — ask a Master Admin for "manage" permission on Marketplace to approve or reject.',
  problem,
  edge,
  isPicked = false,
}: DecisionCardProps) {
  const hasNotes = problem !== "" || !canManage;
  return (
    <article
      style={{ borderLeftColor: edge }}
      className={`${LOOK} ${edge ? "border-l-4" : ""} ${isPicked ? "border-console" : "border-line"} ${hasNotes ? "max-md:pb-36" : "max-md:pb-20"}`}
    >
      <div className="wrap-anywhere max-md:**:scroll-mb-24 grid min-w-0 grid-cols-1 content-start gap-3">
        {children}
      </div>
      <div className="grid content-start gap-3 max-md:mt-3">
        <div className={BAR}>
          <div className="grid gap-2 max-md:pointer-events-auto max-md:sticky max-md:bottom-0 max-md:rounded-b-2xl max-md:border-line max-md:border-t max-md:bg-white max-md:p-3">
            <Problem text={problem} />
            {!canManage && <p className="text-console-muted text-xs">{viewOnly}</p>}
            <div className="grid gap-2 empty:hidden max-md:flex max-md:flex-wrap max-md:*:h-11 max-md:*:first:grow">
              {decision}
            </div>
          </div>
        </div>
        {more}
      </div>
    </article>
  );
}

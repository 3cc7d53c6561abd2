import type { ReactNode } from "react";
import { Problem } from "../../widgets/FormError";

type DecisionCardProps = {
  /** What staff have to know. */
  children: ReactNode;
  /** The buttons. */
  decision: ReactNode;
  /** Below them, where there is room. */
  more?: ReactNode;
  canManage: boolean;
  /** Why the last decision was refused. */
  problem: string;
};

/**
 * One thing that staff decide about. Its buttons stand where those of the next card come to stand when
 * it has gone: at the right edge, on a phone at the lower one, which each card reaches.
 */
export const DecisionCard = ({
  children,
  decision,
  more,
  canManage,
  problem,
}: DecisionCardProps) => (
  <article className="rounded-2xl border border-line bg-white p-4 max-md:flex max-md:min-h-[calc(100dvh-var(--spacing-bar)-3rem)] max-md:flex-col max-md:gap-3 md:grid md:grid-cols-[minmax(0,1fr)_16rem] md:gap-6">
    <div className="wrap-anywhere grid min-w-0 grid-cols-1 content-start gap-3">{children}</div>
    <div className="grid content-start gap-3 max-md:contents">
      <div className="grid gap-2 max-md:sticky max-md:bottom-0 max-md:order-1 max-md:-mx-4 max-md:mt-auto max-md:-mb-4 max-md:rounded-b-2xl max-md:border-line max-md:border-t max-md:bg-white max-md:p-3">
        <Problem text={problem} />
        {!canManage && (
          <p className="text-console-muted text-xs">
            View-only access — ask a Master Admin for "manage" permission on Marketplace to approve
            or reject.
          </p>
        )}
        <div className="grid gap-2 max-md:grid-cols-[minmax(0,1fr)_auto] max-md:*:h-11">
          {decision}
        </div>
      </div>
      {more}
    </div>
  </article>
);

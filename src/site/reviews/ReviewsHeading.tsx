/*
 * Draws the heading row that the review sections share: title and subtitle together, with an
 * optional action beside them that wraps below when space is short.
 */
import type { ReactNode } from "react";

type ReviewsHeadingProps = {
  /** The id that the section uses as its label. */
  id: string;
  title: string;
  subtitle: string;
  action?: ReactNode;
};

export const ReviewsHeading = ({ id, title, subtitle, action }: ReviewsHeadingProps) => (
  <div className="mb-5 flex flex-wrap items-end justify-between gap-x-6 gap-y-1">
    <div>
      <h2 id={id} className="scroll-mt-44 text-lg">
        {title}
      </h2>
      <p className="mt-1 text-muted">{subtitle}</p>
    </div>
    {action}
  </div>
);

import type { ReactNode } from "react";
import { Skeleton } from "../../widgets/ListStates";

type ReviewQuoteProps = {
  /** Shown above the text: the stars and the source. */
  head: ReactNode;
  text: string;
  /** The author, the product and the date. Empty ones are skipped. */
  facts: string[];
};

/** A card with a review. */
export const ReviewQuote = ({ head, text, facts }: ReviewQuoteProps) => (
  <li className="flex flex-col gap-3 rounded-card border border-line p-5">
    <div className="flex flex-wrap items-center gap-x-3 gap-y-1 font-semibold text-sm">{head}</div>
    <blockquote className="whitespace-pre-line">“{text}”</blockquote>
    <p className="mt-auto text-muted text-sm">{facts.filter(Boolean).join(" · ")}</p>
  </li>
);

/** Placeholders for three reviews. */
export const QuoteSkeleton = () => (
  <div className={QUOTE_GRID}>
    <Skeleton className="h-40" />
    <Skeleton className="h-40" />
    <Skeleton className="h-40" />
  </div>
);

export const QUOTE_GRID = "grid gap-4 sm:grid-cols-2 lg:grid-cols-3";

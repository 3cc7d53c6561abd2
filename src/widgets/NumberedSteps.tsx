/*
 * Lays out steps as an ordered list in a grid, each with its number in a circle. The circle is
 * hidden from screen readers, because the list already conveys the order.
 */
import type { ReactNode } from "react";

/**
 * The title is also the React key, so no two steps of one list may share it.
 */
type Step = { title: string; text: ReactNode };

type NumberedStepsProps = {
  steps: readonly Step[];
  /** Sets how many steps are in a row. */
  className?: string;
};

/** A numbered list of steps. */
export const NumberedSteps = ({ steps, className = "" }: NumberedStepsProps) => (
  <ol className={`grid gap-5 ${className}`}>
    {steps.map(({ title, text }, at) => (
      <li key={title} className="flex gap-3">
        <span
          aria-hidden="true"
          className="flex size-8 shrink-0 items-center justify-center rounded-full bg-action font-bold text-action-on text-sm"
        >
          {at + 1}
        </span>
        <div className="min-w-0">
          <h3 className="pt-1 text-base">{title}</h3>
          <div className="mt-1 text-muted text-sm">{text}</div>
        </div>
      </li>
    ))}
  </ol>
);

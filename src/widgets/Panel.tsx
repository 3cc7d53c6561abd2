/*
 * Draws a bordered section with a heading and room for something beside it.
 */
import { type ReactNode, useId } from "react";

type PanelProps = {
  title: string;
  /** Shown next to the heading. */
  aside?: ReactNode;
  className?: string;
  children: ReactNode;
};

/** A box with a heading. */
export function Panel({ title, aside, className = "", children }: PanelProps) {
  // Ties the section to its heading, which gives it an accessible name. Being unique, it lets
  // several panels stand on one page.
  const id = useId();
  return (
    <section
      aria-labelledby={id}
      className={`min-w-0 rounded-card border border-line p-4 md:p-5 ${className}`}
    >
      <div className="mb-3 flex flex-wrap items-center justify-between gap-x-4 gap-y-1">
        <h2 id={id} className="text-base">
          {title}
        </h2>
        {aside}
      </div>
      {children}
    </section>
  );
}

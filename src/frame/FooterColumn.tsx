/*
 * Shows a titled block of links that is permanently open from 640 px and folds below that width.
 * The open state is kept here, separately for each column.
 */
import { ChevronDown } from "lucide-react";
import { type ReactNode, useId, useState } from "react";
import { useMediaQuery } from "../lib/hooks";

/** A heading with links; on phones the heading opens and closes them. */
export function FooterColumn({ title, children }: { title: string; children: ReactNode }) {
  const [open, setOpen] = useState(false);
  // This is the width of the `sm` classes used around the columns, so folding and grid change
  // together.
  const isWide = useMediaQuery("(min-width: 640px)");
  // Several columns are on one page, so each needs its own id for `aria-controls`.
  const contentId = useId();

  // This return has to stay below the hooks, because React needs the same hooks in each render,
  // also when the window changes its width.
  if (isWide) {
    return (
      <div>
        <h2 className="mb-2 text-sm">{title}</h2>
        {children}
      </div>
    );
  }
  return (
    <div className="border-white/15 border-b">
      <h2 className="text-base">
        <button
          type="button"
          aria-expanded={open}
          aria-controls={contentId}
          onClick={() => setOpen(!open)}
          className="flex min-h-12 w-full items-center justify-between text-left"
        >
          {title}
          <ChevronDown
            size={20}
            aria-hidden="true"
            className={`text-white/60 transition-transform motion-reduce:transition-none ${open ? "rotate-180" : ""}`}
          />
        </button>
      </h2>
      <div id={contentId} hidden={!open} className="pb-3">
        {children}
      </div>
    </div>
  );
}

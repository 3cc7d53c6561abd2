/*
 * A notice that shows one summary line and opens to reveal more. The caller holds `isOpen`, and
 * the whole line is the button that asks for a change. Closed, the box can share a row with
 * others; open, it takes the full width.
 */
import { ChevronDown } from "lucide-react";
import type { ReactNode } from "react";
import { Notice } from "../../widgets/Notice";

type WorkBoxProps = {
  tone?: "warning" | "info";
  /** One line with the amount of work. */
  summary: ReactNode;
  isOpen: boolean;
  /**
   * Gets no argument: the caller flips the state.
   */
  onToggle: () => void;
  /**
   * Mounted only while open, so state held inside is lost on closing.
   */
  children: ReactNode;
};

/** Extra work above a list, such as unmatched payments: one line that expands. */
export const WorkBox = ({
  tone = "warning",
  summary,
  isOpen,
  onToggle,
  children,
}: WorkBoxProps) => (
  <Notice
    tone={tone}
    className={
      isOpen ? "basis-full" : "grow basis-80 max-sm:basis-36 lg:basis-auto lg:rounded-[9px] lg:py-0"
    }
  >
    <button
      type="button"
      aria-expanded={isOpen}
      onClick={onToggle}
      className="-my-2 flex min-h-11 w-full lg:my-0 lg:min-h-8 items-center justify-between gap-3 text-left"
    >
      <span className="lg:whitespace-nowrap">{summary}</span>
      <ChevronDown
        size={18}
        aria-hidden="true"
        className={`shrink-0 ${isOpen ? "rotate-180" : ""}`}
      />
    </button>
    {isOpen && <div className="mt-2 grid grid-cols-1 gap-3">{children}</div>}
  </Notice>
);

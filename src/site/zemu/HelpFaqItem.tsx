/*
 * Renders one FAQ entry as a list row whose question button shows or hides the answer. The row
 * keeps no open state of its own: it calls onToggle and waits for the parent to pass a new open,
 * which is how HelpTab keeps at most one answer open.
 */
import { ChevronDown } from "lucide-react";
import { useId } from "react";
import { useLang } from "../../base/lang";
import type { FaqEntry } from "../help/faq";

type HelpFaqItemProps = {
  entry: FaqEntry;
  open: boolean;
  onToggle: () => void;
  onNeedHelp: () => void;
};

export function HelpFaqItem({ entry, open, onToggle, onNeedHelp }: HelpFaqItemProps) {
  const { t } = useLang();
  // Differs for each row. The button refers to it only while the row is open, because a closed row
  // has no answer element for aria-controls to point at.
  const answer = useId();
  return (
    <li className="border-line border-b last:border-0">
      <button
        type="button"
        aria-expanded={open}
        aria-controls={open ? answer : undefined}
        onClick={onToggle}
        className="flex min-h-11 w-full items-center gap-2 py-2.5 text-left font-semibold text-sm"
      >
        <span className="min-w-0 flex-1">{entry.q}</span>
        <ChevronDown
          size={18}
          aria-hidden="true"
          className={`shrink-0 text-muted transition-transform ${open ? "rotate-180" : ""}`}
        />
      </button>
      {open && (
        <div id={answer} className="pb-3 text-sm">
          <p className="text-muted">{entry.a}</p>
          <button
            type="button"
            onClick={onNeedHelp}
            className="mt-1 min-h-11 font-semibold text-accent underline underline-offset-2"
          >
            {t("Still need help? Ask Zemu", "আরও সাহায্য দরকার? Zemu-কে জিজ্ঞেস করুন")}
          </button>
        </div>
      )}
    </li>
  );
}

/*
 * Draws one question as a button with its answer below. The component has no state: the parent
 * passes open and reacts to onToggle, which lets it keep one answer open at a time. A closed
 * answer stays in the document and is hidden by a class, so the print and noscript styles can
 * bring it back without rendering anything new.
 */
import { useLang } from "../../base/lang";
import { CopyLink } from "../pages/CopyLink";
import { EYEBROW } from "../pages/info-look";
import type { FaqEntry } from "./faq";

/**
 * id must be unique on the page and usable in an address. It goes on the list item, where a link
 * with that hash scrolls to, and with "-answer" added it names the element that aria-controls
 * points to. The same id is handed to CopyLink.
 */
type QuestionItemProps = { id: string; entry: FaqEntry; open: boolean; onToggle: () => void };

/**
 * A question that opens its answer. All answers are visible in print and without scripts. Distant
 * ones render only when they come near.
 */
export function QuestionItem({ id, entry, open, onToggle }: QuestionItemProps) {
  const { named } = useLang();
  // The scroll margin keeps a linked question clear of what sticks to the top of the window. As
  // content-visibility skips distant items, the intrinsic size of 71px reserves their height until
  // they have been drawn once; it should be near the height of a closed item, or the scroll bar
  // jumps. CopyLink is mounted only while the answer is open and so does not appear in print under
  // closed ones.
  return (
    <li
      id={id}
      className="scroll-mt-20 break-inside-avoid border-page-line border-b [contain-intrinsic-size:auto_71px] [content-visibility:auto] last:border-0 md:scroll-mt-44 print:border-0"
    >
      <button
        type="button"
        aria-expanded={open}
        aria-controls={`${id}-answer`}
        onClick={onToggle}
        className="-outline-offset-2 flex min-h-13 w-full items-center gap-3 rounded-card px-4 py-2 text-left max-md:text-sm md:px-5 print:min-h-0 print:p-0"
      >
        <span className="min-w-0 flex-1">
          <span className={`block ${EYEBROW}`}>{named(entry.category)}</span>
          <span className="block font-semibold">{entry.q}</span>
        </span>
        <span
          aria-hidden="true"
          className={`text-page-muted text-xl leading-none transition-transform print:hidden ${open ? "rotate-45" : ""}`}
        >
          +
        </span>
      </button>
      <div
        id={`${id}-answer`}
        className={`px-4 pb-2 md:px-5 noscript:block print:block print:px-0 ${open ? "" : "hidden"}`}
      >
        <p className="max-w-[68ch] text-page-muted">{entry.a}</p>
        {open && <CopyLink id={id} what="answer" />}
      </div>
    </li>
  );
}

/*
 * Shows a table of contents that follows the reader through a long text. On each scroll the
 * positions of the sections are measured in the document, the last one reached becomes the current
 * entry, and the list marks it while the phone bar shows its title. Whether the list is open is
 * kept apart from that and matters on narrower windows. The entries must stand in page order, with
 * ids that match elements on the page.
 */
import { ChevronDown, List } from "lucide-react";
import { useEffect, useRef, useState } from "react";
import { Link } from "react-router";
import { useDismiss } from "../../lib/hooks";

type Entry = { id: string; title: string };

/** The tolerance for treating a section as reached, in pixels. */
const NEAR_PX = 8;

function isReached({ id }: Entry): boolean {
  const section = document.getElementById(id);
  // An entry without an element counts as not reached, so it is passed over instead of stopping
  // the search.
  if (!section) return false;
  // A jump to a section stops with its top at the scroll margin, not at the window's edge, so that
  // is the line to measure from. The computed value is text such as "80px", from which parseFloat
  // takes 80; a top of 85 then counts as reached (up to 88), one of 95 doesn't.
  const place = Number.parseFloat(getComputedStyle(section).scrollMarginTop);
  return section.getBoundingClientRect().top <= place + NEAR_PX;
}

/** Returns the section that the reader has reached. */
function useCurrentEntry(entries: Entry[]): Entry | undefined {
  const [current, setCurrent] = useState<Entry>();
  useEffect(() => {
    // Sections that have been scrolled past still count as reached, so the last match is the
    // current one. With tops at -900, 60 and 700 and a margin of 80, the second wins. Above the
    // first section the result is undefined.
    const update = () => setCurrent(entries.findLast(isReached));
    // Needed because a page may open in the middle of the text, before any scroll event has fired.
    update();
    window.addEventListener("scroll", update, { passive: true });
    return () => window.removeEventListener("scroll", update);
  }, [entries]);
  return current;
}

type ContentsProps = {
  /**
   * Their ids serve as list keys and link targets, so they must be unique.
   */
  entries: Entry[];
  label: string;
  /** The query that opens the page in this language. */
  search?: string;
};

/**
 * The table of contents of a long text, always visible: a bar that opens on phones, a column on
 * wider windows.
 */
export function Contents({ entries, label, search }: ContentsProps) {
  const current = useCurrentEntry(entries);
  const [open, setOpen] = useState(false);
  const nav = useRef<HTMLElement>(null);
  // The ref sits on the nav, which encloses both the bar and its list.
  useDismiss(nav, open, () => setOpen(false));
  // On narrower windows the wrapper has no box of its own, so the phone bar can stick for the
  // length of the surrounding text. From xl it is a column of full height in which the nav sticks.
  return (
    <div className="contents xl:absolute xl:inset-y-0 xl:right-full xl:block xl:w-52 xl:pr-6">
      <nav
        ref={nav}
        aria-label={label}
        className="sticky top-0 z-10 -mx-4 mb-4 md:relative md:mx-0 xl:sticky xl:top-44 print:hidden"
      >
        <button
          type="button"
          aria-expanded={open}
          onClick={() => setOpen(!open)}
          className="flex min-h-12 w-full items-center gap-2.5 border-page-line border-y bg-page px-4 text-left font-semibold text-sm xl:hidden"
        >
          <List size={18} aria-hidden="true" className="shrink-0" />
          <span className="min-w-0 flex-1 truncate">{current?.title ?? label}</span>
          <ChevronDown
            size={18}
            aria-hidden="true"
            className={`shrink-0 transition-transform ${open ? "rotate-180" : ""}`}
          />
        </button>
        <ul
          className={`absolute inset-x-0 top-full max-h-[70vh] overflow-y-auto border border-page-line bg-page py-2 text-sm xl:static xl:block ${open ? "" : "hidden"}`}
        >
          {entries.map(({ id, title }) => (
            <li key={id}>
              <Link
                to={{ search, hash: id }}
                aria-current={id === current?.id ? "location" : undefined}
                onClick={() => setOpen(false)}
                className="flex min-h-11 items-center px-4 py-1.5 text-page-muted hover:text-page-ink aria-[current]:font-semibold aria-[current]:text-page-ink xl:min-h-9"
              >
                {title}
              </Link>
            </li>
          ))}
        </ul>
      </nav>
    </div>
  );
}

import { ChevronDown, List } from "lucide-react";
import { useEffect, useRef, useState } from "react";
import { Link } from "react-router";
import { useDismiss } from "../../lib/hooks";

type Entry = { id: string; title: string };

/** A section that is so far from the place where links lead to counts as reached. */
const NEAR_PX = 8;

function isReached({ id }: Entry): boolean {
  const section = document.getElementById(id);
  if (!section) return false;
  const place = Number.parseFloat(getComputedStyle(section).scrollMarginTop);
  return section.getBoundingClientRect().top <= place + NEAR_PX;
}

/** The section that the reader has come to. */
function useCurrentEntry(entries: Entry[]): Entry | undefined {
  const [current, setCurrent] = useState<Entry>();
  useEffect(() => {
    const update = () => setCurrent(entries.findLast(isReached));
    update();
    window.addEventListener("scroll", update, { passive: true });
    return () => window.removeEventListener("scroll", update);
  }, [entries]);
  return current;
}

type ContentsProps = {
  entries: Entry[];
  label: string;
  /** What the page's address needs to open in this language. */
  search?: string;
};

/**
 * The headings of a long text, at hand wherever the reader is: a bar that opens on a phone, a column
 * beside the text where there is room.
 */
export function Contents({ entries, label, search }: ContentsProps) {
  const current = useCurrentEntry(entries);
  const [open, setOpen] = useState(false);
  const nav = useRef<HTMLElement>(null);
  useDismiss(nav, open, () => setOpen(false));
  return (
    <div className="max-xl:contents xl:absolute xl:inset-y-0 xl:right-full xl:w-52 xl:pr-6 print:hidden">
      <nav
        ref={nav}
        aria-label={label}
        className="z-10 mb-4 max-md:sticky max-md:top-0 max-md:-mx-4 max-xl:relative xl:sticky xl:top-44 print:hidden"
      >
        <button
          type="button"
          aria-expanded={open}
          onClick={() => setOpen(!open)}
          className="flex min-h-12 w-full items-center gap-2.5 border-page-line bg-page px-4 text-left font-semibold text-sm max-md:border-y md:rounded-2xl md:border xl:hidden"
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
          className={`overflow-y-auto text-sm max-xl:absolute max-xl:inset-x-0 max-xl:top-full max-xl:max-h-[70vh] max-xl:border-page-line max-xl:border-b max-xl:bg-page max-xl:py-2 xl:max-h-[calc(100vh-13rem)] xl:rounded-2xl xl:border xl:border-page-line xl:bg-page-panel xl:py-2 ${open ? "" : "max-xl:hidden"}`}
        >
          {entries.map(({ id, title }) => (
            <li key={id}>
              <Link
                to={{ search, hash: id }}
                aria-current={id === current?.id ? "location" : undefined}
                onClick={() => setOpen(false)}
                className="flex min-h-11 items-center px-4 py-1.5 text-page-muted hover:text-page-ink aria-[current]:font-semibold aria-[current]:text-page-ink xl:min-h-9 xl:border-transparent xl:border-l-2 xl:px-3 xl:aria-[current]:border-page-ink"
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

/*
 * Shows a list of questions that can be searched, narrowed to a category and opened one at a time.
 * The outer component reads the hash of the address and uses it as the key of the inner one, which
 * holds the search, the category and the open answer as state. Entries pass through findAnswers
 * and then the category filter, and what remains is drawn as QuestionItem elements. answerId
 * connects the parts: its result is the React key, the element's id, the marker of the open answer
 * and the target of links.
 */
import { useState } from "react";
import { useLocation } from "react-router";
import { useLang } from "../../base/lang";
import { counted } from "../../lib/words";
import { TextField } from "../../widgets/TextField";
import { PANEL } from "../pages/info-look";
import type { FaqEntry } from "./faq";
import { findAnswers } from "./find-answers";
import { QuestionItem } from "./QuestionItem";
import { useShownAnswer } from "./use-shown-answer";

/** Returns the id of an answer for links: "how-do-i-get-a-refund". Every question is unique. */
export const answerId = ({ q }: Pick<FaqEntry, "q">): string =>
  q
    .toLowerCase()
    .replace(/['’]/g, "")
    .replace(/[^a-z0-9]+/g, "-")
    .replace(/^-|-$/g, "");

/**
 * Stands for "no category filter" in the state and is also the label's key. A real category must
 * not have this name: its button would share a React key with this one, and choosing it would show
 * the whole list.
 */
const ALL = "All";

/**
 * The names in categories become buttons in the order given and are compared with entry.category
 * exactly, before any translation. An entry whose category is not among them can still be found
 * under "All".
 */
type QuestionBrowserProps = {
  entries: readonly FaqEntry[];
  categories: readonly string[];
  /** Shows the categories beside the list on wide windows. */
  hasSideBar?: boolean;
};

/**
 * On narrow windows the buttons stay in one row that scrolls sideways. The negative margin and the
 * equal padding let that row run to the edges of the window while its first button lines up with
 * the text. From the md width on, the buttons wrap instead.
 */
const ROW =
  "-mx-4 flex min-w-0 gap-2 overflow-x-auto px-4 py-2 [scrollbar-width:none] md:mx-0 md:flex-wrap md:overflow-visible md:px-0 print:hidden";

/** On phones the categories stay visible while the list scrolls. */
const SIDE_BAR =
  "max-md:sticky max-md:top-0 max-md:z-10 max-md:bg-white lg:sticky lg:top-36 lg:max-h-[calc(100dvh-10rem)] lg:flex-col lg:flex-nowrap lg:gap-1 lg:self-start lg:overflow-y-auto lg:py-0";

/**
 * A list of questions with search and categories. One answer is open at a time, and a link can
 * open one.
 */
export function QuestionBrowser(props: QuestionBrowserProps) {
  // The hash includes its "#", which slice(1) removes: "#where-is-the-dhaka-office" becomes
  // "where-is-the-dhaka-office". Without a hash the result is an empty string, which means that no
  // answer is open.
  const { hash } = useLocation();
  // A new link to an answer resets the search and category, so that the answer is visible.
  return <Browser key={hash} linked={hash.slice(1)} {...props} />;
}

/**
 * linked is the id of the answer to open at the start, in the form that answerId returns, or an
 * empty string. An id that belongs to no entry leaves the list closed.
 */
type BrowserProps = QuestionBrowserProps & { linked: string };

function Browser({ entries, categories, hasSideBar, linked }: BrowserProps) {
  const [category, setCategory] = useState(ALL);
  const [search, setSearch] = useState("");
  // Holds one id, which is why opening an answer closes the one before. useState reads linked only
  // when the component mounts, so a new link takes effect through the changed key in
  // QuestionBrowser. Following a link with the same hash again does not remount, and an answer
  // closed by hand stays closed.
  const [open, setOpen] = useState(linked);
  const { t, named } = useLang();
  const shown = useShownAnswer();
  // An entry has to pass both the text search and the category. The open id is not adjusted here,
  // so an answer that is filtered out is open again when it returns to the list.
  const found = findAnswers(entries, search, shown).filter(
    (entry) => category === ALL || entry.category === category,
  );
  // Counts in entries rather than in found, so the numbers on the buttons stay the same during a
  // search. With the FAQ that is 100 for "All" and 10 for a category, even if the search leaves
  // one question.
  const countOf = (name: string) =>
    name === ALL ? entries.length : entries.filter((entry) => entry.category === name).length;

  // The status paragraph stays mounted, because screen readers announce changes inside an existing
  // status region more reliably than a newly added one. It is visible only when nothing was found.
  // Otherwise it is for screen readers alone, and it stays empty while there is no search text.
  // The list hides itself when it has no items, so that no empty panel remains.
  return (
    <>
      <TextField
        type="search"
        aria-label={t("Search Help Center questions", "হেল্প সেন্টারের প্রশ্ন খুঁজুন")}
        value={search}
        onChange={setSearch}
        placeholder={t("Search questions...", "বাংলায়ও খুঁজতে পারেন, যেমন রিফান্ড")}
        className="print:hidden"
      />
      <div
        className={`mt-3 grid grid-cols-1 gap-x-10 gap-y-3 md:gap-y-4 ${hasSideBar ? "lg:mt-8 lg:grid-cols-[17rem_minmax(0,1fr)]" : ""}`}
      >
        <fieldset className={`${ROW} ${hasSideBar ? SIDE_BAR : ""}`}>
          <legend className="sr-only">{t("Categories", "ক্যাটাগরি")}</legend>
          {[ALL, ...categories].map((name) => (
            <button
              key={name}
              type="button"
              aria-pressed={name === category}
              onClick={() => setCategory(name)}
              className={`min-h-11 shrink-0 whitespace-nowrap rounded-full border px-4 text-left font-medium text-sm transition-colors md:min-h-9 md:pointer-coarse:min-h-11 ${
                name === category
                  ? "border-page-ink bg-page-ink text-page"
                  : `border-page-line bg-page-panel hover:border-page-muted ${hasSideBar ? "lg:whitespace-normal lg:border-transparent" : ""}`
              }`}
            >
              {name === ALL ? t("All", "সব") : named(name)} ({countOf(name)})
            </button>
          ))}
        </fieldset>
        <div>
          <p role="status" className={found.length > 0 ? "sr-only" : "py-12 text-center"}>
            {found.length === 0
              ? t("No questions match your search.", "এমন কোনো প্রশ্ন পাওয়া যায়নি।")
              : search &&
                t(`${counted(found.length, "question")} found`, `${found.length}টি প্রশ্ন পাওয়া গেছে`)}
          </p>
          <ul className={`empty:hidden print:grid print:gap-2 print:border-0 ${PANEL}`}>
            {found.map((entry) => {
              // Taken from the entry as listed, before the result of shown is spread over it, so
              // links do not depend on the wording displayed. answerId keeps only a-z and 0-9:
              // "Where is the Dhaka office?" gives "where-is-the-dhaka-office", while a question
              // purely in Bengali script would give an empty id, the same value that means "none
              // open".
              const key = answerId(entry);
              return (
                <QuestionItem
                  key={key}
                  id={key}
                  entry={{ ...entry, ...shown(entry) }}
                  open={key === open}
                  onToggle={() => setOpen(key === open ? "" : key)}
                />
              );
            })}
          </ul>
        </div>
      </div>
    </>
  );
}

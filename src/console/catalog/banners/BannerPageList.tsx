/*
 * Lists the pages that can have banners and reports the one clicked through `onSelect`. The parent
 * owns the selection and the counts, while the search text and the departments opened by hand are
 * kept here. On every render `findDepartments` gets both and returns the departments to show, with
 * their open state.
 */
import { ChevronRight } from "lucide-react";
import { useState } from "react";
import { Pill } from "../../../staff/kit/Pill";
import { GREEN, GREY } from "../../../staff/kit/pill-colors";
import { QueueSearch } from "../../../staff/kit/QueueSearch";
import { type BannerPage, findDepartments, HOME_PAGE, SERVICE_PAGES } from "./banner-pages";

/** Live and total number of banners by page. */
export type BannerCounts = ReadonlyMap<string, { live: number; all: number }>;

type BannerPageListProps = {
  /**
   * Compared by identity, so it must be the same object that `banner-pages` exports. A copy with
   * equal fields would not be highlighted.
   */
  selected: BannerPage;
  onSelect: (page: BannerPage) => void;
  /**
   * Looked up by page key. A page without an entry simply shows no pill.
   */
  counts: BannerCounts;
};

/** All pages that can have banners. */
export function BannerPageList({ selected, onSelect, counts }: BannerPageListProps) {
  const [search, setSearch] = useState("");
  // Keys of the departments opened with their arrow. Departments that are open for another reason
  // are not in it.
  const [opened, setOpened] = useState<ReadonlySet<string>>(new Set());
  // The callback asks for a department to be open if it was opened by hand or holds the selected
  // subpage, so the selection isn't hidden in a closed group.
  const departments = findDepartments(
    search,
    ({ page, subpages }) => opened.has(page.key) || subpages.includes(selected),
  );
  // Adds the key if it is absent and removes it if present.
  const toggle = (key: string) => {
    // Works on a copy, because React skips the update when it gets the same set object back.
    const next = new Set(opened);
    // `delete` returns false if the key wasn't there, which means the department has to be opened.
    // With "a" in the set, toggling "a" leaves it empty, while toggling "b" gives "a" and "b".
    if (!next.delete(key)) next.add(key);
    setOpened(next);
  };
  // Shared by the home page, service pages, departments and subpages, so selection and counts work
  // alike for them.
  const entry = (page: BannerPage) => (
    <PageEntry
      page={page}
      count={counts.get(page.key)}
      isSelected={page === selected}
      onSelect={onSelect}
    />
  );

  return (
    <>
      <div className="p-3">
        <QueueSearch
          label="Find a category"
          q={search}
          onQ={setSearch}
          placeholder="Find a category…"
        />
      </div>
      <nav
        aria-label="Banner pages"
        className="zm-admin-scroll max-h-80 overflow-y-auto px-3 pb-3 lg:max-h-[calc(100dvh-7rem)]"
      >
        {entry(HOME_PAGE)}
        <Heading>Service pages</Heading>
        <ul>
          {SERVICE_PAGES.map((page) => (
            <li key={page.key}>{entry(page)}</li>
          ))}
        </ul>
        <Heading>Zem Shop categories</Heading>
        <ul>
          {departments.map(({ page, subpages, isOpen }) => (
            <li key={page.key}>
              <div className="flex items-center">
                <button
                  type="button"
                  aria-expanded={isOpen}
                  aria-label={`${isOpen ? "Hide" : "Show"} ${page.label} subcategories`}
                  onClick={() => toggle(page.key)}
                  className="flex size-9 shrink-0 items-center justify-center rounded-[9px] hover:bg-alt pointer-coarse:size-11"
                >
                  <ChevronRight
                    size={16}
                    aria-hidden="true"
                    className={`transition-transform ${isOpen ? "rotate-90" : ""}`}
                  />
                </button>
                {entry(page)}
              </div>
              {isOpen && (
                <ul className="ml-9">
                  {subpages.map((subpage) => (
                    <li key={subpage.key}>{entry(subpage)}</li>
                  ))}
                </ul>
              )}
            </li>
          ))}
        </ul>
      </nav>
    </>
  );
}

/**
 * This constant and `PageEntry` stand below the component that uses them. That works because they
 * are read during rendering, after the module has loaded.
 */
const Heading = ({ children }: { children: string }) => (
  <h2 className="mt-4 mb-1 px-2 text-console-muted text-xs">{children}</h2>
);

type PageEntryProps = {
  page: BannerPage;
  /**
   * Shown as live/all: 1 live of 3 gives a green "1/3", and 0 of 2 gives a grey "0/2". Undefined
   * hides the pill.
   */
  count: { live: number; all: number } | undefined;
  isSelected: boolean;
  onSelect: (page: BannerPage) => void;
};

const PageEntry = ({ page, count, isSelected, onSelect }: PageEntryProps) => (
  <button
    type="button"
    aria-current={isSelected ? "true" : undefined}
    onClick={() => onSelect(page)}
    className={`flex min-h-9 w-full min-w-0 items-center justify-between gap-2 rounded-[9px] px-2 py-1 text-left pointer-coarse:min-h-11 ${
      isSelected ? "bg-console font-semibold text-white" : "hover:bg-alt"
    }`}
  >
    {page.label}{" "}
    {count && <Pill label={`${count.live}/${count.all}`} {...(count.live > 0 ? GREEN : GREY)} />}
  </button>
);

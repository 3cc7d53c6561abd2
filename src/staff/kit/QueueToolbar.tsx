import { Search, X } from "lucide-react";
import type { ComponentProps } from "react";
import { INPUT_CLASS } from "./button-classes";
import { SegmentedTabs } from "./SegmentedTabs";

type QueueToolbarProps<Sort extends string, Filter extends string> = {
  q: string;
  onQ: (text: string) => void;
  placeholder: string;
  sort: Sort;
  onSort: (sort: Sort) => void;
  sorts: readonly { key: Sort; label: string }[];
  tabs: ComponentProps<typeof SegmentedTabs<Filter>>["options"];
  filter: Filter;
  onFilter: (filter: Filter) => void;
};

/** Search, order and states of a queue; the page keeps what is chosen. */
export function QueueToolbar<Sort extends string, Filter extends string>({
  q,
  onQ,
  placeholder,
  sort,
  onSort,
  sorts,
  tabs,
  filter,
  onFilter,
}: QueueToolbarProps<Sort, Filter>) {
  return (
    <div className="grid grid-cols-1 gap-2">
      <div className="flex flex-wrap gap-2">
        <div className="relative min-w-0 grow basis-64">
          <Search
            size={16}
            aria-hidden="true"
            className="pointer-events-none absolute inset-y-0 left-3 my-auto text-console-muted"
          />
          <input
            type="search"
            aria-label="Search"
            placeholder={placeholder}
            value={q}
            onChange={({ target }) => onQ(target.value)}
            className={`${INPUT_CLASS} px-9 [&::-webkit-search-cancel-button]:hidden`}
          />
          {q && (
            <button
              type="button"
              aria-label="Clear search"
              onClick={() => onQ("")}
              className="absolute inset-y-0 right-0 flex w-11 items-center justify-center text-console-muted hover:text-console-heading"
            >
              <X size={16} aria-hidden="true" />
            </button>
          )}
        </div>
        <label className="flex items-center gap-2 whitespace-nowrap text-console-muted text-sm">
          Sort
          <select
            value={sort}
            onChange={({ target }) => onSort(target.value as Sort)}
            className={INPUT_CLASS}
          >
            {sorts.map(({ key, label }) => (
              <option key={key} value={key}>
                {label}
              </option>
            ))}
          </select>
        </label>
      </div>
      <SegmentedTabs label="Status" value={filter} onChange={onFilter} options={tabs} />
    </div>
  );
}

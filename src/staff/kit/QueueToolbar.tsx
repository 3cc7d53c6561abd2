/*
 * Puts the search field, the sort menu and the status tabs of a queue into one block, side by side
 * on wide screens. It holds no state: search text and filter come from `view`, the sort order from
 * its own props, and each change goes straight back through `setQ`, `onSort` or `choose`.
 */
import type { ComponentProps } from "react";
import { Select } from "../../widgets/Select";
import { QueueSearch } from "./QueueSearch";
import { SegmentedTabs } from "./SegmentedTabs";
import type { QueueView } from "./use-queue";

type QueueToolbarProps<Sort extends string, Filter extends string> = {
  /**
   * Only these four members are needed, so a caller without a full queue view can pass just them.
   */
  view: Pick<QueueView<Filter>, "q" | "setQ" | "filter" | "choose">;
  placeholder: string;
  sort: Sort;
  onSort: (sort: Sort) => void;
  sorts: readonly { key: Sort; label: string }[];
  /**
   * Borrowed from `SegmentedTabs`, so the keys must belong to `Filter`.
   */
  tabs: ComponentProps<typeof SegmentedTabs<Filter>>["options"];
  /** The selected tab, if the filter has no tab of its own. */
  tab?: Filter;
  /** Hides the counts until the records have loaded. */
  loading?: boolean;
};

export function QueueToolbar<Sort extends string, Filter extends string>({
  view: { q, setQ, filter, choose },
  placeholder,
  sort,
  onSort,
  sorts,
  tabs,
  tab,
  loading = false,
}: QueueToolbarProps<Sort, Filter>) {
  // `tab` only decides which tab looks selected; a press still hands the pressed key to `choose`.
  // While loading, the tabs are rebuilt without `count`, since a 0 would read as a real result.
  return (
    <div className="grid grid-cols-1 gap-2 lg:grid-cols-[26rem_minmax(0,1fr)]">
      <div className="flex gap-2 sm:max-lg:flex-wrap">
        <QueueSearch q={q} onQ={setQ} placeholder={placeholder} />
        <Select
          label={<span className="max-sm:sr-only">Sort</span>}
          isInline
          value={sort}
          options={sorts.map(({ key, label }) => [key, label] as const)}
          onChange={onSort}
          className="text-console-muted max-sm:w-28 max-sm:shrink-0 max-sm:[&>:first-child]:pr-0"
        />
      </div>
      <SegmentedTabs
        label="Status"
        value={tab ?? filter}
        onChange={choose}
        options={loading ? tabs.map(({ key, label }) => ({ key, label })) : tabs}
      />
    </div>
  );
}

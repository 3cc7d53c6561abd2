import type { ComponentProps, ReactNode } from "react";
import type { LiveList } from "../../platform/live";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { AdminFrame } from "./AdminFrame";
import { AdminPageHeader } from "./AdminPageHeader";
import { EmptyCard } from "./EmptyCard";
import { FilterTiles } from "./FilterTiles";
import { LoadingQueue } from "./QueueRows";
import { QueueToolbar } from "./QueueToolbar";
import type { QueueView } from "./use-queue";

type QueuePageProps<Sort extends string, Filter extends string> = Omit<
  ComponentProps<typeof QueueToolbar<Sort, Filter>>,
  "loading"
> & {
  title: string;
  subtitle: ReactNode;
  /** Buttons beside the title. */
  actions?: ReactNode;
  /** Shown above the tiles. */
  summary?: ReactNode;
  view: QueueView<Filter>;
  tiles: ComponentProps<typeof FilterTiles<Filter>>["tiles"];
  /** Shown between the toolbar and the list. */
  notice?: ReactNode;
  /** Records of the queue, for the loading and error states. */
  list: LiveList<unknown>;
  /** True when the queue is empty, whatever the filter. Hides tiles and toolbar. */
  isIdle?: boolean;
  loadingText?: string;
  failure: string;
  /** Text for an empty list; false while the list has rows. */
  empty: string | false;
  resetText?: string;
  children: ReactNode;
  /** Shown below the list, even if it is empty. */
  after?: ReactNode;
};

/** Layout of a desk with a work queue: tiles, search, sorting, filters and the list. */
export function QueuePage<Sort extends string, Filter extends string>({
  title,
  subtitle,
  actions,
  summary,
  tiles,
  notice,
  list,
  isIdle = false,
  loadingText,
  failure,
  empty,
  resetText,
  children,
  after,
  ...toolbar
}: QueuePageProps<Sort, Filter>) {
  const { view } = toolbar;
  return (
    <AdminFrame title={title}>
      <AdminPageHeader title={title} subtitle={subtitle} actions={actions} />
      {summary}
      {!isIdle && (
        <>
          <FilterTiles
            tiles={tiles}
            loading={list.loading}
            value={view.filter}
            onChoose={view.toggle}
          />
          <QueueToolbar {...toolbar} loading={list.loading} />
        </>
      )}
      {notice}
      {children && (
        <WhenLoaded of={list} failure={failure} skeleton={<LoadingQueue text={loadingText} />}>
          {children}
          {empty && <EmptyCard text={empty} onReset={view.reset} resetText={resetText} />}
        </WhenLoaded>
      )}
      {after}
    </AdminFrame>
  );
}

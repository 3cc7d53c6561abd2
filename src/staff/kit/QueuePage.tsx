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
  /** Stands above the tiles. */
  summary?: ReactNode;
  view: QueueView<Filter>;
  tiles: ComponentProps<typeof FilterTiles<Filter>>["tiles"];
  /** Stands between the toolbar and the list. */
  notice?: ReactNode;
  /** What the queue is made of. */
  list: LiveList<unknown>;
  /** Nothing waits at all: there is nothing to choose from. */
  isIdle?: boolean;
  loadingText?: string;
  failure: string;
  /** Said where the list has nothing to show. */
  empty: string | false;
  resetText?: string;
  /** The list. */
  children: ReactNode;
  /** Stands below it, whatever it shows. */
  after?: ReactNode;
};

/** A desk where work waits: its tiles, search, order and states, and the list that they choose from. */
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

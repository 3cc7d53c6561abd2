import type { ReactNode } from "react";
import { useLang } from "../base/lang";
import { useElapsed } from "../lib/hooks";
import type { Sentence } from "../lib/sentence";
import { SECOND_MS } from "../lib/time";
import type { LiveState } from "../platform/live";
import { FailedState, Skeleton } from "./ListStates";

type Source = Pick<LiveState, "loading" | "failed"> &
  Partial<Pick<LiveState, "retry">> & { rows?: readonly unknown[]; value?: unknown };

type WhenLoadedProps = {
  /** The live reads that the content needs. */
  of: Source | Source[];
  /** Shown while loading. Give it the shape of the content. */
  skeleton?: ReactNode;
  /** Names what could not be loaded. */
  failure?: Sentence;
  /** Shown instead of the content when there is nothing to show. */
  empty?: ReactNode;
  /** By default, true when no read has found anything. */
  isEmpty?: boolean;
  children: ReactNode;
};

/**
 * Shows the content when its data has loaded; otherwise a placeholder, an error or the empty
 * state.
 */
export function WhenLoaded({ of, skeleton, failure, empty, isEmpty, children }: WhenLoadedProps) {
  const sources = [of].flat();
  const failed = sources.filter((source) => source.failed);
  if (failed.length > 0) {
    const canRetry = failed.some(({ retry }) => retry);
    const retry = () => {
      for (const source of failed) source.retry?.();
    };
    return <FailedState text={failure} onRetry={canRetry ? retry : undefined} />;
  }
  if (sources.some((source) => source.loading)) return <Loading>{skeleton ?? <Rows />}</Loading>;
  if (empty !== undefined && (isEmpty ?? sources.every(foundNothing))) return empty;
  return children;
}

const foundNothing = ({ rows, value }: Source): boolean =>
  rows ? rows.length === 0 : value === null;

/** After this time, a text explains that loading takes longer. */
const PATIENCE_MS = 8 * SECOND_MS;

function Loading({ children }: { children: ReactNode }) {
  const { t } = useLang();
  const isSlow = useElapsed(PATIENCE_MS);
  return (
    <>
      {isSlow && (
        <p role="status" className="px-4 py-3 text-center text-muted text-sm">
          {t(
            "No answer yet. Check your connection; this page goes on by itself.",
            "এখনো উত্তর আসেনি। ইন্টারনেট সংযোগ দেখুন; সংযোগ এলে পেজটি নিজে থেকেই খুলবে।",
          )}
        </p>
      )}
      <div aria-busy="true">{children}</div>
    </>
  );
}

const Rows = () => (
  <div className="grid gap-2">
    <Skeleton className="h-10" />
    <Skeleton className="h-10" />
    <Skeleton className="h-10" />
  </div>
);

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
  /** What the content is made of: one or several live reads. */
  of: Source | Source[];
  /** Shown while loading, in the shape of the content. */
  skeleton?: ReactNode;
  /** What could not be loaded, if it needs a name. */
  failure?: Sentence;
  /** Stands in for the content when there is nothing to show. */
  empty?: ReactNode;
  /** Whether there is nothing to show; unless given, when none of the reads has found anything. */
  isEmpty?: boolean;
  children: ReactNode;
};

/** Shows what has been read, or what stands in its place while it loads, after a failure and when it is empty. */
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

/** Nobody should look at grey shapes for longer without a word. */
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

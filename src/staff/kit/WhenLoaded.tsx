/*
 * Shows its children once every source has loaded, and a retry or placeholder until then.
 */
import type { ReactNode } from "react";
import { FailedState, Skeleton } from "../../widgets/ListStates";

type Live = { loading: boolean; failed: boolean; retry: () => void };

/** Waits for what the content is made of: one or several live queries. */
export function WhenLoaded({ of, children }: { of: Live | Live[]; children: ReactNode }) {
  // Accepts one source or a list alike.
  const sources = [of].flat();
  // Failure is checked before loading, so an error shows even while another source is still on its
  // way.
  const failed = sources.filter((source) => source.failed);
  if (failed.length > 0) {
    return (
      <FailedState
        onRetry={() => {
          // Sources that succeeded keep their data and are not asked again.
          for (const source of failed) source.retry();
        }}
      />
    );
  }
  if (!sources.some((source) => source.loading)) return children;
  return (
    <div aria-busy="true" className="grid gap-2">
      <Skeleton className="h-10" />
      <Skeleton className="h-10" />
      <Skeleton className="h-10" />
    </div>
  );
}

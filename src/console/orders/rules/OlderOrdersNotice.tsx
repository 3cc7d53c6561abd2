/*
 * Tells staff whether older orders are still loading or could not be loaded, and offers another
 * try after a failure.
 */
import type { LiveState } from "../../../platform/live";
import { Button } from "../../../staff/kit/Button";
import { Spinner } from "../../../widgets/BusyButton";

/** Warns that totals may still change while older orders load. */
export function OlderOrdersNotice({ whole: { loading, failed, retry } }: { whole: LiveState }) {
  // Failure is checked first, so it shows even if `loading` is also set.
  if (failed) {
    return (
      <span role="alert" className="flex items-center gap-2 font-medium text-live">
        Older orders are missing here.
        <Button onClick={retry}>Try again</Button>
      </span>
    );
  }
  // When nothing loads, this gives `false`, which React renders as nothing.
  return (
    loading && (
      <span role="status" className="flex items-center gap-2 text-console-muted">
        <Spinner /> Adding older orders…
      </span>
    )
  );
}

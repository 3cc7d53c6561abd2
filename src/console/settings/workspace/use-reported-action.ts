import { useBusy } from "../../../lib/hooks";
import type { Result } from "../../../lib/result";
import { inEnglish } from "../../../lib/sentence";
import type { DeskMessage } from "../../../staff/kit/DeskNotice";

/** Shows the result of the last action. Null clears it. */
export type ReportMessage = (message: DeskMessage | null) => void;

/**
 * Runs one action at a time and shows its result. `failed` is the beginning of the error message.
 */
export function useReportedAction(report: ReportMessage) {
  const { busy, run } = useBusy();
  return {
    busy,
    act: <Data>(
      action: () => Promise<Result<Data>>,
      failed: string,
      done: (data: Data) => string,
    ): Promise<void> =>
      run(async () => {
        report(null);
        const result = await action();
        report(
          result.ok
            ? { ok: true, text: done(result.data) }
            : { ok: false, text: failed + inEnglish(result.reason) },
        );
      }),
  };
}

import { useBusy } from "../../../lib/hooks";
import type { Result } from "../../../lib/result";
import { inEnglish } from "../../../lib/sentence";
import type { DeskMessage } from "../../../staff/kit/DeskNotice";

/** Shows how the last action went; nothing while one runs. */
export type ReportMessage = (message: DeskMessage | null) => void;

/** Does one thing at a time and announces how it went; `failed` opens the sentence of a failure. */
export function useReported(report: ReportMessage) {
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

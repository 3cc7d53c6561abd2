import { useLang } from "../../../base/lang";
import { useBusy } from "../../../lib/hooks";
import type { Result } from "../../../lib/result";

/** How the last action went; null before one and while one runs. */
export type Message = { tone: "success" | "problem"; text: string } | null;

export type Announce = (message: Message) => void;

/** Does one thing at a time and announces how it went; `failed` opens the sentence of a failure. */
export function useAnnounced(announce: Announce) {
  const { say } = useLang();
  const { busy, run } = useBusy();
  return {
    busy,
    act: <Data>(
      action: () => Promise<Result<Data>>,
      failed: string,
      done: (data: Data) => string,
    ): Promise<void> =>
      run(async () => {
        announce(null);
        const result = await action();
        announce(
          result.ok
            ? { tone: "success", text: done(result.data) }
            : { tone: "problem", text: failed + say(result.reason) },
        );
      }),
  };
}

import { useState } from "react";
import { useBusy } from "../lib/hooks";
import type { Result } from "../lib/result";
import type { Sentence } from "../lib/sentence";

export type BidStep = {
  /** True while a step is being sent; no other can start. */
  busy: boolean;
  /**
   * Sends a step to the back end and shows the result. `done` is the message for success, if the
   * page itself doesn't show it. Returns whether the step succeeded.
   */
  take: <Data>(
    step: () => Promise<Result<Data>>,
    done?: (data: Data) => Sentence,
  ) => Promise<boolean>;
};

type Outcome = { ok: boolean; text: Sentence };

const NOTHING: Outcome = { ok: true, text: "" };

/** The steps that a customer can take with a bid request, and the result of the last one. */
export function useBidStep(): BidStep & { outcome: Outcome } {
  const { busy, run } = useBusy();
  const [outcome, setOutcome] = useState(NOTHING);
  return {
    busy,
    outcome,
    async take(step, done = () => "") {
      let ok = false;
      await run(async () => {
        setOutcome(NOTHING);
        const answer = await step();
        ok = answer.ok;
        setOutcome({ ok, text: answer.ok ? done(answer.data) : answer.reason });
      });
      return ok;
    },
  };
}

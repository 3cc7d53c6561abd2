import { useState } from "react";
import { useBusy } from "../lib/hooks";
import type { Result } from "../lib/result";
import type { Sentence } from "../lib/sentence";

export type BidStep = {
  /** One of the steps is being taken: no other can begin. */
  busy: boolean;
  /**
   * Asks the back end for a step and tells how it went; `done` says it in words where the page itself
   * doesn't show it. Answers whether it was taken.
   */
  take: <Data>(
    step: () => Promise<Result<Data>>,
    done?: (data: Data) => Sentence,
  ) => Promise<boolean>;
};

type Outcome = { ok: boolean; text: Sentence };

const NOTHING: Outcome = { ok: true, text: "" };

/** The steps that a customer can take with a bid, and how the last one went. */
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

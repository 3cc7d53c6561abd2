import { useState } from "react";
import { useBusy } from "../../lib/hooks";
import type { Result } from "../../lib/result";
import type { Sentence } from "../../lib/sentence";

/** The seller's actions on one lot: only one runs at a time, and the last error is kept. */
export function useRowActions() {
  const [running, setRunning] = useState("");
  const [problem, setProblem] = useState<Sentence>("");
  const { busy, run } = useBusy();
  return {
    problem,
    act: (name: string, action: () => Promise<Result<unknown>>) =>
      run(async () => {
        setRunning(name);
        setProblem("");
        const result = await action();
        if (!result.ok) setProblem(result.reason);
      }),
    /** The state of an action's button. */
    stateOf: (name: string) => ({ busy: busy && running === name, disabled: busy }),
  };
}

export type RowActions = ReturnType<typeof useRowActions>;

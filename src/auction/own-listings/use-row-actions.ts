import { useState } from "react";
import { useBusy } from "../../lib/hooks";
import type { Result } from "../../lib/result";
import type { Sentence } from "../../lib/sentence";

/** What a seller has pressed on one lot: one action at a time, and why the last one was refused. */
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
    /** For the button of an action. */
    stateOf: (name: string) => ({ busy: busy && running === name, disabled: busy }),
  };
}

export type RowActions = ReturnType<typeof useRowActions>;

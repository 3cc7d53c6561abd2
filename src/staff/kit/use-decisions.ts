import { useCallback, useState } from "react";
import { announce } from "../../base/announce";
import type { Result } from "../../lib/result";
import { inEnglish } from "../../lib/sentence";

type Refusal = { name: string; reason: string };

const NONE: ReadonlyMap<string, Refusal> = new Map();

/**
 * Runs staff decisions on the rows of a queue. A row disappears as soon as it is decided, so a
 * refusal may have no card left to show it, for example when a colleague was faster. `missed`
 * holds those refusals.
 */
export function useDecisions(rowIds: readonly string[]) {
  const [refusals, setRefusals] = useState(NONE);

  const decide = useCallback(
    async (
      id: string,
      name: string,
      action: () => Promise<Result<unknown>>,
      /** Read out by screen readers, because the card disappears. */
      done: string,
    ): Promise<boolean> => {
      setRefusals((before) => new Map([...before].filter(([known]) => known !== id)));
      const answer = await action();
      if (answer.ok) {
        announce(`${name}: ${done}`);
        return true;
      }
      const reason = inEnglish(answer.reason) || "Something went wrong.";
      setRefusals((before) => new Map(before).set(id, { name, reason }));
      return false;
    },
    [],
  );

  const missed = [...refusals].filter(([id]) => !rowIds.includes(id));
  return {
    decide,
    refusalOf: (id: string): string => refusals.get(id)?.reason ?? "",
    missed: missed.map(([, { name, reason }]) => `“${name}”: ${reason}`).join(" "),
    forgetMissed: () =>
      setRefusals((before) => new Map([...before].filter(([id]) => rowIds.includes(id)))),
  };
}

export type Decisions = ReturnType<typeof useDecisions>;

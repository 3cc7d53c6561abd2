/*
 * Holds the last overview that loaded, with its time, and the problem of the latest call. A load
 * replaces the whole overview, while a saved desk is patched into the one already held. A counter
 * of saved desks ties the two together: a load compares it before and after its call.
 */
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { useBusy } from "../../../../lib/hooks";
import type { Sentence } from "../../../../lib/sentence";
import { callOperation } from "../../../../platform/operations";
import type { DeskKey } from "../../../../staff/desk-keys";
import type { TeamOverview } from "../../../../staff/operations";

/** Loads the team's current state, and assigns desks. */
export function useTeamOverview() {
  const [read, setRead] = useState<{ overview: TeamOverview; at: number } | null>(null);
  const [problem, setProblem] = useState<Sentence>("");
  const { busy, run } = useBusy();
  // A ref, because a running load must see the current count after its await, not the one from its
  // render.
  const choices = useRef(0);

  async function load(): Promise<void> {
    const before = choices.current;
    const answer = await callOperation(
      "teamOverview",
      {},
      { fallback: "Could not load the team.", isRead: true },
    );
    // A desk was assigned while this answer was on its way, so it is outdated: load again.
    if (before !== choices.current) return load();
    setProblem(answer.ok ? "" : answer.reason);
    if (answer.ok) setRead({ overview: answer.data, at: Date.now() });
  }
  const refresh = () => run(load);

  async function chooseDesk(uid: string, desk: DeskKey | ""): Promise<void> {
    const request = { action: "setDesk", uid, desk } as const;
    const answer = await callOperation("teamOverview", request, {
      fallback: "Could not save the desk.",
      isRepeatable: true,
    });
    setProblem(answer.ok ? "" : answer.reason);
    if (!answer.ok) return;
    choices.current += 1;
    setRead((now) => {
      // The update works on whichever overview is current after the await; before the first read
      // there is no row to change.
      if (!now) return now;
      const rows = now.overview.rows.map((row) => (row.uid === uid ? { ...row, desk } : row));
      return { ...now, overview: { ...now.overview, rows } };
    });
  }

  // Lets the effect run on mount alone, although `refresh` is a new function on each render.
  const start = useEffectEvent(refresh);
  useEffect(() => {
    start();
  }, []);
  return { read, problem, busy, refresh, chooseDesk };
}

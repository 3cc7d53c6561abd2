import { createContext, useContext } from "react";
import { type AdminBadgeCounts, countWaiting, NO_WORK, type WaitingWork } from "../counts";
import type { NavRow } from "../pages";

type ConsoleWork = {
  work: WaitingWork;
  counts: AdminBadgeCounts;
  /** While true, a count of 0 may be wrong. */
  loading: boolean;
  /** Pages that the signed-in member may open. */
  pages: readonly NavRow[];
};

/** The console's frame loads all open tasks once and shares them with its pages. */
export const ConsoleWorkContext = createContext<ConsoleWork>({
  work: NO_WORK,
  counts: countWaiting(NO_WORK),
  loading: false,
  pages: [],
});

export const useConsoleWork = (): ConsoleWork => useContext(ConsoleWorkContext);

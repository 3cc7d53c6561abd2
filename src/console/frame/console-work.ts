import { createContext, useContext } from "react";
import { type AdminBadgeCounts, countWaiting, NO_WORK, type WaitingWork } from "../counts";
import type { NavRow } from "../pages";

type ConsoleWork = {
  work: WaitingWork;
  counts: AdminBadgeCounts;
  /** Some of the work has yet to come, so that a 0 may be none. */
  loading: boolean;
  /** Those that the signed-in member may open. */
  pages: readonly NavRow[];
};

/** The frame follows all work that waits; its pages share what has come. */
export const ConsoleWorkContext = createContext<ConsoleWork>({
  work: NO_WORK,
  counts: countWaiting(NO_WORK),
  loading: false,
  pages: [],
});

export const useConsoleWork = (): ConsoleWork => useContext(ConsoleWorkContext);

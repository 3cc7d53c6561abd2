import { useState } from "react";
import { useBusy } from "../../lib/hooks";
import type { Sentence } from "../../lib/sentence";
import type { SellerTool } from "../operations";
import { runAuctionSellerTool } from "../seller-tools";

export type SellerToolState = {
  /** The name of the running action; null when none is running. */
  running: string | null;
  done: Sentence;
  problem: Sentence;
  /** Runs an action and returns whether it succeeded; `done` is the message for the seller. */
  use: (name: string, tool: SellerTool, done: Sentence) => Promise<boolean>;
};

/** The seller's actions on a lot, of which one can run at a time. */
export function useSellerTool(): SellerToolState {
  const { busy, run } = useBusy();
  const [state, setState] = useState({
    name: "",
    done: "" as Sentence,
    problem: "" as Sentence,
  });
  return {
    running: busy ? state.name : null,
    done: state.done,
    problem: state.problem,
    async use(name, tool, done) {
      let isDone = false;
      await run(async () => {
        setState({ name, done: "", problem: "" });
        const result = await runAuctionSellerTool(tool);
        isDone = result.ok;
        setState({ name, done: result.ok ? done : "", problem: result.ok ? "" : result.reason });
      });
      return isDone;
    },
  };
}

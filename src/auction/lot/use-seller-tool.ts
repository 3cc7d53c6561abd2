import { useState } from "react";
import { useBusy } from "../../lib/hooks";
import type { Sentence } from "../../lib/sentence";
import type { SellerTool } from "../operations";
import { runAuctionSellerTool } from "../seller-tools";

export type SellerToolState = {
  /** Names the action under way; none when the tools are free. */
  running: string | null;
  done: string;
  problem: Sentence;
  /** Answers whether it was done; `done` is what the seller then reads. */
  use: (name: string, tool: SellerTool, done: string) => Promise<boolean>;
};

/** The tools of a lot's seller, one at a time. */
export function useSellerTool(): SellerToolState {
  const { busy, run } = useBusy();
  const [state, setState] = useState({ name: "", done: "", problem: "" as Sentence });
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

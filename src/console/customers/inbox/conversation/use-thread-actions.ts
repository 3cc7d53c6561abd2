import { useEffect, useRef, useState } from "react";
import type { ThreadChange } from "../../../../chat/inbox/agent-operations";
import { type AgentCallResult, callInboxAgent } from "../../../../chat/inbox/call-inbox-agent";
import type { Sentence } from "../../../../lib/sentence";

/** What staff do to one conversation: one thing at a time. */
export type ThreadActions = {
  threadId: string;
  /** Which one is on its way; empty when there is none. */
  running: string;
  /** Why the last one was refused. */
  problem: Sentence;
  /** Does something by a name of its own; answers whether it was done. */
  run: (name: string, call: () => Promise<AgentCallResult | null>) => Promise<boolean>;
  change: (name: string, change: ThreadChange) => Promise<boolean>;
  /** Gives the conversation back to the assistant, once more asked where the worker doubts it. */
  resumeAi: () => Promise<boolean>;
};

/** `threadId` stays the same for as long as the component is shown. */
export function useThreadActions(threadId: string): ThreadActions {
  const [running, setRunning] = useState("");
  const [problem, setProblem] = useState<Sentence>("");
  const isRunning = useRef(false);
  const isShown = useRef(true);
  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);

  async function run(name: string, call: () => Promise<AgentCallResult | null>) {
    if (isRunning.current) return false;
    isRunning.current = true;
    setRunning(name);
    setProblem("");
    const answer = await call();
    isRunning.current = false;
    setRunning("");
    if (answer?.ok === false) setProblem(answer.reason || "Something went wrong.");
    return answer?.ok ?? false;
  }

  const send = (change: ThreadChange) => callInboxAgent("thread", { threadId, ...change });

  return {
    threadId,
    running,
    problem,
    run,
    change: (name, change) => run(name, () => send(change)),
    resumeAi: () =>
      run("resume", async () => {
        const answer = await send({ resumeAi: true });
        if (answer.ok || !answer.needsConfirm) return answer;
        // The question is about this customer, and another one may be on the screen by now.
        const isAgreed = isShown.current && confirm(`${answer.reason}\n\nLet the AI reply anyway?`);
        return isAgreed ? send({ resumeAi: true, force: true }) : null;
      }),
  };
}

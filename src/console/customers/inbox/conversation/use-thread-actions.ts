import { useEffect, useRef, useState } from "react";
import type { ThreadChange } from "../../../../chat/inbox/agent-operations";
import { type AgentCallResult, callInboxAgent } from "../../../../chat/inbox/call-inbox-agent";
import type { Sentence } from "../../../../lib/sentence";

/** Staff actions on a conversation. Only one runs at a time. */
export type ThreadActions = {
  threadId: string;
  /** Name of the running action; empty if there is none. */
  running: string;
  /** Why the last action was refused. */
  problem: Sentence;
  /** Runs an action under a name. Resolves to true if it succeeded. */
  run: (name: string, call: () => Promise<AgentCallResult | null>) => Promise<boolean>;
  change: (name: string, change: ThreadChange) => Promise<boolean>;
  /**
   * Hands the conversation back to the assistant. Asks for confirmation if the worker advises
   * against it.
   */
  resumeAi: () => Promise<boolean>;
};

/** `threadId` must not change while the component is mounted. */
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
        // Don't ask if staff have opened another conversation meanwhile: the question is about
        // this customer.
        const isAgreed = isShown.current && confirm(`${answer.reason}\n\nLet the AI reply anyway?`);
        return isAgreed ? send({ resumeAi: true, force: true }) : null;
      }),
  };
}

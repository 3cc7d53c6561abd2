import { useEffect } from "react";
import type { InboxAgentOperations } from "../../../chat/inbox/agent-operations";
import { callInboxAgent } from "../../../chat/inbox/call-inbox-agent";
import { type LearnState, toLearnState } from "../../../chat/inbox/learning";
import { useStore } from "../../../lib/hooks";
import { type Result, refuse } from "../../../lib/result";
import { createStore } from "../../../lib/store";
import { type DeskMessage, toMessage } from "../../../staff/kit/DeskNotice";

type Request = Parameters<InboxAgentOperations["learn-history"]>[0];

const NOTHING: DeskMessage = { ok: true, text: "" };

/** Kept outside the component: learning continues while staff visit other pages. */
const learning = createStore<{
  state: LearnState | null;
  isRunning: boolean;
  outcome: DeskMessage;
}>({ state: null, isRunning: false, outcome: NOTHING });

const change = (changes: Partial<ReturnType<typeof learning.get>>) =>
  learning.set((current) => ({ ...current, ...changes }));

let isStopped = false;

/** Runs one step and updates the progress. */
async function ask(request: Request): Promise<Result<LearnState | null>> {
  const answer = await callInboxAgent("learn-history", request);
  if (!answer.ok) return answer;
  const state = answer.data.state ? toLearnState(answer.data.state) : null;
  if (state) change({ state });
  return { ok: true, data: state };
}

async function readOn(first: Request): Promise<DeskMessage> {
  let answer = await ask(first);
  while (answer.ok && answer.data && !answer.data.done && !answer.data.error && !isStopped) {
    answer = await ask({ op: "step" });
  }
  if (!answer.ok) return toMessage(answer, "");
  const { error = "", done = false, saved = 0 } = answer.data ?? {};
  if (error) return { ok: false, text: error };
  return done
    ? toMessage(
        answer,
        `Done. The AI now copies the tone of ${saved.toLocaleString()} real team replies.`,
      )
    : NOTHING;
}

/** A lock, so that two browser tabs don't process the same chats. */
const alone = (work: () => Promise<DeskMessage>): Promise<DeskMessage> =>
  navigator.locks
    ? navigator.locks.request("zemora.learning", { ifAvailable: true }, (lock) =>
        lock ? work() : toMessage(refuse("Another tab is reading them already."), ""),
      )
    : work();

/** Processes past chats step by step, until all are done or somebody stops it. */
export async function learnFromPastChats(first: Request): Promise<void> {
  if (learning.get().isRunning) return;
  isStopped = false;
  change({ isRunning: true, outcome: NOTHING });
  const outcome = await alone(() => readOn(first));
  change({ isRunning: false, outcome });
}

/** The current step still finishes. */
export function stopLearning(): void {
  isStopped = true;
}

export const showLearningOutcome = (outcome: DeskMessage) => change({ outcome });

/** Progress of learning from past chats. Reads it again on every visit. */
export function useLearning() {
  useEffect(() => {
    if (!learning.get().isRunning) ask({ op: "status" });
  }, []);
  return useStore(learning);
}

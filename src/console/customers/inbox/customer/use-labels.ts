import { useRef, useState } from "react";
import { callInboxAgent } from "../../../../chat/inbox/call-inbox-agent";
import type { InboxThread } from "../../../../chat/inbox/inbox-thread";
import type { Sentence } from "../../../../lib/sentence";

type Labels = readonly string[];

/**
 * Labels of a conversation. A change shows at once and is reverted if the server refuses it.
 * Changes are sent one after the other, because each sends the whole list.
 */
export function useLabels({ id: threadId, labels: stored }: InboxThread): {
  labels: Labels;
  change: (next: Labels) => void;
  problem: Sentence;
} {
  const [problem, setProblem] = useState<Sentence>("");
  const [wanted, setWanted] = useState<{ labels: Labels; from: Labels; isSaved: boolean }>();
  const latest = useRef<Labels>(stored);
  const lastSent = useRef<Labels>(stored);
  const queue = useRef(Promise.resolve());

  async function send(next: Labels) {
    // Skip this list: a later one contains its changes.
    if (latest.current !== next) return;
    const seenLabels = lastSent.current;
    lastSent.current = next;
    const answer = await callInboxAgent("thread", { threadId, labels: [...next], seenLabels });
    if (latest.current !== next) return;
    if (answer.ok) return setWanted((before) => before && { ...before, isSaved: true });
    setWanted(undefined);
    setProblem(answer.reason);
  }

  const hasArrived = wanted?.isSaved && wanted.from !== stored;
  return {
    labels: wanted && !hasArrived ? wanted.labels : stored,
    problem,
    change(next) {
      if (!wanted || hasArrived) lastSent.current = stored;
      latest.current = next;
      setProblem("");
      setWanted({ labels: next, from: stored, isSaved: false });
      queue.current = queue.current.then(() => send(next));
    },
  };
}

import { MINUTE_MS } from "../src/lib/time";
import type { Documents } from "./platform/documents";
import type { Plain } from "./platform/values";
import { idOf, type Store } from "./store";
import { answerCustomer } from "./worker/assistant";

type Job = { name: string; run: (store: Store) => void | Promise<void> };
type Trigger = {
  /** A collection, such as "v4Orders" or "chats/*\/messages". */
  on: string;
  name: string;
  run: (created: { path: string; id: string; data: Plain }, store: Store) => void | Promise<void>;
};

/** What happens by itself every minute. */
const everyMinute: Job[] = [];

/** What happens by itself when a document is new. */
const onNewDocument: Trigger[] = [
  { on: "chats/*/messages", name: "the assistant's answer", run: answerCustomer },
];

const isCollection = (path: string, pattern: string): boolean => {
  const names = path.split("/");
  const wanted = pattern.split("/");
  return (
    names.length === wanted.length && wanted.every((name, at) => name === "*" || name === names[at])
  );
};

async function guarded(name: string, work: () => void | Promise<void>) {
  try {
    await work();
  } catch (error) {
    console.error(`[jobs] ${name} failed:`, error);
  }
}

export type Jobs = { everyMinute: Job[]; onNewDocument: Trigger[] };

/** Starts schedules and triggers; answers the way to stop them. */
export function startJobs(
  documents: Documents,
  store: Store,
  jobs: Jobs = { everyMinute, onNewDocument },
): () => void {
  const stopListening = documents.onCommit((changes) => {
    for (const { path, before, after } of changes) {
      if (before || !after) continue;
      for (const trigger of jobs.onNewDocument) {
        if (!isCollection(after.collection, trigger.on)) continue;
        const created = { path, id: idOf(path), data: after.fields };
        guarded(trigger.name, () => trigger.run(created, store));
      }
    }
  });
  const timer = setInterval(() => {
    for (const job of jobs.everyMinute) guarded(job.name, () => job.run(store));
  }, MINUTE_MS);
  timer.unref();
  return () => {
    stopListening();
    clearInterval(timer);
  };
}

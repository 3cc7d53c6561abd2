import { sessionStore } from "../../../lib/browser-storage";

/** True when a task is asked for in this browser tab for the first time, or when that can't be kept. */
export function runOncePerSession(task: string): boolean {
  const place = `zm.inbox.once.${task}`;
  if (sessionStore.get(place)) return false;
  sessionStore.set(place, "1");
  return true;
}

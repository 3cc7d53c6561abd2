import { localStore, sessionStore } from "../../../lib/browser-storage";
import { prefersReducedMotion } from "../../../lib/hooks";
import { isStandaloneApp } from "../../../lib/installed-app";
import { DAY_MS } from "../../../lib/time";

const PLAYED_IN_SESSION = "zm-intro";
const PLAYED_AT = "zm-intro-at";
const REST_MS = 7 * DAY_MS;

/**
 * Whether the greeting plays now: once a week, in the installed app once a session. A yes is written
 * down at once, so that who leaves half-way isn't greeted again; where nothing can be written, nobody
 * is greeted.
 */
export function shouldPlayIntro(): boolean {
  if (navigator.webdriver || prefersReducedMotion()) return false;
  if (isStandaloneApp()) {
    return !sessionStore.get(PLAYED_IN_SESSION) && sessionStore.set(PLAYED_IN_SESSION, "1");
  }
  const playedAt = Number(localStore.get(PLAYED_AT)) || 0;
  const now = Date.now();
  return now - playedAt >= REST_MS && localStore.set(PLAYED_AT, String(now));
}

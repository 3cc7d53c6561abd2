import { localStore, sessionStore } from "../../../lib/browser-storage";
import { prefersReducedMotion } from "../../../lib/hooks";
import { isStandaloneApp } from "../../../lib/installed-app";
import { DAY_MS } from "../../../lib/time";

const PLAYED_IN_SESSION = "zm-intro";
const PLAYED_AT = "zm-intro-at";
const REST_MS = 7 * DAY_MS;

/**
 * Decides whether to play the intro: once a week, or once per session in the installed app. The
 * time is stored at once, so that the intro isn't repeated when somebody leaves early. If it
 * can't be stored, the intro doesn't play.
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

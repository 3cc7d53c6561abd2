import { useEffectEvent, useLayoutEffect, useRef, useState } from "react";
import { useLocation, useNavigationType } from "react-router";
import { entryKey } from "../base/entry-key";
import type { EntryState } from "../base/history-state";
import { asRecord } from "../lib/records";
import { loadScrollPositions, saveScrollPositions } from "./scroll-positions";

const SCROLL_RESTORE_WINDOW_MS = 2_000;
const FRAGMENT_DELAY_MS = 60;
/** Slow phones render the lower sections of a long page late. */
const FRAGMENT_WINDOW_MS = 20_000;

const scrollToOffset = (top: number) => window.scrollTo({ top, behavior: "instant" });

/** Calls back when the reader starts to scroll. Returns a function that stops listening. */
function onceReaderMoves(react: () => void): () => void {
  const listening = new AbortController();
  for (const move of ["touchstart", "wheel", "keydown"]) {
    window.addEventListener(move, react, { passive: true, signal: listening.signal });
  }
  return () => listening.abort();
}

/**
 * Scrolls to `top` as soon as the page is long enough, unless the reader scrolls first. Returns a
 * function that cancels it.
 */
function restoreScroll(top: number, onArrival: () => void): () => void {
  const page = document.documentElement;
  let frame = 0;
  const stop = () => {
    cancelAnimationFrame(frame);
    clearTimeout(timer);
    leaveReader();
    document.body.style.overflowAnchor = "";
    onArrival();
  };
  const timer = setTimeout(stop, SCROLL_RESTORE_WINDOW_MS);
  const step = () => {
    const reachable = Math.max(0, page.scrollHeight - window.innerHeight);
    scrollToOffset(Math.min(top, reachable));
    if (reachable >= top) onArrival();
    else frame = requestAnimationFrame(step);
  };
  const leaveReader = onceReaderMoves(stop);
  // Otherwise content that loads above this position, such as a font, would move it.
  document.body.style.overflowAnchor = "none";
  step();
  return stop;
}

function targetOf(hash: string): Element | null {
  try {
    return document.getElementById(decodeURIComponent(hash.slice(1)));
  } catch {
    return null;
  }
}

/**
 * Scrolls to the target of a fragment as soon as it exists, unless the reader scrolls first.
 * Returns a function that cancels it.
 */
function showTarget(hash: string): () => void {
  const latest = Date.now() + FRAGMENT_WINDOW_MS;
  const stop = () => {
    clearTimeout(timer);
    leaveReader();
  };
  const look = () => {
    const target = targetOf(hash);
    target?.scrollIntoView({ block: "start" });
    if (target || Date.now() > latest) stop();
    else timer = setTimeout(look, FRAGMENT_DELAY_MS);
  };
  let timer = setTimeout(look, FRAGMENT_DELAY_MS);
  const leaveReader = onceReaderMoves(stop);
  return stop;
}

/**
 * Makes navigation scroll like ordinary page loads: a new page opens at the top, a fragment
 * scrolls to its target, and back and forward restore the position, also after a reload.
 */
export function ScrollRestorer() {
  const { pathname, hash, key, state } = useLocation();
  const navigation = useNavigationType();
  const [positions] = useState(loadScrollPositions);
  /** The page shown last; null at first. */
  const shown = useRef<{ entry: string; path: string } | null>(null);
  const isRestoring = useRef(false);

  useLayoutEffect(() => {
    let frame = 0;
    const record = () => {
      frame = 0;
      if (shown.current && !isRestoring.current) {
        positions.set(shown.current.entry, Math.round(window.scrollY));
      }
    };
    const onScroll = () => {
      frame ||= requestAnimationFrame(record);
    };
    const save = () => saveScrollPositions(positions);
    const browserSetting = history.scrollRestoration;
    history.scrollRestoration = "manual";
    window.addEventListener("scroll", onScroll, { passive: true });
    window.addEventListener("pagehide", save);
    return () => {
      window.removeEventListener("scroll", onScroll);
      window.removeEventListener("pagehide", save);
      cancelAnimationFrame(frame);
      save();
      history.scrollRestoration = browserSetting;
      shown.current = null;
    };
  }, [positions]);

  const arrive = useEffectEvent((entry: string) => {
    const before = shown.current;
    shown.current = { entry, path: pathname };
    // A page without a stored position was never scrolled.
    if (before && !positions.has(before.entry)) positions.set(before.entry, 0);
    // Only a filter or search on the same page has changed, so keep the position.
    if (before?.path === pathname && navigation !== "POP") {
      positions.set(entry, Math.round(window.scrollY));
    }
    saveScrollPositions(positions);

    // After signing in, the page opens at the position where the visitor left it.
    const { top } = asRecord(state) as EntryState;
    const offset = navigation === "POP" ? positions.get(entry) : top;
    if (offset !== undefined) {
      isRestoring.current = true;
      return restoreScroll(offset, () => {
        isRestoring.current = false;
      });
    }
    if (navigation === "POP" && before) return;
    if (hash.length > 1) return showTarget(hash);
    if (before && before.path !== pathname) scrollToOffset(0);
  });

  useLayoutEffect(() => arrive(entryKey(key)), [key]);

  return null;
}

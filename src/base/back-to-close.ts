import { useEffect, useEffectEvent } from "react";
import { useLocation } from "react-router";
import { asRecord } from "../lib/records";
import { SECOND_MS } from "../lib/time";

/** The key in `history.state` for the number of panels open above the page. */
const MARK = "panels";

type Panel = { close: () => void };

/** The open panels, topmost last. */
const panels: Panel[] = [];

const depthOf = (state: unknown): number => Number(asRecord(state)[MARK]) || 0;

/** The router numbers the pages. The history entry of an open panel has its page's number. */
const pageOf = (state: unknown): number => Number(asRecord(state).idx) || 0;

/** True when the phone's Back button closes a panel instead of leaving the page. */
export const isPanelOnTop = (): boolean => depthOf(history.state) > 0;

/**
 * Until this time, a step through the history counts as the site's own. Browsers may skip its
 * event, so it expires.
 */
let ownStepUntil = 0;

const isStepping = (): boolean => Date.now() < ownStepUntil;

function step(by: number) {
  // A busy phone may take seconds to go back. Going forward may lead nowhere, without an event.
  ownStepUntil = Date.now() + (by < 0 ? 10 : 1) * SECOND_MS;
  history.go(by);
}

/** The last known history entry. */
let shown = { page: 0, depth: 0 };

const noteEntry = () => {
  shown = { page: pageOf(history.state), depth: depthOf(history.state) };
};

/** Adds or removes history entries until the page has one per open panel. */
function settle() {
  if (isStepping()) return;
  const depth = depthOf(history.state);
  for (let next = depth + 1; next <= panels.length; next++) {
    history.pushState({ ...history.state, [MARK]: next }, "");
    noteEntry();
  }
  if (depth > panels.length) step(panels.length - depth);
}

let timer: ReturnType<typeof setTimeout> | undefined;

/**
 * Waits for the current task to end: one panel often replaces another, and React runs effects
 * twice in development.
 */
function settleSoon() {
  clearTimeout(timer);
  timer = setTimeout(settle);
}

let isListening = false;

/**
 * Starts with the first panel and never stops: a panel may open before the whole site has loaded.
 */
function listen() {
  if (isListening) return;
  isListening = true;
  noteEntry();
  window.addEventListener("popstate", travel);
}

/** Makes the Back button close an open panel instead of leaving the page. */
export function useBackToClose(isOpen: boolean, onClose: () => void): void {
  const close = useEffectEvent(onClose);
  useEffect(() => {
    if (!isOpen) return;
    listen();
    const panel = { close: () => close() };
    panels.push(panel);
    settleSoon();
    return () => {
      panels.splice(panels.indexOf(panel), 1);
      settleSoon();
    };
  }, [isOpen]);
}

function travel({ state }: PopStateEvent) {
  const [page, depth] = [pageOf(state), depthOf(state)];
  const from = shown;
  const wasOwn = isStepping();
  ownStepUntil = 0;
  noteEntry();
  if (depth > panels.length) {
    // This entry belongs to a panel that was closed by following a link. Skip it, in the
    // direction of travel. Somebody who goes back while a panel closes may arrive here in one step.
    const isBack = page < from.page || (page === from.page && depth < from.depth);
    return step(isBack ? panels.length - depth : 1);
  }
  if (wasOwn) return settleSoon();
  // The page was reloaded without its panel, so go back once more.
  if (page === from.page && depth < from.depth && panels.length === 0) return step(-1);
  for (const panel of panels.slice(depth).reverse()) panel.close();
  settleSoon();
}

/** Skips history entries of panels that are closed. Use it once, for the whole site. */
export function usePanelHistory(): void {
  const { key } = useLocation();
  // biome-ignore lint/correctness/useExhaustiveDependencies: each page's entry has its key.
  useEffect(() => {
    listen();
    noteEntry();
    // Panels that belong to the whole site stay open on the next page.
    if (panels.length > 0) settleSoon();
  }, [key]);
}

import { useEffect, useEffectEvent } from "react";
import { useLocation } from "react-router";
import { asRecord } from "../lib/records";
import { SECOND_MS } from "../lib/time";

/** In an entry of the browser's history: how many panels lie above its page. */
const MARK = "panels";

type Panel = { close: () => void };

/** What lies above the page now, the topmost last. */
const panels: Panel[] = [];

const depthOf = (state: unknown): number => Number(asRecord(state)[MARK]) || 0;

/** The router counts pages; an open panel has the number of its page. */
const pageOf = (state: unknown): number => Number(asRecord(state).idx) || 0;

/** Whether the phone's own way back closes a panel first. */
export const isPanelOnTop = (): boolean => depthOf(history.state) > 0;

/** Until then, a step through the history is the site's own. A browser may leave one out. */
let ownStepUntil = 0;

const isStepping = (): boolean => Date.now() < ownStepUntil;

function step(by: number) {
  ownStepUntil = Date.now() + SECOND_MS;
  history.go(by);
}

/** Where the browser has stood last. */
let shown = { page: 0, depth: 0 };

const noteEntry = () => {
  shown = { page: pageOf(history.state), depth: depthOf(history.state) };
};

/** Gives the page as many entries as it has open panels. */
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

/** One panel often makes way for another, and React tries each effect twice while developing. */
function settleSoon() {
  clearTimeout(timer);
  timer = setTimeout(settle);
}

let isListening = false;

/** From the first panel on, and for good: a panel may be open before all of the site is there. */
function listen() {
  if (isListening) return;
  isListening = true;
  noteEntry();
  window.addEventListener("popstate", travel);
}

/** Back closes an open panel and stays on its page. */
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
    // It led to another page, from which one comes back now, or to which one goes again.
    return step(!wasOwn && page < from.page ? panels.length - depth : 1);
  }
  if (wasOwn) return settleSoon();
  // The page was loaded again meanwhile, and without its panel.
  if (page === from.page && depth < from.depth && panels.length === 0) return step(-1);
  for (const panel of panels.slice(depth).reverse()) panel.close();
  settleSoon();
}

/** Once for the whole site: follows it from page to page, to lead past panels that aren't there any more. */
export function usePanelHistory(): void {
  const { key } = useLocation();
  // biome-ignore lint/correctness/useExhaustiveDependencies: each page's entry has its key.
  useEffect(() => {
    listen();
    noteEntry();
    // What floats above all pages stays open on the next one.
    if (panels.length > 0) settleSoon();
  }, [key]);
}

import { useEffect, useEffectEvent, useRef } from "react";
import { useLocation } from "react-router";
import { asRecord } from "../../lib/records";

/** Marks the entry of the browser's history that stands for an open panel on its page. */
const MARK = "panel";

const isPanel = (state: unknown): boolean => asRecord(state)[MARK] === true;

/** The router counts pages; an open panel has the number of its page. */
const pageNumber = (): number => Number(asRecord(history.state).idx) || 0;

/** Whether the phone's own way back closes a panel first. */
export const isPanelOnTop = (): boolean => isPanel(history.state);

/** Back closes an open panel and stays on its page. */
export function useBackToClose(open: boolean, onClose: () => void): void {
  const { key } = useLocation();
  const lastPage = useRef(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each entry of the history has its key.
  useEffect(() => {
    lastPage.current = pageNumber();
  }, [key]);

  const travel = useEffectEvent(({ state }: PopStateEvent) => {
    if (open && !isPanel(state)) onClose();
    // It was closed on another page, so there is nothing to go back to.
    if (!open && isPanel(state)) history.go(pageNumber() < lastPage.current ? -1 : 1);
  });
  useEffect(() => {
    window.addEventListener("popstate", travel);
    return () => window.removeEventListener("popstate", travel);
  }, []);

  useEffect(() => {
    if (!open) return;
    history.pushState({ ...history.state, [MARK]: true }, "");
    return () => {
      if (isPanelOnTop()) history.back();
    };
  }, [open]);
}

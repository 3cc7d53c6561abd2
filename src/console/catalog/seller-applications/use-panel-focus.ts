import { useEffect, useRef } from "react";

/**
 * A `ref` for the panel of the selected row. After a change of row, scrolls to the top of the
 * panel, and moves the focus there if the focused element has disappeared.
 */
export function usePanelFocus(openId: string | undefined) {
  const panel = useRef<HTMLDivElement>(null);
  const before = useRef(openId);
  useEffect(() => {
    const element = panel.current;
    const isNext = before.current !== undefined && before.current !== openId;
    before.current = openId;
    if (!isNext || !element) return;
    const { top } = element.getBoundingClientRect();
    if (top < 0 || top > window.innerHeight / 2) element.scrollIntoView({ block: "start" });
    if (document.activeElement === document.body) element.focus({ preventScroll: true });
  }, [openId]);
  return panel;
}

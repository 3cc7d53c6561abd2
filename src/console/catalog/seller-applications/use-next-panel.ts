import { useEffect, useRef } from "react";

/**
 * A `ref` for what shows the open row of a list: whenever another one is open, its beginning comes into
 * view, and the keyboard goes on there if its place has gone with the one before.
 */
export function useNextPanel(openId: string | undefined) {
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

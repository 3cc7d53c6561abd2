import type { KeyboardEvent } from "react";

/** The arrow keys go from tab to tab, as in every tab list. */
export function moveTabFocus(event: KeyboardEvent<HTMLElement>) {
  const step = { ArrowRight: 1, ArrowLeft: -1 }[event.key];
  if (!step) return;
  const tabs = [...event.currentTarget.children] as HTMLElement[];
  const at = tabs.indexOf(document.activeElement as HTMLElement);
  const next = tabs.at((at + step) % tabs.length);
  next?.focus();
  next?.click();
}

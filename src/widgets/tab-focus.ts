import type { KeyboardEvent } from "react";

/** Moves between the tabs of a list with the arrow keys. */
export function moveTabFocus(event: KeyboardEvent<HTMLElement>) {
  const step = { ArrowRight: 1, ArrowLeft: -1 }[event.key];
  if (!step) return;
  const tabs = [...event.currentTarget.children] as HTMLElement[];
  const at = tabs.indexOf(document.activeElement as HTMLElement);
  const next = tabs.at((at + step) % tabs.length);
  next?.focus();
  next?.click();
}

/*
 * Keeps the titles of unfolded menu groups in React state and in the browser's storage, so that
 * the menu looks the same after a reload.
 */
import { useState } from "react";
import { localStore, readJson, writeJson } from "../../lib/browser-storage";

const KEY = "zm_admin_open_groups";

function readTitles(): string[] {
  // Anything but an array counts as no open groups, and entries that are not strings are dropped.
  const stored = readJson(localStore, KEY);
  return Array.isArray(stored) ? stored.filter((title) => typeof title === "string") : [];
}

/** Titles of the expanded navigation groups. */
export function useOpenGroups(): {
  isOpen: (title: string) => boolean;
  toggle: (title: string) => void;
} {
  const [titles, setTitles] = useState(readTitles);
  const isOpen = (title: string) => titles.includes(title);
  return {
    isOpen,
    toggle(title) {
      const next = isOpen(title) ? titles.filter((open) => open !== title) : [...titles, title];
      writeJson(localStore, KEY, next);
      setTitles(next);
    },
  };
}

/*
 * Runs the search field in the top bar as a combobox. The typed text gives the entries, and one
 * index marks the selected entry for both keyboard and pointer. Focus stays in the field all the
 * time; screen readers follow the selection through aria-activedescendant. Enter and click both
 * end in openEntry, which resets the search and then navigates.
 */
import { Search } from "lucide-react";
import { type KeyboardEvent, useEffect, useId, useRef, useState } from "react";
import { useNavigate } from "react-router";
import { useDismiss } from "../../lib/hooks";
import type { NavGroup } from "../desks";
import type { NavRow } from "../pages";
import { searchEntries } from "./navigation";

/** Finds pages by name, and offers a search in all records. */
export function PageSearch({ groups }: { groups: readonly NavGroup<NavRow>[] }) {
  const [text, setText] = useState("");
  const [open, setOpen] = useState(false);
  // Index into entries, not a path, so it has to go back to 0 whenever the text changes.
  const [at, setAt] = useState(0);
  const box = useRef<HTMLDivElement>(null);
  const input = useRef<HTMLInputElement>(null);
  // Base for the option ids; the field points at `${listId}-${at}`, so both places must build the
  // id in the same way.
  const listId = useId();
  const navigate = useNavigate();
  useDismiss(box, open, () => setOpen(false));

  useEffect(() => {
    const onKey = (event: globalThis.KeyboardEvent) => {
      // Lower case lets the shortcut work with Caps Lock on too.
      if (event.key.toLowerCase() !== "k" || !(event.metaKey || event.ctrlKey)) return;
      // Stops the browser's own action for this key combination.
      event.preventDefault();
      input.current?.focus();
      // Needed if the field already has focus, for example after the list was dismissed: focus()
      // then fires no event that would open it.
      setOpen(true);
    };
    document.addEventListener("keydown", onKey);
    return () => document.removeEventListener("keydown", onKey);
  }, []);

  const entries = searchEntries(groups, text);

  function openEntry(path: string) {
    // The frame stays mounted when the page changes, so the old text and selection would otherwise
    // still be there at the next search.
    setOpen(false);
    setText("");
    setAt(0);
    input.current?.blur();
    navigate(path);
  }

  function onKeyDown(event: KeyboardEvent) {
    // While an input method is composing text, Enter and the arrows belong to it and must not open
    // a page.
    if (event.nativeEvent.isComposing) return;
    // Keys other than these two give undefined and skip the block.
    const step = { ArrowDown: 1, ArrowUp: -1 }[event.key];
    if (step) {
      event.preventDefault();
      setOpen(true);
      // On a closed list the first arrow press only opens it. After that the index stops at both
      // ends: with 4 entries, down from 3 stays at 3 and up from 0 stays at 0. With no entries the
      // inner result is -1, which is raised to 0.
      if (open) setAt(Math.max(0, Math.min(entries.length - 1, at + step)));
    }
    // Undefined if the list is empty or has become shorter than the index; Enter then does
    // nothing.
    const entry = entries[at];
    if (event.key === "Enter" && open && entry) openEntry(entry.path);
  }

  return (
    <div ref={box} className="relative min-w-0 max-w-xl grow">
      <Search
        size={16}
        aria-hidden="true"
        className="pointer-events-none absolute inset-y-0 left-3 my-auto text-white/60"
      />
      <input
        ref={input}
        type="text"
        role="combobox"
        aria-label="Search the admin panel"
        aria-expanded={open}
        aria-controls={listId}
        aria-autocomplete="list"
        aria-activedescendant={open && entries[at] ? `${listId}-${at}` : undefined}
        autoComplete="off"
        placeholder="Search pages, customers, phone, order #, TrxID…"
        value={text}
        onFocus={() => setOpen(true)}
        onClick={() => setOpen(true)}
        onChange={({ target }) => {
          setText(target.value);
          setOpen(true);
          setAt(0);
        }}
        onKeyDown={onKeyDown}
        className="min-h-11 w-full text-ellipsis rounded-card border border-white/15 bg-white/8 pr-3 pl-9 text-sm text-white placeholder:text-white/60 md:pr-12"
      />
      <kbd className="pointer-events-none absolute inset-y-0 right-3 my-auto hidden h-5 font-body text-white/60 text-xs md:block">
        ⌘K
      </kbd>
      {open && (
        <div
          id={listId}
          role="listbox"
          aria-label="Pages"
          className="absolute inset-x-0 top-full mt-1 max-h-[70dvh] overflow-y-auto rounded-card border border-line bg-white p-1 text-console-text text-sm shadow-xl max-md:fixed max-md:inset-x-3 max-md:top-bar"
        >
          {entries.map(({ path, label, hint }, index) => (
            // biome-ignore lint/a11y/useKeyWithClickEvents: the field above handles the keys.
            <div
              key={path}
              id={`${listId}-${index}`}
              role="option"
              tabIndex={-1}
              aria-selected={index === at}
              onPointerMove={() => setAt(index)}
              onClick={() => openEntry(path)}
              className="flex min-h-11 cursor-pointer items-center justify-between gap-4 rounded-[8px] px-3 py-1.5 aria-selected:bg-alt"
            >
              <span className="min-w-0 font-medium text-console-heading">{label}</span>
              <span className="shrink-0 text-console-muted text-xs">{hint}</span>
            </div>
          ))}
          {entries.length === 0 && (
            <p className="px-3 py-2 text-console-muted">No page has this name.</p>
          )}
        </div>
      )}
    </div>
  );
}

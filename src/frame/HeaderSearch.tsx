/*
 * Runs the header's search field, which doubles as a navigation box with a list of suggestions.
 * Typing updates the text, from which the suggestions module works out the rows once it has
 * loaded. The arrow keys move a highlight through these rows. Submitting the form or choosing a
 * row ends in the same function, which closes the list and opens the target, either inside the app
 * or as a full page load. The open state and the highlight are reset together, so a closed list
 * keeps no old choice.
 */
import { ChevronDown, Search } from "lucide-react";
import { type FormEvent, type KeyboardEvent, useId, useMemo, useRef, useState } from "react";
import { useLocation, useNavigate } from "react-router";
import { customersHomeUrl, sellerSiteUrl } from "../base/app-links";
import { useLang } from "../base/lang";
import { sitePaths } from "../base/paths";
import { useDismiss, useLazyModule } from "../lib/hooks";
import { type SearchScope, searchTarget } from "./header-search";

/**
 * Defined outside the component so that the hook gets the same function on every render.
 */
const loadSuggestions = () => import("./SearchSuggestions");

/** A search box that also accepts links and names of pages. */
export function HeaderSearch({ defaultScope = "all" }: { defaultScope?: SearchScope }) {
  const { t, named } = useLang();
  const navigate = useNavigate();
  const { state } = useLocation();
  // The default scope counts only on mount; afterwards the select decides.
  const [scope, setScope] = useState(defaultScope);
  // Each page has its own header, so the typed text is passed on in the history state.
  const [text, setText] = useState<string>(state?.typedInSearch ?? "");
  // Turns true on the first focus and stays true, so the suggestions' code isn't requested for
  // visitors who don't use the box.
  const [touched, setTouched] = useState(false);
  const [open, setOpen] = useState(false);
  // The index of the highlighted row, or -1 for none.
  const [highlighted, setHighlighted] = useState(-1);
  const form = useRef<HTMLFormElement>(null);
  const listId = useId();

  const suggestions = useLazyModule(loadSuggestions, touched);
  // Empty until the module has loaded, so the form works without suggestions in the meantime.
  const rows = useMemo(
    () => suggestions?.suggestionRows(text, named) ?? [],
    [suggestions, text, named],
  );
  // An open list without rows counts as closed, also for the ARIA attributes, which would
  // otherwise point to a list that isn't rendered.
  const isListed = open && rows.length > 0;
  const rowId = (index: number) => `${listId}-${index}`;

  const close = () => {
    setOpen(false);
    setHighlighted(-1);
  };
  useDismiss(form, open, close);

  // Takes a row's path or the result of the typed search. The prefix "seller:" is cut off before
  // the rest goes to the seller site: "seller:orders" is passed on as "orders".
  function go(path: string) {
    close();
    const target = path.startsWith("seller:")
      ? sellerSiteUrl(path.slice("seller:".length))
      : customersHomeUrl(path);
    // The router can't open absolute addresses, so these load a new page, and the typed text isn't
    // passed on. Other targets stay in the app and hand the text to the next page's header.
    if (/^https?:/.test(target)) location.assign(target);
    else navigate(target, { state: { typedInSearch: text } });
  }

  function submit(event: FormEvent) {
    event.preventDefault();
    // With no highlight the index is -1, which finds no row, so the typed text is searched in the
    // chosen scope. A highlighted row wins over the text.
    go((isListed && rows[highlighted]?.path) || searchTarget(text, scope));
  }

  function moveHighlight(event: KeyboardEvent) {
    if (rows.length === 0 || (event.key !== "ArrowDown" && event.key !== "ArrowUp")) return;
    // Keeps the arrow keys from moving the caret in the field.
    event.preventDefault();
    setOpen(true);
    // Wraps at both ends. With three rows, Down goes from -1 to 0 and from 2 back to 0; Up goes
    // from -1 or 0 to 2, and from 2 to 1.
    setHighlighted(
      event.key === "ArrowDown"
        ? (highlighted + 1) % rows.length
        : (highlighted <= 0 ? rows.length : highlighted) - 1,
    );
  }

  return (
    // biome-ignore lint/a11y/useSemanticElements: older phones don't know the element <search>.
    <form
      ref={form}
      role="search"
      // Lets the form work before the site's code has loaded.
      action={sitePaths.search}
      onSubmit={submit}
      className="relative flex h-11 rounded-card border border-ink bg-white focus-within:ring-2 focus-within:ring-focus"
    >
      <span className="relative hidden border-line border-r sm:block">
        <select
          aria-label={t("Search in", "কোথায় খুঁজবেন")}
          value={scope}
          onChange={({ target }) => setScope(target.value as SearchScope)}
          className="h-full appearance-none rounded-l-card bg-alt pr-8 pl-3 font-medium text-sm"
        >
          <option value="all">{t("All Services", "সব সার্ভিস")}</option>
          <option value="shop">Zem Shop</option>
          <option value="proxy">Zem Proxy</option>
          <option value="auction">Zem Auction</option>
        </select>
        <ChevronDown
          size={16}
          aria-hidden="true"
          className="pointer-events-none absolute top-3.5 right-2.5 text-muted"
        />
      </span>
      <input
        role="combobox"
        name="q"
        aria-label={t("Paste a Japanese product link or search", "জাপানি পণ্যের লিংক দিন বা খুঁজুন")}
        aria-expanded={isListed}
        aria-controls={isListed ? listId : undefined}
        aria-activedescendant={isListed && highlighted >= 0 ? rowId(highlighted) : undefined}
        aria-autocomplete="list"
        autoComplete="off"
        autoCapitalize="off"
        spellCheck={false}
        enterKeyHint="search"
        placeholder={t(
          "Search products, categories — or paste a Japanese link",
          "পণ্য খুঁজুন — অথবা জাপানি লিংক পেস্ট করুন",
        )}
        value={text}
        onChange={({ target }) => {
          setText(target.value);
          setOpen(true);
          // New text brings new rows, so an old index could point to a different suggestion.
          setHighlighted(-1);
        }}
        onFocus={() => {
          setTouched(true);
          setOpen(true);
        }}
        onKeyDown={moveHighlight}
        className="min-w-0 flex-1 text-ellipsis rounded-card bg-transparent px-3 outline-none placeholder:text-muted lg:text-sm"
      />
      <button
        type="submit"
        className="flex w-12 shrink-0 items-center justify-center rounded-r-[9px] bg-action font-semibold text-action-on text-sm hover:bg-action-hover sm:w-auto sm:px-5"
      >
        <Search size={18} aria-hidden="true" className="sm:hidden" />
        <span className="max-sm:sr-only">{t("Search", "খুঁজুন")}</span>
      </button>
      {suggestions && isListed && (
        <suggestions.SearchSuggestions
          id={listId}
          rowId={rowId}
          rows={rows}
          highlighted={highlighted}
          onHighlight={setHighlighted}
          onChoose={go}
        />
      )}
    </form>
  );
}

/*
 * Draws the suggestion list as an ARIA listbox. The list keeps no state: the parent passes the
 * rows and the highlighted index, and mouse events go back through onHighlight and onChoose. Each
 * row takes its icon and colour from look, its texts from useLang and its id from rowId, so the
 * parent can refer to an option by its index. The rows appear in the given order, and an effect
 * keeps the highlighted one in view.
 */
import { Gavel, LayoutGrid, Link2, type LucideIcon, PackageSearch, Store } from "lucide-react";
import { useEffect, useRef } from "react";
import { useLang } from "../base/lang";
import type { ServiceKind } from "../base/services";
import { COLORS, SERVICE_THEME } from "../base/tokens";
import { type Suggestion, suggestionRows } from "./search-suggestions";

export { suggestionRows };

/**
 * The Record type makes the compiler demand an icon for every ServiceKind.
 */
const SERVICE_ICONS: Record<ServiceKind, LucideIcon> = {
  shop: Store,
  proxy: PackageSearch,
  auction: Gavel,
};

function look(row: Suggestion): { Icon: LucideIcon; color: string } {
  if (row.kind === "action") {
    return { Icon: SERVICE_ICONS[row.icon], color: SERVICE_THEME[row.icon].ink };
  }
  return { Icon: row.kind === "category" ? LayoutGrid : Link2, color: COLORS.textSecondary };
}

type SearchSuggestionsProps = {
  id: string;
  rowId: (index: number) => string;
  /**
   * The kind and path together form the React key, so no two rows may share both.
   */
  rows: Suggestion[];
  /**
   * An index that fits no row, such as -1, highlights nothing.
   */
  highlighted: number;
  /**
   * Called when the mouse moves over a row that is not highlighted yet, so moves within the
   * highlighted row cause no calls.
   */
  onHighlight: (index: number) => void;
  /**
   * Gets the row's path unchanged. It can begin with "seller:" instead of a slash, and the parent
   * has to handle that.
   */
  onChoose: (path: string) => void;
};

/** The list below the header's search box. The search box keeps the focus. */
export function SearchSuggestions({
  id,
  rowId,
  rows,
  highlighted,
  onHighlight,
  onChoose,
}: SearchSuggestionsProps) {
  const { t, named } = useLang();
  const list = useRef<HTMLDivElement>(null);
  // The first action row gets a dividing line above it, unless it opens the list: if there are
  // only actions, this is 0 and the "index > 0" test below drops the line. It is -1 if there are
  // no actions.
  const firstAction = rows.findIndex(({ kind }) => kind === "action");

  useEffect(() => {
    // The options must stay direct children of the list, because they are found by position.
    // "nearest" leaves the list alone if the row is already visible. The optional calls cover an
    // index without a row and environments without scrollIntoView, such as jsdom.
    list.current?.children[highlighted]?.scrollIntoView?.({ block: "nearest" });
  }, [highlighted]);

  return (
    <div
      ref={list}
      id={id}
      role="listbox"
      aria-label={t("Search suggestions", "যা খুঁজতে পারেন")}
      className="absolute inset-x-0 top-full z-10 mt-1 max-h-[calc(100dvh-8rem)] overflow-y-auto overscroll-contain rounded-card border border-line bg-white py-1 shadow-lg"
    >
      {rows.map((row, index) => {
        const { Icon, color } = look(row);
        return (
          <div
            key={row.kind + row.path}
            id={rowId(index)}
            role="option"
            tabIndex={-1}
            aria-selected={index === highlighted}
            onMouseMove={() => index !== highlighted && onHighlight(index)}
            onMouseDown={(event) => {
              // Stops the browser from moving the focus out of the search box. The choice is made
              // on press rather than on click, and only for the main button.
              event.preventDefault();
              if (event.button === 0) onChoose(row.path);
            }}
            className={`flex cursor-pointer items-center gap-3 px-3 py-2 ${index === highlighted ? "bg-image-surface" : ""} ${index > 0 && index === firstAction ? "mt-1 border-line border-t" : ""}`}
          >
            <Icon size={18} color={color} aria-hidden="true" className="shrink-0" />
            <span className="min-w-0 flex-1">
              <span className="block truncate font-medium text-sm">
                {t(
                  row.kind === "section" ? `Go to ${row.label}` : row.label,
                  row.bn?.label ?? named(row.label),
                )}
              </span>
              <span className="block truncate text-muted text-xs">
                {t(row.hint, row.bn?.hint ?? named(row.hint))}
              </span>
            </span>
            {row.kind === "category" && (
              <span className="shrink-0 rounded-full border border-line px-2 text-muted text-xs">
                {t("Category", "ক্যাটাগরি")}
              </span>
            )}
          </div>
        );
      })}
    </div>
  );
}

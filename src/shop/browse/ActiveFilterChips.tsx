/*
 * Turns the active filters into removable chips. A list is built from `filters` on each render,
 * pairing each label with the partial change that undoes that filter. Pressing a chip hands its
 * change to `change`, and the chip goes once new `filters` come back without it, so no state is
 * kept here. On a locked department page the category and subcategory get no chips.
 */
import { X } from "lucide-react";
import { useLang } from "../../base/lang";
import { departmentLabel } from "../category-counts";
import { type BrowseFilters, CLEARED_FILTERS, priceFilterLabel } from "./browse-filters";
import type { FilterPanelProps } from "./FilterPanel";

/**
 * `removal` holds just the fields that the press has to overwrite.
 */
type Chip = { label: string; removal: Partial<BrowseFilters> };

/** The active filters, each with a button that removes it. */
export function ActiveFilterChips({ filters, change, isLocked }: Omit<FilterPanelProps, "facets">) {
  const { t, say, named } = useLang();
  const { cat, sub, brands, conditions, min, max, inStock, onSale } = filters;
  // An inactive filter leaves `false` in its place. Prices are compared with null, so a minimum of
  // 0 still gets a chip. Removing the department also clears `sub`, which belongs to it, while a
  // brand's removal carries the remaining list: for brands A and B, removing A passes `["B"]`.
  const chips: (Chip | false)[] = [
    !isLocked &&
      cat !== "" && { label: named(departmentLabel(cat)), removal: { cat: "", sub: "" } },
    !isLocked && sub !== "" && { label: named(sub), removal: { sub: "" } },
    (min !== null || max !== null) && {
      label: say(priceFilterLabel(min, max)),
      removal: { min: null, max: null },
    },
    onSale && { label: t("Today’s deals", "আজকের অফার"), removal: { onSale: false } },
    inStock && { label: t("In stock only", "শুধু স্টকে থাকা পণ্য"), removal: { inStock: false } },
    ...brands.map((brand) => ({
      label: brand,
      removal: { brands: brands.filter((other) => other !== brand) },
    })),
    ...conditions.map((condition) => ({
      label: named(condition),
      removal: { conditions: conditions.filter((other) => other !== condition) },
    })),
  ];
  // The `false` entries must go before the length is tested: with no filter active, `chips` still
  // has five of them.
  const chosen = chips.filter((chip) => chip !== false);
  if (chosen.length === 0) return null;

  return (
    <div className="mb-4 flex flex-wrap items-center gap-2">
      {chosen.map(({ label, removal }, at) => (
        <button
          // biome-ignore lint/suspicious/noArrayIndexKey: so the next one inherits a removed one's focus.
          key={at}
          type="button"
          aria-label={t(`Remove filter: ${label}`, `ফিল্টার বাদ দিন: ${label}`)}
          onClick={() => change(removal)}
          className="flex min-h-11 max-w-full items-center gap-1.5 rounded-full border border-line-strong bg-white pr-2.5 pl-3.5 font-medium text-sm hover:border-ink lg:min-h-9"
        >
          <span className="truncate">{label}</span>
          <X size={16} aria-hidden="true" className="shrink-0 text-muted" />
        </button>
      ))}
      <button
        type="button"
        onClick={() => change(CLEARED_FILTERS)}
        className="min-h-11 px-2 font-semibold text-sm underline underline-offset-4 hover:no-underline lg:min-h-9"
      >
        {t("Clear all", "সব মুছুন")}
      </button>
    </div>
  );
}

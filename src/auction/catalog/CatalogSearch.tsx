/*
 * Offers the text and category search above the catalogue. The fields keep their own values while
 * the visitor types, and submitting reads them from the form and writes them to the address. The
 * address then returns as the fields' default values. A default doesn't refill a field that is
 * already mounted, so the form is reset for a new text and the select is mounted anew for a new
 * category.
 */
import { Search } from "lucide-react";
import { type FormEvent, useEffect, useRef } from "react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { auctionPaths } from "../../base/paths";
import { buttonClass } from "../../widgets/button-class";
import { Select } from "../../widgets/Select";
import { TextField } from "../../widgets/TextField";
import type { LotAddress } from "../use-lot-address";
import type { CatalogCategory } from "./catalog-categories";
import { JapanAuctionsLink } from "./JapanAuctionsLink";

type CatalogSearchProps = LotAddress & { categories: readonly CatalogCategory[] };

export function CatalogSearch({ address, change, categories }: CatalogSearchProps) {
  const { t, named } = useLang();
  // Needed for the reset below, which runs after React has set the new default. If "lamp" was
  // searched and q is then cleared, the default is empty and the reset empties the box.
  const form = useRef<HTMLFormElement>(null);
  // A missing parameter reads as an empty string, which is also the value of "All categories". The
  // category joins the select's options, so one that isn't in the list still shows as chosen. The
  // Set removes the double and the filter the empty name.
  const [q, category] = [address.get("q") ?? "", address.get("category") ?? ""];

  // biome-ignore lint/correctness/useExhaustiveDependencies: another address fills the box anew.
  useEffect(() => form.current?.reset(), [q]);

  const submit = (event: FormEvent<HTMLFormElement>) => {
    // Without this the browser would submit the form itself and load the page again.
    event.preventDefault();
    const typed = new FormData(event.currentTarget);
    // On phones the select is only hidden by CSS and remains in the form, so a search there keeps
    // the category picked with a chip.
    const chosen = String(typed.get("category"));
    // A sub value belongs to its category, so it is cleared only when the category differs from
    // the one in the address. Otherwise the spread of false adds nothing and sub is left alone.
    change({
      q: String(typed.get("q")).trim(),
      category: chosen,
      ...(chosen !== category && { sub: "" }),
    });
  };

  // On phones the lots come first, and the category is selected with chips.
  return (
    <div className="mt-2 grid gap-2">
      <form ref={form} onSubmit={submit} className="flex flex-wrap gap-2">
        <TextField
          name="q"
          type="search"
          enterKeyHint="search"
          aria-label={t("Search Zem Auction", "Zem Auction-এ খুঁজুন")}
          placeholder={t("What are you looking for?", "কী খুঁজছেন?")}
          defaultValue={q}
          className="min-w-0 flex-1 basis-40 sm:basis-72"
        />
        <Select
          key={category}
          name="category"
          aria-label={t("Category", "ক্যাটাগরি")}
          defaultValue={category}
          className="min-w-0 flex-1 basis-40 max-sm:hidden sm:max-w-60"
          options={[
            ["", t("All categories", "সব ক্যাটাগরি")],
            ...[...new Set([...categories.map(({ name }) => name), category])]
              .filter(Boolean)
              .map((name) => [name, named(name)] as const),
          ]}
        />
        <button type="submit" className={buttonClass("auction")}>
          <Search size={18} aria-hidden="true" />
          {t("Search", "খুঁজুন")}
        </button>
        <Link to={auctionPaths.sell} className={`${buttonClass("plain")} max-sm:hidden`}>
          {t("Sell an item", "পণ্য বিক্রি করুন")}
        </Link>
      </form>
      <JapanAuctionsLink className="max-sm:hidden" />
    </div>
  );
}

/*
 * Draws what surrounds the search results: the heading, the search box, the tabs for where to
 * search, and the order of the lists. SearchFrame takes its state from the page's address alone,
 * so a tab is a plain link and Back restores it. SearchLists gets its shelves ready made and
 * decides just their order, with the shop's results below them and a way to request an item at the
 * end.
 */
import type { ReactNode } from "react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { proxyPaths, sitePaths } from "../../base/paths";
import { SEARCH_SCOPES, searchAddress } from "../../shop/search-address";
import { Crumbs } from "../../widgets/ServiceBand";

type SearchFrameProps = {
  /** The query of the page's URL. */
  address: URLSearchParams;
  form: ReactNode;
  children: ReactNode;
};

/** The search page without its results: heading, search box, and where to search. */
export function SearchFrame({ address, form, children }: SearchFrameProps) {
  const { t, say } = useLang();
  // A missing query and one of blanks both become "". The heading then names no query, and the
  // form shows on phones too.
  const query = (address.get("q") ?? "").trim();
  return (
    <div className="mx-auto w-full max-w-content px-4 pb-10 md:px-6">
      <div className="max-sm:hidden">
        <Crumbs
          crumbs={[{ label: t("Home", "হোম"), to: sitePaths.home }, { label: t("Search", "খুঁজুন") }]}
        />
      </div>
      <h1 className="text-lg max-sm:mt-3 sm:mb-3 md:text-xl">
        {query ? t(`Results for “${query}”`, `“${query}” খুঁজে যা পেলাম`) : t("Search", "খুঁজুন")}
      </h1>
      {/* Phones have the header's search box right above. */}
      <div className={query ? "max-sm:hidden" : ""}>{form}</div>
      <nav
        aria-label={t("Where to search", "কোথায় খুঁজবেন")}
        className="-mx-4 mb-3 flex gap-1 sm:mt-4 md:mb-4 overflow-x-auto border-line border-b px-4 [scrollbar-width:none] md:mx-0 md:px-0"
      >
        {SEARCH_SCOPES.map(({ key, label }) => {
          // Without `in` the address gives null, and with an empty `in` it gives "". Both have to
          // match a null key, hence the `||` instead of `??`.
          const isCurrent = key === (address.get("in") || null);
          // Changes just the scope: the query and the service the visitor came from go along to
          // the next tab.
          return (
            <Link
              key={key}
              to={searchAddress({ q: query, in: key, from: address.get("from") })}
              aria-current={isCurrent ? "page" : undefined}
              className={`-mb-px flex min-h-11 shrink-0 items-center border-b-2 px-3 text-sm ${isCurrent ? "border-ink font-bold" : "border-transparent text-muted hover:text-ink"}`}
            >
              {say(label)}
            </Link>
          );
        })}
      </nav>
      {children}
    </div>
  );
}

type SearchListsProps = {
  /**
   * This one and `picks` may draw nothing. If both do, the grid has no children and `empty:hidden`
   * removes it, so that it leaves no gap.
   */
  lots: ReactNode;
  picks: ReactNode;
  isFromProxy: boolean;
  children: ReactNode;
};

/** The results of all services. */
export function SearchLists({ lots, picks, isFromProxy, children }: SearchListsProps) {
  const { t } = useLang();
  // The shelves change places in the markup, not by style, so keyboards and screen readers meet
  // them in the order seen.
  return (
    <div className="space-y-4 md:space-y-6">
      <div className="grid gap-x-8 gap-y-2 empty:hidden lg:grid-cols-2">
        {isFromProxy ? picks : lots}
        {isFromProxy ? lots : picks}
      </div>
      {children}
      <p className="text-muted text-sm">
        {t(
          "Not here? Zemora can buy it from any Japanese shop.",
          "এখানে নেই? Zemora যেকোনো জাপানি শপ থেকে কিনে দেবে।",
        )}{" "}
        <Link
          to={proxyPaths.request}
          className="font-semibold text-proxy-ink underline underline-offset-4"
        >
          {t("Paste the link", "লিংক দিন")}
        </Link>
      </p>
    </div>
  );
}

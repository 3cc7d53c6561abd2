import { useEffect } from "react";
import { Link, useNavigate, useSearchParams } from "react-router";
import { useLang } from "../../base/lang";
import { sitePaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { useSearchLog } from "../../base/search-log";
import { useSuppressAmbientRobotsMeta } from "../../base/use-suppress-ambient-robots-meta";
import { PageFrame } from "../../frame/PageFrame";
import {
  isWebLink,
  readScope,
  requestFromLink,
  SEARCH_SCOPES,
  searchAddress,
} from "../../shop/search-address";
import { Crumbs } from "../../widgets/ServiceBand";
import { Results } from "./Results";
import { SearchForm } from "./SearchForm";

/** Search results from the shop, the items from Japan and the open lots. */
export function SearchResultsPage() {
  const { t, say } = useLang();
  const [address] = useSearchParams();
  const navigate = useNavigate();
  const q = address.get("q") ?? "";
  const query = q.trim();
  const scope = readScope(address.get("in"));
  const from = address.get("from");
  const isLink = isWebLink(query);
  useSuppressAmbientRobotsMeta();

  useEffect(() => {
    if (isLink) navigate(requestFromLink(query), { replace: true });
  }, [isLink, query, navigate]);

  useSearchLog(isLink ? "" : query);

  const addressOf = (text: string) => searchAddress({ q: text, in: address.get("in"), from });

  function submit(text: string, isNew: boolean) {
    if (isNew && text && text === query) return;
    navigate(text ? addressOf(text) : sitePaths.search, { replace: !isNew });
  }

  return (
    <PageFrame>
      <SeoHead
        title="Search — Zemora"
        description="Search real Zem Shop products and Zem Auction lots on Zemora."
        noindex
      />
      <div className="mx-auto w-full max-w-content px-4 pb-10 md:px-6">
        <div className="max-sm:hidden">
          <Crumbs
            crumbs={[
              { label: t("Home", "হোম"), to: sitePaths.home },
              { label: t("Search", "খুঁজুন") },
            ]}
          />
        </div>
        <h1 className="text-lg max-sm:mt-3 sm:mb-3 md:text-xl">
          {query ? t(`Results for “${query}”`, `“${query}” খুঁজে যা পেলাম`) : t("Search", "খুঁজুন")}
        </h1>
        {/* Phones have the header's search box right above. */}
        <div className={query ? "max-sm:hidden" : ""}>
          <SearchForm
            q={q}
            onType={(text, isNew) => navigate(addressOf(text), { replace: !isNew })}
            onSubmit={submit}
          />
        </div>
        <nav
          aria-label={t("Where to search", "কোথায় খুঁজবেন")}
          className="-mx-4 mb-3 flex gap-1 sm:mt-4 md:mb-4 overflow-x-auto border-line border-b px-4 [scrollbar-width:none] md:mx-0 md:px-0"
        >
          {SEARCH_SCOPES.map(({ key, label }) => {
            const isCurrent = key === (address.get("in") || null);
            return (
              <Link
                key={key}
                to={searchAddress({ q: query, in: key, from })}
                aria-current={isCurrent ? "page" : undefined}
                className={`-mb-px flex min-h-11 shrink-0 items-center border-b-2 px-3 text-sm ${isCurrent ? "border-ink font-bold" : "border-transparent text-muted hover:text-ink"}`}
              >
                {say(label)}
              </Link>
            );
          })}
        </nav>
        <Results query={query} scope={scope} isFromProxy={from === "proxy"} />
      </div>
    </PageFrame>
  );
}

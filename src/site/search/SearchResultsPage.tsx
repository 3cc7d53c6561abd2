/*
 * Reads the search from the address and writes each change of it back there, so links, reloads and
 * Back all lead to the same results. The form reports what is typed, this page navigates, and the
 * new address then flows down to the frame and the results.
 */
import { useEffect } from "react";
import { useNavigate, useSearchParams } from "react-router";
import { sitePaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { useSearchLog } from "../../base/search-log";
import { useSuppressAmbientRobotsMeta } from "../../base/use-suppress-ambient-robots-meta";
import { PageFrame } from "../../frame/PageFrame";
import { isWebLink, readScope, requestFromLink, searchAddress } from "../../shop/search-address";
import { Results } from "./Results";
import { SearchForm } from "./SearchForm";
import { SearchFrame } from "./SearchFrame";

/** Search results from the shop, the items from Japan and the open lots. */
export function SearchResultsPage() {
  const [address] = useSearchParams();
  const navigate = useNavigate();
  const q = address.get("q") ?? "";
  const query = q.trim();
  const from = address.get("from");
  const isLink = isWebLink(query);
  useSuppressAmbientRobotsMeta();

  useEffect(() => {
    // Replaces the entry, because Back would otherwise return to this address and be sent on
    // again.
    if (isLink) navigate(requestFromLink(query), { replace: true });
  }, [isLink, query, navigate]);

  // A pasted link counts as no search here, so the log gets an empty text.
  useSearchLog(isLink ? "" : query);

  const addressOf = (text: string) => searchAddress({ q: text, in: address.get("in"), from });

  function submit(text: string, isNew: boolean) {
    // Submitting the current search again would add a second, equal entry to the history. An empty
    // text passes, as it has to reset the page.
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
      <SearchFrame
        address={address}
        form={
          <SearchForm
            q={q}
            onType={(text, isNew) => navigate(addressOf(text), { replace: !isNew })}
            onSubmit={submit}
          />
        }
      >
        <Results
          query={query}
          scope={readScope(address.get("in"))}
          isFromProxy={from === "proxy"}
        />
      </SearchFrame>
    </PageFrame>
  );
}

/*
 * Searches the console's records by a text kept in the page address. Submitting the form only
 * navigates; the new address then starts the search in `useSearch`, so links, reloads and the Back
 * button work the same way as typing. The page shows one of four things for a long enough text: a
 * loading line, a problem, a note that nothing was found, or the records.
 */
import { type FormEvent, useEffect, useState } from "react";
import { useLocation, useNavigate } from "react-router";
import { consolePaths } from "../../../base/paths";
import type { Result } from "../../../lib/result";
import type { AdminSearchResult } from "../../../staff/customer-record";
import { adminSearch } from "../../../staff/customer-tools";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { BUTTON_PRIMARY_CLASS } from "../../../staff/kit/button-classes";
import { EmptyCard } from "../../../staff/kit/EmptyCard";
import { LoadingRing } from "../../../staff/kit/LoadingRing";
import { Problem } from "../../../widgets/FormError";
import { TextField } from "../../../widgets/TextField";
import { FoundRecords } from "./FoundRecords";

/**
 * Counted after trimming. Shorter texts neither ask the server nor show the loading line.
 */
const LEAST_LETTERS = 2;

type Answer = { to: string; result: Result<AdminSearchResult> };

/**
 * Search results; null while loading or without a search. `visit` changes with every search, so
 * that repeating one runs it again.
 */
function useSearch(text: string, visit: string): Result<AdminSearchResult> | null {
  const [answer, setAnswer] = useState<Answer | null>(null);
  // Names one search. The same text submitted twice gets a different `visit`, so the two differ
  // and the effect runs again.
  const asked = `${visit} ${text}`;
  useEffect(() => {
    if (text.length < LEAST_LETTERS) return;
    // A slow answer to an earlier search must not replace a later one, nor be set after the page
    // is gone.
    let isCurrent = true;
    adminSearch(text).then((result) => isCurrent && setAnswer({ to: asked, result }));
    return () => {
      isCurrent = false;
    };
  }, [text, asked]);
  // Until the new answer arrives, the state still holds the old one. Comparing names hides it in
  // the very first render after a change, before the effect has run.
  return answer?.to === asked ? answer.result : null;
}

/** Finds customers, orders, quotations, bids and payments. */
export function AdminSearchPage() {
  // The router gives each navigation its own `key`, even to an unchanged address.
  const { search, key } = useLocation();
  const q = new URLSearchParams(search).get("q") ?? "";
  const text = q.trim();
  const result = useSearch(text, key);
  return (
    <AdminFrame title="Search">
      <AdminPageHeader
        title="Search everything"
        subtitle="Name, phone, email, order # (first 8 letters), bKash/Nagad TrxID, quotation number (ZQ-…), auction lot or link."
      />
      <SearchForm key={q} q={q} />
      {text.length >= LEAST_LETTERS && !result && (
        <div role="status" className="flex items-center gap-2 text-console-muted">
          <LoadingRing /> Searching orders, customers, quotations and bids…
        </div>
      )}
      {result?.ok === false && <Problem text={result.reason} />}
      {result?.ok &&
        (Object.values(result.data).every(({ length }) => length === 0) ? (
          <EmptyCard text={`Nothing found for “${q}”.`} />
        ) : (
          <FoundRecords found={result.data} />
        ))}
    </AdminFrame>
  );
}

/**
 * The page gives this form `q` as its React key. A new search in the address therefore mounts it
 * anew, and `typed` starts from that text; otherwise the box would keep the old one after Back.
 */
function SearchForm({ q }: { q: string }) {
  const navigate = useNavigate();
  const [typed, setTyped] = useState(q);
  function submit(event: FormEvent) {
    event.preventDefault();
    // Encoded, since characters such as & or # would otherwise cut the query short.
    navigate(`${consolePaths.search}?q=${encodeURIComponent(typed.trim())}`);
  }
  return (
    <form onSubmit={submit} className="flex gap-2">
      <TextField
        className="min-w-0 grow"
        type="search"
        aria-label="Search"
        autoFocus
        placeholder="e.g. 01712345678, Nusrat, 9AF3XYZ123, ZQ-261004, 4F2A90BC"
        value={typed}
        onChange={setTyped}
      />
      <button type="submit" className={`${BUTTON_PRIMARY_CLASS} max-md:h-11`}>
        Search
      </button>
    </form>
  );
}

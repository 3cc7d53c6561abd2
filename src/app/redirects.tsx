import { Navigate, useLocation, useParams } from "react-router";

/** Redirects from old addresses. They replace the history entry, so that Back works. */

const FORWARDED_QUERY_KEYS = ["q", "url", "title", "jpy", "price"];

/** Keeps the return address and search terms; drops the rest of the query. */
export function ForwardingRedirect({ to }: { to: string }) {
  const { search, state } = useLocation();
  const given = new URLSearchParams(search);
  const kept = new URLSearchParams();
  const returnTo = given.get("redirect") ?? given.get("returnTo");
  if (returnTo) kept.set("returnTo", returnTo);
  for (const key of FORWARDED_QUERY_KEYS) {
    const value = given.get(key);
    if (value) kept.set(key, value);
  }
  return <Navigate replace to={kept.size > 0 ? `${to}?${kept}` : to} state={state} />;
}

/** Replaces the beginning of the path and keeps the rest. */
export function PrefixRedirect({ from, to }: { from: string; to: string }) {
  const { pathname, search, hash } = useLocation();
  return <Navigate replace to={to + pathname.slice(from.length) + search + hash} />;
}

export function LegacyCategoryRedirect() {
  const { slug = "" } = useParams();
  return <Navigate replace to={`/browse/${encodeURIComponent(slug)}`} />;
}

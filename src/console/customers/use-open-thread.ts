import { useCallback, useEffect, useRef } from "react";
import { useNavigate } from "react-router";
import { useAddressQuery } from "../../base/address-choices";
import type { EntryState } from "../../base/history-state";

/** The conversation in the page's address. Back returns to the list with its filters. */
export function useOpenThread(): {
  threadId: string;
  open: (threadId: string) => void;
  close: () => void;
} {
  const navigate = useNavigate();
  const [search] = useAddressQuery();
  // Keeps `open` stable, so that memoized rows don't render again.
  const current = useRef(search);
  useEffect(() => {
    current.current = search;
  }, [search]);
  /** Scroll position of the list. On a phone the conversation replaces it. */
  const listTop = useRef(0);

  const open = useCallback(
    (threadId: string) => {
      const query = new URLSearchParams(current.current);
      const shown = query.get("t");
      if (shown === threadId) return;
      if (!shown) listTop.current = window.scrollY;
      query.set("t", threadId);
      navigate({ search: `${query}` });
    },
    [navigate],
  );

  function close() {
    const query = new URLSearchParams(search);
    query.delete("t");
    const state: EntryState = { top: listTop.current };
    navigate({ search: `${query}` }, { replace: true, state });
  }

  return { threadId: new URLSearchParams(search).get("t") ?? "", open, close };
}

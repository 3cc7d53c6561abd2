import { useCallback, useEffect, useRef } from "react";
import { useNavigate } from "react-router";
import { useAddressQuery } from "../../base/address-choices";
import type { EntryState } from "../../base/history-state";

/** The conversation that the address names. Back leads from it to the list, as it was. */
export function useOpenThread(): {
  threadId: string;
  open: (threadId: string) => void;
  close: () => void;
} {
  const navigate = useNavigate();
  const [search] = useAddressQuery();
  // The rows of the list are given the same `open` always, and so needn't be drawn again.
  const current = useRef(search);
  useEffect(() => {
    current.current = search;
  }, [search]);
  /** How far the list was scrolled on a phone, where the conversation takes its place. */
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

import { useEffect, useEffectEvent, useRef, useState } from "react";
import { type Location, useLocation, useNavigate, useNavigationType } from "react-router";
import { trackEvent } from "../../base/track-event";
import { useBusy } from "../../lib/hooks";
import { latinDigits } from "../../lib/numbers";
import { isPhoneQuery } from "../../lib/phone";
import { asRecord, asText } from "../../lib/records";
import { encodeTyped } from "../../lib/words";
import { fetchTrackedOrders, type TrackResult } from "./fetch-tracked-orders";

const MAX_ENTRY_LENGTH = 40;

/**
 * The search that the visitor arrived with. Phone numbers are passed in the history state, never
 * in the URL.
 */
function entryOf({ search, state }: Location): string {
  const query = new URLSearchParams(search);
  const entry = query.get("ref") || query.get("q") || asText(asRecord(state).q);
  return entry.trim().slice(0, MAX_ENTRY_LENGTH);
}

/**
 * Focuses the result for screen readers, and scrolls to it when it is out of view. Visitors who
 * already type in the result keep their place.
 */
function showResults(element: HTMLElement, isSeen: boolean) {
  if (!element.contains(document.activeElement)) element.focus({ preventScroll: true });
  const { top } = element.getBoundingClientRect();
  if (!isSeen && (top < 0 || top > window.innerHeight * 0.75)) element.scrollIntoView();
}

export type Hint = "empty" | "type the order number" | null;

type SearchOptions = {
  /** Shows the private details of an order. */
  phone?: string;
  /** Reloads the same orders, which stay visible until the answer arrives. */
  again?: boolean;
};

/** The state of the tracking page. Only one search runs at a time. */
export function useOrderSearch() {
  const [text, setText] = useState("");
  /**
   * Kept after a search by phone, so that a later search by order number shows private details.
   */
  const [phone, setPhone] = useState("");
  const [result, setResult] = useState<TrackResult | null>(null);
  const [hint, setHint] = useState<Hint>(null);
  const { busy, run } = useBusy();
  const input = useRef<HTMLInputElement>(null);
  const results = useRef<HTMLElement>(null);
  const navigate = useNavigate();
  const location = useLocation();
  const navigation = useNavigationType();

  const showInAddress = (search: string) =>
    navigate({ search }, { replace: true, state: { isShown: true } });

  async function search(typed: string, { phone: given = "", again = false }: SearchOptions = {}) {
    const query = latinDigits(typed.trim());
    if (!query) {
      setHint("empty");
      input.current?.focus();
      return;
    }
    await run(async () => {
      setHint(null);
      if (!again) setResult(null);
      const isPhone = isPhoneQuery(query);
      showInAddress(isPhone ? "" : `?ref=${encodeTyped(query.replace(/^#/, ""))}`);
      const found = await fetchTrackedOrders(query, latinDigits(given));
      if (isPhone && found.ok) setPhone(query);
      else if (given) setPhone(given);
      setResult(found);
      trackEvent({
        name: "order_track",
        mode: isPhone ? "phone" : "ref",
        found: found.ok ? found.orders.length : -1,
      });
      requestAnimationFrame(() => results.current && showResults(results.current, again));
    });
  }

  const enter = useEffectEvent(() => {
    const isOwnMove = navigation === "REPLACE" && asRecord(location.state).isShown === true;
    const entry = entryOf(location);
    if (isOwnMove || !entry) return;
    setText(entry);
    search(entry);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: every arrival counts, also at the same address.
  useEffect(() => enter(), [location.key]);

  /** Clears the page and focuses the input. */
  function startOver(next: Hint) {
    setText("");
    setResult(null);
    setHint(next);
    input.current?.focus();
  }

  return {
    text,
    setText,
    phone,
    result,
    hint,
    busy,
    input,
    results,
    submit: () => search(text, { phone: isPhoneQuery(latinDigits(text)) ? "" : phone }),
    /** Reloads the displayed orders. */
    refresh: (ref: string, withPhone: string) => search(ref, { phone: withPhone, again: true }),
    askForOrderNumber: () => startOver("type the order number"),
    clear() {
      startOver(null);
      setPhone("");
      showInAddress("");
    },
  };
}

export type OrderSearch = ReturnType<typeof useOrderSearch>;

import { useEffect, useEffectEvent, useRef, useState } from "react";
import { type Location, useLocation, useNavigate, useNavigationType } from "react-router";
import { trackEvent } from "../../base/track-event";
import { useBusy } from "../../lib/hooks";
import { latinDigits } from "../../lib/numbers";
import { isPhoneQuery } from "../../lib/phone";
import { asRecord, asText } from "../../lib/records";
import { fetchTrackedOrders, type TrackResult } from "./fetch-tracked-orders";

const MAX_ENTRY_LENGTH = 40;

/** What the visitor came here to look up; phone numbers travel outside the address. */
function entryOf({ search, state }: Location): string {
  const query = new URLSearchParams(search);
  const entry = query.get("ref") || query.get("q") || asText(asRecord(state).q);
  return entry.trim().slice(0, MAX_ENTRY_LENGTH);
}

/** Tells screen readers of the result, and brings it into view when it lies out of sight. */
function showResults(element: HTMLElement, isSeen: boolean) {
  element.focus({ preventScroll: true });
  const { top } = element.getBoundingClientRect();
  if (!isSeen && (top < 0 || top > window.innerHeight * 0.75)) element.scrollIntoView();
}

export type Hint = "empty" | "type the order number" | null;

type SearchOptions = {
  /** Opens the sums of an order. */
  phone?: string;
  /** The same orders again: they stay in view until the answer has come. */
  again?: boolean;
};

/** Everything that happens on the tracking page: one search at a time, whoever starts it. */
export function useOrderSearch() {
  const [text, setText] = useState("");
  /** Remembered, so that an order number shows its sums after a search by phone. */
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
      showInAddress(isPhone ? "" : `?ref=${encodeURIComponent(query.replace(/^#/, ""))}`);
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

  /** Back to an empty page, ready for typing. */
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
    /** Looks again at the orders that are shown. */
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

import type { FormEvent } from "react";
import { useNavigate } from "react-router";
import { sitePaths } from "../base/paths";
import { isPhoneQuery } from "../lib/phone";
import { encodeTyped } from "../lib/words";

/**
 * Returns the tracking page for an order number or phone number. A phone number is passed in the
 * history state, to keep it out of the address.
 */
export function trackingTarget(typed: string): { to: string; state?: { q: string } } {
  const text = typed.trim().replace(/^#/, "");
  if (isPhoneQuery(text)) return { to: sitePaths.trackOrder, state: { q: text } };
  const query = text && `?ref=${encodeTyped(text)}`;
  return { to: sitePaths.trackOrder + query };
}

/** Returns a submit handler that opens the public tracking page with the form's "order" field. */
export function useTrackOrder() {
  const navigate = useNavigate();
  return (event: FormEvent<HTMLFormElement>) => {
    event.preventDefault();
    const { to, state } = trackingTarget(String(new FormData(event.currentTarget).get("order")));
    navigate(to, { state });
  };
}

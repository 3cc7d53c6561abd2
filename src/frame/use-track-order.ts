import type { FormEvent } from "react";
import { useNavigate } from "react-router";
import { sitePaths } from "../base/paths";
import { isPhoneQuery } from "../lib/phone";

/** Where the public tracking page looks up what was typed. A phone number stays out of the address. */
export function trackingTarget(typed: string): { to: string; state?: { q: string } } {
  const text = typed.trim().replace(/^#/, "");
  if (isPhoneQuery(text)) return { to: sitePaths.trackOrder, state: { q: text } };
  const query = text && `?ref=${encodeURIComponent(text)}`;
  return { to: sitePaths.trackOrder + query };
}

/** Sends a form to the public tracking page, which looks up what its field "order" holds. */
export function useTrackOrder() {
  const navigate = useNavigate();
  return (event: FormEvent<HTMLFormElement>) => {
    event.preventDefault();
    const { to, state } = trackingTarget(String(new FormData(event.currentTarget).get("order")));
    navigate(to, { state });
  };
}

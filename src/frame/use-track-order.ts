import type { FormEvent } from "react";
import { useNavigate } from "react-router";
import { trackingTarget } from "./tracking-target";

/** Sends a form to the public tracking page, which looks up what its field "order" holds. */
export function useTrackOrder() {
  const navigate = useNavigate();
  return (event: FormEvent<HTMLFormElement>) => {
    event.preventDefault();
    const { to, state } = trackingTarget(String(new FormData(event.currentTarget).get("order")));
    navigate(to, { state });
  };
}

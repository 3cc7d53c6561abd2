import { prefersReducedMotion } from "../../lib/hooks";

/** Brings a section of the page into view. */
export const showSection = (id: string): void =>
  document
    .getElementById(id)
    ?.scrollIntoView({ behavior: prefersReducedMotion() ? "instant" : "smooth" });

/*
 * Scrolls to an element by its id, and does nothing if there is none.
 */
import { prefersReducedMotion } from "../../lib/hooks";

export const showSection = (id: string): void =>
  document
    .getElementById(id)
    ?.scrollIntoView({ behavior: prefersReducedMotion() ? "instant" : "smooth" });

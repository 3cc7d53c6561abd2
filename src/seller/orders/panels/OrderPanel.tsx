/*
 * Draws the titled white card that frames the order panels.
 */
import { type ReactNode, useId } from "react";

/** A section with details of an order. */
export function OrderPanel({ title, children }: { title: string; children: ReactNode }) {
  // Ties the section to its heading for screen readers, and stays unique with several panels on
  // one page.
  const id = useId();
  return (
    <section
      aria-labelledby={id}
      className="wrap-anywhere grid grid-cols-1 gap-3 rounded-card border border-line bg-white p-4"
    >
      <h2 id={id} className="text-base">
        {title}
      </h2>
      {children}
    </section>
  );
}

import type { ReactNode } from "react";

/** A section of the page with a title. */
export const DealSection = ({ title, children }: { title: string; children: ReactNode }) => (
  <section className="grid grid-cols-1 gap-3 rounded-card border border-line p-4 md:p-5">
    <h2 className="text-base">{title}</h2>
    {children}
  </section>
);

import type { ReactNode } from "react";

/** A section of the form with a title. */
export const ListingSection = ({ title, children }: { title: string; children: ReactNode }) => (
  <section className="rounded-card border border-line bg-white p-4 md:p-6">
    <h2 className="mb-4 text-lg">{title}</h2>
    <div className="grid grid-cols-1 gap-5">{children}</div>
  </section>
);

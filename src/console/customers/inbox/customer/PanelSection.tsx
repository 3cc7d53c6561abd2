/*
 * Sets a small bold heading above its children in a one-column grid.
 */
import type { ReactNode } from "react";

export const PanelSection = ({ title, children }: { title: string; children: ReactNode }) => (
  <section className="grid grid-cols-1 gap-2">
    <h3 className="font-body font-bold text-console-heading text-sm">{title}</h3>
    {children}
  </section>
);

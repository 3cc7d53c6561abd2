/*
 * Lays out figures under headings: a section holds any content, and a card shows one labelled row
 * for each figure, in the given order.
 */
import type { ReactNode } from "react";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { DetailRow } from "../../../staff/kit/DetailRow";

export const FigureSection = ({ title, children }: { title: string; children: ReactNode }) => (
  <section className="grid grid-cols-1 gap-2">
    <h2 className="text-base text-console-heading">{title}</h2>
    {children}
  </section>
);

type FigureCardProps = {
  title: string;
  /**
   * The label also serves as the React key, so labels must differ within a card.
   */
  figures: readonly (readonly [label: string, value: string | number])[];
};

export const FigureCard = ({ title, figures }: FigureCardProps) => (
  <AdminCard>
    <h3 className="mb-1 font-bold text-console-heading text-sm">{title}</h3>
    {figures.map(([label, value]) => (
      <DetailRow key={label} label={label} value={value} />
    ))}
  </AdminCard>
);

import type { ReactNode } from "react";

type LotFigureProps = { label: string; note?: string; children: ReactNode };

/** A figure of a lot in Japan, such as its price, within a list. */
export const LotFigure = ({ label, note, children }: LotFigureProps) => (
  <div className="min-w-0">
    <dt className="text-muted text-xs">{label}</dt>
    <dd className="font-bold">{children}</dd>
    {note && <dd className="text-muted text-xs">{note}</dd>}
  </div>
);

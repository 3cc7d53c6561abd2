import type { ReactNode } from "react";
import { PrivateHead } from "../../base/PrivateHead";

type AdminFrameProps = {
  /** Of the browser's tab: "Quotations" reads "Quotations — Zemora Admin". */
  title: string;
  /** Stands after the title in place of "Zemora Admin". */
  site?: string;
  description?: string;
  children: ReactNode;
};

/** What every page of the staff console stands in. */
export const AdminFrame = ({
  title,
  site = "Zemora Admin",
  description,
  children,
}: AdminFrameProps) => (
  <div className="mx-auto grid max-w-content grid-cols-1 gap-4 px-4 py-6 text-console-text text-sm md:px-6">
    <PrivateHead title={`${title} — ${site}`} description={description} />
    {children}
  </div>
);

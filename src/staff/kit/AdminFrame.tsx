import type { ReactNode } from "react";
import { PrivateHead } from "../../base/PrivateHead";

type AdminFrameProps = {
  /** Of the browser's tab: "Quotations" reads "Quotations — Zemora Admin". */
  title: string;
  /** Stands after the title in place of "Zemora Admin". */
  site?: string;
  description?: string;
  /** Stays in view at the window's lower edge. */
  foot?: ReactNode;
  children: ReactNode;
};

/** What every page of the staff console stands in. */
export const AdminFrame = ({
  title,
  site = "Zemora Admin",
  description,
  foot,
  children,
}: AdminFrameProps) => (
  <div className="flex grow flex-col text-console-text text-sm">
    <PrivateHead title={`${title} — ${site}`} description={description} />
    <div className="mx-auto grid w-full max-w-content grid-cols-1 gap-4 px-4 py-6 max-sm:gap-3 max-sm:py-4 md:px-6">
      {children}
    </div>
    {foot && <div className="sticky bottom-0 z-20 mt-auto">{foot}</div>}
  </div>
);

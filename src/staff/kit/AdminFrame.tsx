import type { ReactNode } from "react";
import { PrivateHead } from "../../base/PrivateHead";

type AdminFrameProps = {
  /** For the browser tab: "Quotations" becomes "Quotations — Zemora Admin". */
  title: string;
  /** Replaces "Zemora Admin" in the tab's title. */
  site?: string;
  description?: string;
  /** Stays visible at the bottom of the window. */
  foot?: ReactNode;
  children: ReactNode;
};

export const AdminFrame = ({
  title,
  site = "Zemora Admin",
  description,
  foot,
  children,
}: AdminFrameProps) => (
  <div className="flex grow flex-col text-console-text text-sm">
    <PrivateHead title={`${title} — ${site}`} description={description} />
    <div className="mx-auto grid w-full max-w-content grid-cols-1 gap-3 px-4 py-4 md:px-6 lg:gap-2 lg:py-2.5">
      {children}
    </div>
    {foot && <div className="sticky bottom-0 z-20 mt-auto">{foot}</div>}
  </div>
);

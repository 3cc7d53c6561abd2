import type { ReactNode } from "react";

/** A name in a table. A long one breaks, so that the table doesn't grow wider than the page. */
export const LongName = ({ children }: { children: ReactNode }) => (
  <span className="wrap-anywhere min-w-0 max-md:text-right md:block md:min-w-28">{children}</span>
);

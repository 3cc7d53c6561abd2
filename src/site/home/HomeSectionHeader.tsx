/*
 * Lays out a section's heading, with a chip, title and optional subtitle on one side and optional
 * actions on the other.
 */
import type { ReactNode } from "react";

type HomeSectionHeaderProps = {
  /** The line above the title. */
  chip: ReactNode;
  title: string;
  subtitle?: string;
  /**
   * Without actions their box is left out too, so it takes no space when the header wraps.
   */
  actions?: ReactNode;
};

export const HomeSectionHeader = ({ chip, title, subtitle, actions }: HomeSectionHeaderProps) => (
  <div className="mb-4 flex flex-wrap items-end justify-between gap-x-8 gap-y-3 md:mb-5">
    <div className="min-w-0 max-w-3xl">
      {chip}
      <h2 className="mt-1 text-lg md:text-xl">{title}</h2>
      {subtitle && <p className="mt-1 text-muted max-md:text-sm">{subtitle}</p>}
    </div>
    {actions && <div className="flex flex-wrap gap-2">{actions}</div>}
  </div>
);

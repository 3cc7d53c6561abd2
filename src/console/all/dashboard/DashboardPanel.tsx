/*
 * Gives the dashboard's panels their common frame, a titled section with an optional aside, and
 * the link and empty line that go inside it. The title is also the section's name for screen
 * readers, so it should differ between panels on a page.
 */
import type { ReactNode } from "react";
import { Link } from "react-router";
import { useConsoleWork } from "../../frame/console-work";

type DashboardPanelProps = {
  title: string;
  /** Shown to the right of the title. */
  aside?: ReactNode;
  className?: string;
  children: ReactNode;
};

export const DashboardPanel = ({ title, aside, className = "", children }: DashboardPanelProps) => (
  <section
    aria-label={title}
    className={`min-w-0 rounded-2xl border border-white/10 bg-white/5 p-4 ${className}`}
  >
    <div className="mb-3 flex flex-wrap items-center justify-between gap-x-4 gap-y-1">
      <h2 className="text-base">{title}</h2>
      {aside && <div className="text-white/60 text-xs">{aside}</div>}
    </div>
    {children}
  </section>
);

/**
 * The negative margin keeps the link from stretching the title row: 36px high, it takes up only
 * 20px there.
 */
export const PanelLink = ({ to, children }: { to: string; children: ReactNode }) => (
  <Link
    to={to}
    className="-my-2 inline-flex min-h-9 items-center font-semibold text-sm text-white/80 underline-offset-4 hover:text-white hover:underline pointer-coarse:min-h-11"
  >
    {children}
  </Link>
);

/** Use it only after loading, when it is certain that there is nothing. */
export function EmptyLine({ children }: { children: ReactNode }) {
  // While this is true an empty list proves nothing yet, so “Loading…” replaces the children.
  const { loading } = useConsoleWork();
  return (
    <p className="py-6 text-center text-sm text-white/60">{loading ? "Loading…" : children}</p>
  );
}

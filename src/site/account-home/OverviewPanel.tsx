/*
 * Provides the shared frame for the overview's panels, along with a loading and an empty body to
 * go inside it. OverviewPanel draws the colored header with its link and puts any children below;
 * it knows nothing about reads, so the caller chooses which body to pass.
 */
import type { LucideIcon } from "lucide-react";
import { type ReactNode, useId } from "react";
import { Link } from "react-router";
import { Skeleton } from "../../widgets/ListStates";
import { OVERVIEW_TONES, type OverviewTone } from "./overview-colors";

type OverviewPanelProps = {
  tone: OverviewTone;
  Icon: LucideIcon;
  title: string;
  /** The link to the full list. */
  all: { to: string; text: string };
  children: ReactNode;
};

/** A panel with the latest entries of one kind. */
export function OverviewPanel({ tone, Icon, title, all, children }: OverviewPanelProps) {
  // Several panels share the page, so a fixed id would tie their labels to the wrong heading.
  const id = useId();
  // Tint and ink color only the header bar, and the border goes around the whole panel. The
  // children keep the page's own colors.
  const { tint, ink, border } = OVERVIEW_TONES[tone];
  return (
    <section
      aria-labelledby={id}
      className="min-w-0 overflow-hidden rounded-card border"
      style={{ borderColor: border }}
    >
      <div className="flex items-center gap-2 px-4 py-1" style={{ background: tint, color: ink }}>
        <Icon size={18} aria-hidden="true" className="shrink-0" />
        <h3 id={id} className="min-w-0 flex-1 text-base">
          {title}
        </h3>
        <Link
          to={all.to}
          className="flex min-h-11 shrink-0 items-center font-semibold text-sm hover:underline"
        >
          {all.text}
        </Link>
      </div>
      {children}
    </section>
  );
}

export const PanelSkeleton = () => (
  <div className="grid gap-3 p-4">
    <Skeleton className="h-12" />
    <Skeleton className="h-12" />
    <Skeleton className="h-12" />
  </div>
);

type EmptyPanelProps = { text: string; to: string; link: string };

/**
 * The texts must already be translated. The arrow is added here, so the link text shouldn't bring
 * its own.
 */
export const EmptyPanel = ({ text, to, link }: EmptyPanelProps) => (
  <div className="p-4 text-sm">
    <p className="text-muted">{text}</p>
    <Link to={to} className="inline-flex min-h-11 items-center font-semibold hover:underline">
      {link} →
    </Link>
  </div>
);

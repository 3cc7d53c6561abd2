/*
 * Draws a bordered white section around its children; without a title there is no heading, and the
 * children come first.
 */
import type { ReactNode } from "react";

type AdminCardProps = {
  title?: string;
  /** Replaces the default padding. */
  className?: string;
  children: ReactNode;
};

export function AdminCard({ title, className = "p-4", children }: AdminCardProps) {
  return (
    <section className={`rounded-2xl border border-line bg-white ${className}`}>
      {title && <h2 className="text-base text-console-heading">{title}</h2>}
      {children}
    </section>
  );
}

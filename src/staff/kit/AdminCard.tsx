import type { ReactNode } from "react";

/** `className` takes the place of the padding. */
export function AdminCard({
  children,
  className = "p-4",
}: {
  children: ReactNode;
  className?: string;
}) {
  return (
    <section className={`rounded-2xl border border-line bg-white ${className}`}>{children}</section>
  );
}

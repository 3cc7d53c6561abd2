import type { ReactNode } from "react";

type QueueCardProps = {
  /** Of the element, where the page's address may lead to it. */
  id?: string;
  /** Colour of the left edge, which tells the state from afar. */
  edge?: string;
  /** The page's address names it. */
  isFocused?: boolean;
  isPicked: boolean;
  children: ReactNode;
};

/** One row of a queue. */
export function QueueCard({ id, edge, isFocused, isPicked, children }: QueueCardProps) {
  const border = isPicked ? "border-console" : "border-line";
  return (
    <li
      id={id}
      className={`grid grid-cols-1 gap-3 rounded-2xl border bg-white p-4 ${edge ? "border-l-4" : ""} ${isFocused ? "border-warning ring-2 ring-warning" : border}`}
      style={{ borderLeftColor: edge }}
    >
      {children}
    </li>
  );
}

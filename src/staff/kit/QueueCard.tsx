import type { ReactNode } from "react";

type QueueCardProps = {
  /** Element id, so that an address can link to the card. */
  id?: string;
  /** Colour of the left edge; shows the state at a glance. */
  edge?: string;
  /** True when the page's address links to this card. */
  isFocused?: boolean;
  isPicked: boolean;
  children: ReactNode;
};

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

import type { ReactNode } from "react";
import "./kit.css";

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

/**
 * For the line of buttons in a card. Wide screens show it beside the text, with smaller buttons,
 * so that a laptop shows more rows.
 */
export const QUEUE_ACTIONS_CLASS = "queue-actions flex flex-wrap gap-2";

export function QueueCard({ id, edge, isFocused, isPicked, children }: QueueCardProps) {
  const border = isPicked ? "border-console" : "border-line";
  return (
    <li
      id={id}
      className={`queue-card grid grid-cols-1 gap-3 rounded-2xl border bg-white p-4 lg:gap-x-4 lg:gap-y-2 lg:px-3 lg:py-2 ${edge ? "border-l-4" : ""} ${isFocused ? "border-warning ring-2 ring-warning" : border}`}
      style={{ borderLeftColor: edge }}
    >
      {children}
    </li>
  );
}

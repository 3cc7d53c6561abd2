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
  /** Wide screens show only two lines and the main buttons. */
  isFolded?: boolean;
  /** For a card in a `CardList`, which makes the list items. */
  isInItem?: boolean;
  children: ReactNode;
};

/**
 * For the line of buttons in a card. Wide screens show it beside the text, with smaller buttons,
 * so that a laptop shows more rows.
 */
export const QUEUE_ACTIONS_CLASS = "queue-actions flex flex-wrap gap-2";

/** For the lines of text in a card. A folded card shows the first two. */
export const QUEUE_TEXT_CLASS = "queue-text wrap-anywhere min-w-0 flex-1";

/** For the button that opens a folded card: a press anywhere on the card counts. */
export const QUEUE_TOGGLE_CLASS = "queue-toggle";

/** Buttons and forms that a folded card leaves out. */
export const QueueRest = ({ children }: { children: ReactNode }) => (
  <div className="queue-rest contents">{children}</div>
);

export function QueueCard({
  id,
  edge,
  isFocused,
  isPicked,
  isFolded,
  isInItem,
  children,
}: QueueCardProps) {
  const Element = isInItem ? "div" : "li";
  const border = isPicked ? "border-console" : "border-line";
  return (
    <Element
      id={id}
      data-folded={isFolded || undefined}
      className={`queue-card relative grid grid-cols-1 gap-3 rounded-2xl border bg-white p-4 lg:gap-x-4 lg:gap-y-2 lg:rounded-[9px] lg:px-3 lg:py-1.5 ${edge ? "border-l-4" : ""} ${isFocused ? "border-warning ring-2 ring-warning" : border}`}
      style={{ borderLeftColor: edge }}
    >
      {children}
    </Element>
  );
}

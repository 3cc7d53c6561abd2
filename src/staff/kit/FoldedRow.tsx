import { type ReactNode, useState } from "react";
import { Button } from "./Button";
import { QUEUE_ACTIONS_CLASS, QUEUE_TEXT_CLASS, QUEUE_TOGGLE_CLASS } from "./QueueCard";
import { useIsWide } from "./use-is-wide";
import "./kit.css";

type FoldedRowProps = {
  title: string;
  /** Who, and since when. Empty ones are left out. */
  facts: readonly (string | false | null | undefined)[];
  amount?: string;
  photo?: ReactNode;
  /** States behind the title. */
  marks?: ReactNode;
  /** Names what staff do in the open card, such as "Decide". */
  next: string;
  /** Buttons beside that one. They may open the card, too. */
  actions?: (open: () => void) => ReactNode;
  /** For the card to work on next, or one that the page's address links to. */
  isOpenAtFirst?: boolean;
  /** The whole card. Narrow screens always show it, without the line. */
  children: ReactNode;
};

/** Shows a card as one line on wide screens, until staff open it. */
export function FoldedRow({ isOpenAtFirst = false, children, ...line }: FoldedRowProps) {
  // Null until staff have opened the card. Closing it only hides it, so that typed text stays.
  const [isOpened, setOpened] = useState<boolean | null>(null);
  if (isOpenAtFirst && isOpened === null) setOpened(true);
  const isWide = useIsWide();
  if (!isWide) return children;
  const isOpen = isOpened === true;
  return (
    <div className="grid grid-cols-1 gap-1">
      <Line {...line} isOpen={isOpen} onToggle={setOpened} />
      {isOpened !== null && <div hidden={!isOpen}>{children}</div>}
    </div>
  );
}

type LineProps = Omit<FoldedRowProps, "children" | "isOpenAtFirst"> & {
  isOpen: boolean;
  onToggle: (isOpen: boolean) => void;
};

const Line = ({
  title,
  facts,
  amount,
  photo,
  marks,
  next,
  actions,
  isOpen,
  onToggle,
}: LineProps) => (
  <div
    data-folded
    className="queue-card relative grid grid-cols-1 gap-x-4 rounded-[9px] border border-line bg-white px-3 py-1.5"
  >
    <div className="flex gap-3">
      {photo}
      <div className={QUEUE_TEXT_CLASS}>
        <div className="flex items-center gap-2">
          <b className="truncate text-console-heading">{title}</b>
          {marks}
        </div>
        <p className="text-console-muted">{facts.filter(Boolean).join(" · ")}</p>
      </div>
      {amount && <b className="shrink-0 text-base text-console-heading tabular-nums">{amount}</b>}
    </div>
    <div className={QUEUE_ACTIONS_CLASS}>
      {actions?.(() => onToggle(true))}
      <Button
        aria-expanded={isOpen}
        onClick={() => onToggle(!isOpen)}
        className={QUEUE_TOGGLE_CLASS}
      >
        {isOpen ? "Close" : next}
      </Button>
    </div>
  </div>
);

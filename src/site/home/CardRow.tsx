import { type ReactElement, type ReactNode, type RefObject, useEffect, useRef } from "react";

export const HOME_ROW_SIZE = 10;

/** Combines live cards with examples, so that the row always has the same length. */
export const filledRow = (
  live: ReactElement[],
  examples: ReactElement[],
  isLoading: boolean,
): ReactElement[] =>
  [...live, ...(isLoading ? examples.map(greyCard) : examples)].slice(0, HOME_ROW_SIZE);

/** A grey placeholder with the size of the card, so that nothing moves when the products load. */
const greyCard = (card: ReactElement): ReactElement => (
  <div key={card.key} inert className="grid rounded-card bg-image-surface *:invisible">
    {card}
  </div>
);

/** Scrolls back to the start when the first live cards are added before the examples. */
function useRowScrollReset(hasLive: boolean): RefObject<HTMLDivElement | null> {
  const row = useRef<HTMLDivElement>(null);
  useEffect(() => {
    const strip = row.current;
    if (!strip || hasLive) return;
    let isMoved = false;
    const note = () => {
      isMoved = true;
    };
    strip.addEventListener("scroll", note, { passive: true });
    return () => {
      strip.removeEventListener("scroll", note);
      // Only if it was scrolled, because this forces a layout.
      if (isMoved) strip.scrollLeft = 0;
    };
  }, [hasLive]);
  return row;
}

type CardRowProps = {
  /** The number of live cards. */
  live: number;
  /** Ten cards with keys. */
  cards: ReactNode[];
};

/** A row of cards that scrolls sideways on phones, and a grid on wider windows. */
export function CardRow({ live, cards }: CardRowProps) {
  const row = useRowScrollReset(live > 0);
  return (
    <div
      ref={row}
      // Scroll snapping is off without live cards: the row would follow the first example when
      // they are added.
      className={`${live > 0 ? "snap-x" : ""} -mx-4 flex scroll-px-4 gap-3 overflow-x-auto px-4 [contain:paint] [overflow-anchor:none] [scrollbar-width:none] *:w-[46%] *:shrink-0 *:snap-start md:mx-0 md:grid md:grid-cols-3 md:gap-4 md:overflow-visible md:px-0 md:[contain:none] md:*:w-auto lg:grid-cols-5`}
    >
      {cards}
    </div>
  );
}

import { type ReactElement, type ReactNode, type RefObject, useEffect, useRef } from "react";

export const HOME_ROW_SIZE = 10;

/**
 * The first cards of a row are live; examples fill it up, so that it is as long from the start as it
 * will be.
 */
export const filledRow = (
  live: ReactElement[],
  examples: ReactElement[],
  isLoading: boolean,
): ReactElement[] =>
  [...live, ...(isLoading ? examples.map(greyCard) : examples)].slice(0, HOME_ROW_SIZE);

/** As large as the card that it hides: nothing moves when the goods come. */
const greyCard = (card: ReactElement): ReactElement => (
  <div key={card.key} inert className="grid rounded-card bg-image-surface *:invisible">
    {card}
  </div>
);

/** Back to the start when the first live cards come in front of the examples. */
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
      // Only then, for it makes the browser lay out the page at once.
      if (isMoved) strip.scrollLeft = 0;
    };
  }, [hasLive]);
  return row;
}

type CardRowProps = {
  /** How many of the cards are live. */
  live: number;
  /** Ten, each with a key. */
  cards: ReactNode[];
};

/** A strip to push aside on phones, a grid elsewhere. */
export function CardRow({ live, cards }: CardRowProps) {
  const row = useRowScrollReset(live > 0);
  return (
    <div
      ref={row}
      // A strip that snaps would go with the first example when live cards come before it.
      className={`${live > 0 ? "snap-x" : ""} -mx-4 flex scroll-px-4 gap-3 overflow-x-auto px-4 [contain:paint] [overflow-anchor:none] [scrollbar-width:none] *:w-[46%] *:shrink-0 *:snap-start md:mx-0 md:grid md:grid-cols-3 md:gap-4 md:overflow-visible md:px-0 md:[contain:none] md:*:w-auto lg:grid-cols-5`}
    >
      {cards}
    </div>
  );
}

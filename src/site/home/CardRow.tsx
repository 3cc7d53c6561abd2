import { type ReactNode, type RefObject, useEffect, useRef } from "react";

export const HOME_ROW_SIZE = 10;

/**
 * The first cards of a row are live; examples fill it up, so that it is as long from the start as it
 * will be.
 */
export const filledRow = (live: ReactNode[], examples: ReactNode[]): ReactNode[] =>
  [...live, ...examples].slice(0, HOME_ROW_SIZE);

/** Back to the start once, when the first live cards come in front of the examples. */
export function useRowScrollReset(liveCount: number): RefObject<HTMLDivElement | null> {
  const row = useRef<HTMLDivElement>(null);
  const isReset = useRef(false);
  useEffect(() => {
    if (liveCount === 0 || isReset.current) return;
    isReset.current = true;
    if (row.current) row.current.scrollLeft = 0;
  }, [liveCount]);
  return row;
}

type CardRowProps = { cards: ReactNode[]; ref?: RefObject<HTMLDivElement | null> };

/** Ten cards, each with a key: a strip to push aside on phones, a grid elsewhere. */
export const CardRow = ({ cards, ref }: CardRowProps) => (
  <div
    ref={ref}
    className="-mx-4 flex snap-x scroll-px-4 gap-3 overflow-x-auto px-4 [contain:paint] [scrollbar-width:none] *:w-[46%] *:shrink-0 *:snap-start md:mx-0 md:grid md:grid-cols-3 md:gap-4 md:overflow-visible md:px-0 md:[contain:none] md:*:w-auto lg:grid-cols-5"
  >
    {cards}
  </div>
);

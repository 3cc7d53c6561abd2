import { type ComponentProps, useLayoutEffect, useRef, useState } from "react";
import { useKeptClear } from "./keep-clear";
import { type Box, type Direction, offsetToClear } from "./offset-to-clear";

/** Where an element of the window stands when it isn't moved aside. */
const placeOf = ({ offsetLeft, offsetTop, offsetWidth, offsetHeight }: HTMLElement): Box => ({
  left: offsetLeft,
  top: offsetTop,
  right: offsetLeft + offsetWidth,
  bottom: offsetTop + offsetHeight,
});

type FloatingProps = ComponentProps<"div"> & {
  /** The way in which it moves aside. */
  aside: Direction;
};

/**
 * Floats above the pages, at the place that its classes name. It never covers a button that buys,
 * pays or sends: it moves aside, and is away for as long as there is no room.
 */
export function Floating({ aside, className = "", ...content }: FloatingProps) {
  const element = useRef<HTMLDivElement>(null);
  const kept = useKeptClear();
  const [way, setWay] = useState<number | null>(0);

  // Its content may have another size after any drawing.
  useLayoutEffect(() => {
    if (element.current) setWay(offsetToClear(placeOf(element.current), kept, aside));
  });

  return (
    <div
      {...content}
      ref={element}
      data-floating
      className={`fixed transition-transform duration-200 ${way === null ? "invisible" : ""} ${className}`}
      style={{ transform: way ? `translateY(${way}px)` : undefined }}
    />
  );
}

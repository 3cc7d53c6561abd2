import { type ComponentProps, useLayoutEffect, useRef, useState } from "react";
import { type Box, type Direction, offsetToClear } from "./offset-to-clear";
import { useProtectedAreas } from "./protected-areas";

/** Returns the element's position without its current offset. */
const placeOf = ({ offsetLeft, offsetTop, offsetWidth, offsetHeight }: HTMLElement): Box => ({
  left: offsetLeft,
  top: offsetTop,
  right: offsetLeft + offsetWidth,
  bottom: offsetTop + offsetHeight,
});

type FloatingProps = ComponentProps<"div"> & {
  /** The direction in which it moves to make room. */
  aside: Direction;
};

/**
 * An element that floats above the pages, at the position set by its classes. It moves so that it
 * never covers a button that buys, pays or sends, and hides when there is no room.
 */
export function FloatingBox({ aside, className = "", ...content }: FloatingProps) {
  const element = useRef<HTMLDivElement>(null);
  const kept = useProtectedAreas();
  const [way, setWay] = useState<number | null>(0);

  // Measures after every render, because the content may change its size.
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

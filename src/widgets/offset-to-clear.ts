/** The edges of an element in the window. */
export type Box = Record<"left" | "top" | "right" | "bottom", number>;

export type Direction = "up" | "down";

const GAP = 4;
/** People wouldn't find an element that has moved farther. */
const FARTHEST = 200;

/**
 * Returns how far a box must move to cover no protected area: 0 if it covers none, negative for
 * up. Null when there is no room within `farthest`, or before the first measurement.
 */
export function offsetToClear(
  box: Box,
  kept: readonly Box[] | null,
  direction: Direction,
  farthest = FARTHEST,
): number | null {
  if (!kept) return null;
  const beside = kept.filter(({ left, right }) => left < box.right && right > box.left);
  const nearestFirst =
    direction === "up"
      ? beside.sort((a, b) => b.bottom - a.bottom)
      : beside.sort((a, b) => a.top - b.top);
  let way = 0;
  for (const { top, bottom } of nearestFirst) {
    if (bottom <= box.top + way || top >= box.bottom + way) continue;
    way = direction === "up" ? top - GAP - box.bottom : bottom + GAP - box.top;
  }
  const isInView = box.top + way >= 0 && box.bottom + way <= window.innerHeight;
  return way === 0 || (isInView && Math.abs(way) <= farthest) ? way : null;
}

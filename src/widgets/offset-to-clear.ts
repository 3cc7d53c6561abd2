/** Where something lies in the window. */
export type Box = Record<"left" | "top" | "right" | "bottom", number>;

export type Direction = "up" | "down";

const GAP = 4;
/** Whatever had to move farther would be looked for in vain, and is better away. */
const FARTHEST = 200;

/**
 * How far a box must move until it covers nothing that is kept clear: 0 where it covers nothing now,
 * below 0 for up; null when there is no room for it, or nobody knows yet what is kept clear.
 */
export function offsetToClear(
  box: Box,
  kept: readonly Box[] | null,
  direction: Direction,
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
  return way === 0 || (isInView && Math.abs(way) <= FARTHEST) ? way : null;
}

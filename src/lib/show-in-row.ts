/** So much of its neighbours shows that there are more. */
const ROOM_BESIDE = 48;

/** Scrolls a positioned row sideways as far as one of its links needs it. The page never moves. */
export function showInRow(row: Element, link: HTMLElement): void {
  const end = link.offsetLeft + link.offsetWidth + ROOM_BESIDE;
  row.scrollLeft = end > row.clientWidth ? link.offsetLeft - ROOM_BESIDE : 0;
}

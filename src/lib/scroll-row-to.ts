/** Keeps part of the neighbouring link visible, to show that the row scrolls. */
const ROOM_BESIDE = 48;

/** Scrolls a positioned row sideways until a link is visible. The page itself doesn't scroll. */
export function scrollRowTo(row: Element, link: HTMLElement): void {
  const end = link.offsetLeft + link.offsetWidth + ROOM_BESIDE;
  row.scrollLeft = end > row.clientWidth ? link.offsetLeft - ROOM_BESIDE : 0;
}

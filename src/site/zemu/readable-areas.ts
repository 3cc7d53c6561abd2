import type { Box } from "../../widgets/offset-to-clear";
import { APART, isInWindow, watchAreas } from "../../widgets/protected-areas";

const LINKS_AND_CONTROLS =
  "a, button, input, select, textarea, label, video, iframe, .never-covered";

/** Hidden texts for screen readers are one pixel wide. */
const isSeen = (element: Element, { width }: DOMRect): boolean =>
  width > 1 &&
  (element.checkVisibility?.({ opacityProperty: true, visibilityProperty: true }) ?? true);

/** Finds everything in the window that people read or press. */
function findReadableAreas(): Box[] {
  const found: Box[] = [];
  const range = document.createRange();

  function search(parent: Element) {
    for (const node of parent.childNodes) {
      if (node instanceof Text && node.data.trim()) {
        range.selectNode(node);
        found.push(...[...range.getClientRects()].filter(isInWindow));
      }
      if (!(node instanceof Element) || node.matches(APART)) continue;
      const box = node.getBoundingClientRect();
      // An element without a box of its own, such as one with "display: contents", can have
      // visible children.
      const hasBox = box.width + box.height > 0;
      if (hasBox && !(isInWindow(box) && isSeen(node, box))) continue;
      if (hasBox && node.matches(LINKS_AND_CONTROLS)) found.push(box);
      else search(node);
    }
  }

  search(document.body);
  return found;
}

export const useReadableAreas = watchAreas(findReadableAreas);

import type { ReactNode } from "react";

/** The last height of each part. It keeps the scroll position correct when going back. */
const heights = new Map<string, number>();

function prepare(part: HTMLElement | null) {
  if (!part) return;
  const { name = "" } = part.dataset;
  const known = heights.get(name);
  if (known) part.style.containIntrinsicBlockSize = `auto ${known}px`;
  // Pauses endless animations that aren't visible: the browser would compute them frame by frame.
  part.addEventListener("contentvisibilityautostatechange", (event) => {
    part.toggleAttribute("data-far", (event as ContentVisibilityAutoStateChangeEvent).skipped);
  });
  return () => {
    heights.set(name, part.offsetHeight);
  };
}

type RenderWhenNearProps = {
  name: string;
  /** Must set `contain-intrinsic-size`: the estimated height on phones and wider windows. */
  className: string;
  children: ReactNode;
};

/** Lets the browser skip a part of a long page until it is near the window. */
export const RenderWhenNear = ({ name, className, children }: RenderWhenNearProps) => (
  <div
    ref={prepare}
    data-name={name}
    className={`[content-visibility:auto] data-far:**:animate-none! ${className}`}
  >
    {children}
  </div>
);

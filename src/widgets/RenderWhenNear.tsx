import type { ReactNode } from "react";

/** The last height of each part, so that going back restores the scroll position. */
const heights = new Map<string, number>();

function prepare(part: HTMLElement | null) {
  if (!part) return;
  const { name = "" } = part.dataset;
  const known = heights.get(name);
  if (known) part.style.containIntrinsicBlockSize = `auto ${known}px`;
  // What moves for ever would go on being reckoned, frame by frame.
  part.addEventListener("contentvisibilityautostatechange", (event) => {
    part.toggleAttribute("data-far", (event as ContentVisibilityAutoStateChangeEvent).skipped);
  });
  return () => {
    heights.set(name, part.offsetHeight);
  };
}

type RenderWhenNearProps = {
  name: string;
  /** Holds `contain-intrinsic-size`: about how tall it is, on phones and elsewhere. */
  className: string;
  children: ReactNode;
};

/** Lets the browser render a part far down a long page only when it comes near the screen. */
export const RenderWhenNear = ({ name, className, children }: RenderWhenNearProps) => (
  <div
    ref={prepare}
    data-name={name}
    className={`[content-visibility:auto] data-far:**:animate-none! ${className}`}
  >
    {children}
  </div>
);

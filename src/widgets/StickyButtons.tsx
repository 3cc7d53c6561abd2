import { type ReactNode, useEffect, useRef, useState } from "react";

type StickyButtonsProps = {
  /** Says what the buttons are for while the content above isn't visible. */
  reminder: string;
  children: ReactNode;
};

/**
 * Buttons that stick to the lower edge of a phone until the reader has scrolled to their
 * position.
 */
export function StickyButtons({ reminder, children }: StickyButtonsProps) {
  const { bar, end, isHeld } = useIsHeld();
  return (
    <>
      <div
        ref={bar}
        className="grid gap-2 max-sm:sticky max-sm:bottom-[calc(3.5rem+env(safe-area-inset-bottom))] max-sm:z-30 max-sm:-mx-4 max-sm:bg-white max-sm:px-4 max-sm:py-2"
      >
        {isHeld && (
          <p
            aria-hidden="true"
            className="never-covered absolute inset-x-0 bottom-full truncate border-line border-t bg-white px-4 pt-2 font-semibold text-sm tabular-nums sm:hidden"
          >
            {reminder}
          </p>
        )}
        {children}
      </div>
      {/* The negative margin cancels the column's gap, so that this element needs no space. */}
      <span ref={end} className="-mt-4 sm:hidden" />
    </>
  );
}

/** Returns true while `bar` sticks to the window's lower edge. `end` must follow it directly. */
function useIsHeld() {
  const bar = useRef<HTMLDivElement>(null);
  const end = useRef<HTMLSpanElement>(null);
  const [isHeld, setIsHeld] = useState(false);
  useEffect(() => {
    if (!bar.current || !end.current || !window.IntersectionObserver) return;
    const edge = Number.parseFloat(getComputedStyle(bar.current).bottom) || 0;
    const observer = new IntersectionObserver(
      ([entry]) => {
        if (entry) setIsHeld(!entry.isIntersecting && entry.boundingClientRect.top > 0);
      },
      { rootMargin: `0px 0px ${-edge}px` },
    );
    observer.observe(end.current);
    return () => observer.disconnect();
  }, []);
  return { bar, end, isHeld };
}

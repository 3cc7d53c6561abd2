import type { ReactElement, ReactNode } from "react";
import { useMediaQuery } from "../lib/hooks";

type ThumbBarProps = {
  /** Names the record that the button changes. */
  name: ReactNode;
  /** False leaves the button in its place, for example while a form with its own button is open. */
  isOn: boolean;
  children: ReactElement;
};

/**
 * Puts the page's next step at the bottom of a phone, within reach of the thumb. Wide screens show the
 * button in its usual place. Use it once on a page.
 */
export function ThumbBar({ name, isOn, children }: ThumbBarProps) {
  const isNarrow = useMediaQuery("(max-width: 1023px)");
  if (!isNarrow || !isOn) return children;
  return (
    <div
      data-thumb-bar
      className="never-covered fixed inset-x-0 bottom-0 z-30 flex items-center gap-3 border-line border-t bg-white px-4 py-2 pb-[max(0.5rem,env(safe-area-inset-bottom))] *:last:h-11! *:last:max-w-[65%] *:last:shrink-0 [body:has(.tab-bar)_&]:max-sm:bottom-[calc(3.5rem+env(safe-area-inset-bottom))]"
    >
      <p className="line-clamp-2 min-w-0 grow break-words text-console-text text-xs">{name}</p>
      {children}
    </div>
  );
}

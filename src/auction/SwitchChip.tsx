/*
 * Draws a toggle whose state belongs to the caller: a press only calls `onPress`. The dark look
 * follows `aria-pressed`, so it matches what screen readers announce.
 */
import type { ReactNode } from "react";

type SwitchChipProps = { isOn: boolean; onPress: () => void; children: ReactNode };

/** A filter button that is on or off. */
export const SwitchChip = ({ isOn, onPress, children }: SwitchChipProps) => (
  <button
    type="button"
    aria-pressed={isOn}
    onClick={onPress}
    className="min-h-11 shrink-0 rounded-full border border-line-strong bg-white px-4 font-medium text-sm hover:border-ink aria-pressed:border-ink aria-pressed:bg-ink aria-pressed:text-white"
  >
    {children}
  </button>
);
